namespace Lantern.Game.Features.Study;

/// <summary>The short quiz before a level. A wrong choice is only commented; after a few seconds the quiz can be skipped.</summary>
public class QuestionAnsweringPanel : UIBaseView
{
    public const string ITEM_PATH = "QuestionAnsweringView@01";
    private const int QuizScore = 80, SecondsBeforeSkip = 6, ShortComment = 7;

    public static QuestionAnsweringPanel? Instance;

    [Bound] public Label m_QuestionContent = null!, m_Num = null!, m_DialogueTf = null!, m_timesTf = null!;
    [Bound] public List<BaseChoose> chooses = [];
    [Bound] public Picture question = null!, face = null!;
    [Bound] public Node m_TopTf = null!, comment = null!, rewards = null!, paidBefore = null!;
    [Bound] public Grid rewardGrid = null!;

    public Action? enterFightFun;
    public List<QuestionDBNode> AllQuestion = [];
    public int index, times;

    private Routine? _remark;

    /// <summary>A comment is showing, and choices wait.</summary>
    public bool Iscool;

    public QuestionDBNode currQuestion => AllQuestion[index];

    /// <summary>Runs the level's quiz, if it has one, and then the next step.</summary>
    public static void AskBefore(int levelId, Action next)
    {
        var questions = ConfigManager.Instance.getAllQuestionDBNodeById($"{levelId}_op");
        Static_DestoryInstance();
        if (questions.Count == 0) next();
        else ResourcesManager.Load(ITEM_PATH)!.Get<QuestionAnsweringPanel>()!.SetInfo(questions, next);
    }

    public static void Static_DestoryInstance() => CommonTool.Destroy(Instance?.Node);

    public void SetInfo(List<QuestionDBNode> QuestionList, Action? fun)
    {
        (AllQuestion, enterFightFun, index, times) = (QuestionList, fun, 0, SecondsBeforeSkip);
        ShowQuestion();
        Run(CountDown());
    }

    public void Choose(BaseChoose slot)
    {
        if (Iscool || slot.IsJudged) return;

        // The remark on a wrong choice gives way to the next try.
        _remark?.Stop();
        _remark = Run(Comment(slot, currQuestion.questionOption[chooses.IndexOf(slot)]));
    }

    [Op]
    public void PassBtn()
    {
        if (!Node.Alive()) return;
        Node.Destroy();
        enterFightFun?.Invoke();
    }

    [Op]
    public void OnCloseRewars()
    {
        RoleManager.Request(StudyCommand.CS_LevelEditInfo, 1, currQuestion.LevelId);
        PassBtn();
    }

    [Op] public override void OnClose() => Node.Destroy();

    protected override void OnAwake() => (m_UIBaseType, Instance) = (UIBaseType.QuestionView, this);

    private IEnumerator<Rest> CountDown()
    {
        for (; times > 0; times--)
        {
            m_timesTf.Text = $"{times}";
            yield return Rest.Seconds(1);
        }
        (m_timesTf.Node.Shown, m_TopTf.Shown) = (false, true);
    }

    private void ShowQuestion()
    {
        (m_QuestionContent.Text, m_Num.Text) = (currQuestion.Title, $"{index + 1}/{AllQuestion.Count}");
        question.Name = currQuestion.PrefabName;
        foreach (var (slot, option) in chooses.Zip(currQuestion.questionOption)) slot.refresh("", SQuestionType.Content, option.content);
    }

    private IEnumerator<Rest> Comment(BaseChoose slot, QuestionOption option)
    {
        var isDone = option.isRight && index == AllQuestion.Count - 1;
        slot.setOver(option.isRight);
        (Iscool, comment.Shown, face.Name) = (option.isRight, true, option.isRight ? "yuanxiao-happy" : "yuanxiao-think");
        m_DialogueTf.Text = StudyReply.InOwnLanguage(option.tuCao);
        if (isDone) DispatchMethod.dispatchEvent(BattleUiEvents.CS_GradeAward, new List<object> { QuizScore, currQuestion.LevelId, 1 });
        yield return Rest.Real(m_DialogueTf.Text.Length < ShortComment ? 1.5f : 2.5f);

        (Iscool, comment.Shown, face.Name) = (isDone, false, "yuanxiao-talk");
        if (isDone) ShowReward();
        else if (option.isRight)
        {
            index++;
            ShowQuestion();
        }
    }

    private void ShowReward()
    {
        var goods = VictoryModuleVo.Instance.BoxReward.ConvertAll(item => GoodsVO.Of(item.id, item.count));
        (rewards.Shown, paidBefore.Shown) = (true, goods.Count == 0);
        RewardList.Show(rewardGrid, goods, withTips: false);
    }
}
