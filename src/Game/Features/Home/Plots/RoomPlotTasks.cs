namespace Lantern.Game.Features.Home;

public enum RolePosType { None, FixedPos, NearDaze }

public enum PlotTriggerKey { None, PlotBegin, PlotEnd, PlotEat, PlotSearch, PlotQuestion, PlotUpdateOut }

/// <summary>Gives another role of a room scene its cue.</summary>
public class BroadWaitRole : TreeTask
{
    public PlotRoleType begRole, endRole;

    public override void OnStart() => DispatchMethod.dispatchEvent(UnitsEvents.BroadOtherRole, (begRole, endRole));
}

/// <summary>Waits for a cue; one given earlier does not count.</summary>
public class WaitOtherRole : TreeTask
{
    public PlotRoleType begRole, endRole;

    private bool isJixu;

    public override void OnStart()
    {
        isJixu = false;
        DispatchMethod.registerEvent(UnitsEvents.BroadOtherRole, OnCue);
    }

    public override Status OnTick() => isJixu ? Status.Success : Status.Running;

    public override void OnEnd() => DispatchMethod.removeEvent(UnitsEvents.BroadOtherRole, OnCue);

    private void OnCue(object? cue) => isJixu |= (begRole, endRole).Equals(cue);
}

/// <summary>Puts the role at a fixed place, or beside the companion and facing it. A role of the home walks there.</summary>
public class ChangeRolePosition : TreeTask
{
    public RolePosType PosType;
    public Vector3 RolePos;

    /// <summary>How long a role of the home walks.</summary>
    public float time;

    private float _arrives;

    public override void OnStart()
    {
        _arrives = Now.Game;
        var (role, companion) = (Node.Get<PlotControl>()?.RoleNode ?? Node,
            RoleManager.Instance.getHero()?.Node ?? CompanionFigure.Current?.Node);
        if (PosType == RolePosType.None || (PosType == RolePosType.NearDaze && companion == null)) return;
        var place = PosType == RolePosType.NearDaze ? companion!.Position + RolePos : RolePos;
        if (role.Get<PlotRoleBase>() is { } walker && time > 0)
        {
            walker.Walk(place, time, left: RolePos.X > 0);
            _arrives += time;
            return;
        }
        role.Position = place;
        if (PosType == RolePosType.NearDaze) role.Scale = new Vector3(RolePos.X > 0 ? 1 : -1, 1, 1);
    }

    public override Status OnTick() => Now.Game < _arrives ? Status.Running : Status.Success;
}

/// <summary>Changes the role's face, and announces it to those that react to it, such as the companion.</summary>
public class ChangeRoleState : TreeTask
{
    public PlotRoleState state;

    public override void OnStart()
    {
        Node.Get<PlotRoleBase>()?.changeState(state);
        DispatchMethod.dispatchEvent(PlotCommand.ChangeWeierState, state);
    }
}

/// <summary>The role shows this face.</summary>
public class CheckRoleState : TreeCheck
{
    public PlotRoleState state;

    public override Status OnTick() => When(Node.Get<PlotRoleBase>()?.getState() == state);
}

/// <summary>Moves the food bowl.</summary>
public class MoveFoodPosition : TreeTask
{
    public Vector3 movePos;
    public float time;

    public override void OnStart() => Node.Get<PlotControl>()?.MoveFood(movePos, time);
}

/// <summary>This player has seen the scene to its end less often than <see cref="TriggerNum"/>.</summary>
public class CheckTriggerTime : TreeCheck
{
    public PlotTriggerKey TriggerKey;
    public int TriggerNum = 1;
    public string OtherData = "";

    private string? _showing;

    // For a tree without a plot runner, the scene has been seen when the tree completes.
    public override void OnWake() => Tree.Completed.Add(_ => Record());

    /// <summary>This player has seen such a scene at least once.</summary>
    public static bool HasSeen(PlotTriggerKey key, string data) => Prefs.Int(NameOf(key, 0, data)) == 1;

    private static string NameOf(PlotTriggerKey key, int use, string data) => $"{key}{use}{data}{RoleManager.Instance.getEntityID()}";

    public override Status OnTick()
    {
        _showing = Enumerable.Range(0, Math.Max(TriggerNum, 1)).Select(use => NameOf(TriggerKey, use, OtherData))
            .FirstOrDefault(key => Prefs.Int(key) != 1);
        if (_showing != null) Node.Get<PlotControl>()?.setOverFunc(Tree, Record);
        return When(_showing != null);
    }

    private void Record()
    {
        if (_showing != null) Prefs.Set(_showing, 1);
        _showing = null;
    }
}
