namespace Lantern.Game.BattleUi;

/// <summary>The beaten foe and what it has left behind.</summary>
public class BattleRewardBar : Component
{
    private const int CellsInView = 5, SmallCellsInView = 6, KindsOfFoeText = 10000008;
    private const float CellWidth = 92, WideCell = 102;

    [Bound] public Picture monsterHead = null!, monsterBG = null!;
    [Bound] public Label name = null!;
    [Bound] public Grid itemsTable = null!;
    [Bound] public Scroller scrollView = null!;

    /// <summary>Says that more cells lie to the right.</summary>
    [Bound] public Node arror = null!;

    public static BattleRewardBar Make(Node parent, MonsterRewardBar data)
    {
        var bar = ResourcesManager.Load("BattleRewardBar@01")!.Get<BattleRewardBar>()!;
        bar.Node.Put(parent);
        bar.Init(data);
        return bar;
    }

    [Op] public void SeeMore() => scrollView.TurnThePage();

    /// <summary>The cells come one by one, by <see cref="Add"/>.</summary>
    public void Init(MonsterRewardBar data)
    {
        FitIn(0);
        (monsterBG.Name, monsterHead.Name) = ("BG" + data.type, data.monsterIcon);
        name.Text = data.rank == "" ? this.GetText(KindsOfFoeText) : data.rank;
    }

    public void Add(ItemInfo item)
    {
        RewardCell.OfGoods(itemsTable.Node, item.id, item.num).ExplainOnTap(item.id);
        FitIn(itemsTable.Node.Children.Count);
        itemsTable.LayOut();
    }

    // Up to six cells fit, six of them a little smaller: the row is centred, and taps beside its cells pass through. A longer row begins at
    // the left and scrolls; its cells stand wider apart, so that the last one in view is cut off and shows that there are more.
    private void FitIn(int cells)
    {
        var isLong = cells > SmallCellsInView;
        itemsTable.Node.Scale = cells == SmallCellsInView ? new Vector3((float)CellsInView / SmallCellsInView) : Vector3.One;
        scrollView.Enabled = arror.Shown = isLong;
        itemsTable.Cell = itemsTable.Cell with { X = isLong ? WideCell : CellWidth };
        itemsTable.Node.Position = itemsTable.Node.Position with { X = isLong ? (cells * WideCell - CellsInView * CellWidth) / 2 : 0 };
    }
}
