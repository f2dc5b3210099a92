namespace Lantern.Game.Features.MainCity;

/// <summary>The main screen, which lies over the city: its bars, its tabs and the doors to all features.</summary>
public partial class MainViewButton : UIBaseView
{
    private const float TickSeconds = 0.2f;
    private const int LastDevelopmentServer = 19999;
    private const string ConsoleEntry = "ConsoleDebugEntryPanel@01";

    /// <summary>The screens that a change of tabs leaves open.</summary>
    private static readonly string[] KeptScreens =
        [ConsoleEntry, UIConfig.BattleResultView, UIConfig.BattlePause, UIConfig.TrialPanel, UIConfig.TrialDetailsPanel];

    /// <summary>All that is seen; the screen itself lives on through battles.</summary>
    [Bound] public Node page = null!;
    [Bound] public Node? TopLeftUI, TopRightUI, LeftUI, RightUI, BottomUI, HandleUI, HandleBtnCenter, mapUI, monsterTipsUI;
    [Bound] public Node advantureTrans = null!, openNavigation = null!, Unfold = null!, fold = null!;

    /// <summary>The names beside the tabs, which make way for a tab's screen.</summary>
    [Bound] public List<Node> tabNames = [];
    [Bound] public Picture? textureMapBG;
    [Bound] public LevelProgress? cs_LevelProgress;

    /// <summary>The template of the current tab's screen.</summary>
    public string _currentPanel = UIConfig.MainView;
    public bool isFighting;
    public int lastLevel;

    private List<CityEntry> _entries = [];
    private Vector3 _joystickHome;
    private float _tickTime;

    [Op] public void OnClickAdvanture() => SelectTab(UIConfig.MainView);
    [Op] public void OnClickRole() => SelectTab(UIConfig.CharacterPanel);
    [Op] public void OnClickBag() => SelectTab(UIConfig.BagView);
    [Op] public void OnClickPickCard() => SelectTab(UIConfig.PickCardPanel);
    [Op] public void OnClickPartner() => SelectTab(UIConfig.PartnerListPanel);

    [Op] public void OnClickOpenNavigation() => (Unfold.Shown, fold.Shown) = (true, false);
    [Op] public void OnClickCloseNavigation() => (Unfold.Shown, fold.Shown) = (false, true);

    [Op] public void clickTree() => GodTreeModule.showSkillTree();
    [Op] public void OnPersonal() => UIManager.Instance.OpenPanel(UIConfig.GameSettignsPanel);

    [Op]
    public void OnClickNotice()
    {
        if (BusinessVo.Instance.GetNoticeInfoByType(BusinessVo.AnnouncementType.LoginAnnouncement).Count > 0)
        {
            UIManager.Instance.OpenPanel(UIConfig.LoginAnnouncementView);
        }
        else
        {
            DisplayLanguage.Tip("暂无公告。", "No announcement yet.");
        }
    }

    public void SetCurrentPanel(object? tab)
    {
        if (tab is string screen) SelectTab(screen);
        SetMainUIShow();
    }

    /// <summary>Shows the bars that belong to the current tab.</summary>
    public void SetMainUIShow()
    {
        var isCity = _currentPanel == UIConfig.MainView;
        page.Shown = !isFighting && SceneManager.Current is MainSceneModel;
        Active.AllSetActive(_currentPanel != UIConfig.PickCardPanel, TopRightUI);
        Active.AllSetActive(isCity, [TopLeftUI, LeftUI, RightUI, monsterTipsUI, HandleUI, mapUI, .. tabNames]);
        advantureTrans.Shown = !isCity;
        TriggerFightBtn?.Scale = isCity ? Vector3.One : Vector3.Zero;
    }

    public void CloseOtherPanel() => UIManager.Instance.RemoveAllPanel([_currentPanel, .. KeptScreens]);

    /// <summary>A battle screen has opened (true) or closed.</summary>
    public void OnEnterCopy(object? inBattle)
    {
        isFighting = inBattle is true;
        if (!isFighting)
        {
            OnClickAdvanture();
            DispatchMethod.dispatchEvent(BattleUiEvents.CC_Hide_Interface, true);
        }
        SetMainUIShow();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        (m_UIBaseType, m_UIOperateType) = (UIBaseType.MainView, UIOperateType.NoBoxCollider);
        _entries = Node.Below<CityEntry>(hidden: true);
        _joystickHome = HandleUI?.Position ?? default;
    }

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers()) DispatchMethod.registerEvent(name, handler);
    }

    protected override void RemoveEvent()
    {
        foreach (var (name, handler) in Handlers()) DispatchMethod.removeEvent(name, handler);
    }

    protected override void OnInit()
    {
        LocalDateManager.GetGlobalGuideIDs(GlobalGuideIds.Name);
        DispatchMethod.dispatchEvent(EconomyEvents.CS_ACHIEVEMENT_INFO);
        if (Content.Has(ConsoleEntry) && LoginPanel.loginServerInfo.serverId <= LastDevelopmentServer)
        {
            UIManager.Instance.OpenPanel(ConsoleEntry);
        }
        OnCityEntered(null);
    }

    protected override void OnFrame()
    {
        // A tab's screen may close itself.
        if (_currentPanel != UIConfig.MainView && UIManager.Instance.GetPanel(_currentPanel) == null) _currentPanel = UIConfig.MainView;
        SetMainUIShow();
        if (!page.Shown) return;

        // The joystick follows the finger to wherever it lands, and goes home when it is lifted.
        if (HandleBtnCenter?.Get<GetCenterPos>() is { IsHeld: false }) HandleUI?.Position = _joystickHome;
        StepCountdown();
        _tickTime -= Now.RealStep;
        if (_tickTime <= 0) TickInterval();
    }

    private (string Name, MethodDelgate Handler)[] Handlers() =>
    [
        (MainCityEvents.MAIN_MODEL_FINISH, OnCityEntered),
        (WorldEvents.CC_EnterCopy, OnEnterCopy),
        (SocialEvents.CC_OpenPerson, OnEnterCopy),
        (MainCityEvents.CC_TriggerFightUI, OnTriggerFightUI),
        (BattleUiEvents.CC_ReStartFight, onReStartFight),
        (ItemsEvents.CC_ChangeToggleUI, SetCurrentPanel),
        (MainCityEvents.CC_OpenSoulMaster, OnOpenSoulMaster),
        (CampaignEvents.CC_CloseMiniMap, LoadMapCommonMask),
    ];

    private void OnCityEntered(object? _)
    {
        isFighting = false;
        OnTriggerFightUI(null);
        LoadMapCommonMask(null);
        TickInterval();
    }

    private void LoadMapCommonMask(object? _)
    {
        if (ConfigManager.Instance.GetChapterDBNode(Campaign.getCurChapterId())?.mapMask.Split('/') is [var pack, var name])
        {
            textureMapBG?.Image = Content.Image(pack, name);
        }
    }

    private void TickInterval()
    {
        _tickTime = TickSeconds;
        _entries.ForEach(entry => entry.Refresh());
        openNavigation.Shown = Unfold.Below<CityEntry>(hidden: true).Exists(entry => entry.Node.Shown);
        cs_LevelProgress?.InitLevels();
        ShowCampaignGoal();
        if (Campaign.getCurrentLevelId() == lastLevel) return;
        lastLevel = Campaign.getCurrentLevelId();
        DispatchMethod.dispatchEvent(MainCityEvents.CC_Level_Change);
    }

    private void SelectTab(string screen)
    {
        if (screen == _currentPanel || IsTabLocked(screen)) return;
        _currentPanel = screen;
        CloseOtherPanel();
        if (screen != UIConfig.MainView && Content.Has(screen)) UIManager.Instance.OpenPanel(screen);
        SetMainUIShow();
    }

    private static bool IsTabLocked(string screen) => screen switch
    {
        UIConfig.PickCardPanel => LockFunction.Instance.IsLock(ModuleType.PickCardModule, true),
        UIConfig.PartnerListPanel => LockFunction.Instance.IsLock(ModuleType.PartnerBagModule, true),
        _ => false,
    };

    private void OnOpenSoulMaster(object? _) => OnPersonal();
}
