namespace Lantern.Game.Features.Army;

/// <summary>An item that a soldier's growth uses up. While the player has too few, a button leads to where to get more.</summary>
public class MercenaryUpgradeStarGoodsItem : Component
{
    public const string ITEM_PATH = "MercenaryUpgradeStarGoodsItem@01";

    [Bound] public ItemIcon m_Face = null!;
    [Bound] public Label m_LabelName = null!, m_LabelCount = null!;
    [Bound] public Node m_UIButton = null!;

    public int goodsId;

    /// <summary>Shows a price of the form "id|count,id|count"; the grid keeps its cells for the next time.</summary>
    public static void ShowPrice(Grid grid, string materials, int coins)
    {
        var price = CommonTool.getSplitByItemInfoList(materials, "|", ",");
        if (coins > 0) price.Add(new ItemInfo(GoodsID.Gold, coins));
        while (grid.Node.Children.Count < price.Count) GoodsLook.Make<MercenaryUpgradeStarGoodsItem>(ITEM_PATH, grid.Node);
        foreach (var (index, cell) in grid.Node.Children.Index())
        {
            cell.Shown = index < price.Count;
            if (cell.Shown) cell.Get<MercenaryUpgradeStarGoodsItem>()!.SetData(price[index].id, price[index].num);
        }
        grid.LayOut();
    }

    public void SetData(int itemId, int needed)
    {
        var (goods, isCoins) = (GoodsVO.Of(itemId, 1), itemId == GoodsID.Gold);
        var owned = isCoins ? RoleManager.Instance.GetGold() : BagVo.Instance.GetGoodsNum(itemId);
        goodsId = itemId;
        m_Face.Init(goods);
        m_Face.labelCount?.Text = "";
        m_LabelName.Text = GoodsLook.Name(goods);
        m_LabelCount.Text = Till.Share(owned, needed);
        m_UIButton.Shown = owned < needed;
    }

    [Op] public void OnOpenGetGoodsTips() => Tips.CreateSourceTips(goodsId);
}
