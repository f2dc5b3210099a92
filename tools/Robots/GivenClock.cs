namespace Lantern.Robots;

/// <summary>The base of clocks for a server under test. Unless a clock says otherwise, its time stamps follow its date.</summary>
public abstract class GivenClock : TimeProvider
{
    public override long TimestampFrequency => 1000;
    public override long GetTimestamp() => GetUtcNow().ToUnixTimeMilliseconds();
}
