namespace Lantern.Game.Features.Economy;

/// <summary>One talent on its page, with the arrows to those that follow it.</summary>
public class GiftItem : Component
{
    private const int Across = 160, Up = 130;

    [Bound] public Picture icon = null!, m_seat = null!;
    [Bound] public Label lv = null!, m_name = null!;
    [Bound] public Node m_lock = null!, light2 = null!, m_chosen = null!;
    [Bound] public List<Picture> arrow1 = [];

    public TalentTable? m_table;

    public void Init(TalentTable table, bool isChosen)
    {
        var row = (m_table = table).Row;
        if (ColumnText.Ints(row.listPos, "|") is [var x, var y]) Node.Position = new Vector3((x - 1) * Across, (y - 2) * Up, 0);
        (Node.Name, lv.Text, m_name.Text) = ("GiftItem_" + row.pos, table.Lv, row.name);
        (icon.Name, icon.Gray, m_seat.Gray) = (row.iconId, table.IsUnLock, table.IsUnLock);
        (m_lock.Shown, light2.Shown, m_chosen.Shown) = (table.IsUnLock, table.IsUpgrade, isChosen);
        var arrows = ColumnText.Ints(row.line, "|");
        foreach (var (index, arrow) in arrow1.Index()) (arrow.Node.Shown, arrow.Gray) = (arrows.Contains(index), table.IsUnLock);
    }

    [Op] public void OnClick() => DispatchMethod.dispatchEvent(EconomyEvents.GIFTPANELCLICKITEM, m_table?.Key);
}
