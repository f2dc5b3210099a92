namespace Lantern.Game.Battle.Skills;

// What a part does after its start: hits, motions, sound, the step to the next part, its end.
public partial class MySkillPart
{
    private const string PartTimer = "MySkillPart_Loop";

    /// <summary>A unit controller started this play, not a role.</summary>
    private bool _unitDriven;

    private int _timeEventCount;

    /// <summary>A delay of -1 sets no timer.</summary>
    private void StartTimer(float delay, MethodDelegate step)
    {
        if (delay <= -1) return;
        var clock = _unitDriven ? _skill?.control?.role : _skill?.mRole;
        LoopListener.getInstance?.addTimeLoopListener(
            PartTimer, delay * _slowness, step, 1, this, true, clock == null ? null : clock.getNowTime);
    }

    private static void StopTimers(params ReadOnlySpan<MethodDelegate> steps)
    {
        foreach (var step in steps) LoopListener.getInstance?.removeTimeLoopListener(PartTimer, step, true);
    }

    public void addDelayEvents()
    {
        StartTimer(mSoundPlayDelay, sound);
        StartTimer(mToNextPartTime, nextPart);
        if (mTargetMotionType != RoleMotionType.none) StartTimer(mTargetMotionDelay, targetPlayDelay);
        if (mOwnerMotionType != RoleMotionType.none) StartTimer(mOwnerMotionDelay, ownerPlayDelay);
        StartTimer(mPlayTime, end);
    }

    public void removeDelayEvents() => StopTimers(sound, nextPart, targetPlayDelay, ownerPlayDelay, end);

    public void addDamageEvent()
    {
        removeDamageEvent();
        if (_timeEventCount < mDamageTimes.Count) StartTimer(mDamageTimes[_timeEventCount++], _damage);
    }

    public void removeDamageEvent() => StopTimers(_damage);

    /// <summary>While an ultimate counts taps nobody can dodge, so a blow that the army has not dodged yet waits.</summary>
    private void WaitForTheDrums()
    {
        var waits = TwoDrums.IsUltimate && RoleProbe.Instance.ccLeader?.HasDodgedWithin(Now.Game - _warnedAt) != true;
        if (waits && !isPaused) mPause();
        else if (!waits && isPaused && _skill is { isPaused: false }) mResume();
    }

    /// <summary>If the fight gets faster while a sign hangs, the player has as long to answer it as before.</summary>
    private void KeepTimeToAnswer()
    {
        var longer = TwoDrums.TimeToAnswer / _slowness;
        if (longer <= 1 || isPaused) return;
        _slowness = TwoDrums.TimeToAnswer;
        LoopListener.getInstance?.stretchTimeLoopListener(PartTimer, this, longer);
        _move?.Stretch(longer);
        if (_effect != null) SetPace(_effect, true);
    }

    public void mPause()
    {
        if (_effect != null) SetPace(_effect, false);
        LoopListener.getInstance?.pauseTimeLoopListener(PartTimer, this);
        isPaused = true;
    }

    public void mResume()
    {
        if (_effect != null) SetPace(_effect, true);
        LoopListener.getInstance?.resumeTimeLoopListener(PartTimer, this);
        isPaused = false;
    }

    public void sound(object? payload) => SoundPlay.getInstance?.mPlayByElement(mSound, isSwing: mBeginType != MySkillPartTargetType.enemy);

    public void nextPart(object? payload) => mNextPartEvent?.Invoke(this);

    public void targetPlayDelay(object? payload) => PlayMotion(mTarget, targetControl, mTargetMotionType);

    public void ownerPlayDelay(object? payload)
    {
        // A unit that runs from a great blow has its back to the foes.
        if (_skill?.mRole is { mRoleState: RoleState.Dodge } runner) runner.FaceOwnWay();
        PlayMotion(_skill?.mRole, _skill?.control, mOwnerMotionType);
    }

    private void PlayMotion(Role? role, FoeControl? unit, RoleMotionType motion)
    {
        if (_unitDriven && unit.Alive()) unit.PlayActionWithAnimationState(motion);
        else if (!_unitDriven && role.Alive() && !role.IsClientDead()) role.playMotion(motion, role.Pace());
    }

    public void end(object? payload)
    {
        mSetActive(false);
        if (mScreenShakeTriggerTime == ScreenShakeTriggerTime.OnEnd) ScreenShakeProc();
        if (!destroySelf) return;
        _skill?.removeClearPart(this);
        Node.Destroy();
    }

    private void _damage(object? payload)
    {
        if (canBeDodged && isSign && mTarget is { IsOwnSide: true, IsPlayerUnit: true })
            DispatchMethod.dispatchEvent(StageEvents.GREAT_BLOW_FALLS, Misses(mTarget));
        if (isBoxCollider && mEffectEvent != null)
        {
            addDamageEvent();
            mEffectEvent(actionTime);
        }
        else if (IsDodgedBy(mTarget))
        {
            addDamageEvent();
        }
        else if (_unitDriven)
        {
            PVEdamage();
        }
        else
        {
            damage();
        }
    }

    /// <summary>Whether the target has dodged in time; if so, a "miss" is shown over it.</summary>
    internal bool IsDodgedBy(Role? target)
    {
        if (!Misses(target)) return false;
        Combat.ShowNumber(target, 0, PlayTipsDamageType.none, PlayTipsType.miss);
        return true;
    }

    /// <summary>
    /// Whether the target has dodged since the warning, so that neither the hit nor the skill's buffs reach it. The blow of a slowed or
    /// frozen foe hangs for longer.
    /// </summary>
    internal bool Misses(Role? target) => canBeDodged && target.Alive() && target.HasDodgedWithin(Now.Game - _warnedAt);

    /// <summary>One hit of a casting role.</summary>
    public void damage()
    {
        if (_skill is not { } skill) return;
        if (!GameData.test && (_timeEventCount == 1 || isBoxCollider)) HandOutBuffs(skill);
        if (mTarget.Alive() && skill.mRole is { } caster)
        {
            if (Combat.IsRelayed)
            {
                if (mTarget.isLaunchAttack) addPos();
                RoleDamege.getInstance.mAttack(caster, mTarget, skill);
            }
            else if (skill.CasterUnit is { } attacker && mTarget.Unit() is { } defender)
            {
                if (attacker.pveRoleType == PVERoleType.Role && mID != skill.mDamagePart?.mID) skill.playDamagePartWithTarget(mTarget);
                if (defender.isLaunchAttack) addPos();
                RoleDamege.getInstance.PVEDamageCompute(attacker, defender, skill);
            }
        }
        addDamageEvent();
    }

    private void HandOutBuffs(MySkillBase skill)
    {
        // Asking for the targets again would send a full-screen skill back to its first target, endlessly.
        if (skill.LockMode != SkillEnum.TargetLockedMode.FullScreen) skill.sendEnemyAddBuffTargets(0, true);
        else if (mTarget.Alive()) skill.sendEnemyAddBuffTargetsWithTarget(mTarget, true);
        skill.sendFriendAddBuffTargets(false, true, false);
    }

    /// <summary>One hit of a casting stage unit.</summary>
    public void PVEdamage()
    {
        if (_skill is not { } skill || !targetControl.Alive()) return;
        if (mID != skill.mDamagePart?.mID) skill.pvePlayDamagePartWithTarget(targetControl);
        if (targetControl.isLaunchAttack) pveAddPos();
        if (IsDamageInMySkillPart)
        {
            skill.PVE_SkillToEnemyAndAddBuffer(skill.control, skill, targetControl);
            skill.sendFriendAddBuffTargets(false, true, false);
        }
        addDamageEvent();
    }
}
