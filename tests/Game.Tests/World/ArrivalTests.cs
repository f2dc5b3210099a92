/*
 * Creates a new role on the local server and compares what the client has read with what the
 * server holds: name, ground under the units, goods, and the levels of the first chapter.
 */
namespace Lantern.Game.Tests;

/// <summary>The client's readers against what the local server really writes.</summary>
public class ArrivalTests : PlayThrough
{
    [Fact]
    public void ANewRoleStandsOnFreeGroundAndKnowsItsGoodsAndItsFirstLevel()
    {
        // Registered before the start, so that the first message about the bag already finds its
        // reader.
        DispatchMethod.registerEvent(ItemsEvents.ITEM_SC_PACKUPDATE, BagVo.Instance.PackUpdate);
        DispatchMethod.registerEvent(ItemsEvents.ITEM_SC_INCUPDATE, BagVo.Instance.IncrementUpdate);
        Boot();
        PressStart();
        CreateRole("Drummer");
        Until(() => SceneManager.curScene?.isLoadEntityFinish == true);
        List<(string, int, int, int)> owned = [];
        OnServer(player =>
        {
            player.Bag.Add(3011, 1);
            player.Bag.Add(400008, 5);
            // Five less two leaves three, so the client has to follow a reduction as well as
            // additions.
            player.Bag.TryTake(400008, 2);
            owned.AddRange(player.Bag.Goods.Select(goods => (goods.Uuid, goods.ItemId, goods.Count, goods.BagType)));
        });
        // The goods arrive later than the server's change; equal numbers of entries show that they
        // are in, and Settle lets what follows finish before the details are compared.
        Until(() => BagVo.Instance._allGoodsVO.Count == owned.Count);
        Settle();

        var city = SceneManager.curScene!;
        Assert.Equal("Drummer", RoleManager.Instance.GetName());
        Assert.All(city.getScenesEntitysFormList(), unit => Assert.NotEqual(GameConstant.BarrierPoint, city.getTileStatus(unit.getTile())));
        Assert.Equal(owned.Order(),
            BagVo.Instance._allGoodsVO.Values.Select(goods => (goods.UUID, goods.goodsID, goods.goodsNum, goods.bagType)).Order());
        Assert.True(BagVo.Instance.GetBagCapacity(BagType.Material) > 0);
        Assert.Equal(LevelSelectModelVo.LevelsOf(1).Order(), LevelSelectModelVo.Instance.GetChapterInfoById(1)!._levelMap.Keys.Order());
        Assert.Equal(1001, LevelSelectModelVo.Instance.GetNewsLevelPoint().levelId);
    }
}
