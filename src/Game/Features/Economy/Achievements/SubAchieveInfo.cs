namespace Lantern.Game.Features.Economy;

/// <summary>One stage of an achievement.</summary>
public class SubAchieveInfo(AchievementSubDBNode row)
{
    public readonly AchievementSubDBNode SubAchieveDB = row;

    // The target; for a counter with keys, the key and the target.
    private readonly List<int> _param = ColumnText.Ints(row.param, ",");

    public RewardState Finish => AchieveVo.Instance.IsFinish(SubAchieveDB.id);
    public string? FinishTime => AchieveVo.Instance.FinishTime(SubAchieveDB.id);
    public List<GoodsVO> SubReward => RewardList.Of(SubAchieveDB.reward);
    /// <summary>The key of its counter; 0 for a plain one.</summary>
    public int Key => _param is [var key, _] ? key : 0;

    public int Target => _param.LastOrDefault();

    public int Progress => AchieveVo.Instance.GetProcess(SubAchieveDB.typeID) is not { } counter ? 0
        : _param is [var key, _] ? counter.progressDic.GetValueOrDefault(key) : counter.progress;
}
