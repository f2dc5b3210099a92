namespace Lantern.Game.Features.Partners;

/// <summary>Picks up to twelve partners without stars, to turn them into dust.</summary>
public class PartnerDecomposePanel : PartnerRecycleTab
{
    public const int MaxDecomposeCount = 12;

    // Plum and flame partners are worth far more as copies than as dust.
    private const int FirstRareQuality = 2004;

    private const int NobodyText = 11000034, FullText = 11000035, PickFirstText = 11000036;

    [Bound] public Toggle toggleAuto = null!;

    private bool _waitRefreshPartnerList;

    public PartnerDecomposePanel() => m_UIBaseType = UIBaseType.PartnerDecomposePanel;

    protected override PartnerItem.NodeType PickedMark => PartnerItem.NodeType.Confirmed;

    [Op] public void OnToggleValueChanged() => DispatchMethod.dispatchEvent(PartnersEvents.CS_SET_AUTO_DECOMPOSE_PARTNER, toggleAuto.Value);

    [Op]
    public void OnClickAutoSelect()
    {
        if (partnerGrid.Partners.Count == 0) this.CreateTipsText(NobodyText);
        else if (Picked.Count == MaxDecomposeCount) this.CreateTipsText(FullText);
        var kept = PartnerStarUpHelper.Favourites(PartnerBagVo.Instance.PartnerList.Values).ToHashSet();
        Picked.AddRange([.. partnerGrid.Partners.Except(Picked)
            .Where(partner => partner.qualqtyID < FirstRareQuality && !kept.Contains(partner)).Take(MaxDecomposeCount - Picked.Count)]);
        if (Picked.Count < MaxDecomposeCount && partnerGrid.Partners.Except(Picked).Any()) PartnerStarUpHelper.TellPassedOver();
        RefreshPicked();
    }

    [Op]
    public void OnClickDecompose()
    {
        if (Picked.Count == 0) this.CreateTipsText(PickFirstText);
        else UIManager.Instance.OpenPanel(UIConfig.PartnerDecomposeConfirmPanel, Picked);
    }

    protected override List<PartnerInfo> FilterPartnerList(List<PartnerInfo> spare)
    {
        spare.Sort(PartnerBagVo.SortPartnerListForDecompose);
        return spare.FindAll(partner => partner.qualqtyID == partner.Row?.initQuality);
    }

    protected override void RegistEvent()
    {
        Listen(PartnersEvents.CC_DECOMPOSE_PARTNER, OnDecomposePartner);
        Listen(PartnersEvents.CC_RETURN_PARTNER, _ => _waitRefreshPartnerList = true);
    }

    protected override void OnInit()
    {
        toggleAuto.Set(PartnerBagVo.Instance.GetIsAutoDecompose(), tell: false);
        base.OnInit();
    }

    protected override void OnShown()
    {
        if (_waitRefreshPartnerList) Run(PartnerBagVo.Instance.AfterReturn(RefreshPanel));
        _waitRefreshPartnerList = false;
    }

    private void OnDecomposePartner(object? payload)
    {
        Picked.Clear();
        RefreshPanel();
        CommonRewardsPanel.OpenPanel((payload as DecomposePartnerParam)?.rewards);
    }
}
