namespace Lantern.Game.Tests;

/// <summary>The game's own voices read to its microphone.</summary>
public class ReadingAloudTests : GameTest
{
    private const string Goat = "goat", Basket = "basket", Apple = "Would you like an apple?", Count = "Can you count to eight?";

    private readonly List<object?> _answers = [];
    private float _heardFor;

    public ReadingAloudTests()
    {
        StartInterface();
        new Node("App").Add<SDKCallbackMessage>();
        DispatchMethod.registerEvent(SdkEvents.StartEvaluator, _answers.Add);
    }

    [Theory]
    [InlineData("v-goat", Goat, true)]
    [InlineData("v-goat", Basket, false)]
    [InlineData("v-bread", "bed", false)]       // most sounds fit, yet another word of the game fits better
    [InlineData("v-picture", "answer", false)]
    [InlineData("v-11", Apple, false)]
    [InlineData("v-1011", Apple, true)]
    [InlineData("v-1011", Count, false)]
    [InlineData("v-1021", Count, true)]
    public void TheRightTextPassesAndAnotherDoesNot(string voice, string text, bool passes)
    {
        var score = (float)Read(text, Content.Clip(voice))[1];
        Assert.Equal((passes, true), (score >= Speech.PassScore, score is >= 60 or < 40));
        Assert.False(Microphone.IsOpen);
    }

    [Fact]
    public void AMicrophoneThatIsSilentBetweenWordsHearsThemAsWell() =>
        Assert.InRange((float)Read("need", Content.Clip("v-need"), hearsTheRoom: false)[1], 90, 100);

    /// <summary>Rhymes whose first half sounds like a complete reading.</summary>
    [Theory]
    [InlineData("cleanse"), InlineData("luck"), InlineData("asleep"), InlineData("bite"), InlineData("black-moon")]
    public void ARhymeIsHeardIntoItsLastLine(string name)
    {
        var rhyme = Enumerable.Range(1, 3).SelectMany(tree => Enumerable.Range(1, 7).Select(place => 6000000 + 100 * tree + place))
            .Select(id => SkillSystem.getInstance.getSkillDBNodeBySkillId(id)!).First(skill => skill.cursesbgm == $"spell-{name}");
        var clip = Content.Clip(GameMusicSpace.VoiceOf(rhyme.cursesbgm))!;
        Assert.InRange((float)Read(rhyme.curses.Replace(@"\n", " "), clip)[1], 80, 100);
        Assert.InRange(_heardFor, clip.Length - 1.25f, clip.Length + 1.5f);
    }

    [Fact]
    public void OfSilenceTheGameSaysThatItHeardNothing()
    {
        Assert.Equal([SDKStatusCode.FAIL], Read(Goat, null));
        Assert.Contains("什么也没听见", TextOf("TipsText@0(Clone)"));
    }

    [Theory]
    [InlineData("word"), InlineData("rhyme"), InlineData("sentence")]
    public void AfterSilenceATapWhereItListenedLetsItListenAgain(string text)
    {
        Microphone.Hears(null);
        AppConfig.Instance.camera3D = UIManager.Instance.UICamera;
        if (text == "word") TipsTeacher.Open(Goat, Goat, 0).Record(Goat, () => { });
        else if (text == "rhyme")
            UIManager.Instance.Open<FreedModel>(FreedModel.Template)!.refresh(SkillSystem.getInstance.getSkillDBNodeBySkillId(6000101)!);
        else ResourcesManager.Load(TipsRepeat.tipsRepeat)!.Get<TipsRepeat>()!.Init(ChatDazeInfo.Of(11)!);
        Play(0.6f);
        Stage.Press("Return");
        Play(0.3f);
        var type = Stage.ScreenPoint(Find("btnType"));
        Play(9);
        Assert.False(Microphone.IsOpen);
        Stage.Tap(type);
        Assert.True(Microphone.IsOpen);
    }

    [Fact]
    public void WhereMusicPlaysTheGameSoonSaysThatItIsLoud()
    {
        Assert.Equal([SDKStatusCode.FAIL], Read(Goat, Content.Clip("bgm_japan")));
        Assert.InRange(_heardFor, 5, 7);
        Assert.Contains("太吵", TextOf("TipsText@0(Clone)"));
    }

    [Fact]
    public void ThePlayerChoosesToTypeAndToSpeakAgain()
    {
        Microphone.Hears(null);
        SDKManager.EvaluationEnglishWord(Goat, null, Speech.PassScore);
        Play(0.3f);
        Tap("btnType");
        Play(0.3f);
        Assert.Equal((true, false), (Visible("typed"), Microphone.IsOpen));
        SDKManager.StopEvaluator();
        SDKManager.EvaluationEnglishWord(Goat, null, Speech.PassScore);
        Play(0.3f);
        Tap("speak");
        Play(0.3f);
        Assert.Equal((false, true), (Visible("typed"), Microphone.IsOpen));
        SDKManager.StopEvaluator();
        Play(0.3f);
        Assert.Equal((0, false), (_answers.Count, Microphone.IsOpen));
    }

    [Fact]
    public void ATipDoesNotMoveWhatListens()
    {
        Microphone.Hears(null);
        SDKManager.EvaluationEnglishWord(Goat, null, Speech.PassScore);
        Play(0.3f);
        var place = Find("btnType").WorldPosition.Y;
        DisplayLanguage.Tip("！", "!");
        Play(0.1f);
        Assert.Equal(place, Find("btnType").WorldPosition.Y);
    }

    [Fact]
    public void WhatTheRecogniserDoesNotKnowIsTyped()
    {
        Microphone.Hears(Content.Clip("v-goat"));
        SDKManager.EvaluationEnglishWord("Brobdingnag", null, Speech.PassScore);
        Play(0.3f);
        Assert.Equal((true, false), (Visible("typed"), Visible("speak")));
    }

    [Fact]
    public void TheRecogniserKnowsAllThatIsReadAloud()
    {
        var words = Enumerable.Range(1, 14).SelectMany(land => Enumerable.Range(1000 * land + 1, 3))
            .SelectMany(id => PlotStr.Words(StudyModule.PlotRow(id)!.text_cn));
        Assert.All(words, word => Assert.True(Reading.Knows(word), word));
    }

    /// <summary>The answer to a reading.</summary>
    private List<object> Read(string text, Clip? speech, bool hearsTheRoom = true)
    {
        _answers.Clear();
        Microphone.Hears(speech, hearsTheRoom);
        SDKManager.EvaluationEnglishSentence(text, null, Speech.PassScore);
        for (_heardFor = 0; _answers.Count == 0 && _heardFor < 30; _heardFor += 0.1f) Play(0.1f);
        return (List<object>)Assert.Single(_answers)!;
    }
}

public class ReadingAloudScene : TestScene
{
    protected override void Open()
    {
        new Node("App").Add<SDKCallbackMessage>();
        Microphone.Hears(Content.Clip("v-basket"));
        TipsTeacher.Open("basket", "basket", 60).Record("basket", () => { });
        Play(0.4f);
        Tap("btnRead");
        Play(0.3f);
    }
}
