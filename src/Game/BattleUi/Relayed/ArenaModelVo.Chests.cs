namespace Lantern.Game.BattleUi;

// The chest missions of the day and the week.
public partial class ArenaModelVo
{
    public enum RewardTimeType { DailyReward = 1, WeekReward = 2 }

    private readonly Dictionary<int, ArenaRewardInfo> rewardMap = [];

    /// <summary>Missions that the text does not mention keep their state.</summary>
    public void UpdateArenaRewardData(string str)
    {
        foreach (var mission in CommonFunction.GetUnserializeFormListPack(str)) SaveSingleRewardData(mission);
    }

    public void SaveSingleRewardData(Dictionary<string, string> dic)
    {
        rewardMap[Number("1")] = new ArenaRewardInfo(Number("1"), Number("2"), Number("3"));

        int Number(string key) => ColumnText.IntOrZero(dic.GetValueOrDefault(key));
    }

    /// <summary>Missions whose chest is ready come first.</summary>
    public List<ArenaRewardInfo> GetRewardListByType(RewardTimeType type) =>
    [
        .. rewardMap.Values.Where(info => info.Mission.timeType == (int)type)
            .OrderByDescending(info => info.canFetch).ThenByDescending(info => info.ConfigId),
    ];

    public bool HasReadyChest(RewardTimeType type) => GetRewardListByType(type).Exists(info => info.canFetch == ArenaRewardInfo.Ready);
}
