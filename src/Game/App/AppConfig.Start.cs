namespace Lantern.Game.App;

// Start-up. Without a content host all of it, up to the login screen, runs inside the first frame.
public partial class AppConfig
{
    public const string FirstScene = "FirstScene";

    /// <summary>Opens the first scene. The caller may change the root's settings until the next frame, which starts the game.</summary>
    public static AppConfig Open()
    {
        UIManager.MakeRoot();
        Content.Make(FirstScene);
        return Instance;
    }

    protected override void OnMade()
    {
        mInstance = this;
        Stage.Current.Surround = Content.Image("common_Common", "surround");
        camera2D ??= UIManager.Instance.UICamera;
        MakeElements();
    }

    protected override void OnFirst()
    {
        SDKTipsWindow.SetMessage("开始游戏");
        if (!isPublish) Content.Make(SDKTipsWindow.Path, UIManager.Instance.UIRoot);
        DisplayLanguage.Restore();
        UIManager.Instance.setUINonSafeArea();
        InitChannel();
        InitPlatformSDK();
        InitGame();
        InitModule();
        InitDateSDK();
        InitLogo();
        DispatchMethod.registerEvent(VERSION_CHECK, InitReManager);
        SDKManager.LoginGameServer();
    }

    public void InitChannel()
    {
        if (!isAccessPlatformSDK) return;
        channeId = SDKManager.GetSDKChannelId();
        subChannelId = SDKManager.GetSDKSubChannelId();
        if (channeId == "11") SDK_TYPE = SDKConfig.SDK_TYPE.TapTap_SDK;
        else if (channeId == "12") SDK_TYPE = SDKConfig.SDK_TYPE.HYKB_SDK;
        else isAccessPlatformSDK = false;
    }

    public void InitPlatformSDK() => SDKManager.InitSDK([]);

    public void InitGame()
    {
        Node.Survives = true;
        GlobalGuideIds.Reset();
        Node.Add<LoopListener>();
        Node.Add<GameInit>();
        Node.Add<SoundPlay>();
        Node.Add<SkillSystem>();
        Node.Add<PVEManager>();
        Node.Add<DelayFixed>();
        Node.Add<SystemTime>();
        _ = GameMusicSpace.Instance;
        var drums = GameData.pianoController = Node.Add<PianoInputController>();
        drums.Enabled = false;
    }

    public void InitModule()
    {
        ModulesManager.Instance.InitModules();
        Node.Add<SystemPages>();
    }

    public void InitDateSDK() => SDKDataManager.InitSdk();

    public void InitLogo()
    {
        SDKTipsWindow.SetMessage("Add开始界面");
        DispatchMethod.dispatchEvent(AppEvents.STARTING_LOGO_ADD);
    }

    /// <summary>Starts the content check, once.</summary>
    public void InitReManager(object? _)
    {
        if (LoadManager.Exists && LoadManager.getInstance._loadSave != null) return;
        var manager = LoadManager.Exists ? LoadManager.getInstance : Node.Add<LoadManager>();
        manager.loadVersion(Complete);
    }

    /// <summary>The content check is done: starts the world, the connection, scripts and skills, and opens the login screen.</summary>
    public void Complete(List<LoadVo>? _)
    {
        // Templates name their pictures and parts directly, so every downloaded bundle must be open before the first template is made.
        var downloaded = LoadManager.getInstance._loadSave!.resources.Values.Where(record => record.IsDownloadedBundle);
        ResourcesManager.LoadOrAddPath([.. LoadManager.SharedBundles.Union(downloaded.Select(record => record.id))]);
        Node.Add<GamePerfabConfig>();
        EntityData.creat();
        Lifetimes.Begin();
        GameData.gameSystem = Node.Add<GameSystem>();
        Node.Add<SceneManager>();
        Node.Add<SceneSystem>();
        Node.Add<SocketClient>();
        Node.Add<EntityFactory>();
        Node.Add<ScriptSystem>();
        Node.Add<SkillManager>();
        DispatchMethod.dispatchEvent(AppEvents.LOGIN_MODEL_ADD);
        if (isTestPanle) TestPanel.Open();
        Node.Named("GameMusic")?.Survives = true;
        LoopListener.KeepPresent();
    }
}
