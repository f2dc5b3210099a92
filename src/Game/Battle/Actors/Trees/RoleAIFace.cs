/*
 * Gives a tree the questions and commands for a single unit. The constructor offers methods under
 * their own names, the questions read either the stage's input flags or the unit's RoleAI, and the
 * commands pass on to that RoleAI. Without a RoleAI, questions to it answer false and commands do
 * nothing.
 */
namespace Lantern.Game.Battle.Actors;

/// <summary>The face of a tree that drives one unit.</summary>
public class RoleAIFace : BaseAIFace
{
    public const int AttackSkill = 1, UltimateSkill = 4, BreakSkill = 5;

    public RoleAIFace()
    {
        // A tree element finds a method only if it is listed here, and by its exact name, so
        // renaming one breaks the trees that use it. Overrides in a subclass are reached without
        // being offered again.
        Offer(hasMoveEvent, hasAttackEvent, hasFanjiEvent, hasDazhaoEvent, hasButton1Event, hasButton2Event, hasWrongBtnEvent);
        Offer(hasHappyRunEvent, hasAlterIdleEvent, hasDodgeEvent, hasJumpEvent, hasShakeEvent, hasVictoryEvent);
        Offer(hasEnemyByVision, hasEnemyByAttack, hasCanPatrol, hasCanAttack, hasCanBack);
        // These bind to the Action overload, whose wrapper reports true even when the command did
        // nothing.
        Offer(doDodge, doJump, doMoveToLeft, doMoveToRight, doWrongBtn, doVictory, doHappyRun, doAlterIdle);
        Offer(doButton1, doButton2, doDazhao, doAttack, doDefeed, doBack, doFanji, doShake);
    }

    /// <summary>The one unit that the face drives.</summary>
    protected virtual RoleAI? _roleAI => data as RoleAI;

    /// <summary>
    /// The flags belong to the stage and not to the unit, so each tree that asks sees the same
    /// ones. While there is no stage, the questions below that read them answer false.
    /// </summary>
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

    /// <summary>
    /// The search runs anew at each call and only its success is reported; the enemy found is not
    /// kept here.
    /// </summary>
    public virtual bool hasEnemyByVision() => _roleAI?.mGetEnemyByVision() != null;

    public virtual bool hasEnemyByAttack() => _roleAI?.mGetEnemyByAttack() != null;

    public virtual bool hasCanPatrol() => _roleAI?.mHasCanPatrol() == true;

    public virtual bool hasCanAttack() => _roleAI?.mHasCanAttack() == true;

    public virtual bool hasCanBack() => _roleAI?.mHasCanBack() == true;

    public virtual void doDodge() => _roleAI?.mDodge();

    public virtual void doJump() => _roleAI?.mJump();

    public virtual void doMoveToLeft() => _roleAI?.mMoveToLeft();

    public virtual void doMoveToRight() => _roleAI?.mMoveToRight();

    public virtual void doWrongBtn() => _roleAI?.mWrongBtn();

    public virtual void doVictory() => _roleAI?.mVictory();

    public virtual void doHappyRun() => _roleAI?.mHappyRun(true);

    public virtual void doAlterIdle() => _roleAI?.mAlterIdle();

    public virtual void doButton1() => _roleAI?.mButton1();

    public virtual void doButton2() => _roleAI?.mButton2();

    /// <summary>
    /// This and doAttack share mPlaySkill and differ only in the skill number they pass.
    /// </summary>
    public virtual void doDazhao() => _roleAI?.mPlaySkill(true, UltimateSkill);

    public virtual void doAttack() => _roleAI?.mPlaySkill(true, AttackSkill);

    public virtual void doDefeed() => _roleAI?.mDefence();

    public virtual void doBack() => _roleAI?.mBack();

    /// <summary>Only an army answers a defend command.</summary>
    public virtual void doFanji() { }

    /// <summary>Only an army answers a tap on a stage object.</summary>
    public virtual void doShake() { }
}
