namespace Lantern.Game.BattleUi;

/// <summary>The screen before a level: its foes, stars and rewards, the line-up to arrange, and the start button.</summary>
public partial class BattleConfig : UIBaseView
{
    private const float HaltSeconds = 5, KeyRest = 1, JustBefore = 3;
    private const int TooManyText = 170037, StaminaView = 10;

    private static readonly string[] RefreshEvents =
    [
        SoulMasterEvents.CC_GO_INTO_BATTLE, SoulMasterEvents.CC_SOUL_MASTER_INTO, SoulMasterEvents.CC_WEAPON_SOUL_SYNC_DATA,
        SoulMasterEvents.CC_STAR_UP,
        PartnersEvents.CC_SWITCH_BUILD_OVER, PartnersEvents.CC_LEVEL_UP_RESONANCE_SLOT, EquipmentEvents.CC_EQUIP_INSTALL,
        UIConfig.SoulMasterPanel, ArmyEvents.Update_BattleQueueData,
    ];

    [Bound] public Label titleLabel = null!, costLabel = null!, staminaLabel = null!,
        timeLabel = null!, timeCaption = null!, lessonLabel = null!;
    [Bound] public Label dropsLabel = null!;
    [Bound] public Picture configBg = null!;
    [Bound] public Grid enemys = null!, drops = null!;
    [Bound] public List<StarGoal> goals = [];

    /// <summary>Leads players who have got used to the keys to the page with the two drums.</summary>
    [Bound] public Node btnTwoDrums = null!;

    private LevelDBNode _dbnode = null!;
    private bool _isStarting, _isOver;
    private float _openedAt;

    private static PlayerEntity? Player => RoleManager.Instance.entity as PlayerEntity;

    public override bool CoversTheCity => true;

    [Op]
    public void OnStartBattle()
    {
        // The page before may have closed by itself just as the player pressed a key for it; that key must not start the battle.
        if (Keys.Down("Return") && Now.Real < _openedAt + KeyRest && _openedAt < VictoryAward.PassedAt + JustBefore) return;
        if (_battleConfigInfo == null
            && !SoulMasterVo.Instance.mainSkills.Exists(slot => slot is { sourceType: SoulMasterSkillSourceType.Partner, UUID: not "" }))
        {
            DisplayLanguage.Tip("一个人敲不成戏，先请一位伙伴上场。", "Nobody plays alone. Drag a friend into the line-up.");
            return;
        }
        if (_battleConfigInfo == null && IsTooMany(_dbnode)) Tips.CreateTipsText(this.GetText(TooManyText));
        else if (RoleManager.Instance.GetPower() < _dbnode.cost) OfferStamina();
        else if (!_isStarting) TurningView.TellOnce(LevelSelectModelVo.Instance.getCurrentLevelId(), Begin);
    }

    // If the request went out, the server would refuse it, and the player would be back in the city without this page.
    private void OfferStamina()
    {
        var army = BattleQueueVo.Instance;
        (army.ResetPowerPathType, army.EnterCurentLevelEnerger) = (OpenEnergShopType.SelectLevelPanel, _dbnode.cost);
        ModulesManager.Instance.CommonOpenView(StaminaView);
    }

    [Op] public override void OnClose() => Close(isStar: true);

    [Op]
    public void OnClickLinks()
    {
        if (!LockFunction.Instance.IsLock(ModuleType.SoulMasterModule, tips: true))
            UIManager.Instance.OpenPanel(UIConfig.SoulMasterPanel, true);
    }

    [Op] public void OpenBattlePreUI01() => UIManager.Instance.OpenPanel(UIConfig.BattlePreUI01, _dbnode);

    [Op]
    public void OnTwoDrums() =>
        UIManager.Instance.Open<UIBaseView>(NoviceTips.Template, NoviceTips.WithTwoDrums)?.onDestory += _ =>
        {
            if (Node.Alive()) OfferTwoDrums();
        };

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattleQueueView;

    protected override void RegistEvent()
    {
        foreach (var name in RefreshEvents) Listen(name, RefreshBattleBill);
        Listen(PropIDType.PLAYER_POWER, ShowStamina);

        // At the end of the bench the arrow leads back.
        benchRow.Rested.Add(row => moreOnTheBench.Scale = new Vector3(row.HasMore ? 1 : -1, 1, 1));
    }

    // The city gets its buttons back also when something else closes the page.
    protected override void RemoveEvent()
    {
        if (!_isOver) DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, false);
    }

    protected override void OnInit()
    {
        _openedAt = Now.Real;
        Stage.Current.KeepPicture();                    // the city's buttons make way at once, the page is whole a little later
        DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, true);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_Hide_Interface, false);
        if (LevelSelectModelVo.Instance.GetCurrentLevelDBNode() is not { } level)
        {
            OnClose();
            return;
        }
        _dbnode = level;
        _battleConfigInfo = BattleConfigInfo.Of(level);
        _rowBefore = Seated;
        DispatchMethod.dispatchEvent(MainCityEvents.CC_StartPreLevelGuide, level.id);
        Run(Fill());
    }

    // All at once would take too long for one frame.
    private IEnumerator<Rest> Fill()
    {
        var page = Node.Get<Panel>()!;
        page.IsBeingFilled = true;
        RefreshBaseUI();
        OfferTwoDrums();
        yield return Rest.Frame;
        LineUpCard.RefreshMonster(enemys, _dbnode, standing: true);
        if (_battleConfigInfo == null) BattleQueueVo.Instance.CS_GetBattleQueueData();
        yield return Rest.Frame;
        if (_battleConfigInfo != null) ShowLentLineUp(_battleConfigInfo);
        else if (FillNewPlaces(_dbnode) || !_hasRow)           // else the server's answer was quicker
        {
            RefreshRow();
            yield return Rest.Frame;
            RefreshBench();
        }
        yield return Rest.Frame;
        page.IsBeingFilled = false;
    }

    // Opened right after a victory (with "true"), the page may be there before the city is loaded.
    private bool IsCityOnItsWay => _data is true && SceneManager.curScene is not { IsCity: true, isLoadFinish: true };

    private void Begin()
    {
        _isStarting = true;
        if (IsCityOnItsWay) Run(StartInTheCity());
        else Start();
    }

    private IEnumerator<Rest> StartInTheCity()
    {
        yield return Rest.Until(() => !IsCityOnItsWay);
        Start();
    }

    private void Start()
    {
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_LineUpStarts);
        EnterLevel(_dbnode.id);
        Close(isStar: false);
    }

    /// <summary>The level lets in no further unit.</summary>
    public bool IsFull => RoomLeft(_dbnode) <= 0;

    /// <summary>Whether the line-up has more units than the level lets in.</summary>
    public static bool IsTooMany(LevelDBNode level) => RoomLeft(level) < 0;

    /// <summary>Whether a unit on the bench could fill an empty slot, in a level or, without one, against another army.</summary>
    public static bool HasFreePlace(LevelDBNode? level) => !(RoomLeft(level) <= 0)
        && SoulMasterVo.Instance is var build && build.GetEmptyPartnerSkillSlotID(isMainSkill: true) != 0
        && build.OnTheBench.Count > 0;

    /// <summary>How many more units a level lets in; null if it has no limit.</summary>
    public static int? RoomLeft(LevelDBNode? level) => level?.m_limitTeam is { isLimitPeople: true, LimitPeople: var most }
        ? most - SoulMasterVo.Instance.mainSkills.Count(slot => FightCardVo.InSlot(slot) != null) : null;

    /// <summary>Stores the line-up and asks for a level of the current chapter.</summary>
    public static void EnterLevel(int levelId) => EnterLevel(levelId,
        () => RoleManager.Request(BattleUiEvents.CS_EnterCopy, levelId, LevelSelectModelVo.Instance.getCurChapterId()));

    /// <summary>The opening battle, whose army is given.</summary>
    public static void EnterFirstLevel()
    {
        const int First = 1001;
        LevelSelectModelVo.Instance.setCurChapterId(ConfigManager.Instance.getLevelByDBNode(First)!.chapterId);
        LevelSelectModelVo.Instance.setCurLevelId(First);
        EnterLevel(First, () => DispatchMethod.dispatchEvent(StageEvents.CS_EnterFirstCopy));
    }

    private static void EnterLevel(int levelId, Action ask)
    {
        SoulMasterVo.Instance.SyncToServer();
        CombatStatisticsVo.Instance.ClearCombatStatisticData();
        FightManager.getInstance.destoryFight(levelId);
        FightManager.getInstance.createFight(levelId);
        PVEObjectsManager.Instance.isPassThisPVE = false;
        ask();
        Player?._roleBaseAI?.setCanMove(false, HaltSeconds);
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
    }

    private void OfferTwoDrums()
    {
        btnTwoDrums.Shown = PianoInputVo.OneButton && !LockFunction.Instance.IsLock("TwoDrumsNews")
            && GuideIds.getGuideIDs((int)GuideOccasion.TwoDrums) >= 0;
        if (btnTwoDrums.Shown) GuideObserveUtils.StartOnce(GuideOccasion.DrumsNews);
    }

    private void RefreshBaseUI()
    {
        var record = LevelSelectModelVo.Instance.GetChapterInfoById(_dbnode.chapterId)?.GetLevelDataByLevelId(_dbnode.id);
        LevelTexts.ShowTitle(titleLabel, _dbnode);
        DrumAdvice.Show(lessonLabel, _dbnode);
        configBg.Name = _dbnode.BgPath == "" ? "BG_Day@01" : _dbnode.BgPath;
        StarGoal.Show(goals, _dbnode, TrialManager.Instance.InBattle is { } floor ? floor.stars.Contains
            : kind => record?.levelStarMap.ContainsKey(kind) == true);
        MakeSoon(() => LevelDrops.Show(drops, _dbnode, room: 308));
        if (LevelTexts.IsWon(_dbnode)) dropsLabel.Text = DisplayLanguage.Pick("再胜奖励", "Every win");
        ShowStamina(null);
        timeLabel.Text = CommonFunction.ShortTime(_dbnode.limitTime);
        if (_dbnode.modeList.ContainsKey((int)PveWinType.WinTime)) timeCaption.Text = DisplayLanguage.Pick("要撑", "Hold out");
    }

    private void ShowStamina(object? _)
    {
        var role = RoleManager.Instance;
        costLabel.Text = Till.Price(_dbnode.cost, role.GetPower() >= _dbnode.cost);
        staminaLabel.Text = $"{role.GetPower()}/{ConfigManager.Instance.GetPlayerDBNode(role.GetLevel())?.power}";
    }

    private void Close(bool isStar)
    {
        _isOver = true;
        Player?._roleBaseAI?.setCanMove(true, -1);
        Node.Destroy();
        DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, false);
        CombatStatisticsVo.Instance.ClearCombatStatisticData();
        SoulMasterVo.Instance.SyncToServer();
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_Hide_Interface, isStar);
    }
}
