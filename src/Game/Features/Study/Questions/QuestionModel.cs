namespace Lantern.Game.Features.Study;

/// <summary>The question screen: runs one series, judged by the server or by the practice, from its first page to its reward.</summary>
public class QuestionModel : UIBaseView
{
    public const string Template = "QuestionView@01";

    /// <summary>How long a judgement stays before the next page, or before a tap leads there.</summary>
    public const float JudgementSeconds = 1;

    [Bound] public QuestionPanel QuestionPanel = null!;
    [Bound] public QARewardPanel RewardPanel = null!;

    /// <summary>Lies over the page after a miss, until the player has looked at the right answer.</summary>
    [Bound] public Node goOn = null!;

    public int max_serail_num;

    /// <summary>What the missed questions of this series teach.</summary>
    public readonly List<string> missed = [];

    private Action? _next;
    private bool _waits;

    private SeriesResult? _practised;

    /// <summary>A judgement that arrives before the first question is about a series that was left.</summary>
    private bool HasBegun => QuestionPanel.Page != null;

    [Op] public void clickExit() => Node.Destroy();

    [Op]
    public void OnGoOn()
    {
        (goOn.Shown, var next, _next) = (false, _next, null);
        next?.Invoke();
    }

    /// <param name="right">The right option, if it is known.</param>
    public void ShowJudgement(bool isRight, string right)
    {
        QuestionPanel.refreshAnswer(isRight, right);
        _waits = !isRight && right != "";
        if (_waits && QuestionPanel.Page.LessonOf(right) is { Length: > 0 } lesson && !missed.Contains(lesson)) missed.Add(lesson);
    }

    /// <summary>A right answer leads on by itself; after a miss the page waits for a tap.</summary>
    public void GoOnWith(Action next)
    {
        _next = next;
        Later(_waits ? () => goOn.Shown = true : OnGoOn, JudgementSeconds);
    }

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
        if (!HasBegun || Accept(payload) is not { } reply) return;
        var page = QuestionPage.Of(reply);
        max_serail_num = Math.Max(max_serail_num, page.series_num);
        ShowJudgement(reply.Flag("isRight"), reply["rightAnswerID"]);
        if (page.HasQuestion) GoOnWith(() => refreshQuestion(page));
    }

    private void refreshAnswerResult(object? payload)
    {
        if (!HasBegun || Accept(payload) is not { } reply) return;
        var (result, extra) = (SeriesResult.Of(reply, max_serail_num), new Reply(payload).Table(2));
        GoOnWith(() => ShowResult(result, extra.IsEmpty ? null : result.RaisedBy(extra)));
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
        if (_practised == null) return;
        ShowResult(StudyReply.Succeeded(reply)
            ? _practised with { Gold = reply.Int(1), Comp = reply.Int(2), Lang = reply.Int(3) } : _practised);
    }

    private void ShowResult(SeriesResult result, SeriesResult? raised = null)
    {
        (QuestionPanel.Node.Shown, RewardPanel.Node.Shown) = (false, true);
        KesuSound.getInstance?.pauseBgMusic();
        RewardPanel.refresh(result, raised);
        RewardPanel.ShowMissed(missed);
    }

    private ReplyTable? Accept(object? payload)
    {
        var reply = StudyReply.Accepted(payload);
        if (reply == null) clickExit();
        return reply;
    }
}
