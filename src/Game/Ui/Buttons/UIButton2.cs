namespace Lantern.Game.Ui;

/// <summary>A button that ignores taps for a moment after each one it took.</summary>
public class UIButton2 : Button
{
    public float m_timeSpan = 0.5f;                 // seconds of real time

    private bool m_isStart;                         // taps are ignored now
    private float m_elapsedTime;

    [Op]
    public override void OnClick()
    {
        if (m_isStart) return;
        (m_isStart, m_elapsedTime) = (true, 0);
        base.OnClick();
    }

    protected override void OnFrame()
    {
        if (!m_isStart) return;
        m_elapsedTime += Now.RealStep;
        m_isStart = m_elapsedTime < m_timeSpan;
    }
}
