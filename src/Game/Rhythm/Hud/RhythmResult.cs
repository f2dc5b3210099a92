namespace Lantern.Game.Rhythm;

/// <summary>The judgement of each tap, and the lantern that counts the combo.</summary>
public class RhythmResult : UIBasePanel
{
    /// <summary>A panel is ready to show taps.</summary>
    public static bool isStart;

    /// <summary>Perfect, good, normal, bad.</summary>
    [Bound] public List<ScaleAndHide> words = [];

    [Bound] public Node wordPlace = null!, m_comboGo = null!;
    [Bound] public Picture m_lianji = null!, m_fever = null!;
    [Bound] public FigureRow m_feverNumList = null!;
    [Bound] public List<Node> m_feverEffcet = [];

    public void battleCommondSingleResult(object? result)
    {
        foreach (var word in words) word.Node.Shown = false;
        words[Math.Min(Convert.ToInt32(result), words.Count - 1)].play();
    }

    public void lianjiDisplay(object? combo)
    {
        var count = Convert.ToInt32(combo);
        m_comboGo.Shown = count > 0;
        if (count < 1) return;

        var fever = GameData.pianoController is { isFever: true };
        var suffix = fever ? "_" : "";
        m_lianji.Name = fever ? "combo_lantern_fever" : "combo_lantern";
        m_fever.Name = DisplayLanguage.Pick("combo_cn", "combo") + suffix;
        m_lianji.NativeSize();
        m_fever.NativeSize();
        m_feverNumList.Show(count.ToString(), suffix: suffix);
        foreach (var decoration in m_feverEffcet) decoration.Shown = fever;
        m_lianji.Node.Get<ScaleTween>()?.Restart();
    }

    /// <summary>Shows the judgements lower for a while, in which something else stands in their place.</summary>
    public void StepDown(float way, float seconds)
    {
        var home = wordPlace.Position;
        wordPlace.Position -= Vector3.UnitY * way;
        wordPlace.MoveTo(home, 1).Wait = seconds;
    }

    public void lianjiHide(object? _) => m_comboGo.Shown = false;

    protected override void OnInit() => isStart = true;

    protected override void RegistEvent()
    {
        DispatchMethod.registerEvent(RhythmEvents.BATTLE_KEY_INPUT_RESULT, battleCommondSingleResult);
        DispatchMethod.registerEvent(RhythmEvents.BATTLE_LIANJI_STATE, lianjiDisplay);
        DispatchMethod.registerEvent(RhythmEvents.LIANJI_HIDE, lianjiHide);
    }

    protected override void RemoveEvent()
    {
        DispatchMethod.removeEvent(RhythmEvents.BATTLE_KEY_INPUT_RESULT, battleCommondSingleResult);
        DispatchMethod.removeEvent(RhythmEvents.BATTLE_LIANJI_STATE, lianjiDisplay);
        DispatchMethod.removeEvent(RhythmEvents.LIANJI_HIDE, lianjiHide);
    }
}
