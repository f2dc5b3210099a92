namespace Lantern.Game.Features.Partners;

/// <summary>The three partners of a choose-one gift; the one in the middle can be met.</summary>
public class PickCardSelectHeroPanel : SelectPanel
{
    [Op]
    public override void ClickOther()
    {
        Node.Destroy();
        UIManager.Instance.OpenPanel(UIConfig.PickCardSelectHeroDisplayPanel, _selectedIndex);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.PartnerSelectPanel;
}
