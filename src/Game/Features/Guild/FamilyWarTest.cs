namespace Lantern.Game.Features.Guild;

/// <summary>A test page: each button sends one of the guild's requests, also those that no screen sends.</summary>
public class FamilyWarTest : GuildPopup
{
    public const string Template = "FamilyWarTest@01";

    private const int Somebody = 135523;
    private const string Fighters = "{{sId=1,rank=1,name=Lian,win=12,participate=15},{sId=2,rank=2,name=Mo,win=3,participate=8}}";

    private static readonly (string Request, object? Value)[] Requests =
    [
        (GuildEvents.CS_Request_StartInvite, null), (GuildEvents.CS_Request_CanInviteList, null),
        (GuildEvents.CS_Request_InviteInTeam, new[] { 138601, 2 }), (GuildEvents.CS_Request_KickOutTeam, 138601),
        (GuildEvents.CS_Request_DissolveTeam, null), (GuildEvents.CS_Request_IsJoinTeam, new[] { 1, 2, 1 }),
        (GuildEvents.CS_Request_LeaveTeam, null), (GuildEvents.CS_Request_IsReady, 1), (CompetitionEvents.CS_Request_GuildRank, null),
        (GuildEvents.CS_Request_InviteList, null), (GuildEvents.CS_Request_WarRecord, null), (GuildEvents.CS_Request_Transfer, null),
        (GuildEvents.CS_Request_ModifyIcon, Somebody), (GuildEvents.CS_Request_ModifyGuildName, "dfghhgfc"),
        (GuildEvents.CS_Request_ClearApply, Somebody), (GuildEvents.CS_Request_Invite, Somebody),
        (GuildEvents.CS_Request_InviteToGuild, Somebody), (GuildEvents.CS_Request_InviteToTeam, Somebody),
        (GuildEvents.CS_Request_JoinTeam, Somebody), (GuildEvents.CS_Request_Relation, 0), (GuildEvents.CS_Request_PositionList, 2),
        (GuildEvents.CS_Request_DynamicList, 0), (GuildEvents.CS_Request_IsSub, Somebody), (GuildEvents.CS_Request_OpenSacrifice, null),
        (GuildEvents.CS_Request_Sacrifice, Somebody), (GuildEvents.CS_ExitGuildWar, null),
    ];

    [Bound] public List<Button> m_requests = [];

    [Op]
    public void OnRequest(Node button)
    {
        var (request, value) = Requests[button.Place];
        GuildScreens.Raise(request, value);
    }

    /// <summary>Shows the list of those who have fought, with made-up people.</summary>
    [Op]
    public void OnFighters()
    {
        Store.ReSolveGuildWarAllItemListType3(Fighters);
        GuildScreens.Open<FamilyWarAllPage>(GuildWarAllItemType.Participate);
    }

    protected override void OnInit()
    {
        foreach (var (button, (request, _)) in m_requests.Zip(Requests))
            button.Node.Below<Label>()[0].Text = request.Replace("CS_", "").Replace("Request_", "");
    }
}
