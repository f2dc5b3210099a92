namespace Lantern.Game.Rhythm;

/// <summary>
/// A controller that lays four large buttons over a battle and matches the keyboard's sequences.
/// It hands nothing over on the beat, so the game itself never attaches it.
/// </summary>
public class TouchInputController : PianoInputController
{
    private const float DesignWidth = 640, DesignHeight = 360;
    private const int KeyLength = 5;

    private static readonly string[] ZumKeys = ["|6", "|100", "|15", "|13", "|1004", "|1002"];

    public Node? view, _leftUpBtn, _leftDownBtn, _rightUpBtn, _rightDownBtn;
    public InputMatchCommandType matchCdType;

    public static bool isPause(IEnumerable<Node> hits) => hits.Any(hit => hit.Name == "Button_stop");

    public override void fight()
    {
        base.fight();
        addTouch();
    }

    public override void fightGUI()
    {
        base.fightGUI();
        addTouch();
    }

    public override void main()
    {
        base.main();
        LeaveBattle();
    }

    public override void mainUIGUI()
    {
        base.mainUIGUI();
        LeaveBattle();
    }

    public void addTouch()
    {
        if (view.Alive()) return;
        view = ResourcesManager.LoadBuiltIn(GameData.FightTouchView)!;
        view.Put(UIManager.Instance.UIRoot);
        (_leftUpBtn, _leftDownBtn) = (view.Find("LeftUpBtn"), view.Find("LeftDownBtn"));
        (_rightUpBtn, _rightDownBtn) = (view.Find("RightUpBtn"), view.Find("RightDownBtn"));
        _leftUpBtn?.Need<Listener>().onPress = _leftDownBtn?.Need<Listener>().onPress = (_, down) => Press(DrumKeys.Tiko, down);
        _rightUpBtn?.Need<Listener>().onPress = _rightDownBtn?.Need<Listener>().onPress = (_, down) => Press(DrumKeys.Zum, down);
    }

    public void removeTouch()
    {
        GameData.dispose(view);
        view = null;
    }

    /// <summary>Stretches the view from the lower left corner of the screen to the upper right.</summary>
    public void updateLayout()
    {
        if (!view.Alive()) return;
        view.Position = ScreenPlaces.minLocalPos(view);
        var size = ScreenPlaces.maxLocalPos(view) - view.Position;
        view.Scale = new Vector3(size.X / DesignWidth, size.Y / DesignHeight, 1);
    }

    public override bool checkAttack(string strs)
    {
        if (Begun(mVo?.mAttack).Count == 0) return false;
        Raise(strs.Length == KeyLength - 1 ? RhythmEvents.PIANO_INPUT_TIKO_KEY : RhythmEvents.PIANO_INPUT_ZUM_KEY);
        if (strs.Length == KeyLength) Raise(RhythmEvents.PIANO_INPUT_ATTACK);
        Raise(RhythmEvents.PIANO_INPUT_ATTACK_CMD_KEY);
        return true;
    }

    public override bool checkMove(string strs)
    {
        if (Begun(mVo?.mMove).Count == 0) return false;
        Raise(strs.Length == KeyLength ? RhythmEvents.PIANO_INPUT_ZUM_KEY : RhythmEvents.PIANO_INPUT_TIKO_KEY);
        if (strs.Length == KeyLength) Raise(RhythmEvents.PIANO_INPUT_MOVE);
        Raise(RhythmEvents.PIANO_INPUT_MOVE_CMD_KEY);
        return true;
    }

    public bool checkSkill(string[] keys)
    {
        var begun = mVo != null && checkKeysTime(mVo.mSkillMinTime, mVo.mSkillMaxTime, keys) ? Begun(mVo.mSkill) : [];
        var found = begun.Count > 0;
        if (found || matchCdType == InputMatchCommandType.skill) DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_SKILL_KEY, found);
        if (begun.Exists(sequence => DrumKeys.Of(sequence).Length == keys.Length)) Raise(RhythmEvents.PIANO_INPUT_SKILL);
        return found;
    }

    /// <summary>A wrong key.</summary>
    public void pressAction()
    {
        if (_dyCommandVo == null) reset();
        var sound = ZumKeys.Contains(_curentKey) ? RhythmEvents.PIANO_INPUT_ZUM_SOUND : RhythmEvents.PIANO_INPUT_TIKO_SOUND;
        DispatchMethod.dispatchEvent(sound, -1);
        Raise(RhythmEvents.PIANO_INPUT_KEY_ERROR);
    }

    protected override void OnMade() => mInputType = InputType.touch;

    protected override void OnFrame() => updateLayout();

    protected override void OnHidden()
    {
        base.OnHidden();
        removeTouch();
    }

    private List<string> Begun(string[]? sequences) =>
        [.. (sequences ?? []).Where(sequence => sequence.StartsWith(mKeyValueStr, StringComparison.Ordinal))];

    private void Press(string drum, bool down)
    {
        if (down) Tap(drum);
    }

    private void LeaveBattle()
    {
        mVo?.mEventType = PianoInputEventType.touch;
        removeTouch();
    }
}
