namespace Lantern.Game.App;

/// <summary>The page shown while the content is checked.</summary>
public class StartLogoView : Component
{
    [Bound] public Node? m_LoginSDK, nodeWaiting, nodeFailure;
    [Bound] public Label? m_Version, m_NoFbLoginLabel, m_FbLoginLabel;

    public bool isButton = true;

    protected override void OnMade() => Node.Put(UIManager.Instance.UIRoot);

    protected override void OnFirst()
    {
        m_Version?.Text = DisplayLanguage.Pick("版本", "Version") + AppConfig.Instance.Version;
        m_NoFbLoginLabel?.Text = DisplayLanguage.Pick("无sdk登录", "Login");
        m_FbLoginLabel?.Text = DisplayLanguage.Pick("sdk 登录", "Fb Login");
        m_LoginSDK?.Shown = AppConfig.Instance.isAccessPlatformSDK && isButton;
    }

    /// <summary>The game cannot start: this page stays, and says so.</summary>
    public void ShowFailure()
    {
        nodeWaiting?.Shown = false;
        nodeFailure?.Shown = true;
    }

    [Op]
    public void PassLoginSDK()
    {
        AppConfig.Instance.isAccessPlatformSDK = false;
        SDKManager.LoginGameServer();
    }

    [Op] public void LoginSDK() => SDKManager.Login();
}
