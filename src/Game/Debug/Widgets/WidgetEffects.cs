namespace Lantern.Game.Debug;

/// <summary>The bench's page of effects.</summary>
public class WidgetEffects : Component
{
    [Bound] public Node m_sized = null!, m_pinned = null!, m_follower = null!, m_first = null!, m_second = null!;
    [Bound] public Picture m_over = null!;

    private bool _second;

    [Op] public void OnPause() => Now.Scale = Now.Scale == 0 ? 1 : 0;

    [Op]
    public void OnSize()
    {
        var sized = m_sized.Get<UIRenderQueue>()!;
        sized.baseScale = sized.baseScale < 2 ? sized.baseScale + 0.5f : 0.5f;
    }

    /// <summary>The star comes to lie over the lantern, and under it again.</summary>
    [Op]
    public void OnPin()
    {
        var star = m_pinned.Get<ChooseOption2>()!;
        star.renderIndex = m_pinned.Get<Picture>()!.Queue > m_over.Queue ? m_over.Queue - 1 : m_over.Queue + 1;
    }

    /// <summary>The star lies just over the ring, or just over the lantern.</summary>
    [Op]
    public void OnFollow()
    {
        _second = !_second;
        m_follower.Get<EffectRenderQueue2>()!.SetData(_second ? m_second : m_first);
        m_follower.Position = _second ? m_second.Position : m_first.Position;
    }

    protected override void OnFirst() => OnFollow();

    protected override void OnGone() => Now.Scale = 1;
}
