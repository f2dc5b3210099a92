namespace Lantern.Game.Features.Army;

/// <summary>The frames of units' cards, in "common_Common".</summary>
public static class BattleQueueItemframe
{
    public static string Of(int quality) => $"BQitem{quality - 1}";
}
