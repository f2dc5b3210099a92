using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

public class RewardPopupScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        CommonRewardsPanel.OpenPanel(
            [new(Bun, 6), new(Sword, 1), new(GoodsID.Gold, 1600), new(3011, 1), new(Book, 2), new(8888, 20), new(Silk, 12)]);
        Play(0.8f);
    }

    [Fact]
    public void TheBestComesFirstThenEquipmentThenTheLargerCount() =>
        Assert.Equal([8888, GoodsID.Gold, Book, Sword, Silk, Bun], Rewards().Select(reward => reward.Id).Where(id => id != 3011));

    [Fact]
    public void LaterRewardsAndExchangesWaitForTheirTurnWithTheirOwnTips()
    {
        ConfigManager.Instance.GetConfigureNodeByName("ignoreGetGood")!.parameter = "9999";
        BagReceive.OpenPanel([GoodsVO.Of(GoodsID.Gold, 5)]);
        BagReceive.OpenPanel([GoodsVO.Of(GoodsID.Gold, 100), GoodsVO.Of(Book, 2)], [new(GoodsID.Gold, 9)], null, "tip");
        Assert.Equal(7, Rewards().Count);

        foreach (var (reward, tip) in new[] { ((Book, 2), "tip"), ((GoodsID.Gold, 9), this.GetText(11000063)) })
        {
            Tap("confirm");
            Play(0.4f);
            Assert.Equal((reward, tip), (Assert.Single(Rewards()), TextOf("labelTips")));
        }
        Tap("confirm");
        Play(0.3f);
        Assert.False(BagReceive.IsBusy);
    }

    [Fact]
    public void ATappedRewardDescribesItselfUntilTheNextTap()
    {
        Put(Book, 41);
        Tap(CellOf(Book, "BagReceive@03(Clone)"));
        Play(0.1f);
        Assert.Equal("拥有：41", TextOf("m_LabelNumber"));

        Tap("nodeContent");
        Assert.True(Visible("nodeContent"));
        Tap("confirm");
        Assert.False(Visible("nodeContent"));
    }
}
