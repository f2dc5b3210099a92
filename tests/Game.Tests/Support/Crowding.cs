namespace Lantern.Game.Tests;

/// <summary>Finds the texts that lie under something else, or that run out of their window.</summary>
public static class Crowding
{
    /// <summary>A lower picture is no window: the name on a card may be a little wider than its strip.</summary>
    private const float LowestWindow = 60;

    private sealed record Thing(Widget Widget, Rect Box, Rect Clip, List<Rect> Letters);

    /// <summary>The faults below a node, as the stage would draw it now. What a veil softens, or a page hides, does not count.</summary>
    public static List<string> Faults(Node top)
    {
        var shown = top.Stage.Service<Scenery>().Shown().Where(drawn => drawn.Part.Node.IsWithin(top));
        var things = shown.Select(Measured).OfType<Thing>().ToList();
        things.RemoveRange(0, things.FindLastIndex(thing => thing.Widget is Picture { Softens: true }) + 1);
        return [.. things.Index().Where(thing => thing.Item.Widget is Label)
            .Select(text => Fault(text.Item, things[..text.Index], things[(text.Index + 1)..])).OfType<string>()];
    }

    private static string? Fault(Thing text, List<Thing> below, List<Thing> above)
    {
        var seen = text.Letters.FindAll(letter => text.Clip.Contains(Middle(letter)));
        if (seen.Count == 0) return null;
        var window = below.FindLast(thing => thing.Widget is Picture { Image: { } image } && image.Borders != Vector4.Zero
            && thing.Widget.Panel == text.Widget.Panel && thing.Box.Height > LowestWindow && thing.Box.Contains(Middle(seen[0])));
        var isCut = text.Letters.Exists(letter => IsBeside(letter, text.Clip)) && text.Widget.Node.Above<Scroller>() == null;
        var fault = window != null && seen.Exists(letter => IsBeside(letter, window.Box)) ? $"runs out of {Told(window)}"
            : isCut ? "is cut off" : null;
        foreach (var thing in above)
        {
            if (thing.Box.Within(text.Box) is { Width: 0 } or { Height: 0 }) continue;
            if (seen.RemoveAll(letter => Hides(thing, letter)) == 0) continue;
            if (seen.Count == 0 && thing.Widget is Picture && thing.Widget.Node.Get<Toggle>() == null) return null;
            // A page or a tip of its own may lie over anything.
            if (thing.Widget is Label || thing.Widget.Panel == text.Widget.Panel) fault ??= $"lies under {Told(thing)}";
        }
        return fault == null ? null : $"{Told(text)} {fault}";
    }

    private static Thing? Measured((Drawn Part, Matrix3x2 ToScreen, Rect Clip, float Alpha) drawn)
    {
        if (drawn.Part is not Widget { Alpha: > 0.1f } widget || widget is Part or Picture { Image: null }) return null;
        var (label, corner) = (widget as Label, (widget as Label)?.TextCorner ?? default);
        var letters = label?.Layout.Letters.FindAll(letter => letter.Code > ' ').ConvertAll(letter => Rect.Between(
            corner + new Vector2(letter.X, -letter.Base),
            corner + new Vector2(letter.X + letter.Advance, letter.Size * 0.7f - letter.Base)).Transformed(drawn.ToScreen));
        return new Thing(widget, widget.Bounds.Transformed(drawn.ToScreen), drawn.Clip, letters ?? []);
    }

    private static bool Hides(Thing thing, Rect letter)
    {
        if (thing.Widget is not Picture { Image: { } image } picture)
            return thing.Letters.Exists(other => other.Within(letter).Within(thing.Clip) is { Width: > 2, Height: > 2 });
        if (!thing.Box.Within(thing.Clip).Contains(Middle(letter))) return false;
        var (box, border) = (thing.Box, image.Borders);
        var x = Pixel(letter.X - box.Left, box.Width, image.Width, border.X, border.Z);
        var y = Pixel(box.Top - letter.Y, box.Height, image.Height, border.Y, border.W);
        return picture.Alpha * image.ColorAt(x, y).A > 0.8f;

        // The ends of a stretched picture keep their size.
        static int Pixel(float place, float length, int pixels, float start, float end) => (int)Math.Min(pixels - 1,
            length <= start + end ? place * pixels / length
            : place < start ? place
            : place > length - end ? pixels - length + place
            : start + (place - start) * (pixels - start - end) / (length - start - end));
    }

    private static bool IsBeside(Rect letter, Rect box) => letter.X < box.Left || letter.X > box.Right;

    private static Vector2 Middle(Rect box) => new(box.X, box.Y);

    private static string Told(Thing thing) => thing.Widget.Node.Path + (thing.Widget is Label label ? $" \"{label.Text}\"" : "");
}
