namespace Lantern.Game.Ui;

/// <summary>
/// A long list shown with few rows: row i shows item <see cref="m_index"/> + i, and this window slides along as the player scrolls.
/// It sits on or above a scrolling panel that holds a grid.
/// </summary>
public class LoopPool : Component
{
    private const float MaxRowShare = 0.33f;        // one row is at most this share of the rows' length outside the view
    private const float SecondsBetweenRequests = 0.8f;
    private const int FollowDistance = 4;

    public enum Movement { Vertical, Horizontal }

    /// <summary>Blockupdate: the list asks for more items at its end, and keeps its place when they come.</summary>
    public enum UpdateType { Default, Blockupdate }

    /// <summary>DelayFixed: the view is measured again one physics step after a reset.</summary>
    public enum DelayType { Default, DelayFixed }

    [Bound] public Grid? m_LMgrid;
    [Bound] public Panel? m_LMpanel;
    [Bound] public Slider? m_LMscrollBar;
    [Bound] public LoopPoolBar? m_bar;

    public string ItemName = "";                    // the template of a row
    public Movement m_movement;
    public UpdateType m_UpdateType;
    public DelayType m_delayType;
    public float deltaValueScale = 1;
    public System.Collections.IList m_InfoList = new List<object>();       // the owner's list, not a copy
    public Action? m_function;                      // asks the owner for more items
    public readonly List<PoolItemBase> m_pool = [];
    public int m_index, m_poolCount, maxListCount;
    public float deltaValue = 1, PanelSize, GridSize, ApplyCD;

    private Scroller _scroller = null!;
    private Picture? _extent;                       // invisible and as long as the whole list; the scroller and its bar measure it
    private Vector3 _gridHome;

    public int indexMax => Count - m_pool.Count;
    public int m_indexMax => Math.Max(0, indexMax);
    public bool isFull => m_pool.Count > 0 && m_pool.Count >= m_poolCount;

    private int Count => m_InfoList.Count;
    private bool Across => m_movement == Movement.Horizontal;
    private Vector2 Onwards => Across ? Vector2.UnitX : -Vector2.UnitY;
    private float Scrolled => Vector2.Dot(m_LMpanel!.ClipOffset, Onwards);

    /// <summary>How far the list can be scrolled.</summary>
    private float Travel
    {
        get
        {
            var (all, window) = (_extent!.BoundsIn(m_LMpanel!.Node), m_LMpanel.Clip ?? default);
            return Math.Max(0, Across ? all.Right - window.Right : window.Bottom - all.Bottom);
        }
    }

    public void SetList(System.Collections.IList list) => m_InfoList = list;

    /// <summary>Shows changed data from the start; a Blockupdate list that is full or has been scrolled keeps its place.</summary>
    public void ReSet()
    {
        Prepare();
        var keepsPlace = m_UpdateType == UpdateType.Blockupdate && (isFull || Scrolled > 0);
        Rebuild();
        if (!keepsPlace) Reposition();
        if (m_delayType == DelayType.DelayFixed) DelayFixed.getInstance.RunFunctionForFixed(Rebuild, Node, 1);
    }

    /// <summary>Refreshes the rows where they are.</summary>
    public void UpdateUI()
    {
        if (m_poolCount == 0) SetDeltaValue();
        CreateItem();
        Updateinfo(Math.Min(m_index, m_indexMax));
        if (Count < maxListCount) ScrollTo(Math.Min(Scrolled, Travel));
        ResetMaxListCount();
    }

    /// <summary>Scrolls to an appended item, unless the player has scrolled far back.</summary>
    public void AddFinallyItem()
    {
        if (m_indexMax - m_index < FollowDistance) SetFinallyItem();
    }

    public void SetFinallyItem()
    {
        UpdateUI();
        SetProgress(1);
    }

    public void SetProgress(float p)
    {
        Prepare();
        ScrollTo(Math.Clamp(p, 0, 1) * Travel);
    }

    public void Reposition() => SetProgress(0);

    public void ResetMaxListCount() => maxListCount = Count;

    public void SetPoolCount(int n) => (m_poolCount, deltaValue) = (n, deltaValueScale * GridSize / (GridSize * n - PanelSize));

    /// <summary>Measures the view and chooses a number of rows that leaves some to spare on both sides.</summary>
    public void SetDeltaValue()
    {
        Prepare();
        (PanelSize, GridSize) = Across ? (m_LMpanel!.Width, m_LMgrid!.Cell.X) : (m_LMpanel!.Height, m_LMgrid!.Cell.Y);
        if (GridSize <= 0) throw new InvalidOperationException($"The grid of {Node.Path} needs a cell size.");
        SetPoolCount((int)(PanelSize / GridSize) + 2);
        while (deltaValue > MaxRowShare) SetPoolCount(m_poolCount + 1);
    }

    public void CreateItem()
    {
        Prepare();
        while (m_pool.Count < Math.Min(m_poolCount, Count) && ResourcesManager.Load(ItemName) is { } copy)
        {
            if (copy.Get<PoolItemBase>() is not { } row)
            {
                copy.Destroy();
                break;
            }
            row.Parent(m_LMgrid!.Node);
            m_pool.Add(row);
        }
    }

    public void DeletePoolItem()
    {
        foreach (var row in m_pool) CommonTool.Destroy(row.Node);
        m_pool.Clear();
    }

    /// <summary>Moves the rows to the item at <paramref name="index"/> and fills them.</summary>
    public void Updateinfo(int index)
    {
        Prepare();
        m_index = index;
        foreach (var (place, row) in m_pool.Index().Where(pair => pair.Item.Alive()))
        {
            row.Node.Shown = index + place < Count;
            if (row.Node.Shown) row.SetInit(m_InfoList[index + place]!);
        }
        m_LMgrid!.Node.Position = _gridHome + new Vector3(Onwards * index * GridSize, 0);
        m_LMgrid.LayOut();

        _extent!.Node.Position = _gridHome + new Vector3(Onwards * (Count - 1) * GridSize / 2, 0);
        (_extent.Width, _extent.Height) = Across ? (Count * GridSize, 1f) : (1f, Count * GridSize);
        m_bar?.UI_Update(PanelSize, GridSize, Count, m_indexMax, index);
    }

    protected override void OnMade() => Prepare();

    protected override void OnFrame()
    {
        if (Count != maxListCount) UpdateUI();
        SlideWindow();
        var atEnd = m_UpdateType == UpdateType.Blockupdate && m_pool.Count > 0 && Travel is > 0 and var way && Scrolled >= way - 1;
        if (!atEnd || (ApplyCD += Now.RealStep) < SecondsBetweenRequests) return;
        ApplyCD = 0;
        m_function?.Invoke();
    }

    // Owners fill lists on pages that have never been shown, so this cannot wait for OnMade.
    private void Prepare()
    {
        if (_extent != null) return;
        m_LMgrid ??= Node.Below<Grid>(hidden: true)[0];
        m_LMpanel ??= m_LMgrid.Node.Above<Panel>()!;
        m_LMscrollBar ??= Node.Below<Slider>(hidden: true).FirstOrDefault();
        m_LMgrid.PerLine = Across ? 0 : 1;
        _gridHome = m_LMgrid.Node.Position;
        _extent = new Node("Extent", m_LMgrid.Node.Parent).Add<Picture>();
        _scroller = m_LMpanel.Node.Need<Scroller>();
        (_scroller.MovesX, _scroller.MovesY) = (Across, !Across);
        if (m_LMscrollBar != null) _scroller.Bar = m_LMscrollBar;
    }

    private void Rebuild()
    {
        SetDeltaValue();
        UpdateUI();
    }

    private void ScrollTo(float distance)
    {
        _scroller.Halt();
        _scroller.MoveBy(Onwards * (Scrolled - distance));
        SlideWindow();
    }

    // Keeps one row before the first visible one.
    private void SlideWindow()
    {
        if (m_pool.Count == 0) return;
        var first = Math.Clamp((int)(Scrolled / GridSize) - 1, 0, m_indexMax);
        if (first != m_index) Updateinfo(first);
    }
}
