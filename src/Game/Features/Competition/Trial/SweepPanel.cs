namespace Lantern.Game.Features.Competition;

/// <summary>What sweeping a passed floor brings and costs. Its data is the floor.</summary>
public class SweepPanel : UIBaseView
{
    public const string Template = "SweepPanel@01";
    public const int BestScoreText = 11522001, BandText = 11522004;

    private const int StaminaText = 11522002, CostText = 11522003, NoStaminaText = 11522023;

    [Bound] public Grid rewards = null!;
    [Bound] public Label best = null!, cost = null!, power = null!;

    private TrialLevelInfo curTrial = null!;

    /// <summary>Asks how often to sweep, if the stamina pays for one sweep.</summary>
    public static void AskTimes(TrialLevelInfo level)
    {
        if (level.Sweeps < 1) level.CreateTipsText(NoStaminaText);
        else UIManager.Instance.OpenPanel(SweepTimesPanel.Template, level);
    }

    public static void ShowGoods(Grid grid, List<ItemInfo>? items) =>
        RewardList.Show(grid, items?.ConvertAll(item => GoodsVO.Of(item.id, item.num)) ?? []);

    [Op] public void OnBands() => UIManager.Instance.OpenPanel(SweepRewardPanel.Template, curTrial.SweepInfos);

    [Op] public void OnStart() => AskTimes(curTrial);

    public override void OnClose() => UIManager.Instance.ClosePanel(Template);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SweepPanel;

    protected override void OnInit()
    {
        if (_data is not TrialLevelInfo level) return;
        TrialManager.Instance.Visit(curTrial = level);
        ShowGoods(rewards, level.GetSweepReward());
        (best.Text, cost.Text) = (this.GetText(BestScoreText, 0, level.highestIntegral), this.GetText(CostText, 0, level.Cost));
        Listen(PropIDType.PLAYER_POWER, ShowStamina);
        ShowStamina(null);
    }

    private void ShowStamina(object? _) => power.Text = this.GetText(StaminaText, 0, RoleManager.Instance.GetPower());
}
