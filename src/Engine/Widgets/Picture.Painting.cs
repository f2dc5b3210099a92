/*
 * Turns a picture's settings into triangles, quads and patches on the painter. Paint picks the
 * image, leaves early when nothing would show, obtains a cut for the size in hand, then lays it
 * out as wedges, tiles, nine pieces or a single patch. Rectangles are held by their centre with y
 * up, while image points run down from the top, so the helpers turn y round between the two.
 * Prepare uses the same Fitted and Zoom as Paint, so both ask for an image at the same size.
 */
namespace Lantern.Engine;

public partial class Picture
{
    private CutChoice _choice;

    /// <summary>Has the pixels drawn in the background now, so that they are there when the picture is first shown on a screen.</summary>
    public void Prepare()
    {
        if (Node.Stage.HasWindow && Image is { } image) Node.Stage.Service<Painter>().Prepare(image, Zoom(image, Fitted(image)));
    }

    internal override void Paint(Painter painter)
    {
        if ((Button?.Face ?? Image) is not { } image) return;
        var box = Bounds;
        // Whole ignores Amount, so an Amount of 0 hides only a picture with another fill.
        var amount = Fill == Fill.Whole ? 1 : Math.Clamp(Amount, 0, 1);
        if (box.Width <= 0 || box.Height <= 0 || amount <= 0) return;
        box = Fitted(image);
        if (!painter.Sees(box)) return;
        // Must come before this picture's own drawing, so that the blur takes in only what lies
        // behind it.
        if (Softens && !painter.Unseen) painter.Soften();

        var stretches = image.Borders != Vector4.Zero && !Tiled;
        // CutOf gets _choice by reference, so Exact may be read only after this call.
        var cut = painter.CutOf(image, Zoom(image, box), ref _choice);
        painter.Tint(Color, Gray || Button is { LooksGray: true });
        if (Covers) painter.Cover(cut);
        if (FlipX || FlipY) painter.Within(Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1, new Vector2(box.X, box.Y)));
        if (_choice.Exact) painter.Snap(new Vector2(box.Left, box.Top));

        var (shift, repeat) = (OwnLook?.Shift ?? Vector2.Zero, OwnLook?.Repeat ?? Vector2.One);
        // The order matters: a shift or repeat sends even an image with borders to the tiles, and
        // a disc goes by angle whatever its Fill.
        if (Disc || (Fill == Fill.Round && amount < 1)) PaintRound(painter, cut, box, amount);
        else if (Tiled || shift != Vector2.Zero || repeat != Vector2.One)
            PaintTiles(painter, cut, box, (Tiled ? image.Size : new(box.Width, box.Height)) / repeat, shift, amount);
        else if (stretches) PaintStretched(painter, cut, Filled(box, amount), image);
        else painter.Patch(cut, box, Filled(box, amount));
    }

    private Rect Filled(Rect box, float amount)
    {
        // The centre moves by half of what is cut off, so one edge stays put: at 0.25 a box 100
        // wide becomes 25 wide with its centre 37.5 to the left, or to the right if inverted.
        var lean = (1 - amount) / (Invert ? 2 : -2);
        return Fill switch
        {
            Fill.Across => box with { X = box.X + box.Width * lean, Width = box.Width * amount },
            Fill.Up => box with { Y = box.Y + box.Height * lean, Height = box.Height * amount },
            _ => box,
        };
    }

    private void PaintTiles(Painter painter, Cut cut, Rect box, Vector2 tile, Vector2 shift, float amount)
    {
        var shown = Filled(box, amount);
        // Tiles are laid from the box, not from the filled part, so the pattern stands still as
        // Amount changes. The first starts less than one tile outside the box, and Within trims
        // it.
        var left = box.Left - (shift.X - MathF.Floor(shift.X)) * tile.X;
        var top = box.Top + (MathF.Ceiling(shift.Y) - shift.Y) * tile.Y;
        for (var y = top; y > shown.Bottom; y -= tile.Y)
        {
            for (var x = left; x < shown.Right; x += tile.X)
            {
                var whole = Rect.Between(x, y - tile.Y, x + tile.X, y);
                painter.Patch(cut, whole, whole.Within(shown));
            }
        }
    }

    // Nine pieces: corners keep their size, and shrink only where the box is smaller than both together.
    private static void PaintStretched(Painter painter, Cut cut, Rect box, Image image)
    {
        var (size, border) = (image.Size, image.Borders);
        // Borders of 20 and 20 in a box 30 wide shrink by 0.75 to 15 each. Without borders on an
        // axis the division gives infinity, and Min makes it 1.
        var across = MathF.Min(1, box.Width / (border.X + border.Z));
        var up = MathF.Min(1, box.Height / (border.Y + border.W));
        ReadOnlySpan<float> xs = [box.Left, box.Left + border.X * across, box.Right - border.Z * across, box.Right];
        ReadOnlySpan<float> ys = [box.Top, box.Top - border.Y * up, box.Bottom + border.W * up, box.Bottom];
        ReadOnlySpan<float> us = [0, border.X / size.X, 1 - border.Z / size.X, 1];
        ReadOnlySpan<float> vs = [0, border.Y / size.Y, 1 - border.W / size.Y, 1];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                painter.Quad(cut, new(xs[column], ys[row]), new(xs[column + 1], ys[row + 1]),
                    new(us[column], vs[row]), new(us[column + 1], vs[row + 1]));
            }
        }
    }

    // A fan of wedges from the middle to the rim. Eight reach all corners of a rectangle; a disc needs more to look round.
    private void PaintRound(Painter painter, Cut cut, Rect box, float amount)
    {
        var wedges = Disc ? 32 : 8;
        // The last wedge is cut short: 0.3 of 8 wedges gives three, the third from 0.25 to 0.3.
        for (var i = 0; i < wedges * amount; i++)
        {
            var middle = Point(Vector2.Zero);
            painter.Triangle(cut, middle, Point(Rim((float)i / wedges)), Point(Rim(MathF.Min(amount, (i + 1f) / wedges))));
        }

        Vector2 Rim(float share)
        {
            var (sin, cos) = MathF.SinCos(share * MathF.Tau * (Invert ? -1 : 1));
            // Dividing by the larger part pushes the circle out to the square: an eighth of a
            // turn, (0.71, 0.71), becomes the corner (1, 1).
            return new Vector2(sin, cos) / (Disc ? 1 : MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
        }

        Corner Point(Vector2 at) => new(
            new Vector2(box.X + at.X * box.Width / 2, box.Y + at.Y * box.Height / 2), new Vector2(1 + at.X, 1 - at.Y) / 2, Color.White);
    }

    private Rect Fitted(Image image)
    {
        var box = Bounds;
        if (!Fit) return box;
        // The smaller ratio wins: a 200 by 100 image in a 100 by 100 box becomes 100 by 50, about
        // the same centre.
        var size = image.Size * MathF.Min(box.Width / image.Size.X, box.Height / image.Size.Y);
        return box with { Width = size.X, Height = size.Y };
    }

    private Vector2 Zoom(Image image, Rect box) =>
        Tiled || image.Borders != Vector4.Zero ? Vector2.One : new Vector2(box.Width, box.Height) / image.Size;
}
