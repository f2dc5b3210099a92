namespace Lantern.Game.Battle.Actors;

/// <summary>The kind of an actor in a level; foes and gears are driven by their unit controller.</summary>
public enum RoleEnum
{
    PVE_Role,
    PVE_Foe,
    PVE_Gear,
}

public delegate void stopMoveDelegate(Vector3 position);

/// <summary>A combatant on the stage: its state, its clocks and what it reports to the server.</summary>
public partial class Role : RoleMotion
{
    /// <summary>The height at which actors stand.</summary>
    public const float GroundY = 41;

    private const float BackStateSeconds = 8;
    private const float AttackerSeconds = 0.2f;

    public int playSkillID;
    public RoleState mRoleState;
    public bool isChoice;
    public Entity? mEntity;
    public int tileX, tileY;

    /// <summary>The game time of the last motion step.</summary>
    public float time;
    [Bound] public SkillRunEffect? mSkillRunEffect;

    /// <summary>Whether a command AI on the same node takes the actor over.</summary>
    public bool mOpen = true;
    public RoleBaseAI? mRoleBaseAI;
    public RoleEnum PveType;
    public ScriptsCollection? MyScriptsCollection;
    public bool mBIsMyRole;
    public float mRoleRadius = 60, mRoleHeight = 60;
    public float mFightMoveDis = 10;

    /// <summary>Type and judgement of the drum command being carried out.</summary>
    public int mCommondType = 1, mCommondGroupResult;
    public float attackedIntervalTime = 100;
    public float attackedTime;
    public Role? enemyAttacker;

    /// <summary>Setting this to a unit's id logs its recorded states once: those of the given part, between the two times.</summary>
    public long printEntityID;
    public int indexPart = 1;
    public float time1 = -1, time2 = -1;

    private FoeControl? _foeControl;
    private RoleDialogueCreator? _roleDialogueCreator;
    private bool _attacked;
    private int _mDirection;
    private long _printEntityID;
    private RoleState _cmdState;
    private float _cmdTime;
    private float _backTime = float.NegativeInfinity;
    private Role? _attacker;
    private float _attackerTimer;
    private float _clock;
    private float _clockRead;

    /// <summary>The middle of the puppet in the stage's element layer: where shots, effects and numbers go.</summary>
    public Vector3 figthPos => SeenFrom(ScreenElements.getInstance?.mElements) + ToMiddle;

    /// <summary>From the actor's place on the ground to the middle of its puppet, which leaves that place for a blow.</summary>
    public Vector3 ToMiddle => new(Lunge, Middle, 0);

    public bool mLock { get; set; }

    /// <summary>1 faces right, -1 left.</summary>
    public int mDirection
    {
        get => _mDirection;
        set
        {
            _mDirection = value;
            Trace($"设置  mDirection= {value}");
        }
    }

    /// <summary>Seconds for which a command state counts.</summary>
    public float pauseTime { private get; set; } = 4;

    /// <summary>The place along the stage.</summary>
    public float X => Node.Position.X;

    public bool IsOwnSide => mRoleVo?.team == RoleProbe.Instance.team1Code;

    /// <summary>The actor is a player in person, not one of a player's army.</summary>
    public bool IsPlayerUnit => mEntity is PlayerEntity;

    public FoeControl? foeControl => _foeControl.Alive() ? _foeControl : _foeControl = Node.Get<FoeControl>();

    /// <summary>Makes the actor speak; the component is created on first use.</summary>
    public RoleDialogueCreator roleDialogueCreator => _roleDialogueCreator ??= Node.Need<RoleDialogueCreator>();

    public bool isAttacked
    {
        get => _attacked && Now.Game - attackedTime < attackedIntervalTime;
        set
        {
            _attacked = value;
            if (value)
                attackedTime = Now.Game;
        }
    }

    /// <summary>Who has just hit the actor.</summary>
    public Role? Attacker => Now.Real - _attackerTimer < AttackerSeconds ? _attacker : null;

    /// <summary>The speed of the music; only the local player's fighting unit may change it.</summary>
    public override float musicPlayTimeScale
    {
        get => base.musicPlayTimeScale;
        set
        {
            if (value == base.musicPlayTimeScale || !IsOwnSide || !IsPlayerUnit)
                return;
            base.musicPlayTimeScale = value;
            KesuSound.getInstance?.pitchBgMusic();
        }
    }

    protected override int Level => mEntity?.getLevel() ?? 1;

    /// <summary>Changes the state, not the motion. With <paramref name="isChangeState"/> a command also counts for damage.</summary>
    public override void setRoleState(RoleState state, bool isChangeState = true, bool flushChange = false)
    {
        if (mRoleState == RoleState.Victory)
            return;
        if (state != mRoleState)
            Trace("setRoleState " + state);
        if (state is RoleState.Idle or RoleState.AlterIdle)
        {
            mRoleBaseAI?.resetState();
            changeSkinColor(true);
        }
        else if (state is RoleState.Attack or RoleState.Skill or RoleState.PoFang && mRoleBaseAI is { IsDodging: true } ai)
        {
            // On a slow line a dodge begins late, and the next command cuts it short.
            ai.resetState();
            PlayRest();
        }
        mRoleState = state;
        if (state == RoleState.Dodge)
            _backTime = Now.Game;
        if (isChangeState)
            setCmdState(state);
    }

    public RoleState getRoleState() => mRoleState;

    public void setCmdState(RoleState state)
    {
        if (state is not (RoleState.Attack or RoleState.Skill or RoleState.Dodge or RoleState.Fanji or RoleState.PoFang))
            return;
        _cmdState = state;
        _cmdTime = Now.Game;
    }

    /// <summary>The last command, or idle once it has run out; <paramref name="cancel"/> keeps it from running out.</summary>
    public RoleState getCmdState(bool cancel = false) => !cancel && Now.Game - _cmdTime > pauseTime ? RoleState.Idle : _cmdState;

    /// <summary>The actor has dodged a short while ago.</summary>
    public bool isBackState() => HasDodgedWithin(BackStateSeconds);

    public bool HasDodgedWithin(float seconds) => Now.Game - _backTime <= seconds;

    public void sendIdleState(RoleState state)
    {
        if (!IsOwnSide)
            return;
        var mayRest = animator?.Speed == 0 || mRoleState is >= RoleState.Jump and <= RoleState.frozen and not
            (RoleState.Death or RoleState.Victory or RoleState.LeftBtn or RoleState.RightBtn or RoleState.WrongBtn or RoleState.Cheer);
        var isAllowed = mayRest && state is RoleState.Idle or RoleState.AlterIdle && !FollowsServerMove;
        if (isAllowed)
            roleStateChange(state, true);
        Trace($"sendIdleState CS_ROLE_STATE_CHANGE{(isAllowed ? "成功" : "失败")}:{mRoleVo?.id} state {state} mRoleState {mRoleState}");
    }

    /// <summary>The entity is on a walk that the server began.</summary>
    public bool FollowsServerMove => mEntity is { isStartClient: false, isStartServerMove: true };

    public void roleStateChange(RoleState state, bool changePos)
    {
        if (!IsOwnSide || mEntity == null || !RoleProbe.Instance.IsAgainstPerson)
            return;
        if (SceneManager.curScene?.myRoleEntity?.mRole is { X: < 0 })
            return;
        var (x, y, at) = changePos ? (tileX, tileY, Node.Position) : (0, 0, Vector3.Zero);
        ActionReport.Send(ActorsEvents.CS_ChangeEntityState,
            [mEntity.m_unitID, (int)state, x, y, (double)at.X, (double)at.Y, (double)at.Z]);
    }

    public void idleStateChange()
    {
        Node.Position = mRoleVo?.startPox ?? default;
        FindTile();
        roleStateChange(RoleState.Idle, true);
    }

    public float getDeltaTime() => Now.GameStep * timeScale;

    public float getMoveDeltaTime() => Now.GameStep * moveTimeScale;

    public float getMoveBackDeltaTime() => Now.GameStep * movebackTimeScale;

    public float getAttackBackDeltaTime() => Now.GameStep * attackBackTimeScale;

    public float getSkillRunDeltaTime() => Now.GameStep * skillRunTimeScale;

    public float getTimeScale() => timeScale * attackTimeScale;

    /// <summary>The actor's own clock, in step with its attack motions: slow when it is slowed, still when the game is paused.</summary>
    public float getNowTime()
    {
        _clock += (Now.Game - _clockRead) * getTimeScale();
        _clockRead = Now.Game;
        return _clock;
    }

    public void attackedByOther(Role? attacker)
    {
        enemyAttacker = attacker;
        isAttacked = true;
    }

    public void SetAttacker(Role? attacker)
    {
        _attacker = attacker;
        _attackerTimer = Now.Real;
    }

    /// <summary>Adds a line to the unit's state history. A tower or a foe that walked in has none.</summary>
    public void Trace(string line)
    {
        if (mEntity != null) MyDebug.stateLog(line, mEntity.m_unitID);
    }

    protected override void OnFrame()
    {
        getNowTime();
        checkLaunchAttackMove();
        if (actionAI?.OnTick() == Status.Success)
            actionAI = null;
        if (mRoleVo is not { isTower: false })
            return;
        FindTile();
        if (printEntityID != _printEntityID)
            MyDebug.pringLog(_printEntityID = printEntityID, indexPart, time1, time2);
        if (PveType != RoleEnum.PVE_Role)
            return;
        base.OnFrame();
        time = Now.Game;
    }

    private void FindTile()
    {
        var tile = SceneManager.curScene?.scenePoint3DToTile(Node.Position) ?? default;
        (tileX, tileY) = ((int)tile.X, (int)tile.Y);
    }
}
