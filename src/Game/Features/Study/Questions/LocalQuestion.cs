namespace Lantern.Game.Features.Study;

/// <summary>The practice: plays the server's part for the question screen, with one group of questions from the table.</summary>
public class LocalQuestion : StudyPart
{
    public const int MAX_ERR_NUM = 3;

    /// <summary>In the order of asking; a missed question joins the end again.</summary>
    public readonly List<QuestionPage> curr_question = [];

    public int curr_num, right_num, sum_num, error_num, series_num, max_series_num, reward_num;

    protected override (string, MethodDelgate)[] Handlers => [(StudyCommand.Local_CS_Answer, UserAnswer)];

    private bool IsOver => error_num >= MAX_ERR_NUM || right_num >= sum_num;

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
            (error_num, series_num) = (error_num + 1, 0);
            curr_question.Add(question);
        }

        if (IsOver) SendReward();
        else SendQuestion();
    }

    // In the study house it follows the land of the latest story; elsewhere it keeps to the first two.
    protected override void OnFirst()
    {
        if (!StudyModule.isLocalQuestion) return;
        var chapter = StudyModule.inStudyHouse ? StudyModule.currentNationNumber / 1000 : Math.Min(2, RoleManager.Instance.GetLevel());
        var groups = ConfigManager.Instance.getAllQuestionNodeByChapter(Math.Max(1, chapter)).GroupBy(row => row.trail).ToList();
        if (groups.Count == 0) return;
        foreach (var row in groups[Chance.Int(0, groups.Count)])
            curr_question.Insert(Chance.Int(0, curr_question.Count + 1), QuestionPage.Of(row));
        sum_num = curr_question.Count;
        SendQuestion();
    }

    private void SendQuestion() => DispatchMethod.dispatchEvent(StudyCommand.Local_SC_Question,
        curr_question[curr_num] with { Length = sum_num, Right = right_num, Streak = series_num, MissesLeft = MAX_ERR_NUM - error_num });

    private void SendReward()
    {
        var (grade, bonus) = max_series_num switch
        {
            _ when max_series_num == curr_num => (CRewardType.S, 0.5f),
            > 8 => (CRewardType.A, 0.25f),
            >= 5 => (CRewardType.B, 0.1f),
            _ => (CRewardType.C, 0f),
        };
        var isPass = right_num == sum_num;
        DispatchMethod.dispatchEvent(StudyCommand.Local_SC_Reward,
            new SeriesResult(isPass, grade, reward_num * (100 / sum_num), max_series_num, bonus, 0));
        if (isPass) RoleManager.Request(StudyCommand.Search_CS_GetLocalQuestionReward, max_series_num, reward_num, sum_num, error_num);
    }
}
