/*
 * Carries a battle from the opening of its map to its close. Opening clears the screens of the
 * city, then branches on GameData.CurrentScene to call for the stage, and a level additionally
 * waits for its battle screen before it is entered. Loading ends only when the base scene is ready
 * and the battle screen has reported in by event, which sets a flag that opening resets. Meanwhile
 * the overrides keep the real players' figures out of both sides. Closing undoes the listeners
 * that opening has set up, so the two calls belong in pairs.
 */
namespace Lantern.Game.Battle.Stage;

/// <summary>A battle map. Opening it calls for the stage and the screens of its kind of battle.</summary>
public class FightSceneModel : Scene
{
    /// <summary>
    /// Key of the polling listener: EnterLevel adds it under this name, and both
    /// WaitForBattleScreen and close remove it by the same name.
    /// </summary>
    public const string ENTERCOPY = "EnterCopy";

    private const DataEyeReasonType LevelReason = DataEyeReasonType.关卡挑战, ExpeditionReason = DataEyeReasonType.远征挑战;
    private const DataEyeReasonType ArenaReason = DataEyeReasonType.竞技场挑战, GuildWarReason = DataEyeReasonType.工会战挑战;

    /// <summary>Whether the battle screen has finished loading since the scene was opened.</summary>
    [Lasts(One.Login)] public bool isLoadBattleView;

    /// <summary>Former foes on the own side. The server does not know them, so they leave with the scene.</summary>
    public readonly List<Entity> cameOver = [];

    public override bool isLoadFinish => base.isLoadFinish && isLoadBattleView;

    /// <summary>
    /// The flag is reset and the listener registered before any stage is called for. In the other
    /// order, a screen that loaded at once would be missed or its report wiped, and isLoadFinish
    /// would stay false.
    /// </summary>
    public override void open()
    {
        isLoadBattleView = false;
        DispatchMethod.registerEvent(StageEvents.BATTLEUI_LOAD_OVER, OnBattleViewLoaded);
        LoadManager.getInstance.enterFight();
        base.open();
        GameData.mainScene = false;
        GameData.isLoadingSence = false;

        // The city's figures would be seen below the ground of the stage.
        AppConfig.Instance.roleMainSpace?.Alpha = 0;
        DispatchMethod.dispatchEvent(CompetitionEvents.ARENA_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(GuildEvents.Family_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_MODEL_REMOVE);
        ShieldRay.reset();
        // A level spares the screens that stay behind and those of type Tips or above; every other
        // kind of battle clears the city's screens far more thoroughly. That call must precede the
        // switch, because it also settles isFriendPVP, which the PVP case reads.
        if (GameData.CurrentScene == FightType.PVE)
            UIManager.Instance.CloseAll(screen => !screen.StaysBehind && screen.m_UIBaseType < UIBaseType.Tips);
        else
            LeaveTheScreensOfTheCity();

        switch (GameData.CurrentScene)
        {
            case FightType.PVE:
                (BattleQueueVo.Instance.isFriendPVP, BattleQueueVo.Instance.isFriendPK) = (false, false);
                AddStage(LevelReason);
                EnterLevel();
                break;
            case FightType.PVP:
                var home = BattleQueueVo.Instance.isFriendPVP ? SocialEvents.FRIEND_MODEL_ADD : CompetitionEvents.ARENA_MODEL_ADD;
                Homecoming.Then(() => DispatchMethod.dispatchEvent(home));
                DispatchMethod.dispatchEvent(WorldEvents.ARENAREADY_MODEL_ADD);
                AddStage(ArenaReason);
                break;
            case FightType.Guild:
                UIManager.Instance.OpenPanel(FamilyBattleReady.Template);
                AddStage(GuildWarReason);
                break;
            case FightType.Expedition:
                Homecoming.Then(() => DispatchMethod.dispatchEvent(CompetitionEvents.Expedition_MODEL_ADD));
                AddStage(ExpeditionReason);
                break;
        }
    }

    // Another person may have started the fight while the player had any screen open.
    private static void LeaveTheScreensOfTheCity()
    {
        UIManager.Instance.ForgetWaiting();
        UIManager.Instance.RemoveAllPanel();
        foreach (var popup in new[] { UIBaseType.TipsGoodS, UIBaseType.TipsBox, UIBaseType.TipsChapter, UIBaseType.QuestionView })
            UIManager.Instance.RemoveThePanel(popup);
        // The pending friend flag moves into the active one and is used up. With isFriendPK true,
        // isFriendPVP becomes true and the PVP case leads home to the friends' screen; with it
        // false, home is the arena.
        var lineUp = BattleQueueVo.Instance;
        (lineUp.isFriendPVP, lineUp.isFriendPK) = (lineUp.isFriendPK, false);
        DispatchMethod.dispatchEvent(StageEvents.CC_OpenRelayedFight, GameData.CurrentScene);
    }

    public override void close()
    {
        base.close();
        // Ends the polling if the scene closes before the battle screen has appeared; otherwise a
        // later tick could still send CC_EnterCopy with true.
        LoopListener.getInstance.removeTimeLoopListener(ENTERCOPY, true);
        foreach (var entity in cameOver) GameSystem.getInstance()?.onEntityLeave(entity);
        cameOver.Clear();
        if (GameData.CurrentScene == FightType.PVE)
        {
            PVEManager.Instance.pveScreenModule?.dispose();
            DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, false);
        }
        if (GameData.CurrentScene is not (FightType.Main or FightType.None)) ScreenElements.getInstance?.Node.Destroy();
        DispatchMethod.removeEvent(StageEvents.BATTLEUI_LOAD_OVER, OnBattleViewLoaded);
    }

    public override bool entityEnter(Entity entity)
    {
        // The base handles the entity before the ready views hear of it, and its result is
        // returned unchanged. Buildings and NPCs raise no update.
        var entered = base.entityEnter(entity);
        if (entity is BuildingEntity or NpcEntity) return entered;
        DispatchMethod.dispatchEvent(WorldEvents.UPDATE_READYVIEW, entity);
        DispatchMethod.dispatchEvent(StageEvents.FamilyBattleReadyUI_UPDATE, entity);
        DispatchMethod.dispatchEvent(CompetitionEvents.ExpeditionReadyViewUPDATE_READYVIEW, entity);
        return entered;
    }

    /// <summary>
    /// A PlayerEntity with isRobot false matches neither side, so Fight.startFight, which gathers
    /// its sides through these two tests, never lists it. All other entities are left to the base.
    /// </summary>
    public override bool compare1(Entity entity, object? extra = null) => !IsOnlooker(entity) && base.compare1(entity, extra);

    public override bool compare2(Entity entity, object? extra = null) => !IsOnlooker(entity) && base.compare2(entity, extra);

    /// <summary>
    /// An onlooker counts as loaded at once, so loading does not wait for the skills of a figure
    /// that will not fight.
    /// </summary>
    public override bool isLoadSkillFinishByEntity(Entity entity) => IsOnlooker(entity) || base.isLoadSkillFinishByEntity(entity);

    // A level registers its leaders when its fight starts; a fight that the server relays has no such moment.
    protected override void OnSidesBuilt()
    {
        if (GameData.fightType == FightType.PVE) return;
        // ToList takes a copy, so the walk survives if mUpdateTeam changes either side.
        foreach (var leader in mys.Concat(enemys).Where(role => role.mEntity is PlayerEntity).ToList())
        {
            RoleProbe.Instance.mUpdateTeam(leader, true);
        }
    }

    /// <summary>
    /// Names the event still awaited for as long as the flag alone would hold back isLoadFinish.
    /// </summary>
    protected override IEnumerable<string> Missing() =>
        isLoadBattleView ? base.Missing() : base.Missing().Append(StageEvents.BATTLEUI_LOAD_OVER);

    // A double, marked as a robot, fights in the player's place; the real figure only looks on.
    private static bool IsOnlooker(Entity entity) => entity is PlayerEntity { isRobot: false };

    private static void AddStage(DataEyeReasonType reason)
    {
        DataEyeInfo.Current.SetReason(reason);
        DispatchMethod.dispatchEvent(WorldEvents.SCREEN_MODEL_ADD);
    }

    private void EnterLevel()
    {
        var screens = UIManager.Instance;
        if (isFirstLogin && !screens.HasView(UIBaseType.LoadingView))
        {
            DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Login);
        }
        // With the main view present the level is entered at once. Without it, the chapter model
        // is called for and a listener polls until the battle screen exists.
        if (screens.HasView(UIBaseType.MainView))
        {
            DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, true);
            return;
        }
        DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
        LoopListener.getInstance.addTimeLoopListener(ENTERCOPY, 0.1f, WaitForBattleScreen, 0);
    }

    private void WaitForBattleScreen(object? payload)
    {
        if (!UIManager.Instance.HasView(UIBaseType.ScreenModule)) return;
        // Removed before the event goes out, so that the level is entered once and not again on
        // the next tick.
        LoopListener.getInstance.removeTimeLoopListener(ENTERCOPY, true);
        DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, true);
    }

    private void OnBattleViewLoaded(object? payload) => isLoadBattleView = true;
}
