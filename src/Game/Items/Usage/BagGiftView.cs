namespace Lantern.Game.Items;

/// <summary>Shows a gift with its contents.</summary>
public class BagGiftView : GoodDisplay
{
    public const int RowItemCount = 4;

    private const int ContentsText = 11000015;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Label m_SelecetListLabel = null!;

    public List<KeyValuePair<int, GoodsVO>> m_OptionalDic = [];

    public BagGiftView() => m_UIBaseType = UIBaseType.BagGiftView;

    /// <summary>Lets the player choose from a gift that offers a choice; false for any other goods.</summary>
    public static bool OpenChoice(GoodsVO goods)
    {
        if (goods.goodsSubType == GoodsSubType.PartnerThreeChooseOne)
        {
            SelectPanel.Wanted = goods.goodsID;
            BagVo.Instance.PutChoicesOff(later: false);
            BagVo.Instance.OnGetThreeChooseOneGift();
        }
        else if (goods.goodsSubType != GoodsSubType.OptionalGift) return false;
        else UIManager.Instance.OpenPanel(UIConfig.BagPartnerOptional, new GoodUse(goods, GoodAbilityType.Optional));
        return true;
    }

    public override void OnClickUseBtn()
    {
        if (!OpenChoice(Goods)) AskForCount(GoodAbilityType.Use, Row.whetherBatch == 1);
    }

    protected override void OnInit()
    {
        base.OnInit();
        m_OptionalDic = Goods.GetGiftGoodsDic();
        m_SelecetListLabel.SetText(ContentsText, Goods.goodsSubType switch
        {
            GoodsSubType.OptionalGift or GoodsSubType.PartnerThreeChooseOne => 1,
            GoodsSubType.RandomGift => 2,
            _ => 0,
        });
        // There is room for two rows; a single one stands in the middle.
        if (m_OptionalDic.Count <= RowItemCount) m_UIWrapcontent.Node.Position = m_UIWrapcontent.Node.Position with { Y = 0 };
        new CellRows<BagGoodItem, GoodsVO>(m_UIWrapcontent, m_UIViewContents, RowItemCount, BagGoodItem.Create, ShowContent)
            .Show(m_OptionalDic.ConvertAll(option => option.Value));
    }

    private static void ShowContent(BagGoodItem cell, GoodsVO goods)
    {
        cell.Init(goods);
        cell.HideBadge();
    }
}
