using System.Net;

namespace Lantern.Game.App;

/// <summary>The application root: build flags and endpoints, the order of start-up, and the frame step of map and modules.</summary>
public partial class AppConfig : Component
{
    public enum LanguageType { Chinese, English }

    public const string VERSION_CHECK = "VERSION_CHECK";

    public static AppConfig? mInstance;
    /// <summary>The game has returned to the login screen, and no account has signed in since.</summary>
    [Lasts(One.Run, "says that the login page has been left before")] public static bool isSDKRelogin;

    public bool isTestPanle, isPublish, isGM, isAccessPlatformSDK, isArea;
    public bool isAbleRecharge = true, isDateEye = true, DownLoadingVideo = true;
    public bool isLocalMyView, IsTerminalSave, IsUseAbInsideResources, isTotalUpdate, isPartUpdate = true;
    /// <summary>Test switches: no unit of a level loses health; no enemy falls.</summary>
    public bool RoleNotDie, MonsterNotDie;

    /// <summary>Root of every downloaded file, ending in "/".</summary>
    public string mWebRootPath = "";
    public string questionPath = "", UploadAddress = "", gotoAddress = "";
    /// <summary>Web address of the players' group; without one the city has no button for it.</summary>
    public string groupAddress = "";

    /// <summary>Web address of the game's public page, linked from the profile; without one the link is hidden.</summary>
    public string publicPage = "";
    public string crashReportAppIdAndroid = "", crashReportAppIdOther = "";
    public string analyticsAppId = "", analyticsCollector = "";
    /// <summary>Where the home server listens in this run; it replaces the address in that server's table row.</summary>
    public IPEndPoint? homeServer;
    /// <summary>The server's name when <see cref="homeServer"/> is not our own, so that it does not pass for the home stage.</summary>
    public string? homeServerName;
    /// <summary>The server at that address, when it runs inside this program.</summary>
    public HomeStage? homeStage;

    public bool isDebugModle { get => MyDebug.Enabled; set => MyDebug.Enabled = value; }
    public string Version { get => DispatchMethod.Version; set => DispatchMethod.Version = value; }

    public SDKConfig.SDK_TYPE SDK_TYPE = SDKConfig.SDK_TYPE.UC_SDK;
    public string channeId = "0", subChannelId = "0";
    [Lasts(One.Run, "a setting")] public LanguageType m_language;

    public Camera? camera2D, camera3D;
    public Node? roleMainSpace, roleMainEffectSpace, tips;
    public float topSafeSize, bottomSafeSize;
    /// <summary>The player's own entity has entered the map.</summary>
    public bool mBPlayerLoaded;

    private float _topSafeSize, _bottomSafeSize;
    private Node? _elements;

    /// <summary>The root; until the first scene has made it, an inactive one that holds the defaults.</summary>
    public static AppConfig Instance => mInstance ??= new AppConfig { isDateEye = false };

    /// <summary>The margin that the player chose, or -1 for the one the platform reports.</summary>
    public static int CustomSafeArea
    {
        get => Prefs.Int("CustomSafeArea", -1);
        set => Prefs.Set("CustomSafeArea", value);
    }

    public float finalTopSafeArea => CustomSafeArea == -1 ? topSafeSize : CustomSafeArea;
    public float finalBottomSafeSize => CustomSafeArea == -1 ? bottomSafeSize : CustomSafeArea;

    /// <summary>The leader of the present battle stage.</summary>
    public RoleBaseAI? leader { get; set; }

    /// <summary>The parent of battle widgets and life bars, under the interface root.</summary>
    public Node mElements => _elements.Alive() ? _elements : MakeElements();

    public float getNowScreenWidthINOtherSpace => SpanInElements(GameData.ScreenSize.X);
    public float getNowScreenHeightINOtherSpace => SpanInElements(GameData.ScreenSize.Y);

    public int ChangeFontSizeByLanguage(int size) =>
        size > 24 && m_language == LanguageType.English ? (int)MathF.Round(size * 0.8f) : size;

    protected override void OnFrame()
    {
        if (topSafeSize != _topSafeSize || bottomSafeSize != _bottomSafeSize)
        {
            (_topSafeSize, _bottomSafeSize) = (topSafeSize, bottomSafeSize);
            UIManager.Instance.setUINonSafeArea();
        }
        SceneManager.curScene?.Update();
        ModulesManager.Instance.update();
    }

    /// <summary>Returns the game to its state before the login.</summary>
    public void RevertGame()
    {
        mBPlayerLoaded = false;
        isSDKRelogin = true;
        GameData.pianoController?.Enabled = false;
        SceneManager.getInstance()?.closeAllScene();
        EntityManager.getInstance().clearAllEntityData();
        ModulesManager.Instance.Revert();
        Lifetimes.End(One.Login);
    }

    protected override void OnGone()
    {
        SDKDataManager.ExitDataSdk();
        LocalDateManager.Save();
    }

    private Node MakeElements() => _elements = new Node("Elements", UIManager.Instance.UIRoot) { Layer = GameData.mLayerUI };

    private float SpanInElements(float length)
    {
        if (camera2D == null) return 0;
        var from = mElements.FromWorld(camera2D.ToWorld(Vector3.Zero));
        var to = mElements.FromWorld(camera2D.ToWorld(new Vector3(length, 0, 0)));
        return MathF.Abs(to.X - from.X);
    }
}
