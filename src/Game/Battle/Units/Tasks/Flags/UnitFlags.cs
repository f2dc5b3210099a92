namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>A task about the flags of certain units.</summary>
public abstract class FlagSearch : TreeTask
{
    /// <summary>Distances count from the parent of the task's object.</summary>
    public bool ParentPosition { get; set; }

    /// <summary>Only so many of the nearest; negative: all.</summary>
    public int Count { get; set; } = -1;

    public InfluenceType type { get; set; }

    /// <summary>Below 1: everybody on screen.</summary>
    public int distance { get; set; } = 500;

    public BuffConditionType condition { get; set; }
    public List<int> ConditionFlagId { get; set; } = [];
}

/// <summary>The flags of a unit are a list in its tree.</summary>
public static class UnitFlags
{
    private const string FlagList = "FlagActionListInt", GroupSwitch = "FlagActionGroupId", RobotTree = "robot";

    public static List<int> Of(Tree tree) => tree.NeedVar<List<int>>(FlagList, []).Value;

    public static Var<bool> Switch(Tree tree, int group) => tree.NeedVar(GroupSwitch + group, false);

    /// <summary>The flag lists of the units that a search around an object finds. The player is never among them.</summary>
    public static List<List<int>> Find(FlagSearch search, Node owner)
    {
        var centre = search.ParentPosition ? owner.Parent ?? owner : owner;
        var units = BuffAction.Candidates(search.type, owner.Get<Role>()).Where(unit => unit.Alive() && unit != RoleProbe.Instance.ccLeader
            && (search.distance < 1 ? BuffAction.IsOnScreen(unit) : Lane.Between(centre, unit.Node) < search.distance));
        if (search.Count >= 0) units = units.OrderBy(unit => Lane.Between(owner, unit.Node)).Take(search.Count);
        return
        [
            .. units.Select(TreeOf).OfType<Tree>().Select(Of).Where(flags => search.condition == BuffConditionType.None
                || flags.Exists(search.ConditionFlagId.Contains) == (search.condition == BuffConditionType.Have)),
        ];
    }

    private static Tree? TreeOf(Role unit) =>
        unit.foeControl?.foeBehaviorTree ?? unit.Node.Below<Tree>().Find(tree => tree.Name == RobotTree);
}
