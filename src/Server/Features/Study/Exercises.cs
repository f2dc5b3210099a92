namespace Lantern.Server;

/// <summary>The coins of what the client runs by itself: the practice, the quiz before a level and the companion's dialogue.</summary>
public sealed class Exercises : StudyFeature
{
    private const int QuizScore = 80, QuizCoins = 100, LongestPractice = 10;
    private const int NotePriceRow = 159, Paid = 1000, Refused = 1001;

    public Exercises(Realm realm) : base(realm)
    {
        On("Search_CS_GetLocalQuestionReward", PayPractice);
        On("CS_DialogueGoldDeduct", Charge);
        On("CS_LevelEditInfo", GiveSlip);
    }

    /// <summary>What the quiz before a level pays, the first time; nothing for any other score.</summary>
    public int[][] QuizReward(Player player, int score, int levelId)
    {
        var isQuiz = score == QuizScore && HasQuiz(levelId);
        var isReached = Tables.Row("levels", levelId) is { } level && Realm.Feature<Levels>().IsOpen(player, level);
        if (!isQuiz || !isReached || !player.State<StudyState>().PaidQuizzes.Add(levelId)) return [];
        player.Did(Deed.QuestionAnswered);
        return [[Currency.Gold, QuizCoins]];
    }

    // The arguments: 1 for a passed quiz, -1 for a slip that was used; the level.
    private void GiveSlip(Request request)
    {
        var (isWon, levelId) = (request.Int(0, -1, 1) > 0, request.Int(1));
        Refusal.Unless(HasQuiz(levelId), "no quiz stands before that level");
        var levels = request.Player.State<CampaignState>().Levels;
        if (!levels.TryGetValue(levelId, out var record)) levels[levelId] = record = new LevelRecord();
        record.Slips = isWon ? 1 : 0;
    }

    private bool HasQuiz(int levelId) => Tables.Rows("questions").Any(row => row.Text("levelid") == $"{levelId}_op");

    // The arguments: longest streak, right at the first try, questions, misses. It pays once a day.
    private void PayPractice(Request request)
    {
        const string reply = "Search_SC_GetLocalQuestionReward_Ret";
        var (player, state) = (request.Player, Enter(request.Player, reply));
        var length = request.Int(2, min: 1, max: LongestPractice);
        var (streak, right, misses) = (request.Int(0, min: 0, max: length), request.Int(1, min: 0, max: length), request.Int(3, 0, 2));
        var bonus = misses == 0 ? 0.5 : streak > 8 ? 0.25 : streak >= 5 ? 0.1 : 0;
        var coins = state.PracticeDay == Realm.Today ? 0 : (int)((1 + bonus) * right);
        if (coins > 0) state.PracticeDay = Realm.Today;
        player.Bag.Add(Currency.Gold, coins);
        player.Did(Deed.QuestionAnswered, length);
        player.Did(Deed.SeriesFinished);
        var (comparing, language) = coins > 0 ? QuestionSeries.Train(player, hasPictures: true, hasTexts: true, misses) : (0, 0);
        request.Reply(reply, Done, coins, comparing, language);
        if (comparing + language > 0) Realm.Feature<Companion>().Tell(player);
    }

    // A note and a skipped reading cost the same. A player with fewer coins gives those, so that nobody is stuck in a dialogue.
    // The arguments: which of the two it is, and the dialogue's node.
    private void Charge(Request request)
    {
        var (node, price, bag) = (request.Int(1), Tables.Row("configure", NotePriceRow)!.Int("parameter"), request.Player.Bag);
        var isPaid = Tables.Row("companion_chat", node) != null && bag.TryTake(Currency.Gold, Math.Min(price, bag.Count(Currency.Gold)));
        request.Reply("SC_DialogueGoldDeduct_Ret", new TableText { ["code"] = isPaid ? Paid : Refused, ["dialogueID"] = node });
    }
}
