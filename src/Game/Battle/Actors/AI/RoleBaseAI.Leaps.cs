namespace Lantern.Game.Battle.Actors;

// The jump and the dodge.
public partial class RoleBaseAI
{
    /// <summary>Seconds of crouching before a jump leaves the ground.</summary>
    private const float TakeOffTime = 0.2f;

    /// <summary>A map's first column of tiles is blocked; a dodge toward it ends here.</summary>
    private const float FirstWalkableX = 90;

    private JumpPhase _jumpState;
    private DodgePhase _dodgeState;
    private float _phaseTime;
    private Vector3 _oldPos, _dodgePoint;
    private float _preJumpY;

    private enum JumpPhase
    {
        Landed = -2,
        Falling,
        None,
        Rising,
        Ordered,
    }

    private enum DodgePhase
    {
        TurnedBack = -2,
        Away,
        None,
        Ordered,
    }

    /// <summary>0 none, 2 ordered, 1 rising, -1 falling, -2 landed.</summary>
    public int jumpState { get => (int)_jumpState; set => _jumpState = (JumpPhase)value; }

    /// <summary>0 none, 1 ordered, -1 dashing away, -2 turned back.</summary>
    public int dodgeState => (int)_dodgeState;

    public bool IsDodging => _dodgeState is DodgePhase.Away or DodgePhase.TurnedBack;

    /// <summary>This client drums for the unit against another player. The server's word for a dodge may come after its end.</summary>
    public bool DodgesAtOnce { get; private set; }

    /// <summary>Where the last dodge began.</summary>
    public Vector3 dodgePoint => _dodgePoint;

    public void resetState()
    {
        if (IsInTheAir)
            Node.Position = Node.Position with { Y = _preJumpY };
        // The army lines up with its leader, so a leader's dodge that is cut short would shift the army for good.
        if (IsDodging && Enabled)
        {
            _entity?.stopMove();
            _entity?.setPoint3D(dodgePoint);
            Probe.checkAlterState();
        }
        (_jumpState, _dodgeState, delayEventDelegate) = (JumpPhase.None, DodgePhase.None, null);
    }

    public override void mDodge()
    {
        if (!canPlay(RoleState.Dodge) || _entity == null)
            return;
        var rate = Rate(DodgeRate);
        mRole.setRoleState(RoleState.Dodge);
        mRole.removeAllBuff(Role.EndsWithDodge);
        mRole.mDodge(rate);
        toIdleTime = Now.Game + mRole.Vo.dodgeTime / (rate * mRole.movebackTimeScale);
        scale = WayOut(mRole);
        _dodgePoint = Node.Position;
        setSpeedByRate(DodgeRate);
        var way = scale * getDistanceByRate(mRole.Vo.dodgeTime / rate, DodgeRate) * mRole.movebackTimeScale;
        Walk(Math.Max(way, Math.Min(0, FirstWalkableX - mRole.X)), report: false);
        _dodgeState = DodgePhase.Away;
        delayEventDelegate = dodgeBeginPos;
    }

    /// <summary>Turns round at the far end of a dodge and runs back.</summary>
    public void dodgeBeginPos()
    {
        delayEventDelegate = null;
        mRole?.FaceOwnWay();
        _dodgeState = DodgePhase.TurnedBack;
        setSpeedByRate(DodgeRate);
        Walk(dodgePoint.X - Node.Position.X, report: false);
    }

    /// <summary>Ends a dodge where the unit is now, because it sets out for somewhere else than the dodge's beginning.</summary>
    public void LeaveDodge()
    {
        if (IsDodging)
            (_dodgeState, delayEventDelegate) = (DodgePhase.None, null);
    }

    /// <summary>Ends a dodge that is almost back at its start, so that the unit does not miss the next command by a frame.</summary>
    public void FinishDodge()
    {
        const float AllButHome = 45;
        if (_dodgeState != DodgePhase.TurnedBack || MathF.Abs(dodgePoint.X - Node.Position.X) > AllButHome)
            return;
        ComeToRest();
        resetState();
    }

    public override void mJump()
    {
        if (!canPlay(RoleState.Jump))
            return;
        toIdleTime = Now.Game + mRole.Vo.jumpUpTime + mRole.Vo.jumpDownTime;
        mRole.mJump();
        _preJumpY = Node.Position.Y;
        mRole.Trace($"RoleAI_mJump:{mRole.Vo.id} RoleState.Jump");
        mRole.setRoleState(RoleState.Jump);
        Later(jumpMotion, TakeOffTime);
    }

    /// <summary>Answers a change of places with a hop of one beat; after that the unit walks to its new place.</summary>
    public void HopToNewPlace()
    {
        _jumpState = JumpPhase.Landed;
        toIdleTime = Now.Game + BeatLength;
        mRole?.mJump();
    }

    public void jumpMotion()
    {
        if (mRole?.mRoleState == RoleState.Jump)
            BeginPhase(JumpPhase.Rising);
    }

    public virtual void mJumpAction()
    {
        if (_jumpState == JumpPhase.Rising)
            jumpUp();
        if (_jumpState == JumpPhase.Falling)
            jumpDown();
    }

    public void jumpUp()
    {
        var vo = mRole!.Vo;
        _phaseTime += Now.GameStep;
        if (_phaseTime > vo.jumpUpTime)
            BeginPhase(JumpPhase.Falling);
        else
            Lift(vo.jumpHeight * Math.Min(1, _phaseTime / (vo.jumpUpTime - vo.jumpStopUpTime)));
    }

    public void jumpDown()
    {
        var vo = mRole!.Vo;
        _phaseTime += Now.GameStep;
        if (_phaseTime <= vo.jumpDownTime)
        {
            Lift(-vo.jumpHeight * Math.Max(0, _phaseTime - vo.jumpStopDownTime) / (vo.jumpDownTime - vo.jumpStopDownTime));
            return;
        }
        Node.Position = Node.Position with { Y = _preJumpY };
        BeginPhase(JumpPhase.Landed);
    }

    /// <summary>The side away from the foes.</summary>
    private static int WayOut(Role role) => Probe.mIsRight(role) ? 1 : -1;

    private bool IsInTheAir => _jumpState is JumpPhase.Rising or JumpPhase.Falling;

    private void BeginPhase(JumpPhase phase) => (_jumpState, _phaseTime, _oldPos) = (phase, 0, Node.Position);

    private void Lift(float height) => Node.Position = _oldPos + Vector3.UnitY * height;
}
