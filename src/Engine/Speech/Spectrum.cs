namespace Lantern.Engine;

/// <summary>
/// Turns samples into what the acoustic model knows of a sound: 13 numbers for its spectrum's shape, how they move, and how that changes.
/// </summary>
internal static class Spectrum
{
    public const int Rate = 16_000, Hop = Rate / 100, Window = 410, Bins = Points / 2 + 1;

    private const int Points = 512, Bands = 25, Shape = 13;
    private const double Lowest = 130, Highest = 6800, Lift = 22;
    private const float Emphasis = 0.97f, Hush = 0.7f, Kept = 0.3f, Stillness = 1e-4f, UsualFrames = 30;

    // The mean shape of the speech that the model learnt from. The first number is loudness, which says nothing.
    private static readonly float[] Usual =
        [0, -5.29f, -0.12f, 5.09f, 2.48f, -4.07f, -1.37f, -1.78f, -5.08f, -2.05f, -6.45f, -1.42f, 1.17f];

    private static readonly float[] Fade =
        [.. Enumerable.Range(0, Window).Select(i => (float)(0.54 - 0.46 * Math.Cos(2 * Math.PI * i / (Window - 1))))];
    private static readonly Complex[] Turns =
        [.. Enumerable.Range(0, Points / 2).Select(i => Complex.FromPolarCoordinates(1, -2 * Math.PI * i / Points))];
    private static readonly float[] Waves = [.. from i in Enumerable.Range(0, Shape) from band in Enumerable.Range(0, Bands)
        select (float)(Math.Cos(Math.PI * i * (band + 0.5) / Bands) * Math.Sqrt((i == 0 ? 1.0 : 2.0) / Bands)
            * (1 + Lift / 2 * Math.Sin(i * Math.PI / Lift)))];

    /// <summary>The power at each frequency of one window; "before" is the sample before it.</summary>
    public static float[] Powers(ReadOnlySpan<short> window, short before)
    {
        var points = new Complex[Points];
        for (var i = 0; i < Window; i++) points[i] = (window[i] - Emphasis * (i > 0 ? window[i - 1] : before)) * Fade[i];
        Transform(points);
        return [.. points.Take(Bins).Select(point => (float)(point.Real * point.Real + point.Imaginary * point.Imaginary))];
    }

    /// <summary>
    /// The features of a stretch of speech. A child's shorter throat makes all sounds higher: "height" moves the bands accordingly.
    /// </summary>
    public static float[][] Features(IReadOnlyList<float[]> powers, double height)
    {
        var edges = Edges(height);
        var bands = powers.Select(power => Gather(power, edges)).ToArray();
        Soften(bands);
        var shapes = bands.Select(Describe).ToArray();
        var mean = new float[Shape];
        for (var i = 0; i < Shape; i++)
        {
            var weight = i == 0 ? 0 : UsualFrames;
            mean[i] = (shapes.Sum(shape => shape[i]) + weight * Usual[i]) / (shapes.Length + weight);
        }
        return [.. shapes.Select((shape, at) => Join(shapes, at, mean))];
    }

    private static float[] Gather(float[] power, int[] edges)
    {
        var bands = new float[Bands];
        for (var band = 0; band < Bands; band++)
        {
            var (left, peak, right) = (edges[band], edges[band + 1], edges[band + 2]);
            for (var i = left + 1; i < right; i++)
                bands[band] += power[i] * (i <= peak ? (float)(i - left) / (peak - left) : (float)(right - i) / (right - peak));
        }
        return bands;
    }

    // Takes away most of the room's steady noise, and adds a little to a recording without any: the model knows no perfect silence.
    private static void Soften(float[][] bands)
    {
        for (var band = 0; band < Bands; band++)
        {
            var sorted = bands.Select(frame => frame[band]).Order().ToArray();
            var (noise, least) = (Hush * sorted[sorted.Length / 10], Stillness * sorted[^1]);
            foreach (var frame in bands) frame[band] = Math.Max(frame[band] - noise, Kept * frame[band]) + least;
        }
    }

    private static float[] Describe(float[] bands)
    {
        var shape = new float[Shape];
        for (var band = 0; band < Bands; band++)
        {
            var level = MathF.Log(bands[band] + 1);
            for (var i = 0; i < Shape; i++) shape[i] += level * Waves[i * Bands + band];
        }
        return shape;
    }

    private static float[] Join(float[][] shapes, int at, float[] mean)
    {
        var feature = new float[3 * Shape];
        float[] Near(int step) => shapes[Math.Clamp(at + step, 0, shapes.Length - 1)];
        for (var i = 0; i < Shape; i++)
        {
            feature[i] = shapes[at][i] - mean[i];
            feature[Shape + i] = Near(2)[i] - Near(-2)[i];
            feature[2 * Shape + i] = Near(3)[i] - Near(-1)[i] - Near(1)[i] + Near(-3)[i];
        }
        return feature;
    }

    // The bands are equally wide to the ear.
    private static int[] Edges(double height)
    {
        static double Ear(double hertz) => 2595 * Math.Log10(1 + hertz / 700);
        var step = (Ear(Highest) - Ear(Lowest)) / (Bands + 1);
        return [.. Enumerable.Range(0, Bands + 2).Select(i => 700 * (Math.Pow(10, (Ear(Lowest) + i * step) / 2595) - 1) * height)
            .Select(hertz => (int)Math.Round(Math.Min(hertz, 0.99 * Rate / 2) * Points / Rate))];
    }

    // The fast Fourier transform, in place.
    private static void Transform(Complex[] points)
    {
        for (int i = 1, j = 0; i < Points; i++)
        {
            var bit = Points >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (points[i], points[j]) = (points[j], points[i]);
        }
        for (var length = 2; length <= Points; length *= 2)
            for (var start = 0; start < Points; start += length)
                for (var i = start; i < start + length / 2; i++)
                {
                    var (even, odd) = (points[i], points[i + length / 2] * Turns[(i - start) * (Points / length)]);
                    (points[i], points[i + length / 2]) = (even + odd, even - odd);
                }
    }
}
