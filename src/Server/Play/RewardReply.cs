namespace Lantern.Server;

/// <summary>The parts that answers to claims and purchases have in common.</summary>
internal static class RewardReply
{
    public static TableText Refused => new() { ["retCode"] = 1 };

    /// <summary>Hands out the goods in a row's column "reward" and lists them.</summary>
    public static TableText Pay(Player player, TableRow row)
    {
        var gains = Gain.Listed(row, "reward", ',', '|');
        player.Bag.Add(gains);
        return new TableText { ["reward"] = Listed(gains), ["retCode"] = 0 };
    }

    public static TableText Listed(IEnumerable<Gain> gains) =>
        TableText.List(gains.Select(gain => new TableText { ["ID"] = gain.ItemId, ["count"] = gain.Count }));
}
