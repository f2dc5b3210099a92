/*
 * Reveals the runs of a sweep row by row, with a last row for the whole list. OnInit makes the
 * first row; when a row's goods have all appeared, UI_SWEEP_ICON_END calls DoGridLerp, which makes
 * the next after a pause. showNum carries the place in this chain.
 */
namespace Lantern.Game.Features.Campaign;

/// <summary>The results of a sweep, run after run. It is opened with the text of the server's reply.</summary>
public class LevelSelectSweepEnd : UIBaseView
{
    public const string ITEM_PATH = "LevelSelectSweepEnd@01";
    private const float Pause = 0.25f;
    private const int RowsInSight = 4;

    [Bound] public Scroller m_scrollView = null!;
    [Bound] public Grid m_grid = null!;

    /// <summary>How many rows have been made.</summary>
    public int showNum;
    public List<SweepRewardData> _sweepReward = [];

    private Vector3 _top;

    private static bool isLevelUp => RoleManager.Instance.GetLevel() > LevelSelectModelVo.Instance.levelBeforeSweep;

    [Op] public override void OnClose() => Node.Destroy();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SweepResultPanel;

    protected override void RegistEvent() => Listen(CampaignEvents.UI_SWEEP_ICON_END, DoGridLerp);

    protected override void OnInit()
    {
        (_sweepReward, _top) = (SweepRewardData.RunsOf(_data as string ?? ""), m_scrollView.Node.Position);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "Sweep");
        CreateSweepItems();
        CheckLevelUp();
    }

    private static void CheckLevelUp()
    {
        if (isLevelUp) ShowLevelUpPage();
    }

    private static void ShowLevelUpPage() => DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_SWEEP_LV_UP_VIEW_ADD);

    private void DoGridLerp(object? _)
    {
        // With 3 runs, showNum 3 still lets the extra row come; it raises showNum to 4, which ends
        // the chain.
        if (showNum <= _sweepReward.Count) Later(CreateSweepItems, Pause);
    }

    private void CreateSweepItems()
    {
        // Without any runs, 0 equals the count at once, so the extra row is the only one.
        if (showNum == _sweepReward.Count) GoodsLook.Make<LevelExtraSweepItem>("ExtraSweepItem@01", m_grid.Node).InitUI(_sweepReward);
        else GoodsLook.Make<LevelSweepItem>("SweepItem@01", m_grid.Node).InitUI(_sweepReward[showNum], showNum);
        showNum++;
        m_grid.LayOut();
        // The distance is measured from the starting position, so it does not add up: row 5
        // scrolls by one cell, row 6 by two.
        if (showNum > RowsInSight) m_scrollView.SpringTo(_top + Vector3.UnitY * (showNum - RowsInSight) * m_grid.Cell.Y);
    }
}
