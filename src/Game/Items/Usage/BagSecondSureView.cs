namespace Lantern.Game.Items;

/// <summary>The last question before goods are used, sold or joined; it sends the request.</summary>
public class BagSecondSureView : GoodUsage
{
    private const int QuestionText = 11000023, BesideItsName = -60;

    [Bound] public Label m_LabelTips = null!, m_LabelPrice = null!, m_LabelPick = null!;
    [Bound] public Node m_Price = null!;

    public override void OnClickUseBtn()
    {
        var (bag, count) = (BagVo.Instance, m_GoodUse.usedNum);
        switch (m_GoodUse.ability)
        {
            case GoodAbilityType.Use or GoodAbilityType.Synthese: bag.ITEM_CS_USEMATERIAL(Goods, count); break;
            case GoodAbilityType.Optional: bag.CS_OPEN_ANY_SELECT_GIFT(Goods, count, m_GoodUse); break;
            case GoodAbilityType.Sell: bag.ITEM_CS_DESORTYITEM(Goods, count); break;
        }
        DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagSecondSureView;

    protected override void OnInit()
    {
        base.OnInit();
        m_LabelTips.SetText(QuestionText, m_GoodUse.ability switch
        {
            GoodAbilityType.Sell => 1,
            GoodAbilityType.Synthese => 2,
            GoodAbilityType.Optional => 3,
            _ => 0,
        });
        m_Price.Shown = m_GoodUse.ability == GoodAbilityType.Sell;
        m_LabelPrice.Text = "+" + CommonFunction.ChangeNumber((long)Row.sellPrice * m_GoodUse.usedNum);
        var pick = OnlyPick();
        m_LabelPick.Text = pick == null ? "" : GoodsLook.Name(pick);
        if (!m_Price.Shown) m_GoodParent!.Position = m_GoodParent.Position with { X = pick == null ? 0 : BesideItsName };
    }

    protected override void CreateItem()
    {
        var shown = m_GoodUse.ability == GoodAbilityType.Synthese && Goods.GetSynthesisGood() is { } result
            ? GoodsVO.Of(result.goodsID, m_GoodUse.usedNum / Goods.GetSynthesisNum())
            : OnlyPick() ?? GoodsVO.Of(Goods.goodsID, m_GoodUse.usedNum);
        m_GoodItem = CreateCell(m_GoodParent!, shown);
    }

    /// <summary>What comes out of a gift of the player's choice, if that is one thing.</summary>
    private GoodsVO? OnlyPick() => m_GoodUse is { ability: GoodAbilityType.Optional, usedNum: 1, selectData: { } picks }
        ? Goods.GetGiftGoodsDic().Find(option => picks.GetValueOrDefault(option.Key) == 1).Value
        : null;
}
