using System.Text.Json.Serialization;

namespace Lantern.Server;

/// <summary>All guilds of the server.</summary>
public sealed class GuildBook
{
    public List<Guild> Guilds { get; set; } = [];

    /// <summary>The last number given to a guild, a team or a line of a log.</summary>
    public int LastId { get; set; }

    /// <summary>The day up to which the robots have done their part.</summary>
    public int Day { get; set; }

    /// <summary>
    /// The last seasons of the war that have ended. If only a wrong clock had ended one, it goes on when its week comes back.
    /// </summary>
    public List<WarSeason> Seasons { get; set; } = [];

    /// <summary>Only in older saves: the one that ended before the week of <see cref="Day"/>.</summary>
    public List<WarStanding> LastSeason { get; set; } = [];
}

/// <summary>A week of the war, the guild with the most wins first.</summary>
public sealed record WarSeason(int Week, List<WarStanding> Standings);

/// <summary>How a guild ended a season of the war.</summary>
public sealed record WarStanding(string Name, int Wins, int Fights);

/// <summary>A vacant post that a role was asked to take.</summary>
public sealed record PostOffer(int RoleId, int Post);

/// <summary>The numbers are those of the client's sentences.</summary>
public enum GuildEvent { Upgrade = 1, Donation, Join, Kick, Leave, Notice, NewMaster, Promotion, Thanks, Win, Offer }

/// <summary>A line of a guild's log.</summary>
/// <param name="Reader">The only member who sees it; 0 for all.</param>
public sealed record GuildLine(int Id, GuildEvent Kind, [property: Moment] long At, int Portrait, string[] Values, int Reader);

/// <summary>What has happened in one guild.</summary>
public sealed class GuildLog
{
    /// <summary>The newest first.</summary>
    public List<GuildLine> Lines { get; set; } = [];
}

/// <summary>A role or a robot in a guild.</summary>
public sealed class GuildMember
{
    public int Id { get; set; }
    public int Post { get; set; }
    public int GivenToday { get; set; }
    public int Given { get; set; }

    [JsonIgnore] public int Rank => GuildPosts.RankOf(Post);
}

/// <summary>One guild.</summary>
public sealed class Guild
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Notice { get; set; } = "";
    public int Flag { get; set; }
    public int Level { get; set; } = 1;
    public int Wealth { get; set; }
    public int Contribution { get; set; }

    /// <summary>In this season of the war.</summary>
    public int Wins { get; set; }

    public int Fights { get; set; }
    public List<GuildMember> Members { get; set; } = [];
    public List<int> Applicants { get; set; } = [];
    public List<PostOffer> Offers { get; set; } = [];
    public List<WarTeam> Teams { get; set; } = [];

    /// <summary>Only in older saves: the log. Now it is saved by itself, as it is longer than all else about the guilds.</summary>
    public List<GuildLine> Log { get; set; } = [];

    /// <summary>The day on which robots last came to apply.</summary>
    public int KnockedOn { get; set; }

    [JsonIgnore] public GuildMember Master => Holder(GuildPosts.Master)!;

    public GuildMember? Member(int id) => Members.Find(member => member.Id == id);

    public GuildMember? Holder(int post) => Members.Find(member => member.Post == post);

    public bool IsVacant(int post) => GuildPosts.Exists(post) && Holder(post) == null;
}
