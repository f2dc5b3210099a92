namespace Lantern.Game.Ui;

/// <summary>Draws the effect below its node just after, or before, a widget.</summary>
public class ParticleSystemPlayer : Component
{
    [Bound] public Widget? linkedWidget;

    public int renderQueueOffset;

    private List<Drawn> _renderers = [];

    public void Init(Widget widget, int renderQueueOffset) => (linkedWidget, this.renderQueueOffset) = (widget, renderQueueOffset);

    protected override void OnMade() => _renderers = Node.Below<Drawn>(hidden: true);

    protected override void OnFrame()
    {
        if (!linkedWidget.Alive() || !linkedWidget.Node.Active) return;
        var queue = linkedWidget.Queue + renderQueueOffset;
        foreach (var effect in _renderers) effect.Queue = queue;
    }
}
