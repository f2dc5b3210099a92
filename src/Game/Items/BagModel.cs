namespace Lantern.Game.Items;

/// <summary>Opens and closes the bag screen. From the city it is a tab; over another page it leads back there.</summary>
public class BagModel : ModelBase
{
    public Node? m_BagView => UIManager.Instance.GetPanel(UIConfig.BagView)?.Node;

    public override void OpenView()
    {
        if (UIManager.Instance.isOnlyMainView) DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, UIConfig.BagView);
        else UIManager.Instance.OpenPanel(UIConfig.BagView);
    }

    public override void CloseView() => UIManager.Instance.ClosePanel(UIConfig.BagView);
}
