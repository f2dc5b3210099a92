namespace Lantern.Engine;

/// <summary>
/// Lets what stands on its node, and below, come up softly when it is first seen and fade when it goes, for the eye only: it can be touched
/// at once, and is gone at once. A stage without a window shows neither.
/// </summary>
public sealed class Entrance : Component
{
    private const float LongestStep = 1 / 30f;      // a late frame must not swallow the motion

    private float _played, _steppedAt = float.NaN;
    private bool _leaves;

    /// <summary>Its size at first, how far above its place it hangs, and how much of it is seen.</summary>
    public float Scale = 0.94f, Rise, Alpha;

    public float Length = 0.16f;

    /// <summary>Stays in its place while an entrance above it moves the rest.</summary>
    public bool Still;

    /// <summary>What of it the last painted frame holds.</summary>
    internal Span Painted;

    /// <summary>From the first to behind the last vertex, in one of the painter's paintings.</summary>
    internal record struct Span(int Painting, int First, int End);

    /// <summary>Fades it for a node that is about to be destroyed.</summary>
    public void Leave() => (_leaves, _played) = (true, 0);

    /// <summary>Goes on by the time that has passed; answers how it looks now.</summary>
    internal (float Alpha, float Scale, float Rise) Step()
    {
        if (!Node.Stage.HasWindow || (_played >= Length && !_leaves)) return (1, 1, 0);
        if (!float.IsNaN(_steppedAt)) _played += Math.Clamp(Now.Real - _steppedAt, 0, LongestStep);
        _steppedAt = Now.Real;
        var share = Math.Clamp(_played / Length, 0, 1);
        if (_leaves) return (1 - share, 1, 0);
        var missing = MathF.Pow(1 - share, 3);
        return (1 - (1 - Alpha) * missing, 1 - (1 - Scale) * missing, Rise * missing);
    }

    /// <summary>A thing on or below its node was painted.</summary>
    internal void Note(Span from, Span to)
    {
        // What hides all that was painted before begins a painting of its own.
        var began = from.Painting == to.Painting ? from.First : 0;
        Painted = to with { First = Painted.Painting == to.Painting ? Painted.First : began };
    }

    protected override void OnShown() => (_leaves, _played, _steppedAt) = (false, 0, float.NaN);

    protected override void OnHidden()
    {
        if (!_leaves) Node.Stage.Service<Painter>().KeepImage(Painted);
    }
}
