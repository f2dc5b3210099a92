namespace Lantern.Game.Tests;

public static partial class Advice
{
    private static readonly Dictionary<int, Func<string?>> LaterLands = [];
}
