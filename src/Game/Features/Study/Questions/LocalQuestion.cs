namespace Lantern.Game.Features.Study;

/// <summary>The practice: plays the server's part for the question screen, with one group of questions from the table.</summary>
public class LocalQuestion : HearingPart
{
    public const int MAX_ERR_NUM = 3;

    /// <summary>In the order of asking; a missed question joins the end again.</summary>
    public readonly List<QuestionPage> curr_question = [];

    public int curr_num, right_num, sum_num, error_num, series_num, max_series_num, reward_num;

    // By the story that a group belongs to.
    private Dictionary<int, List<QuestionPage>> all_question = [];
    private int _story;

    protected override (string, MethodDelgate)[] Handlers =>
        [(StudyCommand.Local_CS_Start, UserBegin), (StudyCommand.Local_CS_Answer, UserAnswer)];

    private bool IsOver => error_num >= MAX_ERR_NUM || right_num >= sum_num;

    /// <summary>Begins a run with one of the groups, in any order; the one with a miss in the last run comes again first.</summary>
    public void UserBegin(object? _)
    {
        if (all_question.Count == 0) return;
        curr_question.Clear();
        (_story, StudyModule.missedStory) = (StudyModule.missedStory, 0);
        if (!all_question.ContainsKey(_story)) _story = all_question.Keys.ElementAt(Chance.Int(0, all_question.Count));
        foreach (var question in all_question[_story])
            curr_question.Insert(Chance.Int(0, curr_question.Count + 1), question);
        resetData();
        sum_num = curr_question.Count;
        SendQuestion();
    }

    public void resetData() =>
        (sum_num, curr_num, right_num, error_num, series_num, max_series_num, reward_num) = (0, 0, 0, 0, 0, 0, 0);

    public void UserAnswer(object? isRight)
    {
        if (IsOver) return;
        var question = curr_question[curr_num++];
        if (isRight is true)
        {
            right_num++;
            max_series_num = Math.Max(max_series_num, ++series_num);
            if (curr_num <= sum_num) reward_num++;
        }
        else
        {
            (error_num, series_num, StudyModule.missedStory) = (error_num + 1, 0, _story);
            curr_question.Add(question);
        }

        if (IsOver) SendReward();
        else SendQuestion();
    }

    protected override void OnFirst()
    {
        if (!StudyModule.isLocalQuestion) return;
        AnalysisLocalDB();
        UserBegin(null);
    }

    // In the study house it asks about the latest story and those found before it in its land; elsewhere it keeps to the first two lands.
    private void AnalysisLocalDB()
    {
        var latest = StudyModule.inStudyHouse ? Math.Max(1001, StudyModule.currentNationNumber)
            : 1000 * Math.Clamp(RoleManager.Instance.GetLevel(), 1, 2) + 999;
        all_question = ConfigManager.Instance.getAllQuestionNodeByChapter(latest / 1000).GroupBy(row => 1000 * row.chapter + row.trail)
            .Where(group => group.Key <= latest).ToDictionary(group => group.Key, group => group.Select(QuestionPage.Of).ToList());
    }

    private void SendQuestion() => DispatchMethod.dispatchEvent(StudyCommand.Local_SC_Question, curr_question[curr_num] with
    {
        sum_num = sum_num, right_num = right_num, series_num = series_num, curr_error_num = error_num, max_error_num = MAX_ERR_NUM,
    });

    private void SendReward()
    {
        var grade = QARewardPanel.refreshSprite(max_series_num, isAllRight: max_series_num == curr_num);
        var bonus = grade switch { CRewardType.S => 0.5f, CRewardType.A => 0.25f, CRewardType.B => 0.1f, _ => 0 };
        var isPass = right_num == sum_num;
        DispatchMethod.dispatchEvent(StudyCommand.Local_SC_Reward,
            new SeriesResult(isPass, grade, reward_num * (100 / sum_num), max_series_num, bonus, 0));
        if (isPass) RoleManager.Request(StudyCommand.Search_CS_GetLocalQuestionReward, max_series_num, reward_num, sum_num, error_num);
    }
}
