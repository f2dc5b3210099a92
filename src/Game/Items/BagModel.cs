namespace Lantern.Game.Items;

/// <summary>Opens and closes the bag screen. It goes through the screen manager, since the city opens the same screen as a tab.</summary>
public class BagModel : ModelBase
{
    public Node? m_BagView => UIManager.Instance.GetPanel(UIConfig.BagView)?.Node;

    public override void OpenView() => UIManager.Instance.OpenPanel(UIConfig.BagView);

    public override void CloseView() => UIManager.Instance.ClosePanel(UIConfig.BagView);
}
