/*
 * Passes each request to playMotion, with the unit's timeScale as the speed in nearly all cases. A
 * call is a request only: playMotion ignores a motion that is still running, starts nothing on the
 * animator after victory or death, and lets a dizzy or stopped unit go only to idle, alterIdle or
 * death. Units with skeleton puppets play the motion without using the speed. The rate arguments
 * have no effect.
 */
namespace Lantern.Game.Battle.Actors;

// One operation for each motion that the battle asks for by name.
public partial class RoleMotion
{
    public virtual void mIdle() => playMotion(RoleMotionType.idle, timeScale);

    public virtual void mAlterIdle() => playMotion(RoleMotionType.alterIdle, timeScale);

    /// <param name="isback">Whether the unit walks backwards, its face to the foe: its legs then go the other way.</param>
    /// <param name="rate">Not used.</param>
    public virtual void mMove(bool isback = false, float rate = 1)
    {
        playMotion(RoleMotionType.move, timeScale);
        // Must follow playMotion, which sets a forward speed when it starts the walk: with
        // timeScale 1.5, Speed goes from 1.5 to -1.5. If playMotion refused the walk, the check
        // keeps the other motion from running in reverse; it also ensures that animator is not
        // null.
        if (isback && isCurrentAnimation(nameof(RoleMotionType.move)))
            animator!.Speed = -timeScale;
    }

    public virtual void mRun(float rate = 1) => playMotion(RoleMotionType.run, timeScale);

    public virtual void mBack(float rate = 1) => playMotion(RoleMotionType.back, timeScale);

    public virtual void mHappyRun(float rate = 1) => playMotion(RoleMotionType.godRun, timeScale);

    public virtual void mDodge(float rate = 1) => playMotion(RoleMotionType.dodge, timeScale);

    public virtual void mSkillRun(float rate = 1) => playMotion(RoleMotionType.skillRun, timeScale);

    public virtual void mJump() => playMotion(RoleMotionType.jump, timeScale);

    /// <summary>
    /// The two scales multiply: timeScale 1.5 and attackTimeScale 2 give speed 3.
    /// </summary>
    public virtual void mAttack() => playMotion(RoleMotionType.attack, timeScale * attackTimeScale);

    public virtual void mPoFang() => playMotion(RoleMotionType.skill2, timeScale * attackTimeScale);

    public virtual void mSkill() => playMotion(RoleMotionType.skill, timeScale);

    public virtual void mFanji() => playMotion(RoleMotionType.defense, timeScale);

    public virtual void mDefenseIdle() => playMotion(RoleMotionType.defenseIdle, timeScale);

    public virtual void mLeftBtn() => playMotion(RoleMotionType.leftBtn, timeScale);

    public virtual void mRightBtn() => playMotion(RoleMotionType.rightBtn, timeScale);

    public virtual void mButton3() => playMotion(RoleMotionType.button3, timeScale);

    public virtual void mButton4() => playMotion(RoleMotionType.button4, timeScale);

    public virtual void mWrongBtn() => playMotion(RoleMotionType.wrongBtn, timeScale);

    public virtual void mDamage() => playMotion(RoleMotionType.damage, timeScale);

    public virtual void mDizzy() => playMotion(RoleMotionType.dizzy, timeScale);

    public virtual void mDeath() => playMotion(RoleMotionType.death, timeScale);

    public virtual void mVictory() => playMotion(RoleMotionType.victory, timeScale);

    public virtual void mDestorySelf() => playMotion(RoleMotionType.destorySelf, timeScale);

    /// <summary>
    /// Passes no speed, so playMotion uses 1 whatever the timeScale.
    /// </summary>
    public void ClickDaze() => playMotion(RoleMotionType.daze_click_stage1);
}
