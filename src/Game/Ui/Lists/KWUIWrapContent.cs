namespace Lantern.Game.Ui;

/// <summary>Makes its children the rows of a long list: a row that has left the view jumps to the other end and is filled anew.</summary>
public class KWUIWrapContent : Component
{
    public int itemSize = 100;                      // from one row to the next
    public int minIndex, maxIndex;                  // the real indices that rows may take; equal: no limit

    /// <summary>Fills a row: its node, its place among the rows, the index of the data it stands for.</summary>
    public Action<Node, int, int>? onInitializeItem;

    private List<Node> mChildren = [];
    private Panel? mPanel;
    private Scroller? mScroll;
    private Vector2? mPanelOffset;
    private bool _isFilled;

    private bool mHorizontal => mScroll is { MovesX: true };
    private Vector3 Onwards => mHorizontal ? Vector3.UnitX : -Vector3.UnitY;

    public int GetRealIndex(Node row) => IndexAt(row.Position);

    public void SortBasedOnScrollMovement() => Collect(row => Vector3.Dot(row.Position, Onwards), Comparer<float>.Default);

    public void SortAlphabetically() => Collect(row => row.Name, StringComparer.Ordinal);

    /// <summary>Starts over for a new range of indices, with the view back at its start.</summary>
    public void ReSetItems(int minIndex, int maxIndex)
    {
        (this.minIndex, this.maxIndex) = (minIndex, Math.Max(minIndex, maxIndex));
        SortBasedOnScrollMovement();
        if (mScroll == null) return;

        _isFilled = true;
        mPanelOffset ??= mPanel!.ClipOffset;
        mPanel!.ClipMoved = null;
        mScroll.Halt();
        mScroll.MoveBy(mPanel.ClipOffset - mPanelOffset.Value);
        mPanel.ClipMoved = WrapContent;
        foreach (var (wrapIndex, row) in mChildren.Index()) UpdateItem(row, wrapIndex);
        WrapContent();
    }

    public void WrapContent()
    {
        if (mPanel == null || itemSize <= 0) return;
        float span = itemSize * mChildren.Count;
        var centre = Node.FromWorld((mPanel.Corners[0] + mPanel.Corners[2]) / 2);
        foreach (var (wrapIndex, row) in mChildren.Index())
        {
            // Several laps when the view has jumped far.
            var laps = MathF.Ceiling(MathF.Abs(Ahead(row)) / span - 0.5001f);
            var place = row.Position - Onwards * span * MathF.CopySign(laps, Ahead(row));
            if (!(laps > 0) || (minIndex != maxIndex && (IndexAt(place) < minIndex || IndexAt(place) > maxIndex))) continue;
            row.Position = place;
            UpdateItem(row, wrapIndex);
        }

        float Ahead(Node row) => Vector3.Dot(row.Position - centre, Onwards);
    }

    protected virtual void UpdateItem(Node row, int wrapIndex)
    {
        onInitializeItem?.Invoke(row, wrapIndex, GetRealIndex(row));
        row.Name = GetRealIndex(row).ToString();
    }

    protected override void OnFirst()
    {
        if (!_isFilled) ReSetItems(minIndex, maxIndex);         // the page may have filled it earlier
    }

    private int IndexAt(Vector3 place) => (int)MathF.Round(Vector3.Dot(place, Onwards) / itemSize);

    private void Collect<T>(Func<Node, T> order, IComparer<T> comparer)
    {
        mPanel = Node.Above<Panel>();
        mScroll = mPanel?.Node.Get<Scroller>() is { } scroller && scroller.MovesX != scroller.MovesY ? scroller : null;
        if (mScroll == null) return;
        mChildren = [.. Node.Children.OrderBy(order, comparer)];
        foreach (var (i, row) in mChildren.Index()) row.Position = Onwards * i * itemSize;
    }
}
