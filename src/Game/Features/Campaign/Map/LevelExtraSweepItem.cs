namespace Lantern.Game.Features.Campaign;

/// <summary>The last row of a sweep's results: the extra rewards of all runs, and the button that sweeps again.</summary>
public class LevelExtraSweepItem : Component
{
    private const int Captions = 170010, OnceMore = 13, AnotherRound = 16;

    [Bound] public RewardItem m_rewardItem = null!;
    [Bound] public Label m_btnNameTf = null!;
    [Bound] public Node m_button = null!;

    private LevelSelectModelVo.SweepType _sweepType;

    private CoolDownTool m_coolDownTool => field ??= Sweeps.GateOf(this);

    public static List<ItemInfo> GetExtraRewards(List<SweepRewardData> runs) =>
        [.. runs.SelectMany(run => run.extraRewards)
            .GroupBy(item => item.id, (id, alike) => new ItemInfo(id, alike.Sum(item => item.num)))];

    public void InitUI(List<SweepRewardData> runs)
    {
        _sweepType = runs.Count > 1 ? LevelSelectModelVo.SweepType.Ten : LevelSelectModelVo.SweepType.One;
        m_btnNameTf.SetText(Captions, runs.Count > 1 ? AnotherRound : OnceMore);
        var campaign = LevelSelectModelVo.Instance;
        m_rewardItem.OnCallBack = () =>
            m_button.Shown = campaign.sweptLevelId == campaign.getCurrentLevelId() && Sweeps.GetLeftSweepTimes() > 0;
        m_rewardItem.InitRewards(GetExtraRewards(runs));
    }

    [Op] public void onClickButton() => m_coolDownTool.Execute(() => Sweeps.Ask(_sweepType));
}
