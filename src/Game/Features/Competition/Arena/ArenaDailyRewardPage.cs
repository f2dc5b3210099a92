namespace Lantern.Game.Features.Competition;

/// <summary>The chest missions of the day or of the week.</summary>
public class ArenaDailyRewardPage : Component
{
    [Bound] public Grid missions = null!;

    public ArenaModelVo.RewardTimeType curType = ArenaModelVo.RewardTimeType.DailyReward;

    [Op]
    public void InitUI(int type)
    {
        curType = (ArenaModelVo.RewardTimeType)type;
        Refresh();
    }

    [Op] public void Hide() => Node.Shown = false;

    public void Refresh() => Contenders.Fill<ArenaRewardItem, ArenaRewardInfo>(
        missions, "ArenaRewardItem@01", ArenaModelVo.Instance.GetRewardListByType(curType), (item, info) => item.InitUI(info));

    protected override void OnShown() => Refresh();
}
