/*
 * Puts a small picture at the target's height, under the target's parent node, and moves it each
 * frame until its time is up. OnFirst turns the speeds into steps per frame, which OnFrame then
 * applies.
 */
namespace Lantern.Game.Battle.Actors;

/// <summary>The hit marker of the skill test mode: drifts up and to the right, sinks and goes.</summary>
public class RoleMoveHp : Component
{
    public Vector3 mSpeed = new(60, 300, 0);
    public float mUpTime = 1.3f;
    public float mDownTime = 0.3f;

    private float _initTime;
    private float _addSpeed;
    private Vector3 _currentSpeed;
    private float _currentAddSpeed;

    public static void ShowOver(Role target)
    {
        var marker = new Node("HitMarker", target.Node.Parent) { Position = target.Node.Position with { Y = target.Height } };
        var bar = marker.Add<Picture>();
        (bar.Pack, bar.Name, bar.Width, bar.Height) = ("common_Common", "sheet", 50, 15);
        marker.Add<RoleMoveHp>();
    }

    public void stop() => Node.Destroy();

    protected override void OnFirst()
    {
        var step = Now.GameStep;
        _initTime = Now.Game;
        _currentSpeed = mSpeed * step / mUpTime;
        // Taken off the rise once more each frame. With a step of 0.02, Y starts near 4.62 and
        // loses 0.12 a frame, so sinking begins at about the 39th frame.
        _addSpeed = mSpeed.Y * step * step;
    }

    protected override void OnFrame()
    {
        if (Now.Game > _initTime + mUpTime + mDownTime)
            stop();
        _currentAddSpeed += _addSpeed;
        Node.Position += _currentSpeed with { Y = _currentSpeed.Y - _currentAddSpeed };
    }
}
