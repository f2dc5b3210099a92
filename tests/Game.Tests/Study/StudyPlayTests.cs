using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The English study by real taps, over the real server.</summary>
public class StudyPlayTests : PlayThrough
{
    private static int Coins => RoleManager.Instance.GetAttrValue("PLAYER_GOLD");

    [Fact]
    public void AStoryIsReadItsWordsEarnStarsAndAnExplorationFindsTheNext()
    {
        EnterStudy();
        Shoot("found");
        Tap("ExploreSprite");
        Play(0.3f);
        Shoot("story");
        ReadWord(0, "apple");
        ReadWord(1, "goat");
        ReadWord(2, "eigt");
        UntilToast("80");
        Until(() => Find("PlotDialog").Get<PlotDialog>()!.stars.Count(star => star.Name == "star_bright") == 2);
        Shoot("story-stars", after: 0.6f);
        Tap("PlayButton");
        Until(() => StudyModule.plotList[0]["isRead"] == "true");
        Escape();
        Assert.Equal("故事", Find("ExploreDialog").Get<ExploreDialog>()!.heading.Text);
        Shoot("known");
        CloseWindows();
        Shoot("room");

        Tap("globe");
        Until(() => StudyModule.isInSearch);
        Tap("desk");
        OnServer(player => player.State<StudyState>().VoyageEnd = 1);
        Until(() => StudyModule.currentNationNumber == 1002, 40);
        Assert.False(Visible("ExploreDialog"));
        Escape();
        Until(() => Visible("ExploreDialog"));
        Assert.Equal((1002, false), (StudyModule.currentNationNumber, StudyModule.isInSearch));

        ReturnToTheWorld();
        OpenStudy();
        CloseWindows();
        OpenFirstLand();
        Shoot("land");
        Assert.Equal("2/12", TextOf("ProgressLabel"));
        Assert.Equal([false, false, true, true], Find("FranceView@01(Clone)").Get<CountryPanel>()!.SiteList.Select(site => site.isLock));
        Tap("chest");
        UntilToast("星星");

        // Scores that the server has missed are sent again.
        OnServer(player => player.State<StudyState>().Averages.Clear());
        Escape();
        Tap("france");
        Until(() => Read(player => player.State<StudyState>().Averages.Count) == 1);
        Until(() => TextOf("ProgressLabel") == "2/12");

        // What waits to be read is offered at each visit.
        for (var page = 0; page < 3; page++) Escape();
        OpenStudy();
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWordIsReadToTheMicrophoneWhereItsButtonStood()
    {
        EnterStudy();
        Tap("ExploreSprite");
        Play(0.3f);
        Tap(Find("word").Parent!.Children[1]);
        Play(0.4f);
        var button = Find("btnRead").WorldPosition;
        Microphone.Hears(Content.Clip("v-goat"));
        Tap("btnRead");
        Assert.True(Microphone.IsOpen);             // many speak in the moment of the press
        Until(() => Visible("btnType"));
        Shoot("listening");
        Assert.InRange(((Find("btnType").Parent!.WorldPosition - button) with { Z = 0 }).Length(), 0, 0.01f);
        Until(() => StudyModule.BestScore("goat", 1001) >= Speech.PassScore);
        Until(() => !Visible("btnType") && !Visible("TipsTeacher@0(Clone)"));
        Assert.Equal($"山羊 · {StudyModule.BestScore("goat", 1001)} 分", Find("word").Parent!.Children[1].Below<Label>()[1].Text);
        Shoot("word-read");
        Assert.False(Microphone.IsOpen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnArticlesQuestionsComeAgainWhenMissedPayOnceAndThenRest()
    {
        EnterStudy();
        CloseWindows();
        Tap("bookcase");
        Until(() => Visible("cover"));
        Shoot("shelves");
        Tap("cover");
        TapWhenShown("1001/ReadButton");
        Until(() => Visible("BookParagraph@01(Clone)"));
        Shoot("page");
        Assert.Contains("\"Only one,\" says", TextOf("BookParagraph@01(Clone)"));
        Escape();
        Until(() => Visible("1001/ReadSprite"));
        Shoot("book");

        var coins = Coins;
        Tap("1001/AnswerButton");
        Answer(rightly: false);
        for (var question = 0; question < 6; question++) Answer(rightly: true);
        Until(() => Visible("TipsSprite"));
        Shoot("result");
        Assert.Equal(("A", "+75", coins + 75), (TextOf("QuestionEvaluate"), TextOf("GoldLabel"), Coins));
        Escape();
        Until(() => Visible("1001/AnswerGray"));
        Shoot("book-passed", after: 0.5f);
        Tap("1001/AnswerButton");
        UntilToast("冷却");
        Assert.Empty(Errors);
    }

    [Fact]
    public void AJudgementThatComesLateDoesNotTurnThePageOfTheNextSeries()
    {
        EnterStudy();
        CloseWindows();
        Tap("bookcase");
        TapWhenShown("cover");
        TapWhenShown("1001/AnswerButton");
        Until(() => Visible("ChatObject") || Visible("AnswerObject"));
        while (Visible("ChatObject")) Tap("ChatObject");
        Play(1);
        Lateness = 1.2f;
        Tap(Slots()[0].Node);
        Escape();
        TapWhenShown("1001/AnswerButton");
        Play(4);
        Assert.Equal("0/6", TextOf("progressText"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLastSitesQuestionsCompleteTheStarsThatOpenTheChest()
    {
        EnterStudy();
        CloseWindows();
        OnServer(player =>
        {
            var state = player.State<StudyState>();
            (state.Found, state.Averages) = (3, new() { [1001] = 100, [1002] = 100, [1003] = 90 });
        });
        OpenFirstLand();
        Tap("site4/LightSprite");
        for (var question = 0; question < 10; question++) Answer(rightly: true);
        Until(() => Visible("TipsSprite"));
        Escape();
        Until(() => Visible("BoxCanOpenSprite"));
        var coins = Coins;
        Tap("chest");
        Until(() => Coins == coins + 300 && !Visible("BoxCanOpenSprite"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheChartIsDrawnAlongToTheFartherLandsWhoseStoriesAreReadAloudToo()
    {
        EnterStudy();
        CloseWindows();
        OnServer(player => player.State<StudyState>().Found = 42);
        Tap("worldMap");
        Until(() => TextOf("antarctica") is "冰帽" or "Icecap");
        Shoot("chart");
        Drag(Find("japan"), Find("france"));
        Play(1);
        Shoot("chart-far");
        foreach (var land in new[] { "tailand", "korea", "combodia", "hong_kong", "north_carolina", "antarctica" })
        {
            Tap(land);
            Until(() => Visible("site1"));
            Play(0.3f);
            Shoot(land);
            if (land == "antarctica") break;
            Escape();
            Drag(Find("japan"), Find("france"));
            Play(1);
        }
        Tap("site3/LightSprite");
        TapWhenShown("PlayButton");
        Shoot("story-far", after: 1);
        OnServer(player => Assert.Contains(14003, player.State<StudyState>().Read));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheAlbumShowsAPhotoOfEachPlaceFromNear()
    {
        EnterStudy();
        CloseWindows();
        UIManager.Instance.OpenPanel(PhotoAlbumModel.Template);
        Until(() => Stage.Root.Below<AlbumPhoto>().Count == 3);
        Play(0.5f);
        Shoot("album");
        Tap(Stage.Root.Below<AlbumPhoto>()[0].Node);
        Play(0.3f);
        Shoot("album-photo");
        Assert.Contains(TextOf("caption"), (string[])["果园", "Orchard"]);
        Escape();
        Assert.True(!Visible("PhotoDetailPanel") && Visible("PhotoAlbumPanel"));
    }

    [Fact]
    public void AToyTakesColourFromItsWordAndThenMovesAndTheLastOneBringsAReward()
    {
        EnterStudy();
        CloseWindows();
        OnServer(player =>
        {
            player.State<CompanionState>().Coloured.AddRange(["camera", "album", "basketball"]);
            player.Realm.Feature<Companion>().Tell(player);
        });
        Until(() => Look("camera") == "camera");
        Tap("camera");
        Assert.Contains("zoom_in_picture", Sounds);
        Assert.Equal("juggle-plain", Look("juggle"));

        Tap("juggle");
        Play(0.4f);
        Shoot("toy");
        Tap("btnRead");
        TypeToTheEvaluator("balls");
        Until(() => Look("juggle") == "juggle");
        Shoot("toy-coloured", after: 1);
        Until(() => Sent("CS_GetItem").Any(request => $"{request.Values[^1]}" == "BookRoomFinish"));
        Until(() => TextOf("learnt").Contains("会 1 个词"));
        Shoot("toys-reward", after: 1);
        Assert.Empty(Errors);

        string Look(string toy) => Find(toy).Get<Picture>()!.Name;
    }

    [Fact]
    public void HelpingSpellsRaiseTheResultAndAreNamed()
    {
        EnterStudy();
        CloseWindows();
        OnServer(player =>
        {
            var helpers = player.Realm.Tables.Rows("spells").Where(spell => spell.Int("server_effect") is 113 or 114).ToList();
            player.State<SpellState>().Learnt.AddRange(helpers.Select(spell => spell.Id));
            foreach (var spell in helpers) player.State<CastingState>().LastCast[spell.Id] = player.Realm.Now;
        });
        Tap("CurtainUp");
        Assert.Contains("drawer_opened", Sounds);
        Tap("signBookcase");
        Until(() => Visible("cover"));
        Tap("cover");
        TapWhenShown("1001/AnswerButton");
        var coins = Coins;
        Answer(rightly: false);
        for (var question = 0; question < 6; question++) Answer(rightly: true);
        var grades = new List<string>();
        Until(() =>
        {
            if (Visible("QuestionEvaluate") && TextOf("QuestionEvaluate") is { Length: > 0 } grade && !grades.Contains(grade))
                grades.Add(grade);
            return grades.Count == 2 && Visible("TipsSprite");
        }, 30);
        Assert.Equal(["A", "S"], grades);
        Play(0.5f);
        Shoot("result-raised");
        Assert.Equal(("+75%", "+105", coins + 105), (TextOf("AdditionLabel"), TextOf("GoldLabel"), Coins));
        Assert.Equal(("+1", "+1"), (TextOf("CompLabel"), TextOf("LangLabel")));
        Assert.Equal(2, GodTreeModule.TakeEffectList.Count);
        Tap("CompSprite");
        Shoot("result-ability", after: 0.2f);
        Assert.True(Visible("RewardDes"));
        Tap("RewardDes");
        Tap(Find("EffectObject").Children[0]);
        Shoot("result-spell", after: 0.2f);
        Assert.Equal((false, true), (Visible("RewardDes"), Visible("EffectDes")));
        Tap("EffectDes");
        Escape();
        Until(() => Visible("TipsItemShow@0(Clone)"));
        Play(0.5f);
        Shoot("result-find");
        var helper = Assert.Single(Find("TipsItemShow@0(Clone)").Get<TipsItemShow>()!.buffList);
        Assert.NotNull(helper.Get<Picture>()!.Image);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(2, "AnswerObject")]
    [InlineData(6, "1001/ReadButton")]
    public void AnotherDoorLeadsToPracticeAndLaterToTheLatestBook(int level, string shown)
    {
        GrownRoleInTheWorld(level, 2004);
        new Node("door").Add<ButtonOnClick>().m_CreateType = ButtonCreateType.QuestionName;
        Find("door").Send("OnClick");
        Until(() => Visible(shown));
        Escape();
        Assert.False(Visible("StudyView@01(Clone)") || Visible("QuestionView@01(Clone)"));
    }

    [Theory]
    [InlineData(true, 6, "S", 9)]
    [InlineData(false, 3, "C", 0)]
    public void ThePracticeEndsWhenAllAreRightOrAtTheThirdMiss(bool rightly, int answers, string grade, int paid)
    {
        EnterStudy();
        CloseWindows();
        var coins = Coins;
        Tap("desk");
        for (var question = 0; question < answers; question++) Answer(rightly);
        Until(() => Visible("TipsSprite"));
        Shoot($"practice-{grade}");
        Assert.Equal((grade, coins + paid, !rightly), (TextOf("QuestionEvaluate"), Coins, Visible("toLearn")));
    }

    [Fact]
    public void AMissedWordIsStillKnownAsSuchAfterTheNextLogin()
    {
        EnterStudy();
        CloseWindows();
        Tap("desk");
        Until(() => Visible("AnswerObject"));
        var word = Find("QuestionPanel").Get<QuestionPanel>()!.Page.Teaches;
        Answer(rightly: false);
        Settle();
        OnServer(player => player.State<StudyState>().StudyDay--);
        for (var question = 0; question < 3; question++) Answer(rightly: true);
        Play(1.5f);
        Escape();
        Shoot("learnt");
        Settle();
        Assert.StartsWith("学了 2 天", TextOf("learnt"));
        ReturnToTheWorld();
        Assert.Equal([word], Vocabulary.Weak);
        Assert.Contains("学了 2 天", Vocabulary.Summary);
        Assert.DoesNotContain("会 0 个词", Vocabulary.Summary);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheQuizCommentsOnAMissPaysOnceAndGoesOn()
    {
        GrownRoleInTheWorld(6, 2004);
        foreach (var prize in new[] { 100, 0 })
        {
            var (coins, entered) = (Coins, 0);
            QuestionAnsweringPanel.AskBefore(1002, () => entered++);
            Play(0.3f);
            Tap(Slots().OfType<TextChoose>().First(slot => slot.Label.Text == "a goat").Node);
            Play(0.5f);
            Shoot("quiz");
            Assert.Equal(3, Slots().Count(slot => slot.Node.Alpha < 1));        // the others can't be chosen yet
            Until(() => !Visible("comment"));
            Stage.Press(Slots().OfType<TextChoose>().First(slot => slot.Label.Text == "an apple").letter.Text);
            Until(() => Visible("btnSetOut"));
            Shoot("quiz-prize");
            Tap("btnSetOut");
            Assert.Equal((coins + prize, 1, false), (Coins, entered, QuestionAnsweringPanel.Instance.Alive()));

            QuestionAnsweringPanel.AskBefore(1002, () => entered++);
            Assert.Equal(2, entered);
            LevelSelectModelVo.Instance.AllowEdits(1002, 0);                // the slip that the quiz gave is used, so the quiz comes again
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void WithTheEnglishGameTheQuizIsARiddleAndTheFirstOneIsAnnounced()
    {
        Prefs.Set("displayLanguage", (int)AppConfig.LanguageType.English);
        GrownRoleInTheWorld(12, 3004);
        foreach (var level in new[] { 2002, 3002 })
        {
            QuestionAnsweringPanel.AskBefore(level, static () => { });
            Shoot($"riddle-{level}", after: 1);
            Assert.Equal(level == 2002, Visible("comment"));
        }
        Tap(Slots().OfType<TextChoose>().First(slot => slot.Label.Text == "the lights").Node);
        Shoot("riddle-solved", after: 1);
        Assert.Equal("That explains the glow.", QuestionAnsweringPanel.Instance!.m_DialogueTf.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATalkGoesOnAfterReadingAloudOrPayingAndANoteCostsCoins()
    {
        GrownRoleInTheWorld(6, 2004, (Currency.Gold, 500));
        var panel = new Node("talk");
        panel.Add<Panel>();
        panel.Add<UIBaseView>().m_UIBaseType = UIBaseType.StudyView;
        var (talk, coins) = (panel.AddRow<ChatDaze>("ChatDaze@01"), Coins);
        panel.LayerAll(UIManager.Instance.UIRoot!.Layer);
        panel.Get<UIBaseView>()!.UpdatePanel();
        talk.Init();
        Play(0.3f);
        Tap("line0/m_Daze_Note_Deactive");
        Shoot("talk-offer");
        TapWhenShown("btnYes");
        Until(() => Visible("noteText"));
        Assert.Contains("你好", TextOf("noteText"));
        Play(0.5f);
        Shoot("talk-note");
        Tap("line0/m_Daze_Note_Active");
        Assert.False(Visible("noteText"));

        Stage.Tap(Find("option11/head"));
        ReadSentence("Yes I am nice to meet you");
        Until(() => Visible("option21"));
        Shoot("talk");
        Tap("option21/bubble");
        for (var failure = 0; failure < 3; failure++)
        {
            Assert.False(Visible("skipButton"));
            ReadSentence("woof");
        }
        Shoot("sentence");
        Tap("skipButton");
        Until(() => Visible("line22"));
        Assert.Equal([0, 12, 22], ChatDaze.CountList);
        Assert.Equal(coins - 6, Coins);
        Assert.Empty(Errors);
    }

    private void EnterStudy()
    {
        GrownRoleInTheWorld(6, 2004);
        OpenStudy();
    }

    private void OpenStudy()
    {
        Play(1);
        if (Visible("openNavigation")) Tap("openNavigation");
        Play(0.5f);
        TapWhenShown("btnStudy");
        Until(() => Visible("ExploreDialog"));
        Play(0.3f);
    }

    private void OpenFirstLand()
    {
        Tap("worldMap");
        Until(() => TextOf("france") is "苹果郡" or "Appleshire");
        Shoot("map");
        Tap("france");
        Until(() => Visible("site1"));
    }

    private void CloseWindows()
    {
        while (Visible("ExploreDialog") || Visible("PlotDialog")) Escape();
    }

    private void Escape()
    {
        Stage.Press("Escape");
        Play(0.3f);
    }

    private void ReadWord(int place, string typed)
    {
        Tap(Find("word").Parent!.Children[place]);
        Play(0.4f);
        Shoot("word");
        Tap("btnRead");
        TypeToTheEvaluator(typed);
    }

    private void ReadSentence(string typed)
    {
        TapWhenShown("recordButton");
        TypeToTheEvaluator(typed);
    }

    private void TypeToTheEvaluator(string text)
    {
        Until(() => Visible("typed"));
        Type("typed", text);
        Stage.Press("Return");
        Play(0.5f);
        if (Visible("typed")) Stage.Press("Return");    // the mistakes were shown
        Play(1);
    }

    private List<BaseChoose> Slots() => Stage.Root.Below<BaseChoose>();

    /// <summary>Looks the shown question up in the table.</summary>
    private void Answer(bool rightly)
    {
        Until(() => Visible("ChatObject") || (Visible("AnswerObject") && Find("AnswerObject").Get<AnswerObject>()!.lastChoose == null));
        while (Visible("ChatObject"))
        {
            Play(0.5f);
            Shoot("question-talk");
            Tap("ChatObject");
        }
        var (asked, slots) = (Find("QuestionPanel").Get<QuestionPanel>()!.Page, Slots());
        var row = ConfigManager.Instance.getAllQuestionNode().Values.First(row =>
            QuestionPage.Of(row) is var page && page.Options.SequenceEqual(asked.Options)
                && page.Parts.Values.SequenceEqual(asked.Parts.Values));
        Shoot(row.optionsType == 2 ? "question-pictures" : row.question_image != "" ? "question-image" : "question");
        var right = slots.Find(slot => slot.id == $"{LAnswerKey.key_a + row.answer}")!;
        Tap((rightly ? right : slots.First(slot => slot != right)).Node);
        Until(() => Visible(rightly ? "RightFlag" : "ErrorFlag"));
        if (rightly) return;
        Until(() => Visible("goOn"));
        Play(5);
        Assert.True(right.RightFlag.Shown);
        Shoot("question-missed");
        Stage.Press("Return");
        Until(() => !Visible("goOn"));
    }
}
