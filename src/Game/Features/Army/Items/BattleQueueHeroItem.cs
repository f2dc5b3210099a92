namespace Lantern.Game.Features.Army;

/// <summary>The player's figure or a partner. Held for a second, the card leads to the dressing room.</summary>
public class BattleQueueHeroItem : BattleQueueItemBase
{
    /// <summary>The card of a list, that of a place in a line-up, and the figure on the formation's stage.</summary>
    public const string ITEM_PATH_1 = "BattleQueueHeroItem@1", ITEM_PATH_2 = "BattleQueueHeroItem@2", FIGURE_PATH = "BattleQueueHeroItem@3";

    protected override float HoldSeconds => 1;
}
