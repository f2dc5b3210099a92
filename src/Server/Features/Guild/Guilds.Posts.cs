/*
 * Answers the screens on which guild members look at posts, buy a vacant one, offer one to
 * somebody or hand over the mastership. AddPosts ties each request to a handler, which finds the
 * guild and the asking member in its GuildRequest and replies through it. An offer to a player is
 * kept in guild.Offers and announced by mail, and AnswerInvitation later looks for it there; a
 * robot is placed at once. Buying and accepting both go through PayFor, which must run before the
 * post is filled, because it insists on a vacancy. Rank 1 is the master's, and a larger number
 * stands lower.
 */
namespace Lantern.Server;

// The tree of posts: looking at it, buying a post, and offering one.
public sealed partial class Guilds
{
    /// <summary>
    /// The values of the first argument of ListRank, as the client sends them.
    /// </summary>
    private const int WholeGuild = 1, OwnBranch = 2;

    /// <summary>
    /// Called from the constructor. On wraps the handlers in Coded, so they run only if the guild
    /// function is open for the asking player.
    /// </summary>
    private void AddPosts()
    {
        On("CS_Request_Relation", "SC_Response_Relation", ShowTree);
        On("CS_Requset_GuildQuickLookData", "SC_Response_GuildQuickLookData", ListRank);
        On("CS_Request_PositionList", "SC_Response_PositionList", ListVacancies);
        On("CS_Request_PromotionDemoted", "SC_Response_PromotionDemoted", Buy);
        // Both candidate lists share ListCandidates and differ only in the ids: here the members
        // who stand below the asker, next the asker's friends together with guildless robots near
        // their level.
        On("CS_Request_GuildAllMemberMessage", "SC_Response_GuildAllMemberMessage", request => ListCandidates(request,
            request.Guild.Members.Where(member => member.Rank > request.Me.Rank).Select(member => member.Id)));
        On("CS_Request_GuildAllFriendMessage", "SC_Response_GuildAllFriendMessage", request => ListCandidates(request,
            Realm.Feature<Friends>().Of(request.Player.Id).Union(FreeRobots(request.Player.Profile.Level))));
        On("CS_Request_Invite", "SC_Response_Invite", Offer);
        On("CS_Request_InviteToTeam", "SC_Response_InviteToTeam", OfferRank);
        On("CS_Request_TeamPositionList", "SC_Response_TeamPositionList", ListWaysOf);
        On("CS_Request_InviteToGuild", "SC_Response_InviteToGuild", AnswerInvitation);
        On("CS_Request_Transfer", "SC_Response_Transfer", HandOver);
        On("CS_Request_IsSub", "CS_Response_IsSub", request => request.Reply(
            request.Guild.Member(request.Arguments.Int(0)) is { } member && member != request.Me
                && GuildPosts.Branch(request.Me.Post).Contains(member.Post)));
    }

    // The master and the heir change places.
    private void HandOver(GuildRequest request)
    {
        var (guild, me) = (request.Guild, request.Me);
        request.Require(me.Post == GuildPosts.Master, GuildError.NoRight);
        // A missing argument and an id from outside the guild end in the same refusal.
        var heir = (request.Arguments.Count > 0 ? guild.Member(request.Arguments.Int(0)) : null)
            ?? throw request.Refuse(GuildError.UnknownMember);
        request.Require(heir != me, GuildError.UnknownMember);
        (me.Post, heir.Post) = (heir.Post, me.Post);
        Announce(guild, heir);
        request.Reply();
    }

    /// <summary>
    /// The rank needs a row in guild_post_prices, as a missing one is not handled here.
    /// </summary>
    private int PriceOf(int rank) => Tables.Row("guild_post_prices", rank)!.Int("cost");

    private TableText Describe(Guild guild, int post)
    {
        var node = new TableText { ["position"] = GuildPosts.RankOf(post), ["positionID"] = post, ["id"] = post };
        // A vacant post is sent with its rank and number alone, without the keys for a person.
        if (guild.Holder(post) is not { } holder) return node;
        var person = PersonOf(holder.Id);
        (node["sId"], node["name"], node["icon"]) = (person.Id, person.Name, person.Portrait);
        (node["levelObg"], node["online"]) = (person.Level, person.IsOnline ? 1 : 0);
        return node;
    }

    // An apprentice has nobody below, and is shown among the others under their boss.
    private void ShowTree(GuildRequest request)
    {
        var asked = request.Arguments.Count > 0 ? request.Arguments.Int(0) : 0;
        // Zero, no argument or a number that is no post all fall back to the asker's own post.
        var centre = GuildPosts.Exists(asked) ? asked : request.Me.Post;
        if (GuildPosts.RankOf(centre) == GuildPosts.LowestRank) centre = GuildPosts.BossOf(centre);
        int[] shown = [GuildPosts.BossOf(centre), centre, .. GuildPosts.Below(centre)];
        // The filter drops numbers that are no posts, since the centre may be the master, who has
        // no boss.
        var nodes = shown.Where(GuildPosts.Exists).Select(post => Describe(request.Guild, post));
        request.Reply(GuildPosts.RankOf(centre), TableText.List(nodes));
    }

    private void ListRank(GuildRequest request)
    {
        var (mode, rank) = (request.Arguments.Int(0, WholeGuild, OwnBranch), request.Arguments.Int(1, 1, GuildPosts.LowestRank));
        // Zero or less means the asker's own post.
        var from = request.Arguments.Int(2) is > 0 and var named ? named : request.Me.Post;
        request.Require(GuildPosts.Exists(from), GuildError.NobodyThere);
        // Rank 1 has a single post, so the reply holds one node here and not a list.
        if (rank == 1)
        {
            request.Reply(Describe(request.Guild, GuildPosts.Master), mode);
            return;
        }
        while (GuildPosts.RankOf(from) > rank) from = GuildPosts.BossOf(from);
        // The loop has climbed from a lower post to the boss at the wanted rank. If somebody of
        // rank 5 asks for rank 3 in mode 2, the branch searched is that of their boss at rank 3.
        // In mode 1 the starting post makes no difference.
        var posts = GuildPosts.Branch(mode == WholeGuild ? GuildPosts.Master : from).Where(post => GuildPosts.RankOf(post) == rank);
        // False sorts before true, so taken posts come first and vacant ones last, otherwise in
        // their former order.
        request.Reply(TableText.List(posts.OrderBy(request.Guild.IsVacant).Select(post => Describe(request.Guild, post))), mode);
    }

    private void ListVacancies(GuildRequest request)
    {
        var (guild, rank) = (request.Guild, request.Arguments.Int(0, 2, GuildPosts.LowestRank));
        request.Reply(TableText.List(GuildPosts.OfRank(rank).Where(guild.IsVacant).Select(post => Vacancy(guild, post))), 0, rank);
    }

    private TableText Vacancy(Guild guild, int post)
    {
        var offer = new TableText { ["id"] = post, ["position"] = GuildPosts.RankOf(post) };
        // If the boss's post is vacant too, supName is left out.
        if (guild.Holder(GuildPosts.BossOf(post)) is { } boss) offer["supName"] = NameOf(boss.Id);
        return offer;
    }

    // Where a member could go: the vacant posts of the other ranks.
    private void ListWaysOf(GuildRequest request)
    {
        var guild = request.Guild;
        var member = guild.Member(request.Arguments.Int(0)) ?? throw request.Refuse(GuildError.UnknownMember);
        request.Reply(TableText.List(GuildPosts.All.Where(post => guild.IsVacant(post) && GuildPosts.RankOf(post) != member.Rank)
            .Select(post => Vacancy(guild, post))));
    }

    // The post is the last argument; the rank, which may stand before it, follows from it.
    private void Buy(GuildRequest request)
    {
        var (guild, me, post) = (request.Guild, request.Me, request.Arguments.Int(request.Arguments.Count > 1 ? 1 : 0));
        // Moving the master would leave the guild without one; HandOver is the way to change
        // places.
        request.Require(me.Post != GuildPosts.Master, GuildError.MasterStays);
        PayFor(request, guild, post);
        Move(guild, me, post);
        request.Reply(me.Rank, post);
    }

    /// <summary>
    /// The player who sends the request pays, and the guild's wealth grows by the same number: a
    /// post costing 50 gems adds 50.
    /// </summary>
    private void PayFor(GuildRequest request, Guild guild, int post)
    {
        request.Require(guild.IsVacant(post), GuildError.PostTaken);
        request.PayGems(PriceOf(GuildPosts.RankOf(post)));
        guild.Wealth += PriceOf(GuildPosts.RankOf(post));
    }

    private void Move(Guild guild, GuildMember member, int post)
    {
        member.Post = post;
        // The post is filled now, so offers of it to other people lapse as well.
        guild.Offers.RemoveAll(offer => offer.Post == post);
        Write(guild, GuildEvent.Promotion, member.Id, [NameOf(member.Id), member.Rank]);
    }

    // The arguments: 0, and the post for which somebody is sought.
    private void ListCandidates(GuildRequest request, IEnumerable<int> ids)
    {
        var (guild, post) = (request.Guild, request.Arguments.Int(1));
        request.Reply(TableText.List(ids.Select(PersonOf).Select(person =>
        {
            var theirs = Of(person.Id);
            // Somebody without a guild must be allowed to join, and somebody with one must be in
            // this very guild. A member of another guild therefore gets bouton 1, as does a person
            // whose offer for this post still stands.
            var isFree = (theirs == null ? MayJoin(person.Id) : theirs == guild) && !IsAsked(guild, new PostOffer(person.Id, post));
            var candidate = new TableText
            {
                ["name"] = person.Name, ["lvl"] = person.Level, ["sId"] = person.Id, ["roleSID"] = person.Id, ["onLine"] = person.IsOnline,
                ["position"] = guild.Member(person.Id)?.Rank ?? 0, ["bouton"] = isFree ? 0 : 1,
            };
            if (theirs != null) candidate["guildName"] = theirs.Name;
            return candidate;
        })));
    }

    /// <summary>
    /// A player whose guild function is locked could not even answer, because Coded would refuse
    /// the request.
    /// </summary>
    private bool MayJoin(int outsider) => IsRobot(outsider) || new Locks(Realm, outsider).IsOpen(OpenFunction);

    /// <summary>An offer whose letter is gone does not count, so that the player can be asked again.</summary>
    private bool IsAsked(Guild guild, PostOffer offer) =>
        guild.Offers.Contains(offer) && Realm.Feature<Mail>().Holds(offer.RoleId, guild, offer.Post);

    // The offer comes by mail, and to a member in the log too. A robot takes it at once.
    // The arguments: a role, and from the tree of posts also the rank and the post.
    private void Offer(GuildRequest request)
    {
        var (guild, id) = (request.Guild, request.Arguments.Int(0));
        var post = request.Arguments.Count > 2 ? request.Arguments.Int(2) : GuildPosts.OfRank(GuildPosts.LowestRank).First(guild.IsVacant);
        Offer(request, guild, id, post);
        request.Reply(0, id);
    }

    private void OfferRank(GuildRequest request)
    {
        var (guild, me, id, rank) = (request.Guild, request.Me,
            request.Arguments.Int(0), request.Arguments.Int(1, 2, GuildPosts.LowestRank));
        request.Require(guild.Member(id) != null, GuildError.UnknownMember);
        // The asker's own branch stands first, so the first entry is a vacancy there if one
        // exists, and otherwise one elsewhere in the guild. Posts listed twice do no harm, as only
        // the first entry is used.
        var branch = GuildPosts.Branch(me.Post).Concat(GuildPosts.All)
            .Where(post => GuildPosts.RankOf(post) == rank && guild.IsVacant(post)).ToList();
        request.Require(branch.Count > 0, GuildError.PostTaken);
        Offer(request, guild, id, branch[0]);
        request.ReplyTo([me.Id, id], me.Id, id, rank, NameOf(me.Id));
    }

    private void Offer(GuildRequest request, Guild guild, int id, int post)
    {
        var (me, member) = (request.Me, guild.Member(id));
        request.RequireRight("recruit");
        request.Require(guild.IsVacant(post), GuildError.PostTaken);
        // An asker of rank 2 can offer posts from rank 3 down, and only to outsiders or to members
        // from rank 3 down.
        request.Require(GuildPosts.RankOf(post) > me.Rank && (member == null || member.Rank > me.Rank), GuildError.NoRight);
        // Robots have no row in roles, so they are let through before the query.
        request.Require(IsRobot(id) || Realm.Store.First("SELECT 1 FROM roles WHERE id = $1", _ => true, id), GuildError.UnknownMember);
        request.Require(member != null || Of(id) == null, GuildError.HasGuild);
        request.Require(member != null || MayJoin(id), GuildError.LockedForThem);
        request.Require(member != null || HasRoom(guild), GuildError.Full);

        // Robots pay nothing and get no letter.
        if (IsRobot(id))
        {
            if (member == null) Admit(guild, id, post);
            else Move(guild, member, post);
            return;
        }
        // MayCall uses up one of the allowed calls, so it comes last, after the checks that could
        // still refuse the offer.
        request.Require(!Realm.Feature<Friends>().Blocks(id, me.Id) && MayCall(me.Id, id), GuildError.NotNow);
        var offer = new PostOffer(id, post);
        if (!IsAsked(guild, offer))
        {
            // A new offer replaces the guild's earlier one to the same person, whatever post that
            // was for.
            guild.Offers.RemoveAll(other => other.RoleId == id);
            guild.Offers.Add(offer);
            if (member != null) Write(guild, GuildEvent.Offer, me.Id, [NameOf(me.Id), me.Id, post, GuildPosts.RankOf(post)], reader: id);
            Realm.Feature<Mail>().Invite(id, NameOf(me.Id), guild, post, member != null, me.Rank);
        }
    }

    // The arguments: guild, yes or no, the letter, rank, post.
    private void AnswerInvitation(GuildRequest request)
    {
        var (player, guildId, accepts, post) =
            (request.Player, request.Arguments.Int(0), request.Arguments.Flag(1), request.Arguments.Int(4));
        var guild = All.FirstOrDefault(guild => guild.Id == guildId);
        // A refusal takes the offer away just as an acceptance does. An unknown guild counts as no
        // offer.
        var wasOffered = guild?.Offers.Remove(new PostOffer(player.Id, post)) == true;
        if (accepts)
        {
            // The player may have pressed the button twice, and the first press has done it.
            if (!wasOffered && guild?.Member(player.Id)?.Rank == GuildPosts.RankOf(post))
            {
                request.Reply(guild.Id);
                return;
            }
            // Past this point the guild is known to exist, since an offer was found in it.
            request.Require(wasOffered, GuildError.NoOffer);
            if (guild!.Member(player.Id) is { } member)
            {
                request.Require(member.Post != GuildPosts.Master, GuildError.MasterStays);
                PayFor(request, guild, post);
                Move(guild, member, post);
                request.Reply(guild.Id);
                return;
            }
            // The player may have joined another guild since the offer was made.
            request.Require(Of(player.Id) == null, GuildError.HasGuild);
            request.Require(HasRoom(guild!), GuildError.Full);

            // All places for apprentices are alike.
            if (GuildPosts.RankOf(post) == GuildPosts.LowestRank && !guild!.IsVacant(post))
                post = GuildPosts.OfRank(GuildPosts.LowestRank).First(guild.IsVacant);
            // Comes after the change of post, so that the vacancy is checked for the place really
            // given.
            PayFor(request, guild!, post);
            Admit(guild!, player.Id, post);
        }
        // Somebody who declines and has no guild gets 0; a member who declines gets the id of
        // their present guild.
        request.Reply(Of(player.Id)?.Id ?? 0);
    }
}
