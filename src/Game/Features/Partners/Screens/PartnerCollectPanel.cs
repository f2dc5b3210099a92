namespace Lantern.Game.Features.Partners;

/// <summary>The album of all partners in three groups; those that the player has met are in colour.</summary>
public class PartnerCollectPanel : UIBaseView
{
    private const int ProgressText = 11000101, RulesText = 11521415, FirstEpicQuality = 2002, FirstMythQuality = 2008;
    private const float HeadingRoom = 46;

    [Bound] public Grid mythGrid = null!, epicGrid = null!, ordinaryGrid = null!;
    [Bound] public Scroller uiScrollView = null!;
    [Bound] public Slider progressBar = null!;
    [Bound] public Label progressLabel = null!;

    private readonly List<int> _idList = [];

    public PartnerCollectPanel() => m_UIBaseType = UIBaseType.PartnerCollectPanel;

    private static PartnerBagVo Roster => PartnerBagVo.Instance;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerCollectPanel);
    [Op] public void OnClickFilter() => UIManager.Instance.OpenPanel(UIConfig.PartnerCollectFilterPanel);
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);

    protected override void RegistEvent() => Listen(PartnersEvents.CC_FILTER_CHANGED, _ => RefreshPanel());

    protected override void OnInit()
    {
        Roster.ClearFilter(false);
        RefreshPanel();
    }

    private static bool IsShown(MonsterDBNode row) => row.isCollectShow == 1
        && (Roster.CurRace == 0 || row.race == Roster.CurRace) && (Roster.CurVocation == 0 || row.vocationType == Roster.CurVocation);

    private Grid GridOf(MonsterDBNode row) =>
        row.maxQuality >= FirstMythQuality ? mythGrid : row.maxQuality >= FirstEpicQuality ? epicGrid : ordinaryGrid;

    private void RefreshPanel()
    {
        var showList = ConfigManager.Instance.GetAllMonsterDBNode()!.Where(IsShown).OrderBy(row => (row.race, row.id)).ToList();
        var met = showList.Count(row => Roster.GetPartnerCoolectInfo(row.id).IsValid);
        progressBar.Value = showList.Count == 0 ? 0 : (float)met / showList.Count;
        progressLabel.Text = $"{this.GetText(ProgressText)}{DisplayLanguage.Pick("：", ": ")}{met}/{showList.Count}";

        _idList.Clear();
        var top = 0f;
        foreach (var grid in (Grid[])[mythGrid, epicGrid, ordinaryGrid])
        {
            var (group, members) = (grid.Node.Parent!, showList.FindAll(row => GridOf(row) == grid));
            (group.Shown, group.Position) = (members.Count > 0, new Vector3(0, top, 0));
            foreach (var old in grid.Node.Children) old.Destroy();
            foreach (var row in members)
                MakeSoon(() => GoodsLook.Make<PartnerCollectPanelItem>(UIConfig.PartnerCollectItem, grid.Node).Init(_idList, row.id));
            _idList.AddRange(members.Select(row => row.id));
            MakeSoon(grid.LayOut);
            if (group.Shown) top -= HeadingRoom + grid.Cell.Y * MathF.Ceiling((float)members.Count / grid.PerLine);
        }
        uiScrollView.ToStart();
    }
}
