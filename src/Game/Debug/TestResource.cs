/*
 * Offers a developer separate trials: making a screen through ResourcesManager or from the
 * built-in resources, a delayed log line, and the file dialogs of Windows. A screen that was made
 * is destroyed at once, since only the success counts. Results appear in the labels, or for the
 * delayed line in the log and a tip.
 */
namespace Lantern.Game.Debug;

/// <summary>Shows how far a screen gets when it is loaded through the loader, and from the built-in resources.</summary>
public class TestResource : UIBaseView
{
    public const string Template = "TestResource@01";

    private const string Group = "测试资源", Loaded = "LoginAnnouncement@01";

    [Bound] public Label m_text = null!, m_text2 = null!, m_path = null!;

    /// <summary>The dialogs that only Windows has.</summary>
    [Bound] public Node m_dialogs = null!;

    [Op]
    public void BntLoadResource()
    {
        // Each text names the failure of the step that follows and is replaced only once that step
        // is past. If AddResources throws or Load2 gives null, the label is left showing how far
        // the loading came.
        m_text.Text = DisplayLanguage.Pick("资源加载不成功", "Not loaded");
        ResourcesManager.AddResources(Group, Loaded);
        m_text.Text = DisplayLanguage.Pick("资源加载成功  + 创建不成功", "Loaded, but not made");
        if (ResourcesManager.Load2(Group, Loaded) is not { } screen) return;
        screen.Destroy();
        m_text.Text = DisplayLanguage.Pick("资源加载成功  + 创建成功", "Loaded and made");
    }

    [Op]
    public void BntLoadResource2()
    {
        var screen = ResourcesManager.LoadBuiltIn(Loaded);
        m_text2.Text = screen == null
            ? DisplayLanguage.Pick("Resource资源没有加载成功", "Not built in")
            : DisplayLanguage.Pick("Resource资源加载已成功", "Built in, and made");
        screen?.Destroy();
    }

    /// <summary>Writes to the log after five seconds.</summary>
    [Op] public void BntTestdealy() => Later(BntDeLog, 5);

    /// <summary>
    /// A null from the dialog empties the label, so an earlier path does not remain.
    /// </summary>
    [Op] public void OnFile() => m_path.Text = DllOpenFileDialog.ChooseFile("Lantern Shadow", isNew: false) ?? "";
    [Op] public void OnNewFile() => m_path.Text = DllOpenFileDialog.ChooseFile("Lantern Shadow", isNew: true) ?? "";
    [Op] public void OnFolder() => m_path.Text = DllOpenFileDialog.ChooseFolder("Lantern Shadow") ?? "";
    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;

    protected override void OnInit() => m_dialogs.Shown = OperatingSystem.IsWindows();

    private static void BntDeLog()
    {
        Log.Write(Log.Plain, "TestResource: five seconds are over");
        DisplayLanguage.Tip("写好了", "Logged.");
    }
}
