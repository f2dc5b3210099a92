/*
 * Presents the result of a series as a timed sequence that a tap can cut short. A call to refresh
 * lists the active buffs and runs Present, an iterator that rests between its stages. ClickEmpty
 * closes an open description first, then has ShowAll run the rest of that same iterator at once,
 * and leaves only when nothing is left to show. FlyIn records where each moving part belongs,
 * which lets ShowAll put it there. A second result replaces the figures at the end and, if its
 * grade differs, plays the sequence again.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The end of a series: the verdict flies in, the grade is animated, then score, streak, bonus and rewards follow.</summary>
public class QARewardPanel : Component
{
    private const float FlySeconds = 1, StageSeconds = 0.3f, FlyFrom = 400, StageFrom = 120;

    private const int LongStreak = 8, ShortStreak = 5, LessonsShown = 3;

    [Bound] public Node SuccessResult = null!, FailureResult = null!, ColourBar = null!, BackgroundLight = null!, TipsSprite = null!;
    [Bound] public Particles YellowParticle = null!, PurpleParticle = null!;
    [Bound] public Puppet WinAnim = null!;
    [Bound] public Picture face = null!;
    [Bound] public Node toLearn = null!;
    [Bound] public Label missedWords = null!;
    [Bound] public Label QuestionEvaluate = null!, ScoreLabel = null!, AmountLabel = null!, AdditionLabel = null!;
    [Bound] public Label GoldLabel = null!, CompLabel = null!, LangLabel = null!, NullDesLabel = null!;
    [Bound] public Node ScoreSprite = null!, AmountSprite = null!, AdditionSprite = null!, RewardSprite = null!;
    [Bound] public Node GoldSprite = null!, CompSprite = null!, LangSprite = null!;
    [Bound] public Grid rewards = null!, EffectObject = null!;

    /// <summary>The descriptions of a spell that has helped, and of an ability that has grown.</summary>
    [Bound] public BuffDesDialog EffectDes = null!, RewardDes = null!;

    // The places at which the parts that fly in arrive.
    private readonly Dictionary<Node, Vector3> _places = [];

    /// <summary>
    /// Kept beside the routine that drives it, so that ShowAll can take over at the step already
    /// reached.
    /// </summary>
    private IEnumerator<Rest> _steps = null!;
    private Routine? _show;

    /// <summary>
    /// Only the four exact letters are parsed; any other text, null included, becomes N, which
    /// shows no grade.
    /// </summary>
    public static CRewardType refreshSprite(string scoreStr) =>
        scoreStr is "S" or "A" or "B" or "C" ? Enum.Parse<CRewardType>(scoreStr) : CRewardType.N;

    /// <summary>
    /// An entirely right series is S however short it is. Otherwise a streak of 9 or more gives A,
    /// 5 to 8 gives B, and less gives C.
    /// </summary>
    public static CRewardType refreshSprite(int max_series_num, bool isAllRight) => isAllRight ? CRewardType.S
        : max_series_num > LongStreak ? CRewardType.A : max_series_num >= ShortStreak ? CRewardType.B : CRewardType.C;

    /// <param name="refreshDict">The result with the bonus of a spell, which is shown after the first one.</param>
    public void refresh(SeriesResult result, SeriesResult? refreshDict = null)
    {
        EffectDes.Node.Shown = RewardDes.Node.Shown = false;
        EffectObject.Node.clearAllChild();
        // OfType drops the ids for which no buff is found.
        foreach (var buff in GodTreeModule.getEffectList().Select(SkillSystem.getInstance.getBuffDBNodeByID).OfType<BuffDBNode>())
        {
            var spell = EffectObject.Node.AddRow<BuffItem>("EffectItem@01");
            spell.refresh(buff, 1, 0);
            spell.Node.Get<Button>()!.Clicks.Add(_ => EffectDes.refresh(buff, 0));
        }
        EffectObject.LayOut();
        // An earlier presentation must end first, or two of them would move the same nodes.
        StopRoutines();
        _show = Run(_steps = Present(result, refreshDict));
    }

    /// <summary>Shows what the questions missed last would have taught.</summary>
    public void ShowMissed(List<string> lessons) =>
        (toLearn.Shown, missedWords.Text) = (lessons.Count > 0, string.Join('\n', lessons.TakeLast(LessonsShown)));

    [Op] public void ClickLang() => Explain("wordingandphrasing");
    [Op] public void ClickComp() => Explain("comparing");

    /// <summary>Closes an open description, shows at once what is still to come, or else leaves.</summary>
    [Op]
    public void ClickEmpty()
    {
        if (EffectDes.Node.Shown) EffectDes.close();
        else if (RewardDes.Node.Shown) RewardDes.close();
        else if (_show is { Done: false }) ShowAll();
        else Node.Above<QuestionModel>()?.clickExit();
    }

    private void ShowAll()
    {
        // The routine has to stop before the loop, as both advance the same iterator.
        StopRoutines();
        // The rests are passed over, but each remaining step still takes effect, including those
        // of a raised result.
        while (_steps.MoveNext()) { }
        WinAnim.Advance(WinAnim.Length);
        // The steps just run have started flights of a second each; a move of zero seconds ends
        // them at their places.
        foreach (var (node, place) in _places) node.MoveTo(place, 0);
    }

    private IEnumerator<Rest> Present(SeriesResult result, SeriesResult? refreshDict)
    {
        ShowFigures(result);
        Node[] stages = [ScoreSprite, AmountSprite, AdditionSprite, RewardSprite];
        // Hidden again on each run, so that the stages come in anew when a raised grade replays
        // the sequence.
        foreach (var stage in stages.Append(TipsSprite).Append(EffectObject.Node)) stage.Shown = false;
        var (isPass, banner) = (result.IsPass, result.IsPass ? SuccessResult : FailureResult);
        (SuccessResult.Shown, FailureResult.Shown, ColourBar.Shown, BackgroundLight.Shown) = (isPass, !isPass, false, false);
        (WinAnim.Node.Shown, YellowParticle.Node.Shown, PurpleParticle.Node.Shown) = (false, false, false);
        GameMusicSpace.Static_PlayAudioByName(isPass ? $"score_{result.Grade}" : "score_fail", MusicSpaceType.questionAudioClip);
        FlyIn(banner, isPass ? -FlyFrom : FlyFrom);
        yield return Rest.Seconds(FlySeconds);

        face.Name = !isPass ? "yuanxiao-think" : result.Grade == CRewardType.S ? "yuanxiao-proud" : "yuanxiao-happy";
        QuestionEvaluate.Text = result.Grade == CRewardType.N ? "" : $"{result.Grade}";
        ColourBar.Shown = isPass && result.Grade == CRewardType.S;
        WinAnim.Node.Shown = true;
        // Picks the animation only, while the label keeps the real grade. No grade, or S without a
        // pass, uses C: a failed S plays "LoseC", a passed A plays "WinA".
        var shown = result.Grade == CRewardType.N || (result.Grade == CRewardType.S && !isPass) ? CRewardType.C : result.Grade;
        WinAnim.Play((isPass ? "Win" : "Lose") + shown);
        yield return Rest.Seconds(WinAnim.Length);

        // Takes over from the colour bar, so it must read that state before the next line clears
        // it.
        BackgroundLight.Shown = ColourBar.Shown;
        ColourBar.Shown = false;
        var ParticleAnim = result.Grade switch { CRewardType.S => YellowParticle, CRewardType.A => PurpleParticle, _ => null };
        if (isPass) ParticleAnim?.Node.Shown = true;
        foreach (var stage in stages)
        {
            // Stages start 0.3 seconds apart but fly for a whole second, so their flights overlap.
            yield return Rest.Seconds(StageSeconds);
            stage.Shown = true;
            FlyIn(stage, -StageFrom);
        }
        yield return Rest.Seconds(StageSeconds);
        (EffectObject.Node.Shown, TipsSprite.Shown) = (true, true);
        if (refreshDict == null) yield break;

        yield return Rest.Seconds(1);
        ShowFigures(refreshDict);
        // Without a new grade, the changed figures are all there is to show.
        if (refreshDict.Grade == CRewardType.N || refreshDict.Grade == result.Grade) yield break;

        // The replay always runs as a pass, and its null second result keeps it from nesting
        // further. Its rests are handed on, so the outer routine waits for them.
        using var raised = Present(refreshDict with { IsPass = true }, null);
        while (raised.MoveNext()) yield return raised.Current;
    }

    // A part flies in from above its place or, with a distance below 0, from below it.
    private void FlyIn(Node node, float from)
    {
        // Only the first call records the place; a later one could find the node in mid-flight. A
        // part at Y 100 with a distance of -120 starts at -20.
        _places.TryAdd(node, node.Position);
        var place = _places[node];
        node.Position = place with { Y = place.Y + from };
        node.MoveTo(place, FlySeconds);
    }

    private void ShowFigures(SeriesResult result)
    {
        (ScoreLabel.Text, AmountLabel.Text) = ($"{result.Score}", $"{result.Streak}");
        // The bonus is a fraction: 0.25 reads "+25%", and 0 reads "0%" without a sign.
        AdditionLabel.Text = $"{(result.Bonus > 0 ? "+" : "")}{100 * result.Bonus:0}%";
        (GoldLabel.Text, CompLabel.Text, LangLabel.Text) = ($"+{result.Gold}", $"+{result.Comp}", $"+{result.Lang}");
        (GoldSprite.Shown, CompSprite.Shown, LangSprite.Shown) = (result.Gold > 0, result.Comp > 0, result.Lang > 0);
        // Stands in for the three reward icons when none of them is shown.
        NullDesLabel.Node.Shown = result is { Gold: <= 0, Comp: <= 0, Lang: <= 0 };
        rewards.LayOut();
    }

    // The remarks are title and text in Chinese, then in English.
    private void Explain(string ability)
    {
        // In English the first two of the fields split at "|" are skipped. A missing entry, or
        // fewer than two fields left, opens no description.
        var words = ConfigManager.Instance.GetConfigureNodeByName(ability)?.remarks.Split('|').Skip(Content.English ? 2 : 0).ToList();
        if (words is [var title, var text, ..]) RewardDes.Explain(title, text);
    }
}
