namespace Lantern.Game.Battle.Skills;

/// <summary>A task in the tree of a unit of the stage.</summary>
public abstract class UnitTask : TreeTask
{
    private Role? _role;
    private FoeControl? _foeControl;

    public Role? role => _role ??= Node.Get<Role>();

    public FoeControl? foeControl => _foeControl ??= Node.Get<FoeControl>();
}

/// <summary>The base of the actions in the trees of stage units.</summary>
public abstract class MyAction : UnitTask;

/// <summary>The base of the conditions in the trees of stage units.</summary>
public abstract class MyConditional : UnitTask
{
    protected override bool IsQuestion => true;
}
