namespace Lantern.Game.Battle.Stage;

/// <summary>Keeps an element of the interface over a unit of the stage or the city.</summary>
public class FollowTarget2DTo3D : Component
{
    private const float Lift = 25;

    /// <summary>The unit, which is the own node unless another is given, and the element that follows it.</summary>
    public Node? mTarget, mFollowTarget;

    public Vector3 mOffset;
    public bool follow;

    public void mFollow() => follow = true;

    protected override void OnLate()
    {
        var (unit, stageCamera) = (mTarget ?? Node, ScreenElements.getInstance?.mCameraMove ?? AppConfig.Instance.camera3D);
        if (!follow || !unit.Alive() || !mFollowTarget.Alive()) return;
        if (stageCamera == null || UIManager.Instance.UICamera is not { } camera) return;
        mFollowTarget.Position = ScreenPlaces.get3dTo2D(unit, mFollowTarget.Parent, camera, stageCamera) + mOffset + Vector3.UnitY * Lift;
    }
}
