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

    // Back from meeting one of them, that one still stands in the middle.
    protected override void OnInit()
    {
        base.OnInit();
        for (var turns = 1; turns < selectItems.Count && _data is int met && met != _selectedIndex; turns++) OnDragItem(true);
    }
}
