namespace Lantern.Game.BattleUi;

/// <summary>The beaten foe and what it has left behind.</summary>
public class BattleRewardBar : Component
{
    private const int CellsInView = 5, KindsOfFoeText = 10000008;
    private const float SmallestCells = 0.7f, RoomForNames = 0.1f;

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

    // More cells are smaller. A row that fits is centred and lets taps beside its cells through; a longer one begins at the left and scrolls.
    private void FitIn(int cells)
    {
        var size = cells <= CellsInView ? 1 : Math.Max((CellsInView - RoomForNames) / cells, SmallestCells);
        var beyond = Math.Max(cells * size - CellsInView, 0);
        scrollView.Enabled = arror.Shown = beyond > 0;
        itemsTable.Node.Scale = new Vector3(size, size, 1);
        itemsTable.Node.Position = itemsTable.Node.Position with { X = beyond * itemsTable.Cell.X / 2 };
    }
}
