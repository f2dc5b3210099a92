namespace Lantern.Game.Features.Partners;

/// <summary>Asks before a level that breaks through or changes a skill of the current partner.</summary>
public class PartnerLevelUpConfirmPanel : UIBaseView
{
    [Bound] public PartnerSkillChange skillChange = null!;
    [Bound] public Grid tableCost = null!;
    [Bound] public List<ItemIcon> levelUpItems = [];

    public PartnerLevelUpConfirmPanel() => m_UIBaseType = UIBaseType.PartnerLevelUpConfirmPanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerLevelUpConfirmPanel);

    [Op]
    public void OnClickConfirm()
    {
        if (PartnerInfoPanel.OnConfirmLevelUp()) OnClose();
    }

    protected override void OnInit()
    {
        var partner = PartnerBagVo.Instance.CurrentPartner;
        if (partner.LevelRow() is not { } row || partner.LevelRow(1) is not { } next) return;
        PartnerInfoPanel.RefreshCostItems(row.CostConfigs, levelUpItems, tableCost, "11614F", Till.LackingOnPaper);
        skillChange.Show(row, next);
    }
}
