/*
 * Flies a part along a straight way with an arc added, and turns the contacts of its box into
 * hits. mSetMove starts a cast: it resets the arc, lets flushEndPos set _moveValue and the tilts,
 * then switches the part on. In each unpaused frame flushStep works out _step before flushMove
 * applies it. OnMeet hands contacts to Touch, which strikes directly in a simulated fight and goes
 * through RolePlaySkill in a relayed one.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>
/// BurstsOn looks the member names up as layer names, so renaming one changes which scenery counts.
/// </summary>
public enum EffectHitLayer { none, floor }

/// <summary>Carries a part from the caster to the target in an arc, and hits what its volume touches.</summary>
public class EffectMoveToTarget : EffectMoveBase
{
    private const float MaxTilt = 45;

    /// <summary>Deep enough for the volume to reach a target in a knock-up flight.</summary>
    private const float DepthForFlyers = 10;

    /// <summary>Layers of scenery on which the part bursts.</summary>
    public List<EffectHitLayer> mHitLayers = [];

    /// <summary>
    /// At 2 the pull runs from mGravity to its negative over the live time, so the arc comes back
    /// to the straight way; with a gravity of 800, a rate of 1 would end about 400 above it.
    /// </summary>
    public float mDownRate = 2;

    /// <summary>Above 0: a fixed step per frame instead of a share of the way.</summary>
    public float moveSpeed;

    /// <summary>What the part does to the weather objects that it touches.</summary>
    public WeatherCollider m_colliderProperty;

    protected Box? collider;
    protected float _currentGravity;

    private Quaternion from = Quaternion.Identity, to = Quaternion.Identity;

    /// <summary>
    /// Needs mPart, which mSetMove sets before it calls flushEndPos. Without a target offset, an X
    /// of 300 and a start offset of 40 give 260 facing right, and -300 gives -260 facing left.
    /// </summary>
    public override Vector3 mMoveValue
    {
        set
        {
            var (offset, aim) = (mPart!.mCurrentOffset, mPart.mTargetOffset);
            _moveValue = value + new Vector3(0, aim.Y - offset.Y, -aim.Z - offset.Z);
            setMoveValueOffset(FacesRight);
        }
    }

    protected bool FacesRight => mPart?.FacesRight != false;

    protected int Facing => FacesRight ? 1 : -1;

    protected override void OnMade()
    {
        base.OnMade();
        collider = VolumeHit.Prepare(Node);
    }

    public override void mSetMove(MySkillBase skill)
    {
        // flushStep wears this down during the flight, so each cast must start from the full
        // value.
        _currentGravity = mGravity;
        base.mSetMove(skill);
    }

    public override void mSetActive(bool on)
    {
        collider?.Enabled = on;
        base.mSetActive(on);
    }

    protected override void flushEndPos(MySkillBase skill, MySkillPart part)
    {
        if (skill.PlaceOf(skill.Caster) is not { } start) return;
        setMoveValue(skill.PlaceOf(part.mTarget), start, FacesRight);
        setGravityStatus(!FacesRight);
    }

    public void setMoveValue(Vector3? target, Vector3 attacker, bool theDir)
    {
        var reach = mSkill!.getEffectDistance() * (theDir ? 1 : -1);
        // A null target makes the whole difference null, and the way then falls back on the
        // effective distance, signed by the direction.
        mMoveValue = target - attacker ?? new Vector3(reach, reach, 0);
    }

    public void setMoveValueOffset(bool theDir) => _moveValue += mPart!.mTargetOffset + mPart.mCurrentOffset * (theDir ? -1 : 1);

    public void setGravityStatus(bool changeDir)
    {
        if (mGravity == 0) return;
        // Reads the way, so that must be set first. The sign of X mirrors the tilt: a full share
        // turns the part from 45 to -45 degrees on the way right, and from 135 to 225 on the way
        // left.
        var share = _moveValue.X == 0 ? 1 : Vector3.Distance(Node.Position, mSkill!.TargetLocalPos) / _moveValue.X;
        var tilt = Math.Clamp(share, -1, 1) * MaxTilt;
        var level = changeDir ? 180 : 0;
        (from, to) = (Tilted(level + tilt), Tilted(level - tilt));
        Node.Turn = from;

        static Quaternion Tilted(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
    }

    public int getDirection() => Facing;

    /// <summary>The share of the live time that this frame takes.</summary>
    protected static float Share(MySkillPart part) => Now.GameStep / (part.mCurrentLiveTime > 0 ? part.mCurrentLiveTime : 1);

    protected virtual float DownRate => mDownRate;

    protected virtual Vector3 StraightStep(float share)
    {
        if (moveSpeed <= 0) return share * _moveValue;
        // Y keeps the slope of the way: (-300, 60) at speed 5 facing left gives a step of (-5, 1).
        return moveSpeed * getDirection() * new Vector3(1, _moveValue.X == 0 ? 0 : _moveValue.Y / _moveValue.X, 0);
    }

    protected override void flushStep(MySkillPart part)
    {
        var share = Share(part);
        _currentGravity -= share * mGravity * DownRate;
        _step = StraightStep(share);
        if (!mFixY) _step.Y += share * _currentGravity;
        // The turn takes one second of game time, whatever the live time is.
        if (mGravity > 0) Node.Turn = Quaternion.Slerp(from, to, Math.Min(1, Now.Game - _startTime));
    }

    protected override void flushMove(MySkillPart part)
    {
        if (Advance(part)) PointAlong(_step);
    }

    /// <summary>Moves on by this frame's step, unless that is not a finite number.</summary>
    protected bool Advance(MySkillPart part)
    {
        var next = Node.Position + _step;
        if (!float.IsFinite(next.LengthSquared())) return false;
        Node.Position = next;
        var targetFlies = Combat.IsRelayed ? part.mTarget?.isLaunchAttack : part.mTarget.Unit()?.isLaunchAttack;
        if (targetFlies == true) Node.Scale = Node.Scale with { Z = DepthForFlyers };
        return true;
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (mSkill != null && mPart != null) Touch(new VolumeHit(mSkill, mPart), other.Node);
    }

    /// <summary>This mover hits the unit that it touches, once a cast.</summary>
    private protected virtual void Touch(VolumeHit hit, Node other)
    {
        var role = other.Get<Role>();
        var card = role == null ? null : Combat.Fight?.getFightCardViewByRole(role);
        if (Combat.IsRelayed)
        {
            RolePlaySkill(hit, role, other, card);
            return;
        }
        if (m_colliderProperty != WeatherCollider.None)
            other.Get<EffectMoveColliderChangeProperty>()?.SetColliderProperty((int)m_colliderProperty);
        if (role == null && BurstsOn(hit, other)) mSetActive(false);
        if (role.Unit() is not { } enemy || !hit.CanHit(enemy)) return;
        // Runs before the target check, so an enemy that can be hit but is not among the skill's
        // targets sets off its waiting buff effects too.
        triggerTargetByBuff(enemy, (int)SkillEnum.DamageAreaMode.Diffusion);
        if (!hit.Skill.hasTarget(enemy) || (HitsOnce && hit.Skill.getTargetStatus(role!))) return;

        hit.Strike(enemy, buffsFirst: true);
        attacked(card);
        hit.KnockUp(enemy);
        if (!HitsOnce) return;
        hit.Skill.setTargetStatus(role!, true);
        // A full-screen skill keeps the part going until getAllTargetStatus holds; others end at
        // the first strike.
        if (hit.Skill.mSkillDBNode is not { isFullScreenAOE: true } || hit.Skill.getAllTargetStatus()) mSetActive(false);
    }

    /// <summary>
    /// When false, targets are not marked and a strike does not end the part, so a later touch can
    /// strike again.
    /// </summary>
    protected virtual bool HitsOnce => true;

    private protected void RolePlaySkill(VolumeHit hit, Role? enemy, Node other, FightCardView? card)
    {
        if (hit.IsFriendly(enemy, other)) return;
        if (enemy != null && hit.Skill.mTrigger(hit.Skill, enemy, hit.Part))
        {
            attacked(card);
            if (hit.Skill.getSendCount() > 1) hit.Skill.sendEnemyAddBuffTargetsWithTarget(enemy, false);
            mSetActive(false);
            hit.StrikeRelayed(enemy);
        }
        else if (BurstsOn(hit, other))
        {
            mSetActive(false);
        }
    }

    /// <summary>Plays the damage part where the part has met scenery of a hit layer.</summary>
    private protected bool BurstsOn(VolumeHit hit, Node other)
    {
        if (!mHitLayers.Exists(layer => Layers.Of(layer.ToString()) == other.Layer)) return false;
        hit.Shake();
        hit.Skill.mTriggerByCollider(hit.Part);
        return true;
    }
}
