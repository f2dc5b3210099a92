namespace Lantern.Game.Items;

/// <summary>Asks how many of a stack to use.</summary>
public class BagUseGoods : StackDialog
{
    public const string ITEM_PATH = "BagUseGoods@01";

    /// <summary>The open dialog, or a new one.</summary>
    public static BagUseGoods Instance => Single<BagUseGoods>(ITEM_PATH);

    private const int TenSoldiers = 5, TenPieces = 6, FreeAlreadyText = 80007;

    protected override int CaptionText => 9002;

    protected override int Stack => Math.Min(base.Stack, MostAtOnce);

    /// <summary>No request may use more.</summary>
    public static int MostAtOnce => CommonTool.ToInt32(ConfigManager.Instance.GetConfigureNodeByName("GoodsUseLimit")?.parameter);

    /// <summary>Vouchers are used, and lead to where their worth is spent. All other goods that lead somewhere are not used by that.</summary>
    public static bool OpensWhereItCounts(GoodsVO goods) => (int)goods.goodsSubType is >= 7 and <= 9 && goods.UseJump != 0;

    /// <summary>An order that ends the wait for ten soldiers, or for ten pieces of equipment. They are used one at a time.</summary>
    public static bool EndsAWait(GoodsVO goods) => (int)goods.goodsSubType is TenSoldiers or TenPieces && goods.goodsType == GoodsType.Matrial;

    /// <summary>Whether such an order is no use now, which a toast says.</summary>
    public static bool TellsThatNobodyWaits(GoodsVO goods)
    {
        var order = (int)goods.goodsSubType - TenSoldiers;
        if (ExtractCountDown.Instance is not { IsServer: true } post || post.SecondsLeft(ExtractModuleVo.IndexOf(order + 1, 2)) != 0) return false;
        goods.CreateTipsText(FreeAlreadyText + order);
        return true;
    }

    /// <summary>Sends the use. Tickets also open the feature that they are for.</summary>
    public static void Use(GoodsVO goods, int count)
    {
        if (EndsAWait(goods) && TellsThatNobodyWaits(goods)) return;
        if (OpensWhereItCounts(goods)) BagSourceItem.Jump(goods.UseJump);
        BagVo.Instance.ITEM_CS_USEMATERIAL(goods, count);
    }

    [Op]
    public void OnClickBtn()
    {
        if (m_GoodsVO != null && Count > 0) Use(m_GoodsVO, Count);
        Node.Destroy();
    }
}
