namespace Lantern.Game.Ui;

/// <summary>The direction of an <see cref="AddMove"/>.</summary>
public enum WardType { any = -1, Up, Down, Left, Right }

/// <summary>Moves its node straight by a distance, on top of whatever else moves it, and removes itself.</summary>
public class AddMove : Component
{
    private static readonly Vector3[] tower = [Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX];

    private Vector3 _direction;
    private float m_speed;
    private float? m_TmpDistanc;                    // the distance still to go; null before the start

    public void OnPlay(WardType ward, float distance, float speed)
    {
        _direction = tower.ElementAtOrDefault((int)ward) * Math.Sign(distance);
        (m_TmpDistanc, m_speed) = (Math.Abs(distance), Math.Abs(speed));
    }

    public void OnPlayByTime(WardType ward, float distance, float time) =>
        OnPlay(ward, distance, time > 0 ? distance / time : float.MaxValue);

    protected override void OnFrame()
    {
        if (m_TmpDistanc is not { } left) return;
        var step = Math.Min(left, m_speed * Now.GameStep);
        Node.Position += _direction * step;
        m_TmpDistanc = left - step;
        if (m_TmpDistanc == 0) Destroy();
    }
}
