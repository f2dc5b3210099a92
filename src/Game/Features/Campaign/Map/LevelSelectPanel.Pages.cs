namespace Lantern.Game.Features.Campaign;

// The strip of lands. A land is made when it first comes into sight, and only those in sight are shown.
public partial class LevelSelectPanel
{
    private const float PageWidth = Stage.Width, SlideSeconds = 0.35f, TurningDrag = 120, EndResistance = 0.15f;

    [Bound] public Node m_strip = null!;
    public bool isDraging;

    private readonly Dictionary<int, LevelChapterItem> _lands = [];
    private float _dragged;

    [Op] public void onClickLeftButton() => TurnPage(-1);

    [Op] public void onClickRightButton() => TurnPage(1);

    [Op]
    public void OnDragStart()
    {
        m_strip.StopTweens();
        (isDraging, _dragged) = (true, 0);
    }

    [Op]
    public void OnDrag(Vector2 way)
    {
        _dragged += way.X;
        var neighbour = Campaign.curPage - Math.Sign(_dragged);
        if (IsPage(neighbour)) ShowLand(neighbour);
        m_strip.Position = PlaceOfStrip + Vector3.UnitX * _dragged * (IsPage(neighbour) ? 1 : EndResistance);
    }

    [Op]
    public void OnDragEnd()
    {
        isDraging = false;
        if (Math.Abs(_dragged) >= TurningDrag) TurnPage(-Math.Sign(_dragged));
        SetScrollViewPosition2();
    }

    private static Vector3 PlaceOfStrip => new(-Campaign.curPage * PageWidth, 0, 0);

    private static bool IsPage(int page) => page >= 0 && page < Campaign.ChapterCount;

    private void TurnPage(int step)
    {
        if (isDraging || !IsPage(Campaign.curPage + step)) return;
        var kind = Campaign.curLevelType == LevelSelectModelVo.LevelType.Player
            ? LevelSelectModelVo.LevelType.Normal : Campaign.curLevelType;
        GoToTarget(kind, Campaign.curPage + step);
        if (step > 0) MyDebug.Log("右翻页" + Campaign.curPage);
    }

    private void SetScrollViewPosition2(bool atOnce = false)
    {
        ShowLand(Campaign.curPage);
        m_strip.StopTweens();
        if (atOnce || Math.Abs(m_strip.Position.X - PlaceOfStrip.X) > 2 * PageWidth - 1) Rest(null);
        else m_strip.MoveTo(PlaceOfStrip, SlideSeconds, Ease.OutCubic).Done.Add(Rest);

        void Rest(Tween? _)
        {
            m_strip.Position = PlaceOfStrip;
            // The neighbours are drawn ahead, or they would slide in as empty sheets.
            foreach (var page in new[] { Campaign.curPage - 1, Campaign.curPage + 1 }.Where(IsPage)) ShowLand(page);
            foreach (var (page, land) in _lands) land.Node.Shown = page == Campaign.curPage;
        }
    }

    private void ShowLand(int page)
    {
        if (!_lands.TryGetValue(page, out var land))
        {
            _lands[page] = land = GoodsLook.Make<LevelChapterItem>($"LevelChapterItem_{page + 1}@01", m_strip);
            (land.Node.Position, land.Node.Place) = (new Vector3(page * PageWidth, 0, 0), 0);
            land.SetDate(ConfigManager.Instance.GetChapterDBNode(page + 1)!);
            land.ShowRoad(Campaign.curLevelType);
        }
        land.Node.Shown = true;
    }
}
