namespace Lantern.Game.BattleUi;

/// <summary>Moves its node some way in a straight line, at a steady speed.</summary>
public class MoveWard : Component
{
    private static readonly Vector3[] tower = [Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX];

    public WardType m_ward;

    /// <summary>The direction for <see cref="WardType.any"/>.</summary>
    public Vector3 m_vecWard;

    public float m_distance, m_speed;

    /// <summary>Seconds before the first move only.</summary>
    public float m_delyTime = -1;

    private float m_TmpDistanc;

    public bool isDong => m_TmpDistanc > 0;

    private Vector3 Direction => m_ward == WardType.any ? Vector3.Normalize(m_vecWard with { Z = 0 }) : tower[(int)m_ward];

    public void ReSet() => m_TmpDistanc = m_distance;

    protected override void OnFirst() => ReSet();

    protected override void OnFrame()
    {
        if (m_delyTime > 0)
        {
            m_delyTime -= Now.GameStep;
        }
        else if (isDong)
        {
            var step = Math.Min(m_speed * Now.GameStep, m_TmpDistanc);
            m_TmpDistanc -= step;
            Node.Position += Direction * step;
        }
    }
}
