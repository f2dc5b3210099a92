namespace Lantern.Game.Battle.Units.Tasks;

// What a unit sees of the player's army.

/// <summary>Wakes a foe and its wave: it sees the army, and the waves that it waits for are far enough.</summary>
public class MonsterCanSeeObject : BasePVECondition
{
    public Var<Node?> RecentlyRoleObject = new();

    /// <summary>The leader counts too; the unit then looks for itself alone, whatever its wave waits for.</summary>
    public bool hasRiziz;

    /// <summary>A unit in the middle of an attack is overlooked.</summary>
    public bool hasNotAttacker;

    /// <summary>Nothing need be seen.</summary>
    public bool isOnlyDependToAwakeAction;

    public int direction = 1;

    public override void OnWake() => initGlobalWaitime();

    protected override bool Holds(FoeControl unit)
    {
        updateGlobalWaitime();
        var isAlerted = unit.IsCanSeeEnemy && !isOnlyDependToAwakeAction;
        if (!isAlerted && !isOnlyDependToAwakeAction && !Sees()) return false;
        if (hasRiziz) return waitimeDone();
        if (!isAlerted && unit.role?.isAttacked != true && !unit.IsAwake) return false;

        unit.NotifiTeam();
        if (!waitimeDone()) return false;
        if (unit.Foe_Data_LevelNode?.monsterType is MonsterTypeEnum.Monster or MonsterTypeEnum.EliteMonster or MonsterTypeEnum.Boss)
            CameraMoveAndScale.OnActivateFoe(unit);
        BattleStoryManager.FoeSelf(unit, BattleStoryType.CanSee);
        return true;
    }

    private bool Sees()
    {
        if ((RecentlyRoleObject.Value = MonsterSeeRecentlyObject(direction, hasRiziz)) is not { } seen) return false;
        return !hasNotAttacker
            || seen.Get<Role>()?.mRoleState is not (RoleState.Attack or RoleState.Skill or RoleState.AttackBack or RoleState.SkillRun);
    }
}

/// <summary>The unit is awake, and neither it nor its wave has seen anybody.</summary>
public class MonsterCanNotSeeObject : BasePVECondition
{
    public Var<Node?> RecentlyRoleObject = new();

    protected override bool Holds(FoeControl unit) =>
        !unit.IsCanSeeEnemy && (RecentlyRoleObject.Value = SeeRecentlyObject()) == null && unit.IsAwake;
}

/// <summary>Somebody is within sight right now.</summary>
public class MonsterCanAttackObject : BasePVECondition
{
    public Var<Node?> RecentlyRoleObject = new();

    protected override bool Holds(FoeControl unit) => (RecentlyRoleObject.Value = SeeRecentlyObject()) != null;
}

/// <summary>Wakes a gear and its wave when it sees the army.</summary>
public class GearCanSeeObject : BasePVECondition
{
    public Var<Node?> RecentlyRoleObject = new();

    public override void OnWake() => initGlobalWaitime();

    protected override bool Holds(FoeControl unit)
    {
        updateGlobalWaitime();
        if ((RecentlyRoleObject.Value = SeeRecentlyObject()) == null && !unit.IsCanSeeEnemy) return false;
        unit.NotifiTeam();
        return waitimeDone();
    }
}

/// <summary>Lists everybody within sight; holds when there is somebody.</summary>
public class GearCanAttackObject : BasePVECondition
{
    public Var<List<Node>> canAttackList = new([]);

    protected override bool Holds(FoeControl unit)
    {
        canAttackList.Value = [];
        SeeAllObjects(canAttackList);
        return canAttackList.Value.Count > 0;
    }
}

/// <summary>Restarts a shared wait that has run out.</summary>
public class EndCanSee : BasePVECondition
{
    public override void OnStart() => initGlobalWaitime();

    protected override bool Holds(FoeControl unit) => true;
}

/// <summary>A unit of that wave, usually weather, is in action nearby.</summary>
public class GetRhythmControlStatus : BasePVECondition
{
    public bool ParentTree, isNot;
    public int WeathTeamID = -1;

    /// <summary>Below 0: the width of the screen.</summary>
    public int canseeDistance = -1;

    protected override FoeControl? Unit => field ??= this.TreeOwner(ParentTree).Get<FoeControl>();

    protected override bool Holds(FoeControl unit)
    {
        var reach = canseeDistance < 0 ? Lane.ScreenWidth : canseeDistance;
        return Candidates().Any(other => other is { foeState: PVERoleState.Action } && Math.Abs(PlaceOf(other) - unit.X) < reach) != isNot;
    }

    private IEnumerable<FoeControl?> Candidates() => Combat.IsRelayed
        ? (Combat.Scene?.getScenesEntitysNPCFormList() ?? [])
            .Where(npc => WeathTeamID == -1 || npc.GetAttrValue("NPC_ID") == WeathTeamID).Select(npc => npc.mRole?.foeControl)
        : (PVEObjectsManager.Instance.GetEnemies(WeathTeamID) ?? []).Select(member => member.myFoeControl);

    /// <summary>A level's weather hangs over the player.</summary>
    private static float PlaceOf(FoeControl other) =>
        other.Foe_Data_LevelNode is { TeamID: < 0 } && Combat.Scene?.mGetMyPlayer() is { } player ? player.X : other.X;
}
