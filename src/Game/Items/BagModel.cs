namespace Lantern.Game.Items;

/// <summary>Owns the bag screen while it is open.</summary>
public class BagModel : ModelBase
{
    public Node? m_BagView;

    public override void OpenView()
    {
        if (!m_BagView.Alive()) m_BagView = ResourcesManager.Load(UIConfig.BagView);
    }

    public override void CloseView()
    {
        if (m_BagView.Alive()) m_BagView.Destroy();
        m_BagView = null;
        ResourcesManager.Remove(UIConfig.BagView);
    }
}
