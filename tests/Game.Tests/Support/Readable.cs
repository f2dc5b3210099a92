namespace Lantern.Game.Tests;

/// <summary>Finds the texts that are drawn too small to be read, or that lose their end.</summary>
public static class Readable
{
    private const float Slack = 0.05f;

    /// <summary>Labels below a node whose letters are smaller than <see cref="Label.Smallest"/> on the screen, or that are cut.</summary>
    public static List<string> Faults(Node top) =>
    [
        .. from label in top.Below<Label>()
           where label.Text.Trim() != "" && label.Fitting is var fitting
               && (fitting.IsCut || fitting.Size * ScaleWithin(label.Node, top) < Label.Smallest - Slack)
           select $"{label.Node.Path}: \"{label.Text}\"",
    ];

    /// <summary>What a template makes smaller than it can be read, whatever its texts are.</summary>
    public static IEnumerable<string> TooSmall(Node template) =>
        from label in template.Below<Label>(hidden: true)
        where label.Size * ScaleWithin(label.Node, template.Parent!) is > 1 and < Label.Smallest - Slack
        select $"{label.Node.Path}: {label.Size * ScaleWithin(label.Node, template.Parent!):0.0}";

    // What swells or shrinks for a moment counts in its usual size.
    private static float ScaleWithin(Node node, Node top)
    {
        var scale = 1f;
        for (var one = node; one != top; one = one.Parent!)
        {
            if (one.Get<ScaleTween>() == null) scale *= MathF.Min(MathF.Abs(one.Scale.X), MathF.Abs(one.Scale.Y));
        }
        return scale;
    }
}
