namespace Lantern.Game.Ui;

/// <summary>Moves a list smoothly to a new place, never beyond its content.</summary>
public static class ScrollViewHelper
{
    /// <summary>Brings <paramref name="target"/> to the left or upper edge of the view.</summary>
    public static void StickOnTop(Scroller? scrollView, Node target)
    {
        if (scrollView?.Node.Get<Panel>() is not { } panel) return;
        var at = scrollView.Node.FromWorld(target.WorldPosition);
        var item = target.Get<Widget>()?.BoundsIn(scrollView.Node) ?? new Rect(at.X, at.Y, 0, 0);
        Glide(scrollView, new Vector3(panel.Bounds.Left - item.Left, panel.Bounds.Top - item.Top, 0));
    }

    public static void MoveRelative(Scroller scrollView, float relative) => Glide(scrollView, new Vector3(relative, relative, 0));

    /// <summary>The nearest place of the panel, in whole units, at which the content still fills the view.</summary>
    public static Vector3 RestrictWithinBounds(Scroller scrollView, Vector3 localPos)
    {
        var content = Area.Around(scrollView.Node, scrollView.Node) ?? default;
        Vector2 min = new(content.Left, content.Bottom), max = new(content.Right, content.Top);
        var place = localPos + CalculateConstrainOffset(scrollView, localPos, min, max);
        return new Vector3(MathF.Round(place.X), MathF.Round(place.Y), localPos.Z);
    }

    public static Vector3 CalculateConstrainOffset(Scroller scrollView, Vector3 localPos, Vector2 min, Vector2 max)
    {
        var view = GetFinalClipRegion(scrollView, localPos);
        return new Vector3(Constrain(min.X, max.X, view.Left, view.Right), Constrain(min.Y, max.Y, view.Bottom, view.Top), 0);
    }

    /// <summary>What the panel would show of its content if it stood at <paramref name="localPos"/>.</summary>
    public static Rect GetFinalClipRegion(Scroller scrollView, Vector3 localPos)
    {
        var (view, way) = (scrollView.Node.Need<Panel>().Bounds, localPos - scrollView.Node.Position);
        return view with { X = view.X - way.X, Y = view.Y - way.Y };
    }

    // Content that is shorter than the view stays inside it; longer content covers it.
    private static float Constrain(float low, float high, float viewLow, float viewHigh) =>
        Math.Clamp(0, Math.Min(viewLow - low, viewHigh - high), Math.Max(viewLow - low, viewHigh - high));

    private static void Glide(Scroller scrollView, Vector3 way)
    {
        var (content, view) = (Area.Around(scrollView.Node, scrollView.Node) ?? default, scrollView.Node.Need<Panel>());
        var axes = new Vector3(
            scrollView.MovesX && content.Width > view.Width ? 1 : 0, scrollView.MovesY && content.Height > view.Height ? 1 : 0, 0);
        var from = scrollView.Node.Position;
        if (axes != Vector3.Zero) scrollView.SpringTo(from + (RestrictWithinBounds(scrollView, from + way * axes) - from) * axes);
    }
}
