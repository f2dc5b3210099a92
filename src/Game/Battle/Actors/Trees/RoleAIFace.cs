namespace Lantern.Game.Battle.Actors;

/// <summary>The face of a tree that drives one unit.</summary>
public class RoleAIFace : BaseAIFace
{
    public const int AttackSkill = 1, UltimateSkill = 4, BreakSkill = 5;

    public RoleAIFace()
    {
        Offer(hasMoveEvent, hasAttackEvent, hasFanjiEvent, hasDazhaoEvent, hasButton1Event, hasButton2Event, hasWrongBtnEvent);
        Offer(hasHappyRunEvent, hasAlterIdleEvent, hasDodgeEvent, hasJumpEvent, hasShakeEvent, hasVictoryEvent);
        Offer(hasEnemyByVision, hasEnemyByAttack, hasCanPatrol, hasCanAttack, hasCanBack);
        Offer(doDodge, doJump, doMoveToLeft, doMoveToRight, doWrongBtn, doVictory, doHappyRun, doAlterIdle);
        Offer(doButton1, doButton2, doDazhao, doAttack, doDefeed, doBack, doFanji, doShake);
    }

    /// <summary>The one unit that the face drives.</summary>
    protected virtual RoleAI? Unit => data as RoleAI;

    private static ScreenElements? Flags => ScreenElements.getInstance;

    public bool hasMoveEvent() => Flags?.mMoveEvent == true;

    public bool hasAttackEvent() => Flags?.mAttackEvent == true;

    public bool hasFanjiEvent() => Flags?.mFanJi == true;

    public bool hasDazhaoEvent() => Flags?.mDazhaoEvent == true;

    public bool hasButton1Event() => Flags?.mButton1 == true;

    public bool hasButton2Event() => Flags?.mButton2 == true;

    public bool hasWrongBtnEvent() => Flags?.mWrongBtn == true;

    public bool hasHappyRunEvent() => Flags?.mHappyRun == true;

    public bool hasAlterIdleEvent() => Flags?.mAlterIdle == true;

    public bool hasDodgeEvent() => Flags?.mDodgeEvent == true;

    public bool hasJumpEvent() => Flags?.mJumpEvent == true;

    public bool hasShakeEvent() => Flags?.mShakeEvent == true;

    public bool hasVictoryEvent() => Flags?.mVictory == true;

    public virtual bool hasEnemyByVision() => Unit?.mGetEnemyByVision() != null;

    public virtual bool hasEnemyByAttack() => Unit?.mGetEnemyByAttack() != null;

    public virtual bool hasCanPatrol() => Unit?.mHasCanPatrol() == true;

    public virtual bool hasCanAttack() => Unit?.mHasCanAttack() == true;

    public virtual bool hasCanBack() => Unit?.mHasCanBack() == true;

    public virtual void doDodge() => Unit?.mDodge();

    public virtual void doJump() => Unit?.mJump();

    public virtual void doMoveToLeft() => Unit?.mMoveToLeft();

    public virtual void doMoveToRight() => Unit?.mMoveToRight();

    public virtual void doWrongBtn() => Unit?.mWrongBtn();

    public virtual void doVictory() => Unit?.mVictory();

    public virtual void doHappyRun() => Unit?.mHappyRun(true);

    public virtual void doAlterIdle() => Unit?.mAlterIdle();

    public virtual void doButton1() => Unit?.mButton1();

    public virtual void doButton2() => Unit?.mButton2();

    public virtual void doDazhao() => Unit?.mPlaySkill(true, UltimateSkill);

    public virtual void doAttack() => Unit?.mPlaySkill(true, AttackSkill);

    public virtual void doDefeed() => Unit?.mDefence();

    public virtual void doBack() => Unit?.mBack();

    /// <summary>Only an army answers a defend command.</summary>
    public virtual void doFanji() { }

    /// <summary>Only an army answers a tap on a stage object.</summary>
    public virtual void doShake() { }
}
