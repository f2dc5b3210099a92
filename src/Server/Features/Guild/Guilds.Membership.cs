/*
 * Brings roles and robots into guilds and out of them again, and keeps applications, posts and
 * offers in step. Found and Approve both end in Admit, which clears the newcomer's applications
 * elsewhere before adding the member. Leave and Kick both go through Dismiss, which gives up the
 * seat in the war team and any offer along with the membership. When a master leaves, Crown picks
 * the heir and Announce sends the members their new figures; when the last member leaves, the
 * guild is removed. Recruiters who are online are told of applications as they come and go.
 */
namespace Lantern.Server;

// Finding, founding, joining and leaving.
public sealed partial class Guilds
{
    private const int LongestName = 24;

    /// <summary>Takes a role or a robot in, at a vacant post or else as an apprentice.</summary>
    public void Admit(Guild guild, int id, int? post = null)
    {
        // The condition itself removes the application, so FindAll returns just the guilds that
        // had one. Their recruiters are told to drop it from their lists.
        foreach (var other in Book.Guilds.FindAll(other => other.Applicants.Remove(id)))
            foreach (var recruiter in Recruiters(other)) Online(recruiter)?.Send("SC_Response_Approval", 0, id, 0, other.Id);
        guild.Offers.RemoveAll(offer => offer.RoleId == id);
        // Without a given post, First throws if no post of the lowest rank is vacant, so Approve
        // asks HasRoom beforehand.
        guild.Members.Add(new GuildMember { Id = id, Post = post ?? GuildPosts.OfRank(GuildPosts.LowestRank).First(guild.IsVacant) });
        Write(guild, GuildEvent.Join, id, [NameOf(id)]);
        if (Online(id) is { } player) CountJoining(player);
        if (!IsRobot(id)) Realm.Feature<Gossip>().Remark(guild, "newcomer");
    }

    private void AddMembership()
    {
        On("CS_Request_GuildList", "SC_Response_GuildList", request =>
        {
            var page = request.Page(All);
            request.Player.Send("SC_Response_GuildList", ListOf(page, request.Player), page.Count);
        });
        On("CS_Request_SearchGuildList", "SC_Response_SearchGuildList", request =>
        {
            var sought = request.Arguments.Text(0).Trim();
            // A guild is found by part of its name in any case, or by its whole id: "12" finds
            // guild 12 and names containing 12, but not guild 112. An empty text finds them all.
            var found = All.Where(guild => guild.Name.Contains(sought, StringComparison.OrdinalIgnoreCase) || $"{guild.Id}" == sought);
            request.Player.Send("SC_Response_SearchGuildList", ListOf(found, request.Player));
        });
        On("CS_Requset_CreateGuild", "SC_Response_CreateGuild", Found);
        On("CS_Request_ApplyForMembership", "SC_Response_ApplyForMembership", Apply);
        On("CS_Requset_ApplyList", "SC_Response_ApplyList", request =>
        {
            var page = request.Page(request.Guild.Applicants.OrderBy(IsRobot));       // people first
            request.Reply(Applicants(page), page.Count);
        });
        On("CS_Request_Approval", "SC_Response_Approval", Approve);
        On("CS_Request_ClearApply", "SC_Response_ClearApply", request =>
        {
            request.RequireRight("recruit");
            request.Guild.Applicants.Clear();
            request.Reply();
        });
        On("CS_Request_Exit", "SC_Response_Exit", Leave);
        On("CS_Request_Kickedout", "SC_Response_Kickedout", Kick);
    }

    /// <summary>
    /// The reader matters only for isApply, which tells whether this player has applied there.
    /// </summary>
    private TableText ListOf(IEnumerable<Guild> guilds, Player reader) => TableText.List(guilds.Select(guild => new TableText
    {
        ["guildID"] = guild.Id, ["guildIcon"] = guild.Flag, ["guildName"] = guild.Name, ["guildLevel"] = guild.Level,
        ["guildPresidentName"] = NameOf(guild.Master.Id), ["guildNumber"] = guild.Members.Count, ["guildTotalBattl"] = PowerOf(guild),
        ["num"] = PlaceOf(guild), ["isApply"] = guild.Applicants.Contains(reader.Id) ? 1 : 0,
    }));

    /// <summary>
    /// Gives one flat list with three values for each applicant: id, level and name. Two applicants
    /// make six values.
    /// </summary>
    private TableText Applicants(IEnumerable<int> ids) =>
        TableText.List(ids.Select(PersonOf).SelectMany(person => new object[] { person.Id, person.Level, person.Name }));

    /// <summary>
    /// Counts the guilds ahead in the order of All, so the first has place 1.
    /// </summary>
    private int PlaceOf(Guild guild) => All.TakeWhile(other => other != guild).Count() + 1;

    private string FreeName(GuildRequest request)
    {
        // Trimmed before the checks, so that outer spaces neither count towards the length nor
        // make a taken name look free.
        var name = request.Arguments.Text(0).Trim();
        request.Require(name.Length is > 0 and <= LongestName && Wording.IsName(name), GuildError.BadName);
        request.Require(!All.Any(guild => Wording.AreAlike(guild.Name, name)), GuildError.NameTaken);
        return name;
    }

    private void Found(GuildRequest request)
    {
        // The row of level 1 holds the terms of founding: the player's level and the price.
        var (player, terms) = (request.Player, Tables.Row("guild_levels", 1)!);
        request.Require(Of(player.Id) == null, GuildError.HasGuild);
        request.Require(player.Profile.Level >= terms.Int("playerlevel"), GuildError.Locked);
        var guild = new Guild { Name = FreeName(request), Id = ++Book.LastId, Flag = Realm.Chance.Next(Flags) };
        request.PayGems(terms.Int("consumption"));
        // The guild enters the book only after the payment, so a refused one leaves no guild
        // without members behind.
        Book.Guilds.Add(guild);
        Admit(guild, player.Id, GuildPosts.Master);
        request.Reply(guild.Id);
    }

    private void Apply(GuildRequest request)
    {
        var (player, id, applies) = (request.Player, request.Arguments.Int(0), request.Arguments.Flag(1));
        var guild = All.FirstOrDefault(guild => guild.Id == id) ?? throw request.Refuse(GuildError.UnknownGuild);
        request.Require(Of(player.Id) == null, GuildError.HasGuild);
        // An application can be withdrawn from a full guild; only a new one needs room.
        request.Require(!applies || HasRoom(guild), GuildError.Full);
        // Removing first keeps a repeated application from being listed twice, and is all a
        // withdrawal needs.
        guild.Applicants.Remove(player.Id);
        if (applies) guild.Applicants.Add(player.Id);
        AwaitRobots(player);
        request.Reply(id, applies ? 1 : 0);
        // Recruiters without a connection come out as null and are skipped.
        foreach (var recruiter in Recruiters(guild).Select(Online))
        {
            if (applies) recruiter?.Send("SC_Response_ApplyList", 0, Applicants([player.Id]), 1, player.Id);
            else recruiter?.Send("SC_Response_Approval", 0, player.Id, 0, guild.Id);
        }
    }

    /// <summary>The members who see the applications.</summary>
    private IEnumerable<int> Recruiters(Guild guild) =>
        guild.Members.Where(member => RankRow(member.Rank).Int("recruit") == 1).Select(member => member.Id);

    private void Approve(GuildRequest request)
    {
        var (guild, id, accepts) = (request.Guild, request.Arguments.Int(0), request.Arguments.Flag(1));
        request.RequireRight("recruit");
        // The removal doubles as the check: if two recruiters answer the same application, the
        // second is refused.
        request.Require(guild.Applicants.Remove(id), GuildError.UnknownMember);
        request.Require(!accepts || HasRoom(guild), GuildError.Full);
        if (accepts) Admit(guild, id);
        if (accepts && !IsRobot(id)) Realm.Feature<Mail>().TellMembership(id, guild, isIn: true);
        // The applicant is added to the recruiters so that a refusal arrives as well; Union avoids
        // a double message.
        request.ReplyTo(Recruiters(guild).Union([id]), id, accepts ? 1 : 0, guild.Id);
    }

    // A master who goes leaves the guild to the highest member, a person before any robot; the last one closes it.
    private void Leave(GuildRequest request)
    {
        var (guild, me) = (request.Guild, request.Me);
        Write(guild, GuildEvent.Leave, me.Id, [me.Rank, NameOf(me.Id)]);
        Dismiss(guild, me);
        // Counted after the dismissal, so 0 means that the last member has just gone. The log
        // entry written above is then cleared with the rest.
        if (guild.Members.Count == 0)
        {
            Book.Guilds.Remove(guild);
            LogOf(guild).Clear();
        }
        else if (me.Post == GuildPosts.Master)
        {
            Crown(guild);
        }
        request.Reply();
    }

    private void Crown(Guild guild)
    {
        // Needs at least one member who is not the master. Leave ensures this by closing an empty
        // guild instead.
        var heir = HeirOf(guild)!;
        heir.Post = GuildPosts.Master;
        Announce(guild, heir);
    }

    /// <summary>
    /// To be called once the new master holds the post, because Figures reads the guild's master
    /// and heir afresh for each member.
    /// </summary>
    private void Announce(Guild guild, GuildMember master)
    {
        guild.Offers.RemoveAll(offer => offer.RoleId == master.Id);
        Write(guild, GuildEvent.NewMaster, master.Id, [NameOf(master.Id)]);
        foreach (var member in guild.Members) Online(member.Id)?.Send("SC_Response_GuildData", 0, Figures(guild, member), 1);
    }

    /// <summary>
    /// False sorts before true, so a person at post 7 goes before a robot at post 2; among equals
    /// the lower post number wins. Null if the master is alone.
    /// </summary>
    private GuildMember? HeirOf(Guild guild) => guild.Members.Where(member => member.Post != GuildPosts.Master)
        .MinBy(member => (IsRobot(member.Id), member.Post));

    // A removal costs half the price of the post, which goes into the chest.
    private void Kick(GuildRequest request)
    {
        var (guild, me) = (request.Guild, request.Me);
        var member = guild.Member(request.Arguments.Int(0)) ?? throw request.Refuse(GuildError.UnknownMember);
        request.RequireRight("expulsion");
        // A smaller number is a higher rank. Members of equal rank cannot remove each other, nor
        // can anyone remove themselves.
        request.Require(me.Rank < member.Rank, GuildError.NoRight);
        request.PayGems(PriceOf(member.Rank) / 2);
        // The chest receives its share only after the payment has gone through.
        guild.Wealth += PriceOf(member.Rank) / 2;
        Dismiss(guild, member);
        if (!IsRobot(member.Id)) Realm.Feature<Mail>().TellMembership(member.Id, guild, isIn: false);
        // The member object keeps its rank after the dismissal, so the log can still name it.
        Write(guild, GuildEvent.Kick, member.Id, [me.Rank, NameOf(me.Id), member.Rank, NameOf(member.Id)]);
        request.ReplyTo([me.Id, member.Id], member.Id);
    }

    private void Dismiss(Guild guild, GuildMember member)
    {
        // The seat goes before the membership, because the war's heartbeat takes for granted that
        // whoever sits in a team has a guild.
        Realm.Feature<GuildWar>().Withdraw(guild, member.Id, isArriving: true);
        guild.Members.Remove(member);
        guild.Offers.RemoveAll(offer => offer.RoleId == member.Id);
    }
}
