using System.Globalization;

namespace Lantern.Game.Battle.Actors;

// The actions on the spot, and their reports.
public partial class RoleBaseAI
{
    private const float CounterTime = 4, Soon = 0.1f;

    /// <summary>Reports an action. Its motion begins when the report comes back, from the stage or from the server.</summary>
    public override void mPlayAction(int actionType, bool isOk)
    {
        if (!isOk || mRole?.mRoleVo == null || _entity == null || !IsOurs)
            return;
        var action = (RoleState)actionType;
        mRole.Trace($"mPlayAction: mRole.mRoleVo.id: {mRole.Vo.id} actionType: {action}");
        if (action == RoleState.Jump)
            _jumpState = JumpPhase.Ordered;
        else if (action == RoleState.Dodge)
            _dodgeState = DodgePhase.Ordered;
        else if (action == RoleState.Fanji && mRole.mGetSkill((int)SkillEnum.SkillType.DefendSkill, 0, only: true) is { } skill)
        {
            skill.sendFriendAddBuffTargets(false, false, false);
            skill.sendEnemyAddBuffTargets(0, true);
        }
        ActionReport.Tell(action, [mRole.Vo.id, actionType]);

        // A dodge lasts nearly until the next command, so it cannot wait for the server's word.
        if (action == RoleState.Dodge && Probe.IsAgainstPerson)
        {
            DodgesAtOnce = true;
            mDodge();
        }
    }

    /// <param name="values">The action, then what a skill adds to it.</param>
    public override void mPlayAction(List<object> values)
    {
        if (mRole?.mRoleVo is { } vo && (IsOurs || _entity is null or MonsterEntity))
            ActionReport.Tell((RoleState)Convert.ToInt32(values[0], CultureInfo.InvariantCulture), [vo.id, .. values]);
    }

    public override void mAttack() => Aim(vo => vo.attackTime)?.mAttack();

    public virtual void mSkill() => Aim(vo => vo.skillTime)?.mSkill();

    public override void mPoFang() => Aim(vo => vo.attackTime)?.mPoFang();

    public override void mDefenseIdle() => Aim(vo => vo.attackTime)?.mDefenseIdle();

    public override void mDestorySelf() => Aim(vo => vo.attackTime)?.mDestorySelf();

    public override void mFanji()
    {
        // The server's word may come when the unit has already set out for its place.
        if (!canPlay(RoleState.Fanji) || (IsOurs && mRole.mRoleState == RoleState.AttackBack))
            return;
        mRole.mFanji();
        Hold(mRole, RoleState.Fanji, CounterTime);

        // An earlier word to come to rest was about the way before.
        _isWaitIdle = false;
    }

    public override void mWrongBtn()
    {
        if (mRole?.mRoleState.IsAtRest() != true)
            return;
        mRole.mWrongBtn();
        Hold(mRole, RoleState.WrongBtn, mRole.Vo.wrongBtn);
    }

    public override void mButton1()
    {
        if (mRole?.mRoleState.IsAtRest() == true && hasAttackBack())
            Hold(mRole, RoleState.LeftBtn, mRole.Vo.button1);
    }

    public override void mButton2()
    {
        if (mRole?.mRoleState.IsAtRest() == true && hasAttackBack())
            Hold(mRole, RoleState.RightBtn, mRole.Vo.button2);
    }

    public override void mDeath()
    {
        if (!canPlay(RoleState.Death))
            return;
        mRole.mDeath();
        _curTime = 0;
        rangle();
        Enabled = false;
        resetState();
        Node.Position = Node.Position with { Y = Role.GroundY };
        mRole.setRoleState(RoleState.Death);
    }

    /// <summary>In a level, lets the unit controller carry out a defence: its buffs and its heal.</summary>
    public void pveDefend()
    {
        if (GameData.fightType == 0 && mRole is { IsPlayerUnit: false } && mRole.getCmdState(false) == RoleState.Fanji)
            mRole.MyScriptsCollection?.myFoeControl?.defendDamage(-1);
    }

    protected void Celebrate()
    {
        // A unit that is away for a dodge or a change of places would cheer in the midst of others, so it gets home first.
        if (!VictoryCamera.IsOn && IsAway)
        {
            Later(Celebrate, Soon);
            return;
        }
        mRole?.mVictory();
        // The state of a victory stays, and no rest after a Break takes the red skin off any more.
        mRole?.changeSkinColor(toStartColor: true);
        mRole?.setRoleState(RoleState.Victory);
    }

    // Against another player the server sends units home, and for it the fight is over: only those already on their way still arrive.
    private bool IsAway => canPlayAction() && (mRole.mRoleState is RoleState.Jump or RoleState.Dodge || (Probe.IsAgainstPerson
        ? mRole.mRoleState == RoleState.AttackBack && IsOnItsWay
        : mRole.mRoleState == RoleState.AttackBack || (mRole.mRoleState != RoleState.frozen && hasAttackBack())));

    /// <summary>Turns to the target for an action whose state the caller sets, and returns the actor.</summary>
    private Role? Aim(Func<RoleVo, float> length)
    {
        if (mRole?.mRoleVo is not { } vo)
            return null;
        toIdleTime = Now.Game + length(vo);
        updateDirection();
        return mRole;
    }

    private void Hold(Role role, RoleState state, float seconds)
    {
        toIdleTime = Now.Game + seconds;
        role.setRoleState(state);
    }
}
