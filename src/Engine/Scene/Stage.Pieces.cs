using System.Diagnostics;

namespace Lantern.Engine;

// What is made piece by piece, so that no frame has to wait for all of it.
public sealed partial class Stage
{
    private const int FullFramesInARow = 10;

    private readonly Queue<(Component Owner, Panel Page, Action Make)> _pieces = [];
    private long _frameBegan;
    private int _fullFrames;

    /// <summary>How many milliseconds a frame may work before it leaves the rest to the next.</summary>
    internal double FrameRoom { get; set; } = 5;

    /// <summary>True once after ten full frames in a row, so that code which waits for room gets a turn on a slow machine, too.</summary>
    internal bool HasRoomAgain => _fullFrames >= FullFramesInARow;

    internal bool IsFrameFull => HasWindow && FrameAge > FrameRoom;

    /// <summary>How many milliseconds the present frame has worked.</summary>
    internal double FrameAge => Stopwatch.GetElapsedTime(_frameBegan).TotalMilliseconds;

    internal void MakeSoon(Component owner, Action make)
    {
        var page = Panel.ArrivingAbove(owner.Node);
        if (page == null || (_pieces.Count == 0 && !IsFrameFull))
        {
            make();
            return;
        }
        page.Pieces++;
        _pieces.Enqueue((owner, page, make));
    }

    private void CountFullFrames() => _fullFrames = IsFrameFull && !HasRoomAgain ? _fullFrames + 1 : 0;

    // At least one, however slow the machine is.
    private void MakePieces()
    {
        while (_pieces.TryDequeue(out var piece))
        {
            piece.Page.Pieces--;
            if (!piece.Owner.Present) continue;
            piece.Owner.Guard(piece.Make);
            if (IsFrameFull) return;
        }
    }
}
