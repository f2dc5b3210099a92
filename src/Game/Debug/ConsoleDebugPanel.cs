namespace Lantern.Game.Debug;

/// <summary>The line into which a developer types commands.</summary>
public class ConsoleDebugPanel : UIBaseView
{
    public const string Path = "ConsoleDebugPanel@01";

    [Bound] public TextInput inputGM = null!;

    [Op] public void OnClickSend() => ConsoleDebug.SendGMCmd(inputGM.Text);
    [Op]
    public void OnClickBench()
    {
        CloseView();
        UIManager.Instance.OpenPanel(WorkbenchPanel.Path);
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;
    protected override void OnInit() => Pointer.Selected = inputGM.Node;
}
