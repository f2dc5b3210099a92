namespace Lantern.Game.Battle.Stage;

/// <summary>The root of a battle's stage: its layers, its camera, and the flags by which drum commands reach the army.</summary>
public partial class ScreenElements : Component
{
    public const string Template = "PVE";

    /// <summary>How much the cloth behind the puppets darkens.</summary>
    private const float Shade = 0.35f;

    [Bound] public Node? mSpace, mRoleSpace, mEffectSpace, mBuildingSpace, mNpcSpace, mWeatherEffectSpace;

    /// <summary>Where the level's background hangs.</summary>
    [Bound] public Node? mBg;

    [Bound] public Node? mMyTowerBlood, mEnenmyBlood;
    [Bound] public Camera? mCameraMove;
    [Bound] public Light? m_light;

    public Camera? mCamera2d;

    // Raised during a frame, seen by every AI in its late step, then cleared.
    public bool mMoveEvent, mAttackEvent, mFanJi, mDazhaoEvent, mButton1, mButton2, mWrongBtn, mHappyRun, mAlterIdle;
    public bool mDodgeEvent, mJumpEvent, mShakeEvent, mVictory;

    /// <summary>The zoom of the battle camera, and the zoom last applied to it.</summary>
    public float mScale = 1, _scale = 1;

    /// <summary>One AI tree for each team.</summary>
    public readonly OrderedDictionary<long, GroupNode> mGroups = [];

    private readonly List<Role> _acting = [];

    /// <summary>The stage of the running battle; null outside one.</summary>
    public static ScreenElements? getInstance { get => field.Alive() ? field : null; private set; }

    /// <summary>The layer of the interface in which bars, skills and figures stand over the stage.</summary>
    public Node mElements => AppConfig.Instance.mElements;

    /// <summary>Builds the tree of this leader's team, unless it has one.</summary>
    public void addGroup(RoleBaseAI roleAI)
    {
        if (roleAI.mRole?.mRoleVo is { } vo && roleAI._entity?.isMyRole != true && !mGroups.ContainsKey(vo.team))
            mGroups[vo.team] = new GroupNode(roleAI);
    }

    /// <summary>Slowly darkens the cloth behind the puppets, and lets it brighten again, unless it is dark already.</summary>
    public void Darken(float seconds)
    {
        if (m_light is { Intensity: >= 1 } light)
            light.Node.Change(0, MathF.PI, seconds, phase => light.Intensity = 1 - Shade * MathF.Sin(phase));
    }

    public void resetEvent()
    {
        mMoveEvent = mAttackEvent = mFanJi = mDazhaoEvent = mButton1 = mButton2 = mWrongBtn = mHappyRun = mAlterIdle = false;
        mDodgeEvent = mJumpEvent = mShakeEvent = mVictory = false;
    }

    public void dispose()
    {
        foreach (var group in mGroups.Values) group.dispose();
        mGroups.Clear();
    }

    public List<Role> hasOurRolesInScreen(Role role, bool _isInAttackRange) =>
        InScreen(RoleProbe.Instance.mGetTeams(role), role, _isInAttackRange);

    public List<Role> hasEnemyRolesInScreen(Role role, bool _isInAttackRange) =>
        InScreen(RoleProbe.Instance.mGetEnemys(role), role, _isInAttackRange);

    /// <summary>Brings the camera to a new <see cref="mScale"/>, and back inside the map.</summary>
    public void Rescale()
    {
        if (_scale == mScale) return;
        mCameraMoveBy3D?.scaleCamera((mCameraMove?.Size ?? 0) / _scale * mScale);
        _scale = mScale;
    }

    protected override void OnMade()
    {
        getInstance = this;
        mCamera2d = UIManager.Instance.UICamera;
        RoleProbe.Instance.init();
        GameData.isRobotFever = false;
    }

    protected override void OnLate()
    {
        Rescale();
        _acting.Clear();
        _acting.AddRange(RoleProbe.Instance.mTeam1);
        if (GameData.fightType == FightType.PVP) _acting.AddRange(RoleProbe.Instance.mTeam2);
        foreach (var role in _acting)
            if (role.mEntity != null) role.mRoleBaseAI?.mExcute();
        for (var place = 0; place < mGroups.Count; place++) mGroups.GetAt(place).Value.mExecute();
        resetEvent();
    }

    protected override void OnGone() => dispose();

    private List<Role> InScreen(List<Role> side, Role role, bool inRange)
    {
        var width = getNowScreenWidthINRoleSpace;
        return side.FindAll(member => !member.Vo.isPlayer && !member.isDead() && (!inRange || Math.Abs(member.X - role.X) < width));
    }
}
