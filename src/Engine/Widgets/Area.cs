namespace Lantern.Engine;

/// <summary>Something drawn that has a rectangle, whose sides may be anchored.</summary>
public abstract class Area : Drawn
{
    [NotCopied] public abstract float Width { get; set; }
    [NotCopied] public abstract float Height { get; set; }
    [NotCopied] public abstract float Alpha { get; set; }

    public Edge Left { get; set; }
    public Edge Right { get; set; }
    public Edge Top { get; set; }
    public Edge Bottom { get; set; }

    /// <summary>The rectangle in the units of its own node.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>In the world: bottom left, top left, top right, bottom right.</summary>
    public Vector3[] Corners
    {
        get
        {
            FollowAnchors();
            var box = Bounds;
            return [At(box.Left, box.Bottom), At(box.Left, box.Top), At(box.Right, box.Top), At(box.Right, box.Bottom)];

            Vector3 At(float x, float y) => Node.ToWorld(new Vector3(x, y, 0));
        }
    }

    /// <summary>The rectangle in the units of another node.</summary>
    public Rect BoundsIn(Node space)
    {
        var box = Bounds;
        return Rect.Between(At(box.Left, box.Bottom), At(box.Right, box.Top))
            .With(Rect.Between(At(box.Left, box.Top), At(box.Right, box.Bottom)));

        Vector2 At(float x, float y) => space.FromWorld(Node.ToWorld(new Vector3(x, y, 0))).AsVector2();
    }

    /// <summary>The rectangle around all shown widgets on and below a node, in the units of another.</summary>
    public static Rect? Around(Node top, Node space)
    {
        Rect? all = top.Get<Widget>() is { Enabled: true } widget ? widget.BoundsIn(space) : null;
        for (var i = 0; i < top.Children.Count; i++)
        {
            var child = top.Children[i];
            if (!child.Shown) continue;
            var box = child.Get<Panel>() is { Clip: not null } panel ? panel.BoundsIn(space) : Around(child, space);
            if (box is { } found) all = all?.With(found) ?? found;
        }
        return all;
    }

    /// <summary>Two anchored sides set the size; one alone only moves the node. Happens by itself before drawing and touching.</summary>
    public void FollowAnchors()
    {
        if (!(Left.IsSet || Right.IsSet || Top.IsSet || Bottom.IsSet) || Node.Parent is not { } parent) return;
        var scale = Node.Scale;
        if (scale.X == 0 || scale.Y == 0 || parent.WorldScale.X == 0 || parent.WorldScale.Y == 0) return;

        float? left = Across(Left), right = Across(Right), bottom = Up(Bottom), top = Up(Top);
        if (right - left is { } width && MathF.Abs(width / scale.X - Width) > Tolerance) Width = width / scale.X;
        if (top - bottom is { } height && MathF.Abs(height / scale.Y - Height) > Tolerance) Height = height / scale.Y;

        var box = Bounds;
        var place = Node.Position;
        place.X = left - box.Left * scale.X ?? right - box.Right * scale.X ?? place.X;
        place.Y = bottom - box.Bottom * scale.Y ?? top - box.Top * scale.Y ?? place.Y;
        if (Vector3.Distance(place, Node.Position) > Tolerance) Node.Position = place;

        float? Across(Edge edge) => edge.IsSet && Target(edge, parent) is var of ? of.Left + of.Width * edge.Relative + edge.Offset : null;
        float? Up(Edge edge) => edge.IsSet && Target(edge, parent) is var of ? of.Bottom + of.Height * edge.Relative + edge.Offset : null;
    }

    private const float Tolerance = 0.01f;

    private static Rect Target(Edge edge, Node space)
    {
        if (edge.Of.Alive())
        {
            var place = space.FromWorld(edge.Of.WorldPosition);
            return edge.Of.Get<Area>()?.BoundsIn(space) ?? new Rect(place.X, place.Y, 0, 0);
        }
        Node? screen = null;
        for (var node = space; node != null; node = node.Parent)
        {
            if (node.Get<Area>() is (Widget or Panel { Clip: not null }) and { } area) return area.BoundsIn(space);
            if (node.Parent == null ? screen == null : node.Get<Panel>() != null) screen = node;
        }
        // The design size around the outermost panel below the top node: anchored things go along when that panel slides or grows.
        return Rect.Between(Corner(-1), Corner(1));

        Vector2 Corner(float side) => space.FromWorld(screen!.ToWorld(new Vector3(Camera.ScreenMiddle * side, 0))).AsVector2();
    }
}
