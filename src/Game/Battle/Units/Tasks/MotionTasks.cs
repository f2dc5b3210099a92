namespace Lantern.Game.Battle.Units.Tasks;

// Tasks that play or hold a puppet's motions.

/// <summary>Pauses the unit when one of these motions plays; <c>none</c> stands for any.</summary>
public class PauseAnimator : UnitOrder
{
    public List<RoleMotionType> motionType = [RoleMotionType.none];

    protected override void Give(FoeControl unit)
    {
        if (!unit.isRunAway) unit.pauseAction(motionType);
    }
}

/// <summary>Undoes <see cref="PauseAnimator"/>.</summary>
public class ResumeAnimator : UnitOrder
{
    public List<RoleMotionType> motionType = [RoleMotionType.none];

    protected override void Give(FoeControl unit)
    {
        if (!unit.isRunAway) unit.resumeAction(motionType, 0);
    }
}

/// <summary>Makes the unit look like snow or stone for a while. As scenery it is no target while any other foe is in play.</summary>
public class Disguise : TreeWait
{
    public Color look = new(0.93f, 0.97f, 1, 0.88f);
    public bool isScenery;

    private FoeControl? Unit => Node.Get<FoeControl>();

    public override void OnStart()
    {
        base.OnStart();
        Wear(true);
    }

    public override Status OnTick()
    {
        // The flash of a hit ends without any colour, so the look is put back.
        if (Unit?.role?.animator?.Look is { Flash.A: 0 } skin) skin.Flash = look;
        var isLast = isScenery && !RoleProbe.Instance.mTeam2.Exists(other => other.foeControl is { IsInPlay: true });
        return isLast ? Status.Success : base.OnTick();
    }

    public override void OnEnd() => Wear(false);

    private void Wear(bool isOn)
    {
        if (Unit is not { role: { } actor } unit) return;
        unit.isScenery = isScenery && isOn;
        if (isScenery) actor.mBlood?.Shown = !isOn;
        actor.animator?.Look.Flash = isOn ? look : Color.Clear;
    }
}

/// <summary>Starts a switched-off puppet at the speed that the tree names.</summary>
public class EnableAnimator : MyAction
{
    public override void OnStart() => role?.ControlAnimatorStart(Tree.NeedVar("AnimatorSpeed", 1f).Value);
}

/// <summary>Plays a motion while the task's node slides to a place of the lane.</summary>
public class BaseMoveAndPlayAction : TreeTask
{
    private const float Blend = 0.2f;

    public Var<float> TargetX = 0, Speed = 0, TargetDeviation = 5;
    public Var<Node?> AnimatorTransform = new();
    public string animatorState = "";

    protected Puppet? animator => AnimatorTransform.Value?.Get<Puppet>();

    public override void OnStart() => PlayActionWithAnimatorState(animatorState);

    public override Status OnTick()
    {
        if (animator == null) return Status.Failure;
        var x = Lane.Toward(Node.Position.X, TargetX.Value, Speed.Value * Now.GameStep);
        var hasArrived = Math.Abs(TargetX.Value - x) < TargetDeviation.Value;
        Node.Position = Node.Position with { X = hasArrived ? TargetX.Value : x };
        if (!hasArrived) return Status.Running;
        PlayActionWithAnimatorState(nameof(RoleMotionType.idle));
        return Status.Success;
    }

    public void PlayActionWithAnimatorState(string state)
    {
        if (animator is not { } puppet || !puppet.Has(state)) return;
        puppet.Speed = Math.Abs(puppet.Speed);
        puppet.Play(state, blend: Blend);
    }

    public void PlayReverseActionWithAnimatorState()
    {
        if (animator is { } puppet) puppet.Speed = -Math.Abs(puppet.Speed);
    }
}

/// <summary>Runs to a place.</summary>
public class Run : BaseMoveAndPlayAction
{
    public override void OnStart() => PlayActionWithAnimatorState(animatorState = nameof(RoleMotionType.run));
}

/// <summary>Runs backwards to a place.</summary>
public class Retreat : Run
{
    public override void OnStart()
    {
        base.OnStart();
        PlayReverseActionWithAnimatorState();
    }
}

/// <summary>Waits as long as a puppet's present motion lasts, or for its own time.</summary>
public class BasePlayAnimatorOnce : TreeWait
{
    private const float Blend = 0.1f;

    public Var<bool> isCloseAnimatiorStateTime = false;
    public Var<Node?> AnimatorTransform = new();
    public string animatorState = "";

    private float _length;

    private Puppet? animator => AnimatorTransform.Value?.Get<Puppet>();

    public void PlayAnimator()
    {
        if (animator is { } puppet && puppet.Has(animatorState)) puppet.Play(animatorState, blend: Blend);
    }

    public override Status OnTick()
    {
        if (AnimatorTransform.Value == null) return Status.Failure;
        if (isCloseAnimatiorStateTime.Value) return base.OnTick();
        if (_length <= 0) _length = animator?.Length ?? 0;
        return _length > 0 && Waited >= _length ? Status.Success : Status.Running;
    }
}

/// <summary>Sets off the particles of a gear.</summary>
public class BaseGearActions : TreeTask
{
    public override Status OnTick()
    {
        var particles = Node.Get<Particles>();
        particles?.Play();
        return When(particles != null);
    }
}
