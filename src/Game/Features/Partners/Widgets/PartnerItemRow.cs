namespace Lantern.Game.Features.Partners;

/// <summary>A scrolling list of partners, six to a row. Its screen is sent "OnClickPartnerItem" with the one that is tapped.</summary>
public class PartnerItemRow : Component
{
    public const int RowItemCount = 6;

    [Bound] public KWUIWrapContent wrapContent = null!;
    [Bound] public List<Grid> rows = [];
    [Bound] public Node nodeEmpty = null!;

    private CellRows<PartnerItem, PartnerInfo>? _cells;

    /// <summary>Sets the marks of a cell that has been given its partner.</summary>
    public Action<PartnerItem>? Mark { get; set; }

    public List<PartnerInfo> Partners { get; private set; } = [];

    /// <summary>Shows other partners: from the top, or with <paramref name="stay"/> where the player has scrolled to.</summary>
    public void Show(List<PartnerInfo> partners, bool stay = false)
    {
        (Partners, nodeEmpty.Shown) = (partners, partners.Count == 0);
        _cells ??= new(wrapContent, rows, RowItemCount, row => PartnerItem.Create(row, Node.Above<UIBaseView>()!.Node), ShowCell);
        _cells.Show(partners, stay);
    }

    public void RefreshMarks()
    {
        foreach (var cell in _cells?.Cells.Where(cell => cell.Node.Shown) ?? []) Mark?.Invoke(cell);
    }

    private void ShowCell(PartnerItem cell, PartnerInfo partner)
    {
        cell.Init(partner);
        Mark?.Invoke(cell);
    }
}
