namespace Lantern.Game.Debug;

/// <summary>The bench's page of effects.</summary>
public class WidgetEffects : Component
{
    [Bound] public Node m_sized = null!, m_pinned = null!;
    [Bound] public Picture m_over = null!;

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

    protected override void OnGone() => Now.Scale = 1;
}
