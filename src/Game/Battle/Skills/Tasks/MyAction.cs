namespace Lantern.Game.Battle.Skills;

/// <summary>The base of the actions in the trees of stage units.</summary>
public abstract class MyAction : TreeTask
{
    public Role? role => field ??= Node.Get<Role>();

    public FoeControl? foeControl => field ??= Node.Get<FoeControl>();
}

/// <summary>The base of the conditions in the trees of stage units.</summary>
public abstract class MyConditional : TreeCheck
{
    public Role? role => field ??= Node.Get<Role>();

    public FoeControl? foeControl => field ??= Node.Get<FoeControl>();
}
