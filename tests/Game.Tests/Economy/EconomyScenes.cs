/*
 * Opens screens of the economy in a test world and checks what they show and send, with the
 * server's answers written by hand. The base class logs in, makes the modules and then lets a
 * scene open its screen through OpenScreen, so the facts start with a screen in place. In them
 * Hear delivers an answer, Tap works the screen, Play lets time pass and Sent returns the requests
 * that went out. Modules and value objects are shared singletons, so a scene must make its modules
 * before it feeds them answers.
 */
namespace Lantern.Game.Tests;

/// <summary>A screen of the economy, with its modules and a role of level 20.</summary>
public abstract class EconomyScene : TestScene
{
    /// <summary>
    /// The order matters: login first, then the modules, because OpenScreen already delivers
    /// answers that they must receive. The short Play at the end gives the screen time to build
    /// before a fact looks at it.
    /// </summary>
    protected sealed override void Open()
    {
        new TestWorld().Login((PropIDType.PLAYER_MONEY, 100), (PropIDType.ROLE_LEVEL, 20));
        _ = (new ShopModule(), new TaskModule(), new AchieveModule(), new GiftModule(), new RedPointManager());
        OpenScreen();
        Play(0.1f);
    }

    protected abstract void OpenScreen();
}

public class ShopScene : EconomyScene
{
    protected override void OpenScreen()
    {
        // The shop type is set before the panel is shown, and the stock arrives only afterwards.
        ShopModuleVo.Instance.shopType = ShopType.Training;
        Show(ShopPanel.Template);
        Hear("SC_OpenStore_Ret", 1, "{1011,5,7011,9,7023,0,}", "{0,0,0,0,0,0,3}", "{1,0,0,0,0,0,2}");
    }

    [Fact]
    public void NoMoreIsChosenThanCanBePaidAndNoRefreshGoesBeyondTheLimit()
    {
        Tap("refresh");
        Assert.False(UIManager.Instance.HasView(UIBaseType.TipsBox));
        Tap("ShopItem@01(Clone)");
        Play(0.5f);
        // The slider is pushed to 1 and "more" is tapped on top of that, so the request proves
        // that the choice stays within the limit. Only the last four values are compared, and 7011
        // is the id from the second pair of the stock list.
        Find("m_slider").Get<Slider>()!.Value = 1;
        Tap("more");
        Tap("buy");
        Assert.Equal([7, 1, 6, 7011], Assert.Single(Sent("CS_BuyItem")).Values.TakeLast(4));
    }
}

public class FanClubScene : EconomyScene
{
    protected override void OpenScreen() => Show(UIConfig.VipView);
}

public class UnlocksScene : EconomyScene
{
    protected override void OpenScreen() => Show(UIConfig.ActiveSystemPanel);
}

public class TaskScene : EconomyScene
{
    protected override void OpenScreen()
    {
        // Doubled braces in an interpolated string give single ones, so the fourth record reads
        // {targetState={target1=1},taskID=2004,status=2}. The other eleven ids from 2001 to 2012
        // have status 1.
        var tasks = Enumerable.Range(2001, 12).Select(id => $"{{targetState={{target1=1}},taskID={id},status={(id == 2004 ? 2 : 1)}}}");
        Hear("TASK_SC_LOAD_DAILY_TASK", "{" + string.Join(',', tasks) + "}");
        Show(UIConfig.TaskView);
    }

    [Fact]
    public void AFinishedTaskStandsFirstAndLeavesWhenClaimed()
    {
        // Task 2004 comes fourth in the answer, so a request for it from the first button proves
        // that the list was sorted. Once it is gone only tasks of status 1 are left, and nothing
        // may offer a claim.
        Tap("TaskItemBtn_1");
        Assert.Equal([2004, 2, 0], Assert.Single(Sent("TASK_CS_FINISH_TASK")).Values.TakeLast(3));
        Hear("TASK_SC_FINISH_TASK_RET", "{2004}\0");
        Assert.False(Visible("m_Claim") || Visible("m_IconEverydayFlag"));
    }
}

public class LastTaskScene : EconomyScene
{
    protected override void OpenScreen()
    {
        // This string is not interpolated, so both opening braces are sent: the outer pair is the
        // list, the inner one its single task.
        Hear("TASK_SC_LOAD_DAILY_TASK", "{{targetState={target1=1},taskID=2001,status=1}}");
        Show(UIConfig.TaskView);
    }
}

public class AchievementScene : EconomyScene
{
    protected override void OpenScreen()
    {
        Hear("SC_ACHIEVEMENT_INFO", "{records={{id=1,v=25}},completedRecord=11|0|1^12|0|0,honorNum=40,honorLevel=0}");
        Show(UIConfig.AchieveMainView);
        // These stages are reached after the view is open, which queues the announcements that one
        // of the facts below follows.
        foreach (var stage in new[] { 21, 41, 42 }) Hear("SC_ACHIEVEMENT_CHANGE", $"{{subID={stage},time=0}}");
    }

    [Fact]
    public void AFeatThatIsReachedWhileTheListIsOpenCanBeClaimedThere()
    {
        var row = Stage.Root.Below<AchieveItem>().First(item => item.m_Row.Name == "row");
        var feat = row.m_Ainfo!;
        Hear("SC_ACHIEVEMENT_CHANGE", $"{{subID={feat.SubAchieveInfos[0].SubAchieveDB.id},time=0}}");
        // The row is looked up by its feat, not by its place, since the list may have been sorted
        // anew. Single also demands that no second row shows the same feat.
        Assert.Equal("row_own", Stage.Root.Below<AchieveItem>().Single(item => item.m_Ainfo == feat).m_Row.Name);
    }

    [Fact]
    public void ARowThatGetsAnotherFeatShowsAllItsStagesSideBySide()
    {
        // The same row gets the feat with the fewest stages first and the one with the most last,
        // so stages have to be added to a row already in use. Two shown stages with the same X
        // would lie on top of each other and make the counts differ.
        var feats = AchieveVo.Instance.AchieveInfos.OrderBy(feat => feat.SubAchieveInfos.Count).ToList();
        var row = GoodsLook.Make<AchieveItem>("AchieveItem@01", UIManager.Instance.UIRoot!);
        foreach (var feat in new[] { feats[0], feats[^1] })
        {
            row.SetData(feat);
            Play(0.1f);
        }
        var shown = row.m_SubAchieves.FindAll(stage => stage.Node.Shown);
        Assert.Equal(shown.Count, shown.DistinctBy(stage => stage.Node.Position.X).Count());
    }

    [Fact]
    public void ACounterKeepsTheKeysThatAnAnswerLeavesOut()
    {
        // Entries are separated by ^ and key and value by |, so the first answer gives 1 = 5 and 2
        // = 6. The second names only key 2, which becomes 9 while key 1 keeps its 5.
        Hear("SC_ACHIEVEMENT_INFO", "{records={{id=7,v=0,t=1|5^2|6}}}");
        Hear("SC_ACHIEVEMENT_INFO", "{records={{id=7,v=0,t=2|9}}}");
        Assert.Equal([5, 9], AchieveVo.Instance.GetProcess(7)!.progressDic.OrderBy(entry => entry.Key).Select(entry => entry.Value));
    }

    [Fact]
    public void ASequelHidesUntilItsForerunnerIsDoneAndEachLandCountsByItself()
    {
        var sequel = AchieveVo.Instance.AchieveInfos.Find(info => info.AchieveDB.pre == 1)!;
        Assert.DoesNotContain(sequel, AchieveVo.Instance.GetAchieveInfoOrder());
        // The scene starts achievement 1 at 25, which leaves the sequel hidden. Half of the
        // sequel's first target is enough to bring it into the list.
        Hear("SC_ACHIEVEMENT_INFO", $"{{records={{{{id=1,v={sequel.SubAchieveInfos[0].Target / 2}}}}}}}");
        Assert.Contains(sequel, AchieveVo.Instance.GetAchieveInfoOrder());

        var lands = AchieveVo.Instance.AchieveInfos.Find(info => info.SubAchieveInfos[0].Key > 0)!;
        Hear("SC_ACHIEVEMENT_INFO", $"{{records={{{{id={lands.AchieveDB.id},v=0,t=1|20^2|24}}}}}}");
        // Stages with a key read the entry of that key and not v, which is 0 here. The third stage
        // has no entry and counts as 0.
        Assert.Equal([20, 24, 0], lands.SubAchieveInfos.Take(3).Select(stage => stage.Progress));
        Assert.Equal("第 1 章摘 24 颗星", lands.Description());
    }

    [Fact]
    public void StagesAreAnnouncedInTurnAndADueRankIsClaimed()
    {
        Tap("m_HonorIcon");
        // The scene starts with honorLevel 0, so the request asks for rank 1.
        Assert.Equal(1, Assert.Single(Sent("CS_GIVE_HONOR_REWARD")).Values[^1]);
        var first = TextOf("m_Info");
        // Stages 21, 41 and 42 make two announcements. After 1.5 seconds the second is on show and
        // the queue is empty, and 3 seconds later the window has closed itself.
        Play(1.5f);
        Assert.NotEqual(first, TextOf("m_Info"));
        Assert.Empty(AchieveVo.Instance.CompleteAchieve);       // two stages of one achievement share one announcement
        Play(3);
        Assert.False(UIManager.Instance.HasView(UIBaseType.AchieveComplete));
    }
}

public class ParcelScene : EconomyScene
{
    protected override void OpenScreen() => Open(2);

    /// <summary>
    /// Passes the recharge entry together with its index. Index 2 is a parcel that offers the
    /// choice, index 1 one that does not.
    /// </summary>
    private void Open(int index) =>
        Show(RechargeTips.Template, (ConfigManager.Instance.GetAllRechargeDBNode()![index], index));

    [Fact]
    public void OnlyALargeParcelAsksWhetherToTellTheCity()
    {
        Assert.False(GameData.isShareOther);
        Tap("dian");
        Assert.True(GameData.isShareOther);
        Tap("cancel");
        // The first window needs time to go, or the check below could find its parts instead of
        // those of the second. The choice made there stays true when the smaller parcel opens.
        Play(0.5f);
        Open(1);
        Assert.Equal((true, true), (GameData.isShareOther, Visible("m_noShareObj")));
    }
}

public class OfferScene : EconomyScene
{
    protected override void OpenScreen()
    {
        Show(ResetGoldView.resetGoldView);
        Hear("ReSet_UI_CS_BuyGold", 0, 3);
    }

    [Fact]
    public void AnOfferWithoutAPriceShowsTheUsualOne()
    {
        var dialog = Find("confirm").Above<ResetGoldView>()!;
        // The 3 comes from the answer; 10 and 3000 appear although the answer carried no price.
        Assert.Equal((3, 10, 3000), (dialog.m_residueTime, dialog.m_gem1, dialog.amount));
    }
}

public class TalentScene : EconomyScene
{
    protected override void OpenScreen()
    {
        Show(GiftModule.Template);
        // The numbers come in groups of four, and only the second group, 1,2103,1,61, has anything
        // but zeros at its end. While that research runs, the level kept for 21 is 2102, one below
        // the announced 2103.
        Hear("Talent_SC_OpenUI_Ret", "{1,1100,0,0,1,2103,1,61,1,2200,0,0,1,2300,0,0,0,2400,0,0,0,2500,0,0,0,2600,0,0}");
    }

    [Fact]
    public void ARunningResearchIsShownWithItsPrice() =>
        Assert.Equal(("2", 2102), (TextOf("immediately/Counter@01"), GiftModuleVo.Instance.m_Level[21]));
}

public class FairScene : EconomyScene
{
    protected override void OpenScreen()
    {
        // The base class does not make this module, and it must exist before the answers below
        // arrive.
        new ActivityModule();
        Hear("SC_List_ReqRet", "{1,always,0,3,always,0,5,always,0,6,always,0,4,always,0}");
        Hear("SC_Type_ReqRet", 1, 0, 0, "{2,2,0,1,1,1,1}");
        Hear("SC_Type_ReqRet", 3, 0, 0);
        Hear("SC_Type_ReqRet", 5, 0, 1, 125);
        Hear("SC_Type_ReqRet", 6, 0, 210, "{1,0,0}");
        Show(UIConfig.SevenDayLoginPanel);
    }

    [Fact]
    public void AFairWhoseGiftsAreAllTakenLeavesAndTheOthersMoveUp()
    {
        // The scene's answer for activity 1 still held values other than 2. With seven times 2 its
        // tab goes and the next one takes a new place, after a moment of play.
        Hear("SC_Type_ReqRet", 1, 0, 0, "{2,2,2,2,2,2,2}");
        Play(0.1f);
        Assert.False(Visible("tabSeven"));
        Assert.Equal(-452, Find("tabSit").Position.X);
        Tap("tabParcels");
        Tap("nodeCanReceive");
        // The request begins its last two values with 6, the number under which the scene's answer
        // for the parcels came.
        Assert.Equal([6, 1], Assert.Single(Sent("CS_Type_Reward")).Values.TakeLast(2));
    }
}
