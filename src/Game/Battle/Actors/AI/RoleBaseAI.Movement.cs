namespace Lantern.Game.Battle.Actors;

// Marching, running and facing. Every move is handed to the entity, which walks it tile by tile.
public partial class RoleBaseAI
{
    protected const string AttackBackRate = "ROLE_ATTACKBACK_RATE";
    private const string AttackMoveRate = "ROLE_ATTACKMOVE_RATE";
    private const string GodRunRate = "ROLE_GODRUN_RATE";
    private const string DodgeRate = "ROLE_DODGEMOVE_RATE";

    /// <summary>Milliseconds per tile of a unit that names no speed.</summary>
    private const int UsualStepTime = 200;
    private const int NoSkill = -5;
    private const float ShortStep = 10;
    private const float _gravity = -0.3f;

    /// <summary>Speeds up the own army's march, so that it ends before the next command, which would otherwise be lost.</summary>
    private const float StepShare = 0.6f;

    /// <summary>Speeds up the way home from the rivals' half, so that it ends before a command that was drummed as they got up.</summary>
    private const float HomeStepShare = 0.45f;

    /// <summary>Seconds in which a puppet turns round.</summary>
    private const float scaleTime = 0.2f;

    /// <summary>The angle from which it opens. At 90 degrees it would be gone for a moment.</summary>
    private const float EdgeOn = 80;

    private Vector3 _currentSpeed;
    private bool _canMove = true;

    // The puppet's turn: when it ends, and the angle from which it starts, edge-on, since a paper figure has no back.
    private bool _isAngling;
    private float _curTime, _endAngle;

    /// <summary>The facing: 1 right, -1 left.</summary>
    public int scale
    {
        get => mRole?.mDirection ?? 0;
        set
        {
            if (mRole == null || mRole.mDirection == value)
                return;
            // The frame is part of the turn: on a slow computer it would show the puppet edge-on for long.
            (_isAngling, _curTime, _endAngle) = (mRole.mDirection != 0, Now.Game + scaleTime - Now.GameStep, EdgeOn * value);
            mRole.mDirection = value;

            // A monster's node is never mirrored, since its skills aim by it; its puppet turns instead.
            var turned = _entity is MonsterEntity ? mRole.animator?.Node : Node;
            turned?.Scale = Facing(turned.Scale, value);
            rangle();
            if (turned != Node)
                return;
            // A puppet that is out on a blow would be mirrored to the other side.
            if (mRole.Lunge != 0)
                mRole.PlacePuppet();
            mRole.modelScale = Facing(mRole.modelScale, value);
            // The unit may be growing for the fever, so that tween turns too.
            if (Node.Get<ScaleTween>() is { } growing)
                (growing.From, growing.To) = (Facing(growing.From, value), Facing(growing.To, value));
        }
    }

    private int StepTime => _entity?.GetAttrValue("ROLE_MOVE_SPEED") ?? 0;

    /// <summary>Stage units that the unit covers in that time at the rate that the named entity property holds.</summary>
    public float getDistanceByRate(float time, string rate = "") =>
        60 / ((StepTime == 0 ? UsualStepTime : StepTime) * 1.414f / 1000) * Rate(rate) * time;

    public float getAttackMoveDis(float time) => getDistanceByRate(time, AttackMoveRate);

    public void setSpeedByRate(string rate = "") => _entity?.setSpeed((int)(StepTime / Rate(rate)));

    /// <param name="distance">0 or less: one command's march.</param>
    /// <param name="res">Whether the army was ready; nothing happens otherwise.</param>
    public override void mMove(float distance, bool res)
    {
        if (!BeginMarch(RoleState.Move, res))
            return;
        if (GameData.test)
        {
            toIdleTime = Now.Game + mRole!.Vo.moveTime;
            setCurrentSpeed(mRole.Vo.moveDistance, 0);
            return;
        }
        March(distance > 0 ? distance : MarchDistance(""));
        _move();
    }

    public override void mHappyRun(bool res)
    {
        if (!BeginMarch(RoleState.GodRun, res) || GameData.test)
            return;
        March(MarchDistance(GodRunRate), Rate(GodRunRate));
        _happyRun();
    }

    /// <param name="distance">Below 0: as far as the unit gets in its skill run time.</param>
    public override void mSkillRun(float distance)
    {
        if (!canPlay(RoleState.SkillRun) || _entity == null)
            return;
        mRole.setRoleState(RoleState.SkillRun);
        setSpeedByRate(AttackMoveRate);
        Walk(scale * (distance < 0 ? getAttackMoveDis(mRole.Vo.skillRunTime) : distance), Probe.IsAgainstPerson);
        _skillRun();
    }

    /// <summary>Walks back to the place that the unit's formation had before it marched.</summary>
    public void StepBack()
    {
        if (!IsOurs || !canPlayAction()
            || !(mRole.mRoleState.IsAtRest() || mRole.mRoleState.IsWalking() || mRole.mRoleState == RoleState.Fanji))
            return;
        var way = mRole.Vo.posVec.X - Node.Position.X;
        if (Math.Abs(way) <= ShortStep && !IsDodging)
        {
            // A march that has only just been ordered would go on.
            if (mRole.mRoleState.IsWalking())
                Later(StepBack, Soon);
            return;
        }

        // A defence would hold the unit in place at the end of its way.
        toIdleTime = Now.Game;
        LeaveDodge();
        mRole.setRoleState(RoleState.AttackBack);
        _entity?.setSpeed((int)(StepTime * HomeStepShare / Rate(AttackBackRate)));
        if (!Walk(way, Probe.IsAgainstPerson))
            return;
        var isBack = way * scale < 0;
        mRole.mMove(isBack, Rate(AttackBackRate));

        // The legs keep up.
        if (isBack && mRole.isCurrentAnimation(nameof(RoleMotionType.move)))
            mRole.animator!.Speed /= HomeStepShare;
    }

    /// <summary>The entity sets out on a path from the server; true when the state has a motion for it.</summary>
    public override bool mMoveByServer()
    {
        if (mRole == null)
            return false;
        if (_entity?.tempPath is [.., var goal] && SceneManager.curScene is { } scene)
            Probe.checkAlterState(Math.Abs(scene.tileToscenePoint3D(goal).X - mRole.X));
        var motion = mRole.mRoleState switch
        {
            RoleState.Move or RoleState.AttackBack => RoleMotionType.move,
            RoleState.GodRun => RoleMotionType.godRun,
            RoleState.Dodge => RoleMotionType.dodge,
            RoleState.SkillRun => RoleMotionType.skillRun,
            _ => RoleMotionType.none,
        };

        // A unit that turns back from a dodge in the midst of a blow ends the blow first.
        if (motion != RoleMotionType.none && !(motion == RoleMotionType.dodge && PlaysInterlude(mRole)))
            mRole.playMotion(motion, mRole.timeScale);
        return motion != RoleMotionType.none;
    }

    public void _move() => ShowOwnWalk(RoleMotionType.move);

    public void _happyRun() => ShowOwnWalk(RoleMotionType.godRun);

    public void _skillRun() => ShowOwnWalk(RoleMotionType.skillRun);

    public virtual void mMoveAction()
    {
        if (!_canMove)
            return;
        _entity?.onHandleMove();
        _entity?.onMoveTo();
    }

    public virtual void mBackAction() => _entity?.onMoveTo();

    /// <summary>Faces the target.</summary>
    public virtual void updateDirection()
    {
        if (mTarget.Alive() && mTarget.X != Node.Position.X)
            scale = Math.Sign(mTarget.X - Node.Position.X);
    }

    public bool getCanMove() => _canMove;

    /// <param name="recoverTime">Seconds after which the switch flips back; 0 for never.</param>
    public void setCanMove(bool canMove, float recoverTime = 0)
    {
        if (canMove == _canMove)
            return;
        Cancel(changeMove);
        if (recoverTime > 0)
            Later(changeMove, recoverTime);
        _canMove = canMove;
    }

    public void changeMove() => _canMove = !_canMove;

    /// <summary>Sets the speed of walks without a path, in pixels a second; 0 leaves an axis as it is.</summary>
    public virtual void setCurrentSpeed(float x, float y)
    {
        if (x != 0)
            _currentSpeed.X = ScreenPlaces.get3DByPixel(x);
        if (y != 0)
            _currentSpeed.Y = ScreenPlaces.get3DByPixel(y);
    }

    public virtual Vector3 getCurrentSpeed() => _currentSpeed;

    public virtual void mMoveToLeftAction() => walkByNoCollider();

    public virtual void mMoveToRightAction() => walkByNoCollider();

    public virtual void mRunAction() => walkByNoCollider();

    public virtual void walkByNoCollider()
    {
        var way = Vector3.UnitX * Now.GameStep * _currentSpeed.X;
        Node.WorldPosition += way;
        mMoveCallBack?.Invoke(way);
    }

    public virtual void walkByCollider()
    {
        if (controller == null)
            return;
        var fall = controller.OnGround ? 0 : Now.GameStep * _gravity;
        var before = Node.WorldPosition;
        controller.Move(Now.GameStep * new Vector3(mRole?.mRoleVo?.dir == 0 ? _currentSpeed.X : -_currentSpeed.X, fall, _currentSpeed.Z));
        mMoveCallBack?.Invoke(Node.WorldPosition - before);
    }

    /// <summary>The speed factor in the named entity property; 1 where there is none.</summary>
    protected float Rate(string property) => property != "" && _entity?.GetFloat(property) is > 0 and var rate ? rate : 1;

    /// <summary>Sends the entity along the stage; a reported walk begins when the server echoes it. False when there is no path.</summary>
    protected bool Walk(float way, bool report) =>
        _entity?._moveTo(Node.Position + Vector3.UnitX * way, report, isStartClient: !report, moveSkillID: NoSkill) == true;

    /// <summary>Moves a unit of the skill-test mode, which has no entity to walk for it.</summary>
    private void MarchAlone(RoleVo vo)
    {
        if (Now.Game < toIdleTime) Node.Position += Vector3.UnitX * scale * vo.moveDistance / vo.moveTime * Now.GameStep;
        else mIdle();
    }

    private bool BeginMarch(RoleState state, bool isOrdered)
    {
        if (!isOrdered || !canPlay(state) || (_entity == null && !GameData.test) || !Probe.checkTeamCanMove(mRole.Vo.team))
            return false;
        mRole.setRoleState(state);

        // A defence lasts two bars. A march without room ends at once, and not only with the defence before it.
        toIdleTime = Now.Game;
        return true;
    }

    private float MarchDistance(string rate)
    {
        setSpeedByRate(rate);
        return getDistanceByRate(mRole!.Vo.moveTime, rate) * mRole.moveTimeScale;
    }

    private void March(float distance, float pace = 1)
    {
        if (GameData.fightType == FightType.PVP)
        {
            var room = GameData.CurrentScene == FightType.Expedition ? float.MaxValue : Probe.getTeamMoveMinDistance(mRole!.Vo.team);
            distance = (int)Math.Min(Math.Min(distance, room), Lane.RoomBetweenArmies());
        }
        if (mRole!.IsOwnSide && GameData.fightType == 0)
            distance = Math.Min(distance, Lane.RoomBeforeFoes());
        if (mRole.IsOwnSide)
        {
            distance = Math.Min(distance, AirWallObj.RoomAhead());
            _entity?.setSpeed((int)(StepTime * StepShare / pace));
        }
        Walk(scale * distance, Probe.IsAgainstPerson);
        Probe.checkAlterState(distance);
    }

    /// <summary>Turns the puppet a little further. The unit itself faces its new way at once; the puppet swings round after it.</summary>
    private void rangle()
    {
        if (!_isAngling || mRole?.animator?.Node is not { } puppet)
            return;
        var left = Math.Max(_curTime - Now.Game, 0) / scaleTime;
        puppet.Angles = puppet.Angles with { Y = _endAngle * left };
        _isAngling = left > 0;
    }

    private void ShowOwnWalk(RoleMotionType motion)
    {
        if (_entity?.isStartClient != false)
            mRole?.playMotion(motion, mRole.timeScale);
    }

    private static Vector3 Facing(Vector3 size, int way) => size with { X = Math.Abs(size.X) * way };
}
