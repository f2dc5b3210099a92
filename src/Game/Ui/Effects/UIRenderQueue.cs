namespace Lantern.Game.Ui;

/// <summary>Draws the effects below a panel in that panel's turn, wherever the screen manager puts it, and sizes their particles.</summary>
public class UIRenderQueue : Component
{
    public float baseScale = 1;

    private readonly List<ParticleScaler> particleScalerLsit = [];
    private Panel? needPanel;
    private float prebaseScale;

    public int RenderQueue { get; private set; }

    public Panel NeedPanel => needPanel ??= Node.Above<Panel>()!;

    /// <summary>Includes effects that were added since the last call.</summary>
    public void ResetData()
    {
        particleScalerLsit.Clear();
        particleScalerLsit.AddRange(Node.Below<Particles>(hidden: true).Select(particles => particles.Node.Need<ParticleScaler>()));
        resizeView();
    }

    protected override void OnShown() => RenderQueue = 0;

    protected override void OnFrame()
    {
        if (RenderQueue != NeedPanel.FirstQueue || prebaseScale != baseScale) ResetData();
    }

    private void resizeView()
    {
        (RenderQueue, prebaseScale) = (NeedPanel.FirstQueue, baseScale);
        Node.LayerAll(Layers.UI);
        foreach (var effect in Node.Below<Drawn>(hidden: true).Where(drawn => drawn is not Area)) effect.Queue = RenderQueue;
        foreach (var scaler in particleScalerLsit) scaler.particleScale = baseScale;
    }
}
