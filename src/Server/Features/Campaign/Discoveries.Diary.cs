/*
 * Draws a whole discovery at the start, as a timed diary of steps with their gains, and turns it
 * into the text sent to the client. Draw builds the steps through Step, which picks the words at
 * random. The saved gains keep the diary's money ids, so they must pass through AsOwned before
 * they reach the bag.
 */
namespace Lantern.Server;

// What happens on the way.
public sealed partial class Discoveries
{
    // The diary names money by ids of its own.
    private const int ShownGold = 999998, ShownDiamonds = 222222;
    private const int SecondsPerEvent = 900;
    private const double FightChance = 0.35, FindChance = 0.25, CoinsPerCompanion = 0.1;

    private enum Story { SetOut = 1, Fight, Find, Home, Sight }

    private Journey Draw(Player player, TableRow map, long start, int length, int members)
    {
        var helps = new[]
        {
            Tables.Row("discovery_luck", player.State<DiscoveryState>().Luck),
            TakenAlong(player) is { } artifact ? ArtifactRows[artifact.ItemId] : null
        };
        // Each fight and the homecoming pay this full sum: 100 coins with three members and no
        // help give 120.
        var coins = new Gain(ShownGold, (int)(map.Int("server_coins") * (1 + Help("addition") + CoinsPerCompanion * (members - 1))));
        var (fights, finds) = (FightChance + Help("fightChance"), FindChance + Help("treasureChance"));
        var pause = (int)(SecondsPerEvent / (1 + Help("speedChance")));

        List<DiaryStep> steps = [Step(start, Story.SetOut)];
        // Two hours without help give 8 events, from 450 to 6750 seconds after the start; the
        // margin keeps the last one clear of the homecoming.
        for (var time = start + pause / 2; time < start + length - pause / 4; time += pause)
        {
            var roll = Realm.Chance.NextDouble();
            // One roll decides: without help, below 0.35 is a fight, below 0.6 a find, and the
            // rest a sight. Help therefore takes its share from the sights.
            steps.Add(roll < fights ? Step(time, Story.Fight, coins)
                : roll < fights + finds ? Step(time, Story.Find, Any(Gain.Listed(map, "server_finds")))
                : Step(time, Story.Sight));
        }
        steps.Add(Step(start + length, Story.Home, coins));
        return new Journey(map.Id, start, length, steps);

        double Help(string column) => helps.Sum(row => row?.Number(column) ?? 0);
    }

    private DiaryStep Step(long time, Story story, params List<Gain> gains)
    {
        var line =
            Any([.. Tables.Rows("discovery_events").Where(row => row.Int("scripType") == (int)story && row.Int("server_begins") == 1)]);
        return new DiaryStep(time, line.Int("nextId") > 0 ? [line.Id, line.Int("nextId")] : [line.Id], gains);
    }

    /// <summary>
    /// The list must not be empty, or the indexing throws.
    /// </summary>
    private T Any<T>(List<T> choices) => choices[Realm.Chance.Next(choices.Count)];

    private static Gain AsOwned(Gain gain) =>
        gain with { ItemId = gain.ItemId switch { ShownGold => Currency.Gold, ShownDiamonds => Currency.Diamonds, var item => item } };

    private static TableText DiaryText(Journey journey) => new() { ["steps"] = journey.Steps.Select(StepText), ["map"] = journey.Map };

    private static TableText StepText(DiaryStep step)
    {
        var text = TableText.List(step.Gains.Select(gain => new TableText { ["itemID"] = gain.ItemId, ["count"] = gain.Count }));
        text["time"] = step.Time;
        text["dialogScriptList"] = string.Join(',', step.Lines);
        return text;
    }
}
