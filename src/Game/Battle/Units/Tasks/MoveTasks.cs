namespace Lantern.Game.Battle.Units.Tasks;

// Orders that move a unit along the lane.

/// <summary>Walks to a point or, without one, to a goal some way from where the unit first stood.</summary>
public class Walk : UnitOrder
{
    public bool WalkByParent;
    public Var<float> MoveSpeed = 0, RandomPositonX = 0;
    public Vector3 pos;

    protected override FoeControl? Unit => field ??= this.Owner(WalkByParent).Get<FoeControl>();

    protected override void Give(FoeControl unit)
    {
        unit.MoveSpeed = MoveSpeed.Value;
        if (pos == Vector3.Zero) pos = unit.Node.OnLane(unit.X + RandomPositonX.Value);
        SetOut(unit);
    }

    protected virtual void SetOut(FoeControl unit) => unit.MovePos(pos);

    protected override bool IsBusy(FoeControl unit) => unit.isCanMove;
}

/// <summary>Like <see cref="Walk"/>, with a leap.</summary>
public class Jump : Walk
{
    protected override void SetOut(FoeControl unit) => unit.JumpPos(pos);
}

/// <summary>Walks to a place of the lane; place 0 advances on the nearest opponent.</summary>
public class WalkLocal : UnitOrder
{
    public Var<float> MoveSpeed = 0, RandomPositonX = 0;
    public bool changeDir;
    public Vector3 pos;

    protected override void Give(FoeControl unit)
    {
        (unit.MoveSpeed, unit.moveChangeDir) = (MoveSpeed.Value, changeDir);
        // A unit that was hiding behind something returns to the depth at which all fight.
        unit.MovePos((pos == Vector3.Zero ? Node.OnLane(RandomPositonX.Value) : pos with { X = RandomPositonX.Value }) with { Z = 0 });
    }

    protected override bool IsBusy(FoeControl unit) => unit.isCanMove;
}

/// <summary>Like <see cref="WalkLocal"/>, but runs until the unit has arrived. A fleeing unit ignores it.</summary>
public class WalkTo : WalkLocal
{
    protected override void Give(FoeControl unit)
    {
        if (!unit.isRunAway) base.Give(unit);
    }

    protected override bool IsBusy(FoeControl unit) => unit.IsMoving;
}

/// <summary>Moves a weather object some way, with one of its numbered actions on the way and another at the end.</summary>
public class WalkAction : UnitOrder
{
    public Var<float> MoveSpeed = 0, MoveDistance = 0;
    public int Walk, Idle;

    public override Status OnTick()
    {
        var status = base.OnTick();
        if (status == Status.Success) Play(Idle);
        return status;
    }

    protected override void Give(FoeControl unit)
    {
        unit.MoveSpeed = MoveSpeed.Value;
        unit.MovePos(Node.OnLane(unit.X + MoveDistance.Value));
        Play(Walk);
    }

    protected override bool IsBusy(FoeControl unit) => unit.isMoveToPos;

    private void Play(int action) => WeatherAniController.Of(Node)?.PlayAction(action);
}

/// <summary>Returns to the unit's place in its row.</summary>
public class WalkBack : UnitOrder
{
    protected override void Give(FoeControl unit) => unit.WalkBack();

    protected override bool IsBusy(FoeControl unit) => unit.IsMoveBack;
}

/// <summary>Steps back a little.</summary>
public class Back : UnitOrder
{
    protected override void Give(FoeControl unit) => unit.Back();

    protected override bool IsBusy(FoeControl unit) => unit.IsBack;
}

/// <summary>Flees; fails when the unit is paused, and never ends otherwise.</summary>
public class RunAway : UnitOrder
{
    public override Status OnTick() => Unit is { isPaused: false } ? Status.Running : Status.Failure;

    protected override void Give(FoeControl unit) => unit.RunAway();
}

/// <summary>Ends every move.</summary>
public class StopMove : UnitOrder
{
    protected override void Give(FoeControl unit) => unit.stopOtherMove();
}

/// <summary>Turns the unit.</summary>
public class ChangeLookFace : UnitOrder
{
    public LookFaceType LookType;

    protected override void Give(FoeControl unit) => unit.ChangeLookFace(LookType);
}

public enum ChangeMoveSpeedType { Myself, All }

/// <summary>Changes the walking speed, or the whole pace, of the unit or of all foes; for <see cref="time"/> seconds if above 0.</summary>
public class ChangeMoveSpeed : MyAction
{
    public ChangeMoveSpeedType type;
    public float time = -1, speed;
    public bool isOnlyMoveSpeed;

    public override void OnStart()
    {
        List<FoeControl?> units = type == ChangeMoveSpeedType.All
            ? RoleProbe.Instance.mTeam2.ConvertAll(foe => foe.foeControl)
            : [foeControl];
        foreach (var unit in units.OfType<FoeControl>())
        {
            var usual = isOnlyMoveSpeed ? unit.moveSpeed2 : 1;
            Set(unit, speed);
            if (time > 0) this.After(time, () => Set(unit, usual));
        }
    }

    private void Set(FoeControl unit, float value)
    {
        if (isOnlyMoveSpeed) unit.MoveSpeed = value;
        else if (unit.role is { } actor)
            actor.timeScale = actor.moveTimeScale = actor.skillRunTimeScale = actor.attackBackTimeScale = actor.movebackTimeScale = value;
    }
}

/// <summary>Slides the task's node to another, without any motion.</summary>
public class MoveTo : TreeTask
{
    public Var<Node?> TargetPosition = new();
    public Var<float> Speed = 0, TargetDeviation = 0;

    public override Status OnTick()
    {
        if (TargetPosition.Value is not { } target || !target.Alive()) return Status.Failure;
        Node.Position = Node.Position with { X = Lane.Toward(Node.Position.X, target.Position.X, Speed.Value * Now.GameStep) };
        return Lane.Between(Node, target) < TargetDeviation.Value ? Status.Success : Status.Running;
    }
}

/// <summary>Moves the place at which the unit is attacked, while its puppet stays.</summary>
public class MoveAttackPos : TreeTask
{
    public Vector3 Offset;
    public float ResumeTime = -1;

    public override void OnStart()
    {
        ShiftTo(Offset);
        if (ResumeTime > 0) this.After(ResumeTime, () => ShiftTo(Vector3.Zero));
    }

    private void ShiftTo(Vector3 offset)
    {
        var shift = Tree.NeedVar(TreeVariables.AttackPosOffset, Vector3.Zero);
        if (Lane.ShiftUnderPuppet(Node, offset - shift.Value)) shift.Value = offset;
    }
}

/// <summary>Chooses a place some way to the left.</summary>
public class RandomPosition : TreeTask
{
    public Var<float> RandomPositionX = 0, MinPositionX = 0, MaxPositionX = 0;

    public override void OnStart()
    {
        if (MinPositionX.Value < MaxPositionX.Value)
            RandomPositionX.Value = Node.Position.X - Chance.Float(MinPositionX.Value, MaxPositionX.Value);
    }
}

/// <summary>Keeps a chosen place at a distance from an opponent.</summary>
public class CheckPosition : TreeTask
{
    public Var<float> RandomPositionX = 0, AlertDistance = 0;
    public Var<Node?> RecentRole = new();

    public override void OnStart()
    {
        if (RecentRole.Value is { } near) RandomPositionX.Value = Math.Max(RandomPositionX.Value, near.Position.X + AlertDistance.Value);
    }
}
