namespace Lantern.Game.BattleUi;

/// <summary>A line that something on the stage shows in the strip over it, for as long as its node is shown.</summary>
public class StageNote : Component
{
    public static readonly List<StageNote> Shown = [];

    public string text = "";

    /// <summary>How often it may be shown in one fight.</summary>
    public int times = int.MaxValue;

    /// <summary>It asks for something at once: while it is there, no other note asks for anything else.</summary>
    public bool isUrgent;

    /// <summary>It tells how to fill the ultimate's gauge, so it is hidden while that is full.</summary>
    public bool fillsUltimate;

    // The level has a star for doing without the weather that the note asks for, so the note is not shown.
    private bool? _spoilsAStar;

    public bool HasSomethingToSay => text != "" && !(fillsUltimate && BattleUISkillCombo.IsUltimateReady) && !SpoilsAStar;

    private bool SpoilsAStar => _spoilsAStar ??= Node.Above<WeatherOnClickSun>() is { SpoilsAStar: true };

    protected override void OnShown()
    {
        Shown.Add(this);
        if (SpoilsAStar) Node.Alpha = 0;
    }

    protected override void OnHidden() => Shown.Remove(this);
}

/// <summary>The strip over the stage: first the level's lesson, then the notes in turn, and after a defeat the reason for it.</summary>
public class StageNotes : Component
{
    private const float LessonSeconds = 10, NoteSeconds = 4, FadeSeconds = 0.5f, Margin = 28;
    private const float WayBelowUltimate = HudEdge.Advice - HudEdge.UnderUltimate + 24;

    [Bound] public Label lessonLabel = null!;

    private readonly Dictionary<string, int> _said = [];
    private LevelDBNode? _level;
    private float _lessonEnds = float.MaxValue;

    /// <summary>The real seconds for which the fight has gone on: a faster one leaves as much time to read.</summary>
    private float _seconds;

    private string _note = "";
    private bool _isOpen = true, _isUnderUltimate;

    /// <summary>The judgements of the taps, which stand lower while the strip is there.</summary>
    private RhythmResult? Judgements => field ??= Node.Above<BattleUIView>()?.Node.Below<RhythmResult>(hidden: true).FirstOrDefault();

    public void Teach(LevelDBNode level)
    {
        _level = level;
        if (_seconds >= _lessonEnds) return;
        DrumAdvice.Show(lessonLabel, level);
        Write(lessonLabel.Text);
    }

    /// <summary>The fight begins, and with it the time for which the lesson is shown.</summary>
    public void Begin()
    {
        _lessonEnds = _seconds + LessonSeconds;
        Judgements?.StandLower(true, 0);
    }

    protected override void OnFrame()
    {
        if (Now.Scale > 0) _seconds += Now.RealStep;
        var teaches = _seconds < _lessonEnds && _level != null && !FightReview.IsLost;
        var lines = teaches ? [] : Lines();
        var line = lines.Count == 0 ? "" : lines[(int)(_seconds / NoteSeconds) % lines.Count];
        if (line != "" && line != _note)
        {
            Write(DrumAdvice.ForLayout(line));
            _said[line] = _said.GetValueOrDefault(line) + 1;
        }
        _note = line;

        // An ultimate's ribbon takes the strip's place: then only urgent notes are shown, below it. A guide's text hides the strip.
        var warns = !teaches && StageNote.Shown.Exists(note => note.isUrgent);
        if (_isUnderUltimate != (BattleUIView.isDazhao && warns))
        {
            _isUnderUltimate = !_isUnderUltimate;
            Node.Position += Vector3.UnitY * (_isUnderUltimate ? -WayBelowUltimate : WayBelowUltimate);
        }
        var isCovered = (BattleUIView.isDazhao && !warns)
            || UIManager.Instance.GetView(UIBaseType.KeyInputGuideView) is KeyInputGuideView { m_descripObj.Shown: true };
        if (_isOpen == ((teaches || line != "") && !isCovered)) return;
        _isOpen = !_isOpen;
        Node.FadeTo(_isOpen ? 1 : 0, FadeSeconds).Real = true;
        Judgements?.StandLower(_isOpen, FadeSeconds);
    }

    private List<string> Lines() => FightReview.IsLost
        ? [this.GetText(FightReview.WhyLost)]
        : [.. StageNote.Shown.Where(note => note.isUrgent || !StageNote.Shown.Exists(other => other.isUrgent))
            .Where(note => note.text == _note || _said.GetValueOrDefault(note.text) < note.times)
            .Where(note => note.HasSomethingToSay).Select(note => note.text).Distinct()];

    private void Write(string line)
    {
        lessonLabel.Text = line;
        Node.Get<Picture>()?.Width = Math.Min(lessonLabel.TextWidth, lessonLabel.Width) + 2 * Margin;
    }
}
