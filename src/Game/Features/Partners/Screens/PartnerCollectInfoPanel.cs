namespace Lantern.Game.Features.Partners;

/// <summary>A partner at its highest level and star. Opened with a list of partner ids, it pages through them.</summary>
public class PartnerCollectInfoPanel : PartnerPage
{
    public PartnerCollectInfoPanel() => m_UIBaseType = UIBaseType.PartnerCollectInfoPanel;

    private List<int> Ids => _data as List<int> ?? [];

    public static void Open(int partnerId, List<int>? ids = null)
    {
        // The page of an owned partner may lie below. It shows the current partner, which is therefore restored at the end.
        var (below, isOpen) = (Roster.CurrentPartner, UIManager.Instance.GetPanel(UIConfig.PartnerCollectInfoPanel) != null);
        Roster.SetPartnerMaxInfo(partnerId);
        var page = UIManager.Instance.Open<UIBaseView>(UIConfig.PartnerCollectInfoPanel, ids)!;
        if (!isOpen) page.onDestory += _ => Roster.CurrentPartner = below;
    }

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerCollectInfoPanel);

    protected override void OnClickLastOrNext(int step)
    {
        if (Ids.Count > 0) Roster.SetPartnerMaxInfo(Beside(Ids, Ids.IndexOf(Partner.goodsID), step));
    }

    protected override void RefreshPanel()
    {
        base.RefreshPanel();
        btnLast.Shown = btnNext.Shown = Ids.Count > 1;
    }
}
