using System.Diagnostics.CodeAnalysis;

namespace Lantern.Game.Battle.Actors;

/// <summary>The command AI of a unit: where drum commands, the server's states, ended motions and path steps meet.</summary>
public partial class RoleBaseAI : RoleAbstractAI
{
    private const float HiddenAlpha = 0.3f;

    public Entity? _entity;
    public Role? mRole;
    public Role? mTarget;

    /// <summary>Called with each new position of the moving unit; the camera follows the leader by it.</summary>
    public Action<Vector3>? mMoveCallBack;

    /// <summary>Set by a teleporting skill; run once when the action is over.</summary>
    public Action? backToTeleportPos;

    /// <summary>Set while a skill runs the unit to its target.</summary>
    public Func<bool>? stopInTheWayDelegate;

    /// <summary>A skill drives the unit, so it does not fall back to idle by itself.</summary>
    public bool beBehavior;

    private GroupNode? _groupNode;

    /// <summary>Seconds of the level's music, counted from its first beat.</summary>
    public static float MusicTime => KesuSound.getInstance?.getPlayBGTime(true) ?? 0;

    public static float BeatLength => GameData.pianoController?._intervalTime ?? 0.5f;

    public Walker? controller { get; private set; }

    protected static RoleProbe Probe => RoleProbe.Instance;

    /// <summary>This client decides what the unit does: it is of the own side, or a robot's.</summary>
    protected bool IsOurs => mRole?.IsOwnSide == true || _entity?.isRobot == true;

    protected bool IsLocalPlayer => _entity != null && _entity == SceneManager.curScene?.myRoleEntity;

    [MemberNotNullWhen(true, nameof(mRole))]
    public virtual bool canPlay(RoleState state) => mRole != null && mRole.mRoleState != state && mRole.mRoleState != RoleState.Death;

    [MemberNotNullWhen(true, nameof(mRole))]
    public bool canPlayAction() => mRole?.canPlayAction() == true;

    public float mGetStep() => Now.GameStep * (mRole?.mRoleVo?.step ?? 0);

    public override void mExcute() => _groupNode?.mExecute();

    public override void dispose()
    {
        (mMoveCallBack, backToTeleportPos, stopInTheWayDelegate, delayEventDelegate) = (null, null, null, null);
        (mTarget, mRole, _entity) = (null, null, null);
        _groupNode?.dispose();
        _groupNode = null;
    }

    public void myUpdate()
    {
        if (mRole != null)
            checkAction();
    }

    /// <summary>Takes one step of the walk, jump or dodge that is under way.</summary>
    public virtual void checkAction()
    {
        // A jump lands even when the unit was stunned in the air.
        if (!canPlayAction() || mRole.mRoleState == RoleState.Jump)
            mJumpAction();
        else if (mRole.mRoleState == RoleState.Dodge)
            mBackAction();
        else if (GameData.test && _entity == null && mRole.mRoleState == RoleState.Move)
            MarchAlone(mRole.Vo);
        else if (mRole.mRoleState.IsWalking() || mRole.mRoleState == RoleState.waitIdle)
            mMoveAction();
    }

    /// <summary>Takes a state that the server reports for the unit.</summary>
    public void setRoleState(RoleState state)
    {
        if (mRole == null || mRole.mRoleState == state)
            return;
        if (state == RoleState.waitIdle)
            _isWaitIdle = true;
        else if (state == RoleState.AttackBack)
            mRole.setRoleState(state);
        else if (!mRole.IsOwnSide && RemoteMotion(mRole, state) is { } play)
        {
            mRole.setRoleState(state);
            play();
        }
    }

    /// <summary>Takes the state of another unit that is jumping, walking or idle.</summary>
    public virtual void setPlayerState(RoleBaseAI other)
    {
        if (mRole == null || other.mRole?.mRoleState is not ((RoleState.Jump or RoleState.Idle or RoleState.Move) and var state))
            return;
        if (state == RoleState.Idle)
            mRole.sendIdleState(RoleState.Idle);
        mRole.setRoleState(state);
        toIdleTime = other.toIdleTime;
    }

    /// <summary>Puts the actor where its entity has gone, and tells those who follow it.</summary>
    public void EntityMove(Vector3 pos)
    {
        if (!mRole.Alive())
            return;
        var isMoving = pos.X != mRole.X || mRole.mRoleState is RoleState.Move or RoleState.GodRun or RoleState.Dodge;
        mRole.setPoint(pos);
        if (SceneManager.curScene is { } scene)
        {
            var tile = scene.scenePoint3DToTile(pos);
            mRole.alpha = scene.getTileStatus(tile) == GameConstant.SparklingPoint ? HiddenAlpha : 1;
        }
        if (IsLocalPlayer && (isMoving || mRole.mRoleState.IsAtRest()))
            DispatchMethod.dispatchEvent(
                isMoving ? UnitsEvents.WeatherMoveRegisterUpdatePos : WeatherCameraMoveRegister.InitPos, mRole);
        if (isMoving && mMoveCallBack != null)
        {
            mMoveCallBack(pos);
            Probe.updateAllRoleBloodPos();
        }
        mRole.updateBloodPos();
    }

    protected override void OnMade() => controller = Node.Get<Walker>();

    protected override void OnFirst()
    {
        mRole = Node.Get<Role>();
        if (mRole is not { mOpen: true, mRoleVo: { } vo })
            return;
        scale = vo.dir == 0 ? 1 : -1;
        mRole.mIdleEvent = actionOver;

        // A new actor has state 0, which means a jump, and this jump would never land.
        if (mRole.mRoleState == RoleState.Jump && _jumpState == JumpPhase.None)
        {
            mRole.setRoleState(RoleState.Idle);
            mRole.playMotion(RoleMotionType.idle, mRole.timeScale);
        }
        if (vo.isPrivateAi == 1)
            _groupNode = new GroupNode(this);
        else if (!string.IsNullOrEmpty(vo.ai) && vo.isLeader == 1)
            ScreenElements.getInstance?.addGroup(this);
        if (_entity != null)
            EntityMove(_entity.getPoint3D());
    }

    // Walks advance with every frame: at the fixed fifty steps a second they would stutter on a faster screen.
    protected override void OnFrame()
    {
        rangle();
        if (mRole?.mRoleState.IsWalking() == true && canPlayAction())
            mMoveAction();
    }

    protected override void OnFixed() => myUpdate();

    protected override void OnGone() => dispose();

    private Action? RemoteMotion(Role role, RoleState state) => state switch
    {
        RoleState.Move => _move,
        RoleState.GodRun => _happyRun,
        RoleState.SkillRun => (Action)_skillRun + (() => role.mSkillRunEffect?.Play()),
        RoleState.Idle => role.mIdle,
        RoleState.AlterIdle => role.mAlterIdle,
        RoleState.Cheer => role.mWrongBtn,
        _ => null,
    };
}
