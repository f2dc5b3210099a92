/*
 * Loads a unit's template into a layer of the stage and ties the resulting Role to its entity,
 * each pointing to the other. CreateRole serves the units that get a RoleVo from the model: it
 * reuses a called-over monster or loads a new puppet, then adds the AI, the bar and either a level
 * controller or a place in a relayed fight. CreateNpc and CreateBuilding start from the entity
 * alone and let Link build a small RoleVo. The layers come from the current ScreenElements.
 */
namespace Lantern.Game.Battle.Stage;

/// <summary>Makes the actor of a unit: its puppet, its AI, its life bar and, in a level, its controller.</summary>
public class ScreenView : ViewBase<ScreenVo>
{
    private const int WeatherNpc = 3;
    private const float TowerDepth = 150;

    private static ScreenElements? StageRoot => ScreenElements.getInstance;

    public override void dispose()
    {
        base.dispose();
        // Ends the AI trees of the teams too, as they belong to the stage and not to the actors.
        StageRoot?.dispose();
    }

    /// <summary>Null when the entity has left or has an actor already.</summary>
    public virtual Role? CreateRole(RoleVo roleVo)
    {
        if (EntityManager.getInstance().getEntity(roleVo.dyId) is not { mRole: null } entity) return null;
        var reused = CalledOver(roleVo);
        if ((reused ?? MakeActor(entity, roleVo)) is not { } role) return null;
        var identity = entity.GetLong("ROLE_IDENTITY");
        // A new actor is named after its identity, such as "_42". A reused one, or one whose
        // identity is 0, takes an id from RoleManager.
        role.Node.Name += "_" + (identity != 0 && reused == null ? identity : RoleManager.Instance.getEntityID());

        role.InitRole();
        role.mEntity = entity;
        role.mRoleVo = roleVo;
        role.mOpen = true;
        // This link makes a second call for the same entity return null at the top.
        entity.mRole = role;
        // A called-over monster stays where it stands.
        if (reused == null) role.Node.Position = entity.getPoint3DByZ(roleVo.posVec);
        // A Modelsize of 0 or less means normal size. The scale is also kept in initScale and
        // modelScale.
        role.Node.Scale = role.initScale = role.modelScale = new Vector3(roleVo.Modelsize > 0 ? roleVo.Modelsize : 1);
        // Entity and value object have to be in place by now: the choice of AI reads isLeader, and
        // Lead reads mEntity.
        bindAIByRoleType(entity, role);
        // Mass and drag come from the monster row, or for a MonsterEntity without one from its foe
        // row. Without either, the actor keeps its values.
        if (role.monsterDBNode is { } row) (role.mass, role.drag) = (row.Mass, row.Drag);
        else if (entity is MonsterEntity && EntityManager.getInstance().getFoeDBNodeByItemId(roleVo.dbId) is { } foe)
            (role.mass, role.drag) = (foe.Mass, foe.Drag);

        // The player's own figure is put in another layer, so it gets no bar.
        if (role.Node.Parent == StageRoot?.mRoleSpace) GiveBar(role);
        // In a relayed fight the player's own figure gets neither a controller nor a place in a
        // team.
        if (GameData.fightType == FightType.PVE || GameData.mainScene) GiveController(entity, role, needNewFoeData: reused == null);
        else if (!entity.isMyRole) JoinRelayedFight(entity, role);
        RoleProbe.Instance.Change_Queue();
        // A reused actor still has the state it had before it was called over.
        reused?.setRoleState(RoleState.waitIdle);
        return role;
    }

    public void CreateNpc(Entity npcEntity)
    {
        if (Make(npcEntity.GetAttrValueFromString("NPC_MODELID"), StageRoot?.mNpcSpace) is not { } role) return;
        // Link comes first because the place of the NPC is read from the value object it makes.
        Link(npcEntity, role);
        role.InitCharacterController();
        role.setRoleState(RoleState.Idle);
        var controller = role.Node.Need<FoeControl>();
        controller.InitRoleActionEvent();
        controller.InitData(npcEntity.GetAttrValue("NPC_PROTOTYPEID"), -1, null);
        ScriptsCollection.Link(controller, role);
        role.Node.Position = role.Vo.posVec;
        if (npcEntity.GetAttrValue("NPC_TYPE") != WeatherNpc) return;
        Bind<RoleWeatherAI>(npcEntity, role);
        // Each weather has its AI by now. Only one with a negative NPC_ID and a
        // WeatherCameraMoveRegister goes on to the entrance and the registration below.
        if (npcEntity.GetAttrValue("NPC_ID") >= 0 || role.Node.Get<WeatherCameraMoveRegister>() is not { } follower) return;
        ChangeWeather.StartThread(role.Node, ChangeWeather.EnterThread, ChangeWeather.OwnWait, isAirWalk: false);
        follower.initPos();
        follower.registerEvent();
    }

    public void CreateBuilding(Entity buildingEntity)
    {
        if (Make(CommonTool.getBuildingResID(buildingEntity.getModelId()), StageRoot?.mBuildingSpace) is not { } role) return;
        Link(buildingEntity, role);
        // With this flag the model treats actions and death of the actor as those of a tower.
        role.Vo.isTower = true;
        RoleProbe.Instance.mUpdateTeam(role);
        role.Node.Find("tower")?.Get<ArenaTowerBuiding>()?.buildingEntity = buildingEntity;
        DispatchMethod.dispatchEvent(BattleUiEvents.SET_TOWER_BLOOD);
        // Only X is taken from the entity: a tower at "30,5,0" stands at 30, 0, 150.
        role.Node.Position = new Vector3(role.Vo.posVec.X, 0, TowerDepth);
        // Towers use the bars that are part of the stage, one for each side, instead of getting
        // one from LifeBars.
        role.mBlood = role.IsOwnSide ? StageRoot?.mMyTowerBlood : StageRoot?.mEnenmyBlood;
    }

    /// <summary>The actor of a level monster that was called over to become this unit.</summary>
    private static Role? CalledOver(RoleVo roleVo)
    {
        if (GameData.fightType != FightType.PVE) return null;
        // Of several monsters of one kind the last that is still without an entity is taken.
        // CreateRole then gives it one, so the next call finds another.
        var role = PVEManager.Instance.pveScreenModule?.GetChangerRole()
            .FindLast(changed => changed.mEntity == null && changed.foeControl?.foeData?.levelNode?.monsterID == roleVo.dbId);
        role?.PveType = RoleEnum.PVE_Role;
        return role;
    }

    private static Role? MakeActor(Entity entity, RoleVo roleVo)
    {
        // An unknown model is replaced by the default for the kind of entity, also in the value
        // object. If that is missing too, Make returns null and no actor is made.
        if (!Content.HasTemplate(roleVo.resid))
        {
            MyDebug.LogError("没有相应的实体预设 roleVo.resid=" + roleVo.resid);
            roleVo.resid = CommonTool.getRoleResID(UnitDefaults.getDefaultRolePrefab(entity));
        }
        // The player's own figure stays in the city while its double fights.
        return Make(roleVo.resid, (entity.isMyRole ? null : StageRoot?.mRoleSpace) ?? AppConfig.Instance.roleMainSpace);
    }

    protected static Role? Make(string template, Node? space)
    {
        if (!Content.HasTemplate(template) || ResourcesManager.Load(template) is not { } node) return null;
        node.Put(space);
        return node.Need<Role>();
    }

    /// <summary>
    /// The unit starts with full life, as maximum and current life are both its ROLE_MAX_HP. The
    /// team is read from ROLE_IDENTITY.
    /// </summary>
    private static void Link(Entity entity, Role role)
    {
        var life = entity.GetFloat(PropIDType.ROLE_MAX_HP);
        role.mEntity = entity;
        role.mRoleVo = new RoleVo
        {
            id = entity.m_unitID, dyId = entity.m_unitID, dbId = entity.getDBID(), team = entity.GetLong("ROLE_IDENTITY"),
            dir = entity.GetAttrValue(PropIDType.ROLE_DIR), maxHp = life, currentHp = life, pos = entity.getPos(),
        };
        entity.mRole = role;
    }

    /// <summary>
    /// The other side gets a MirrorSoliderAI, its players included. On the own side the leader gets
    /// a LeaderAI and units that are not players a TeamSoldierAI; a player who does not lead gets
    /// no AI here.
    /// </summary>
    private static void bindAIByRoleType(Entity entity, Role role)
    {
        role.mBIsMyRole = role.IsOwnSide;
        if (!role.IsOwnSide) Bind<MirrorSoliderAI>(entity, role);
        else if (role.Vo.isLeader == 1) Lead(Bind<LeaderAI>(entity, role), role);
        else if (entity is not PlayerEntity) Bind<TeamSoldierAI>(entity, role);
    }

    private static RoleBaseAI Bind<T>(Entity entity, Role role) where T : RoleBaseAI, new()
    {
        var ai = role.Node.Add<T>();
        // Set at once, because ScreenElements.addGroup reads the AI's entity to tell the player's
        // own figure from the others.
        ai._entity = entity;
        return role.mRoleBaseAI = entity._roleBaseAI = ai;
    }

    private static void Lead(RoleBaseAI ai, Role role)
    {
        MyDebug.Log($"CreateRole 我是控制玩家吗 ID {role.Vo.id} team code {role.Vo.team}");
        // Relayed fights fit on one screen, so the camera stays still.
        if (role.mEntity!.isMyRole) AppConfig.Instance.leader = ai;
    }

    private static void JoinRelayedFight(Entity entity, Role role)
    {
        RoleProbe.Instance.mUpdateTeam(role);
        RoleProbe.Instance.FaceNextArmy(role);
        // An empty text and "0" both mean that the unit has no behaviour tree; any other text
        // names the one to run.
        if (entity.GetAttrValueFromString("ROLE_AI") is not ("" or "0") and var tree)
            role.Node.Need<UIRobotFightProc>().externalBehavior = tree;
    }

    private static void GiveBar(Role role)
    {
        // In a relayed fight the plates of the teams show the players' life.
        if (role.IsPlayerUnit && GameData.fightType != FightType.PVE) return;
        // A called-over monster may still carry its bar as a foe, and the new side needs another
        // kind.
        role.mBlood?.Destroy();
        LifeBars.Give(role, role.IsPlayerUnit ? LifeBars.Drummer : role.IsOwnSide ? LifeBars.Own : LifeBars.mEnemyBlood);
        role.mBlood?.Shown = LifeBars.IsShownFor(role);
    }

    private static void GiveController(Entity entity, Role role, bool needNewFoeData)
    {
        role.Node.Tag = PVEScreenModule.RoleTag;
        var controller = role.Node.Need<FoeControl>();
        (controller.pveRoleType, controller.mDirection) = (PVERoleType.Role, 1);
        // A called-over monster passes false: CalledOver accepts only actors whose controller has
        // foe data already.
        controller.InitRole(role, needNewFoeData);
        controller.InitAttributeHandler();
        var handle = ScriptsCollection.Link(controller, role);
        // Players, and all actors in the city, are not entered in PVEObjectsManager, so what it
        // does to its whole list does not reach them through this method.
        if (entity is PlayerEntity || GameData.mainScene) return;
        PVEObjectsManager.Instance.AddTransformInPVEDic(role.Vo.id, role.Node);
        PVEObjectsManager.Instance.AddRole(handle);
    }
}
