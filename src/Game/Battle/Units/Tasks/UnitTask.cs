namespace Lantern.Game.Battle.Units.Tasks;

// The tasks have a namespace of their own: their names, such as Attack or Idle, are for trees and would be in the way of code.

/// <summary>Gives its unit one order, and runs while the unit carries it out.</summary>
public abstract class UnitOrder : MyAction
{
    protected virtual FoeControl? Unit => foeControl;

    public sealed override void OnStart()
    {
        if (Unit is { } unit) Give(unit);
    }

    public override Status OnTick() => Unit is { } unit && IsBusy(unit) ? Status.Running : Status.Success;

    protected virtual void Give(FoeControl unit) { }

    protected virtual bool IsBusy(FoeControl unit) => false;
}

/// <summary>A question about the task's unit; without a unit the answer is no.</summary>
public abstract class UnitCheck : MyConditional
{
    protected virtual FoeControl? Unit => foeControl;

    public sealed override Status OnTick() => When(Unit is { } unit && Holds(unit));

    protected abstract bool Holds(FoeControl unit);
}

/// <summary>Compares a number with the task's setting; without a number the answer is no.</summary>
public abstract class NumberCheck : MyConditional
{
    public PowerPointType Type;
    public int m_Value;

    protected abstract float? Number { get; }

    public sealed override Status OnTick() => When(Number is { } number && Type.Holds(number, m_Value));
}

internal static class TaskSearch
{
    /// <summary>The task's node, or its parent when asked.</summary>
    public static Node Owner(this TreeTask task, bool byParent) => byParent ? task.Node.Parent ?? task.Node : task.Node;

    /// <summary>The task's node, or its parent when asked and that has a tree.</summary>
    public static Node TreeOwner(this TreeTask task, bool byParent) => task.Owner(byParent && task.Node.Parent?.Get<Tree>() != null);

    public static Tree? WeatherTree(this Node? node) => node == null ? null : ChangeWeather.TreesOf(node).FirstOrDefault();

    /// <summary>A call that is dropped with the task's node; without a delay it runs at once.</summary>
    public static void After(this TreeTask task, float seconds, Action call) =>
        DelayFixed.getInstance.RunFunctionForSeconds(call, task.Node, seconds);

    /// <summary>The place of that x on the line where the node stands. An x of 0 gives the zero point: "advance".</summary>
    public static Vector3 OnLane(this Node node, float x) => x == 0 ? Vector3.Zero : node.Position with { X = x };
}
