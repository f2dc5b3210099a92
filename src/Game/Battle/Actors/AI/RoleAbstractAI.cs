/*
 * Gives every order an empty body and every query a neutral answer, so callers can address any
 * unit's AI without knowing its kind. An order that a subclass leaves alone is silently ignored.
 * RoleBaseAI supplies the shared behaviour, which RoleAI and LeaderAI refine.
 */
namespace Lantern.Game.Battle.Actors;

/// <summary>Every order that a unit's AI can be given. Each kind of AI overrides those that it can carry out.</summary>
public abstract class RoleAbstractAI : Component
{
    /// <summary>
    /// While this stays false, RoleBaseAI's button orders do nothing and RoleAI takes its idle
    /// without walking back first.
    /// </summary>
    public virtual bool hasAttackBack() => false;

    public virtual float getBackDistance() => 0;

    public virtual float getTeamDistance() => 0;

    public virtual bool mMoveByServer() => false;

    public virtual void dispose() { }

    public virtual void mMove(float distance, bool res) { }

    public virtual void mRun() { }

    public virtual void mMoveToLeft() { }

    public virtual void mMoveToRight() { }

    public virtual void mIdle() { }

    public virtual void mDeath() { }

    public virtual void mExcute() { }

    public virtual void mAttack() { }

    public virtual void mBack() { }

    public virtual void mPoFang() { }

    public virtual void mDodge() { }

    public virtual void mJump() { }

    public virtual void mFanji() { }

    public virtual void mDefence() { }

    public virtual void mVictory() { }

    /// <summary>
    /// RoleAI and LeaderAI drop the order when res is false.
    /// </summary>
    public virtual void mPlaySkill(bool res, int skillType) { }

    public virtual void mPlayDaZhao() { }

    public virtual void mButton1() { }

    public virtual void mButton2() { }

    public virtual void mDestorySelf() { }

    public virtual void mDefenseIdle() { }

    public virtual void mWrongBtn() { }

    public virtual void mHappyRun(bool res) { }

    public virtual void mAlterIdle() { }

    /// <summary>
    /// RoleBaseAI reads the first value as the RoleState, so the list must not be empty.
    /// </summary>
    public virtual void mPlayAction(List<object> values) { }

    public virtual void mPlayAction(int actionType, bool isOk) { }

    public virtual void mSkillRun(float distance) { }
}
