namespace Lantern.Game.Debug;

/// <summary>The widgets of the builders' bench, a page for each kind, with each widget at work.</summary>
public class WidgetsPanel : UIBaseView
{
    public const string Path = "WidgetsPanel@01";

    [Bound] public Node m_page = null!;

    [Op] public override void OnClose() => CloseView();

    /// <summary>Makes the page anew, so that all of it plays from the start.</summary>
    [Op]
    public void OnPage(string template)
    {
        foreach (var old in m_page.Children) old.Destroy();
        ResourcesManager.Load(template)?.Put(m_page);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;

    protected override void OnInit() => OnPage("WidgetMotions@01");
}
