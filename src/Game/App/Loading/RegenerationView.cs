namespace Lantern.Game.App;

/// <summary>The page of the content update: asks, then shows the progress; or says that a newer program is needed.</summary>
public class RegenerationView : UIBaseView
{
    [Bound] public Node m_regeneraPage = null!, m_progressBar = null!, nodeForceUpdate = null!, btnGotoForceUpdate = null!;
    [Bound] public Slider m_progress = null!;
    [Bound] public Label m_loadingPercent = null!, m_totalSize = null!, labelSpeed = null!;

    private float? _downloadStartTime;
    private float _downloadSpeed;                   // megabytes a second; 0 until known

    private static float Size => MainModelVo.Instance.regenerationSize;

    public static string GetSizeStr(float megabytes) => megabytes >= 1 ? $"{megabytes:0.00}MB" : $"{megabytes * 1024:0.00}KB";

    protected override void RegistEvent()
    {
        Listen(AppEvents.LOGIN_MODEL_ADD, OnLoginPanelAdd);
        Listen(AppEvents.REGENERA_UPDATE_PROGRESS, UpdateProgressValue);
    }

    protected override void OnInit()
    {
        SetTotalSize();
        nodeForceUpdate.Shown = Size < 0;
        btnGotoForceUpdate.Shown = AppConfig.Instance.gotoAddress != "";
        m_regeneraPage.Shown = Size >= 0;
        m_progressBar.Shown = false;
    }

    public void SetTotalSize() => m_totalSize.Text =
        string.Format(DisplayLanguage.Pick("有新的补丁需要更新，共需使用{0}流量", "New content is ready. The download is {0}."), GetSizeStr(Size));

    [Op]
    public void OnClickRegenera()
    {
        m_regeneraPage.Shown = false;
        m_progressBar.Shown = true;
        DispatchMethod.dispatchEvent(AppEvents.REGENERA_START);
    }

    [Op] public void OnClickQuitGame() => Device.Quit();
    [Op] public void OnClickForceUpdate() => Device.OpenLink(AppConfig.Instance.gotoAddress);

    public void UpdateProgressValue(object? payload)
    {
        var downloaded = Convert.ToSingle(payload);
        m_progress.Value = downloaded / Size;
        var form = DisplayLanguage.Pick("下载游戏资源：{0:0.00}%（{1}/{2}）", "Downloading: {0:0.00}% ({1}/{2})");
        m_loadingPercent.Text = string.Format(form, downloaded / Size * 100, GetSizeStr(downloaded), GetSizeStr(Size));
        var seconds = Now.Real - (_downloadStartTime ??= Now.Real);
        _downloadSpeed = seconds > 0 ? downloaded / seconds : 0;
        labelSpeed.Text = _downloadSpeed > 0 ? GetSizeStr(_downloadSpeed) + "/S" : "";
    }

    public void OnLoginPanelAdd(object? _) => CloseView();
}
