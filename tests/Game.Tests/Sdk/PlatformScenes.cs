namespace Lantern.Game.Tests;

public class TraceWindowScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        new TestWorld().Login();
        Show(SDKTipsWindow.Path);
        SDKTipsWindow.Step("---loadVersion-->");
        SDKTipsWindow.instance!.debugSDK = true;
        Play(0.1f);
    }

    [Fact]
    public void ShowsTheTraceAndSendsNoOrderThatItNeverGot()
    {
        Assert.EndsWith("=>---loadVersion-->1", TextOf("trace"));
        // No order has come in, so this button must send nothing, whereas TextButton2 sends one
        // purchase message with the text json.
        Tap("TextButton3");
        Assert.Empty(Sent("CS_BuyAppleSth"));
        Tap("TextButton2");
        Assert.Equal("json", Assert.Single(Sent("CS_BuyAppleSth")).Values[1]);

        Tap("X");
        Play(0.1f);
        Assert.False(Visible("trace"));
        // Space and Q are pressed with no time played between them, and together they bring back
        // the closed window.
        Stage.Press("Space");
        Stage.Press("Q");
        Play(0.1f);
        Assert.True(Visible("trace"));
    }
}

public class StoreReviewScene : TestScene
{
    private int _handedBack;

    protected override void Open()
    {
        AppConfig.Instance.gotoAddress = "https://127.0.0.1/review";
        Show(GoTapTap.ITEM_PATH).Get<GoTapTap>()!.SetInit(() => _handedBack++);
        for (var taps = 0; taps < 4; taps++)
        {
            Play(0.2f);
            Tap("anywhere");
        }
        Play(6);            // by then the lamp is lit, and the words are read
    }

    [Fact]
    public void HandsControlBackOnce()
    {
        var screen = Find("m_link").Above<GoTapTap>()!;
        // The screen outlives the first call by more than half a second, so a second call can
        // still reach it. The callback must run once all the same.
        screen.OnColseView();
        screen.OnColseView();
        Play(0.5f);
        Assert.True(screen.Alive());        // still before the city
        Play(1);
        Assert.Equal((1, false), (_handedBack, screen.Alive()));
    }

    [Fact]
    public void EscapeClosesItOnlyWhenItsWordsAreRead()
    {
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Equal(1, _handedBack);
        Play(1);
        var screen = Show(GoTapTap.ITEM_PATH).Get<GoTapTap>()!;
        // The new screen gets no taps, so its words have not been read. Escape is tried half a
        // second in and again about 5 seconds in, and must close it neither time.
        foreach (var wait in new[] { 0.5f, 3 })
        {
            Play(wait);
            Stage.Press("Escape");
            Play(1.5f);
            Assert.True(screen.Alive());
        }
    }
}

public class TypedEvaluatorScene : TestScene
{
    private readonly List<object?> _answers = [];

    protected override void Open()
    {
        StartInterface();
        new Node("App").Add<SDKCallbackMessage>();
        DispatchMethod.registerEvent(SdkEvents.StartEvaluator, _answers.Add);
        // Opens with a sentence. ScoresTheShareOfRightLetters then asks for a word while this
        // request is still unanswered, and only one answer may arrive.
        SDKManager.EvaluationEnglishSentence("The little drum wakes the rice fields.", null, 60);
        Play(0.5f);
    }

    /// <summary>
    /// Letter case and punctuation do not count. lntern has 6 of 7 letters, 85.7, cut to 85.
    /// drumdrum has 4 right out of the 8 typed, so surplus letters lower the score. A number may be
    /// typed in words, with or without "and".
    /// </summary>
    [Theory]
    [InlineData("lantern", "Lantern!", 100)]
    [InlineData("lantern", "lntern", 85)]
    [InlineData("drum", "drumdrum", 50)]
    [InlineData("115", "one hundred and fifteen", 100)]
    [InlineData("115", "one hundred fifteen", 100)]
    public void ScoresTheShareOfRightLetters(string word, string typed, float score)
    {
        SDKManager.EvaluationEnglishWord(word, null, 60);
        Stage.Type(typed);
        Play(0.1f);
        Tap("btnDone");
        // Below 100 the first tap on Done gives the player a chance to mend the text and sends no
        // answer; a second tap with the text unchanged accepts the score.
        if (score < 100)
        {
            Play(0.5f);
            Assert.Empty(_answers);
            Tap("btnDone");
        }
        Play(0.5f);
        Assert.Equal(new List<object> { SDKStatusCode.SUCCESS, score }, Assert.Single(_answers));
    }

    /// <summary>
    /// Marks fall on letters of the asked text that were missing or mistyped. A surplus letter, as
    /// in clockk, has no place there and leaves no mark. The colour codes are swapped for angle
    /// brackets to keep the cases readable.
    /// </summary>
    [Theory]
    [InlineData("apple", "aple", "ap<p>le")]
    [InlineData("Goat", "boat", "<G>oat")]
    [InlineData("clock", "clockk", "clock")]
    [InlineData("What in the world is it?", "what the world is it", "What <in> the world is it?")]
    [InlineData("Yes, I am. Nice to meet you.", "yes i am nice to see", "Yes, I am. Nice to <m>ee<t> <you>.")]
    public void TheLettersThatWentWrongAreMarked(string asked, string typed, string marked) =>
        Assert.Equal(marked, TypedEvaluator.Marked(asked, typed).Replace("[B3232B]", "<").Replace("[-]", ">"));

    [Fact]
    public void AMarkedWordCanBeMendedAndNothingTypedIsNoAnswer()
    {
        var hint = TextOf("hint");
        Tap("btnDone");
        Play(0.5f);
        Assert.Empty(_answers);
        Assert.NotEqual(hint, TextOf("hint"));
        // Touching the sentence must not take the typing away from the field, as the text typed
        // next is still judged.
        Stage.Touch(Find("asked"));
        Play(0.1f);
        Stage.Type("the little drum makes the rice fields");
        Play(0.1f);
        Tap("btnDone");
        Play(0.5f);
        Assert.Equal("The little drum [B3232B]w[-]akes the rice fields.", TextOf("asked"));
        Find("typed").Get<TextInput>()!.Text = "the little drum wakes the rice fields";
        Play(0.1f);
        Tap("btnDone");
        Play(0.5f);
        Assert.Equal(new List<object> { SDKStatusCode.SUCCESS, 100f }, Assert.Single(_answers));
    }

    [Fact]
    public void CancelAnswersWithoutAScore()
    {
        Tap("btnCancel");
        Play(0.5f);
        // A cancelled request answers with the status alone, without a score behind it.
        Assert.Equal(new List<object> { SDKStatusCode.FAIL }, Assert.Single(_answers));
    }
}

public class NumberWordsTests
{
    /// <summary>
    /// A line break precedes the text in each case. 12a is no plain number and the row of twenty
    /// nines exceeds a long, so both stay without words, while 2024 gets a section with its
    /// spelling.
    /// </summary>
    [Theory]
    [InlineData("12a", "\n12a")]
    [InlineData("", "\n")]
    [InlineData("99999999999999999999", "\n99999999999999999999")]
    [InlineData("2024", "\n2024\n[number_replace]\n2024/two thousand (and)twenty-four/")]
    public void OnlyNumbersThatCanBeSpokenGetTheirWords(string text, string prepared) =>
        Assert.Equal(prepared, SDKManager.AnalysisEnglish(text));

    /// <summary>
    /// The blanks are part of the expected text: one thousand ends in one, and (and) may stand
    /// directly before the next word. Billion is the largest unit used here, so a million million
    /// becomes a thousand of them.
    /// </summary>
    [Theory]
    [InlineData(0, "zero")]
    [InlineData(100, "one hundred")]
    [InlineData(1000, "one thousand ")]
    [InlineData(1234, "one thousand two hundred (and) thirty-four")]
    [InlineData(1000000001, "one billion (and)one")]
    [InlineData(1000000000000, "one thousand  billion ")]
    public void SpellsToTheBlank(long number, string words) => Assert.Equal(words, SDKManager.GetNumEnglish(number));
}
