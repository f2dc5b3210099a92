namespace Lantern.Game.Story;

/// <summary>How a leaf of the picture book turns: bending like paper, or in one piece.</summary>
public enum TurningPlan { PlanA, PlanB }

/// <summary>A leaf cut into strips that stand at angles of their own: its outer edge is lifted first, and the rest follows.</summary>
public sealed class BendingLeaf
{
    private const string Template = "Turning@01";
    private const float PageWidth = 580, Lag = 0.6f, DeepestShade = 0.28f;

    private readonly List<(Node Strip, Node Front, Node Back, Picture[] Papers)> _strips = [];
    private readonly float _width;

    /// <param name="leaf">Gets the strips; <paramref name="front"/> and <paramref name="back"/> are hidden meanwhile.</param>
    public BendingLeaf(Node leaf, Node front, Node back)
    {
        leaf.Scale = Vector3.One;
        front.Shown = back.Shown = true;
        do
        {
            var strip = Content.Make(Template, leaf)!;
            _width = strip.Get<Panel>()!.Width;
            var cut = new Vector3(-(_strips.Count + 0.5f) * _width, 0, 0);
            var (top, below) = (front.Copy(strip), back.Copy(strip));
            top.Position = below.Position = cut;
            _strips.Add((strip, top, below, [.. strip.Below<Picture>()]));
        }
        while (_strips.Count * _width < PageWidth);
        front.Shown = back.Shown = false;
    }

    /// <param name="angle">In radians: at 0 the leaf lies on the right page, at π on the left.</param>
    public void Swing(float angle)
    {
        var hinge = 0f;
        foreach (var (place, (strip, front, back, papers)) in _strips.Index())
        {
            var inwards = 1 - (float)place / (_strips.Count - 1);
            var own = Math.Clamp((1 + Lag) * angle - Lag * MathF.PI * inwards, 0, MathF.PI);
            var across = MathF.Cos(own);
            strip.Position = new Vector3(hinge + across * _width / 2, 0, 0);
            strip.Scale = new Vector3(across, 1, 1);
            (front.Shown, back.Shown) = (across > 0, across <= 0);
            hinge += across * _width;
            var light = 1 - DeepestShade * MathF.Sin(own);
            foreach (var paper in papers) paper.Color = new Color(light, light, light);
        }
    }

    public void Remove() => _strips.ForEach(part => part.Strip.Destroy());
}
