namespace Lantern.Game.Battle.Skills;

/// <summary>
/// Carries the caster's puppet and its buffs to its target and back for a blow at close range.
/// The unit itself keeps its place in the line. The puppet arrives when the live time is over.
/// </summary>
public class EffectLunge : EffectMoveBase
{
    private const float StaySeconds = 0.1f, ReturnSeconds = 0.25f;

    /// <summary>The room left between the two bodies for the weapon and the motion's own step.</summary>
    private const float ArmsLength = 60;

    /// <summary>Who stands further back also stops further back, so that an army strikes as a row and not as a heap.</summary>
    private const float QueueShare = 0.4f;

    private Node? _puppet, _shadow;
    private float _way, _elapsed;

    protected override void flushEndPos(MySkillBase skill, MySkillPart part)
    {
        (_puppet, _way, _elapsed) = (skill.Caster?.animator?.Node, 0, 0);
        if (_puppet?.Parent is not { } body || part.mTarget is not { } target || !target.Alive()) return;
        _shadow = body.Find("shadow");
        var gap = body.FromWorld(target.Node.WorldPosition).X;
        var room = ArmsLength + (body.Get<Walker>()?.Radius ?? 0) + (target.Node.Get<Walker>()?.Radius ?? 0);
        room += QueueShare * DepthInLine(skill.Caster!);
        _way = MathF.CopySign(Math.Max(0, Math.Abs(gap) - room), gap);
    }

    protected override void flushStep(MySkillPart part) => _elapsed += CastersStep;

    protected override void flushResult(MySkillPart part)
    {
        if (_elapsed >= part.mCurrentLiveTime + StaySeconds + ReturnSeconds) _endTime = -1;
    }

    protected override void flushMove(MySkillPart part)
    {
        var there = Math.Min(1, _elapsed / part.mCurrentLiveTime);
        var back = Math.Clamp((_elapsed - part.mCurrentLiveTime - StaySeconds) / ReturnSeconds, 0, 1);
        Shift(_way * there * there * (1 - back) * (1 - back));
    }

    protected override void OnHidden()
    {
        if (_endTime >= 0) Shift(0);
    }

    private static float DepthInLine(Role caster) =>
        caster.IsOwnSide && RoleProbe.Instance.mGetFromRole(caster.Vo.team) is { } foremost ? Math.Abs(foremost.X - caster.X) : 0;

    private void Shift(float x)
    {
        if (!_puppet.Alive()) return;
        _puppet.Position = _puppet.Position with { X = x };
        _shadow?.Position = _shadow.Position with { X = x };
        foreach (var view in mSkill?.Caster?.deBuffs ?? [])
        {
            if (view.mEffectTarget is { } worn && worn.Parent == _puppet.Parent) worn.Position = worn.Position with { X = x };
        }
    }
}
