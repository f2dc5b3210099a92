namespace Lantern.Game.Features.Videos;

/// <summary>Carries one bullet comment to the left, over a fixed distance.</summary>
public class DanMuMove : Component
{
    public float m_distance;

    private int m_speed;
    private float m_TmpDistanc;

    public void ReSet() => m_TmpDistanc = m_distance;

    protected override void OnFirst() => m_speed = ConfigManager.Instance.GetConfigureNodeByName("BarrageSpeed")?.AsInt ?? 0;

    protected override void OnFrame()
    {
        var step = Math.Min(Now.GameStep * m_speed, m_TmpDistanc);
        m_TmpDistanc -= step;
        Node.Position -= step * Vector3.UnitX;
    }
}
