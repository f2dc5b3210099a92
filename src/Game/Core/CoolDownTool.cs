namespace Lantern.Game.Core;

/// <summary>Keeps a button from acting twice within a span of real time.</summary>
public class CoolDownTool : Component
{
    // Starts long ago, so that the first use acts at once.
    private float m_elapsedTime = 1000000;
    private float m_timeSpan = 0.5f;

    public CoolDownTool SetCoolDownTime(float timeSpan)
    {
        m_timeSpan = timeSpan;
        return this;
    }

    public void Execute(Action fn, Action? fnNotCoolDownHandler = null)
    {
        if (m_elapsedTime < m_timeSpan)
        {
            fnNotCoolDownHandler?.Invoke();
            return;
        }
        fn();
        m_elapsedTime = 0;
    }

    /// <summary>The seconds still to wait, rounded up.</summary>
    public int GetCoolDownTimeGap() => (int)MathF.Ceiling(MathF.Max(m_timeSpan - m_elapsedTime, 0));

    protected override void OnFrame()
    {
        if (m_elapsedTime < m_timeSpan) m_elapsedTime += Now.RealStep;
    }
}
