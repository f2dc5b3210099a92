namespace Lantern.Game.Tests;

public class RewardScene : TestScene
{
    private const int Coins = 9999, Gems = 8888, ForgeStone = 400101, Gift = 600010, Ahu = 3011;

    protected override void Open()
    {
        Tips.CreateTipsGoods([GoodsVO.Of(Coins, 200), GoodsVO.Of(Gems, 30)], 0.1f);
        Tips.CreateTipsGoods([GoodsVO.Of(ForgeStone, 2), GoodsVO.Of(Coins, 300), GoodsVO.Of(Gift, 1)], 5);
        Tips.CreateTipsGoods([ConfigManager.Instance.GetMonsterDBNode(Ahu)!]);
    }

    [Fact]
    public void RewardsOfOneMomentShareAPopUpAndAppearOneByOne()
    {
        Play(0.3f);
        Assert.False(Visible("m_confirmBtn"));
        Play(0.6f);
        var cells = UIManager.Instance.UIRoot!.Below<RewardCell>();
        Assert.Equal(["500", "30", "2", "", ""], cells.Select(cell => cell.m_count.Text));
        Assert.Equal([-260, -130, 0, 130, 260], cells.Select(cell => cell.Node.Position.X));
        Assert.All(cells, cell => Assert.True(cell.m_icon.Image != null && cell.m_name.Text != ""));

        Tap("m_confirmBtn");
        Assert.False(UIManager.Instance.HasView(UIBaseType.TipsGoodS));
    }
}

public class ManyRewardsScene : TestScene
{
    protected override void Open() => Tips.CreateTipsGoods(
        new[] { 9999, 8888, 777777, 400101, 500001, 600010, 600013, 600014, 3021 }.Select((id, place) => GoodsVO.Of(id, 1 + 3 * place)));
}

public class SourceTipsScene : TestScene
{
    private const int PartnerPiece = 500001, CampaignView = 31;

    private int _campaignsOpened;

    protected override void Open()
    {
        DispatchMethod.registerEvent(CoreEvents.LEVEL_SELECT_ADD, _ => _campaignsOpened++);
        ConfigManager.Instance.GetItemDBNodeByID(PartnerPiece)!.getWayId = "1|3|21";
        Tips.CreateSourceTips(PartnerPiece);
    }

    [Fact]
    public void AWayLeadsToItsFeatureIfThereIsOne()
    {
        Play(0.1f);
        var ways = Find("m_grid").Below<SourceTipJumpBtn>();
        Tap(ways.Find(way => way.m_node!.jump != CampaignView)!.Node);
        Assert.True(Visible("m_grid"));
        Tap(ways.Find(way => way.m_node!.jump == CampaignView)!.Node);
        Assert.Equal((1, false), (_campaignsOpened, Visible("m_grid")));
    }
}

public class UnitSourceScene : TestScene
{
    protected override void Open() => Tips.CreateSourceTips(3011);
}

public class ItemRevealScene : TestScene
{
    protected override void Open()
    {
        var gem = ConfigManager.Instance.GetItemDBNodeByID(8888)!;
        foreach (var status in new[] { ItemStatus.Gold, ItemStatus.Purple })
        {
            var reveal = ResourcesManager.Load($"TipsItemAnimation{status}@0")!.Get<TipsItemAnimation>()!;
            (reveal.itemDB, reveal.thisItemStatus, reveal.Node.Shown) = (gem, status, status == ItemStatus.Gold);
        }

        int[] ids = [8888, 9999, 400101, 500001, 600010, 999998];
        var found = ids.ToDictionary(id => ConfigManager.Instance.GetItemDBNodeByID(id)!, id => id == 999998 ? -50 : 3);
        ResourcesManager.Load(TipsItemShow.ITEM_PATH)!.Get<TipsItemShow>()!.RefreshItemShow(found, (int)RewardType.add, showUp: false);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.52f)]
    public void RevealsFollowEachOtherAndEndOnTheSummary(float looksFor)
    {
        foreach (var status in new[] { ItemStatus.Gold, ItemStatus.Purple })
        {
            Play(looksFor);
            var reveal = UIManager.Instance.UIRoot!.Below<TipsItemAnimation>()[^1];
            Assert.Equal((status, true), (reveal.thisItemStatus, reveal.itemImageShow.Image != null));
            Tap(reveal.Node);
        }
        Play(0.3f);
        Assert.Equal(5, UIManager.Instance.UIRoot!.Below<TipsItemSlot>().Count);
        Stage.Tap(new Vector2(40, 40));
        Play(0.3f);
        Assert.Equal((0, false), (UIManager.Instance.getViewsCount, ShieldRay.isShield));
    }
}

public class NumberedTipScene : TestScene
{
    private const int Tip = 1, Spoken = 10002, Toast = 10018;

    protected override void Open()
    {
        ConfigManager.Instance.m_AllTipsCodeDBNode[Tip] = new TipsCodeDBNode
        {
            id = Tip, type = 2, cnContent = "先听四拍，\\n再敲四拍。", enContent = "Listen for four beats,\\nthen drum for four.",
            enTextEx = "A beat is one stroke of the drum.",
        };
        CommonTipsView.Create(Tip);
    }

    [Fact]
    public void TheSwitchHoldsForLaterTipsAndOnlyOneBoxIsOpen()
    {
        Play(0.1f);
        Assert.Equal(("先听四拍，\n再敲四拍。", false), (TextOf("table/label"), Visible("exLabel")));
        Tap("LanguageChange");
        Assert.Equal(("Listen for four beats,\nthen drum for four.", true), (TextOf("table/label"), Visible("exLabel")));
        CommonTipsView.Create(Tip);
        Assert.Single(UIManager.Instance.UIRoot!.Below<CommonTipsView>());
        Assert.Null(CommonTipsView.Create(Toast));
        Assert.StartsWith("天还亮着", TextOf("TipsText@0(Clone)"));
    }

    [Fact]
    public void ABoxIsReadAloudInEnglish()
    {
        _ = GameMusicSpace.Instance;
        Tap("LanguageChange");
        Assert.True(CommonTipsView.Create(Spoken)!.m_voice!.Shown);
        Assert.Contains("v-tip-10002", Sounds);
    }
}
