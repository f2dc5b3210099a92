namespace Lantern.Game.Tests;

public static partial class Advice
{
    private static readonly Dictionary<int, Func<string?>> EarlierLands = new()
    {
        [20005] = NoThirdAttack,
    };
}
