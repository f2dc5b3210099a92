namespace Lantern.Game.Battle.Units;

/// <summary>The trail of a life bar: its picture's width slowly follows the life.</summary>
public class BloodSlider : Component
{
    private const float FramesPerSecond = 60;

    /// <summary>The share of the bar that the trail moves in a frame of 1/60 s.</summary>
    public float speed = 0.01f;

    private Picture? _picture;
    private float _fullWidth;

    public float m_CurrValue { get; private set; } = 1;
    public float m_TargetValue { get; private set; } = 1;

    public void SetValue(float value) => m_TargetValue = Math.Clamp(value, 0, 1);

    protected override void OnMade()
    {
        _picture = Node.Get<Picture>();
        _fullWidth = _picture?.Width ?? 0;
    }

    protected override void OnFrame()
    {
        if (m_CurrValue == m_TargetValue)
            return;
        var step = speed * FramesPerSecond * Now.RealStep;
        m_CurrValue = Math.Clamp(m_TargetValue, m_CurrValue - step, m_CurrValue + step);
        _picture?.Width = (int)(m_CurrValue * _fullWidth);
        _picture?.Enabled = m_CurrValue * _fullWidth >= 1;
    }
}
