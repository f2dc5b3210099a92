namespace Lantern.Game.Battle.Units;

// The unit's motions, which its actor plays, and the pauses that hold both motion and skill.
public partial class FoeControl
{
    private const float EndlessPause = 1_000_000;

    public bool isPaused;
    private bool _isHeldWithFight, _stoodStill;
    public RoleActionEvent? mRoleActionEvent;

    /// <summary>The puppet's speed from before it was held.</summary>
    public float animalSpeed = 1;

    /// <summary>Seconds that a resumed skill has played; 0 while none is counted.</summary>
    public float actionPlayedTime;

    /// <summary>The motion last started has run to its end; reported by skeletons only.</summary>
    public bool IsEndCurrMotionType { get; private set; }

    /// <summary>The body of a room scene's role, which shows one picture for each state.</summary>
    public PlotRoleBase? plotRole => Node.Get<PlotRoleBase>();

    public RoleMotionType GetCurrMotionType => role?.currmotion ?? RoleMotionType.none;

    public string mCurrentAction => (role?.mCurrentMotion ?? RoleMotionType.idle).ToString();

    /// <summary>Starts a motion, unless it is playing or the unit is dead or paused.</summary>
    public void PlayActionWithAnimationState(RoleMotionType motionType, bool loop = false, Action? func = null)
    {
        if (role == null || isPaused || (foeState == PVERoleState.Death && motionType != RoleMotionType.death)) return;
        if (motionType == role.mCurrentMotion && !role.isActionDone) return;
        if (motionType >= RoleMotionType.frame_none)
        {
            plotRole?.changeState(motionType == RoleMotionType.frame_normal ? PlotRoleState.normal : PlotRoleState.none);
            role.setFrameAnimators(motionType, false, func);
            return;
        }
        if (role.animator is { Speed: 0 } && motionType != RoleMotionType.death) return;

        var isBlow = motionType is RoleMotionType.attack or RoleMotionType.skill or RoleMotionType.skill2 or RoleMotionType.skill3;
        IsEndCurrMotionType = false;
        role.playMotion(motionType, isBlow ? role.Pace() : role.timeScale, loop, () =>
        {
            IsEndCurrMotionType = true;
            func?.Invoke();
        });
        TellMotion((int)motionType);
    }

    public void PlayActionWithAnimationState(string action, bool loop)
    {
        if (Enum.TryParse(action, out RoleMotionType motion)) PlayActionWithAnimationState(motion, loop);
    }

    public void Dizzy() => PlayActionWithAnimationState(RoleMotionType.dizzy);

    public bool isCurrentAnimation(string name) => role?.isCurrentAnimation(name) ?? false;

    public virtual float getAnimatorTime(params RoleMotionType[] motionType) => role?.getAnimatorTime(motionType) ?? -1;

    public void pause()
    {
        CurrentSkillObject?.pause();
        HoldPose();
        role?.pauseTime = EndlessPause;
        isPaused = true;
    }

    /// <param name="_havePlayTime">Milliseconds that the current skill has already played.</param>
    public void resume(int _havePlayTime = 0)
    {
        if (CurrentSkillObject is { } skill)
        {
            actionPlayedTime = _havePlayTime / 1000f;
            skill.resume();
        }
        resumeSkill();
        role?.pauseTime = CommandSeconds;
        isPaused = false;
    }

    /// <summary>Holds all that a level's unit does while the fight is paused.</summary>
    public void HoldWithFight()
    {
        if (!_isHeldWithFight) (_isHeldWithFight, _stoodStill) = (true, isPaused);
        PauseBehaviorTree(true);
        pauseBuff();
        pause();
    }

    public void GoOnWithFight()
    {
        if (!isBeHaviorDeathPause || !isLaunchAttack) Trees.ForEach(tree => tree.Resume());
        resumeBuff();
        // A unit that was frozen or paused before the fight was held stays so.
        if (!isFrozen && !_stoodStill) resume();
        _isHeldWithFight = _stoodStill = false;
    }

    /// <summary>Pauses the unit when one of these motions plays; <c>none</c> stands for any.</summary>
    public void pauseAction(IEnumerable<RoleMotionType> types)
    {
        if (types.Any(IsPlaying)) pause();
    }

    public void resumeAction(IEnumerable<RoleMotionType> types, int _havePlayTime)
    {
        if (types.Any(IsPlaying)) resume(_havePlayTime);
    }

    /// <summary>Lets a held puppet move again.</summary>
    public void resumeSkill()
    {
        if (role?.animator is { Speed: 0 } puppet) puppet.Speed = animalSpeed;
    }

    public void breakSkill(bool noAction)
    {
        CurrentSkillObject?.breakSkill();
        if (!noAction) HoldPose();
    }

    public void updateSkillPos() => CurrentSkillObject?.updatePvePos();

    private bool IsPlaying(RoleMotionType type) => type == RoleMotionType.none || isCurrentAnimation(type.ToString());

    private void HoldPose()
    {
        if (role?.animator is { Speed: not 0 } puppet) (animalSpeed, puppet.Speed) = (puppet.Speed, 0);
    }

    private void StopAnimationToIdle()
    {
        // Units that the server has sent end their motions themselves.
        var isOver = IsFoeNode && role is { PveType: RoleEnum.PVE_Foe, HasPlayedOut: true };
        if (isOver && !isPaused && foeState != PVERoleState.Death) OnMotionOver();
        if (actionPlayedTime == 0) return;
        actionPlayedTime += role?.getDeltaTime() ?? Now.GameStep;
        if (actionPlayedTime < currentSkill?.skillDBNode?.skillCD) return;
        actionPlayedTime = 0;
        Idle(false);
    }

    /// <summary>A foe's blow, jump or flinch has played out.</summary>
    private void OnMotionOver()
    {
        if (pveRoleType != PVERoleType.Enemy) role?.PlayRest();
        else if (IsMoving) PlayActionWithAnimationState(RoleMotionType.move, true);
        else actionFinished();
    }

    private void TellMotion(int motion) =>
        DispatchMethod.dispatchEvent(StoryEvents.UI_MONSTER_ANIMATION_START, new List<object> { FoeId, motion });
}
