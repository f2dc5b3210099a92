namespace Lantern.Server;

/// <summary>
/// Lets something happen once in so many seconds. What a bad connection held back for a moment may still come, all at once.
/// </summary>
internal sealed class Pace
{
    private const double Late = 2;

    private double _next;

    public bool TryTake(double now, double seconds)
    {
        if (now < _next - Late) return false;
        _next = Math.Max(_next, now) + seconds;
        return true;
    }
}
