namespace Lantern.Game.Battle.Skills;

/// <summary>
/// Carries the caster's puppet to its target's and back for a blow at close range. The unit itself keeps its place in the line.
/// The puppet arrives when the live time is over. Two that charge each other meet on the way; comrades stop behind each other.
/// </summary>
public class EffectLunge : EffectMoveBase
{
    private const float StaySeconds = 0.1f, ReturnSeconds = 0.25f;

    /// <summary>The room left between the two bodies for the weapon and the motion's own step.</summary>
    private const float ArmsLength = 72;

    /// <summary>The share of a comrade's width by which a puppet stays behind it.</summary>
    private const float Queueing = 0.9f;

    /// <summary>
    /// The share of the way in which a puppet claims its whole room. Comrades who learned of it later would run past their places first.
    /// </summary>
    private const float Claim = 0.25f;

    private static readonly List<EffectLunge> Running = [];

    private Role? _caster, _target;
    private float _from, _elapsed, _share, _kept, _way;

    private float Distance => Math.Abs(_target!.Node.WorldPosition.X - _caster!.Node.WorldPosition.X);

    protected override void flushEndPos(MySkillBase skill, MySkillPart part)
    {
        // A second blow moves the puppet on from where the first has brought it.
        _kept = Running.Find(other => other._caster == skill.Caster)?._share ?? 0;
        (_caster, _target, _elapsed, _share) = (skill.Caster, part.mTarget, 0, _kept);
        Running.RemoveAll(other => other == this || other._caster == _caster);
        if (!_caster.Alive() || !_target.Alive()) return;
        _caster.StayAhead();
        _from = _caster.Lunge;
        Running.Add(this);
    }

    protected override void flushStep(MySkillPart part) => _elapsed += CastersStep;

    protected override void flushResult(MySkillPart part)
    {
        if (_elapsed >= part.mCurrentLiveTime + StaySeconds + ReturnSeconds) _endTime = -1;
    }

    protected override void flushMove(MySkillPart part)
    {
        if (_endTime < 0 || !_caster.Alive() || !_target.Alive()) Stop();
        if (!Running.Contains(this)) return;
        var run = Math.Min(1, _elapsed / part.mCurrentLiveTime);
        var stays = MathF.Pow(1 - Math.Clamp((_elapsed - part.mCurrentLiveTime - StaySeconds) / ReturnSeconds, 0, 1), 2);
        _share = Math.Max(_kept, Math.Min(1, run / Claim)) * stays;
        // Nobody steps forward again on the way back, when the others make room.
        if (stays == 1) _way = Way(_caster!, _target!);
        _caster!.Lunge = float.Lerp(_from, _way, run * run) * stays;
    }

    protected override void OnHidden() => Stop();

    private static float RadiusOf(Role unit) => (unit.mCharacterController?.Radius ?? 0) * Math.Abs(unit.Node.Scale.X);

    private float Way(Role caster, Role target)
    {
        var between = target.X - caster.X;
        var free = Math.Abs(between) + MathF.Sign(between) * target.Lunge - ArmsLength - RadiusOf(caster) - RadiusOf(target);
        foreach (var other in Running)
        {
            if (other._target == target && other._caster.Alive() && other.Distance < Distance)
                free -= other._share * Queueing * 2 * RadiusOf(other._caster);
        }
        return MathF.CopySign(Math.Max(0, free), between);
    }

    private void Stop()
    {
        if (Running.Remove(this) && _caster.Alive()) _caster.FallBack(ReturnSeconds);
    }
}
