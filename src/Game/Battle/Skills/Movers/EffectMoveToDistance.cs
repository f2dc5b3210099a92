/*
 * Sets the way from the skill's effective distance instead of the target's place and leaves the
 * flight to its base; a touch strikes without marking the target or switching the part off.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>Sweeps a part ahead over the skill's effective distance; it hits on every touch and flies on.</summary>
public class EffectMoveToDistance : EffectMoveToTarget
{
    public override Vector3 mMoveValue
    {
        // The start offset shortens the sweep on either side: without a target offset, a distance
        // of 500 and an offset of 50 give 450 to the right and -450 to the left.
        set => _moveValue = Vector3.UnitX * (value.X - Facing * mPart!.mCurrentOffset.X + mPart.mTargetOffset.X);
    }

    protected override void flushEndPos(MySkillBase skill, MySkillPart part) =>
        mMoveValue = Vector3.UnitX * skill.getEffectDistance() * Facing;

    private protected override void Touch(VolumeHit hit, Node other)
    {
        var role = other.Get<Role>();
        if (Combat.IsRelayed)
        {
            if (hit.IsFriendly(role, other)) return;
            if (role != null && hit.Skill.mTrigger(hit.Skill, role, hit.Part)) hit.StrikeRelayed(role);
        }
        else
        {
            if (role == null || other.Get<FoeControl>() is not { } enemy || !hit.Counts(enemy) || hit.Spares(enemy)) return;
            hit.Skill.TempTransfrom = other;
            hit.Strike(enemy, buffsFirst: false);
            hit.Skill.PVE_addBufferToEnemy(hit.Skill, enemy);
            hit.KnockUp(enemy);
        }
        BurstsOn(hit, other);
    }
}
