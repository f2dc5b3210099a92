namespace Lantern.Game.Features.MainCity;

/// <summary>The main screen, which lies over the city: its bars, its tabs and the doors to all features.</summary>
public partial class MainViewButton : UIBaseView
{
    private const float TickSeconds = 0.2f;
    private const int LastDevelopmentServer = 19999, HomeTourSlot = 2, DiscoveryDoor = 53, FairsDoor = 202;
    private const string ConsoleEntry = "ConsoleDebugEntryPanel@01";

    private const int MostDoorsInARow = 10;

    /// <summary>Where the chest's hint stands, beside the button that starts a fight.</summary>
    private static readonly Vector3 AboveChest = new(28, 88, 0);

    private static readonly Vector2 TrayMargin = new(96, 22);

    [Bound] public Node advantureTrans = null!, openNavigation = null!, Unfold = null!, fold = null!;
    [Bound] public Picture tray = null!;
    [Bound] public Grid sideDoors = null!, trayDoors = null!;

    [Bound] public Node? btnJoinQQGroup;

    public override bool IsOverlay => true;

    /// <summary>The mark on the discovery's door while a party is away.</summary>
    public Node? Lock;

    /// <summary>The template of the current tab's screen.</summary>
    public string _currentPanel = UIConfig.MainView;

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

    /// <summary>A tap on the card with a land's progress opens the map of that land.</summary>
    [Op]
    public void OnClickProgress()
    {
        var next = Campaign.GetNextToPlay();
        Campaign.OpenMap(next.chapterId == ChapterInSight ? next.levelId : Campaign.getMaxLevelId(),
            LevelSelectModelVo.PageType.ChapterPage);
    }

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
            DisplayLanguage.Tip("暂无公告。", "No announcements yet.");
        }
    }

    /// <summary>Explains the chest of idle rewards in a hint above it, as soon as no tutorial is playing.</summary>
    [Op] public void Ontips() => Run(TellOfTheChest());

    private IEnumerator<Rest> TellOfTheChest()
    {
        while (true)
        {
            yield return Rest.Seconds(1);                       // what has just been unlocked may start a tutorial
            yield return Rest.Until(() => !GuideVo.IsAnyPlaying && UIManager.Instance.IsTopBelowGuide(UIBaseType.MainView));
            if (Node.Below<AdventureEntry>() is not [var chest] || ResourcesManager.Load(TipsHangUp.ITEM_PATH) is not { } hint) yield break;
            hint.Put(chest.Node);
            hint.Position = AboveChest;
            yield return Rest.Until(() => !hint.Alive() || GuideVo.IsAnyPlaying);
            if (!hint.Alive()) yield break;
            hint.Destroy();                                     // it would lie under the tutorial, so it comes again after that
        }
    }

    [Op] public void OnClickJoinQQGroup() => Device.OpenLink(AppConfig.Instance.groupAddress);

    /// <summary>Gives the level up and goes home, unless the tutorial still holds a new player.</summary>
    [Op]
    public void OnBack()
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_in_out");
        var isHeld = RoleManager.Instance.GetLevel() <= 1 && GlobalGuideIds.List[HomeTourSlot] is not (0 or 1);
        if (isHeld && AppConfig.Instance.isPublish) return;
        BattleUIPause.GiveUp();
    }

    /// <summary>A jump from elsewhere to a tab. It clears the screens above, also when that tab is the current one.</summary>
    public void SetCurrentPanel(object? tab)
    {
        if (tab is string screen && !IsTabLocked(screen)) OpenTab(screen);
        else SetMainUIShow();
    }

    public void CloseOtherPanel() => 
        UIManager.Instance.CloseAll(screen => !screen.StaysBehind && screen != UIManager.Instance.GetPanel(_currentPanel));

    protected override void OnAwake()
    {
        base.OnAwake();
        (m_UIBaseType, m_UIOperateType) = (UIBaseType.MainView, UIOperateType.NoBoxCollider);
        foreach (var door in Tables.All<DoorDBNode>())
        {
            if (door.place == "left") Stand(door, "CityEntry@01", sideDoors);
            else if (door.place == "tray") Stand(door, "CityDisc@01", trayDoors);
        }
        _entries = Node.Below<CityEntry>(hidden: true);
        sevenDayTrans = _entries.Find(entry => entry.View == FairsDoor);
        Lock = _entries.Find(entry => entry.View == DiscoveryDoor)?.Node.Find("away");
        _joystickHome = HandleUI?.Position ?? default;
    }

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers()) Listen(name, handler);
    }

    protected override void OnInit()
    {
        LocalDateManager.GetGlobalGuideIDs(GlobalGuideIds.Name);
        DispatchMethod.dispatchEvent(EconomyEvents.CS_ACHIEVEMENT_INFO);
        GodTreeModule.getBuffList();
        if (Content.Has(ConsoleEntry) && LoginPanel.loginServerInfo.serverId <= LastDevelopmentServer)
        {
            UIManager.Instance.OpenPanel(ConsoleEntry);
        }
        btnJoinQQGroup?.Shown = AppConfig.Instance.groupAddress != "";
        OnCityEntered(null);
    }

    protected override void OnFrame()
    {
        // A tab's screen may close itself.
        if (!IsOnCityTab && UIManager.Instance.GetPanel(_currentPanel) == null)
        {
            _currentPanel = UIConfig.MainView;
            SetMainUIShow();
        }
        page.Shown = !isFighting && SceneManager.curScene is MainSceneModel;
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
        (SocialEvents.CC_OpenPerson, OnOpenPerson),
        (WorldEvents.CC_ActiveLevelProgress, SetActiveLevelProgress),
        (MainCityEvents.CC_TriggerFightUI, OnTriggerFightUI),
        (BattleUiEvents.CC_ReStartFight, onReStartFight),
        (UiEvents.CC_ChangeToggleUI, SetCurrentPanel),
        (UiEvents.CC_OpenSoulMaster, OnOpenSoulMaster),
        (CampaignEvents.CC_CloseMiniMap, _ => OnClickCloseNavigation()),
        (WorldEvents.CC_MoveTo, _ => OnClickCloseNavigation()),
    ];

    private static void Stand(DoorDBNode door, string template, Grid grid) => Content.Use(template, grid.Node,
        ("name", door.name, null), ("icon", door.icon, null), ("text", door.chinese, door.english), ("view", $"{door.id}", null),
        ("badge", door.badge == "" ? nameof(RedPointType.None) : door.badge, null));

    private void OnCityEntered(object? _)
    {
        isFighting = UIManager.Instance.HasView(UIBaseType.BattleQueueView);
        startTriggerFight(null);
        SetActiveLevelProgress(null);
        SetMainUIShow();
        TickInterval();
    }

    private void TickInterval()
    {
        _tickTime = TickSeconds;
        if (!_fightsAgain && !LoadingView.isShow && UIManager.Instance.isOnlyMainView) BattleConfig.CallBackTheResting();
        OnActivityUpdate();
        _entries.ForEach(entry => entry.Refresh());
        FitTray();
        if (isNewChapter) SetActiveLevelProgress(null);
        UpdateProgress();
        ShowCampaignGoal();
        UIChange();
        JudgeActiveSystemAnimator();
    }

    /// <summary>Arranges the open doors of the fold-out in even rows, and fits the board behind them.</summary>
    private void FitTray()
    {
        var doors = trayDoors.Node.Children.Count(door => door.Shown);
        openNavigation.Shown = doors > 0;
        var rows = Math.Max((doors + MostDoorsInARow - 1) / MostDoorsInARow, 1);
        var perRow = (doors + rows - 1) / rows;
        if (trayDoors.PerLine != perRow && perRow > 0)
        {
            trayDoors.PerLine = perRow;
            trayDoors.LayOut();
        }
        tray.Width = TrayMargin.X + Math.Min(doors, trayDoors.PerLine) * MathF.Abs(trayDoors.Cell.X);
        tray.Height = TrayMargin.Y + MathF.Ceiling((float)doors / trayDoors.PerLine) * trayDoors.Cell.Y;

        // A tap between two doors must not reach the map behind.
        var (board, touch) = (tray.Bounds, tray.Node.Get<Box>()!);
        (touch.Centre, touch.Size) = (new Vector3(board.X, board.Y, 0), new Vector3(board.Width, board.Height, 0));
    }

    private void UIChange()
    {
        Lock?.Shown = HangUpModeleVo.Instance.IsDisConvey;
        if (Campaign.getCurrentLevelId() == lastLevel) return;
        lastLevel = Campaign.getCurrentLevelId();
        onLevelChange();
    }

    private static void onLevelChange()
    {
        GodTreeModule.getBuffList();
        DispatchMethod.dispatchEvent(MainCityEvents.CC_Level_Change);
    }

    private void SelectTab(string screen)
    {
        if (screen != _currentPanel && !IsTabLocked(screen)) OpenTab(screen);
    }

    private void OpenTab(string screen)
    {
        _currentPanel = screen;
        CloseOtherPanel();
        if (screen != UIConfig.MainView && Content.Has(screen))
        {
            Stage.Current.KeepPicture();                // some buttons vanish at once, but the page is complete only a little later
            UIManager.Instance.OpenPanel(screen);
        }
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
