namespace Lantern.Game.Legacy.Drum;

/// <summary>The taps that a prompt shows: the special move's, or a march's.</summary>
public enum SkillInputKeyCdType { dragon, move, attack }

/// <summary>A label that shows how far a sequence of taps has got, and forgets a wrong one after a moment.</summary>
public class SkillInputKey
{
    private const int LastStep = 5;
    private const float ForgetsError = 1, ForgetsAll = 4;

    private readonly Label _label;
    private readonly SkillInputKeyCdType cdType;
    private int _index;
    private bool _isError;

    public SkillInputKey(Label label, SkillInputKeyCdType kind)
    {
        (_label, cdType) = (label, kind);
        nextStep(true);
    }

    public bool active { get; private set; }

    private string KeyEvent =>
        cdType == SkillInputKeyCdType.dragon ? RhythmEvents.PIANO_INPUT_SKILL_KEY : RhythmEvents.PIANO_INPUT_MOVE_CMD_KEY;

    // The help lines have a row for letters and one for drums.
    private static int Row => GameData.inputType == InputType.piano ? 0 : 1;

    /// <summary>Listens from the first step on; or stops, and shows the first step again a little later.</summary>
    public void SetActive(bool on)
    {
        active = on;
        if (on)
        {
            reset();
            DispatchMethod.registerEvent(KeyEvent, nextStep);
            return;
        }
        removeEvents();
        _label.Later(reset, ForgetsAll);
    }

    public void nextStep(object? right)
    {
        if (_isError || _index > LastStep || !_label.Alive()) return;
        var step = _index++;
        if (right is not true)
        {
            _isError = true;
            _label.Text = Named(ShowText.GetDragonErrorText(Row, step));
            _label.Later(Again, ForgetsError);
        }
        else _label.Text = cdType switch
        {
            SkillInputKeyCdType.dragon => Named(ShowText.GetDragonRightText(Row, step)),
            SkillInputKeyCdType.move => ShowText.GetShowTikoText(Row, step),
            _ => "",
        };
    }

    public void dispose() => removeEvents();

    // These lines have one name for both languages.
    private static string Named(string line) => DisplayLanguage.Pick(line, line.Replace("大招", "SPECIAL"));

    private void reset()
    {
        (_index, _isError) = (0, false);
        removeEvents();
        nextStep(true);
    }

    // A moment after a wrong tap, the sequence may be tried again.
    private void Again() => SetActive(active);

    private void removeEvents()
    {
        _label.Cancel(reset);
        _label.Cancel(Again);
        DispatchMethod.removeEvent(KeyEvent, nextStep);
    }
}
