namespace Lantern.Game.Features.Economy;

/// <summary>A counter of the achievements: a plain one, or one with keys.</summary>
public record AchieveProgress(int progress, Dictionary<int, int> progressDic);

/// <summary>When a stage was reached, and whether its reward is taken.</summary>
public record SubAchieveComplete(int completeTime, RewardState complata);

/// <summary>The player's achievements and honour.</summary>
[Lasts(One.Login)]
public class AchieveVo : Singleton<AchieveVo>
{
    public readonly Dictionary<int, AchieveProgress> DicAchieveProgress = [];
    public readonly Dictionary<int, SubAchieveComplete> DicSubAchieveComplete = [];

    /// <summary>The stages that have yet to be announced.</summary>
    public readonly Queue<int> CompleteAchieve = [];

    public int honorID;

    /// <summary>The honour is also one of the player's goods, so the bag keeps it.</summary>
    public int _Honor { get => BagVo.Instance.Honour; set => BagVo.Instance.Honour = value; }

    public Dictionary<int, AchievementHonorDBNode> AchieveHonor =>
        field ??= (ConfigManager.Instance.GetAllAchievementHonorDBNode() ?? []).ToDictionary(row => row.id);

    public List<AchieveInfo> AchieveInfos =>
        field ??= [.. (ConfigManager.Instance.GetAllAchievementMainDBNode() ?? [])
            .OrderBy(row => row.order).Select(row => new AchieveInfo(row))];

    /// <summary>What the next rank needs; -1 at the last.</summary>
    public int NeedHonor => NextRank?.param ?? -1;

    public RewardState CanReceiveHonor =>
        NextRank == null ? RewardState.Claimed : _Honor < NeedHonor ? RewardState.NotClaim : RewardState.CanClaim;
    public List<GoodsVO> RewardHonor => RewardList.Of(NextRank?.reward);

    private AchievementHonorDBNode? NextRank => AchieveHonor.GetValueOrDefault(honorID + 1);

    public RewardState IsFinish(int subId) => DicSubAchieveComplete.GetValueOrDefault(subId)?.complata ?? RewardState.NotClaim;

    public string? FinishTime(int subId) => DicSubAchieveComplete.TryGetValue(subId, out var record)
        ? $"{CommonFunction.LocalTime(record.completeTime):yy.MM.dd}"
        : null;

    public AchieveProgress? GetProcess(int typeId) => DicAchieveProgress.GetValueOrDefault(typeId);

    public AchieveInfo? GetAchieveOfSubID(int subId) =>
        AchieveInfos.Find(info => info.SubAchieveInfos.Exists(stage => stage.SubAchieveDB.id == subId));

    public bool HasWaitingStage()
    {
        foreach (var record in DicSubAchieveComplete.Values)
            if (record.complata == RewardState.CanClaim) return true;
        return false;
    }

    /// <summary>The achievements whose predecessor is reached: those with a waiting reward first, the finished ones last.</summary>
    public List<AchieveInfo> GetAchieveInfoOrder() =>
    [
        .. AchieveInfos
            .Where(info => info.AchieveDB.pre == 0
                || AchieveInfos.Find(other => other.AchieveDB.id == info.AchieveDB.pre)?.FinishAchieve() == true)
            .OrderBy(info => info.AllClaimed()).ThenByDescending(info => info.NotYetClaimed()),
    ];

    public void Resolve(Reply reply)
    {
        foreach (var record in reply.Table("records").Rows)
        {
            var keyed = GetProcess(record.Int("id"))?.progressDic ?? [];
            foreach (var pair in Entries(record["t"]).Where(pair => pair.Count == 2)) keyed[pair[0]] = pair[1];
            DicAchieveProgress[record.Int("id")] = new(record.Int("v"), keyed);
        }
        foreach (var stage in Entries(reply["completedRecord"]).Where(stage => stage.Count == 3))
            DicSubAchieveComplete[stage[0]] = new(stage[1], (RewardState)stage[2]);
        (_Honor, honorID) = (reply.Int("honorNum"), reply.Int("honorLevel"));
    }

    private static IEnumerable<List<int>> Entries(string text) => text.Split(',', '^').Select(entry => ColumnText.Ints(entry, "|"));
}
