namespace Lantern.Game.Legacy.Drum;

/// <summary>Judges taps against the sequence that a lesson asks for, and tells the lesson under the sequence's own name.</summary>
public class LessonTaps
{
    private readonly List<float> _times = [];
    private PianoDynamicComandVo? _asked;
    private string _keys = "";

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
        _keys += DrumKeys.Tap(key) + "-";
        _times.Add(Now.Game);
        var wanted = Array.Find(asked.mComand.Split(asked.split), entry => entry.StartsWith(_keys, StringComparison.Ordinal));
        if (wanted == null || !IsOnTime(asked))
        {
            Judge(asked, false);
            return;
        }
        if (asked.mKeysCommand.ElementAtOrDefault(_times.Count - 1) is { } heard) DispatchMethod.dispatchEvent(heard);
        if (wanted == _keys) Judge(asked, true);
    }

    private void Judge(PianoDynamicComandVo asked, bool right)
    {
        Forget();
        asked.right = right;
        DispatchMethod.dispatchEvent(asked.mComand, asked);
    }

    private void Forget()
    {
        _keys = "";
        _times.Clear();
    }

    private bool IsOnTime(PianoDynamicComandVo asked)
    {
        for (var tap = 1; tap < _times.Count && tap <= asked.mMinTime.Length; tap++)
            if (_times[tap] - _times[tap - 1] is var gap && (gap < asked.mMinTime[tap - 1] || gap > asked.mMaxTime[tap - 1])) return false;
        return true;
    }
}
