namespace Lantern.Server;

/// <summary>
/// Asks an article's questions. A missed one comes again at the end, and the third miss ends the series.
/// Each article pays for one pass a day.
/// </summary>
public sealed class QuestionSeries : StudyFeature
{
    /// <summary>How many seconds a passed series cannot be played again.</summary>
    public const int RestSeconds = 300;

    private const int MostMisses = 3, CoinsPerQuestion = 10, MostTrainingPerDay = 3, Text = 1;
    private const int MoreTriesSpell = 104, MoreCoinsSpell = 113, MorePrizesSpell = 114;
    private static readonly string[] Options = ["key_a", "key_b", "key_c", "key_d"];
    private static readonly string[] Parts = ["question_text", "question_image", "question_audio"];

    // By the number of misses.
    private static readonly (string Letter, double Bonus)[] Grades = [("S", 0.5), ("A", 0.25), ("B", 0.1), ("C", 0)];

    public QuestionSeries(Realm realm) : base(realm)
    {
        On("Search_CS_StartAnswer", Start);
        On("Search_CS_NextAnswer", Answer);
    }

    public long RestLeft(StudyState state, int articleId) =>
        state.Series.TryGetValue(articleId, out var record) ? Math.Max(0, record.PassedAt + RestSeconds - Realm.Now) : 0;

    private void Start(Request request)
    {
        const string reply = "Search_SC_StartAnswer_Ret";
        var (player, article) = (request.Player, Article(request, reply));
        Require(RestLeft(player.State<StudyState>(), article.Id) == 0, reply,
            "这组题还在歇着，待会儿再来。|These questions are resting. Try again soon.");
        var questions = Tables.Rows("questions").Where(row => row.Int("server_article") == article.Id).ToArray();
        Realm.Chance.Shuffle(questions);
        var tries = MostMisses + (int)Realm.Feature<Casting>().Effect(player, MoreTriesSpell);
        var run = player.Memory<Desk>().Run = new Run(article.Id, new Queue<TableRow>(questions), tries);
        request.Reply(reply, Done, Page(run));
    }

    private void Answer(Request request)
    {
        const string reply = "Search_SC_NextAnswer_Ret";
        var (player, desk, choice) = (request.Player, request.Player.Memory<Desk>(), request.Text(0));
        var run = desk.Run;
        Require(run != null && Options.Contains(choice), reply, "这一轮已经结束了。|This round is over.");

        var question = run.Waiting.Dequeue();
        var isRight = choice == Options[question.Int("answer")];
        run.Streak = isRight ? run.Streak + 1 : 0;
        if (question.Has("teaches") && run.Asked.Add(question.Id))
            Realm.Feature<WordBook>().Note(player, question.Text("teaches"), isRight);
        if (isRight) player.Did(Deed.QuestionAnswered);
        else
        {
            run.Misses++;
            run.Waiting.Enqueue(question);
        }

        var page = Page(run);
        (page["isRight"], page["preAnswerID"], page["rightAnswerID"]) = (isRight, choice, Options[question.Int("answer")]);
        request.Reply(reply, Done, page);
        if (!run.IsOver) return;
        desk.Run = null;
        Settle(player, run);
    }

    private static TableText Page(Run run)
    {
        var page = new TableText
        {
            ["questionNum"] = run.Length, ["rightNum"] = run.Right, ["serailRightNum"] = run.Streak,
            ["errNum"] = run.Misses, ["errNumMax"] = run.Tries,
        };
        if (run.IsOver) return page;

        var row = run.Waiting.Peek();
        page["question"] = new TableText
        {
            ["title"] = Parts.Index().Where(part => row.Has(part.Item))
                .Select(part => new TableText { ["type"] = part.Index + 1, ["value"] = row.Text(part.Item) }),
            ["option"] = Options.Where(row.Has).Select(key => new TableText { ["id"] = key, ["content"] = row.Text(key) }),
            ["optionsType"] = row.Int("optionsType"), ["dialogue"] = row.Int("dialogue"),
        };
        return page;
    }

    private void Settle(Player player, Run run)
    {
        var (state, isPass) = (player.State<StudyState>(), run.Waiting.Count == 0);
        var (letter, bonus) = Grades[Math.Min(run.Misses, MostMisses)];
        var before = state.Series.GetValueOrDefault(run.ArticleId);
        var coins = isPass && before?.Day != Realm.Today ? CoinsPerQuestion * run.Length : 0;
        var (comparing, language) = coins > 0 ? Train(player, run.HasPictures, run.HasTexts, run.Misses) : (0, 0);
        if (isPass)
        {
            var stars = Math.Max(1, MostMisses - run.Misses);
            state.Series[run.ArticleId] = new SeriesRecord(Math.Max(stars, before?.Stars ?? 0), Realm.Now, Realm.Today);
            player.Did(Deed.SeriesFinished);
        }

        // What the spells add is reported separately, and shown after the plain result.
        var extra = coins > 0 ? Realm.Feature<Casting>().Effect(player, MoreCoinsSpell) / 100.0 : 0;
        var better = Grades[Math.Clamp(run.Misses - 1, 0, MostMisses)].Letter;
        var (plain, raised) = ((int)(coins * (1 + bonus)), (int)(coins * (1 + bonus + extra)));
        if (raised > 0) player.Bag.Add(Currency.Gold, raised);
        var helpers = Realm.Feature<Casting>();
        if (isPass && run.Misses >= MostMisses) helpers.TellOfHelp(player, MoreTriesSpell);
        if (extra > 0) helpers.TellOfHelp(player, MoreCoinsSpell);
        var finders = coins > 0 ? helpers.TellOfHelp(player, MorePrizesSpell) : [];

        var result = new TableText
        {
            ["isPass"] = isPass, ["score"] = 100 * run.Right / (run.Length + run.Misses), ["scoreStr"] = letter, ["bonus"] = bonus,
            ["addGold"] = coins, ["resAddGold"] = plain, ["addComp"] = comparing, ["addLang"] = language,
        };
        var more = extra == 0 ? new TableText() : new TableText
        {
            ["extAddGold"] = raised - plain, ["extAddBnouse"] = extra, ["resAddGold"] = raised, ["resAddBnouse"] = bonus + extra,
            ["resAddComp"] = comparing, ["resAddLang"] = language, ["extScoreStr"] = better,
        };
        player.Send("Search_SC_AnswerResult_Ret", Done, result, more);
        if (comparing + language > 0) Realm.Feature<Companion>().Tell(player);
        if (finders.Count == 0) return;

        var find = Realm.Feature<Companion>().DrawFind();
        player.Bag.Add([find]);
        var (spells, goods) = (new TableText(), new TableText { [1] = new TableText { ["list"] = Companion.Records([find]) } });
        foreach (var (place, spell) in finders.Index()) spells[place + 1] = spell;
        player.Send("SC_GetEffectItemReward_Ret", 1, spells, goods, new TableText(), new TableText());
    }

    /// <summary>Pictures and sounds train the companion's comparing, texts its language; only so much a day.</summary>
    public static (int Comparing, int Language) Train(Player player, bool hasPictures, bool hasTexts, int misses)
    {
        var (state, gain) = (player.State<StudyState>(), misses == 0 ? 2 : 1);
        var today = player.Realm.Today;
        if (state.TrainingDay != today) (state.TrainingDay, state.TrainedToday) = (today, 0);
        int Give(bool applies)
        {
            var given = applies ? Math.Min(gain, MostTrainingPerDay - state.TrainedToday) : 0;
            state.TrainedToday += given;
            return given;
        }
        var (comparing, language) = (Give(hasPictures), Give(hasTexts));
        (state.Comparing, state.Language) = (state.Comparing + comparing, state.Language + language);
        return (comparing, language);
    }

    private sealed class Desk
    {
        public Run? Run { get; set; }
    }

    private sealed record Run(int ArticleId, Queue<TableRow> Waiting, int Tries)
    {
        public int Length { get; } = Waiting.Count;
        public bool HasTexts { get; } = Waiting.Any(IsText);
        public bool HasPictures { get; } = !Waiting.All(IsText);

        /// <summary>Only the first answer to a question tells whether it was known.</summary>
        public HashSet<int> Asked { get; } = [];

        public int Streak { get; set; }
        public int Misses { get; set; }
        public int Right => Length - Waiting.Count;
        public bool IsOver => Waiting.Count == 0 || Misses >= Tries;

        private static bool IsText(TableRow question) =>
            question.Int("optionsType") == Text && !question.Has("question_image") && !question.Has("question_audio");
    }
}
