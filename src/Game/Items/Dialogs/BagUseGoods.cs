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

    /// <summary>The most that one request may use.</summary>
    public static int MostAtOnce => CommonTool.ToInt32(ConfigManager.Instance.GetConfigureNodeByName("GoodsUseLimit")?.parameter);

    /// <summary>Using a voucher also opens the page where it is spent. Other goods that lead to a page only open it.</summary>
    public static bool OpensWhereItCounts(GoodsVO goods) => (int)goods.goodsSubType is >= 7 and <= 9 && goods.UseJump != 0;

    /// <summary>An order: an item that ends the wait for ten soldiers or ten pieces of equipment. Only one is used at a time.</summary>
    public static bool EndsAWait(GoodsVO goods) =>
        (int)goods.goodsSubType is TenSoldiers or TenPieces && goods.goodsType == GoodsType.Matrial;

    /// <summary>True if an order would be wasted now, since there is nothing to wait for. A toast then says so.</summary>
    public static bool TellsThatNobodyWaits(GoodsVO goods)
    {
        var order = (int)goods.goodsSubType - TenSoldiers;
        if (ExtractCountDown.Instance is not { IsServer: true } post
            || post.SecondsLeft(ExtractModuleVo.IndexOf(order + 1, 2)) != 0) return false;
        goods.CreateTipsText(FreeAlreadyText + order);
        return true;
    }

    /// <summary>Sends the use. Vouchers also open the page where they are spent, unless that is still locked.</summary>
    public static void Use(GoodsVO goods, int count)
    {
        if (EndsAWait(goods) && TellsThatNobodyWaits(goods)) return;
        if (OpensWhereItCounts(goods) && !ModulesManager.Instance.IsLock(goods.UseJump, tips: false)) BagSourceItem.Jump(goods.UseJump);
        BagVo.Instance.ITEM_CS_USEMATERIAL(goods, count);
    }

    [Op]
    public void OnClickBtn()
    {
        if (m_GoodsVO != null && Count > 0) Use(m_GoodsVO, Count);
        Node.Destroy();
    }
}
