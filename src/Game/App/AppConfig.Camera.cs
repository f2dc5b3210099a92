namespace Lantern.Game.App;

// The camera of the city, which follows the player unless it is locked on something else.
public partial class AppConfig
{
    public BgMoveBy3D? mCameraMoveBy3D => camera3D?.Node.Need<BgMoveBy3D>();

    public void LockScreen(Node focus, float distance)
    {
        if (!leader.Alive()) return;
        leader.mMoveCallBack = null;
        mCameraMoveBy3D?.followTarget(focus, new Vector3(distance, 0, 0), BgMoveBy3D.UsualStep);
    }

    public void UnlockScreen(Node focus)
    {
        if (!leader.Alive()) return;
        leader.mMoveCallBack = move;
        mCameraMoveBy3D?.followTarget(focus, Vector3.Zero, 0);
    }

    /// <summary>The leader has walked to this place.</summary>
    public void move(Vector3 place) => mCameraMoveBy3D?._Update(place);
}
