using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>The pace of the game: weeks of evenings of one player, as a table.</summary>
internal static class MonthRun
{
    private const int LastLevel = 8008;

    /// <param name="who">"average", "two" (the same on two drums), "curious" (who visits each dot in the city first), "bad" or
    /// "saturday".</param>
    /// <param name="evenings">How many to live.</param>
    /// <param name="folder">Keeps each evening's data and a list of fights: ./play --data FOLDER/8 goes on after the eighth.</param>
    public static bool Live(string who, int evenings, string? folder)
    {
        if (folder != null) Directory.CreateDirectory(folder);
        using var month =
            new Month(Month.Players[who]) { Diary = folder == null ? null
                : line => File.AppendAllText(Path.Combine(folder, "fights"), line + "\n") };
        Console.WriteLine("""
            |Evening|Min.|New levels|Stands at|Lost|Harder · older · swept|Seconds of a harder fight|Level: his / next foes'|Power|Coins|Gems|Peaches|Cards · partners|Daily tasks|New doors|
            |-|-|-|-|-|-|-|-|-|-|-|-|-|-|-|
            """);
        var (lived, bag) = (new List<Month.Evening>(), "");
        while (lived.Count < evenings)
        {
            var evening = month.Live();
            lived.Add(evening);
            Console.WriteLine(Row(evening));
            bag = string.Join(", ", month.Piles().Where(pile => pile.Count >= 10).Select(pile => $"{pile.Name} {pile.Count}"));
            if (folder != null) month.Keep(Path.Combine(folder, $"{evening.Number}"));
        }
        Console.WriteLine($"In the bag: {bag}");
        Console.WriteLine("""

            |Evening|Power gained by what was spent|Dots in the city|After a visit to each|
            |-|-|-|-|
            """);
        foreach (var evening in lived)
            Console.WriteLine($"|{evening.Number}|"
                + $"{string.Join(", ", evening.Growth.Select(place => $"{place.Key} {place.Value - 1:0.0%}"))}|"
                + $"{Named(evening.Dots)}|{Named(evening.DotsLeft)}|");
        var end = lived.Find(evening => evening.Newest == LastLevel)?.Number;
        return Benchmarks.Report(
            end is { } number ? $"the story ended on evening {number}" : $"the story stands at {Name(lived[^1].Newest)}", end != null);
    }

    private static string Row(Month.Evening one) =>
        $"|{one.Number}|{one.Minutes:0}|{one.NewLevels}|{Name(one.Newest)}|{one.Lost}|{one.Harder.Count} · {one.Older} · {one.Swept}|"
        + $"{(one.Harder.Count == 0 ? "" : $"{one.Harder.Min():0} to {one.Harder.Max():0}")}|"
        + $"{one.Level} / {(one.Foes == 0 ? "–" : one.Foes)}|{one.Power:N0}|{one.Coins:N0}|{one.Gems:N0}|"
        + $"{one.PeachesBefore} → {one.PeachesAfter}|{one.Cards} · {one.Partners}|{one.DailyTasks}|{string.Join(", ", one.Doors)}|";

    private static string Named(List<string> doors) => $"{doors.Count}: {string.Join(", ", doors)}";

    private static string Name(int level) => $"{level / 1000}-{level % 1000}";
}
