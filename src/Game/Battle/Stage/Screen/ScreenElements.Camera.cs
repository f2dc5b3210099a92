namespace Lantern.Game.Battle.Stage;

// Whom the camera follows, and how much of the stage it shows.
public partial class ScreenElements
{
    private const float LeaderDistance = -60, RightEdgeDistance = 80;

    private float m_screenWidth;
    private Vector3 _followDistance = new(LeaderDistance, 0, 0);

    public RoleBaseAI? leader { get => field.Alive() ? field : null; private set; }

    public BgMoveBy3D? mCameraMoveBy3D => mCameraMove?.Node.Need<BgMoveBy3D>();

    public BgMoveBy3D? Get3DCamera() => mCameraMoveBy3D;

    /// <summary>The width of the screen as it was first measured.</summary>
    public float getScreenWidthINRoleSpace => m_screenWidth != 0 ? m_screenWidth : m_screenWidth = getScreenWidthINOtherSpace(mRoleSpace);

    public float getNowScreenWidthINRoleSpace => _getNowScreenWidthINOtherSpace(mRoleSpace);

    /// <summary>The left edge of the screen, as the units see it.</summary>
    public Vector3 getNowScreen2SceneLeftINRoleSpace => Seen(mRoleSpace, 0, 0);

    /// <summary>The right edge of the screen, as the units see it.</summary>
    public Vector3 getNowScreen2SceneINRoleSpace => Seen(mRoleSpace, GameData.ScreenSize.X, 0);

    public float MiddleInRoleSpace => Seen(mRoleSpace, GameData.ScreenSize.X / 2, 0).X;

    public float getNowScreenWidthINOtherSpace(Node? roleSpace) => Seen(roleSpace?.Parent, GameData.ScreenSize.X, 0).X;

    public float getScreenWidthINOtherSpace(Node? roleSpace) => getNowScreenWidthINOtherSpace(roleSpace) - Seen(roleSpace?.Parent, 0, 0).X;

    public float getScreenHeightINOtherSpace(Node? roleSpace) =>
        Seen(roleSpace?.Parent, 0, GameData.ScreenSize.Y).Y - Seen(roleSpace?.Parent, 0, 0).Y;

    public void maxPos() => mCameraMoveBy3D?.maxPos();

    /// <summary>Puts the camera beside the leader and lets it follow; one who faces left stays near the right edge.</summary>
    public void addLeader(RoleBaseAI newLeader)
    {
        var facesLeft = newLeader._entity?.GetAttrValue(PropIDType.ROLE_DIR) == 1;
        leader = newLeader;
        _followDistance = new Vector3(facesLeft ? RightEdgeDistance - getNowScreenWidthINRoleSpace / 2 : LeaderDistance, 0, 0);
        Follow(step: 0);
    }

    /// <summary>Lets the camera follow the leader without changing the picture that it shows now.</summary>
    public void FollowFromHere(RoleBaseAI newLeader)
    {
        leader = newLeader;
        _followDistance = new Vector3(MiddleInRoleSpace - newLeader.Node.Position.X, 0, 0);
        Follow(step: 0);
    }

    /// <summary>After the leader has been revived.</summary>
    public void resetLeaderPos()
    {
        Follow(step: 0);
        RoleProbe.Instance.updateAllRoleBloodPos();
        (leader?.mRole ?? RoleProbe.Instance.ccLeader)?.idleStateChange(); // a camera that follows nobody has no leader
    }

    /// <summary>The leader has walked to this place.</summary>
    public void move(Vector3 place)
    {
        if (GameData.CurrentScene == FightType.PVE && CameraMoveAndScale.Instance is { } director)
        {
            director.isMoveing = true;
            director._CameraMove();
        }
        else
        {
            mCameraMoveBy3D?._Update(place);
        }
    }

    /// <summary>Takes the camera from the leader and points it at something else.</summary>
    public void LockScreen(Node go, float distance)
    {
        if (leader == null) return;
        leader.mMoveCallBack = null;
        CameraMoveAndScale.Instance?.iniPos = leader.Node.Position;
        mCameraMoveBy3D?.followTarget(go, new Vector3(distance, 0, 0), BgMoveBy3D.UsualStep);
    }

    public void UnlockScreen()
    {
        CameraMoveAndScale.Instance?.iniPos = Vector3.Zero;
        Follow(BgMoveBy3D.UsualStep);
    }

    private void Follow(float step)
    {
        if (leader == null) return;
        leader.mMoveCallBack = move;
        mCameraMoveBy3D?.followTarget(leader.Node, _followDistance, step);
    }

    private float _getNowScreenWidthINOtherSpace(Node? space) => Math.Abs(Seen(space, GameData.ScreenSize.X, 0).X - Seen(space, 0, 0).X);

    private Vector3 Seen(Node? space, float x, float y) =>
        space == null || mCameraMove == null ? Vector3.Zero : space.FromWorld(mCameraMove.ToWorld(new Vector3(x, y, 0)));
}
