namespace Lantern.Game.Items;

/// <summary>The body of the item tips screen: cell, description, price and buttons.</summary>
public class BagTipsPanel : Component
{
    private const int SpiritsView = 13;

    [Bound] public GoodsItem m_GoodsItem = null!;
    [Bound] public Node m_ControllObj = null!, m_Currency = null!, m_SourceBtn = null!, m_LeftBtn = null!, m_RightBtn = null!;
    [Bound] public Node? m_MiddleBtn;
    [Bound] public Label m_LabelName = null!, m_LabelDes = null!, m_LabelCurrency = null!;

    public GoodsVO? m_GoodsVO;

    public void SetData(GoodsVO goods)
    {
        m_GoodsVO = goods;
        m_GoodsItem.SetData(goods);
        var row = goods.m_ItemDBNode;
        m_LabelCurrency.Text = $"{row?.sellPrice}";
        m_SourceBtn.Shown = row is { getWayId: not "" };

        // Goods without a UUID aren't the player's, so they are only described.
        m_ControllObj.Shown = goods.UUID != "";
        m_Currency.Shown = m_LeftBtn.Shown = row?.canSell == 1;
        m_MiddleBtn?.Shown = BagGemView.IsGem(goods);
        m_RightBtn.Shown = row?.canUse == 1;
        setZhCn(TipLanguage.DescribesInChinese);
    }

    public void setZhCn(bool isZhCn)
    {
        if (m_GoodsVO?.m_ItemDBNode is not { } row) return;
        (m_LabelName.Text, m_LabelDes.Text) = isZhCn ? (row.name, row.description) : (this.GetEnglishText(row.nameID), row.descriptionEN);
    }

    [Op]
    public void OnClickSellBtn()
    {
        BagTipsView.StopVoice();
        if (m_GoodsVO is { goodsNum: 1 }) BagSellGoods.Sell(m_GoodsVO, 1);
        else BagSellGoods.Instance.m_GoodsVO = m_GoodsVO;
    }

    [Op]
    public void OnClickUseBtn()
    {
        BagTipsView.StopVoice();
        if (m_GoodsVO is not { } goods) return;
        var subType = (int)goods.goodsSubType;
        var oneAtATime = subType is 5 or 6 or 12;
        if (BagGiftView.OpenChoice(goods)) Node.Above<BagTipsView>()?.OnClick();
        else if (subType is < 5 or > 9 && goods.UseJump != 0) BagSourceItem.Jump(goods.UseJump);
        else if (goods.goodsNum > 1 && !oneAtATime) BagUseGoods.Instance.m_GoodsVO = goods;
        else if (goods.goodsNum > 0) BagUseGoods.Use(goods, 1);
    }

    [Op]
    public void OnClickGemCompoundBtn()
    {
        if (m_GoodsVO == null) return;
        BagGemView.SELECT_EQUIP_ID = m_GoodsVO.UUID;
        DispatchMethod.dispatchEvent(ItemsEvents.OPEN_CHILD_VIEW, BagGemView.PATH);
    }

    [Op]
    public void OnClickEquipBtn()
    {
        var place = (m_GoodsVO as EquipInfo)?.Row?.PlaceType;
        DispatchMethod.dispatchEvent(ItemsEvents.CC_WEAR_AT,
            HeroSelectVo.Instance.equipSlotInfos.Find(slot => slot.Place == place)?.slotIndex ?? 0);
        BagSourceItem.Jump(m_GoodsVO?.goodsType == GoodsType.OptionalGift ? SpiritsView : HeroPanel.Door);
    }

    [Op] public void OnOpenGetGoodsTips() => Tips.CreateSourceTips(m_GoodsVO!.goodsID);
}
