/*
 * Plays the comments of one level through the real interface while a server runs beside it. Taps
 * and typing go through the stage, the answers land in the shared AppraiseVO store, and each test
 * waits with Until for the store, a row or a toast before going on. OnServer reaches into the
 * server's own thread of comments to set up states that would take long to play. The last two
 * tests need neither stage nor server: they check which texts may fly over a battle and how a text
 * is prepared for sending.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The comments on a level, against the real server.</summary>
public class CommentPlayTests : BattlePlayThrough
{
    private const int Level = 1004;
    private const string Words = "Hard, but [b]fair, x=1";

    private static AppraiseVO Store => AppraiseVO.Instance;
    /// <summary>
    /// Searched anew at each use, so it is null until the server's answer puts the player's comment
    /// in the list, and null again once the deletion comes back.
    /// </summary>
    private static AppraiseInfo? Own => Store.GetCurAppraises().Find(info => info.IsMyItem);

    [Fact]
    public void ACommentIsReadLikedWrittenKeptChangedAndDeleted()
    {
        GrownRoleInTheWorld(6, wonThrough: 1003);
        OpenComments();
        var best = Store.GetCurAppraises()[0];
        var likes = best.praiseCnt;
        Assert.Equal("Break the screen first, and the tea is still hot.", best.english);
        Press(best, "like");
        Until(() => best.havePraise);
        // A dislike after a like changes nothing: once the list is loaded again, havePraise is
        // still true, havePraise2 false and the count just one higher.
        Press(best, "dislike");
        // Nothing has been typed yet, so sending is answered with a toast.
        Tap("btnSend");
        UntilToast(this.GetText(290008));
        Type("m_UIInput", Words);
        Stage.Press("Return");
        Until(() => Own != null);
        Play(0.3f);
        // The words hold a comma, an equals sign and a markup tag, which must pass through the
        // wire format and the label unchanged.
        Assert.Equal(Words, RowOf(Own!).m_contentTf.Text);
        Assert.Equal("", Find("m_UIInput").Get<TextInput>()!.Text);

        // What the server refuses can be sent again.
        OnServer(player =>
        {
            // With the comment sent above, these two bring the player to three on this level, and
            // the fourth is refused.
            for (var more = 0; more < 2; more++)
                Server.Feature<Comments>().ThreadOf(Level).Add(new Comment { Author = player.Id, Text = "more" });
        });
        Type("m_UIInput", "One too many");
        Stage.Press("Return");
        UntilToast(this.GetText(290007));
        // A refused text stays in the box, while an accepted one empties it, as checked above.
        Assert.Equal("One too many", Find("m_UIInput").Get<TextInput>()!.Text);
        // Own takes the first comment that is the player's, so the extra ones must go before the
        // list is loaded again.
        OnServer(player => Server.Feature<Comments>().ThreadOf(Level).Comments.RemoveAll(comment => comment.Text == "more"));

        ReturnToTheWorld();
        OpenComments();
        // Reopening fills the list from the server, so the entry is read again instead of trusting
        // the object held from before.
        best = Store.GetCurAppraises()[0];
        Assert.Equal((Words, true, false, likes + 1), (Own!.content, best.havePraise, best.havePraise2, best.praiseCnt));
        // A second press takes the like back, which returns the count to where it began.
        Press(best, "like");
        Until(() => best.praiseCnt == likes);
        // This comment was there before the player wrote one, so it belongs to someone else and
        // its deletion is answered with a toast.
        AppraiseModule.RequestDelete(best);
        UntilToast(this.GetText(290009));

        // RowOf needs a built row, so the list is scrolled towards its end, where the player's
        // unliked comment stands.
        Find("m_loopPool").Below<LoopPool>()[0].SetProgress(0.9f);
        Play(0.2f);
        Press(Own, "Reset");
        Play(0.6f);
        Type("m_input", "12345");
        Tap("btnConfirm");
        Until(() => Own.content == "12345");
        Play(0.6f);
        Press(Own, "Delete");
        Play(0.6f);
        Stage.Press("Return");
        Until(() => Own == null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ALongThreadComesPageByPageIntoTheOpenList()
    {
        GrownRoleInTheWorld(6, wonThrough: 1003);
        OnServer(_ =>
        {
            // Filling up to index 28 gives one full page of 20 and a rest of 8.
            var thread = Server.Feature<Comments>().ThreadOf(Level);
            while (thread.LastIndex < 28) thread.Add(new Comment { Author = 900001, Text = new string('鼓', 100) });
        });
        OpenComments();
        var panel = Find(UIConfig.AppraiseView + "(Clone)").Get<AppraisePanel>()!;
        Assert.Equal(20, panel.curAppraiselist.Count);
        Until(() =>
        {
            // Scrolling to the end is repeated in each round, because a page that arrives makes
            // the list longer and moves its end away.
            panel.m_loopPool.SetProgress(1);
            return Store.IsGetPingLunInfo;
        });
        Assert.Equal((true, 28), (panel.Alive(), panel.curAppraiselist.Count));
    }

    [Fact]
    public void CommentsCrossTheBattleOneAfterTheOtherUntilSwitchedOff()
    {
        GrownRoleInTheWorld(12, wonThrough: 1003);
        OpenLevelPage();
        TapWhenShown("btnFight");
        Play(0.3f);
        if (Visible("m_confirm")) Tap("m_confirm");
        UntilTheFightBegins();
        var bullets = Find("Danmu_parents");
        Until(() => bullets.Below<Label>().Count == 2, 30);
        Play(2);
        // The later comment must start beyond the right edge of the earlier one: with the first at
        // 100 and 200 wide, the second has to be past 300.
        Assert.True(bullets.Children[2].Position.X > bullets.Children[1].Position.X + bullets.Children[1].Need<Picture>().Width);
        Assert.Equal(Store.GetCurAppraises().Take(2).Select(info => info.Words), bullets.Below<Label>().Select(label => label.Text));
        // The words were fetched for the battle without the comment panel being opened.
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.AppraiseView));

        // On two drums, the chart of commands takes the place where the comments run.
        Tap("pause");
        TapWhenShown("twoDrums");
        Tap("goonBtn");
        Play(1);
        Assert.Equal(0, bullets.Alpha);
        Tap("btnDanMu");
        // Both must be off, the row on the screen and the stored setting. The default of true
        // makes a setting that was not saved fail here.
        Assert.False(bullets.Shown || LocalDateManager.GetBool(LocalKey.DanMu, true));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Digits alone and a text with an ampersand are held back, while digits and a comma among
    /// words do no harm.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("666", false)]
    [InlineData("you & me", false)]
    [InlineData("3 stars, at last", true)]
    public void OnlyRealWordsFly(string text, bool flies) => Assert.Equal(flies, DanMu.MayFly(text));

    [Fact]
    public void WhiteSpaceIsFoldedAndALinkTakenOut()
    {
        // The result is a flag for a link, the link or the word "url" in its place, and the text.
        // A tab and two spaces become one space, but the gap a link leaves keeps both of its
        // spaces.
        Assert.Equal([0, "url", "a b"], AppraisePanel.Prepare("a\t  b"));
        Assert.Equal([1, "http://x/y", "a  b"], AppraisePanel.Prepare("a http://x/y b"));
    }

    private void OpenLevelPage()
    {
        TapWhenShown("btnChapterMap");
        TapWhenShown("LevelPoint4");
    }

    private void OpenComments()
    {
        OpenLevelPage();
        TapWhenShown("btnComments");
        // A visible text means that the first row has arrived from the server; the time after it
        // lets the panel come to rest before anything is tapped.
        Until(() => Visible("m_contentTf"));
        Play(0.6f);
    }

    /// <summary>
    /// Single throws unless exactly one built row shows this entry, so the row must be scrolled
    /// into reach and the entry must come from the present list.
    /// </summary>
    private AppraiseItem RowOf(AppraiseInfo info) => Find("m_loopPool").Below<AppraiseItem>().Single(row => row.appraiseInfo == info);

    private void Press(AppraiseInfo info, string button) => Tap(RowOf(info).Node.Find(button)!);
}
