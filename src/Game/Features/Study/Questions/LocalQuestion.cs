namespace Lantern.Game.Features.Study;

/// <summary>The practice: plays the server's part for the question screen, with one group of questions from the table.</summary>
public class LocalQuestion : HearingPart
{
    public const int MAX_ERR_NUM = 3;
    private const int FirstStory = 1001;

    /// <summary>In the order of asking; a missed question joins the end again.</summary>
    public readonly List<QuestionPage> curr_question = [];

    public int curr_num, right_num, sum_num, error_num, series_num, max_series_num, reward_num;

    // The groups of questions, by the story that they belong to.
    private Dictionary<int, List<QuestionPage>> all_question = [];

    protected override (string, MethodDelgate)[] Handlers =>
        [(StudyCommand.Local_CS_Start, UserBegin), (StudyCommand.Local_CS_Answer, UserAnswer)];

    private bool IsOver => error_num >= MAX_ERR_NUM || right_num >= sum_num;

    /// <summary>Begins a run with a group's questions in random order: the group with the oldest missed word or, if none, any.</summary>
    public void UserBegin(object? _)
    {
        if (all_question.Count == 0) return;
        curr_question.Clear();
        var missed = Vocabulary.Weak.Select(word =>
            all_question.Values.FirstOrDefault(group => group.Exists(question => question.Teaches == word)));
        foreach (var question in missed.FirstOrDefault(group => group != null)
            ?? all_question.Values.ElementAt(Chance.Int(0, all_question.Count)))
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
        if (curr_num <= sum_num) Vocabulary.Note(question.Teaches, isRight is true);
        if (isRight is true)
        {
            right_num++;
            max_series_num = Math.Max(max_series_num, ++series_num);
            if (curr_num <= sum_num) reward_num++;
        }
        else
        {
            (error_num, series_num) = (error_num + 1, 0);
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

    // In the study house it asks about the latest story that was read, those found before it in its land, and whatever was missed in
    // earlier lands; elsewhere it keeps to the first two lands.
    private void AnalysisLocalDB()
    {
        var latest = StudyModule.inStudyHouse ? LatestRead : 1000 * Math.Clamp(RoleManager.Instance.GetLevel(), 1, 2) + 999;
        all_question = ConfigManager.Instance.getAllQuestionNode().Values.Where(row => row.trail > 0)
            .GroupBy(row => 1000 * row.chapter + row.trail).Where(group => group.Key <= latest)
            .Where(group => group.Key / 1000 == latest / 1000 || group.Any(row => Vocabulary.Weak.Contains(row.teaches)))
            .ToDictionary(group => group.Key, group => group.Select(QuestionPage.Of).ToList());
    }

    // The latest story that was read. The very first one, 1001, counts in any case. A land has three stories.
    private static int LatestRead
    {
        get
        {
            var latest = Math.Max(FirstStory, StudyModule.currentNationNumber);
            var isNew = StudyModule.plotList.Exists(plot => plot["plotID"] == $"{latest}" && plot["isRead"] != "true");
            return !isNew || latest == FirstStory ? latest : latest % 1000 > 1 ? latest - 1 : latest - 1000 + 2;
        }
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
            new SeriesResult(isPass, grade, 100 * reward_num / sum_num, max_series_num, bonus, 0));
        if (isPass) RoleManager.Request(StudyCommand.Search_CS_GetLocalQuestionReward, max_series_num, reward_num, sum_num, error_num);
    }
}
