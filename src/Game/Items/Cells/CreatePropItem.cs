namespace Lantern.Game.Items;

/// <summary>The currency displays; each has a template of its name.</summary>
public enum CreatePropItemTtpe
{
    PropItemARENACOIN, PropItemDiamond, PropItemEnergy, PropItemExchangeGold, PropItemGold, PropItemGUILDCONTRIBUTION,
}

/// <summary>Builds the row of currency displays that its template names.</summary>
public class CreatePropItem : UIBasePanel
{
    public List<CreatePropItemTtpe> m_type = [];

    [Bound] public Grid? m_grid;

    protected override void OnInit()
    {
        foreach (var type in m_type) ResourcesManager.Load2(nameof(ModuleType.Nothing) + "TeanResource", type + "@01")?.Put(Node);
        m_grid?.LayOut();
    }
}
