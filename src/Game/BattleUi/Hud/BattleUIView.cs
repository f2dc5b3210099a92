namespace Lantern.Game.BattleUi;

/// <summary>The screen that lies over every battle: prepares the level, keeps its clock and cards, and leaves it.</summary>
public partial class BattleUIView : UIBaseView
{
    private const int LevelBuffType = 40;
    private const float CardStep = 143, ConsoleWidth = 770;

    /// <summary>Time stands still for a story or a guide.</summary>
    [Lasts(One.Fight)] public static bool isPauseTime;

    /// <summary>The ultimate's tap window is showing.</summary>
    [Lasts(One.Fight)] public static bool isDazhao;

    /// <summary>A quiz shows a figure. Effects that flash with the beat then follow real time.</summary>
    public static bool isEdit;

    [Lasts(One.Fight)] public static bool isAutoFight, hasDeleteObject;
    [Lasts(One.Fight)] public static int deleteCount;

    /// <summary>The player drums, not a team-mate or Yuanxiao. An ultimate is always the player's, even while Yuanxiao drums.</summary>
    public static bool HasDrums => !BattleKeyInput.LooksOn && (isDazhao || !isAutoFight);

    /// <summary>The places of the cards, by station.</summary>
    [Bound] public List<Node> enemys = [], mys = [];

    /// <summary>The place of the soul weapon's card, which has no station.</summary>
    [Bound] public Node soulWeapon = null!;

    /// <summary>The places of the passive skills.</summary>
    [Bound] public List<Node> posSkills = [];

    [Bound] public Label titleLabel = null!;
    [Bound] public StageNotes notes = null!;

    public int CurrentId, TrueCurrentId;

    /// <summary>The view has yet to announce that it is loaded.</summary>
    public bool init;

    private LevelDBNode? _dbnode;
    private int? _soulPlace;
    private bool _left;

    private static bool IsLevel => GameData.fightType == FightType.PVE;

    public override bool CoversTheCity => true;

    [Op]
    public void OnPause()
    {
        var screens = UIManager.Instance;
        if (!hasPlayBgm || (IsLevel && PVEManager.Instance.isPveGameOver) || screens.HasView(UIBaseType.BattlePause)) return;
        if (screens.HasView(UIBaseType.BattleResultView) || screens.HasView(UIBaseType.BattleResult)) return;
        if (!IsLevel && !Beat.IsPlaying) return;
        if (IsLevel) onPause(null);
        screens.OpenPanel("BattlePause@01");
    }

    [Op] public void OpenBattlePreUI01() => BattleViewUtility.OpenPanel("BattlePreUI@01", _dbnode);

    [Op] public void OnCombatStatistics() => BattleViewUtility.OpenPanel("BattleStatistical@01", null);

    /// <summary>Whether a reply tells of success: it begins with 0, or with no number.</summary>
    public static bool ReceiveMessages(List<object> reply) => !int.TryParse($"{reply.FirstOrDefault()}", out var code) || code == 0;

    public override void OnEscape() => OnPause();

    /// <summary>Leaves the level, once, however often it is asked.</summary>
    public override void OnClose()
    {
        if (_left) return;
        _left = true;
        var campaign = LevelSelectModelVo.Instance;
        var (player, level) = (RoleManager.Instance.entity, campaign.getCurrentLevelId());
        var request = new MyEventParam([player?.getUnitID() ?? 0, level, campaign.getCurChapterId(), false], "8");

        if (!Homecoming.IsCovered) DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
        FightManager.Current?.stopFight();
        FightManager.getInstance.destoryFight(level);
        PVEObjectsManager.Instance.Reset();
        DispatchMethod.dispatchEvent(BattleUiEvents.CS_LeaveCopy, request);
        DispatchMethod.dispatchEvent(BattleUiEvents.CS_LeaveCopy, request, remote: true);
        player?._roleBaseAI?.setCanMove(true, -1);
        PVEManager.Instance.isPveGameOver = false;
        dispose();
        Homecoming.Depart();
    }

    /// <summary>Takes the HUD away, with or without leaving the level.</summary>
    public void dispose()
    {
        RemoveEvent();
        hasPlayBgm = false;
        AudioManager.Instance.SetSpeed(AudioType.Sound_Skill, (int)FightSpeed.one);     // the arena has no speed button
        if (_relayedFight != null) FightManager.getInstance.destoryFight(_relayedFight.fightIdx);
        Node.Destroy();
    }

    /// <summary>Shows the cards and the time left.</summary>
    public void freshUI()
    {
        if (!IsLevel) ShowRelayedTime();
        if (!IsLevel || FightManager.Current is not { isFighting: true } fight) return;
        fight.freshUI(enemys, mys);
        ShowSoulWeapon(fight);
        ArrangeOwnCards();
        ShowTime(fight.leftTimer);
        LimitClickSpeed();
    }

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.ScreenModule;
        RhythmResult.isStart = false;
        base.OnAwake();
    }

    protected override void OnFirst()
    {
        PianoInputUI.Instance.ReSet();
        var run = PVEObjectsManager.Instance;
        (run.IsFightVictory, run.IsCombo, run.puzzleCount) = (false, true, 0);
        VictoryModuleVo.Instance.m_BattleStartTime = Now.Real;
        isAutoFight = isDazhao = isPauseTime = false;
        setTowerBlood(null);
        PrepareDrums();
        ReportStart();
        base.OnFirst();

        SpeedUpObg.Node.Shown = IsLevel;
        speedSlider.Shown = IsLevel && !LockFunction.Instance.IsLock("SpeedSlider");
        if (!IsLevel) AddRelayedPanels();
        if (GameData.CurrentScene == FightType.PVP) RoleManager.Request(BattleUiEvents.CS_GETGUIDEINFO);
        if (GameData.CurrentScene == FightType.PVE)
        {
            CurrentId = TrueCurrentId = LevelSelectModelVo.Instance.getCurrentLevelId();
            LevelSelectModelVo.Instance.m_TaskJump.Resolve(CurrentId);
        }
        ResetLevelTaskTime();
    }

    protected override void OnInit()
    {
        init = true;
        // Unlike other screens, this one lets taps through: to drops and weather on the stage.
        Node.Get<Box>()?.Enabled = false;
        _dbnode = BattleViewUtility.GetCurrentLevelDBNode();
        titleLabel.Node.Parent!.Shown = IsLevel && _dbnode != null;
        holdOut.Shown = HoldsOut;
        if (IsLevel && _dbnode != null)
        {
            notes.Teach(_dbnode);
            LevelTexts.ShowTitle(titleLabel, _dbnode);
            ShowTime(_dbnode.limitTime);
        }
        RefreshPositiveSkill(null);
        Run(ProbeBuffs());
    }

    protected override void OnFrame()
    {
        if (init && IsLevel && _dbnode != null)
        {
            init = hasDeleteObject = false;
            DispatchMethod.dispatchEvent(StageEvents.BATTLEUI_LOAD_OVER, true);
            addBGM();
        }
        // The fight pauses while the player is away, unless something else has stopped it already.
        if (Stage.Current.IsUnattended && IsLevel && !isPauseTime) OnPause();
        freshUI();
        CombatStatisticsVo.Instance.StartLineCharData();
    }

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers())
            DispatchMethod.registerEvent(name, handler, name is BattleUiEvents.CC_ReStartFight or BattleUiEvents.CC_Pauseight ? 0 : -1);
        Keys.Pressed.Add(OnKeyPressed);
    }

    protected override void RemoveEvent()
    {
        foreach (var (name, handler) in Handlers()) DispatchMethod.removeEvent(name, handler);
        Keys.Pressed.Remove(OnKeyPressed);
        DelayFixed.getInstance.RemoveRunFunctionLoopUnscaledTime(OnLoop);
    }

    private (string, MethodDelgate)[] Handlers() =>
    [
        (BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT, playBGM),
        (BattleUiEvents.SET_TOWER_BLOOD, setTowerBlood),
        (WorldEvents.CC_LOADSCENEFINISH, MakeCards),
        (AppEvents.Loading_Play_End, StartTimeAndSound),
        (CompetitionEvents.UI_ARENAREADY_MODEL_REMOVE_END, StartTimeAndSound),
        (BattleUiEvents.SC_DoneReward, EndRelayedFight),
        (BattleUIModel.UpdateQueue, OnUpdateQueue),
        (BattleUiEvents.CC_StopFight, StopChart),
        (BattleUiEvents.CC_StopFight, onClose),
        (BattleUiEvents.CC_ReStartFight, onReStartFight),
        (BattleUiEvents.CC_Pauseight, onPause),
        (BattleUiEvents.CC_ResumeFight, onResume),
        (SpeedController.ChangeSpeed, OnSlider),
        (StageEvents.CS_GetReward, StopChart),
        (SoulMasterEvents.CC_SOUL_MASTER_INTO, RefreshPositiveSkill),
    ];

    private static void PrepareDrums()
    {
        if (GameData.pianoController is not { } drums) return;
        drums.fight();
        drums.resetInputDataCount();
    }

    private static void ReportStart()
    {
        var usage = DataEyeInfo.Current;
        if (GameData.CurrentScene == FightType.PVE) usage.startLevel();
        usage.EnterCurrent(GameData.CurrentScene switch
        {
            FightType.PVP => TimeProportion.PVP,
            FightType.Guild => TimeProportion.工会战,
            FightType.Expedition => TimeProportion.远征,
            _ => TimeProportion.PvE,
        });
    }

    private void onClose(object? _)
    {
        (RoleManager.Instance.entity as PlayerEntity)?.triggerMonster = null;
        OnClose();
    }

    private void onReStartFight(object? _) => OnClose();

    private void onPause(object? _)
    {
        FightManager.Current?.pauseFight();
        AudioManager.Instance.PauseSound(AudioType.Sound_Skill, true);
    }

    private void onResume(object? _)
    {
        // The player may have changed between pads and drums in the pause menu.
        if (IsLevel && _dbnode != null) notes.Teach(_dbnode);
        FightManager.Current?.resumeFight();
        AudioManager.Instance.PauseSound(AudioType.Sound_Skill, false);
    }

    private void StopChart(object? payload) => CombatStatisticsVo.Instance.StopLineCharData(payload);

    private void OnKeyPressed(string key)
    {
        if (key == "P" && !UIManager.Instance.HasView(UIBaseType.DialogueView)) OnPause();
    }

    /// <summary>Shows the passive skills of the army in their places. Empty and locked places would only cover the foes.</summary>
    private void RefreshPositiveSkill(object? _)
    {
        if (!IsLevel) return;
        foreach (var icon in posSkills.SelectMany(place => place.Children)) icon.Destroy();
        var (lent, own) = (BattleConfigInfo.Of(_dbnode), SoulMasterVo.Instance.passiveSkills);
        var skills = lent?.passiveSkillInfos.ConvertAll(slot => slot.data) ?? own.ConvertAll(slot => slot.GetSkillId());
        foreach (var (id, place) in skills.Zip(posSkills).Where(slot => slot.First > 0)) SkillIcon.Make(place, id);
        posSkills[0].Above<FoldingStrip>()!.Node.Shown = skills.Exists(id => id > 0);
    }

    /// <summary>Gives each tower the bar on its own side of the screen.</summary>
    private void setTowerBlood(object? _)
    {
        if (IsLevel || ScreenElements.getInstance is not { } stage) return;
        if (RoleProbe.Instance is not { myTower: { } own, enemyTower: { } other }) return;
        own.Get<Role>()?.mBlood = stage.mMyTowerBlood;
        other.Get<Role>()?.mBlood = stage.mEnenmyBlood;
    }

    /// <summary>Adds the soul weapon's card, once, when the drummer is on the stage.</summary>
    private void ShowSoulWeapon(Fight fight)
    {
        if (_soulPlace != null || fight.mys.Find(own => own.IsPlayerUnit) is not { } drummer) return;
        _soulPlace = fight.GetSoulCardSlotId();
        FightCardView.MakeSoul(soulWeapon, drummer, fight);
    }

    /// <summary>Makes the cards behind the loading page, so that the fight's first frames needn't.</summary>
    private void MakeCards(object? _)
    {
        if (!IsLevel || SceneManager.curScene is not { } scene) return;
        Fight.MakeCards(scene.enemys, enemys);
        Fight.MakeCards(scene.mys, mys);
        ArrangeOwnCards();
    }

    /// <summary>Centres the own cards in the console, the front unit's at the right as on the stage.</summary>
    private void ArrangeOwnCards()
    {
        var count = mys.Count(IsTaken) + soulWeapon.Children.Count;
        var scale = Math.Min(1, ConsoleWidth / (CardStep * Math.Max(count, 1)));
        var x = (count - 1) * CardStep * scale / 2;
        // A foe that has changed sides has the last place in the list, but stands in front.
        foreach (var place in mys)
            if (HasTurncoat(place)) Place(place);
        for (var station = 0; station < mys.Count; station++)
        {
            if (station == _soulPlace) Place(soulWeapon);
            if (!HasTurncoat(mys[station])) Place(mys[station]);
        }

        void Place(Node place)
        {
            if (!IsTaken(place)) return;
            (place.Position, place.Scale) = (new Vector3(x, 0, 0), new Vector3(scale));
            x -= CardStep * scale;
        }

        static bool IsTaken(Node place) => place.Children.Count > 0;

        static bool HasTurncoat(Node place) =>
            IsTaken(place) && place.Children[^1].Get<FightCardView>()?.entity?.Controller?.foeData?.basic_FoeData != null;
    }

    /// <summary>Notes for the defeat page whether the foes came strengthened by unbeaten levels.</summary>
    private static IEnumerator<Rest> ProbeBuffs()
    {
        yield return Rest.Until(() => SceneManager.curScene is { isLoadFinish: true });
        CombatStatisticsVo.Instance.IsTimeOut = false;
        yield return Rest.Until(() => FightManager.Current is { isFighting: true });
        if (FightManager.Current?.enemys is [{ foeControl.foeData: { } first }, ..])
            CombatStatisticsVo.Instance.isBuffed = first.bufferList.Exists(buff => buff.bufferData?.Type == LevelBuffType);
    }
}
