namespace Lantern.Game.Legacy.Drum;

/// <summary>Judges taps against the sequence that a lesson asks for, and tells the lesson under the sequence's own name.</summary>
public class LessonTaps
{
    private PianoDynamicComandVo? _asked;
    private string _keys = "";
    private int _taps;
    private float _last;

    public bool IsOn => _asked != null;

    /// <summary>A sequence to wait for; anything else ends the waiting.</summary>
    public void Ask(object? sequence)
    {
        _asked = sequence as PianoDynamicComandVo;
        Forget();
    }

    public void Take(string key)
    {
        if (_asked is not { } asked) return;
        if (asked.mLengLimit == "")
        {
            TakeOne(asked, DrumKeys.Tap(key) + "-");
            return;
        }

        // A tap that comes too late begins the sequence anew.
        var since = Now.GameAtPress - _last;
        if (_taps > 0 && since > Limit(asked.mMaxTime)) Judge(asked, false);
        var isHasty = _taps > 0 && since < Limit(asked.mMinTime);
        (_keys, _last) = (_keys + DrumKeys.Tap(key) + "-", Now.GameAtPress);
        if (isHasty
            || Array.Find(asked.mComand.Split(asked.split), entry => entry.StartsWith(_keys, StringComparison.Ordinal)) is not { } wanted)
        {
            Judge(asked, false);
            return;
        }
        if (asked.mKeysCommand.ElementAtOrDefault(_taps++) is { } heard) DispatchMethod.dispatchEvent(heard);
        if (wanted == _keys) Judge(asked, true);
    }

    // Any drum of the sequence will do.
    private void TakeOne(PianoDynamicComandVo asked, string tap)
    {
        var place = asked.mComand.IndexOf(tap, StringComparison.Ordinal);
        if (place >= 0 && asked.mKeysCommand.ElementAtOrDefault(asked.mComand[..place].Count(sign => sign == '-')) is { } heard)
            DispatchMethod.dispatchEvent(heard);
        Judge(asked, place >= 0);
    }

    private void Judge(PianoDynamicComandVo asked, bool right)
    {
        Forget();
        asked.right = right;
        DispatchMethod.dispatchEvent(asked.mComand, asked);
    }

    private void Forget() => (_keys, _taps) = ("", 0);

    private float Limit(float[] seconds) => seconds[Math.Min(_taps, seconds.Length) - 1];
}
