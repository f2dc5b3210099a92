/*
 * Takes a role's skill from request to first part in two passes. First, playEnter picks targets,
 * copies the role's command, and then starts a behavior tree, runs toward the first target or goes
 * on to attackProc. That hands an action to the role's AI; the second pass, playEnterWithEnemyID,
 * resets the cast, finds the target by its id, teleports if needed and plays the parts. A run ends
 * in delaySkill, which strikes, runs on or gives up. The target list, startPos and the run's
 * limits carry over between these steps.
 */
namespace Lantern.Game.Battle.Skills;

// The way of a role's cast up to its first part: request, choice of targets, run, hand-off to the role's AI.
public partial class MySkillBase
{
    public bool skillRunFinished;
    /// <summary>
    /// Together these give the time left when a run is renewed: runWaitTime less the time since
    /// startRunTime.
    /// </summary>
    public float startRunTime = -1, runWaitTime = 1.5f;

    /// <summary>How far the caster may run; -1: all the way.</summary>
    public int skillMoveDis = -1;

    /// <summary>
    /// A zero startPos means that no run is being measured. mTeleportPos is where the caster stood
    /// before its teleport, and is valid only after Teleport has stored it.
    /// </summary>
    public Vector3 startPos, mTeleportPos;

    /// <summary>Called when the run ends, in place of the attack.</summary>
    public Action? delayMyFuc;

    /// <summary>Asks the script which skill the caster's command plays; the chosen skill then starts by itself.</summary>
    public void mRequestPlay(object? payload = null)
    {
        mReset();
        // Outside test mode nothing starts here. The script's choice comes back as an event, for
        // which ChosenSkillListener has registered playEnter.
        if (GameData.test) playEnter(payload);
        else if (mRole?.mEntity is { } entity) SkillManager.getInstance.playSkillSieve(entity, Id);
    }

    /// <summary>
    /// Sets the part sequence back to its first slot. It also zeroes mTargetLocalPos, so callers
    /// must reset before they choose targets and store a place.
    /// </summary>
    public void mReset()
    {
        _partIndex = 0;
        _currentPart = null;
        mTargetLocalPos = Vector3.Zero;
        skillRunFinished = false;
        clearTargetStatus();
    }

    [Op]
    public void playEnter(object? payload = null)
    {
        if (!mRole.Alive() || _skillCfgNode is not { } row) return;
        mRole.resetSkillData();
        mSkillSOB?.resetState();
        mReset();
        if (!mRole.canPlayAction()) return;
        mEnemys = getTargetsByEnemy();
        // An ultimate without targets stops here, before the weather changes or the skill becomes
        // the role's current one. In a simulated fight that is not under way it goes on even
        // without targets.
        if (mBIsDaZhao && mEnemys is not { Count: > 0 } && (Combat.IsRelayed || Combat.Fight is { isFighting: true }))
        {
            // The gauge stays full for the foes to come.
            RoleProbe.Instance.mGetTeams(mRole).FindAll(own => own.canPlayAction()).ForEach(own => own.outOfAttackTip());
            return;
        }
        if (mBIsDaZhao)
        {
            changeWeatherByDazhao();
            VictoryModuleVo.Instance.Cheak009_012(row);
        }
        // The command is copied from the role now, because the later steps, up to attackProc, read
        // the skill's own copy.
        mRole.currentUsingSkill = this;
        (mCommondGroupResult, mCommondType) = (mRole.mCommondGroupResult, mRole.mCommondType);
        mTargetLocalPos = PlaceOf(FirstEnemy) ?? Vector3.Zero;

        // Cards count their own casts; this counts those that the drums ask for.
        if (!Combat.IsRelayed && mRole.IsOwnSide)
            CombatStatisticsVo.Instance.AddItem(new DamageStaticticsItem { skillID = $"{row.Id}", damageFrom = DamageFrom.Direct });

        // Ultimates skip both the tree and the run, whatever the distance. Other skills need a
        // target unless their lock mode is None; without one the role only shows its tip.
        if (mBIsDaZhao) playRoleSkill();
        else if (mEnemys is not { Count: > 0 } && LockMode != SkillEnum.TargetLockedMode.None) mRole.outOfAttackTip();
        else Approach(mRole, row);
    }

    /// <summary>Leaves the cast to the command's tree, or runs to the target, or strikes at once.</summary>
    private void Approach(Role caster, SkillDBNode row)
    {
        TakeCommandState(caster, isChangeState: true);
        if (mCommondType == BreakCommand) caster.changeSkinColor(false);

        // Only attack and break commands can have a tree. When the skill has none of that name,
        // the cast falls through to the run or the strike.
        var treeName = mCommondType switch { AttackCommand => AttackTree, BreakCommand => BreakTree, _ => null };
        if (treeName != null && getBehaviorTree(treeName) is { } tree)
        {
            ForgetRun(tree);
            startBehaviorTree(treeName);
        }
        else if (LockMode != SkillEnum.TargetLockedMode.WithOut && mEnemys is { Count: > 0 } && !targetIsInMyDistance())
        {
            // Stored before the run starts, so that delaySkill can measure how far the caster has
            // come.
            startPos = caster.Node.Position;
            // Any negative distance in the row becomes -1, all the way; 0 stays 0 and leads to a
            // strike on the spot.
            playRoleSkillRun(Math.Max(-1, row.skillRunDistance), null, caster.Vo.skillRunTime);
        }
        else
        {
            playRoleSkill();
        }
    }

    private void TakeCommandState(Role caster, bool isChangeState)
    {
        // An attack command takes its state from the skill's motion, a break command gives PoFang
        // with any motion, and other pairs leave the role's state as it is.
        RoleState? state = (mCommondType, mRoleMotion) switch
        {
            (AttackCommand, RoleMotionType.skill) => RoleState.Skill,
            (AttackCommand, RoleMotionType.attack) => RoleState.Attack,
            (BreakCommand, _) => RoleState.PoFang,
            _ => null,
        };
        if (state != null) caster.setRoleState(state.Value, isChangeState, false);
    }

    /// <summary>Ultimates change the weather only after the level that explains the weather.</summary>
    public void changeWeatherByDazhao()
    {
        if (_skillCfgNode is { } row && !LockFunction.Instance.IsLock("WeatherNews"))
            ChangeWeather.changeWeatherByDazhao(row.SwitchableWeatherInfo, row.changeWeatherPrefabName, ChangeWeather.OwnWait);
    }

    public void playPreRoleSkillRun()
    {
        if (!mRole.Alive() || !mRole.IsOwnOrRobot()) return;
        skillRunFinished = false;
        mRole.mRoleBaseAI?.beBehavior = true;
    }

    /// <summary>
    /// Runs the caster toward the first target: at most <paramref name="moveDis"/> far, all the way when that is negative.
    /// </summary>
    public void playRoleSkillRun(int moveDis, Action? func, float waitTime)
    {
        // With no time to run, the callback is invoked at once and delaySkill is not subscribed.
        // The role itself may be missing or dead here, hence the second check before its state is
        // set.
        if (!mRole.Alive() || mRole.mRoleBaseAI is not { } ai || waitTime <= 0)
        {
            func?.Invoke();
            DisableBehaviorAll(false);
            mRole?.mRoleBaseAI?.beBehavior = false;
            if (mRole.Alive()) mRole.setRoleState(RoleState.SkillRun, true, false);
            return;
        }
        if (FirstEnemy == null) mEnemys = getTargetsByEnemy();
        // Set before the ownership check, so a role that is not run from here still gets its stop
        // condition.
        ai.stopInTheWayDelegate = targetIsInMyDistance;
        if (!mRole.IsOwnOrRobot()) return;

        (startRunTime, delayMyFuc, runWaitTime, skillMoveDis) = (Now.Game, func, waitTime, moveDis);
        // The gap ends at attack range and is never negative. With the caster at X 2, the target
        // at X 10 and a range of 3 it is 5; a moveDis of 4 then runs 4, and -1 runs all 5.
        var gap = FirstEnemy is { } target ? Math.Max(0, Math.Abs(mRole.X - target.X) - getAttackDistance())
            : ai.getAttackMoveDis(waitTime);
        if (moveDis != 0) ai.mSkillRun(moveDis < 0 ? gap : Math.Min(gap, moveDis));
        mRole.mSkillRunEffect?.Play();
        // A distance of 0 starts no run, so no end event would come; the end is handled directly.
        if (moveDis == 0) delaySkill();
        else ai.delayEventDelegate = delaySkill;
    }

    /// <summary>The run has ended: runs on to a new target when the old one is gone, else strikes.</summary>
    public void delaySkill()
    {
        if (!mRole.Alive()) return;
        // Must come first: a renewed run below subscribes again, and playRoleSkill refuses to
        // strike while a handler is still set.
        mRole.mRoleBaseAI?.delayEventDelegate -= delaySkill;
        if (delayMyFuc != null)
        {
            delayMyFuc();
            return;
        }
        // Example: a run from X 2 that has reached X 5 covered 3, so a limit of 8 leaves 5 for the
        // new target. With a limit of -1 the comparison fails, and the caster doesn't run on but
        // strikes a new target from where it stands.
        var covered = startPos == Vector3.Zero ? 0 : Math.Abs(mRole.Node.Position.X - startPos.X);
        if (invalidTarget())
        {
            mEnemys = getTargetsByEnemy();
            if (covered < skillMoveDis && !invalidTarget())
            {
                mRole.setRoleState(RoleState.AlterIdle, true, false);
                playRoleSkillRun(skillMoveDis - (int)covered, null, runWaitTime - (Now.Game - startRunTime));
                return;
            }
        }
        mRole.mSkillRunEffect?.Hide();
        if (FirstEnemy != null) attackProc();
        else mSkillSOB?.resetState();
        startPos = Vector3.Zero;
    }

    /// <summary>
    /// A handler for the end of a run that shows the role's tip in place of a strike.
    /// </summary>
    public void delayTalk()
    {
        mRole?.mRoleBaseAI?.delayEventDelegate -= delayTalk;
        mRole?.outOfAttackTip();
        startPos = Vector3.Zero;
    }

    [Op]
    public void playRoleSkill()
    {
        if (!mRole.Alive() || !(mRole.IsOwnOrRobot() || mRole.mEntity is MonsterEntity)) return;
        // A handler still waiting for the end of a run blocks the strike, as that handler will
        // decide what follows.
        if (mRole.mRoleBaseAI is { delayEventDelegate: null }) attackProc();
    }

    /// <summary>Hands the action to the caster's AI; it comes back through <see cref="playEnterWithEnemyID"/>.</summary>
    public void attackProc()
    {
        if (!mRole.Alive()) return;
        // The order of the entries matters: the state for attack and break commands only, then
        // skill id, command, and last the target's id if there is one to name.
        List<object> action = [];
        if (mCommondType == AttackCommand) action.Add((int)RoleState.Skill);
        if (mCommondType == BreakCommand) action.Add((int)RoleState.PoFang);
        TakeCommandState(mRole, isChangeState: false);
        action.AddRange([Id, mCommondType]);
        if (mEnemys is [var target, ..] && LockMode != SkillEnum.TargetLockedMode.WithOut) action.Add(target.Vo.id);
        if (RoleProbe.Instance.IsAgainstPerson) mRole.mRoleBaseAI?.AwaitMotion(fromServer: true);
        mRole.mRoleBaseAI?.mPlayAction(action);
        // Friends get their buffs at the hand-off, not when a part hits. The call itself checks
        // whether this client hands them out.
        sendFriendAddBuffTargets(false, false, false);
    }

    public void playRoleIdle()
    {
        if (!mRole.Alive() || mRole.mRoleBaseAI is not { } ai) return;
        // A role that is not run from here goes idle only out of a jump or dodge; its other states
        // are left alone.
        if (!mRole.IsOwnOrRobot() && mRole.mRoleState is not (RoleState.Jump or RoleState.Dodge)) return;
        ai.beBehavior = false;
        // Brings a teleported caster back to its old place before the idle motion starts.
        ai.backToTeleportPos?.Invoke();
        ai.backToTeleportPos = null;
        if (RoleProbe.Instance._isAlterIdle) ai.mAlterIdle();
        else ai.mIdle();
    }

    /// <summary>Plays the cast: for an action that the battle or the server has passed on, and for a card.</summary>
    public void playEnterWithEnemyID(long targetId, int commondType)
    {
        if (!mRole.Alive()) return;
        mRole.mSkillRunEffect?.Hide();
        mReset();
        if (!mRole.canPlayAction()) return;
        mRole.mRoleBaseAI?.AwaitMotion();
        if (commondType == BreakCommand) mRole.changeSkinColor(false);
        if (getTargetByEnemy(targetId) is { } target)
        {
            // An action names one target only, but a full-screen skill walks through them all.
            if (LockMode == SkillEnum.TargetLockedMode.FullScreen) mEnemys = getTargetsByEnemy();
            setEnemy(target);
            goToTeleportTarget(mRole, target);
        }
        else
        {
            // An id that finds no target doesn't cancel the cast; the parts still play, with an
            // empty target list.
            mEnemys = null;
        }
        mPlayPart(RoleMotionType.none);
    }

    private void goToTeleportTarget(Role caster, Role target)
    {
        if (mTeleportType == TeleportType.NoTeleport) return;
        Teleport(caster.Node, target, caster.FacesRight());
        // The way back is left with the AI, and playRoleIdle calls it when the action is over.
        caster.mRoleBaseAI?.backToTeleportPos = backToTeleportPos;
    }

    private void Teleport(Node caster, Role beside, bool facesRight)
    {
        mTeleportPos = caster.Position;
        // Front means the side the caster comes from. Facing right, with the target at X 10 and a
        // radius of 2, TeleportFront puts it at 8 and the other type at 12; facing left swaps the
        // two.
        var onItsLeft = (mTeleportType == TeleportType.TeleportFront) == facesRight;
        caster.Position = mTeleportPos with { X = beside.Node.Position.X + (onItsLeft ? -1 : 1) * beside.mRoleRadius };
    }

    public void backToTeleportPos()
    {
        if (!mRole.Alive()) return;
        mRole.Node.Position = mTeleportPos;
        mRole.updateBloodPos();
        mRole.mRoleBaseAI?.backToTeleportPos = null;
    }

    /// <summary>Skill-test mode: plays the parts on <see cref="mTest"/>.</summary>
    public void testPlay()
    {
        mReset();
        testPlayPart(RoleMotionType.none);
    }

    public void testPlayPart(RoleMotionType motion)
    {
        if (!mRole.Alive()) return;
        if (motion == RoleMotionType.none) motion = mRoleMotion;
        if (motion == RoleMotionType.gearSkill) Node.Position = mRole.Node.Position;
        // These motions have no event to wait for, so the parts start at once.
        if (motion is RoleMotionType.none or RoleMotionType.gearSkill) mPlayEffect("");

        Action? play = motion switch
        {
            RoleMotionType.attack => () => mRole.mAttack(),
            RoleMotionType.skill => () => mRole.mSkill(),
            RoleMotionType.skill2 => () => mRole.mPoFang(),
            RoleMotionType.destorySelf => () => mRole.mDestorySelf(),
            _ => null,
        };
        // Motions without an entry above end here.
        if (play == null || mRole.mRoleActionEvent is not { } relay) return;
        // The handler must be in place before the motion plays, since the motion's event is what
        // starts the parts.
        if (motion == RoleMotionType.attack) relay.mAttackEvent = mPlayEffect;
        else relay.mSkillEvent = mPlayEffect;
        play();
    }

    public void testSkillRunEfeect()
    {
        if (mRole?.mSkillRunEffect is not { } trail) return;
        trail.Hide();
        trail.Play();
        mRole.mSkillRun();
    }

    public void testStopSkillRunEfeect()
    {
        if (mRole?.mSkillRunEffect is not { } trail) return;
        trail.Hide();
        mRole.mIdle();
    }
}
