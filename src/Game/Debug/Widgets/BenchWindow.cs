namespace Lantern.Game.Debug;

/// <summary>A small window that opens in one of the ways that a screen may ask for.</summary>
public class BenchWindow : UIBaseView
{
    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake()
    {
        base.OnAwake();
        (m_UIBaseType, m_UIOperateType) = (UIBaseType.ConsoleDebugPanel, UIOperateType.NoBoxCollider);
    }
}
