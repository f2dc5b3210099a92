using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

public static partial class Advice
{
    // Buffs of props: behind a curtain, struck by a picky stone.
    private const int Curtained = 901501, Open = 906002;

    private static readonly Dictionary<int, Func<string?>> LaterLands = new()
    {
        [20401] = () => FoesHold(Curtained) ? Pad.Break : null,
        [30401] = CalledWeather,
        [20402] = () => FoesHold(Open) ? null : Pad.Defend,
        [30402] = () => Lamps >= 4 ? Rest : null,
        [20406] = Drummer.Read,
        [40408] = Drummer.Read,
        [20501] = CalledWeather,
        [30503] = () => Drummer.MustDodge ? Pad.Dodge : null,
        [30508] = Drummer.Read,
        [20605] = () => Lamps >= 4 ? Rest : null,
        [20608] = TheOpposite,
        [40608] = () => Lamps >= 6 ? Rest : null,
        [30706] = TheOpposite,
        [20708] = Drummer.Read,
    };

    private static int Lamps =>
        Engine.Stage.Current.Root.Below<WeatherPowerPointController>().Select(lamps => lamps.Count).DefaultIfEmpty(0).Max();

    private static bool FoesHold(int buff) =>
        BattlePlayThrough.Fight.enemys.Exists(foe => !foe.isDead() && foe.foeControl?.foeData?.hasBuff(buff) == true);

    private static string? CalledWeather() => WeatherOnClick.FirstOnStage() != null ? Pad.Weather : null;

    private static string? TheOpposite() =>
        Drummer.Read() switch { Pad.Attack => Pad.Defend, Pad.Defend => Pad.Attack, _ => null };
}
