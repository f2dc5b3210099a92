namespace Lantern.Game.Battle.Skills;

// The sequence of parts. It is driven by the caster's role or, with the names that begin with "pve", by a unit controller.
public partial class MySkillBase
{
    private const string SendTimer = "MySkillBase_DelayTime", CloneMark = "clone";

    private const float WarnsAgainAfter = 0.1f;

    private static readonly string[] PartKeys = ["OnePart", "SecondPart", "ThreePart", "FourPart", "DamagePart"];

    /// <summary>Part objects ready for use, and those that finish an earlier cast; clones then destroy themselves.</summary>
    private readonly List<MySkillPart> _cloneParts = [], _clearParts = [];

    /// <summary>The four slots of the template, empty ones included.</summary>
    private List<MySkillPart?> _parts = [];

    private MySkillPart? _currentPart;
    private int _partIndex, _sendCount;

    public bool isFinished => isPlayFinished();

    /// <summary>The skill shows a warning early enough to dodge it.</summary>
    public bool CanBeDodged => _parts.Exists(part => part is { canBeDodged: true });

    public int getSendCount() => _sendCount;

    public void initPart()
    {
        BuildChain(nextPart);
        if (!_isCopy && mRole != null) Node.Get<ChosenSkillListener>()?.Listen(this);
    }

    public void pve_InitPart() => BuildChain(pveNextPart);

    private void BuildChain(Action<MySkillPart?> next)
    {
        foreach (var part in AllParts().Where(part => !IsTemplate(part))) part.Node.Destroy();
        _cloneParts.Clear();
        _clearParts.Clear();
        mDamagePart?.mToNextPartTime = -1;
        mDamagePart?.mBeginType = MySkillPartTargetType.enemy;

        var sounds = _skillCfgNode?.getSkillAudioInfos();
        foreach (var (index, part) in _parts.Append(mDamagePart).Index())
        {
            if (part == null) continue;
            part.mID = index;
            if (part != mDamagePart) part.mNextPartEvent = next;
            part.InitAudioInfo(sounds?.GetValueOrDefault(PartKeys[index]) ?? default);
            _cloneParts.Add(part);
        }
    }

    private bool IsTemplate(MySkillPart part) => part == mDamagePart || _parts.Contains(part);

    private List<MySkillPart> AllParts() => [.. _cloneParts.Concat(_clearParts).Where(part => part.Alive())];

    /// <summary>The object that plays a template part: one serves every send and every target of a cast.</summary>
    public MySkillPart? getPart(MySkillPart? part, bool isClone)
    {
        if (!part.Alive()) return null;
        var found = _cloneParts.FindLast(other => other.Alive() && other.mID == part.mID);
        if (found == null) return isClone ? ClonePart(part) : null;
        found.Node.Put(Node, Keep.Local);
        scalePart(found);
        return found;
    }

    public MySkillPart ClonePart(MySkillPart part)
    {
        var node = part.Node.Copy(Node);
        node.Name = part.Node.Name + CloneMark;
        node.Shown = true;          // a hidden copy is not set up yet
        node.Shown = false;
        var copy = node.Get<MySkillPart>()!;
        copy.destroySelf = false;
        copy.resetDelegate(part);
        if (!scalePart(copy)) node.Scale = Vector3.One;
        _cloneParts.Add(copy);
        return copy;
    }

    /// <summary>Gives a flying part the size of its caster; false for other parts.</summary>
    public bool scalePart(MySkillPart part)
    {
        if (!part.Flies || Caster is not { } caster) return false;
        part.Node.Scale = caster.modelScale with { X = Math.Abs(caster.modelScale.X) };
        return true;
    }

    /// <summary>Takes the parts that are still playing out of use, so that a new cast leaves them alone.</summary>
    public void clearParts()
    {
        foreach (var part in _cloneParts.FindAll(part => part.Alive() && part.Node.Shown))
        {
            _cloneParts.Remove(part);
            _clearParts.Add(part);
            part.destroySelf = !IsTemplate(part);
        }
    }

    public void removeClearPart(MySkillPart part) => _clearParts.Remove(part);

    public bool isPlayFinished() =>
        !_cloneParts.Exists(part => part.Alive() && part.Node.Shown && part.Node.Name.Contains(CloneMark, StringComparison.Ordinal));

    public virtual void mPlayPart(RoleMotionType motion)
    {
        if (!mRole.Alive() || mRole.mRoleState == RoleState.Death || !mRole.canPlayAction() || IsUltimateWithoutArmy) return;
        // In a level another unit stands for the player: a player entity of the own side.
        if (mBIsDaZhao && (mRole.mBIsMyRole || (!Combat.IsRelayed && mRole.mEntity is PlayerEntity && mRole.IsOwnSide)))
        {
            DispatchMethod.dispatchEvent(RhythmEvents.DAZHAO_BACKGROUD_SOUND, Id);
            DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW);
        }
        clearParts();
        mPlayEffect("");
        mSkillSOB?.resetState();
    }

    private bool IsUltimateWithoutArmy => mBIsDaZhao && RoleProbe.Instance.mTeam1 is { Count: 1 };

    public virtual void mPlayEffect(string value)
    {
        if (!IsUltimateWithoutArmy) nextPart(null);
    }

    public virtual void nextPart(MySkillPart? part)
    {
        // An extra turn holds what was under way. What the drums call for meanwhile still comes on its beat.
        if (isPaused && Combat.Fight is not { isExtraTurn: true, isFighting: true }) return;
        _currentPart = null;
        if (!TakeNextSlot(damageExcute)) return;
        var before = _partIndex > 1 ? _parts[_partIndex - 2] : null;
        _currentPart!.mCommondGroupResult = before?.mCommondGroupResult ?? mCommondGroupResult;
        _currentPart.mCommondType = before?.mCommondType ?? mCommondType;
        sendEffects();
    }

    public virtual void pveNextPart(MySkillPart? part)
    {
        if (!isPaused && TakeNextSlot(() => pveDamageExcute(null))) pveSendEffects();
    }

    /// <summary>Makes the next filled slot current; after the last one the damage part plays, once.</summary>
    private bool TakeNextSlot(Action playDamagePart)
    {
        _sendCount = 0;
        while (_partIndex < _parts.Count)
        {
            if (_parts[_partIndex++] is not { } slot) continue;
            _currentPart = slot;
            return true;
        }
        if (_partIndex++ == _parts.Count) playDamagePart();
        return false;
    }

    public void sendEffects() => ScheduleSends(loopPlay, mRole);

    public void pveSendEffects() => ScheduleSends(pveLoopPlay, control?.role);

    private void ScheduleSends(MethodDelegate send, Role? clock)
    {
        foreach (var delay in _currentPart?.mSendTimes ?? []) ScheduleSend(delay, send, clock);
    }

    private void ScheduleSend(float delay, MethodDelegate send, Role? clock) =>
        LoopListener.getInstance?.addTimeLoopListener(SendTimer, delay, send, 1, this, true, clock == null ? null : clock.getNowTime);

    /// <summary>The player may have begun something else since the cast: then a sign waits until it can be answered.</summary>
    private bool MustWait(MethodDelegate send, Role? clock)
    {
        if (_currentPart is not { isSign: true } || Prompter.MayWarn()) return false;
        ScheduleSend(WarnsAgainAfter, send, clock);
        return true;
    }

    private void RemoveSendTimers()
    {
        LoopListener.getInstance?.removeTimeLoopListener(SendTimer, loopPlay, true);
        LoopListener.getInstance?.removeTimeLoopListener(SendTimer, pveLoopPlay, true);
    }

    public void loopPlay(object? payload)
    {
        if (MustWait(loopPlay, mRole) || NextSend(sendEffects) is not { } part) return;
        (part.mCommondGroupResult, part.mCommondType) = (_currentPart!.mCommondGroupResult, _currentPart.mCommondType);
        part.mPlay(this, getTarget(0));
    }

    public void pveLoopPlay(object? payload)
    {
        if (MustWait(pveLoopPlay, control?.role)) return;
        if (NextSend(pveSendEffects) is { } part && (mRole != null ? getTarget(0).Unit() : TargetUnit) is { } target)
            part.PvePlay(this, target);
    }

    /// <summary>The part object of this send. A send time beyond the offsets moves a full-screen skill to its next target.</summary>
    private MySkillPart? NextSend(Action sendAgain)
    {
        if (_currentPart != null && ++_sendCount <= _currentPart.mOffsetBegins.Count) return Prepared(_currentPart, _sendCount - 1);
        if (LockMode != SkillEnum.TargetLockedMode.FullScreen || mEnemys is not { Count: > 0 }) return null;
        _sendCount = 0;
        mEnemys.RemoveAt(0);
        clearParts();               // or the next send would take the part away before it has hit
        sendAgain();
        return null;
    }

    private MySkillPart? Prepared(MySkillPart? template, int send = 0)
    {
        if (getPart(template, true) is not { } part || send >= part.mOffsetBegins.Count) return null;
        part.mCurrentOffset = part.mOffsetBegins[send];
        part.mCurrentLiveTime = part.mLiveTimes.ElementAtOrDefault(send);
        return part;
    }

    private FoeControl? TargetUnit => TempTransfrom.Alive() ? TempTransfrom.Get<FoeControl>() : null;

    public void damageExcute()
    {
        foreach (var target in _targets?.ToList() ?? []) playDamagePartWithTarget(target);
    }

    public void playDamagePartWithTarget(Role? role)
    {
        if (role.Alive()) Prepared(mDamagePart)?.mPlay(this, role);
    }

    public void pveDamageExcute(FoeControl? controller) => pvePlayDamagePartWithTarget(controller ?? TargetUnit);

    public void pvePlayDamagePartWithTarget(FoeControl? controller)
    {
        if (controller.Alive()) Prepared(mDamagePart)?.PvePlay(this, controller);
    }

    public virtual bool mTrigger(MySkillBase skill, Role role, MySkillPart part)
    {
        if (!_hasTarget(role, skill)) return false;
        addDamageTargetByTrigger(role);
        damageExcute();
        return true;
    }

    public bool pveMTrigger(MySkillBase skill, FoeControl controller, MySkillPart part)
    {
        pveAddDamageTargetByTrigger(controller);
        pveDamageExcute(controller);
        return true;
    }

    public virtual void addDamageTargetByTrigger(Role role)
    {
        _targets ??= [];
        if (!_targets.Contains(role)) _targets.Add(role);
    }

    public virtual void pveAddDamageTargetByTrigger(FoeControl controller)
    {
        if (!pveTargets.Contains(controller)) pveTargets.Add(controller);
    }

    public virtual void mTriggerByCollider(MySkillPart part) => getPart(mDamagePart, true)?.mPlayByCollider(this, part);

    /// <summary>Called by a motion at the moment of its hit; the value is the knock-up force "x,y,z", or empty for none.</summary>
    [Op]
    public void attackPoint(string value)
    {
        if (getPart(_currentPart, false) is not { mDamageTimes: [] } part) return;
        part.isLaunchAttack = value.Length > 0;
        part.force = CommonTool.getSplitByFloat(value, ",") is [var x, var y, var z, ..] ? new Vector3(x, y, z) : Vector3.Zero;
        if (mRole != null) part.damage();
        else part.PVEdamage();
    }

    [Op]
    public void cameraShake(string value) => Combat.ShakeScreen(this);

    /// <summary>Starts a stage unit's cast, after its controller, data and targets were set.</summary>
    public void PlayFoeCtrlSkill()
    {
        if (control == null || skillData.skillDBNode == null || !TempTransfrom.Alive()) return;
        mReset();
        mCommondGroupResult = 1;
        pve_goToTeleportTarget();
        control.role?.currentUsingSkill = this;
        PvePlayPart(RoleMotionType.none);
    }

    /// <summary>Plays the caster's motion, whose attack or skill event moves on to the next part.</summary>
    public void PvePlayPart(RoleMotionType motion)
    {
        if (motion == RoleMotionType.none) motion = mRoleMotion;
        clearParts();
        if (control?.mRoleActionEvent is not { } relay) return;
        switch (motion)
        {
            case RoleMotionType.attack or RoleMotionType.destorySelf or RoleMotionType.defenseIdle:
                (relay.mAttackEvent, relay.mCameraShake) = (pvePlayEffect, cameraShake);
                break;
            case RoleMotionType.skill:
                (relay.mSkillEvent, relay.mCameraShake) = (pvePlayEffect, cameraShake);
                break;
            case RoleMotionType.skill2 or RoleMotionType.skill3:
                relay.mSkillEvent = pvePlayEffect;
                break;
            case RoleMotionType.gearSkill:
                control.Attack(-1, true, false);
                return;
            default:
                return;
        }
        control.PlayActionWithAnimationState(motion);
    }

    public void pvePlayEffect(string value) => pveNextPart(null);

    public void TreePVEPlayEffect()
    {
        _partIndex = 0;
        pveNextPart(null);
    }

    public void pve_goToTeleportTarget()
    {
        if (mTeleportType == TeleportType.NoTeleport || control == null) return;
        if (PVEObjectsManager.Instance.roleList is not [{ myRole: { } front }, ..]) return;
        Teleport(control.Node, front, control.mDirection == 1);
        control.backToTeleportPos = pve_backToTeleportPos;
    }

    public void pve_backToTeleportPos()
    {
        if (!control.Alive()) return;
        control.Node.Position = mTeleportPos;
        control.role?.updateBloodPos();
        control.backToTeleportPos = null;
    }

    public void updatePvePos()
    {
        foreach (var part in _cloneParts.FindAll(part => part.Alive() && part.Node.Shown)) part.updatePvePos();
    }
}
