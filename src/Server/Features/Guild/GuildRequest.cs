using System.Diagnostics.CodeAnalysis;

namespace Lantern.Server;

/// <summary>Why a guild request is refused. The client shows text 550000 + this number.</summary>
internal enum GuildError
{
    Locked = 1, NoGuild, HasGuild, UnknownGuild, NameTaken, NoRight, TooFewGems, Full, UnknownMember, PostTaken, MasterStays,
    TopLevel, GuildTooPoor, DonatedEnough, CannotPay, SameFlag, NoOffer, BadName, NotNow, LockedForThem,
    NobodyThere = 35,
    WarClosed = 51, WarLocked, InTeam, NoTeam, NotCaptain, SeatTaken, NotReady, Matching, NoRival,
}

/// <summary>A request of the guild screens, whose reply begins with 0 or with a <see cref="GuildError"/>.</summary>
internal sealed class GuildRequest(Request request, string reply, Guilds guilds)
{
    private const int PageSize = 50;

    public Request Arguments => request;
    public Player Player => request.Player;

    /// <summary>The player's guild; the request is refused if there is none.</summary>
    public Guild Guild => guilds.Of(Player.Id) ?? throw Refuse(GuildError.NoGuild);

    public GuildMember Me => Guild.Member(Player.Id)!;

    public Refusal Refuse(GuildError error) => new($"{error}", reply, (int)error);

    public void Require([DoesNotReturnIf(false)] bool allowed, GuildError error)
    {
        if (!allowed) throw Refuse(error);
    }

    /// <summary>Refuses the request unless this column of the table "guild_posts" allows it to the player's rank.</summary>
    public void RequireRight(string right) => Require(guilds.RankRow(Me.Rank).Int(right) == 1, GuildError.NoRight);

    public void PayGems(int price) => Require(price == 0 || Player.Bag.TryTake(Currency.Diamonds, price), GuildError.TooFewGems);

    public void Reply(params object[] values) => request.Reply(reply, [0, .. values]);

    /// <summary>Sends the same reply to those of the roles who are in the world.</summary>
    public void ReplyTo(IEnumerable<int> roles, params object[] values)
    {
        foreach (var role in roles) guilds.Online(role)?.Send(reply, [0, .. values]);
    }

    /// <summary>The next page of the entries. The client's first argument says how many it has already.</summary>
    public List<T> Page<T>(IEnumerable<T> entries) => [.. entries.Skip(request.Int(0, min: 0)).Take(PageSize)];
}
