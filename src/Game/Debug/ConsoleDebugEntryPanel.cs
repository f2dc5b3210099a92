namespace Lantern.Game.Debug;

/// <summary>The button that opens the console. On development servers it floats above every screen.</summary>
public class ConsoleDebugEntryPanel : UIBaseView
{
    [Op] public void OnClickSelf() => UIManager.Instance.OpenPanel(ConsoleDebugPanel.Path);

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.MaxView, UIOperateType.NoBoxCollider);
}
