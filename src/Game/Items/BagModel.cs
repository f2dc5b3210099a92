namespace Lantern.Game.Items;

/// <summary>Opens and closes the bag screen. It is one of the city's tabs.</summary>
public class BagModel : ModelBase
{
    public Node? m_BagView => UIManager.Instance.GetPanel(UIConfig.BagView)?.Node;

    public override void OpenView() => ModulesManager.OpenTab(UIConfig.BagView);

    public override void CloseView() => UIManager.Instance.ClosePanel(UIConfig.BagView);
}
