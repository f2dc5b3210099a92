namespace Lantern.Game.Features.Partners;

/// <summary>Shows what the return of the given partner brings and costs, for the player to confirm.</summary>
public class PartnerReturnConfirmPanel : UIBaseView
{
    [Bound] public Grid gridRewards = null!;
    [Bound] public ItemIcon costItem = null!;

    public PartnerReturnConfirmPanel() => m_UIBaseType = UIBaseType.PartnerReturnConfirmPanel;

    private PartnerInfo? _partnerInfo => _data as PartnerInfo;

    [Op] public override void OnClose() => CloseView();

    [Op]
    public void OnClickConfirm()
    {
        if (PartnerBagModule.CanPartnerReturn() != PartnerReturnResult.Success)
        {
            DisplayLanguage.Tip("重生所需材料不足", "Not enough gems for a return.");
            return;
        }
        Node.Destroy();
        DispatchMethod.dispatchEvent(PartnersEvents.CS_RETURN_PARTNER, _partnerInfo);
    }

    protected override void OnInit()
    {
        if (_partnerInfo is not { } partner) return;
        foreach (var item in PartnerBagVo.Instance.GetReturnPartnerQueryCache(partner) ?? [])
            BagGoodItem.Create(gridRewards.Node).Init(item.Convert2GoodsVo());
        gridRewards.LayOut();
        costItem.InitMaterialItem(PartnerBagModule.ReturnCost.id, PartnerBagModule.ReturnCost.num, "11614F");
    }
}
