using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

public static partial class Advice
{
    // The buff of foes whom the drum stone has dazed.
    private const int Open = 906002;

    private static readonly Dictionary<int, Func<string?>> LaterLands = new()
    {
        [30401] = TheOpposite,
        [20402] = () => FoesHold(Open) ? null : Pad.Defend,
        [20605] = () => Lamps >= 4 ? Rest : null,
        [20608] = TheOpposite,
        [40608] = () => Lamps >= 4 ? Rest : null,
        [30706] = TheOpposite,
    };

    private static int Lamps => Engine.Stage.Current.Root.Below<WeatherPowerPointController>()
        .Where(counter => counter.Node.Name.StartsWith("EightDrum")).Select(counter => counter.Count).FirstOrDefault();

    private static bool FoesHold(int buff) =>
        BattlePlayThrough.Fight.enemys.Exists(foe => !foe.isDead() && foe.foeControl?.foeData?.hasBuff(buff) == true);

    private static string? TheOpposite() =>
        Drummer.Read() switch { Pad.Attack => Pad.Defend, Pad.Defend => Pad.Attack, _ => null };
}
