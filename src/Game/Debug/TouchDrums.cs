namespace Lantern.Game.Debug;

/// <summary>The four large drum buttons that can lie over a whole battle, with a count of their taps.</summary>
public class TouchDrums : UIBaseView
{
    public const string Template = "TouchDrums@01";

    [Bound] public Label m_taps = null!;

    private TouchInputController _drums = null!;

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.ConsoleDebugPanel, UIOperateType.NoBoxCollider);

    protected override void OnInit()
    {
        _drums = new Node("drums", Node).Add<TouchInputController>();
        _drums.fight();
    }

    protected override void OnFrame() => m_taps.Text = $"{_drums?.mInputDataCount.MInputCount ?? 0}";
}
