namespace Lantern.Game.Battle.Skills;

/// <summary>A beam between caster and target.</summary>
public class EffectScaleToTarget : EffectMoveToTarget
{
    /// <summary>The beam spans the whole way at once and hits nothing by its volume; otherwise it grows toward the target.</summary>
    public bool isImmediately = true;

    private float _stepSizeY;

    protected override bool HitsOnce => false;

    public override void mSetActive(bool on)
    {
        Node.Get<MySkillPart>()?.getEffect()?.Shown = on;
        base.mSetActive(on);
    }

    protected override void flushEndPos(MySkillBase skill, MySkillPart part)
    {
        base.flushEndPos(skill, part);
        Node.Scale = Vector3.One;
        if (!isImmediately || collider == null || skill.PlaceOf(skill.Caster) is not { } start) return;
        PointAlong(_moveValue);
        if (part.mTarget.Unit() != null) Node.Scale = Node.Scale with { X = _moveValue.Length() / collider.Size.X };
        Node.Position = start + _moveValue / 2;
    }

    // The middle moves at half the speed while the beam grows.
    protected override Vector3 StraightStep(float share) => base.StraightStep(share) / 2;

    protected override void flushStep(MySkillPart part)
    {
        if (isImmediately || collider == null) return;
        base.flushStep(part);
        _stepSizeY = Share(part) * _moveValue.Length() / collider.Size.Y;
    }

    protected override void flushMove(MySkillPart part)
    {
        if (isImmediately || !Advance(part)) return;
        if (part.mTarget.Unit() != null) Node.Scale += Vector3.UnitX * _stepSizeY;
        PointAlong(_moveValue);
    }

    private protected override void Touch(VolumeHit hit, Node other)
    {
        if (!isImmediately) base.Touch(hit, other);
    }
}
