namespace Lantern.Game.Battle.Stage;

// From the nodes of a level template to foes, gears and weather objects.
public partial class PVEScreenModule
{
    private const int FoeSide = 1;
    private const int RowsPerUnit = 1000;
    private const float CallOverDelay = 0.1f;
    private static readonly Vector3 OwnWeatherOffset = new(-60, -40, 0);

    public readonly List<Role> screenAllRole = [], weatherRole = [], changeRoles = [];
    public readonly Dictionary<string, Role> screenAllRoleDic = [];

    /// <summary>The id of the next level unit; it counts down.</summary>
    public int monsterIDCount = -1;

    public Node? createClone;

    private static PVEObjectsManager Registry => PVEObjectsManager.Instance;

    public List<Role> GetScreenAllRole() => Purged(screenAllRole);

    public List<Role> GetWeatherRole() => Purged(weatherRole);

    public List<Role> GetChangerRole() => Purged(changeRoles);

    /// <summary>Makes a unit for every node of the level template.</summary>
    [Op]
    public void createLevelGameObject()
    {
        RoleProbe.Instance.mTeam2.Clear();
        RoleProbe.Instance.setTeam2Code(FoeSide);
        ForgetUnits();
        var nodes = (currentLevelPrefab?.Children ?? []).Select(child => child.Get<LevelNode>()).OfType<LevelNode>().ToList();
        // Includes the nodes that a camp keeps for later.
        var all = nodes.SelectMany(node => node.Node.Below<LevelNode>()).ToList();
        if (!all.Exists(node => node.monsterType == MonsterTypeEnum.Boss)
            && all.Exists(node => node is { nodeType: NodeType.FOE, monsterType: MonsterTypeEnum.Monster }))
            PVEManager.Instance.enterCopyInfo.GiveBossDropToFoes();
        foreach (var (queue, node) in nodes.Where(node => node.monsterType != MonsterTypeEnum.StoryMonster).Index().ToList())
        {
            (node.queue, node.UUID) = (queue, $"{node.ID}-{queue}");
            createLevelMonster(node.Node, ScreenElements.getInstance?.mRoleSpace);
            RecordLevelNodeInfo(node);
        }
        // The drop points depend on the weights of the units, which are all known only now.
        PVEManager.Instance.enterCopyInfo.doDrop();
        RoleProbe.Instance.checkAlterState();
    }

    /// <summary>Makes a unit in the item's place; in the new mode it is made of the given node, and the caller places it.</summary>
    public FoeControl? createLevelMonster(Node? item, Node? roleSpace, bool newMode = false, LevelNode? newModeLevelNode = null)
    {
        if ((newMode ? newModeLevelNode : item?.Get<LevelNode>()) is not { } node) return null;
        if ((createClone = Make(node.prefabName, roleSpace)) is not { } made) return null;
        MyDebug.Log($"createLevelMonster {node.prefabName} 类型：{node.nodeType} 角色ID：{node.ID} 属性ID：{node.AttributeID}");
        made.Tag = FoeTag;
        if (!newMode) (made.Position, made.Angles, made.Scale) = (item!.Position, item.Angles, item.Scale);
        if (node.nodeType is NodeType.LEVEL_EVENT or NodeType.PLOTER) return null;

        var role = made.Need<Role>();
        screenAllRole.Add(role);
        if (!string.IsNullOrEmpty(node.UUID)) screenAllRoleDic[node.UUID] = role;
        var unit = SetUp(role, node);
        if (node.nodeType == NodeType.FOE) SetUpFoe(unit, role, node);
        else SetUpGear(unit, role, node);
        return unit;
    }

    public Node? createLevelMonster2(Node item, Node? roleSpace)
    {
        createLevelMonster(item, roleSpace);
        return createClone;
    }

    public void addBlood(Role role, MonsterBloodType bloodType)
    {
        if (bloodType != MonsterBloodType.None)
            LifeBars.Give(role, bloodType == MonsterBloodType.NormalBlood ? LifeBars.mEnemyBlood : LifeBars.mBossBlood);
    }

    /// <summary>Turns a foe over to the player's side, at that place of the line unless it is 0.</summary>
    public void callMonster2Mine(FoeControl? foe, int teamPos, bool behavior)
    {
        if (foe is not { role: { } role, foeData.levelNode: { } node }) return;
        weatherRole.Remove(role);
        screenAllRole.Remove(role);
        foe.Drop(0, DropData.DropType.None, null);      // it will not die as a foe any more
        node.monsterType = MonsterTypeEnum.None;
        RoleProbe.Instance.mTeam2.Remove(role);
        RoleProbe.Instance.mTeam4.Remove(role);
        Registry.RemoveFoe(node.TeamID, foe.MyScriptsCollection, node, isOnlyRemove: true);
        Registry.allFoes.GetValueOrDefault(node.TeamID)?.EndIfOver();
        foe.Later(() => createRole(foe, teamPos), CallOverDelay);
        if (!behavior) foe.StopBehaviorTree();
    }

    private void createRole(FoeControl foe, int teamPos)
    {
        if (foe.role is { } actor)
        {
            // Its place in the line leaves room for its whole width.
            actor.mRoleRadius = Math.Max(actor.mRoleRadius, 2 * (actor.mCharacterController?.Radius ?? 0) * Math.Abs(actor.Node.Scale.X));
            // The next unit to enter takes the last actor of this list.
            changeRoles.Add(actor);
        }
        var roleVos = new List<RoleVo>();
        var screen = ModulesManager.Instance.GetModule(ModuleType.ScreenModule) as ScreenModule;
        screen?.screenModel?._localFoe2Role(foe, Vector3.Zero, roleVos);
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_CREATE_ROLE, roleVos);
        foe.Face(right: true);
        var sides = RoleProbe.Instance;
        if (roleVos.Count > 0) sides.mUpdateTeam(foe.role);
        // By then its card has the last place. The stations must follow the places, because foes aim by station.
        foe.Later(sides.MatchStationsToPlaces, CallOverDelay);
        if (teamPos == 0 || sides.ccLeader is not { } leader) return;
        sides.wantFirstRole = sides.mGetInTeamByPos(sides.team1Code, teamPos);
        sides.changePos(leader, out _, isChange: true, isDead: false, needChangePosBuff: true, firstIndex: 1);
    }

    private FoeControl SetUp(Role role, LevelNode node)
    {
        var unit = role.Node.Need<FoeControl>();
        unit.InitRoleActionEvent();
        // A node without an attribute row gets the one for the level of this stage's foes.
        if (node.AttributeID == 0)
            node.AttributeID = node.ID * RowsPerUnit + (currentLevelNode is { } level ? LevelTexts.FoeLevel(level) : 1);
        unit.InitData(node.ID, node.AttributeID, node);
        unit.role = role;
        if (unit.foeData?.basic_FoeData is { } row) (role.mass, role.drag) = (row.Mass, row.Drag);
        role.InitCharacterController();
        role.PveType = RoleEnum.PVE_Foe;
        role.mRoleVo = new RoleVo { id = monsterIDCount--, dir = 1, team = FoeSide };
        Registry.AddTransformInPVEDic(role.Vo.id, role.Node);
        Registry.AddFoe(node.TeamID, ScriptsCollection.Link(unit, role));
        return unit;
    }

    private void SetUpFoe(FoeControl unit, Role role, LevelNode node)
    {
        unit.mDirection = -1;
        PVEClassTranform.FoeControlTranformToRoleVo(unit, role.Vo);
        RoleProbe.Instance.mTeam2.Add(role);
        // Puppets are drawn looking right.
        role.Node.Angles = role.Node.Angles with { Y = -180 };
        unit.initBehaviorTreeVariable(NodeType.FOE);
        addBlood(role, node.monsterBloodType);
        if (role.Node.Get<GearControl>()?.gearType == GearType.CampGear) role.Node.Get<CampGear>()?.InitLevelNode(node, unit);
    }

    private void SetUpGear(FoeControl unit, Role role, LevelNode node)
    {
        weatherRole.Add(role);
        ChangeWeather.Prepare(unit, node);
        if (role.Node.Get<GearControl>() is { } gear) SetUpKind(gear.gearType, unit, role, node);
        if (node is { nodeType: NodeType.WEATHER, TeamID: < 0 })
        {
            role.Vo.team = RoleProbe.Instance.team1Code;
            role.Node.Position += OwnWeatherOffset;
        }
        unit.initBehaviorTreeVariable(NodeType.GEAR);

        const int Passive = (int)SkillEnum.SkillType.PassiveSkill;
        for (var index = 0; index < unit.mGetSkillCount(Passive); index++)
        {
            if (unit.mGetSkill(Passive, index, true) is not { IsFever: false, isSubSkill: false } skill) continue;
            skill.sendFriendAddBuffTargets(false, false, false);
            skill.sendEnemyAddBuffTargets(0, true);
            skill.startBehaviorTree("judgeAction");
        }
    }

    private void SetUpKind(GearType kind, FoeControl unit, Role role, LevelNode node)
    {
        if (kind == GearType.Stop)
        {
            role.Node.Add<StopWallToEnemy>();
            unit.myGearType = GearType.Stop;
            return;
        }
        if (kind is GearType.CampGear or GearType.Paota or GearType.CaoCong) role.Node.Get<CampGear>()?.InitLevelNode(node, unit);
        PVEClassTranform.FoeControlTranformToRoleVo(unit, role.Vo);
        if (kind is GearType.Dici or GearType.CaoCong) return;
        RoleProbe.Instance.mTeam2.Add(role);
        addBlood(role, MonsterBloodType.NormalBlood);
    }

    private void ForgetUnits()
    {
        screenAllRole.Clear();
        screenAllRoleDic.Clear();
        weatherRole.Clear();
    }

    private static List<Role> Purged(List<Role> roles)
    {
        roles.RemoveAll(role => !role.Alive());
        return roles;
    }
}
