using Lantern.Robots;

namespace Lantern.Game.Tests;

/// <summary>A clock for the server that keeps the game's time, however fast a test plays.</summary>
public sealed class GameClock : GivenClock
{
    private static readonly DateTimeOffset Start = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);

    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => Start + Ahead + TimeSpan.FromSeconds(Now.Real);
}
