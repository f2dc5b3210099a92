/*
 * Turns the text of a sweep's reply into one object per run. RunsOf looks two tables deep, joins
 * the runs of all inner tables into one list and passes over values that are not tables.
 */
using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Features.Campaign;

/// <summary>What one run of a sweep has brought.</summary>
public class SweepRewardData(ServerTable entry)
{
    public readonly int coin = LevelChapterInfo.Number(entry.GetValueOrDefault("coin"));
    public readonly int exp = LevelChapterInfo.Number(entry.GetValueOrDefault("exp"));
    public readonly List<ItemInfo> commonRewards = Items(entry.GetValueOrDefault("common"));
    public readonly List<ItemInfo> extraRewards = Items(entry.GetValueOrDefault("extra"));

    /// <summary>The runs in the text of a sweep's reply.</summary>
    public static List<SweepRewardData> RunsOf(string text) =>
        [.. CSerialize.Decode(text).Values.OfType<ServerTable>().SelectMany(runs => runs.Values.OfType<ServerTable>())
            .Select(run => new SweepRewardData(run))];

    /// <summary>
    /// Keys are item ids and values their counts. A missing table gives an empty list, and pairs
    /// whose value is not text are dropped.
    /// </summary>
    private static List<ItemInfo> Items(object? counts) => [.. (counts as ServerTable ?? []).Where(item => item.Value is string)
        .Select(item => new ItemInfo(LevelChapterInfo.Number(item.Key), LevelChapterInfo.Number(item.Value)))];
}
