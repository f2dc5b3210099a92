namespace Lantern.Robots;

/// <summary>The base of clocks for a server under test. Unless they say otherwise, time passes as their date moves on.</summary>
public abstract class GivenClock : TimeProvider
{
    public override long TimestampFrequency => 1000;
    public override long GetTimestamp() => GetUtcNow().ToUnixTimeMilliseconds();
}
