/*
 * Takes films through their whole life against a running server: watching a lesson, sharing a
 * file, fetching, liking and taking down. The panel for a land writes to and reads from the shared
 * VideoVo store, which keeps the shared list and the player's own list apart; helpers address a
 * row by its UUID, with a minus sign for the own list. Transfers run in real time, so UntilArrived
 * keeps drawing frames while it waits. Further tests cover prices, reloading of lists, the making
 * of a film from any video, the films that ship with the game, and the file names taken from
 * links.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The films of a land, against the real server.</summary>
public class FilmPlayTests : BattlePlayThrough
{
    private const int System = 100;

    private static VideoVo Store => VideoVo.Instance;

    [Fact]
    public void ALessonIsWatchedAndAFilmSharedSeenFetchedLikedAndTakenDown()
    {
        GrownRoleInTheWorld(6, wonThrough: 1003);
        TapWhenShown("btnChapterMap");
        TapWhenShown("LevelPoint3");
        TapWhenShown("btnFilms");
        // The lesson starts by itself when the page opens; a position past 1 shows that it moves
        // and is not merely marked as playing.
        Until(() => Panel.player.Playing && Panel.player.Position > 1, 60);
        Assert.True(FilmHush.IsOn);
        Tap("btnPause");
        Assert.False(Panel.player.Playing);

        Tap("tabShared");
        Until(() => Store.GetVideoKey(System).Count == 1);
        // Pausing and leaving the lesson's tab must have ended the hush, or the game would stay
        // silent behind the list.
        Assert.False(FilmHush.IsOn);
        Play(0.3f);
        Watch(Store.GetVideoKey(System)[0]);

        Tap("tabOwn");
        Play(0.3f);
        // On a mobile line the choice of a file first raises a box, which Escape turns down; the
        // line is then set back so that later choices go straight through.
        Device.OnMobileLine = true;
        Tap("btnChoose");
        Play(0.6f);
        Assert.Single(Stage.Root.Below<TipsBox>());
        Stage.Press("Escape");
        Play(0.6f);
        Device.OnMobileLine = false;
        Type("m_UIInput", "My very first");
        Tap("btnShare");
        // No file has been chosen yet. A path that does not exist, tried next, gets the same
        // toast.
        UntilToast(this.GetText(740006));
        Choose(Path.Combine(Content.Folder, "sound", "music", "none.film"));
        UntilToast(this.GetText(740006));
        var wrong = Path.Combine(Folder, "wrong.film");
        // This file exists but holds only zeros, so the upload must end without an entry in the
        // player's list.
        File.WriteAllBytes(wrong, new byte[600_000]);
        Choose(wrong);
        UntilArrived(() => !URLUpLoadFile.Instance.isUpLoading);
        Assert.Empty(Store.GetMyVideoKey(System));
        Choose(Path.Combine(Content.Folder, "films", "beat.film"));
        UntilArrived(() => Store.GetMyVideoKey(System).Count == 1);
        var own = Store.GetMyOpinionInfoByUUID(Store.GetMyVideoKey(System)[0])!;
        // The title was typed once, before the failed tries, so it has to outlive them. The length
        // is kept in thousandths of a second.
        Assert.Equal(("My very first", 10), (own.content, own.videoLength / 1000));
        Assert.StartsWith("/videodown", own.url);               // another player reaches the server by another address
        Play(0.5f);
        // The minus sign picks the entry from the player's own list, which is the tab now open.
        Watch(-own.UUID);
        Assert.True(Visible("btnChoose"));

        // On another machine it has to be fetched first.
        Tap("tabShared");
        Until(() => Store.GetVideoKey(System).Count == 2);
        Play(0.5f);
        // Without the local copy, the redrawn row has to offer fetching in place of playing.
        File.Delete(own.LocalPath);
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_Update);
        Play(0.2f);
        Tap(RowOf(own.UUID).Node.Search("btnFetch", part: false)!);
        Play(0.6f);
        // Return agrees to the fetch in the box, and the film then plays without another tap.
        Stage.Press("Return");
        UntilItPlays();
        Assert.True(own.IsHasLocalVideo);
        Tap("btnBackToList");
        Play(0.3f);
        Tap(RowOf(own.UUID).Node.Search("like", part: false)!);
        Until(() => Store.GetOpinionInfoByUUID(own.UUID)!.havePraise);

        Tap("tabOwn");
        Play(0.5f);
        Tap(RowOf(-own.UUID).Node.Search("btnTakeDown", part: false)!);
        Play(0.6f);
        Stage.Press("Return");
        // The entry leaves the store and the label for an empty list appears; both are awaited,
        // since the page is redrawn after the answer.
        Until(() => Store.GetMyVideoKey(System).Count == 0 && Visible("m_MyLabel"));
        Assert.Empty(Directory.EnumerateFiles(SaveFile + ".films"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFilmThatIsSharedWhileAnotherLandsPageIsOpenLeavesItsOwnForm()
    {
        GrownRoleInTheWorld(6, wonThrough: 1003);
        // Each land has its own upload form. The film goes up from the form of land 100 while the
        // page of 200 is open, and finishing must clear the path in the first form and leave the
        // second alone.
        var (film, other) = (Store.GetUpLoadInfo(System), Store.GetUpLoadInfo(2 * System));
        (film.content, film.UpLoadingPath, other.UpLoadingPath) =
            ("Mine", Path.Combine(Content.Folder, "films", "beat.film"), "other.film");
        film.UpLoad();
        VideoSystemPanel.SetSystemId(2 * System);
        UIManager.Instance.Open<VideoSystemPanel>(VideoSystemPanel.ITEM_PATH);
        UntilArrived(() => film.UpLoadingPath == "");
        Assert.Equal("other.film", other.UpLoadingPath);
    }

    [Fact]
    public void WhoHasTooFewCoinsForAFilmIsToldSo()
    {
        GrownRoleInTheWorld(6, wonThrough: 1003);
        OnServer(player => player.Profile.Gold = 3);
        // Three coins do not cover the price, so the toast must come and the callback, which would
        // show the film, must not run.
        VideoModule.See(new AppraiseInfo { evaluate = 500, index = 1 }, () => Assert.Fail("It was seen."));
        UntilToast(this.GetText(9033));
    }

    [Fact]
    public void AListIsAskedAnewWhenItsTabIsPressed()
    {
        GrownRoleInTheWorld(6, wonThrough: 1003);
        VideoSystemPanel.SetSystemId(System);
        UIManager.Instance.Open<VideoSystemPanel>(VideoSystemPanel.ITEM_PATH);
        Play(1);
        // The lists shrink from seven to one to none and grow again, so rows left from an earlier
        // answer would show up.
        foreach (var names in new[] { "a b c d e f g", "h", "", "i" })
        {
            OnServer(_ =>
            {
                var thread = Server.Feature<Comments>().ThreadOf(System);
                // The server's thread is changed without word to the client, so the new names can
                // reach the store only through the request that the tab makes.
                thread.Comments.Clear();
                foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    thread.Add(new Comment { Author = MyId, Text = name, Link = "http://there/x.film" });
            });
            Tap("tabOwn");
            Play(1);
            // The newest comes first: "a b c d e f g" must give g, f, e, d, c. Both tabs expect
            // the same names because the player wrote all of them.
            Assert.Equal(names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse().Take(5),
                Store.GetMyVideoKey(System).Select(film => Store.GetMyOpinionInfoByUUID(film)!.content).Take(5));
            Tap("tabShared");
            Play(1);
            Assert.Equal(names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse().Take(5),
                Store.GetVideoKey(System).Select(film => Store.GetOpinionInfoByUUID(film)!.content).Take(5));
        }
    }

    private static int MyId => SocketMsgList.getInstance._dbId;

    [Fact]
    public void AnyVideoIsMadeAFilmIfThereIsAProgramForIt()
    {
        Boot();
        var (video, list) = (Path.Combine(Folder, "holiday.mp4"), Path.Combine(Folder, "list.mp4"));
        // A text file under a video's name, which ffmpeg would read as a list of other files to
        // play.
        File.WriteAllText(list, $"ffconcat version 1.0\nfile '{video}'\n");
        // Makes three seconds of picture and sound at an odd size. Where ffmpeg cannot do this,
        // the test checks just the answer for a missing program and ends.
        if (!HasProgram(
            ["-v", "error", "-f", "lavfi", "-i", "testsrc=size=1081x2521:rate=15", "-f", "lavfi", "-i", "sine", "-t", "3", video]))
        {
            Assert.Equal(FilmMaker.Outcome.NoProgram, Make(list).Outcome);
            return;
        }
        Assert.Equal(FilmMaker.Outcome.NoVideo, Make(list).Outcome);        // it would show other files
        var (outcome, path) = Make(video);
        Assert.Equal((FilmMaker.Outcome.Made, "holiday.film", 1), (outcome, Path.GetFileName(path), FilmMaker.Progress));
        var film = new Node("film").Add<Picture>().Node.Add<Film>();
        Assert.True(film.Open(path, play: true));
        Assert.Equal(3, film.Length, 0.1f);
        Assert.NotNull(film.Node.Get<Speaker>()!.Clip);
        // The height is brought down to 1920 and the width follows: 1081 * 1920 / 2521 is 823.3,
        // so 823.
        Assert.Equal((823, 1920), (film.Node.Get<Picture>()!.Image!.Width, film.Node.Get<Picture>()!.Image!.Height));

        var late = Path.Combine(Folder, "late.mkv");                        // its length reads 25 hours
        Assert.True(HasProgram(["-v", "error", "-i", video, "-c", "copy", "-output_ts_offset", "90000", late]));
        Assert.Equal(FilmMaker.Outcome.Cut, Make(late).Outcome);

        (FilmMaker.Outcome Outcome, string Path) Make(string file)
        {
            (FilmMaker.Outcome, string)? made = null;
            // The outcome comes through a callback, so it is kept in a nullable that stays null
            // until the work is done.
            FilmMaker.Make(file, (outcome, film) => made = (outcome, film));
            UntilArrived(() => made != null);
            return made!.Value;
        }
    }

    private static bool HasProgram(string[] arguments)
    {
        try
        {
            // The constant System in this class hides the namespace of that name, hence the global
            // prefix.
            using var program = global::System.Diagnostics.Process.Start("ffmpeg", arguments);
            program.WaitForExit();
            return program.ExitCode == 0;
        }
        catch (global::System.ComponentModel.Win32Exception)
        {
            // Process.Start throws this when the program cannot be started, for instance because
            // it is not installed.
            return false;
        }
    }

    [Fact]
    public void EveryFilmThatATableNamesIsThereAndNotBlack()
    {
        Boot();
        // Several keys may name the same lesson, so each film is opened once though the table has
        // eight keys.
        var lessons = Store.VideoDic.Values.Distinct().ToList();
        Assert.Equal(8, Store.VideoDic.Count);
        foreach (var name in lessons.Concat(Enumerable.Range(1, 8).Select(land => $"robot-{land}")))
        {
            var film = new Node(name).Add<Picture>().Node.Add<Film>();
            Assert.True(film.Open(VideoInfo.PathOf(name), play: false), name);
            film.Position = film.Length / 2;
            // One point from the middle of the film stands for the picture. Its three channels
            // must add up to more than 0.2, so 0.1 in each is enough.
            var middle = film.Node.Get<Picture>()!.Image!.ColorAt(200, 100);
            Assert.True(film.Length is > 5 and < 20 && middle.R + middle.G + middle.B > 0.2f, name);
        }
    }

    /// <summary>
    /// The name comes from the path parameter or from the last part of the address, and must end in
    /// .film. Folder steps and drive letters give an empty name, as does "url", the word that
    /// stands for no link.
    /// </summary>
    [Theory]
    [InlineData("url", "")]
    [InlineData("http://a/videodown?path=x1.film", "x1.film")]
    [InlineData("http://a/b/x1.film", "x1.film")]
    [InlineData("http://a/..", "")]
    [InlineData("http://a/x.exe", "")]
    [InlineData("http://a/videodown?path=..\\x.film", "")]
    [InlineData("http://a/videodown?path=C:x.film", "")]
    public void OnlyAPlainNameIsAFilm(string url, string name) => Assert.Equal(name, new AppraiseInfo { url = url }.VideoLocalName);

    /// <summary>
    /// The cast result is used without a null check, so the page has to be open.
    /// </summary>
    private static VideoSystemPanel Panel => (VideoSystemPanel)UIManager.Instance.GetPanel(VideoSystemPanel.ITEM_PATH)!;

    /// <summary>
    /// Rows of the hidden tab stay in the tree, so inactive ones are passed over; the sign of the
    /// entry decides which list Store.Of looks in.
    /// </summary>
    private static VideoSystemItem RowOf(long entry) =>
        Engine.Stage.Current.Root.Below<VideoSystemItem>().First(row => row.Node.Active && row.appraiseInfo == Store.Of(entry));

    private void Choose(string file)
    {
        Tap("btnChoose");
        // Stands in for the system's file dialog by sending the path it would have reported.
        DispatchMethod.dispatchEvent(SdkEvents.URLControlPATH, file);
        Tap("btnShare");
    }

    private void Watch(long entry)
    {
        Tap(RowOf(entry).Node.Search("btnFilm", part: false)!);
        UntilItPlays();
        Tap("btnBackToList");
        // Going back to the list has to end the hush, so each watched film checks this too.
        Assert.False(FilmHush.IsOn);
        Play(0.2f);
    }

    private void UntilItPlays() => UntilArrived(() => Panel.player2.Playing && Panel.player2.Position > 0.5f);

    // Files take real time to arrive.
    private void UntilArrived(Func<bool> holds) => Assert.True(SpinWait.SpinUntil(() =>
    {
        // Each check draws a frame first, since the client takes in what has arrived while frames
        // run. The limit of 60 seconds is real time, unlike the played time of Play.
        Frame();
        return holds();
    }, TimeSpan.FromSeconds(60)));
}
