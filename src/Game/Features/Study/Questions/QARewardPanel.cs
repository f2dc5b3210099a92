namespace Lantern.Game.Features.Study;

/// <summary>The end of a series: its grade, then score, streak, bonus and rewards one after another.</summary>
public class QARewardPanel : Component
{
    [Bound] public Node SuccessResult = null!, FailureResult = null!, BackgroundLight = null!, TipsSprite = null!;
    [Bound] public Picture face = null!;
    [Bound] public Label QuestionEvaluate = null!, ScoreLabel = null!, AmountLabel = null!, AdditionLabel = null!;
    [Bound] public Label GoldLabel = null!, CompLabel = null!, LangLabel = null!, NullDesLabel = null!;
    [Bound] public List<Node> stages = [];
    [Bound] public Grid rewards = null!, EffectObject = null!;

    /// <summary>When a spell has raised the result, that follows the first one.</summary>
    public void refresh(SeriesResult result, SeriesResult? raised = null)
    {
        EffectObject.Node.RemoveRows();
        foreach (var buff in GodTreeModule.TakeEffectList.Select(SkillSystem.getInstance.getBuffDBNodeByID).OfType<BuffDBNode>())
            EffectObject.Node.AddRow<BuffItem>("SeriesSpell@01").refresh(buff, 1, 0);
        EffectObject.LayOut();
        StopRoutines();
        Run(Present(result, raised));
    }

    [Op] public void ClickLang() => Explain("wordingandphrasing");
    [Op] public void ClickComp() => Explain("comparing");
    [Op] public void ClickEmpty() => Node.Above<QuestionModel>()?.clickExit();

    private IEnumerator<Rest> Present(SeriesResult result, SeriesResult? raised)
    {
        ShowGrade(result);
        ShowFigures(result);
        foreach (var stage in stages.Append(TipsSprite)) stage.Shown = false;
        yield return Rest.Seconds(0.6f);
        foreach (var stage in stages.Append(TipsSprite))
        {
            yield return Rest.Seconds(0.3f);
            stage.Shown = true;
        }
        if (raised == null) yield break;

        yield return Rest.Seconds(1);
        ShowFigures(raised);
        if (raised.Grade != CRewardType.N && raised.Grade != result.Grade) Run(Present(raised with { IsPass = true }, null));
    }

    private void ShowGrade(SeriesResult result)
    {
        (SuccessResult.Shown, FailureResult.Shown) = (result.IsPass, !result.IsPass);
        BackgroundLight.Shown = result is { IsPass: true, Grade: CRewardType.S or CRewardType.A };
        face.Name = !result.IsPass ? "yuanxiao-think" : result.Grade == CRewardType.S ? "yuanxiao-proud" : "yuanxiao-happy";
        QuestionEvaluate.Text = result.Grade == CRewardType.N ? "" : $"{result.Grade}";
        QuestionEvaluate.Node.Scale = new Vector3(2.5f);
        QuestionEvaluate.Node.ScaleTo(Vector3.One, 0.6f, Ease.Bounce);
        GameMusicSpace.Static_PlayAudioByName(result.IsPass ? $"score_{result.Grade}" : "score_fail", MusicSpaceType.questionAudioClip);
    }

    private void ShowFigures(SeriesResult result)
    {
        (ScoreLabel.Text, AmountLabel.Text) = ($"{result.Score}", $"{result.Streak}");
        AdditionLabel.Text = $"{(result.Bonus > 0 ? "+" : "")}{100 * result.Bonus:0}%";
        foreach (var (label, amount) in new[] { (GoldLabel, result.Gold), (CompLabel, result.Comp), (LangLabel, result.Lang) })
            (label.Text, label.Node.Parent!.Shown) = ($"+{amount}", amount > 0);
        NullDesLabel.Node.Shown = result is { Gold: <= 0, Comp: <= 0, Lang: <= 0 };
        rewards.LayOut();
    }

    // The remarks are title and text in Chinese, then in English.
    private static void Explain(string ability)
    {
        var words = ConfigManager.Instance.GetConfigureNodeByName(ability)?.remarks.Split('|').Skip(Content.English ? 2 : 0).ToList();
        if (words is [var title, var text, ..]) Tips.CreateTipsGameRule(title, text);
    }
}
