namespace Lantern.Game.BattleUi;

/// <summary>The arena's tiers and robots, and the length of the running relayed fight.</summary>
[Lasts(One.Login)]
public partial class ArenaModelVo : Singleton<ArenaModelVo>
{
    private const float RankUpgradeSeconds = 3;
    private const int FightsRow = 42, TiersPerEmblem = 5;

    private readonly List<string> m_matchPlayerNameList = [];
    private float rankUpgradeTime;

    /// <summary>The seconds of a relayed fight, as the server last gave them.</summary>
    public int PVPTime { get; set; }

    /// <summary>When the fight is over, in real time, as the server has said last.</summary>
    public float PVPEnd { get; private set; }

    public List<PvPRankDBNode> PvpRankList => field ??= [.. (ConfigManager.Instance.GetAllPvpRankDBNode() ?? []).OrderBy(tier => tier.id)];

    public int arenaScore => RoleManager.Instance.GetAttrValue("PLAYER_ARENA_POINT");
    public int CurRankId => GetRankIdByArenaScore(arenaScore);

    public static int FightsPerDay => CommonTool.ToInt32(ConfigManager.Instance.GetConfigureNode(FightsRow)?.parameter);

    /// <summary>A rise in rank is about to be shown. It turns false by itself after a few seconds.</summary>
    public bool isRankUpgrade
    {
        get => field && Now.Game - rankUpgradeTime <= RankUpgradeSeconds;
        set => (field, rankUpgradeTime) = (value, Now.Game);
    }

    /// <summary>Each robot's number, name and English name.</summary>
    private IEnumerable<string[]> Robots =>
        PvpRankList.SelectMany(tier => tier.robotlist.Split(',')).Select(robot => robot.Split('|')).Where(fields => fields.Length > 1);

    /// <summary>The picture of a tier in "arena_rank_Common".</summary>
    public static string EmblemOf(int rankId) => $"arena_rank_{(rankId + TiersPerEmblem - 1) / TiersPerEmblem}";

    public void SetPVPTime(int time) => (PVPTime, PVPEnd) = (time, Now.Real + time);

    public int GetRankIdByArenaScore(int score) => PvpRankList.FindLast(tier => tier.point <= score)?.id ?? 1;

    public PvPRankDBNode? GetPvpRankDBNode(int rankId) => ConfigManager.Instance.GetPvpRankDBNode(rankId);

    public PvPRankDBNode? GetRankNodeByArenaScore(int score) => GetPvpRankDBNode(GetRankIdByArenaScore(score));

    public string TierName(int score) => GetRankNodeByArenaScore(score) is { } tier ? this.GetText(tier.nameID) : "";

    /// <summary>A robot's name in the player's language; any other name stays as it is.</summary>
    public string RivalName(string name) =>
        Robots.FirstOrDefault(robot => robot[1] == name) is [_, _, var english, ..] ? DisplayLanguage.Pick(name, english) : name;

    public List<string> GetIntelligentMatchList() => [.. Robots.Select(robot => robot[1])];

    public List<string> GetPlayerMatchList() => m_matchPlayerNameList;

    public void AddPlayerNameList(object? values)
    {
        if (values is List<object> and [var name, ..]) m_matchPlayerNameList.Add($"{name}");
    }
}
