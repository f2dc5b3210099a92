/*
 * Listens for entities that enter, leave, change, stop or take a new place in the formation. An
 * entering entity is first filled from its properties; if it is the player's own role, Arrive may
 * switch the map, and only then does the entity join the current scene and get announced. Leaving
 * undoes this: the actor goes first, then the entries in the scene and in EntityManager. The
 * current scene, RoleProbe's teams and EntityManager are the state these handlers share. Property
 * updates are handled by updateProperty.
 */
namespace Lantern.Game.App;

/// <summary>Turns the stream of entities into the game's behaviour: who is on the map, which map is open, and what has changed.</summary>
public partial class GameSystem : Component
{
    public static GameSystem? instance;

    /// <summary>
    /// A handler added to this table is registered by OnMade with no further code.
    /// </summary>
    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (WorldEvents.EntityEnterEvent, onEntityEnter),
        (WorldEvents.EntityLeaveEvent, onEntityLeave),
        (NetEvents.EntityUpdateEvent, onEntityUpdate),
        (WorldEvents.ENTITY_STOP_MOVE, OnStopMove),
        (WorldEvents.SC_EntityChangeInitPos, OnChangeInitPos),
    ];

    public static GameSystem? getInstance() => instance;

    protected override void OnMade()
    {
        instance = Lifetimes.Follow(this);
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    protected override void OnFirst() => GuideVo.Instance(0).init();

    /// <summary>A new entity, or a known one that the server has moved to another map.</summary>
    public void onEntityEnter(object? payload)
    {
        if (payload is not Entity entity) return;
        var nameProperty = entity switch
        {
            MaterialEntity => "MATERIAL_NAME",
            BuildingEntity => PropIDType.BUILDING_NAME,
            _ => PropIDType.ROLE_NAME,
        };
        entity.setName(entity.GetAttrValueFromString(nameProperty));
        entity.setIsAdult(GameConstant.isAdult);
        entity.setDir(entity.GetAttrValue(PropIDType.UNIT_DIR));
        if (entity.ServerPath is { } path) entity.setSpeed(path._speed);
        entity.setIsDead(false);

        // Must be read before Arrive, which switches the current scene.
        var previous = SceneManager.curScene;
        var place = entity.GetLong(PropIDType.UNIT_SCENE);
        if (SceneManager.getInstance()?.getScene(place) is { } scene && IsOwnRole(entity, scene, previous))
        {
            scene.setMyRoleEntity(entity);
            // One fight scene object can serve several server ids, so the object alone does not
            // show a new fight. If it held id 501 and 502 arrives, this is true; the comparison
            // has to come before the id is overwritten.
            var isAnotherFight = scene is FightSceneModel && scene._serverID != place;
            scene._serverID = place;
            // After a reconnection the arrival is run again even though the scene is the same.
            if (scene != previous || isAnotherFight || LoginServerManager.isNetBreakLogin) Arrive(entity, scene, previous);
        }

        // In a relayed fight, a player whose side differs from team one's code sets the code of
        // team two, as any monster does.
        var isRival = Combat.IsRelayed && entity is PlayerEntity && entity.getTowards() != RoleProbe.Instance.team1Code;
        if (entity is MonsterEntity || isRival) RoleProbe.Instance.team2Code = entity.getTowards();
        // The scene is read afresh, since Arrive may have replaced the previous one.
        SceneManager.curScene?.entityEnter(entity);
        var notice = entity switch
        {
            BuildingEntity => WorldEvents.SCREEN_DYNAMIC_ADD_BUILDING,
            NpcEntity => StageEvents.SCREEN_DYNAMIC_ADD_NPC,
            _ => WorldEvents.SCREEN_DYNAMIC_ADD_ROLE,
        };
        DispatchMethod.dispatchEvent(notice, entity);
        // The own role is left out here; its movement is set up in Arrive.
        if (SceneManager.curScene is FightSceneModel && !entity._isMyRole) entity.initMove(true);
    }

    public void onEntityLeave(object? payload)
    {
        if (payload is not Entity entity) return;
        if (entity.mRole is { } role)
        {
            RoleProbe.Instance.mUpdateTeam(role, false);
            // Under a standing sky the actor is handed to SeeOff instead of being disposed of at
            // once, unless the scene is clearing its entities.
            if (SceneManager.curScene is { isClearEntity: false } && role.Node.Get<WeatherSky>() is { Stands: true } sky) sky.SeeOff(role);
            else role.dispose();
        }
        // Cut only after the team and the sky have dealt with the actor, which they receive
        // through the local variable.
        entity.mRole = null;
        entity.stopMove(true);

        var scene = SceneManager.curScene;
        scene?.entityLeave(entity);
        EntityManager.getInstance().removeEntity(entity.m_unitID);
        DispatchMethod.dispatchEvent(WorldEvents.SCREEN_DYNAMIC_REMOVE_ROLE, entity);
        // Another unit's departure must not clear the player's own role, hence the comparison.
        if (scene?.myRoleEntity == entity) scene.setMyRoleEntity(null);
    }

    /// <summary>
    /// Decides in order: robots and other kinds are refused, a flagged role is accepted, and then
    /// the unit id must match the role the scene already holds. If it holds none, the first player
    /// to come before any scene is open is accepted, or the one whose id matches the previous
    /// scene's role.
    /// </summary>
    private static bool IsOwnRole(Entity entity, Scene scene, Scene? previous)
    {
        if (entity is not PlayerEntity { isRobot: false }) return false;
        if (entity._isMyRole) return true;
        if (scene.myRoleEntity is { } own) return own.m_unitID == entity.m_unitID;
        return previous == null || previous.myRoleEntity?.m_unitID == entity.m_unitID;
    }

    /// <summary>
    /// The old scene hands the player over before the switch. Pending moves are then cleared and
    /// movement stopped before the server's position is applied, so that no old command carries on
    /// in the new scene.
    /// </summary>
    private static void Arrive(Entity player, Scene scene, Scene? previous)
    {
        if (previous != scene) previous?.HandOver(player);
        SceneManager.getInstance()!.switchScene(scene);
        player._moveCmd.Clear();
        player.handerMove = false;
        player.initMove();
        player.stopMove(true);
        player.moveToByServer();
        SDKManager.updateRole();
        GameConstant.ROLE_LEVEL = player.getLevel();
        // The cast holds because IsOwnRole lets only a PlayerEntity through.
        if (scene is not FightSceneModel) ((PlayerEntity)player).setTriggerMonster(null);
        DispatchMethod.dispatchEvent(WorldEvents.EnterSceneEvent, new MyEventParam([player.m_unitID, true], "8"));
        // An ordinary change of map ends here; the loading notice and sign-in below are for the
        // first arrival and for a reconnection.
        if (previous != null && !LoginServerManager.isNetBreakLogin) return;

        DispatchMethod.dispatchEvent(WorldEvents.CS_PlayerLoaded, new MyEventParam([player.m_unitID, GameConstant.isAdult], "8"));
        RoleManager.Request(WorldEvents.CS_PlayerLoaded, GameConstant.isAdult);
        AppConfig.Instance.mBPlayerLoaded = true;
        // The same event goes out a second time without a payload, now that the request is sent
        // and the loaded flag is set, so listeners must accept null as well as a MyEventParam.
        DispatchMethod.dispatchEvent(WorldEvents.CS_PlayerLoaded);
        ReportSignIn();
    }

    /// <summary>
    /// The player is named by SignIn before the balances are set, and LoginInit and enterGame
    /// follow them. The balances come from RoleManager, except 时长占比, which gets a fixed number.
    /// </summary>
    private static void ReportSignIn()
    {
        var player = RoleManager.Instance;
        SDKDataManager.SignIn(player.GetMyId());
        SDKDataManager.SetCoin(DataEyeCoinType.金币, player.GetGold());
        SDKDataManager.SetCoin(DataEyeCoinType.钻石, player.GetMoney());
        SDKDataManager.SetCoin(DataEyeCoinType.竞技币, player.GetAttrValue(PropIDType.PLAYER_ARENA_COIN));
        SDKDataManager.SetCoin(DataEyeCoinType.体力, player.GetPower());
        SDKDataManager.SetCoin(DataEyeCoinType.个人贡献, player.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION));
        SDKDataManager.SetCoin(DataEyeCoinType.推广币, player.GetAttrValue(PropIDType.PLAYER_EXCHANGE_GOLD));
        SDKDataManager.SetCoin(DataEyeCoinType.时长占比, 99999999);
        SDKDataManager.KeepFightingCapacity();
        DataEyeInfo.Current.LoginInit();
        SDKManager.enterGame();
    }

    private void OnStopMove(object? payload)
    {
        // The id must be a boxed long; a boxed int does not match and is ignored.
        if (payload is not long unitId || EntityManager.getInstance().getEntity(unitId) is not { } entity) return;
        entity.stopMove(true);
        // With no current scene the tile falls back to (0, 0).
        var tile = SceneManager.curScene?.scenePoint3DToTile(entity.getPoint3D(true)) ?? default;
        DispatchMethod.dispatchEvent(WorldEvents.CS_EntityStopMove, new MyEventParam([unitId, (int)tile.X, (int)tile.Y], "8"), true);
    }

    // A unit has a new place in the formation: [unit id, position, whether it is the last to change].
    private void OnChangeInitPos(object? payload)
    {
        // Needs at least three items with text in second place; extra items are ignored, and
        // anything else is dropped without an error.
        if (payload is not (List<object> and [var unitId, string position, var isEnd, ..])) return;
        var sides = RoleProbe.Instance;
        if (EntityManager.getInstance().getEntityByRumTimeID(Convert.ToInt64(unitId)) is { mRole: { mRoleVo: { } values } role } entity)
        {
            // Trailing null characters are cut, so "3\0\0" becomes "3". The place is stored before
            // the team's first roles are worked out again.
            values.pos = position.TrimEnd('\0');
            sides.getAllFirstRole(role, true);
            role.setRoleState(RoleState.Jump, true, false);
            entity._roleBaseAI?.jumpState = -2;
        }
        // The "or" belongs to the pattern, so both fight types need the end mark. The queue is
        // changed even when the unit itself was not found.
        if (CommonTool.ToInt32(isEnd) != 0 && GameData.CurrentScene is FightType.PVP or FightType.Guild) sides.Change_Queue();
    }
}
