namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of a unit that keeps a place in a formation and casts skills on command.</summary>
public class RoleAI : RoleBaseAI
{
    /// <summary>A unit no further than this from its place is simply put there.</summary>
    protected const float CloseEnough = 60;

    /// <summary>The middle of the patrol.</summary>
    public float _patrolX;

    private float _waitTime = -1;

    /// <summary>Where the unit belongs in the formation.</summary>
    public virtual Vector3 mGetInitPos => mRole == null ? Node.Position : Probe.mGetInitPos(mRole);

    /// <summary>How far right of its target the unit stands.</summary>
    protected float TargetOffset => mTarget.Alive() ? Node.Position.X - mTarget.X : 0;

    public virtual Role? mGetEnemyByNear() =>
        Probe.mGetEnemys(mRole).MinBy(enemy => Vector3.Distance(enemy.Node.WorldPosition, Node.WorldPosition));

    /// <summary>The nearest enemy, if it is within reach.</summary>
    public virtual Role? mGetEnemyByAttack() =>
        mGetEnemyByNear() is { } enemy && Math.Abs(enemy.X - mRole!.X) <= mRole.Vo.attackDistance ? enemy : null;

    public virtual Role? mGetEnemyByVision() => Probe.mGetEnemys(mRole).Find(enemy => Math.Abs(enemy.X - mRole!.X) <= mRole.Vo.vision);

    public virtual bool mHasTimeEnd() => _waitTime < 0 || Now.Game > _waitTime;

    public virtual void mAddWaitTime(float time) => _waitTime = Now.Game + time;

    public virtual bool mHasCanAttack() => mHasTimeEnd() && mRole is { mRoleState: not (RoleState.Attack or RoleState.Skill) };

    public virtual bool mHasCanPatrol() => mHasTimeEnd() && mRole?.mRoleState == RoleState.Idle;

    /// <summary>The unit is idle and closer to an enemy than its least distance.</summary>
    public virtual bool mHasCanBack()
    {
        if (!mHasTimeEnd())
            return false;
        mTarget = mGetEnemyByNear();
        return mTarget != null && mRole?.mRoleState == RoleState.Idle && Math.Abs(TargetOffset) < mRole.Vo.minDistance;
    }

    public override void mPlaySkill(bool res, int skillType)
    {
        if (res)
            mRole?.mGetSkill(skillType)?.mRequestPlay();
    }

    public override void mVictory() => Celebrate();

    public virtual void mDizzy()
    {
        mRole?.mDizzy();
        mRole?.setRoleState(RoleState.Dizzy);
    }

    public override void mIdle()
    {
        if (TakePlace(RoleState.Idle))
            RestInPlace();
    }

    public override void mAlterIdle()
    {
        if (!TakePlace(RoleState.AlterIdle))
            return;

        // The army cheers while the player taps the ultimate.
        if (GameData.pianoController?.mBDaZhaoInputState != true || !mRole!.IsOwnSide)
            RestInPlace();
        else if (mRole.mRoleState != RoleState.Cheer)
            mRole.mRightBtn();
    }

    /// <summary>Puts the unit on its place in the formation.</summary>
    public void setIdlePoint()
    {
        var place = mGetInitPos;
        if (place == Node.Position)
            return;
        _entity?.setPoint3D(place, false);
        Node.Position = place;
    }

    /// <summary>Walks back to the unit's place; where no path leads there, it is put there.</summary>
    public virtual void mAttackBack()
    {
        if (!canPlay(RoleState.AttackBack) || mRole.mRoleVo == null || !IsOurs || Math.Abs(getBackDistance()) <= CloseEnough)
            return;
        mRole.setRoleState(RoleState.AttackBack);
        setSpeedByRate(AttackBackRate);
        if (Walk(getBackDistance(), Probe.IsAgainstPerson))
            mRole.mMove(isback: getBackDistance() * scale < 0, Rate(AttackBackRate));
        else
            setIdlePoint();
    }

    public override void checkAction()
    {
        base.checkAction();
        if (canPlayAction() && mRole.mRoleState == RoleState.Attack)
            mAttackAction();
    }

    /// <summary>One step of an attack that moves the unit.</summary>
    public virtual void mAttackAction()
    {
    }

    public virtual void mPatrolAction()
    {
        if (mRole?.mRoleVo is not { } vo)
            return;
        var offset = mRole.X - _patrolX;
        if (offset == 0 || Math.Abs(offset) > vo.patrolRange)
        {
            mRole.mMove();
            Head(offset > 0 ? -1 : 1, vo.patrolDistance, vo.patrolTime);
        }
        walkByNoCollider();
    }

    public virtual void mToTargetMoveAction()
    {
        mTarget = mGetEnemyByNear();
        if (mRole?.mRoleVo is not { } vo || Math.Abs(TargetOffset) <= vo.attackDistance)
        {
            mIdle();
            return;
        }
        Head(-Math.Sign(TargetOffset), vo.runDistance, vo.toTargetTime);
        walkByNoCollider();
    }

    private void Head(int way, float speed, float seconds)
    {
        scale = way;
        toIdleTime = Now.Game + seconds;
        setCurrentSpeed(way * speed, 0);
    }

    /// <summary>True when the unit is at its place and has still to take the state; from further away it sets out to walk there.</summary>
    private bool TakePlace(RoleState state)
    {
        if (mRole == null || mRole.mRoleState == RoleState.Death)
            return false;
        if (hasAttackBack())
        {
            mAttackBack();
            return false;
        }
        if (!canPlay(state))
            return false;
        toIdleTime = -1;
        if (IsOurs)
            setIdlePoint();
        return true;
    }

    private void RestInPlace()
    {
        baseIdle();
        Probe.updateAllRoleBloodPos();
    }
}
