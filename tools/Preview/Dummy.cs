using Lantern.Engine;

namespace Lantern.Preview;

/// <summary>Copies of templates that look like the original but do nothing.</summary>
internal static class Dummy
{
    /// <summary>A copy without the game's classes, trees and bodies, on the layer of its parent.</summary>
    public static Node Of(string template, Node parent)
    {
        var node = Content.Make(template, parent, shown: false) ?? throw new InvalidOperationException($"{template} cannot be made.");
        foreach (var part in node.Below<Component>(hidden: true))
        {
            if (part.GetType().Assembly != typeof(Node).Assembly || part is Tree or Body) part.Destroy();
        }
        node.LayerAll(parent.Layer);
        node.Shown = true;
        return node;
    }
}
