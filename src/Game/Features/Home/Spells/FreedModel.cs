namespace Lantern.Game.Features.Home;

/// <summary>The words of a spell. Reading them well enough casts it.</summary>
public class FreedModel : UIBaseView
{
    public const string Template = "FreedSkillView@01";
    private const float PraiseSeconds = 0.8f;

    [Bound] public Label ContentLabel = null!, meaning = null!, title = null!, about = null!;
    [Bound] public Picture face = null!;
    [Bound] public ListenButton AudioButton = null!;
    [Bound] public Node RecordButton = null!, PassSprite = null!;

    public bool isRight;

    private SkillDBNode _skill = null!;

    public FreedModel() => m_UIBaseType = UIBaseType.TipsChapter;

    public void refresh(SkillDBNode skill)
    {
        (_skill, AudioButton.Line) = (skill, skill.cursesbgm);
        (title.Text, about.Text, ContentLabel.Text) =
            (SkillIcon.NameOf(skill), this.GetText(skill.SkillDescID), skill.curses.Replace(@"\n", "\n"));
        meaning.Text = DisplayLanguage.Pick(skill.curses_cn, "");
    }

    [Op] public void onClickAudio() => GameMusicSpace.Static_PlayAudioByName(_skill.cursesbgm, MusicSpaceType.teacherAudioClip);

    [Op] public void onClickClose() => CloseView();

    [Op]
    public void onClickRecord()
    {
        SDKManager.EvaluationEnglishSentence(_skill.curses, RecordButton, Speech.PassScore);
        RecordButton.Shown = false;
    }

    public void evaluator(object? answer)
    {
        if (isRight) return;
        var score = Speech.ScoreOf(answer);
        if (score != null) DisplayLanguage.Tip("获得评分" + score, "Score: " + score);
        isRight = score >= Speech.PassScore;
        (RecordButton.Shown, PassSprite.Shown, face.Name) = (!isRight, isRight, isRight ? "yuanxiao-proud" : "yuanxiao-think");
        if (!isRight) return;
        DispatchMethod.dispatchEvent(BattleUiEvents.User_Emply_Skill, (_skill.Id, true));
        SDKDataManager.ETGoUmengEvent("spell_speak");
        Later(onClickClose, PraiseSeconds);
    }

    protected override void RegistEvent() => Listen(SdkEvents.StartEvaluator, evaluator);

    protected override void RemoveEvent() => SDKManager.StopEvaluator();
}
