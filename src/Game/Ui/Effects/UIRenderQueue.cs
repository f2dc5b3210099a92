namespace Lantern.Game.Ui;

/// <summary>Draws the effects below a panel in that panel's turn, wherever the screen manager puts it, and sizes their particles.</summary>
public class UIRenderQueue : Component
{
    public float baseScale = 1;

    private readonly Dictionary<Particles, float> _ownSizes = [];
    private float prebaseScale;

    public int RenderQueue { get; private set; }

    public Panel NeedPanel => Node.Above<Panel>()!;

    /// <summary>Takes in effects that were added since.</summary>
    public void ResetData()
    {
        (RenderQueue, prebaseScale) = (NeedPanel.FirstQueue, baseScale);
        Node.LayerAll(Layers.UI);
        foreach (var effect in Node.Below<Drawn>(hidden: true).Where(drawn => drawn is not Area)) effect.Queue = RenderQueue;
        foreach (var particles in Node.Below<Particles>(hidden: true))
        {
            _ownSizes.TryAdd(particles, particles.Size);
            particles.Size = _ownSizes[particles] * baseScale;
        }
    }

    protected override void OnShown() => RenderQueue = 0;

    protected override void OnFrame()
    {
        if (RenderQueue != NeedPanel.FirstQueue || prebaseScale != baseScale) ResetData();
    }
}
