using static Lantern.Game.BattleUi.VictoryType;

namespace Lantern.Game.Tests;

public abstract class FeatScene : TestScene
{
    protected static VictoryModuleVo Feats => VictoryModuleVo.Instance;

    /// <summary>
    /// As after the first win over a boss, when one page leads to the next. At other times the player only looks the list up.
    /// </summary>
    protected static void Feast()
    {
        BattleResultVo.Instance.isFirstWin = true;
        LevelSelectModelVo.Instance.setCurLevelId(1008);
    }

    protected static void Earn(bool withBox)
    {
        Feats.StartTimer();
        foreach (var feat in new[] { 先制攻击, 料敌先机, 走为上计, 乘胜追击, 无伤, 神速 }) Feats.AddVictoryFinishFlag(feat);
        Feats.m_CustomsTime = 75.9f;
        if (withBox)
            Feats.ResloveDoneReward(new List<object> { 105.0, "{{id=400011,count=3},{id=7},{id=400001,count=2},{id=8888,count=5}}\0" });
    }
}

public class SettlementScene : FeatScene
{
    [Fact]
    public void RowsComeOneByOneAndOnlyThenATapLeadsToTheBox()
    {
        Assert.NotNull(GameMusicSpace.Instance);
        Play(0.6f);
        Tap("VictorySettlement@01(Clone)");
        Assert.False(Visible("m_box"));

        Play(2);
        Assert.Equal(["sound_colour1", "sound_colour1", "sound_colour1", "sound_colour1", "sound_colour2", "sound_colour3"],
            Sounds.Where(sound => sound.StartsWith("sound_colour")));
        Assert.Equal(160, Find("m_TipsParent").Position.Y, 0);
        Assert.Equal(("[b][i]105", "01:15", "满堂彩"), (TextOf("m_markingIndex"), TextOf("m_timer"), TextOf("m_PlayerTitle")));
        Tap("goOn");
        Play(1.5f);
        Assert.Equal([-220, 0, 220], Find("m_rewardParent").Children.Select(cell => MathF.Round(cell.Position.X)));
    }

    [Fact]
    public void SkippingShowsAllAndAHeldRowIsExplained()
    {
        Play(0.3f);
        Tap("m_SpeedUpBtn");
        var rows = Find("m_TipsParent").Below<VictorySettlementTips>();
        Assert.Equal((6, "茶还烫着  +30"), (rows.Count, rows[^1].m_LableTips.Text));

        rows[2].Node.Send("OnPress", true);
        Assert.Equal("闪避三次。", TextOf("VictoryTipsExplainTips@01(Clone)"));
        Play(0.5f);
        rows[2].Node.Send("OnPress", false);
        Assert.False(Visible("VictoryTipsExplainTips@01(Clone)"));
    }

    [Fact]
    public void ANoticeRunsOnlyWhenThePageHasGone()
    {
        BusinessVo.Instance.SaveNoticeMsg(
            new List<object> { (double)BusinessVo.AnnouncementType.BusinessAnnouncement, "", "晚安。", "", 1.0, 0.0 });
        Show("BusinessAnnouncementView@01");
        Play(0.1f);
        Assert.False(Visible("m_Sprite"));
        UIManager.Instance.GetView(UIBaseType.BattleResultView)!.CloseView();
        Play(0.5f);
        Assert.True(Visible("m_Sprite"));
    }

    protected override void Open()
    {
        Feast();
        Earn(withBox: true);
        Show(VictoryPanel.ITEM_PATH);
    }
}

public class SettlementWithoutBoxScene : FeatScene
{
    protected override void Open()
    {
        Earn(withBox: false);
        Show(VictoryPanel.ITEM_PATH);
        Play(2.5f);
        Find("m_TipsParent").Below<VictorySettlementTips>()[3].Node.Send("OnPress", true);
    }
}

public class TreasureBoxScene : FeatScene
{
    protected override void Open()
    {
        Earn(withBox: true);
        Show(TipsTreasureBox.ITEM_PATH);
    }
}

public class AwardGoodsScene : TestScene
{
    [Fact]
    public void ARareCardMakesThePlayerWaitAndCanBeLookedAt()
    {
        Play(1.1f);
        Assert.Single(Find("TenParent").Children);
        Play(1.3f);
        var cards = Find("TenParent").Children;
        Assert.Equal(3, cards.Count);
        Tap(cards[1]);
        Assert.Equal("[b]好东西！", TextOf("m_Label"));
        Play(12);
        Assert.True(Visible("TenParent"));
        Stage.Press("Escape");
        Play(4);
        Assert.False(Visible("TenParent"));
    }

    protected override void Open() => Show(VictoryAward.Template).Get<VictoryAward>()!.Init([400001, 400003, 404, 410001], [3, 1, 1, 12]);
}

public class VictoryGoodsScene : TestScene
{
    protected override void Open() => Show(VictoryGoods.Template).Get<VictoryGoods>()!.Init(400003);
}

public class AwardUnitsScene : TestScene
{
    [Fact]
    public void ThePartnersPagePassesByItselfButWaitsForAReader()
    {
        Play(3);
        Find("heroInfo").Get<PickCardHeroInfoWidget>()!.OnClickStory();
        Play(14);
        Assert.True(Visible("heroInfo"));
        UIManager.Instance.ClosePanel(UIConfig.PartnerStoryPanel);
        Play(3);
        Assert.Equal(3, Find("TenParent").Children.Count);
    }

    [Fact]
    public void TheDealingGoesOnWhenTheRareUnitHasBeenSeen()
    {
        Play(5);
        Assert.Equal(2, Find("TenParent").Children.Count);
        Tap("PickCardResultDisplayPanel@01(Clone)");
        Play(1.5f);
        Assert.Equal(3, Find("TenParent").Children.Count);
        Assert.True(Visible("goOn"));
    }

    protected override void Open() =>
        Show(VictoryAward.Template).Get<VictoryAward>()!.Init([2002, 3023, 2004], [1, 1, 1], areUnits: true);
}
