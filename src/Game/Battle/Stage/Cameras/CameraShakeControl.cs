namespace Lantern.Game.Battle.Stage;

/// <summary>One shake of the screen.</summary>
public class ScreenShakeParam
{
    public int mNumberOfShakes;

    /// <summary>How far the picture is thrown, in stage units.</summary>
    public Vector3 mShakeAmount;

    /// <summary>Radians of the swing a second.</summary>
    public float mSpeed = 50;
}

/// <summary>Shakes its node, which carries the stage camera, on "SCREEN_SHAKE". A request during a shake is dropped.</summary>
public class CameraShakeControl : Component
{
    private static readonly ScreenShakeParam Usual = new() { mNumberOfShakes = 2, mShakeAmount = new Vector3(6, 4, 0) };

    private ScreenShakeParam? _shake;
    private float _swing;

    public bool mIsShaking => _shake != null;

    protected override void OnMade() => DispatchMethod.registerEvent(SkillsEvents.SCREEN_SHAKE, Shake);

    protected override void OnFrame()
    {
        if (_shake == null) return;
        _swing += Now.GameStep * _shake.mSpeed;
        var left = Math.Max(1 - _swing / (MathF.Tau * _shake.mNumberOfShakes), 0);
        Node.Position = _shake.mShakeAmount * left * new Vector3(MathF.Sin(_swing), MathF.Cos(_swing * 1.3f), 0);
        if (left > 0) return;
        _shake = null;
        RoleProbe.Instance.updateAllRoleBloodPos();
    }

    private void Shake(object? payload)
    {
        if (!mIsShaking && (payload as ScreenShakeParam ?? Usual) is { mNumberOfShakes: > 0, mSpeed: > 0 } shake)
            (_shake, _swing) = (shake, 0);
    }
}
