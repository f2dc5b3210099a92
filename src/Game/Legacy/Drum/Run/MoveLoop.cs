namespace Lantern.Game.Legacy.Drum;

/// <summary>Moves a strip to the left, and back by a whole pattern whenever one has passed, so that it never ends.</summary>
public class MoveLoop : Component
{
    /// <summary>The length of the pattern, and units a second.</summary>
    public float m_LoopDistan = 100, m_Speed = 20;

    private float m_TmpDistanc;

    protected override void OnFrame()
    {
        m_TmpDistanc = (m_TmpDistanc + m_Speed * Now.GameStep) % m_LoopDistan;
        Node.Position = Node.Position with { X = -m_TmpDistanc };
    }
}
