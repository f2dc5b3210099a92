namespace Lantern.Game.Features.Guild;

/// <summary>
/// The seats of a war team. Requests name them by their position, from 3 for the captain down to 1; their signs in "sign_Common" have
/// the names that stand here.
/// </summary>
public enum GuildWarListType { Captain, Center, Forward }

/// <summary>The lists beside a war team: members who can be invited, invitations received, and who has fought how often.</summary>
public enum GuildWarAllItemType { OnLine, Invite, Participate }

/// <summary>A taken seat of the player's war team.</summary>
public class GuildWarListInfo : ReplyTable
{
    public const int CaptainsPosition = 3;

    private const int SeatTexts = 610113;

    public GuildWarListType type => (GuildWarListType)(CaptainsPosition - position);
    public int sId => Int("sId");
    public string name => Contenders.Name(this["name"]);
    public int position => Int("position");
    public int level => Int("levelObg");
    public int icon => Int("icon");
    public int vip => Int("vip");
    public bool isReady => Int("state") == 1;

    public static string SeatName(int position) => typeof(GuildWarListInfo).GetText(SeatTexts - position);
}

/// <summary>A member who can be invited into the player's war team, an invitation into another team, or somebody who has fought.</summary>
public class GuildWarAllItem : ReplyTable
{
    private const int InviteText = 610114, JoinText = 610116, TeamsInKey = 10;

    public GuildWarAllItemType type { get; private init; }
    public int sId => Int("sId");
    public string name => Contenders.Name(this["name"]);
    public int level => Int("levelObg");
    public int teamID => Int("teamID");

    /// <summary>Of somebody who has fought: the place, and the fights won and fought.</summary>
    public int Rank => Int("rank");
    public int win => Int("win");
    public int participate => Int("participate");

    /// <summary>The rank of a member's post, or the seat that is offered.</summary>
    public int position => Int("position");

    /// <summary>An invitation's key includes the seat, since a team can offer several.</summary>
    public int Key => type == GuildWarAllItemType.Invite ? KeyOf(teamID, position) : sId;

    public string positionName => colour.PostText(position);
    public string Des => GuildWarListInfo.SeatName(position);
    public string buttonDes => this.GetText(type == GuildWarAllItemType.Invite ? JoinText : InviteText + Int("state"));

    public static GuildWarAllItem ResolveOnLine(ReplyTable dic) => new() { Content = dic.Content };

    public static GuildWarAllItem ResolveInvite(ReplyTable dic) => new() { Content = dic.Content, type = GuildWarAllItemType.Invite };

    public static GuildWarAllItem ResolveParticipate(ReplyTable dic) =>
        new() { Content = dic.Content, type = GuildWarAllItemType.Participate };

    public static int KeyOf(int teamID, int position) => position + teamID * TeamsInKey;
}
