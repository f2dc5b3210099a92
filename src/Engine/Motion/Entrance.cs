namespace Lantern.Engine;

/// <summary>
/// Lets its node, and those below it, fade in when they are first seen and out when they go. That changes only the picture: they can be
/// touched at once, and are gone at once. A stage without a window shows neither.
/// </summary>
public sealed class Entrance : Component
{
    private const float LongestStep = 1 / 30f;      // a late frame must not swallow the motion

    private float _played, _steppedAt = float.NaN;
    private bool _leaves;

    /// <summary>At the beginning: its size as a share of the full one, how far above its place it is, and its alpha.</summary>
    public float Scale = 0.94f, Rise, Alpha;

    public float Length = 0.16f;

    /// <summary>Stays in its place while an entrance above it moves the rest.</summary>
    public bool Still;

    /// <summary>Where its vertices are in the last painted frame.</summary>
    internal Span Painted;

    /// <summary>A range of vertices in one of the painter's paintings; End lies behind the last.</summary>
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
        // What covers the whole view begins a new painting.
        var began = from.Painting == to.Painting ? from.First : 0;
        Painted = to with { First = Painted.Painting == to.Painting ? Painted.First : began };
    }

    protected override void OnShown() => (_leaves, _played, _steppedAt) = (false, 0, float.NaN);

    protected override void OnHidden()
    {
        if (!_leaves) Node.Stage.Service<Painter>().KeepImage(Painted);
    }
}
