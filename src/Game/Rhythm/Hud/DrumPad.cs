namespace Lantern.Game.Rhythm;

/// <summary>A drum or a command's pad. It sounds at the press of a finger, the mouse or its key.</summary>
public class DrumPad : Component
{
    /// <summary>One of <see cref="DrumKeys"/>.</summary>
    public string drum = DrumKeys.Tiko;

    /// <summary>Its key on the keyboard.</summary>
    public string key = "";

    /// <summary>The nodes whose tweens play at a press.</summary>
    [Bound] public List<Node> answers = [];

    /// <summary>Lies over a pad whose command cannot be given now.</summary>
    [Bound] public Node? veil;

    /// <summary>The ultimate's pad takes no taps before its gauge is full, nor the weather's without a weather on the stage.</summary>
    public bool IsReady => drum == DrumKeys.StageObject
        ? WeatherOnClick.FirstOnStage() != null
        : drum != DrumKeys.Ultimate || BattleUISkillCombo.IsUltimateReady;

    [Op]
    public void OnPress(bool down)
    {
        if (!down || !Beat.IsPlaying || GameData.pianoController is not { } drums) return;
        if (!IsReady && !drums.mBDaZhaoInputState) return;
        Answer();
        if (drum == DrumKeys.StageObject)
            drums.BattleKeyEvent(drum, true, Beat.Count * PianoInputController.intervalTime, WeatherOnClick.FirstOnStage());
        else drums.Tap(drum);
    }

    protected override void OnShown() => Keys.Pressed.Add(OnKeyPressed);

    protected override void OnHidden() => Keys.Pressed.Remove(OnKeyPressed);

    protected override void OnFrame()
    {
        if (veil == null || veil.Shown == !IsReady) return;
        veil.Shown = !veil.Shown;
        if (!veil.Shown) Answer();      // a command that becomes possible catches the eye
    }

    private void OnKeyPressed(string pressed)
    {
        if (pressed == key) OnPress(true);
        // The drums hear these two keys by themselves.
        else if (!PianoInputVo.OneButton && pressed == (drum == DrumKeys.Tiko ? "Q" : "W")) Answer();
    }

    private void Answer()
    {
        foreach (var tween in answers.SelectMany(answer => answer.Below<Tween>())) tween.Restart();
    }
}
