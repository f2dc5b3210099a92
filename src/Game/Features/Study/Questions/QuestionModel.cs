namespace Lantern.Game.Features.Study;

/// <summary>The question screen: runs one series, judged by the server or by the practice, from its first page to its reward.</summary>
public class QuestionModel : UIBaseView
{
    public const string Template = "QuestionView@01";

    /// <summary>How long a judgement stays before the next page.</summary>
    public const float JudgementSeconds = 1;

    [Bound] public QuestionPanel QuestionPanel = null!;
    [Bound] public QARewardPanel RewardPanel = null!;

    public int max_serail_num;

    private SeriesResult? _practised;

    [Op] public void clickExit() => Node.Destroy();

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.QuestionView;
        Listen(StudyCommand.Search_SC_StartAnswer_Ret, refreshStartAnswerPage);
        Listen(StudyCommand.Search_SC_NextAnswer_Ret, refreshNextAnswerPage);
        Listen(StudyCommand.Search_SC_AnswerResult_Ret, refreshAnswerResult);
        Listen(StudyCommand.Search_SC_GetLocalQuestionReward_Ret, refreshLocalReward);
        Listen(StudyCommand.Local_SC_Question, refreshQuestion);
        Listen(StudyCommand.Local_SC_Reward, refreshReward);
        Listen(StudyCommand.Show_Next_Answer_Page, showNextAnswerPage);
    }

    protected override void OnShown()
    {
        ShieldRay.CoverMap(true);
        if (!StudyModule.inStudyHouse) DispatchMethod.dispatchEvent(StoryEvents.CC_Hero_Daze_Pause);
        GodTreeModule.startAnswer();
    }

    protected override void OnHidden()
    {
        (Drag3D.open, ShieldRay.isShield) = (!StudyModule.inStudyHouse, false);
        if (!StudyModule.inStudyHouse) DispatchMethod.dispatchEvent(StudyCommand.CC_Hero_Daze_Resume);
        if (!StudyModule.isLocalQuestion) DispatchMethod.dispatchEvent(StudyCommand.Refresh_Book_Details);
        KesuSound.getInstance?.RestoreVolume();
        KesuSound.getInstance?.resumeBgMusic();
    }

    protected override void OnGone()
    {
        base.OnGone();
        StudyModule.QuestionView = null;
        MainModule.instance?.waitShowReward();
    }

    private void refreshStartAnswerPage(object? payload)
    {
        if (Accept(payload) is { } page) refreshQuestion(QuestionPage.Of(page));
    }

    private void refreshNextAnswerPage(object? payload)
    {
        if (Accept(payload) is not { } reply) return;
        var page = QuestionPage.Of(reply);
        max_serail_num = Math.Max(max_serail_num, page.series_num);
        QuestionPanel.refreshAnswer(reply.Flag("isRight"));
        if (page.HasQuestion) Later(() => refreshQuestion(page), JudgementSeconds);
    }

    private void refreshAnswerResult(object? payload)
    {
        if (Accept(payload) is not { } reply) return;
        var (result, extra) = (SeriesResult.Of(reply, max_serail_num), new Reply(payload).Table(2));
        Later(() => ShowResult(result, extra.IsEmpty ? null : result.RaisedBy(extra)), JudgementSeconds);
    }

    private void showNextAnswerPage(object? option) =>
        RoleManager.Request(StudyCommand.Search_CS_NextAnswer, $"{option}");

    private void refreshQuestion(object? payload)
    {
        if (payload is not QuestionPage page) return;
        QuestionPanel.Node.Shown = true;
        QuestionPanel.refresh(page);
    }

    // A passed practice waits for the server, which says what it paid.
    private void refreshReward(object? payload)
    {
        _practised = payload as SeriesResult;
        if (_practised is { IsPass: false }) ShowResult(_practised);
    }

    private void refreshLocalReward(object? payload)
    {
        var reply = new Reply(payload);
        if (_practised != null) ShowResult(_practised with { Gold = StudyReply.Succeeded(reply) ? reply.Int(1) : 0 });
    }

    private void ShowResult(SeriesResult result, SeriesResult? raised = null)
    {
        (QuestionPanel.Node.Shown, RewardPanel.Node.Shown) = (false, true);
        KesuSound.getInstance?.pauseBgMusic();
        RewardPanel.refresh(result, raised);
    }

    private ReplyTable? Accept(object? payload)
    {
        var reply = StudyReply.Accepted(payload);
        if (reply == null) clickExit();
        return reply;
    }
}
