namespace Lantern.Game.Features.Guild;

/// <summary>What the server has told of the guilds, the own one and its war.</summary>
public class FamilyVo : Singleton<FamilyVo>
{
    public FamilyInfo m_familyInfo = new();
    public GuildWarInfo m_GuildWarInfo = new();
    public GuildRelate m_GuildRelate = new();
    public ImmediateBossInfo m_ImmediateBossInfo = new(), m_FirstImmediateBossInfo = new();

    public readonly PagedList<GuildInfo> GuildApplyList = new(GuildEvents.CS_Request_GuildList, guild => guild.ID);
    public readonly PagedList<GuildApplyInfo> ApplyList = new(GuildEvents.CS_Requset_ApplyList, applicant => applicant.ID);
    public readonly PagedList<GuildMemberInfo> GuildMemberInfoList = new(GuildEvents.CS_Request_GuildMemberList, member => member.Id);
    public readonly PagedList<GuildDynamicInfo> GuildDynamicInfoList = new(GuildEvents.CS_Request_DynamicList, line => line.id);

    /// <summary>The vacant posts, by rank.</summary>
    public readonly Dictionary<int, List<GuildRelation>> GuildBuyTypeList = [];

    /// <summary>Today's donations of coins, gems and ore.</summary>
    public List<int> GuildDevelopTypeList = [];

    /// <summary>To whom a post can be offered; what was heard last of members and of outsiders.</summary>
    public readonly Dictionary<GuildCustomersInfoType, List<GuildCustomersInfo>> m_GuildCustomersInfo = [];

    public List<GuildWarListInfo> GuildWarListInfoList = [], Invitable = [], Invitations = [];
    public List<FamilyWinInfo> GuildWinInfoList = [];

    /// <summary>The post that the tree was asked for; 0 for the player's own.</summary>
    public int RelationLightId;

    /// <summary>The rank of that post, the rank that the list was last asked for, and the post at the centre.</summary>
    public int RelationLightPostion, CentrePostion, CentrePostionId;

    /// <summary>The player's own post, which is meant until the tree has first been shown.</summary>
    public int myFirstPostionId;
    public bool isMyFirstPostionId;

    /// <summary>The list's last mode: 1 for the whole guild, 2 for the branch; and whether the usual one holds.</summary>
    public int AllorOn = 1;
    public bool isAllorOn = true;

    /// <summary>The list was asked for the master, or by a rank's button, for which a branch without that rank is no error.</summary>
    public bool isClickLeader, isIgnoreError;

    /// <summary>The list lies over the tree.</summary>
    public bool isState;

    /// <summary>The list of vacancies is to buy from; else it shows where a member could go.</summary>
    public bool isbuy = true;

    /// <summary>The post whose menu was opened last.</summary>
    public GuildRelation? TempGuildRelation;

    /// <summary>The player sits in a war team.</summary>
    public bool isTmam;

    /// <summary>The window is to open on the tree of posts.</summary>
    public bool isFriendToGuild;
    public bool isInGuildWarPanel;

    public bool IsCaptain => GetGuildWarListInfoList(GuildWarListType.Captain) is { } seat && CommonFunction.IsMyId(seat.sId);

    /// <summary>What the player's post allows; nothing without a guild.</summary>
    public GuildPowerNodeDB Rights =>
        (m_familyInfo.post == 0 ? null : ConfigManager.Instance.GetGuildPowerNode(m_familyInfo.post)) ?? new();

    public GuildWarListInfo? GetGuildWarListInfoList(GuildWarListType type) =>
        GuildWarListInfoList.Find(seat => seat.position == GuildWarListInfo.CaptainsPosition - (int)type);

    public override void Revert()
    {
        (m_familyInfo, m_GuildWarInfo, m_GuildRelate, isTmam) = (new(), new(), new(), false);
        (GuildDevelopTypeList, GuildWarListInfoList, Invitable, Invitations) = ([], [], [], []);
        m_GuildCustomersInfo.Clear();
        GuildWinInfoList = [];
        GuildApplyList.Clear();
        ApplyList.Clear();
        GuildMemberInfoList.Clear();
        GuildDynamicInfoList.Clear();
        GuildBuyTypeList.Clear();
    }
}
