namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of a soldier: it closes in to strike and walks back to its place.</summary>
public class SoliderAI : RoleAI
{
    /// <summary>The direction in which the unit is closing in; 0 when it is not.</summary>
    private int _direction;

    public override float getBackDistance() => mGetInitPos.X - Node.Position.X;

    /// <summary>Whether the unit is away from its place. If it stands still there, it is set to wait for its walk back.</summary>
    public override bool hasAttackBack()
    {
        if (mRole == null || (!IsOurs && _entity != null) || Math.Abs(getBackDistance()) <= CloseEnough)
            return false;
        if (_entity?.positionTimer != true)
            mRole.setRoleState(RoleState.waitIdle);
        return true;
    }

    public override void mAttack()
    {
        if (mRole?.mRoleVo is not { } vo)
            return;
        toIdleTime = Now.Game + 2 * vo.attackMoveTime + vo.attackActionLength;
        mTarget = mGetEnemyByNear();
        if (Math.Abs(TargetOffset) <= vo.minDistance)
        {
            enterAttack();
            return;
        }
        _direction = -Math.Sign(TargetOffset);
        mRole.setRoleState(RoleState.Attack);
        mRole.mRun();
    }

    public override void mAttackAction()
    {
        if (_direction == 0 || mRole?.mRoleVo is not { } vo)
            return;
        mTarget = mGetEnemyByNear();
        if (Math.Abs(getBackDistance()) >= vo.attackMoveDistance || Math.Abs(TargetOffset) <= vo.minDistance)
            enterAttack();
        else
            Node.Position += Vector3.UnitX * _direction * vo.attackMoveDistance / vo.attackMoveTime * Now.GameStep;
    }

    public virtual void mAttackBackAction() => ComeToRest();

    public void enterAttack()
    {
        _direction = 0;
        mRole?.setRoleState(mRole.mBNeedRecoverColor ? RoleState.PoFang : RoleState.Attack);
        mRole?.mAttack();
    }
}
