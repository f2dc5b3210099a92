namespace Lantern.Game.Battle.Actors;

// The ways back to idle.
public partial class RoleBaseAI
{
    /// <summary>Seconds within which a cast's timers have started its motion, and within which the server has passed the cast on.</summary>
    private const float MotionDelay = 0.2f, ServerDelay = 1;

    /// <summary>The game time at which the current action ends; -1 for none.</summary>
    public float toIdleTime;

    /// <summary>Runs once when the current action's time is up.</summary>
    public Action? delayEventDelegate;

    /// <summary>The server has asked the unit to come to rest.</summary>
    private bool _isWaitIdle;

    /// <summary>An order that came while the unit was on the way to its place, and until when it counts.</summary>
    private (Action<RoleBaseAI> Do, float Until) _onArrival;

    /// <summary>The own side's coming to rest has been announced.</summary>
    [field: Lasts(One.Login)] public static bool isActionDone { get; private set; }

    /// <summary>The entity is stepping along its path, or over the last bit to its goal, or is steered by hand.</summary>
    private bool IsOnItsWay => _entity is { positionTimer: true } or { handerMove: true };

    private bool HasPath => _entity?.tempPath is { Count: > 0 };

    public override void mIdle() => baseIdle();

    /// <summary>Comes to rest; <see cref="RolePrompter"/> then keeps the pose on the beat.</summary>
    public void baseIdle() => Rest(Probe.RestState);

    public override void mAlterIdle() => Rest(RoleState.AlterIdle);

    /// <summary>A cast has begun: the unit still shows its idle, but must not be taken for done.</summary>
    public void AwaitMotion(bool fromServer = false) =>
        toIdleTime = Math.Max(toIdleTime, Now.Game + (fromServer ? ServerDelay : MotionDelay));

    /// <summary>A motion has played to its end.</summary>
    public void actionOver()
    {
        ReturnFromTeleport();
        if (beBehavior || IsInTheAir || !canPlayAction() || mRole.mRoleState == RoleState.frozen)
            return;
        if (IsDodging && mRole.mRoleState == RoleState.Dodge)
        {
            // A card's skill has interrupted the dodge's motion, and turned the unit to its foes.
            if (_dodgeState == DodgePhase.Away && toIdleTime - Now.Game > scaleTime) scale = WayOut(mRole);
            mRole.mDodge();
            return;
        }
        ComeToRest();

        // Cards and hits play their motions without changing the state. If that was idle already, ComeToRest did nothing.
        if (mRole is { isActionDone: true })
            mRole.PlayRest();
    }

    [Op] public void _checkState() => checkState();

    /// <summary>Ends the current action if its time is up and nothing of it is still under way.</summary>
    public virtual void checkState()
    {
        if (!canPlayAction())
            return;
        var state = mRole.mRoleState;
        if ((state is RoleState.Attack or RoleState.Skill or RoleState.PoFang || backToTeleportPos != null) && !mRole.IsResting)
            return;
        var isDue = Now.Game >= toIdleTime && !mRole.isLaunchAttack && (IsOurs || state is RoleState.Jump or RoleState.Dodge);
        if ((!isDue && !_isWaitIdle) || (IsOnItsWay && state.IsWalking()) || state == RoleState.frozen)
            return;
        if (isDue && delayEventDelegate is { } deferred && !mRole.FollowsServerMove)
        {
            delayEventDelegate = null;
            deferred();
            return;
        }
        ReturnFromTeleport();
        if (!TakeServerPosition(mRole) || IsUnderWay(mRole))
            return;

        if (!state.IsAtRest())
            _entity?.isStartServerMove = _entity._positionTimer = false;
        if (!beBehavior || _isWaitIdle)
            ComeToRest();
        resetState();
        if (mRole.mRoleState == RoleState.AttackBack)
            return;
        _isWaitIdle = false;
        AnnounceRest();
        if (Now.Game < _onArrival.Until && GameData.pianoController is not { mBGameOver: true })
        {
            _onArrival.Until = 0;
            _onArrival.Do(this);
        }
    }

    /// <summary>Carries out an order when the unit has come to its place, unless the next command or the verdict comes first.</summary>
    public void DoOnArrival(Action<RoleBaseAI> order) => _onArrival = (order, Now.Game + TwoDrums.Bar);

    /// <summary>The unit kind's own idle, on guard while the battle is engaged.</summary>
    protected void ComeToRest()
    {
        if (Probe._isAlterIdle)
            mAlterIdle();
        else
            mIdle();
    }

    /// <summary>
    /// Reports and takes one of the two idle states. A motion that still plays over the other one, or over a dodge, is left to end.
    /// </summary>
    protected void Rest(RoleState state)
    {
        if (!canPlay(state))
            return;
        var isInterlude = (mRole.mRoleState.IsAtRest() || mRole.mRoleState == RoleState.Dodge) && PlaysInterlude(mRole);
        mRole.sendIdleState(state);
        mRole.setRoleState(state);
        if (isInterlude)
            return;
        if (state == RoleState.AlterIdle)
            mRole.mAlterIdle();
        else
            mRole.mIdle();
    }

    /// <summary>The blow of a card, or a hit, plays over the motion of the unit's state.</summary>
    private static bool PlaysInterlude(Role role) =>
        role is { isActionDone: false, animator.Loops: false, mCurrentMotion: not RoleMotionType.dodge };

    private void ReturnFromTeleport()
    {
        var back = backToTeleportPos;
        backToTeleportPos = null;
        back?.Invoke();
    }

    /// <summary>Puts a remote unit where the server says it rests; false while it is still walking there.</summary>
    private bool TakeServerPosition(Role role)
    {
        if (!_isWaitIdle || _entity == null || role.mRoleState == RoleState.Jump || role.IsOwnSide || role.isLaunchAttack)
            return true;
        var at = new Vector3(_entity.GetFloat("ROLE_POSITION_X"), _entity.GetFloat("ROLE_POSITION_Y"), _entity.GetFloat("ROLE_POSITION_Z"));
        if (at.X == 0 || at.X == role.X)
            return true;
        if (IsOnItsWay)
            return false;
        _entity.setPoint3D(at, false);
        return true;
    }

    private bool IsUnderWay(Role role)
    {
        var state = role.mRoleState;
        var isJumping = state == RoleState.Jump ? _jumpState != JumpPhase.Landed : _jumpState == JumpPhase.Ordered;
        var isDodging = state == RoleState.Dodge ? _dodgeState != DodgePhase.TurnedBack || HasPath : _dodgeState == DodgePhase.Ordered;
        var isCasting = _isWaitIdle && state is RoleState.Skill or RoleState.Attack && !role.isActionDone;
        return isJumping || isDodging || isCasting || (role.FollowsServerMove && HasPath && state.IsWalking());
    }

    private void AnnounceRest()
    {
        if (mRole is not { IsOwnSide: true })
            return;
        var wasAnnounced = isActionDone;
        isActionDone = Probe.mTeam1.TrueForAll(static member =>
            member.isDead() || (member.mRoleState.IsAtRest() && member.mRoleBaseAI is null or { jumpState: 0, dodgeState: 0 }));
        if (isActionDone && !wasAnnounced)
            DispatchMethod.dispatchEvent(ActorsEvents.UI_HERO_ANIMATION_END, Probe.LastAct);
    }
}
