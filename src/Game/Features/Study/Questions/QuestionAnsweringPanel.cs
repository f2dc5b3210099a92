namespace Lantern.Game.Features.Study;

/// <summary>
/// The short quiz before a level, asked by its leader: one for learners of English, or a riddle with the English game. A wrong choice only
/// gets a comment; after a few seconds the quiz can be skipped.
/// </summary>
public class QuestionAnsweringPanel : UIBaseView
{
    public const string ITEM_PATH = "QuestionAnsweringView@01";
    private const string AnnouncedKey = "QuizAnnounced";
    private const int QuizScore = 80, SecondsBeforeSkip = 6, ShortComment = 7;
    private const float SlideSeconds = 0.5f, StretchSeconds = 0.8f, FigureHeight = 150, Pale = 0.7f;

    [Lasts(One.Login)] public static QuestionAnsweringPanel? Instance;

    [Bound] public Label m_QuestionContent = null!, m_Num = null!, m_DialogueTf = null!, m_timesTf = null!;
    [Bound] public List<TextChoose> chooses = [];
    [Bound] public Picture question = null!, face = null!;
    [Bound] public Node m_TopTf = null!, comment = null!, rewards = null!, paidBefore = null!, bg = null!, QuestionParent = null!;
    [Bound] public Grid rewardGrid = null!;

    public Action? enterFightFun;
    public List<QuestionDBNode> AllQuestion = [];
    public int index, times;

    private Node? _figure;

    /// <summary>A comment is showing, and choices are ignored. Meanwhile those that are left are pale.</summary>
    public bool Iscool;

    public QuestionDBNode currQuestion => AllQuestion[index];

    /// <summary>
    /// Runs the level's quiz, if it has one, and then the next step. The quiz is skipped while the player still has the reward of the last
    /// one: foes that he may drag off the stage.
    /// </summary>
    public static void AskBefore(int levelId, Action next)
    {
        var questions = ConfigManager.Instance.getAllQuestionDBNodeById($"{levelId}_op");
        Static_DestoryInstance();
        if (questions.Count == 0 || LevelSelectModelVo.Instance.RecordOf(levelId).editCount > 0) next();
        else ResourcesManager.Load(ITEM_PATH)!.Get<QuestionAnsweringPanel>()!.SetInfo(questions, next);
    }

    public static void Static_DestoryInstance() => CommonTool.Destroy(Instance?.Node);

    public void SetInfo(List<QuestionDBNode> QuestionList, Action? fun)
    {
        GameMusicSpace.Static_StopVolume(MusicSpaceType.dialog);
        GameMusicSpace.Static_StopVolume(MusicSpaceType.newLevelBgm);
        (AllQuestion, enterFightFun, index, times) = (QuestionList, fun, 0, SecondsBeforeSkip);
        ShowQuestion();
        AnnounceFirst();
        Run(CountDown());
    }

    public void Choose(BaseChoose chosen)
    {
        if (chosen is TextChoose slot && !Iscool && !slot.IsJudged) Run(Comment(slot, currQuestion.questionOption[chooses.IndexOf(slot)]));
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
        LevelSelectModelVo.Instance.AllowEdits(currQuestion.LevelId, 1);
        PassBtn();
    }

    [Op] public override void OnClose() => Node.Destroy();

    protected override void OnAwake() => (m_UIBaseType, Instance) = (UIBaseType.QuestionView, this);

    protected override void OnFrame() => chooses.ForEach(slot => slot.Node.Alpha = Iscool && !slot.IsJudged ? Pale : 1);

    protected override void OnGone()
    {
        BattleUIView.isEdit = false;
        base.OnGone();
    }

    // Yuanxiao says what the very first quiz is for. His words stay until the player chooses.
    private void AnnounceFirst()
    {
        if (LocalDateManager.GetBoolById(AnnouncedKey)) return;
        LocalDateManager.SetBoolById(AnnouncedKey, true);
        comment.Shown = true;
        m_DialogueTf.Text = DisplayLanguage.Pick("开演前，先来一道英语小题！答对了，就能请一位对手回家。",
            "A riddle before the show! Get it right, and you may send one foe home.");
    }

    private IEnumerator<Rest> CountDown()
    {
        for (; times > 0; times--)
        {
            m_timesTf.Text = DisplayLanguage.Pick($"{times} 秒后可以跳过", $"Skip in {times} s");
            yield return Rest.Seconds(1);
        }
        (m_timesTf.Node.Shown, m_TopTf.Shown) = (false, true);
    }

    private void ShowQuestion()
    {
        (m_QuestionContent.Text, m_Num.Text) = (StudyReply.InOwnLanguage(currQuestion.Title), $"{index + 1}/{AllQuestion.Count}");
        foreach (var (place, slot) in chooses.Index())
        {
            slot.refresh("", StudyReply.InOwnLanguage(currQuestion.questionOption[place].content));
            slot.Node.Need<Shortcut>().Key = slot.letter.Text = $"{(char)('A' + place)}";
            slot.SlideIn();
        }
        ShowIllustration(currQuestion.PrefabName);
        SlideFrom(bg, new Vector3(0, Stage.Height / 2, 0));
    }

    // The name of a unit's template shows that unit beside the question; any other is the name of a picture.
    private void ShowIllustration(string name)
    {
        _figure?.Destroy();
        var isUnit = Content.HasTemplate(name);
        _figure = isUnit ? Content.Make(name, QuestionParent) : null;
        _figure?.LayerAll(QuestionParent.Layer);
        if (_figure?.Get<Walker>() is { } body) _figure.Scale = new Vector3(Math.Min(1, FigureHeight / body.Height));
        BattleUIView.isEdit = true;                 // the unit moves by the clock, as no music plays yet
        question.Name = isUnit ? "" : name;
    }

    private static void SlideFrom(Node node, Vector3 way)
    {
        var place = node.Position;
        node.Position = place + way;
        node.MoveTo(place, SlideSeconds, Ease.OutBack).Real = true;
    }

    private IEnumerator<Rest> Comment(TextChoose slot, QuestionOption option)
    {
        var isDone = option.isRight && index == AllQuestion.Count - 1;
        slot.setOver(option.isRight);
        if (option.isRight) Run(Stretch(slot.Label.Node));
        (Iscool, comment.Shown, face.Name) = (true, true, option.isRight ? "yuanxiao-happy" : "yuanxiao-think");
        m_DialogueTf.Text = StudyReply.InOwnLanguage(option.tuCao);
        SlideFrom(comment, new Vector3(-Stage.Width / 2, 0, 0));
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

    private static IEnumerator<Rest> Stretch(Node text)
    {
        text.ScaleTo(new Vector3(1.02f, 1.5f, 1), StretchSeconds, Ease.Bounce).Real = true;
        yield return Rest.Real(StretchSeconds);
        text.ScaleTo(Vector3.One, StretchSeconds, Ease.Bounce).Real = true;
    }

    private void ShowReward()
    {
        var goods = VictoryModuleVo.Instance.BoxReward.ConvertAll(item => GoodsVO.Of(item.id, item.count));
        (rewards.Shown, paidBefore.Shown) = (true, goods.Count == 0);
        RewardList.Show(rewardGrid, goods, withTips: false);
    }
}
