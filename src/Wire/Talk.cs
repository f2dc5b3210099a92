namespace Lantern.Wire;

/// <summary>
/// One side of a talk that outlives its connection. Each side counts what it has heard and keeps what it has said until the other
/// confirms it; after a break the rest is said again, so that nothing is lost and nothing is done twice. Control frames don't count.
/// </summary>
/// <param name="code">Names the talk; the verify code with which it began.</param>
public sealed class Talk(int code)
{
    // A client that never confirms anything must not fill the memory. The oldest frames go first, and can then no longer be sent again.
    private const int MostKeptBytes = 128 << 10;

    private readonly Queue<ReadOnlyMemory<byte>> _kept = [];
    private int _said, _keptBytes, _heard;

    public int Code { get; private set; } = code;
    public int Heard => Volatile.Read(ref _heard);
    public int Said => _said;

    /// <summary>How much of what was said the other side is known to have heard.</summary>
    public int Confirmed => _said - _kept.Count;

    /// <summary>Counts a received frame.</summary>
    public void Hear(BaseMsg frame)
    {
        if (Counts(frame)) Interlocked.Increment(ref _heard);
    }

    /// <summary>Keeps a frame that is about to be sent; gives the bytes to send.</summary>
    public ReadOnlyMemory<byte> Say(BaseMsg frame)
    {
        if (!Counts(frame)) return frame.Written;
        ReadOnlyMemory<byte> bytes = frame.Written.ToArray();
        _kept.Enqueue(bytes);
        (_said, _keptBytes) = (_said + 1, _keptBytes + bytes.Length);
        while (_keptBytes > MostKeptBytes) Forget();
        return bytes;
    }

    /// <summary>Forgets the frames that the other side has heard.</summary>
    public void Confirm(int heard)
    {
        while (_kept.Count > 0 && Confirmed < heard) Forget();
    }

    /// <summary>What the other side lacks after so many frames; null if that is no longer kept.</summary>
    public IReadOnlyCollection<ReadOnlyMemory<byte>>? After(int heard)
    {
        if (heard > _said || heard < Confirmed) return null;
        Confirm(heard);
        return _kept;
    }

    /// <summary>This talk, begun on a new connection, turns out to be the one that broke off: it goes on with its counts.</summary>
    public void GoOnFrom(Talk before)
    {
        Code = before.Code;
        Interlocked.Add(ref _heard, before.Heard);
        foreach (var frame in before._kept) _kept.Enqueue(frame);
        (_said, _keptBytes) = (_said + before._said, _keptBytes + before._keptBytes);
    }

    /// <summary>Whether a frame belongs to the talk.</summary>
    public static bool Counts(BaseMsg frame) => frame.msgCls != Frames.ControlClass;

    private void Forget() => _keptBytes -= _kept.Dequeue().Length;
}
