namespace Lantern.Game.Items;

/// <summary>A long list of cells, so many to a row, of which only the rows in view exist.</summary>
public sealed class CellRows<TCell, TEntry> where TCell : Component
{
    private readonly KWUIWrapContent _wrap;
    private readonly Scroller _scroller;
    private readonly Picture _extent;
    private readonly Action<TCell, TEntry> _show;
    private readonly Func<Node, TCell> _make;
    private readonly Dictionary<Node, TCell[]> _rows = [];

    // The rows that are still to be shown anew, with the places they have come to.
    private readonly Dictionary<Node, int> _due = [];
    private readonly int _perRow;
    private readonly float _top;
    private IReadOnlyList<TEntry> _entries = [];

    public CellRows(KWUIWrapContent wrap, List<Grid> rows, int perRow, Func<Node, TCell> make, Action<TCell, TEntry> show)
    {
        (_wrap, _perRow, _make, _show) = (wrap, perRow, make, show);
        _scroller = wrap.Node.Above<Scroller>()!;
        _top = _scroller.Node.Position.Y;
        foreach (var row in rows) _rows[row.Node] = [];
        wrap.onInitializeItem = OnInitializeItem;

        // An empty picture as tall as all rows, so that the scroller and its bar span those that do not exist too.
        _extent = new Node("extent", _scroller.Node).Add<Picture>();
        (_extent.Pivot, _extent.Width) = (Pivot.Top, 1);
        _extent.Node.Position = wrap.Node.Position + new Vector3(0, wrap.itemSize / 2f, 0);
    }

    public IEnumerable<TCell> Cells => _rows.Values.SelectMany(cells => cells);

    /// <summary>Shows other entries: from the top, or with <paramref name="stay"/> where the player has scrolled to.</summary>
    public void Show(IReadOnlyList<TEntry> entries, bool stay = false)
    {
        var scrolled = stay ? _scroller.Node.Position.Y - _top : 0;
        var rowCount = (entries.Count + _perRow - 1) / _perRow;
        var height = Math.Max(rowCount, 1) * _wrap.itemSize;
        if (height < _extent.Height) scrolled = Math.Min(scrolled, height - _scroller.Node.Get<Panel>()!.Height);
        (_entries, _extent.Height) = (entries, height);
        _wrap.ReSetItems(0, Math.Max(rowCount, _rows.Count) - 1);
        if (scrolled > 0) _scroller.MoveBy(new Vector2(0, scrolled));
    }

    /// <summary>Glides until the row of an entry is in the middle of the view, as near as the ends of the list let it.</summary>
    public void Centre(TEntry entry)
    {
        var index = _entries.ToList().IndexOf(entry);
        if (index < 0) return;
        var view = _scroller.Node.Get<Panel>()!.Height;
        var scrolled = Math.Clamp((index / _perRow + 0.5f) * _wrap.itemSize - view / 2, 0, Math.Max(_extent.Height - view, 0));
        _scroller.SpringTo(_scroller.Node.Position with { Y = _top + scrolled });
    }

    private void OnInitializeItem(Node row, int wrapIndex, int realIndex)
    {
        _due[row] = realIndex;
        _wrap.MakeSoon(() =>
        {
            if (_due.Remove(row, out var place)) ShowRow(row, place);
        });
    }

    private void ShowRow(Node row, int realIndex)
    {
        if (_rows[row].Length == 0)
        {
            _rows[row] = [.. Enumerable.Range(0, _perRow).Select(_ => _make(row))];
            row.Get<Grid>()!.LayOut();
        }
        foreach (var (column, cell) in _rows[row].Index())
        {
            var index = realIndex * _perRow + column;
            cell.Node.Shown = index >= 0 && index < _entries.Count;
            if (cell.Node.Shown) _show(cell, _entries[index]);
        }
    }
}
