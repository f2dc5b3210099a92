namespace Lantern.Game.BattleUi;

/// <summary>The beaten foe and what it has left behind.</summary>
public class BattleRewardBar : Component
{
    private const int CellsInView = 5, SmallCellsInView = 6, WidestLine = 7, KindsOfFoeText = 10000008;
    private const float ScaleOfTwoLines = 0.74f, UpperLine = 32;

    [Bound] public Picture monsterHead = null!, monsterBG = null!;
    [Bound] public Label name = null!;
    [Bound] public Grid itemsTable = null!;

    private bool _hasNames;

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
        FitIn(data.items.Count);
        (monsterBG.Name, monsterHead.Name) = ("BG" + data.type, data.monsterIcon);
        name.Text = data.rank == "" ? this.GetText(KindsOfFoeText) : data.rank;
    }

    public void Add(ItemInfo item)
    {
        var cell = RewardCell.OfGoods(itemsTable.Node, item.id, item.num);
        cell.ExplainOnTap(item.id);
        cell.m_name.Node.Shown = _hasNames;
        cell.KeepNameWithin(itemsTable.Cell.X);
        itemsTable.LayOut();
    }

    // Up to six cells stand in one line, six of them a little smaller. More stand in two lines without names; a tap tells the name.
    private void FitIn(int cells)
    {
        _hasNames = cells <= SmallCellsInView;
        if (cells == SmallCellsInView) itemsTable.Node.Scale = new Vector3((float)CellsInView / SmallCellsInView);
        if (_hasNames) return;
        LevelDrops.MakeTwoLines(itemsTable, cells, ScaleOfTwoLines * MathF.Min(1, WidestLine / ((cells + 1) / 2f)));
        itemsTable.Node.Position = itemsTable.Node.Position with { Y = UpperLine };
    }
}
