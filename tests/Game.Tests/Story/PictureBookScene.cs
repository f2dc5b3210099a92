namespace Lantern.Game.Tests;

public class PictureBookScene : TestScene
{
    private int _fights;

    private static TurningView? Book => UIManager.Instance.GetPanel(TurningView.Template) as TurningView;

    protected override void Open()
    {
        _ = GameMusicSpace.Instance;
        ConfigManager.Instance.GetDiaryDBNodeById(1002, (int)DiaryDBNodeType.start)
            .AddRange([new() { text = "心跳", engtext = "The heartbeat" }, new() { text = "从此", engtext = "Since that day" }]);
        TurningView.Tell(1002, DiaryDBNodeType.start, () => _fights++);
    }

    [Fact]
    public void QuickTurnsEndOnTheRightPictureAndTheLastPageLeadsOnOnce()
    {
        Play(0.5f);
        var book = Book!;
        // The first press on an unread page completes its text.
        foreach (var key in "Left Right Right Right Right Left".Split(' '))
        {
            Stage.Press(key);
            Play(0.1f);
        }
        book.basePage.onChangeLanguage();
        Play(1);
        Assert.Equal("page_7", book.basePage.page.Name);
        Assert.StartsWith("The heartbeat", book.basePage.text.Text);
        for (var press = 0; press < 10; press++)
        {
            Stage.Press("Return");
            Play(0.2f);
        }
        Assert.Equal((1, null), (_fights, Book));
    }

    [Fact]
    public void BackingOutDoesNotFightAndALevelWithoutPagesGoesOnAtOnce()
    {
        Play(0.5f);
        Tap("back");
        Play(0.2f);
        Assert.Equal((0, null), (_fights, Book));
        TurningView.Tell(1003, DiaryDBNodeType.start, () => _fights++);
        Assert.Equal((1, null), (_fights, Book));
    }

    [Fact]
    public void EachPageIsReadAloudToItsOwnMusicUntilThePlayerWantsQuiet()
    {
        Play(0.5f);
        var book = Book!;
        book.basePage.onChangeLanguage();
        Play(1.5f);
        Shoot("cover");
        Assert.Equal(("v-book-6-en", "picturebook_bgm_01"), Heard);
        for (var second = 0; second < 20 && !book.ArrowTips.Shown; second++) Play(1);
        Assert.True(book.ArrowTips.Shown);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.dialog));

        DispatchMethod.dispatchEvent(FingerGesture.Message, FingerGesture.Read(new(-200, 20)));
        foreach (var moment in new[] { "begun", "half", "over" })
        {
            Play(0.14f);
            Shoot("turning-" + moment);
        }
        Play(2);
        Shoot("page");
        Assert.Equal("fever_bgm_01", Heard.Music);
        Stage.Press("Left");
        Play(2);
        Assert.Equal("v-book-6-en", Heard.Voice);
        Tap("closeAudio");
        Play(0.2f);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.dialog));
        Tap("openAudio");
        Play(0.2f);
        Assert.Equal("v-book-6-en", Heard.Voice);
        for (var page = 1; page < 3; page++)
        {
            Stage.Press("Right");
            Play(1);
            book.basePage.Complete();
        }
        Assert.Equal("BGM_lamu2_3_6", Heard.Music);
        Tap("back");
    }

    [Theory]
    [InlineData(1008, "ending_1", "v-end-7-en", "fever_bgm_01"), InlineData(8008, "ending_8", "v-end-8-en", "BGM_lamu2_3_6")]
    public void AfterABossAPageIsAdded(int level, string picture, string voice, string music)
    {
        Book!.OnBtnBack();
        TurningView.Tell(level, DiaryDBNodeType.end, () => _fights++);
        Play(0.2f);
        var writer = Book!.basePage.text.Node.Get<Typewriter>()!;
        Assert.False(writer.Done);
        Stage.Tap(Book.basePage.page.Node);
        Play(0.2f);
        Assert.Equal((0, true), (_fights, writer.Done));
        Book.basePage.onChangeLanguage();
        Play(1.5f);
        Shoot(voice);
        Assert.Equal((picture, 1, (voice, music)), (Book.basePage.page.Name, Book.maxPage, Heard));
        Stage.Press("Return");
        Play(0.2f);
        Assert.Equal((1, null), (_fights, Book));
    }

    private static (string? Voice, string? Music) Heard =>
        (GameMusicSpace.Static_GetAudioSource(MusicSpaceType.dialog)?.Clip?.Name, KesuSound.getInstance?.mBgSource.Clip?.Name);

    private void Shoot(string name)
    {
        if (Environment.GetEnvironmentVariable("SHOTS") is { } shots)
            File.WriteAllBytes($"{shots}/book-{name}.png", Stage.Picture().Encode("png"));
    }
}
