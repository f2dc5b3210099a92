namespace Lantern.Game.World;

/// <summary>The floors of the trial.</summary>
[Lasts(One.Login)]
public class TrialManager : Singleton<TrialManager>
{
    public const int RulesText = 11521424;

    /// <summary>The chapters whose records the server has sent since the login.</summary>
    public readonly HashSet<int> ExistChapter = [];

    public int curTrailLevel;

    private Dictionary<int, TrialLevelInfo>? trialLevelInfos;

    public Dictionary<int, TrialLevelInfo> TrialLevelInfos =>
        trialLevelInfos ??= (ConfigManager.Instance.GetAllTrialLevelByDBNode() ?? [])
            .ToDictionary(row => row.id, row => new TrialLevelInfo(row));

    public List<TrialLevelInfo> TrialLevelOrder => [.. TrialLevelInfos.Values.OrderBy(level => level.levelID)];

    /// <summary>The floor that is being fought or prepared; null in the campaign.</summary>
    public TrialLevelInfo? InBattle => IsTrialChapter(LevelSelectModelVo.Instance.getCurChapterId()) ? GetTrialInfo(-1) : null;

    // Before the first record has come there is nothing to take or sweep, and the table need not be read.
    public bool TrialIntegralReceived => trialLevelInfos?.Values.Any(TrialIntegralReceivedForTrialInfo) == true;
    public bool TrialCanSweep => trialLevelInfos?.Values.Any(TrialCanSweepForTrialInfo) == true;

    public static bool IsTrialChapter(int chapterId) => chapterId > 3000;

    public static bool TrialIntegralReceivedForTrialInfo(TrialLevelInfo level) =>
        level.IntegralRewards.Exists(reward => reward.state == ReceiveState.CanReceive);

    public static bool TrialCanSweepForTrialInfo(TrialLevelInfo level) => level.passTime != 0 && level.Sweeps >= 1;

    public static void ShowRules() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulExplanation, RulesText);

    /// <summary>-1 stands for the current level.</summary>
    public TrialLevelInfo? GetTrialInfo(int id) => TrialLevelInfos.GetValueOrDefault(id == -1 ? curTrailLevel : id);

    /// <summary>Whether the server has sent the records of the level's chapter.</summary>
    public bool ContainLevelID(int levelID, out int chapterID) => ExistChapter.Contains(chapterID = GetChapterID(levelID));

    public int GetChapterID(int levelID) => GetTrialInfo(levelID)?.trialLevelDB.chapterId ?? 0;

    /// <summary>Makes a level the current one, here and on the server.</summary>
    public void Visit(TrialLevelInfo level)
    {
        curTrailLevel = level.levelID;
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_SET_LAST_TRIAL_LEVEL);
    }
}
