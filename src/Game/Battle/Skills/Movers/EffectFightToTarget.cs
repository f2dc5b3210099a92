/*
 * Moves a skill part along a straight thrust and strikes what its box collider meets. The part's
 * effect event opens a window through setActive, which switches on both collider and component;
 * OnFrame closes it once its time is over. flushEndPos sets the path through mMoveValue, and
 * StraightStep gives a share of it.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>A thrust: the part moves and hits only during the windows that its damage times open.</summary>
public class EffectFightToTarget : EffectMoveToTarget
{
    private float _activeEndTime;

    public override Vector3 mMoveValue
    {
        set
        {
            // The path runs from the part's own offset to the aim point. Facing 1, with a value of
            // X 3, an offset of X 0.5 and an aim of 0, gives X 2.5. A skill with a control keeps
            // only the X of the value.
            var (offset, aim) = (mPart!.mCurrentOffset, mPart.mTargetOffset);
            var way = mSkill!.control != null ? value * Vector3.UnitX : value;
            _moveValue = way + new Vector3(aim.X - Facing * offset.X, aim.Y - offset.Y, -aim.Z - offset.Z);
        }
    }

    protected override void OnMade()
    {
        base.OnMade();
        Node.Get<MySkillPart>()?.mEffectEvent = setActive;
        mSetActive(false);
    }

    public override void mSetMove(MySkillBase skill)
    {
        base.mSetMove(skill);
        mSetActive(false);
    }

    public override void mSetActive(bool on)
    {
        collider?.Enabled = on;
        Enabled = on;
    }

    /// <summary>Opens a hit window of so many seconds.</summary>
    public void setActive(float actionTime)
    {
        mSetActive(true);
        // A new window replaces the end of the last: 0.3 seconds opened at 10 and again at 10.2
        // end after 10.5, not 10.6.
        _activeEndTime = Now.Game + actionTime;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Now.Game > _activeEndTime) mSetActive(false);
    }

    protected override void flushEndPos(MySkillBase skill, MySkillPart part)
    {
        if (skill.Caster?.Node is not { } caster) return;
        var target = part.mTarget?.Node;
        var reach = skill.getEffectDistance();
        // With a reach of 4, a target 3 away is met where it stands; for one 5 away the thrust
        // goes 4 straight ahead.
        var reaches = target != null && (GameData.test || Vector3.Distance(target.Position, caster.Position) <= reach);
        mMoveValue = reaches ? target!.Position - caster.Position : Vector3.UnitX * reach * Facing;
        setGravityStatus(!FacesRight);
    }

    protected override Vector3 StraightStep(float share) => share * _moveValue;

    protected override void flushMove(MySkillPart part) => Advance(part);

    protected override void flushResult(MySkillPart part)
    {
        if (Now.Game >= _endTime) _endTime = -1;
    }

    private protected override void Touch(VolumeHit hit, Node other)
    {
        if (!hit.Part.isBoxCollider) return;
        var role = other.Get<Role>();
        if (Combat.IsRelayed)
        {
            RolePlaySkill(hit, role, other, null);
        }
        else if (role != null && other.Get<FoeControl>() is { } enemy && hit.Counts(enemy) && !hit.Spares(enemy))
        {
            hit.Strike(enemy, buffsFirst: true);
            hit.KnockUp(enemy);
        }
    }
}
