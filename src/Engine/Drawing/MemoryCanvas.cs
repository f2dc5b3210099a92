using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Lantern.Engine;

/// <summary>Fills a painter's triangles without a graphics card, by the same arithmetic as the window's shaders.</summary>
internal static class MemoryCanvas
{
    private const int BandHeight = 24;

    // A pixel's channels are in the order of its bytes: blue, green, red, alpha.
    private static readonly Vector4 Brightness = new(0.114f, 0.587f, 0.299f, 0);

    // The tint of what is painted grey, in the same order.
    private static readonly Vector3 OldPaper = new(0.75f, 0.885f, 0.97f);

    public static Image Fill(Painter painter, int width, int height)
    {
        var pixels = new uint[width * height];
        var night = Painter.Backdrop;
        Array.Fill(pixels, Pack(new Vector4(night.B, night.G, night.R, 1) * 255));
        Draw(painter.Batches[..painter.Softened]);
        if (painter.Softened > 0) Soften(pixels, width, height);
        Draw(painter.Batches[painter.Softened..]);
        return Image.FromPixels(pixels, width, height);

        void Draw(List<Batch> batches) => Parallel.For(0, (height + BandHeight - 1) / BandHeight, band =>
        {
            foreach (var batch in batches)
            {
                var clip = new PixelBox(Math.Max(0, batch.Clip.Left), Math.Max(band * BandHeight, batch.Clip.Top),
                    Math.Min(width, batch.Clip.Right), Math.Min(Math.Min(height, (band + 1) * BandHeight), batch.Clip.Bottom));
                var corners = painter.Vertices.Slice(batch.First, batch.Count);
                for (var i = 0; i < corners.Length; i += 3)
                {
                    Triangle(pixels, width, clip, batch.Sheet, corners[i], corners[i + 1], corners[i + 2]);
                }
            }
        });
    }

    // Blurs: takes the average of each square of pixels, and blends from one average to the next.
    private static void Soften(uint[] pixels, int width, int height)
    {
        const int Side = 4;
        int across = width / Side, down = height / Side;
        if (across < 2 || down < 2) return;
        var small = new Vector4[across * down];
        Parallel.For(0, down, y =>
        {
            for (var x = 0; x < across * Side; x++)
                for (var row = y * Side; row < (y + 1) * Side; row++) small[y * across + x / Side] += Unpack(pixels[row * width + x]);
        });
        Parallel.For(0, height, y =>
        {
            var upper = Math.Clamp((y + 0.5f) / Side - 0.5f, 0, down - 1.001f);
            for (var x = 0; x < width; x++)
            {
                var left = Math.Clamp((x + 0.5f) / Side - 0.5f, 0, across - 1.001f);
                var at = (int)upper * across + (int)left;
                pixels[y * width + x] = Pack(Vector4.Lerp(Vector4.Lerp(small[at], small[at + 1], left - (int)left),
                    Vector4.Lerp(small[at + across], small[at + across + 1], left - (int)left), upper - (int)upper) / (Side * Side));
            }
        });
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Triangle(uint[] pixels, int width, PixelBox clip, Sheet sheet, Vertex a, Vertex b, Vertex c)
    {
        (a, b, c) = (OnGrid(a), OnGrid(b), OnGrid(c));
        if (a.Place.Y > b.Place.Y) (a, b) = (b, a);
        if (b.Place.Y > c.Place.Y) (b, c) = (c, b);
        if (a.Place.Y > b.Place.Y) (a, b) = (b, a);
        int top = Math.Max(clip.Top, FirstPixel(a.Place.Y)), bottom = Math.Min(clip.Bottom, FirstPixel(c.Place.Y));
        Vector2 toB = b.Place - a.Place, toC = c.Place - a.Place;
        var area = toB.X * toC.Y - toB.Y * toC.X;
        if (top >= bottom || area == 0) return;

        Vector4 colorA = Shares(a.Color), colorB = Shares(b.Color) - colorA, colorC = Shares(c.Color) - colorA, extra = Shares(a.Extra);
        var size = new Vector2(sheet.Width, sheet.Height);
        for (var y = top; y < bottom; y++)
        {
            var middle = y + 0.5f;
            var one = Crossing(a.Place, c.Place, middle);
            var other = middle < b.Place.Y ? Crossing(a.Place, b.Place, middle) : Crossing(b.Place, c.Place, middle);
            var right = Math.Min(clip.Right, FirstPixel(MathF.Max(one, other)));
            for (var x = Math.Max(clip.Left, FirstPixel(MathF.Min(one, other))); x < right; x++)
            {
                var way = new Vector2(x + 0.5f, middle) - a.Place;
                float shareB = (way.X * toC.Y - way.Y * toC.X) / area, shareC = (toB.X * way.Y - toB.Y * way.X) / area;
                var texel = Sample(sheet, (a.Point + (b.Point - a.Point) * shareB + (c.Point - a.Point) * shareC) * size);
                if (texel.W == 0) continue;
                if (extra.W > 0) texel = new Vector4(Vector4.Dot(texel, Brightness) * OldPaper, texel.W);
                var color = texel * (colorA + colorB * shareB + colorC * shareC) + extra with { W = 0 } * texel.W;
                ref var pixel = ref pixels[y * width + x];
                pixel = Pack(color + Unpack(pixel) * (1 - color.W / 255));
            }
        }
    }

    // Rounds as a graphics card does, so that neighbours still meet if their edges differ by a rounding error.
    private static Vertex OnGrid(Vertex corner) => corner with { Place = Vector2.Round(corner.Place * 256) / 256 };

    private static int FirstPixel(float edge) => (int)MathF.Ceiling(edge - 0.5f);

    private static float Crossing(Vector2 from, Vector2 to, float y) => from.X + (to.X - from.X) * (y - from.Y) / (to.Y - from.Y);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 Sample(Sheet sheet, Vector2 place)
    {
        place = Vector2.Clamp(place - new Vector2(0.5f), Vector2.Zero, new Vector2(sheet.Width - 1.01f, sheet.Height - 1.01f));
        int x = (int)place.X, y = (int)place.Y, upper = y * sheet.Width + x, lower = upper + sheet.Width;
        var pixels = sheet.Pixels;
        return Vector4.Lerp(
            Vector4.Lerp(Unpack(pixels[upper]), Unpack(pixels[upper + 1]), place.X - x),
            Vector4.Lerp(Unpack(pixels[lower]), Unpack(pixels[lower + 1]), place.X - x), place.Y - y);
    }

    private static Vector4 Shares(uint rgba) => Vector4.Shuffle(Unpack(rgba), 2, 1, 0, 3) / 255;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 Unpack(uint pixel) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalar(pixel).AsByte())).AsInt32()).AsVector4();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Pack(Vector4 color)
    {
        var whole = Vector128.ConvertToInt32Native(Vector4.Min(color + new Vector4(0.5f), new Vector4(255)).AsVector128()).AsUInt32();
        var narrow = Vector128.Narrow(whole, whole);
        return Vector128.Narrow(narrow, narrow).AsUInt32().ToScalar();
    }
}
