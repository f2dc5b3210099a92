namespace Lantern.Game.Features.Economy;

/// <summary>A reward is not earned yet, waits, or is taken.</summary>
public enum RewardState { NotClaim = -1, CanClaim, Claimed }

/// <summary>One achievement with its stages.</summary>
public class AchieveInfo(AchievementMainDBNode row)
{
    public readonly AchievementMainDBNode AchieveDB = row;

    public readonly List<SubAchieveInfo> SubAchieveInfos = SetSubAchieve(row);

    /// <summary>A reward waits.</summary>
    public bool NotYetClaimed() => SubAchieveInfos.Exists(stage => stage.Finish == RewardState.CanClaim);

    public bool AllClaimed() => SubAchieveInfos.TrueForAll(stage => stage.Finish == RewardState.Claimed);

    /// <summary>The counter has met the target of the last stage.</summary>
    public bool FinishAchieve() => SubAchieveInfos is [.., var last] && last.Progress >= last.Target;

    private static List<SubAchieveInfo> SetSubAchieve(AchievementMainDBNode row) =>
    [
        .. ColumnText.Ints(row.targetID, ",").Order().Select(ConfigManager.Instance.GetAchievementSubDBNode).OfType<AchievementSubDBNode>()
            .Select(stage => new SubAchieveInfo(stage)),
    ];

    /// <summary>What the stage that the player works on asks for.</summary>
    public string Description()
    {
        var stage = SubAchieveInfos.Find(stage => stage.Finish == RewardState.NotClaim) ?? SubAchieveInfos.LastOrDefault();
        return this.GetText(AchieveDB.desc, 0, CommonFunction.ChangeNumber(stage?.Target ?? 0), stage?.Key);
    }
}
