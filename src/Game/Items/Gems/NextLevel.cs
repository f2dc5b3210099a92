namespace Lantern.Game.Items;

/// <summary>The next level of any stone.</summary>
public static class NextLevel
{
    public static GoodsVO? GetGoodsVOByNextLevel(this GoodsVO goods) => BagVo.Instance.CreateGoods(goods.goodsID + 1, 1);
}
