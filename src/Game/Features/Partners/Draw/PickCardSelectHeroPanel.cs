namespace Lantern.Game.Features.Partners;

/// <summary>The three partners of a choose-one gift; the one in the middle can be viewed in full.</summary>
public class PickCardSelectHeroPanel : SelectPanel
{
    [Op]
    public override void ClickOther()
    {
        Node.Destroy();
        UIManager.Instance.OpenPanel(UIConfig.PickCardSelectHeroDisplayPanel, _selectedIndex);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.PartnerSelectPanel;

    // After a partner has been viewed in full, that one is in the middle again.
    protected override void OnInit()
    {
        base.OnInit();
        for (var turns = 1; turns < selectItems.Count && _data is int met && met != _selectedIndex; turns++) OnDragItem(true);
    }
}
