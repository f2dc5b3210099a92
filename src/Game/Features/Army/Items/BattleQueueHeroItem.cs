namespace Lantern.Game.Features.Army;

/// <summary>The player's figure or a partner. Held for a second, the card leads to the dressing room.</summary>
public class BattleQueueHeroItem : BattleQueueItemBase
{
    /// <summary>The card of a list, and that of a place in the line-up.</summary>
    public const string ITEM_PATH_1 = "BattleQueueHeroItem@1", ITEM_PATH_2 = "BattleQueueHeroItem@2";

    protected override int HoldCalls => 3;
}
