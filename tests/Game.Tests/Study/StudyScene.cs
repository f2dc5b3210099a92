using System.Text.RegularExpressions;

namespace Lantern.Game.Tests;

/// <summary>The rules that the study's texts must keep, and the room as a scene.</summary>
public class StudyScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        _ = GameMusicSpace.Instance;
        new TestWorld().Login();
        Show(StudyView.Template);
    }

    [Fact]
    public void BothLanguagesOfAStoryMarkTheSameFourWords()
    {
        foreach (var id in Enumerable.Range(1, 14).SelectMany(land => Enumerable.Range(1000 * land + 1, 3)))
        {
            var story = StudyModule.PlotRow(id)!;
            var words = PlotStr.Words(story.text_cn);
            Assert.Equal(4, words.Distinct().Count());
            Assert.Equal(words.Order(), PlotStr.Words(story.text_en).Order());
            Assert.DoesNotContain('*', story.text_cn + story.text_en);
        }
    }

    [Fact]
    public void WhoPlaysInEnglishIsAskedInEnglish()
    {
        Content.English = true;
        var pages = ConfigManager.Instance.getAllQuestionNode().Values.Where(row => row.optionsType > 0).Select(QuestionPage.Of)
            .SelectMany(page => page.Parts.Values.Concat(page.Options.Select(option => option.Content)));
        var quizzes = ConfigManager.Instance.getAllQuestionDBNode().Values.Where(quiz => quiz.levelid != "")
            .SelectMany(quiz => quiz.questionOption.SelectMany(option => new[] { option.content, option.tuCao }).Append(quiz.Title));
        Assert.All(pages.Concat(quizzes.Select(StudyReply.InOwnLanguage)),
            text => Assert.DoesNotContain(text, letter => letter is >= '\u3000' and < '\uA000' or '|'));
    }

    [Fact]
    public void ASentenceThatWasReadRightlyCountsThoughItsPageIsClosedAtOnce()
    {
        var passed = TestWorld.Listen(StudyCommand.CC_RecordPass);
        ResourcesManager.Load(TipsRepeat.tipsRepeat)!.Get<TipsRepeat>()!.Init(ChatDazeInfo.Of(11)!);
        Play(0.5f);
        DispatchMethod.dispatchEvent(SdkEvents.StartEvaluator, new List<object> { 0, 100f });
        for (var press = 0; press < 10; press++)
        {
            Stage.Press("Escape");
            Play(0.2f);
        }
        Assert.Single(passed);
    }

    [Theory]
    [InlineData(0, 1001)]
    [InlineData(1001, 1001)]
    [InlineData(2002, 2002)]
    public void ThePracticeAsksAboutTheStoriesFoundInTheLand(int current, int latest)
    {
        StudyModule.currentNationNumber = current;
        var (practice, asked) = (Practise(), new HashSet<string>());
        for (var run = 0; run < 40; run++)
        {
            practice.UserBegin(null);
            asked.UnionWith(TextsOf(practice.curr_question));
        }
        var rows = ConfigManager.Instance.getAllQuestionNodeByChapter(latest / 1000).Where(row => row.trail <= latest % 1000);
        Assert.Equal(TextsOf(rows.Select(QuestionPage.Of)), asked.Order());
    }

    [Fact]
    public void WhatWasMissedComesAgainInEachPracticeUntilItIsKnown()
    {
        StudyModule.currentNationNumber = 1003;
        var seen = new HashSet<string>();
        for (var run = 0; run < 20; run++)
        {
            var practice = Practise();
            var (asked, word) = (TextsOf(practice.curr_question), practice.curr_question[0].Teaches);
            practice.UserAnswer(false);
            Assert.Equal([word], Vocabulary.Weak);
            practice = Practise();
            Assert.Equal(asked, TextsOf(practice.curr_question));
            for (var question = 0; question < asked.Count; question++) practice.UserAnswer(true);
            Assert.Empty(Vocabulary.Weak);
            seen.UnionWith(asked);
        }
        Assert.True(seen.Count > 6);

        // Weak words come back even when the player has long gone on to other lands.
        Vocabulary.Weak = ["goat"];
        StudyModule.currentNationNumber = 3002;
        Assert.Contains(Practise().curr_question, question => question.Teaches == "goat");
    }

    [Theory]
    [InlineData("She has three …", "She has three eggs.")]
    [InlineData("There is … goat in the garden.", "There is a goat in the garden.")]
    [InlineData("Where was the cat?", "Where was the cat? in a shoe")]
    [InlineData("Find the <u>apple<u/>.", "apple = 苹果")]
    [InlineData("What can you see?", "carrot = 胡萝卜")]
    [InlineData("Listen. Which word is it?", "round = 圆")]
    public void AMissedQuestionIsLearntAsAWhole(string asked, string lesson)
    {
        var page =
            QuestionPage.Of(
                ConfigManager.Instance.getAllQuestionNode().Values.First(row =>
                    row.question_text.StartsWith(asked, StringComparison.Ordinal)));
        Assert.Equal(lesson, page.LessonOf($"{page.right_key}"));
    }

    [Theory]
    [InlineData(1, "Listen.", true)]
    [InlineData(0, "Listen.\n[B3232B]goat[-]", false)]
    public void WhoHearsNoVoicesReadsWhatOthersListenTo(float volume, string text, bool plays)
    {
        LocalDateManager.SetFloat(LocalKey.DialogVolume, volume);
        var question = Show(QuestionModel.Template).Below<QuestionObject>(hidden: true)[0];
        question.refresh(new() { [SQuestionType.Content] = "Listen.", [SQuestionType.Audio] = "goat" }, "");
        Assert.Equal((text, plays), (question.ContentLabel1.Text, question.AudioSprite1.Node.Shown));
    }

    [Theory]
    [InlineData(false, "\n[8A3A26][sub]听一听，是哪个词？[/sub][-]")]
    [InlineData(true, "")]
    public void WhoPlaysInChineseReadsBelowAPracticeQuestionWhatItAsks(bool english, string below)
    {
        Content.English = english;
        var page =
            QuestionPage.Of(ConfigManager.Instance.getAllQuestionNode().Values.First(row => row is { trail: > 0, question_audio: not "" }));
        var question = Show(QuestionModel.Template).Below<QuestionObject>(hidden: true)[0];
        question.refresh(page.Parts, "");
        Assert.Equal("Listen. Which word is it?" + below, question.ContentLabel1.Text);
    }

    [Fact]
    public void ATapOnTheHintItselfLeadsToTheNextQuestion()
    {
        var (questions, wentOn) = (Show(QuestionModel.Template).Get<QuestionModel>()!, false);
        questions.GoOnWith(() => wentOn = true);
        questions.goOn.Shown = true;
        Tap(questions.goOn.Below<Label>()[0].Node);
        Assert.True(wentOn);
    }

    [Fact]
    public void EachLandOfTheChartPlaysItsTuneUntilItIsLeft()
    {
        string? Heard()
        {
            Play(0.1f);
            return KesuSound.getInstance?.mBgSource.Clip?.Name;
        }

        Tap("worldMap");
        var (chart, map, tunes) = (Heard(), Find("CountryPanel").Above<WorldMapModel>()!, new List<string?>());
        foreach (var land in Enum.GetValues<CountryID>().Except([CountryID.none]))
        {
            map.clickID = land;
            for (var open = 1; open <= 4; open++)
            {
                var sites = Enumerable.Range(1, 4).Select(site => $"{{name=\"岛|Isle\",isHave=\"{(site <= open ? 1 : 0)}\"}}");
                DispatchMethod.dispatchEvent(StudyCommand.Search_SC_GetSiteStarInfo_Ret,
                    new List<object> { 1, $"{{siteStarArr={{{string.Join(",", sites)}}}}}", 0 });
                tunes.Add(Heard());
            }
            map.clickBack();
            Assert.Equal(chart, Heard());
        }
        Assert.Equal("study_bgm_01", chart);
        Assert.Equal(["bgm_France1", "bgm_France1", "bgm_France1", "bgm_France2"], tunes[..4]);
        Assert.Equal(12, tunes[..44].Distinct().Count());
        Assert.DoesNotContain(chart, tunes[..44]);
        Assert.All(tunes[44..], tune => Assert.Equal(chart, tune));
    }

    [Fact]
    public void StarsEarnedOnAnotherComputerShowInTheStorysWindow()
    {
        _ = new StudyModule();
        DispatchMethod.dispatchEvent(StudyCommand.Search_SC_PlotInfo,
            new List<object> { 1, "{plotArr={{plotID=1001,isRead=true,scoreAve=95.5}},words={known={},weak={},days=1}}\0" });
        Assert.Equal(3, StudyModule.StarsOf(1001));
    }

    [Fact]
    public void TwelveBooksStandOnAPageOfTheShelves()
    {
        Tap("signBookcase");
        var shelves = Find("BookcasePanel").Get<BookcasePanel>()!;
        shelves.refresh([.. Enumerable.Range(1, 25).Select(id => new Dictionary<string, string>
            { ["siteID"] = $"{id}", ["siteName"] = "岛|Isle", ["des"] = "A1", ["read"] = "100" })]);
        Play(0.1f);
        Assert.Equal(("1/3", false, 12),
            (TextOf("CurrPageLabel"), Visible("LastPageButton"), shelves.books.Count(book => book.Node.Shown)));
        Tap("NextPageButton");
        Play(0.1f);
        Tap("NextPageButton");
        Play(0.1f);
        Assert.Equal(("3/3", false, 25),
            (TextOf("CurrPageLabel"), Visible("NextPageButton"), shelves.books.Single(book => book.Node.Shown).SiteID));
    }

    [Theory]
    [InlineData(4, "question_Common/b4", 1)]
    [InlineData(9, "question_Common/p9", 1)]
    [InlineData(12, "question_Common/p2", 2)]
    public void AStreakIsShownInFiguresUntilItBreaks(int run, string last, int figures)
    {
        var top = Show(QuestionModel.Template).Below<TopObject>(hidden: true)[0];
        top.Node.Above<QuestionPanel>()!.Node.Shown = true;
        top.setSerail(4);
        Play(4);
        top.setSerail(run);
        Play(4);
        Assert.Equal(figures, top.NumList.Count);
        var figure = top.NumList[^1].Get<Picture>()!;
        Assert.Equal((last, true, true), ($"{figure.Pack}/{figure.Name}", figure.Node.Active, top.BgSprite.Node.Shown));
        top.setSerail(100);
        Assert.Equal(figures, top.NumList.Count);
        top.setSerail(0);
        Play(1);
        Assert.Equal((0, false), (top.NumList.Count, top.BgSprite.Node.Shown));
    }

    [Fact]
    public void QuestionsHaveFourDifferentOptionsAndNoUsualPlaceForTheRightOne()
    {
        var rows = ConfigManager.Instance.getAllQuestionNode().Values.Where(row => row.question_text != "").ToList();
        Assert.All(rows, row => Assert.Equal(4, QuestionPage.Of(row).Options.DistinctBy(option => option.Content).Count()));
        Assert.All(rows.CountBy(row => row.answer), place => Assert.InRange(place.Value, rows.Count / 6, rows.Count / 3));
    }

    private static List<string> TextsOf(IEnumerable<QuestionPage> pages) =>
        [.. pages.Select(page => string.Join('|', page.Parts.Values)).Order()];

    /// <summary>Closes the practice and opens it again.</summary>
    private LocalQuestion Practise()
    {
        if (StudyModule.QuestionView.Alive()) StudyModule.QuestionView!.Get<QuestionModel>()!.clickExit();
        Play(0.1f);
        StudyModule.gotoLocalQuestion();
        Play(0.1f);
        return StudyModule.QuestionView!.Get<LocalQuestion>()!;
    }
}

/// <summary>A question of a series, at the fourth right answer in a row.</summary>
public class QuestionSeriesScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        _ = GameMusicSpace.Instance;
        new TestWorld().Login();
        var panel = Show(QuestionModel.Template).Below<QuestionPanel>(hidden: true)[0];
        panel.Node.Shown = true;
        panel.refresh(QuestionPage.Of(ConfigManager.Instance.getAllQuestionNode().Values.First(row => row.question_text != "")) with
        {
            dialogue = 0, right_num = 4, series_num = 4, sum_num = 10, max_error_num = 3,
        });
    }
}

public class LearntWordsScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        _ = GameMusicSpace.Instance;
        new TestWorld().Login();
        var study = Show(StudyView.Template);
        var known =
            string.Join(',',
                ConfigManager.Instance.getAllQuestionNode().Values.Select(row => row.teaches).Distinct().Except(["", "mirror", "egg"])
                    .Take(60).Concat(["sofa", "counts"]));
        Vocabulary.Read(new Reply(new List<object> { $"{{words={{known={{{known}}},weak={{mirror,egg}},days=3}}}}\0" })
            .Table(0).Table("words"));
        DispatchMethod.dispatchEvent(StudyCommand.CC_Refresh_Words);
        Play(0.2f);
        Tap("btnWords");
    }

    [Fact]
    public void EveryWordThatCanBeLearntHasItsMeaningAndAPictureThatExists()
    {
        string[] home = ["home/HomeRoom@01", "home/HomeGarden@01", "home/HomeView@01", "study/StudyView@01"];
        var taught = ConfigManager.Instance.getAllQuestionNode().Values.Select(row => row.teaches)
            .Concat(Enumerable.Range(1, 14).SelectMany(land => Enumerable.Range(1000 * land + 1, 3))
                .SelectMany(id => PlotStr.Words(StudyModule.PlotRow(id)!.text_cn)))
            .Concat(home.SelectMany(place => Regex.Matches(Content.Text($"templates/{place}.xml")!, " (word|command)=\"([^\"{]+)\""))
                .Select(match => match.Groups[2].Value.ToLowerInvariant()))
            .Where(word => word != "" && !word.Contains(' ')).Distinct().ToList();
        Assert.Equal(taught.Order(StringComparer.Ordinal),
            Tables.All<StudyWordNode>().Select(row => row.word).Order(StringComparer.Ordinal));
        Assert.All(Tables.All<StudyWordNode>(), row =>
        {
            Assert.Matches("^[一-鿿]+[|][ -~]+$", row.meaning);
            Assert.True(row.icon == "" || Content.FindImage("goods_icon_Common", row.icon) != null, row.word);
        });
    }

    [Fact]
    public void TheWordsToPractiseComeFirstAndEachHasItsMeaning()
    {
        Play(0.5f);
        var cards = Find("learntWords").Below<LearntWord>();
        Assert.Equal(["mirror", "egg"], cards.Where(card => card.toPractise.Shown).Select(card => card.word.Text));
        Assert.All(cards, card => Assert.True(card.meaning.Text != "" && card.word.Text != "counts", card.word.Text));
        Assert.Contains(cards, card => card.meaning.Text == "镜子");
    }
}

public class SeriesResultScene : TestScene
{
    private QARewardPanel _result = null!;

    protected override void Open()
    {
        StartInterface();
        _ = GameMusicSpace.Instance;
        new TestWorld().Login();
        _result = Show(QuestionModel.Template).Below<QARewardPanel>(hidden: true)[0];
        _result.Node.Shown = true;
        _result.refresh(new SeriesResult(true, CRewardType.A, 80, 9, 0.25f, 60));
        _result.ShowMissed(["Where was the cat? in a shoe", "goat", "Why did the complaints stop? Guests filled the page themselves."]);
        Play(6);
    }

    [Fact]
    public void TheFirstPressShowsAllAndTheNextOneLeaves()
    {
        var places = Stages.ConvertAll(stage => stage.Position);
        _result.refresh(new SeriesResult(true, CRewardType.A, 80, 9, 0.25f, 60));
        Play(0.5f);
        _result.ClickEmpty();
        Play(0.1f);
        Assert.True(Visible("GoldLabel"));
        Assert.Equal(places, Stages.ConvertAll(stage => stage.Position));
        _result.ClickEmpty();
        Play(0.1f);
        Assert.False(_result.Node.Alive());
    }

    private List<Node> Stages =>
        [_result.SuccessResult, _result.ScoreSprite, _result.AmountSprite, _result.AdditionSprite, _result.RewardSprite];
}
