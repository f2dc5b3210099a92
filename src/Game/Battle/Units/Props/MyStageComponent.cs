namespace Lantern.Game.Battle.Units;

/// <summary>A component that acts on the unit it sits on.</summary>
public abstract class MyStageComponent : Component
{
    public Role? role => field ??= Node.Get<Role>();

    public FoeControl? foeControl => field ??= Node.Get<FoeControl>();

    /// <summary>Whether a switch was set; it is cleared.</summary>
    protected static bool Take(ref bool flag)
    {
        var wasSet = flag;
        flag = false;
        return wasSet;
    }
}
