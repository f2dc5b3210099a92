/*
 * Events write picture names into a list that each frame copies onto the dots, and empties once no
 * unfinished entry remains and the hold time is over.
 */
namespace Lantern.Game.Rhythm;

/// <summary>The taps of the command being entered. A finished command, or the tap that missed, stays for a moment.</summary>
public class TapBar : UIBasePanel
{
    private const float MissSeconds = 0.4f, CommandSeconds = 1;

    [Bound] public List<Picture> dots = [];

    private readonly List<string> _pictures = [];
    private int _entered;
    private float _heldUntil;

    protected override void RegistEvent()
    {
        Listen(RhythmEvents.UI_UPDATE_PIANO_LIST, OnTaps);
        Listen(RhythmEvents.PIANO_INPUT_WRONG_BUTTON, OnMiss);
    }

    protected override void OnFrame()
    {
        if (_entered == 0 && Now.Real >= _heldUntil) _pictures.Clear();
        for (var i = 0; i < dots.Count; i++)
        {
            dots[i].Name = i < _pictures.Count ? _pictures[i] : "greyDot";
            dots[i].NativeSize();
        }
    }

    private void OnTaps(object? payload)
    {
        if (payload is not List<string> taps) return;
        var whole = taps.Count == dots.Count;
        _entered = whole ? 0 : taps.Count;
        // An empty list keeps the pictures and the hold time, so a miss still shows for its 0.4
        // seconds, while unfinished taps, whose hold is 0, go on the next frame.
        if (taps.Count == 0) return;
        _heldUntil = whole ? Now.Real + CommandSeconds : 0;
        _pictures.Clear();
        for (var i = 0; i < taps.Count; i++)
            _pictures.Add((taps[i].Contains(DrumKeys.Tiko) ? "blueDot" : "redDot") + (whole || i == taps.Count - 1 ? "_now" : ""));
    }

    private void OnMiss(object? _)
    {
        // A full row or an earlier miss starts afresh; otherwise the miss follows the taps, on the
        // third dot after two.
        if (_pictures.Count >= dots.Count || _pictures.Contains("missDot")) _pictures.Clear();
        _pictures.Add("missDot");
        (_entered, _heldUntil) = (0, Now.Real + MissSeconds);
    }
}
