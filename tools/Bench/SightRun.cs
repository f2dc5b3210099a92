using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Tells for how many of 60 seconds full fights hide faces, life bars and signs, and what hides them.</summary>
internal static class SightRun
{
    /// <param name="speed">1 to 3.</param>
    /// <param name="levels">Their ids.</param>
    public static bool Tell(int speed, IEnumerable<string> levels)
    {
        foreach (var level in levels)
        {
            using var fight = new FullFightInSight();
            fight.Watch(int.Parse(level), speed, seconds: 60);
            Console.WriteLine($"{level} at x{speed}, {BattlePlayThrough.Fight.mys.Count} against {BattlePlayThrough.Fight.enemys.Count}");
            foreach (var line in fight.Sight.Tell()) Console.WriteLine("  " + line);
        }
        return true;
    }
}
