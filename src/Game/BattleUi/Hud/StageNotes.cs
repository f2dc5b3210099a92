namespace Lantern.Game.BattleUi;

/// <summary>A line that something on the stage shows in the strip over it, for as long as its node is shown.</summary>
public class StageNote : Component
{
    public static readonly List<StageNote> Shown = [];

    public string text = "";

    /// <summary>It says the level's own line again, whatever <see cref="text"/> was.</summary>
    public bool isLesson;

    /// <summary>
    /// How often it may be shown in one fight. Only what could be read counts, and while the player drums, of an urgent note only what was
    /// heeded: whoever goes on being hit is told again.
    /// </summary>
    public int times = int.MaxValue;

    /// <summary>It says what somebody with the turn asks for (<see cref="Prompter"/>). While anybody asks, only such notes show.</summary>
    public bool isUrgent;

    /// <summary>It says what a blow or a Dodge has just changed, so it goes first, as soon as nobody asks for anything.</summary>
    public bool isNews;

    /// <summary>It tells how to fill the ultimate's gauge, so it is hidden while that is full.</summary>
    public bool fillsUltimate;

    /// <summary>It offers something against foes, so it is hidden while none has come.</summary>
    public bool needsFoes;

    // The level has a star for doing without the weather that the note asks for, so the note is not shown.
    private bool? _spoilsAStar;

    public bool HasSomethingToSay => text != "" && !(fillsUltimate && BattleUISkillCombo.IsUltimateReady) && !SpoilsAStar
        && (!needsFoes || HaveFoesCome);

    private static bool HaveFoesCome =>
        GameData.IsRelayed || FightManager.Current?.enemys.Exists(static foe => foe.foeControl is { IsInPlay: true }) == true;

    private bool SpoilsAStar => _spoilsAStar ??= Node.Above<WeatherOnClickSun>() is { SpoilsAStar: true };

    protected override void OnShown()
    {
        if (isLesson && FightManager.Current?.CurLevelDBNode is { } level) text = this.GetText(CommonTool.ToInt32(level.endDescription));
        Shown.Add(this);
        if (SpoilsAStar) Node.Alpha = 0;
    }

    protected override void OnHidden() => Shown.Remove(this);
}

/// <summary>The strip over the stage: first the level's lesson, then the notes in turn, and after a defeat the reason for it.</summary>
public class StageNotes : Component
{
    private const float LessonSeconds = 10, NoteSeconds = 4, ReadingSeconds = 2, FadeSeconds = 0.5f, Margin = 28;

    /// <summary>What the strip says now.</summary>
    [field: Lasts(One.Fight)] public static string Said { get; private set; } = "";

    /// <summary>It has only just been written, and the player is still reading it.</summary>
    [field: Lasts(One.Fight)] public static bool IsNew { get; private set; }

    [Bound] public Label lessonLabel = null!;

    /// <summary>How often each line was said, and when its last turn ended.</summary>
    private readonly Dictionary<string, int> _said = [];
    private readonly Dictionary<string, float> _ended = [];

    private LevelDBNode? _level;
    private float _lessonEnds = float.MaxValue;

    /// <summary>The real seconds for which the fight has gone on: a faster one leaves as much time to read.</summary>
    private float _seconds;

    private StageNote? _note;
    private float _noteBegan, _written;
    private string _line = "";
    private bool _isOpen = true, _isPlaceTaken = true, _isAuto;

    /// <summary>The judgements of the taps, which stand lower while the strip is there.</summary>
    private RhythmResult? Judgements => field ??= Node.Above<BattleUIView>()?.Node.Below<RhythmResult>(hidden: true).FirstOrDefault();

    public void Teach(LevelDBNode level) => (_level, _line) = (level, "");

    /// <summary>The fight begins, and with it the time for which the lesson is shown.</summary>
    public void Begin()
    {
        _lessonEnds = _seconds + LessonSeconds;
        Judgements?.StandLower(true, 0);
    }

    protected override void OnFrame()
    {
        var step = Now.Scale > 0 ? Now.RealStep : 0;
        _seconds += step;
        if (_isAuto != BattleUIView.isAutoFight)
        {
            _isAuto = !_isAuto;
            _line = "";                 // the pads' keys in it may not hold any more
        }
        // A text of the tutorial below which the fight goes on is a request, too.
        var guide = UIManager.Instance.GetView(UIBaseType.KeyInputGuideView) as KeyInputGuideView;
        var isGuided = guide is { m_IsLock: false, m_descripObj.Shown: true };
        if (isGuided) Prompter.Ask(guide!);
        if (Prompter.IsAsking) _lessonEnds += step;
        var teaches = _seconds < _lessonEnds && _level != null && !FightReview.IsLost && !Prompter.IsAsking;

        // An ultimate's ribbon takes the strip's place: no command can be drummed then. A guide's text hides the strip.
        var isCovered = BattleUIView.isDazhao || guide is { m_descripObj.Shown: true };
        if (isCovered) _noteBegan += step;
        else TakeTurns(teaches || PVEManager.Instance.isPveGameOver || BattleKeyInput.LooksOn ? [] : Notes());

        var line = teaches ? this.GetText(CommonTool.ToInt32(_level!.endDescription))
            : FightReview.IsLost ? this.GetText(FightReview.WhyLost) : _note?.text ?? "";
        if (line != "" && line != _line) Write(line);
        _line = line;
        var opens = line != "" && !isCovered;
        Said = opens ? line : "";
        IsNew = opens && _seconds < _written + NoteSeconds;

        // While the fight goes on below a guide's text, that stands in the strip's place.
        var isPlaceTaken = opens || isGuided;
        if (_isPlaceTaken != isPlaceTaken) Judgements?.StandLower(_isPlaceTaken = isPlaceTaken, FadeSeconds);
        if (_isOpen == opens) return;
        _isOpen = opens;
        Node.FadeTo(_isOpen ? 1 : 0, !_isOpen && Prompter.IsAsking ? FadeSeconds / 5 : FadeSeconds).Real = true;
    }

    private List<StageNote> Notes() => StageNote.Shown.FindAll(note =>
        (note.isUrgent ? Prompter.IsAsking : note.isNews ? !Prompter.IsAsking : Prompter.IsQuiet) && note.HasSomethingToSay
        && (note.text == _note?.text || _said.GetValueOrDefault(note.text) < note.times));

    /// <summary>
    /// A note that still applies keeps the strip for its seconds, unless an urgent one comes. Next come news, or what has waited longest.
    /// </summary>
    private void TakeTurns(List<StageNote> notes)
    {
        if (_note != null)
        {
            // Several may say the same, such as the signs over an army.
            var same = notes.Contains(_note) ? _note : notes.Find(note => note.text == _note.text);
            if (same != null && (_seconds < _noteBegan + NoteSeconds || notes.TrueForAll(note => note.text == same.text)))
            {
                _note = same;
                return;
            }
            var counts = _note.isUrgent && BattleUIView.HasDrums
                ? RoleProbe.Instance.ccLeader?.HasDodgedWithin(FightTime.ToRead(NoteSeconds)) == true
                : _seconds >= _noteBegan + ReadingSeconds;
            if (counts) _said[_note.text] = _said.GetValueOrDefault(_note.text) + 1;
            _ended[_note.text] = _seconds;
        }
        (_note, _noteBegan) = (notes.MinBy(note => (!note.isNews, _ended.GetValueOrDefault(note.text))), _seconds);
    }

    private void Write(string line)
    {
        _written = _seconds;
        lessonLabel.Text = DrumAdvice.ForLayout(line, hasDrums: !_isAuto);
        Node.Get<Picture>()?.Width = Math.Min(lessonLabel.TextWidth, lessonLabel.Width) + 2 * Margin;
    }
}
