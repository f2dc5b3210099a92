namespace Lantern.Game.BattleUi;

/// <summary>The beaten foe and what it has left behind.</summary>
public class BattleRewardBar : Component
{
    private const int CellsInView = 6;

    [Bound] public Picture monsterHead = null!, monsterBG = null!;
    [Bound] public Label name = null!;
    [Bound] public Grid itemsTable = null!;

    public void Init(LevelDBNode level)
    {
        monsterBG.Name = "BG" + level.levelType;
        monsterHead.Name = $"{EntityManager.getInstance().getFoeDBNodeByItemId(level.triggerMonsterId)?.IconID}";
        LevelTexts.ShowTitle(name, level);
    }

    /// <summary>Cells shrink when there are more than fit.</summary>
    public void Add(ItemInfo item)
    {
        RewardCell.OfGoods(itemsTable.Node, item.id, item.num);
        itemsTable.Node.Scale = new Vector3(Math.Min(1, (float)CellsInView / itemsTable.Node.Children.Count));
        itemsTable.LayOut();
    }
}
