namespace Lantern.Game.Items;

/// <summary>The frames of units' cards, in "common_Common".</summary>
public static class BattleQueueItemframe
{
    private static readonly string[] StrColor = ["", "BQitem0", "BQitem1", "BQitem2", "BQitem3", "BQitem4"];

    public static string Of(int quality) => StrColor.ElementAtOrDefault(quality) ?? "";
}
