namespace Lantern.Game.Battle.Skills;

/// <summary>
/// Flies a shot in an arc that ends on its target, wherever that has moved. It has no volume: the part hits by its timer,
/// whose time is the shot's live time.
/// </summary>
public class EffectShot : EffectMoveBase
{
    /// <summary>The distance from which on the arc has its full height; shorter shots fly flatter.</summary>
    private const float FullArcWay = 500;

    /// <summary>Seconds of the live time that the shot waits, unseen, for the caster's motion to let go of it.</summary>
    public float windUp;

    private Vector3 _start;
    private float _elapsed;

    protected override void flushEndPos(MySkillBase skill, MySkillPart part)
    {
        (_start, _elapsed) = (Node.Position, 0);
        part.getEffect()?.Shown = windUp <= 0;
    }

    protected override void flushStep(MySkillPart part) => _elapsed += CastersStep;

    protected override void flushResult(MySkillPart part)
    {
        if (_elapsed < part.mCurrentLiveTime) return;
        _endTime = -1;
        part.explodeEffectShow();
    }

    protected override void flushMove(MySkillPart part)
    {
        if (_elapsed < windUp || mSkill?.PlaceOf(part.mTarget) is not { } target) return;
        part.getEffect()?.Shown = _endTime >= 0;
        var way = target + part.mTargetOffset - _start;
        var lift = mGravity * Math.Min(1, Math.Abs(way.X) / FullArcWay);
        var done = Math.Min(1, (_elapsed - windUp) / (part.mCurrentLiveTime - windUp));
        Node.Position = _start + way * done + Vector3.UnitY * lift * done * (1 - done);

        // Mirrored, not turned over, when it flies left; upright again for the explosion.
        var slope = _endTime < 0 ? 0 : MathF.Atan2(way.Y + lift * (1 - 2 * done), Math.Abs(way.X));
        Node.Angles = new Vector3(0, 0, float.RadiansToDegrees(slope) * MathF.CopySign(1, way.X));
        Node.Scale = Node.Scale with { X = MathF.CopySign(Node.Scale.X, way.X) };
    }
}
