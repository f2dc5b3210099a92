namespace Lantern.Game.Battle.Skills;

public partial class MySkillBase
{
    /// <summary>Replacements for the scene's four target queries.</summary>
    public Func<MySkillBase, List<Role>?>? getTargetsByEnemyInFight, getOurForBuffInFight;
    public Func<long, Role?>? getTargetByEnemyInFight;
    public Func<MySkillBase, Role, List<Role>?>? getTargetsForBuffInFight;

    /// <summary>The scene answers the queries that have no replacement.</summary>
    public bool isDefaultFined = true;

    public Node? TempTransfrom;
    public Vector3 mTargetLocalPos;
    public readonly List<FoeControl> pveTargets = [];

    private readonly Dictionary<Role, bool> targetsStatue = [];
    private List<Role>? _targets;

    /// <summary>The current targets, the main one first.</summary>
    public List<Role>? mEnemys { get; set; }

    public Node? skillAttackTarget { get => TempTransfrom; set => TempTransfrom = value; }

    public Vector3 TargetLocalPos => PlaceOf(getTarget(0)) ?? mTargetLocalPos;

    internal SkillEnum.TargetLockedMode LockMode => (SkillEnum.TargetLockedMode)(_skillCfgNode?.targetLockedMode ?? 0);

    private Role? FirstEnemy => mEnemys is [var first, ..] && first.Alive() ? first : null;

    private Scene? DefaultFinder => isDefaultFined ? Combat.Scene : null;

    /// <summary>The middle of an actor in the space of the skill's parts: over the stage in the interface, or among the units.</summary>
    internal Vector3? PlaceOf(Role? role)
    {
        if (!role.Alive()) return null;
        var isAmongUnits = Node.Parent is { } parent && parent == ScreenElements.getInstance?.mEffectSpace;
        return isAmongUnits ? Node.FromWorld(role.Node.WorldPosition) + role.ToMiddle : role.figthPos;
    }

    // The list is a copy: a cast removes from it, and the scene's answer may be a side's own list.
    public List<Role>? getTargetsByEnemy() =>
        (getTargetsByEnemyInFight is { } query ? query(this) : DefaultFinder?.getTargetsByEnemy(this))?.ToList();

    public Role? getTargetByEnemy(long id) => getTargetByEnemyInFight is { } query ? query(id) : DefaultFinder?.getTargetByEnemy(id);

    public List<Role>? getTargetsForBuff(Role role) =>
        (getTargetsForBuffInFight is { } query ? query(this, role) : DefaultFinder?.getTargetsForBuff(this, role))?.ToList();

    public List<Role>? getOurForBuff() => (getOurForBuffInFight is { } query ? query(this) : DefaultFinder?.getOurForBuff(this))?.ToList();

    public void InitInitSkillAttackTarget(List<Role>? targets)
    {
        if (targets is not [var first, ..]) return;
        TempTransfrom = first.Node;
        mEnemys = [.. targets];
    }

    public void setEnemy(Role role)
    {
        mEnemys ??= [];
        if (!mEnemys.Contains(role)) mEnemys.Insert(0, role);
    }

    public void clearEnemy()
    {
        mEnemys?.Clear();
        _targets?.Clear();
    }

    /// <summary>Drops the fallen from the targets and returns the one at the index.</summary>
    public Role? getTarget(int index)
    {
        if (GameData.test) return mTest;
        mEnemys?.RemoveAll(role => role.Alive() && role.IsClientDead());
        _targets = mEnemys;
        if (mEnemys == null || index >= mEnemys.Count) return null;
        return mEnemys[index].Alive() ? mEnemys[index] : mEnemys.Find(role => role.Alive());
    }

    public int getTargetCount() => (_targets = mEnemys)?.Count ?? 0;

    public int getAttackDistance() => Scaled(_skillCfgNode?.AttackDistance ?? 0);

    public int getEffectDistance() => Scaled(_skillCfgNode?.effectiveDistance ?? 0);

    private int Scaled(int distance) => (int)(distance * Math.Abs(Caster?.modelScale.X ?? 1));

    /// <summary>Every target on the stage is within reach.</summary>
    public bool targetIsInMyDistance(Role? role) => role.Alive();

    public bool targetIsInMyDistance() => targetIsInMyDistance(FirstEnemy);

    public void setTargetStatus(Role role, bool hit) => targetsStatue[role] = hit;

    public bool getTargetStatus(Role role) => targetsStatue.GetValueOrDefault(role);

    public void clearTargetStatus() => targetsStatue.Clear();

    public bool getAllTargetStatus() => mEnemys?.TrueForAll(getTargetStatus) ?? true;

    /// <summary>Whether a touch of that role counts as a hit of the skill.</summary>
    public bool _hasTarget(Role role, MySkillBase? skill = null)
    {
        if (role.mEntity is HeroEntity || (role.mEntity as NpcEntity)?.getNpcType() == 3) return false;
        skill ??= this;
        var team = role.Vo.team;
        var isOwnSide = team == skill.mRole?.Vo.team || (team != 0 && team == skill.control?.role?.Vo.team);
        if (isOwnSide && skill.control is not { canAttackAll: true }) return false;
        for (var i = 0; i < skill.getTargetCount(); i++)
            if (skill.getTarget(i) == role) return true;
        return skill.LockMode == SkillEnum.TargetLockedMode.None;
    }

    public bool hasTarget(FoeControl? controller) => controller?.role is { } role && _hasTarget(role);

    /// <summary>Keeps the targets that the skill has, and asks for new ones when none is left.</summary>
    internal List<Role> EnsureEnemies()
    {
        if (mEnemys is not { Count: > 0 }) mEnemys = getTargetsByEnemy();
        return [.. mEnemys ?? []];
    }

    private bool invalidTarget() => FirstEnemy is not { mRoleState: not RoleState.Death, isLaunchAttack: false };
}
