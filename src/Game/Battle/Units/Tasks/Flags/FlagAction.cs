namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Once started, keeps adding flags to the units around its object, or removing them.</summary>
public class FlagAction : FlagSearch
{
    /// <summary>The tasks of one group share a switch.</summary>
    public int GroupId;

    public float RefreshTime = 0.2f, DelayStart;

    /// <summary>So many passes; negative: no limit.</summary>
    public int OperationTimer = -1;

    /// <summary>One pass, at once.</summary>
    public bool isFlush;

    public BuffOperationType Operation;
    public List<int> FlagID = [];

    private int m_timer;

    public override void OnStart()
    {
        OnCompleted();
        UnitFlags.Switch(Tree, GroupId).Value = true;
        m_timer = OperationTimer;
        if (isFlush) Pass();
        else DelayFixed.getInstance.RunFunctionLoop(Pass, Node, RefreshTime, DelayStart);
    }

    public override void OnCompleted() => DelayFixed.getInstance.RemoveRunFunctionLoop(Pass);

    private void Pass()
    {
        if (!UnitFlags.Switch(Tree, GroupId).Value) return;
        if (m_timer == 0)
        {
            OnCompleted();
            return;
        }
        m_timer--;
        foreach (var flags in UnitFlags.Find(this, Node))
        {
            if (Operation == BuffOperationType.Add) flags.AddRange([.. FlagID.Except(flags)]);
            else flags.RemoveAll(FlagID.Contains);
        }
    }
}

/// <summary>Switches off the flag actions of one group of its tree, until one of them starts again.</summary>
public class DisableFlagAction : TreeTask
{
    public int GroupId;

    public override void OnStart() => UnitFlags.Switch(Tree, GroupId).Value = false;
}

/// <summary>Some unit around the object meets the condition on its flags.</summary>
public class IsFlagAction : FlagSearch
{
    protected override bool IsQuestion => true;

    public override Status OnTick() => When(UnitFlags.Find(this, Node).Count > 0);
}

/// <summary>The own tree, or the parent's, holds one of these flags, or none of them.</summary>
public class IsFlag : TreeCheck
{
    public bool ParentTree;
    public IsHasViewType type;
    public int[] FlagId = [];

    public override Status OnTick() =>
        When((ParentTree ? Node.Parent?.Get<Tree>() : Tree) is { } tree
            && UnitFlags.Of(tree).Exists(FlagId.Contains) == (type == IsHasViewType.Has));
}
