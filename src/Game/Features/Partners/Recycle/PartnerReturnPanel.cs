namespace Lantern.Game.Features.Partners;

/// <summary>Picks one partner with stars, to remove the stars and get back what they cost.</summary>
public class PartnerReturnPanel : PartnerRecycleTab
{
    public PartnerReturnPanel() => m_UIBaseType = UIBaseType.PartnerReturnPanel;

    protected override PartnerItem.NodeType PickedMark => PartnerItem.NodeType.StarUpPartner;

    [Op]
    public void OnClickPartnerReturn()
    {
        if (Picked is [var partner]) DispatchMethod.dispatchEvent(PartnersEvents.CS_RETURN_PARTNER_REWARD_QUERY, partner);
        else DisplayLanguage.Tip("请选择需要重生的英灵", "Choose a partner to return first.");
    }

    protected override List<PartnerInfo> FilterPartnerList(List<PartnerInfo> spare)
    {
        spare.Sort(PartnerBagVo.SortPartnerListByLevel);
        return spare.FindAll(partner => partner.qualqtyID > partner.Row?.initQuality);
    }

    protected override void RegistEvent()
    {
        Listen(PartnersEvents.CC_RETURN_PARTNER_REWARD_QUERY, OnReturnPartnerRewardQuery);
        Listen(PartnersEvents.CC_RETURN_PARTNER, OnReturnPartner);
    }

    private void OnReturnPartnerRewardQuery(object? _)
    {
        // On a slow line another partner may have been picked since.
        if (Picked is [var partner] && PartnerBagVo.Instance.GetReturnPartnerQueryCache(partner) != null)
            UIManager.Instance.OpenPanel(UIConfig.PartnerReturnConfirmPanel, partner);
    }

    private void OnReturnPartner(object? payload)
    {
        Picked.Clear();
        RefreshPanel();
        CommonRewardsPanel.OpenPanel(payload as List<ItemInfo>);
    }
}
