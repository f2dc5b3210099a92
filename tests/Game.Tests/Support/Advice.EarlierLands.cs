using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

public static partial class Advice
{
    private static readonly Dictionary<int, Func<string?>> EarlierLands = new()
    {
        [2002] = () => Engine.Stage.Current.Root.Below<AirWallObj>().Count > 0 ? Pad.Break : null,
        [20005] = NeverTwice,
        [30008] = BreakThenTwoAttacks,
        [30105] = NeverTwice,
        [30208] = BreakThenTwoAttacks,
    };
}
