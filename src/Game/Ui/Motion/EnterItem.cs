namespace Lantern.Game.Ui;

/// <summary>The base of entry animations that move a value and can be skipped.</summary>
public abstract class EnterItem : Component
{
    private const float StepsPerSecond = 60;

    public bool playOnAwake = true;
    public float playOnAwakeDelay;                  // real seconds
    public float speed;                             // the length, in steps of 1/60 s
    public bool isEnd;

    private float m_scale, m_scaleDelta;            // the value, and its change in a second; 0: at rest

    protected abstract float From { get; }
    protected abstract float To { get; }

    public virtual void Begin()
    {
        if (isEnd) return;
        m_scaleDelta = (To - From) / speed * StepsPerSecond;
        Apply(m_scale = From);
    }

    /// <summary>Jumps to the end for good.</summary>
    public virtual void End()
    {
        isEnd = true;
        Arrive();
    }

    protected abstract void Apply(float value);

    protected override void OnFirst()
    {
        if (playOnAwake) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Begin, Node, playOnAwakeDelay);
    }

    protected override void OnFrame()
    {
        if (m_scaleDelta == 0) return;
        var step = m_scaleDelta * Now.RealStep;
        if (Math.Abs(step) > Math.Abs(To - m_scale)) Arrive();
        else Apply(m_scale += step);
    }

    private void Arrive()
    {
        m_scaleDelta = 0;
        Apply(m_scale = To);
    }
}
