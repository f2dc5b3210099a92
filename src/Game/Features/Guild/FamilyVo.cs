namespace Lantern.Game.Features.Guild;

/// <summary>The three kinds of donation.</summary>
public enum GuildDevelopType { Gold = 1, Gem, STone }

/// <summary>What the server has sent about the guilds, the player's own guild and its war. The guild's screens show it.</summary>
[Lasts(One.Login)]
public partial class FamilyVo : Singleton<FamilyVo>
{
    public FamilyInfo m_familyInfo = new();
    public GuildRelate m_GuildRelate = new();
    public ImmediateBossInfo m_ImmediateBossInfo = new(), m_FirstImmediateBossInfo = new();

    public readonly OrderedDictionary<int, GuildInfo> GuildApplyList = [];
    public readonly OrderedDictionary<int, GuildMemberInfo> GuildMemberInfoList = [];
    public readonly OrderedDictionary<int, GuildDynamicInfo> GuildDynamicInfoList = [];

    /// <summary>The vacant posts, by rank.</summary>
    public readonly Dictionary<GuildBuyType, List<GuildBuyinfo>> GuildBuyTypeList = [];

    /// <summary>The people to whom a post can be offered: the members and the outsiders, as last received.</summary>
    public readonly Dictionary<GuildCustomersInfoType, OrderedDictionary<int, GuildCustomersInfo>> m_GuildCustomersInfo = [];

    /// <summary>How often the player has donated each kind today.</summary>
    public readonly SortedDictionary<GuildDevelopType, int> GuildDevelopTypeList = [];

    /// <summary>The taken seats of the player's war team.</summary>
    public readonly Dictionary<GuildWarListType, GuildWarListInfo> GuildWarListInfoList = [];

    /// <summary>A bit for each seat of the player's war team to which somebody is invited.</summary>
    public int AskedSeats;

    /// <summary>Whom the captain can invite, and where the player is invited.</summary>
    public readonly Dictionary<GuildWarAllItemType, OrderedDictionary<int, GuildWarAllItem>> GuildWarAllItemList = [];

    public readonly List<FamilyWinInfo> GuildWinInfoList = [];

    /// <summary>The last page of a list has come.</summary>
    public bool isDoneGuildApplyList, isDoneFamilyMemberInfoList, isDoneApplyList, isDoneDynamic;

    /// <summary>The post that the tree was asked for; 0 for the player's own.</summary>
    public int RelationLightId;

    /// <summary>The rank of that post, the rank that the list was last asked for, and the post at the centre.</summary>
    public int RelationLightPostion, CentrePostion, CentrePostionId;

    /// <summary>The player's own post. Until the tree has come, lists are asked for this post and not for the one at the centre.</summary>
    public int myFirstPostionId;
    public bool isMyFirstPostionId;

    /// <summary>
    /// The list's mode that the player chose last: 1 for the whole guild, 2 for the branch; and whether the usual mode applies instead.
    /// </summary>
    public int AllorOn = 2;
    public bool isAllorOn = true;

    /// <summary>
    /// Whether the list was asked for with the master's button; and whether with any rank's, when a branch without that rank is no error.
    /// </summary>
    public bool isClickLeader, isIgnoreError;

    /// <summary>The list lies over the tree.</summary>
    public bool isState;

    /// <summary>Whether the list of vacancies is for buying a post. Otherwise it shows where a member could go.</summary>
    public bool isbuy = true;

    /// <summary>The post whose menu was opened last.</summary>
    public GuildRelation TempGuildRelation = new();

    /// <summary>The list from which somebody was invited last.</summary>
    public GuildCustomersInfoType m_GuildCustomersInfoType;

    /// <summary>The seat of the war team that the captain is filling. 3 is the captain's own.</summary>
    public int m_GuildWarListTypeIndex;

    /// <summary>The player sits in a war team.</summary>
    public bool isTmam;

    /// <summary>The window is to open on the tree of posts.</summary>
    public bool isFriendToGuild;
    public bool isInGuildWarPanel;

    /// <summary>The friend for whom the player looks for a vacant post.</summary>
    public FriendAllInfo? Guest;

    /// <summary>What happens next if the player's post allows recruiting.</summary>
    public Action? Recruits;

    private readonly List<GuildRelation> m_GuildRelateList = [];
    private readonly List<GuildHistroyInfo> m_GuildHistroyInfoList = [];
    private GuildPeraonslInfo m_GuildPeraonslInfo = new();
    private GuildWarInfo m_GuildWarInfo = new();
    private GuildReward m_GuildReward = new();
    private FamilyBattleResultInfo m_FamilyBattleResultInfo = new();

    public bool IsCaptain => GetGuildWarListInfoList(GuildWarListType.Captain) is { } seat && RoleChecks.IsMyId(seat.sId);

    /// <summary>What the player's post allows; nothing without a guild.</summary>
    public GuildPowerNodeDB getAuthority =>
        (m_familyInfo.post == 0 ? null : ConfigManager.Instance.GetGuildPowerNode(m_familyInfo.post)) ?? new();

    public List<GuildInfo> GetGuildApplyList() => [.. GuildApplyList.Values];
    public List<GuildMemberInfo> GetGuildMemberInfo() => [.. GuildMemberInfoList.Values];
    public List<GuildDynamicInfo> GetGuildDynamicInfo() => [.. GuildDynamicInfoList.Values];
    public List<GuildRelation> GetGuildRelateList() => [.. m_GuildRelateList];
    public List<GuildHistroyInfo> GetGuildHistroyInfoList() => [.. m_GuildHistroyInfoList];
    public List<GuildBuyinfo> GetGuildBuyTypeList(GuildBuyType type) => GuildBuyTypeList.GetValueOrDefault(type, []);
    public List<FamilyWinInfo> GetGuildWinInfoList() => [.. GuildWinInfoList];

    /// <summary>Those of the highest level first.</summary>
    public List<GuildCustomersInfo> GetGuildCustomersInfo(GuildCustomersInfoType _type) =>
        [.. m_GuildCustomersInfo.GetValueOrDefault(_type, []).Values
            .OrderByDescending(candidate => candidate.lvl).ThenBy(candidate => candidate.position)];

    /// <summary>The counts of coins, gems and ore.</summary>
    public List<int> ReGuildDevelopTypeList() => [.. GuildDevelopTypeList.Values];

    public GuildWarListInfo? GetGuildWarListInfoList(GuildWarListType type) => GuildWarListInfoList.GetValueOrDefault(type);

    public List<GuildWarAllItem> GetGuildWarAllItem(GuildWarAllItemType type) =>
        [.. GuildWarAllItemList.GetValueOrDefault(type, []).Values];

    public int GetGuildWarAllItemCount(GuildWarAllItemType type) => GuildWarAllItemList.GetValueOrDefault(type, []).Count;

    public GuildPeraonslInfo GetGuildPeraonslInfo() => m_GuildPeraonslInfo;
    public GuildWarInfo GetGuildWarInfo() => m_GuildWarInfo;
    public GuildReward GetGuildReward() => m_GuildReward;
    public FamilyBattleResultInfo GetFamilyBattleResultInfo() => m_FamilyBattleResultInfo;

    /// <summary>The terms of the guild's level.</summary>
    public GuildNodeDB GetGuildNodeDB() => ConfigManager.Instance.GetGuildNode(m_familyInfo.Level) ?? new();

    public void ClearApplyList() => m_familyInfo.ApplyList.Clear();

    public void ClearGuildInApplyList()
    {
        ClearApplyList();
        isDoneApplyList = false;
    }

    public void ClearGuildMemberInfoList()
    {
        GuildMemberInfoList.Clear();
        isDoneFamilyMemberInfoList = false;
    }

    public void ClearGuildDynamicInfoList()
    {
        GuildDynamicInfoList.Clear();
        isDoneDynamic = false;
    }
}
