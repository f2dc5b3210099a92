namespace Lantern.Game.Battle.Units;

// The knock-up of a stage unit: its actor flies; here its tree and its moves wait for the landing.
public partial class FoeControl
{
    public bool isLaunchAttack;

    /// <summary>The unit's tree answers a knock-up itself, so it is neither stopped nor started for one.</summary>
    public bool launchAttackMoveBehavior;

    /// <summary>Run once when the unit has walked back to where it was thrown.</summary>
    public Action? onLaunchAttack;

    public Vector3 lauchPos;

    public void launchAttack(Vector3 force)
    {
        if (role is not { mass: >= 0 }) return;
        PlayActionWithAnimationState(RoleMotionType.idle, true);
        breakSkill(false);
        if (!launchAttackMoveBehavior)
        {
            if (isBeHaviorDeathPause) PauseBehaviorTree(true);
            else StopBehaviorTree();
        }
        // A second blow in the air keeps the place of the first.
        if (!isLaunchAttack) lauchPos = Node.Position with { Z = 0 };
        isPauseMove = isLaunchAttack = true;
        role.TakeOff(force);
    }

    private void checkLaunchAttackMove()
    {
        if (!isLaunchAttack || role == null) return;
        if (beHaviorDeath && isBeHaviorDeathPause) updateSkillPos();
        if (!role.TouchDown()) return;
        isPauseMove = isLaunchAttack = false;
        resumeSkill();
        role.mCharacterController?.Enabled = true;

        if (haveBeenDead)
        {
            doDestory();
        }
        else if (beHaviorDeath && isDead())
        {
            if (!launchAttackMoveBehavior) EnableBehavior();
        }
        else if (!launchAttackMoveBehavior)
        {
            GetUp();
        }
    }

    private void GetUp()
    {
        // A unit that a buff holds starts walking when the buff ends.
        isPauseMove = isFrozen || isDizzy;
        stopBehaviorTree = false;
        onLaunchAttack = resumeBehavior;
        if (isRunAway) PlayActionWithAnimationState(RoleMotionType.move, true);
        else if (IsRight) RunOnce(ref onLaunchAttack);
        else if (MoveSpeed > 0) MovePos(lauchPos);
        else Node.MoveTo(lauchPos, 0.3f).Done.Add(_ => RunOnce(ref onLaunchAttack));
        if (isFrozen) pause();
    }

    private void resumeBehavior()
    {
        if (haveBeenDead) doDestory();
        else EnableBehavior();
    }
}
