/*
 * Opens the idle reward's panel without a server and feeds it figures through AdventureVo. Open
 * logs in by SampleCampaign, stores time, uses and goods, and shows the panel, which the tests
 * then update or close and open again by events.
 */
namespace Lantern.Game.Tests;

public class AdventureScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        var store = AdventureVo.Instance;
        store.OnGetAdventureInfo(15000, 2, 4000, [3, 20, 14000, 40, 1]);
        foreach (var (id, count) in new[] { (9999, 5400), (SampleBag.Book, 4), (SampleBag.Silk, 4) })
            store.OnUpdateRewards($"{id}", GoodsVO.Of(id, count));
        Show(UIConfig.AdventurePanel);
    }

    /// <summary>
    /// An hour is the edge of the first stage: 3599 seconds give stage 1, 3600 stage 2. The price
    /// goes by the uses left: 3 are free, 2 cost 50, 1 costs 100, and none left shows 0.
    /// </summary>
    [Theory]
    [InlineData(-5, 9, 1, 0)]
    [InlineData(3599, 3, 1, 0)]
    [InlineData(3600, 2, 2, 50)]
    [InlineData(21600, 1, 5, 100)]
    [InlineData(99999, 0, 6, 0)]
    public void StageAndPriceFollowTheServersFigures(int seconds, int usesLeft, int stage, int price)
    {
        AdventureVo.Instance.OnGetAdventureInfo(seconds, usesLeft, 0, []);
        Play(0.1f);
        Assert.Equal((stage, price), (AdventureView.GetAdventureStage(), AdventureVo.Instance.GetQuickRewardPrice().num));
        // 99999 seconds are shown as ten hours, the most that the chest counts.
        Assert.Equal(stage == 6, Visible("nodeMaxReward") && TextOf("labelAdventureTime") == "10:00:00");
    }

    [Fact]
    public void ASecondSettlementOpensNothingOverARareFind()
    {
        UIManager.Instance.ClosePanel(UIConfig.AdventurePanel);
        ModulesManager.Instance.InitModules();
        // The rare find comes first and the plain settlement second, so the plain one would have
        // to open the panel over it to fail the test.
        foreach (var quality in new[] { AdventureView.SpecialQualityThreshould, 0 })
            DispatchMethod.dispatchEvent(CampaignEvents.CC_ADVENTURE_SETTLEMENT, quality);
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.AdventurePanel));
        Play(0.5f);
        Tap("btnOpen");
        Assert.NotNull(UIManager.Instance.GetPanel(UIConfig.AdventurePanel));
    }
}
