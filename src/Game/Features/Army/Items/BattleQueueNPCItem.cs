namespace Lantern.Game.Features.Army;

/// <summary>A soldier with its stars. Held for three seconds, the card leads to the soldiers' screen.</summary>
public class BattleQueueNPCItem : BattleQueueItemBase
{
    /// <summary>The card of a list, that of a place in a line-up, and the figure on the formation's stage.</summary>
    public const string ITEM_PATH_1 = "BattleQueueNPCItem@1", ITEM_PATH_2 = "BattleQueueNPCItem@2", FIGURE_PATH = "BattleQueueNPCItem@3";

    [Bound] public Grid? m_starList;

    protected BattleQueueNPCVO? m_QueueNPCVO => m_BQBaseVO as BattleQueueNPCVO;

    protected override float HoldSeconds => 3;

    /// <summary>Shows as many of a row's stars as the unit has.</summary>
    public static void ShowStars(Grid row, BattleQueueBaseVO? unit)
    {
        row.Node.Children.ShowFirst((unit as BattleQueueNPCVO)?.star);
        row.LayOut();
    }

    protected override void SetStarLevel()
    {
        if (m_starList != null) ShowStars(m_starList, m_QueueNPCVO);
    }
}
