/*
 * Walks a unit by flags: an order clears the other kinds of move, raises its own and stores the
 * goal, and StepMoves then takes one stride per call towards it. Orders are ignored while
 * stopBehaviorTree is set, which is why the landing code clears it before it asks for a walk. The
 * rows in Registry decide who chases and where the others queue. A run to a target ends in an
 * attack or a defence, and other arrivals end in Idle, which also runs callbacks that were
 * waiting.
 */
namespace Lantern.Game.Battle.Units;

// Moves along the lane: one call starts a move, the frame step carries it out, every arrival ends in Idle.
public partial class FoeControl
{
    private const float ArrivalSlack = 2;

    /// <summary>Far beyond the right end of any level.</summary>
    private const float RunAwayX = 8000;

    /// <summary>How far inside the screen a unit comes before it attacks.</summary>
    private const float ScreenMargin = 60;

    public float moveSpeed2, moveSpeedRatio = 1;

    /// <summary>The kinds of move: chase, go to a point, walk back to the row, retreat, run to a target.</summary>
    public bool isCanMove, isMoveToPos, IsMoveBack, IsBack, isMoveAndAttack;

    public bool isPauseMove, isRunAway;

    /// <summary>The unit looks where it walks.</summary>
    public bool moveChangeDir;

    public FoeControl? moveTarget;
    public Node? moveAndAttackTarget;
    public Vector3 movePostion;
    public float randomMovePositionX, backMovePositionX;

    /// <summary>Set by a skill that has teleported the unit; run by the next <see cref="Idle"/>.</summary>
    public Action? backToTeleportPos;

    /// <summary>
    /// The role's state from before a run to a target; given back when the skill reaches it.
    /// </summary>
    private RoleState _roleState = RoleState.Idle;

    /// <summary>
    /// Reading gives base times ratio, but writing sets the base alone: base 100 at ratio 0.5 reads
    /// 50, and writing that 50 back would make it read 25.
    /// </summary>
    public float MoveSpeed
    {
        get => moveSpeed2 * moveSpeedRatio;
        set => moveSpeed2 = value;
    }

    public bool IsMoving => isCanMove || isMoveToPos || IsMoveBack || IsBack || isMoveAndAttack;

    private AttackType? AttackKind => (AttackType?)foeData?.basic_FoeData?.AttackType;

    /// <summary>The row in which the unit queues with others of its reach.</summary>
    private AlignByAttackType? AttackRow => AttackKind switch
    {
        AttackType.Close => Registry.closeAttackType,
        AttackType.Far => Registry.farAttackType,
        _ => null,
    };

    /// <summary>
    /// A standing unit's slot is where it is, so WalkBack idles at once. Without a handle or a
    /// known reach the slot is 0.
    /// </summary>
    private float SlotX => (AttackKind, MyScriptsCollection) switch
    {
        (AttackType.Close, { } handle) => Registry.closeAttackType.GetPositionInRow(handle),
        (AttackType.Far, { } handle) => Registry.farAttackType.GetFarPositionInRow(handle),
        (AttackType.Stand, _) => X,
        _ => 0,
    };

    /// <summary>
    /// Without a screen the edge is the largest float, so it limits nothing.
    /// </summary>
    private static float ScreenEdge => ScreenElements.getInstance?.getNowScreen2SceneINRoleSpace.X ?? float.MaxValue;

    public void stopOtherMove() => isCanMove = isMoveToPos = IsMoveBack = IsBack = isMoveAndAttack = false;

    public void stopMove() => isPauseMove = true;

    public void resumeMove() => isPauseMove = false;

    /// <summary>
    /// The flags are cleared before the waiting callback runs, so a move started by that callback
    /// survives.
    /// </summary>
    public void Idle(bool changeState)
    {
        stopOtherMove();
        PlayActionWithAnimationState(RoleMotionType.idle, true);
        if (role is { mBNeedRecoverColor: true }) role.changeSkinColor(true);
        if (changeState) role?.setRoleState(RoleState.Idle);
        RunOnce(ref backToTeleportPos);
    }

    public void actionFinished() => Idle(false);

    /// <summary>Advances: the front of a row chases the nearest opponent, the others take their places behind it.</summary>
    public void Move()
    {
        if (stopBehaviorTree) return;
        moveTarget = Registry.LookForRecentlyEnemy(this);
        if (moveTarget == null || IsGameOver) return;
        // Joins the row first, because the index read next decides between chasing and queueing.
        addAttackType();
        if (MyScriptsCollection?.PositonIndex == 1) StartWalk(ref isCanMove);
        else StartWalk(ref isMoveToPos, Node.Position with { X = SlotX });
        role?.setRoleState(RoleState.Move);
    }

    public void Move(float x)
    {
        if (stopBehaviorTree) return;
        randomMovePositionX = x;
        StartWalk(ref isCanMove);
    }

    /// <summary>Walks to a point; the zero point stands for <see cref="Move()"/>.</summary>
    public void MovePos(Vector3 point)
    {
        if (point == Vector3.Zero) Move();
        else GoTo(point, RoleMotionType.move, RoleState.Move);
    }

    public void JumpPos(Vector3 point)
    {
        if (point != Vector3.Zero) GoTo(point, RoleMotionType.jump, RoleState.Jump);
    }

    /// <summary>Returns to the unit's place in its row.</summary>
    public void WalkBack()
    {
        if (stopBehaviorTree) return;
        if (IsFoeNode) Face(right: false);
        var slot = SlotX;
        if (slot == X) Idle(true);
        else StartWalk(ref IsMoveBack, Node.Position with { X = slot });
    }

    /// <summary>Steps back a little, but stays on the screen.</summary>
    public void Back()
    {
        if (stopBehaviorTree) return;
        // With X 500, a draw of 250 and the edge at 800, the goal is 740, not 750. A unit already
        // at 760 stays there, since the outer Max never lets it step forward.
        backMovePositionX = Math.Max(X, Math.Min(X + Chance.Int(100, 300), ScreenEdge - ScreenMargin));
        StartWalk(ref IsBack);
    }

    public void RunAway()
    {
        if (stopBehaviorTree) return;
        if (IsFoeNode) Face(right: true);
        if (MyScriptsCollection is { } handle) Registry.closeAttackType.RemoveAttackTypeFight(handle);
        isRunAway = true;
        // A speed of 0 in the level's data keeps the present speed.
        if (Foe_Data_LevelNode?.runAwayArgument.runAwaySpeed is { } speed and not 0) MoveSpeed = speed;
        MovePos(Node.Position with { X = RunAwayX });
    }

    public void randomMovePosition() => randomMovePositionX = X - Chance.Int(60, 150);

    /// <summary>Runs to a target, and attacks or defends once the skill reaches it.</summary>
    public void moveAndAttack(Node target, SkillData skill)
    {
        if (stopBehaviorTree || role == null || HasDodgedAway(target)) return;
        StartWalk(ref isMoveAndAttack);
        (moveAndAttackTarget, currentSkill, _roleState) = (target, skill, role.mRoleState);
        role.setRoleState(RoleState.SkillRun);
    }

    /// <summary>
    /// Gears, weather and dead units take no place in a row, so nobody queues behind them.
    /// </summary>
    public void addAttackType()
    {
        if (pveRoleType != PVERoleType.Enemy || Foe_Data_LevelNode is null or { nodeType: NodeType.GEAR or NodeType.WEATHER }) return;
        if (MyScriptsCollection is { } handle && foeState != PVERoleState.Death) AttackRow?.AddAttackTypeFight(handle);
    }

    /// <summary>
    /// The flag comes by reference and is raised after the clearing, which would otherwise wipe it
    /// too. Without a point the old goal stays.
    /// </summary>
    private void StartWalk(ref bool kind, Vector3? point = null)
    {
        stopOtherMove();
        kind = true;
        movePostion = point ?? movePostion;
        PlayActionWithAnimationState(RoleMotionType.move, true);
    }

    private void GoTo(Vector3 point, RoleMotionType motion, RoleState state)
    {
        if (stopBehaviorTree) return;
        if (moveChangeDir) Face(right: point.X > X);
        stopOtherMove();
        (isMoveToPos, movePostion) = (true, point);
        PlayActionWithAnimationState(motion, motion == RoleMotionType.move);
        role?.setRoleState(state, flushChange: Node.Get<GearControl>() != null);
    }

    private void StepMoves()
    {
        if (!IsMoving) return;
        checkMove();
        checkMoveToTargetAndAttack();
        checkMoveBack();
        checkBack();
        RoleProbe.Instance.checkAlterState(RoleProbe.Instance._moveAddDis);
        role?.updateBloodPos();
    }

    private void checkMove()
    {
        // A chase has no arrival test. When its target is gone only the flag drops; motion and
        // role state stay until something else changes them.
        if (isCanMove && moveTarget.Alive()) X = Lane.Toward(X, moveTarget.X, Stride(role?.getMoveDeltaTime()));
        else isCanMove = false;
        if (isMoveToPos) moveToPosition();
    }

    private void checkMoveBack()
    {
        if (IsMoveBack) moveToPosition();
    }

    private void moveToPosition()
    {
        var stride = new Vector3(Stride(role?.getMoveDeltaTime()));
        // Each axis moves by at most one stride. From 100 towards 110 with stride 4 the unit
        // reaches 104, then 108, where the 2 left count as arrived and X is set to 110.
        Node.Position = Vector3.Clamp(movePostion, Node.Position - stride, Node.Position + stride);
        var left = Vector3.Abs(movePostion - Node.Position);
        if (left.X > ArrivalSlack || left.Y > ArrivalSlack) return;
        X = movePostion.X;
        if (moveChangeDir) Face(right: false);
        // Idle must come first: the landing callback may restart the tree, and Idle would cancel a
        // move begun there.
        Idle(true);
        RunOnce(ref onLaunchAttack);
    }

    private void checkBack()
    {
        if (!IsBack) return;
        var stride = Stride(role?.getMoveBackDeltaTime());
        X = Lane.Toward(X, backMovePositionX, stride);
        // Two strides count as arrived: with stride 5 and goal 450, the step to 440 ends the
        // retreat and X jumps to 450.
        if (Math.Abs(X - backMovePositionX) > 2 * stride) return;
        X = backMovePositionX;
        Idle(true);
    }

    private void checkMoveToTargetAndAttack()
    {
        if (!isMoveAndAttack) return;
        // A lost target, a missing skill row or a dodge ends the run without an attack.
        if (!moveAndAttackTarget.Alive() || currentSkill?.skillDBNode is not { } row || role == null || HasDodgedAway(moveAndAttackTarget))
        {
            (moveAndAttackTarget, _roleState) = (null, RoleState.Idle);
            Idle(true);
            return;
        }

        var targetX = moveAndAttackTarget.Position.X;
        X = Lane.Toward(X, targetX, Stride(role.getSkillRunDeltaTime()));
        var reach = currentSkill.getAttackDistance(Math.Abs(role.modelScale.X));
        var edge = ScreenEdge;
        // Keeps a unit beyond the edge from striking too early. With edge 800, target 600 and
        // reach 300, the reach becomes 140, so at 850 it runs on; from 800 inwards the full reach
        // counts again.
        if (X > edge && targetX + reach > edge) reach = edge - targetX - ScreenMargin;
        if (reach < Math.Abs(targetX - X))
        {
            PlayActionWithAnimationState(RoleMotionType.move, true);
            return;
        }

        (isMoveAndAttack, moveAndAttackTarget) = (false, null);
        // The earlier state returns before the skill starts, so that the skill does not begin in
        // SkillRun.
        role.setRoleState(_roleState);
        _roleState = RoleState.Idle;
        if (row.SkillType == (int)SkillEnum.SkillType.DefendSkill) defend(row.Id);
        else attack(row.Id, AnySkill, true, false);
    }

    private float Stride(float? seconds) => MoveSpeed * (seconds ?? Now.GameStep);

    /// <summary>
    /// Both must hold: the target is stepping back and is over a screen's width away. Without a
    /// screen the comparison is false.
    /// </summary>
    private bool HasDodgedAway(Node target) => target.Get<Role>()?.isBackState() == true
        && Math.Abs(target.Position.X - X) > ScreenElements.getInstance?.getNowScreenWidthINRoleSpace;

    /// <summary>
    /// Empties the field before the call, so a callback that sets it anew is kept for the next
    /// time.
    /// </summary>
    private static void RunOnce(ref Action? call)
    {
        var due = call;
        call = null;
        due?.Invoke();
    }
}
