namespace Lantern.Game.Battle.Skills;

/// <summary>Keeps effects drawn just above or just below the widget on its node.</summary>
public class EffectRenderQueue : Component
{
    [Bound] public List<ChooseOption2> m_top = [], m_bottom = [];

    public int add = 1, reduce = -1;

    protected Widget? m_widget;

    public int m_renderQueue { get; private set; } = 3000;

    protected override void OnFirst() => m_widget = Node.Get<Widget>();

    protected override void OnFrame() => ResetRenderQueue();

    public void ResetRenderQueue()
    {
        if (!m_widget.Alive()) return;
        m_renderQueue = m_widget.Queue;
        SetingRenderQueue();
    }

    public void SetingRenderQueue()
    {
        foreach (var effect in m_top.Where(effect => effect.Alive())) effect.SetRenderQueue(m_renderQueue + add);
        foreach (var effect in m_bottom.Where(effect => effect.Alive())) effect.SetRenderQueue(m_renderQueue + reduce);
    }
}

/// <summary>As <see cref="EffectRenderQueue"/>, but for a widget that is set by code.</summary>
public class EffectRenderQueue2 : EffectRenderQueue
{
    protected override void OnFirst() { }

    public void SetData(Node widget) => m_widget = widget.Get<Widget>();
}
