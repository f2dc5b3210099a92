namespace Lantern.Game.Battle.Skills;

/// <summary>The base of the actions in the trees of stage units.</summary>
public abstract class MyAction : TreeTask
{
    private Role? _role;
    private FoeControl? _foeControl;

    public Role? role => _role ??= Node.Get<Role>();

    public FoeControl? foeControl => _foeControl ??= Node.Get<FoeControl>();
}

/// <summary>The base of the conditions in the trees of stage units.</summary>
public abstract class MyConditional : TreeCheck
{
    private Role? _role;
    private FoeControl? _foeControl;

    public Role? role => _role ??= Node.Get<Role>();

    public FoeControl? foeControl => _foeControl ??= Node.Get<FoeControl>();
}
