namespace Lantern.Game.Features.Social;

/// <summary>The needle of a dial: it turns, and grows, as the dial's picture fills.</summary>
public class PersonalPoint : Component
{
    [Bound] public Picture m_Sprite = null!, m_point = null!;
    [Bound] public Node m_Rotation = null!;

    /// <summary>Degrees, and the needle's length, for an empty dial and for a full one.</summary>
    public float m_RotationFrom, m_RotationTo, m_HeightFrom, m_HeightTo;

    private float m_deltaRotation, m_deltaHeight, m_value;

    protected override void OnMade()
    {
        (m_deltaRotation, m_deltaHeight) = (Math.Abs(m_RotationTo - m_RotationFrom), m_HeightTo - m_HeightFrom);
        SetInit();
    }

    protected override void OnFrame()
    {
        if (m_value != m_Sprite.Amount) SetInit();
    }

    private void SetInit()
    {
        m_value = m_Sprite.Amount;
        m_Rotation.Angles = new Vector3(0, 0, m_RotationFrom - m_value * m_deltaRotation);
        m_point.Height = (int)(m_HeightFrom + m_value * m_deltaHeight);
    }
}
