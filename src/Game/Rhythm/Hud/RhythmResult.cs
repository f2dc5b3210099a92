namespace Lantern.Game.Rhythm;

/// <summary>The judgement of each tap, and the lantern that counts the combo.</summary>
public class RhythmResult : UIBasePanel
{
    private const float _chongfengTime = 1.1f, LowestStep = -20, SizeAside = 0.6f;
    private const float StepDown = 40, StepDownOverADuel = 8, LowerOverADuel = 26;

    /// <summary>A panel is ready to show taps.</summary>
    [Lasts(One.Fight)] public static bool isStart;

    /// <summary>The four words.</summary>
    [Bound] public ScaleAndHide _perfect = null!, _good = null!, _normal = null!, _bad = null!;

    [Bound] public Node wordPlace = null!, m_comboGo = null!;
    [Bound] public Floating words = null!;
    [Bound] public Picture m_lianji = null!, m_fever = null!, m_feverX = null!;
    [Bound] public FigureRow m_feverNumList = null!;
    [Bound] public List<Node> m_feverEffcet = [];

    /// <summary>A hint of the tutorial that vanishes as soon as time runs.</summary>
    [Bound] public Node? m_actionState;

    private List<Node> _GroupCommondPJGO = [];

    /// <summary>The banner shown last.</summary>
    private Node? _chongfeng;
    private Vector3? _home;
    private Rect? _wordRoom;
    private bool _isLow, _isOverADuel;

    private ScaleAndHide[] Words => field ??= [_perfect, _good, _normal, _bad];

    /// <summary>A lesson of the drums is on.</summary>
    public static bool isGuide() => UIManager.Instance.HasView(UIBaseType.KeyInputGuideView);

    /// <summary>Judges a whole command where it has more taps than one.</summary>
    public void playChongfeng(object? result)
    {
        if (BattleUIView.isAutoFight || (PianoInputVo.OneButton && PianoInputVo.keyCount == 1)) return;
        hideChongfeng();
        _chongfeng = _GroupCommondPJGO.ElementAtOrDefault(Convert.ToInt32(result));
        _chongfeng?.Shown = true;
        Cancel(hideChongfeng);
        Later(hideChongfeng, _chongfengTime);
    }

    public void hideChongfeng() => _chongfeng?.Shown = false;

    public void battleCommondSingleResult(object? result)
    {
        foreach (var other in Words) other.Node.Shown = false;
        var word = Words[Math.Min(Convert.ToInt32(result), Words.Length - 1)];
        PlaceWords();

        // Where only the faces of the army are free, praise is left out: the lantern counts the command anyway. A miss is always told.
        if (word == _bad || (!words.IsInTheWay && words.Aside is not { Y: < LowestStep })) word.play();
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
        m_feverX.Name = "x" + suffix;
        m_feverX.Node.Position = m_feverX.Node.Position with { X = -m_feverNumList.step * ($"{count}".Length + 0.6f) / 2 };
        m_lianji.NativeSize();
        m_fever.NativeSize();
        m_feverNumList.Show(count.ToString(), suffix: suffix);
        foreach (var decoration in m_feverEffcet) decoration.Shown = fever;
        m_lianji.Node.Get<ScaleTween>()?.Restart();
    }

    /// <summary>Large and in their usual place, or small beside what must be seen there.</summary>
    private void PlaceWords()
    {
        Resize(1);
        (words.Aside, words.Node.Position) = (null, default);
        if (!words.IsInTheWay) return;
        Resize(SizeAside);
        words.Node.Position = words.Near(wordPlace.Position) - wordPlace.Position;

        void Resize(float size)
        {
            var room = _wordRoom ??= words.room;
            words.room = new Rect(room.X * size, room.Y * size, room.Width * size, room.Height * size);
            words.Node.Scale = new Vector3(size);
        }
    }

    /// <summary>Shows the judgements lower, while something else stands in their place.</summary>
    public void StandLower(bool low, float seconds)
    {
        _home ??= wordPlace.Position;
        _isLow = low;
        // On two drums, what stands in their place hangs lower itself.
        var overADuel = PianoInputVo.OneButton ? StepDownOverADuel : LowerOverADuel;
        wordPlace.MoveTo(_home.Value - (!low ? 0 : _isOverADuel ? overADuel : StepDown) * Vector3.UnitY, seconds);
    }

    public void lianjiHide(object? _) => m_comboGo.Shown = false;

    protected override void OnInit()
    {
        isStart = true;
        _GroupCommondPJGO = [.. BattleUIModel.groupCommondPJ.Select(banner => Content.Make(banner, Node.Parent)!)];
        _GroupCommondPJGO.ForEach(banner => banner.Name = "chongfeng_guide");
    }

    protected override void OnFrame()
    {
        if (Now.Scale > 0) m_actionState?.Shown = false;

        // During an extra turn, two cards stand just below, which leaves less room to step down.
        if (_isOverADuel == (FightManager.Current?.isExtraTurn == true)) return;
        _isOverADuel = !_isOverADuel;
        if (_isLow) StandLower(true, 0);
    }

    protected override void RegistEvent()
    {
        Listen(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, battleCommondSingleResult);
        Listen(RhythmEvents.BATTLE_LIANJI_STATE, lianjiDisplay);
        Listen(RhythmEvents.LIANJI_HIDE, lianjiHide);
        Listen(RhythmEvents.PLAY_CHONGFENG, playChongfeng);
    }
}
