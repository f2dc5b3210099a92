namespace Lantern.Game.Features.Videos;

/// <summary>Carries one bullet comment to the left, over a fixed distance.</summary>
public class DanMuMove : Component
{
    public float m_distance;

    private float m_TmpDistanc;
    private int _speed;

    /// <summary>Units a second.</summary>
    public static int Speed => ConfigManager.Instance.GetConfigureNodeByName("BarrageSpeed")?.AsInt ?? 0;

    public void ReSet() => m_TmpDistanc = m_distance;

    protected override void OnFirst() => _speed = Speed;

    protected override void OnFrame()
    {
        var step = Math.Min(FightTime.ReadingStep * _speed, m_TmpDistanc);
        m_TmpDistanc -= step;
        Node.Position -= step * Vector3.UnitX;
    }
}
