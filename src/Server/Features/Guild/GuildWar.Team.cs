/*
 * Forms war teams within a guild, from the captain's first seat through invitations and answers to
 * leaving, kicking and dissolving. Teams hang on their Guild, and TeamOf finds a player's team by
 * searching the seats there. Invite adds an offer, Answer or JoinTeam turns it into a seat through
 * Seat, and Withdraw or Kick gives the seat up through Unseat, unless the whole team is dissolved.
 * Offers stand only for free positions, and Seat keeps this true by moving or dropping the offers
 * for the position it fills. Handlers reply to the asking player themselves or let Tell reach the
 * team.
 */
using System.Text.Json.Serialization;

namespace Lantern.Server;

/// <summary>A seat of a war team, taken or offered. Positions: 1 forward, 2 centre, 3 captain.</summary>
public sealed record WarSeat(int RoleId, int Position)
{
    /// <summary>
    /// This counts in the record's equality too. Invitations are looked up by value with a fresh
    /// WarSeat, which works only because an offer is never marked ready; Seat sets the flag on a
    /// copy.
    /// </summary>
    public bool IsReady { get; set; }
}

/// <summary>Up to three members of a guild who go to war together.</summary>
public sealed class WarTeam
{
    public const int CaptainsSeat = 3;

    public int Id { get; set; }
    public List<WarSeat> Seats { get; set; } = [];
    public List<WarSeat> Invitations { get; set; } = [];

    /// <summary>When the search for a rival ends; none while there is no search.</summary>
    public double? MatchesAt { get; set; }

    /// <summary>
    /// Throws when nobody sits in the captain's seat, so a captain is never unseated from a team
    /// that lives on: Withdraw dissolves it instead.
    /// </summary>
    [JsonIgnore] public int Captain => Seats.Single(seat => seat.Position == CaptainsSeat).RoleId;
    [JsonIgnore] public List<int> Roles => Seats.ConvertAll(seat => seat.RoleId);

    public bool IsFree(int position) => Seats.TrueForAll(seat => seat.Position != position);
}

// Forming a team. After every change, all its members are sent its seats.
public sealed partial class GuildWar
{
    private const int Join = 1, Decline = 2, PeopleFirstSeconds = 20;

    /// <summary>
    /// Null for a role without a guild as well as for one without a team.
    /// </summary>
    public WarTeam? TeamOf(int roleId) => Guilds.Of(roleId)?.Teams.Find(team => team.Roles.Contains(roleId));

    /// <summary>Takes a member out of every team and invitation; a captain's team is dissolved.</summary>
    /// <param name="isArriving">The member is gone, or has just come back: only the others need to be told.</param>
    internal void Withdraw(Guild guild, int roleId, bool isArriving = false)
    {
        DropInvitations(guild, roleId);
        if (TeamOf(roleId) is not { } team) return;
        // Has to be read before the seats change, as Captain throws once the captain's seat is
        // gone.
        var isCaptain = team.Captain == roleId;
        // Removed before the messages below, so that they reach only the others. In the other case
        // the member keeps the seat until Tell has run, and so gets the message too.
        if (isArriving) team.Seats.RemoveAll(seat => seat.RoleId == roleId);
        if (isCaptain)
        {
            guild.Teams.Remove(team);
            Tell(team, "SC_Response_DissolveTeam", roleId);
            // These offers vanished with the team, so the invited must load their lists again.
            foreach (var seat in team.Invitations) TellInvited(roleId, seat);
            return;
        }
        Tell(team, "SC_Response_LeaveTeam", roleId, Guilds.PersonOf(roleId).Name);
        Unseat(team, roleId);
    }

    private void DropInvitations(Guild guild, int roleId)
    {
        // The team's members see which positions have offers, so a team that lost one is sent its
        // seats again.
        foreach (var team in guild.Teams)
            if (team.Invitations.RemoveAll(offer => offer.RoleId == roleId) > 0) TellSeats(team);
    }

    /// <summary>Takes the members who have left the world out of their team; true if there were any.</summary>
    private bool DismissTheAbsent(Guild guild, WarTeam team)
    {
        // Roles and FindAll both build new lists, so Withdraw can change the seats during the
        // loop. If the captain is among the absent, the team is dissolved, and TeamOf finds
        // nothing for those after him.
        var gone = team.Roles.FindAll(id => !Guilds.IsOnline(id));
        gone.ForEach(id => Withdraw(guild, id, isArriving: true));
        return gone.Count > 0;
    }

    private void AddTeams()
    {
        On("CS_TeamInfo", "SC_TeamInfo", request =>
        {
            // Having no team is answered directly here with its error number, not by a refusal.
            if (TeamOf(request.Player.Id) is { } team) request.Reply(SeatsOf(team), AskedSeats(team));
            else request.Player.Send("SC_TeamInfo", (int)GuildError.NoTeam);
        });
        On("CS_Request_StartInvite", "SC_Response_StartInvite", StartTeam);
        On("CS_Request_CanInviteList", "SC_Response_CanInviteList", ListInvitable);
        On("CS_Request_InviteInTeam", "SC_Response_InviteInTeam", Invite);
        On("CS_Request_InviteList", "SC_Response_InviteList", ListInvitations);
        On("CS_Request_IsJoinTeam", "SC_Response_IsJoinTeam", Answer);
        On("CS_Request_JoinTeam", "SC_Response_JoinTeam", JoinTeam);
        On("CS_Request_KickOutTeam", "SC_Response_KickOutTeam", Kick);
        On("CS_Request_DissolveTeam", "SC_Response_DissolveTeam", request => Withdraw(request.Guild, Led(request).Captain));
        // A captain who leaves this way dissolves the team, so all in it get the reply for
        // dissolving and not this one.
        On("CS_Request_LeaveTeam", "SC_Response_LeaveTeam", request => Withdraw(request.Guild, SeatOf(request).RoleId));
        On("CS_Request_IsReady", "SC_Response_IsReady", request =>
        {
            // Readiness is frozen while the search for a rival runs.
            request.Require(Own(request).MatchesAt == null, GuildError.Matching);
            if (!Guilds.MayCall(request.Player.Id, request.Player.Id)) return;
            SeatOf(request).IsReady = request.Arguments.Flag(0);
            request.Reply();
            TellSeats(Own(request));
        });
    }

    private WarTeam Own(GuildRequest request) => TeamOf(request.Player.Id) ?? throw request.Refuse(GuildError.NoTeam);

    private WarSeat SeatOf(GuildRequest request) => Own(request).Seats.Single(seat => seat.RoleId == request.Player.Id);

    /// <summary>The team of which the player is the captain.</summary>
    private WarTeam Led(GuildRequest request) =>
        Own(request) is var team && team.Captain == request.Player.Id ? team : throw request.Refuse(GuildError.NotCaptain);

    /// <summary>
    /// Checks that the season has begun, that the war is open to this player, and that he sits in
    /// no team yet. Starting a team and taking a seat both pass through here, which keeps a player
    /// in one team at a time.
    /// </summary>
    private void RequireFreeForWar(GuildRequest request)
    {
        request.Require(Realm.Now >= Span.Begins, GuildError.WarClosed);
        request.Require(request.Player.Locks.IsOpen(OpenFunction), GuildError.WarLocked);
        request.Require(TeamOf(request.Player.Id) == null, GuildError.InTeam);
    }

    /// <summary>
    /// The leading 0 is the code for success with which guild replies begin. Members who are not in
    /// the world are skipped.
    /// </summary>
    private void Tell(WarTeam team, string reply, params object[] values)
    {
        foreach (var role in team.Roles) Guilds.Online(role)?.Send(reply, [0, .. values]);
    }

    /// <summary>
    /// Offers for positions 1 and 2 are sent as 1 &lt;&lt; 1 | 1 &lt;&lt; 2 = 6.
    /// </summary>
    private void TellSeats(WarTeam team) => Tell(team, "SC_TeamInfo", SeatsOf(team), AskedSeats(team));

    // A bit for each position to which somebody is invited.
    private static int AskedSeats(WarTeam team) => team.Invitations.Aggregate(0, (seats, offer) => seats | 1 << offer.Position);

    private TableText SeatsOf(WarTeam team) => TableText.List(team.Seats.Select(seat =>
    {
        var person = Guilds.PersonOf(seat.RoleId);
        return new TableText
        {
            ["position"] = seat.Position, ["sId"] = person.Id, ["name"] = person.Name, ["levelObg"] = person.Level, ["vip"] = person.Vip,
            ["icon"] = person.Portrait, ["state"] = seat.IsReady ? 1 : 0,
        };
    }));

    private void StartTeam(GuildRequest request)
    {
        RequireFreeForWar(request);
        // Teams whose captain has left the world are cleared first. FindAll makes a copy, because
        // dissolving removes teams from the guild's own list.
        foreach (var other in request.Guild.Teams.FindAll(other => !Guilds.IsOnline(other.Captain))) DismissTheAbsent(request.Guild, other);
        // The captain counts as ready from the start. The id comes from the counter that all
        // guilds share.
        var team = new WarTeam { Id = ++Guilds.Book.LastId, Seats = [new(request.Player.Id, WarTeam.CaptainsSeat) { IsReady = true }] };
        request.Guild.Teams.Add(team);
        request.Player.Memory<Service>().HasSat = true;
        request.Reply();
        TellSeats(team);
    }

    /// <summary>
    /// A person must be in the world with the war open to him; Online gives null for the absent,
    /// which fails the comparison with true.
    /// </summary>
    private bool IsInvitable(int id) =>
        TeamOf(id) == null && (Guilds.IsRobot(id) || Guilds.Online(id)?.Locks.IsOpen(OpenFunction) == true);

    private void ListInvitable(GuildRequest request)
    {
        var (team, position) = (Led(request), request.Arguments.Int(0));
        // People first: robots are always free.
        var free = request.Guild.Members.Where(member => IsInvitable(member.Id)).OrderBy(member => Guilds.IsRobot(member.Id));
        // Here "position" is the member's rank in the guild, not a seat. The state is 1 if the
        // member already has an offer for the position that was asked about.
        request.Reply(TableText.List(free.Select(member => new TableText
        {
            ["sId"] = member.Id, ["name"] = Guilds.PersonOf(member.Id).Name, ["levelObg"] = Guilds.PersonOf(member.Id).Level,
            ["position"] = member.Rank, ["state"] = team.Invitations.Contains(new WarSeat(member.Id, position)) ? 1 : 0,
        })));
    }

    private void Invite(GuildRequest request)
    {
        // The range ends below the captain's seat, so that one can't be offered.
        var (team, seat) = (Led(request), new WarSeat(request.Arguments.Int(0), request.Arguments.Int(1, 1, WarTeam.CaptainsSeat - 1)));
        request.Require(request.Guild.Member(seat.RoleId) != null && IsInvitable(seat.RoleId), GuildError.UnknownMember);
        request.Require(team.IsFree(seat.Position), GuildError.SeatTaken);
        // A repeated invitation is not stored twice and doesn't prolong the robots' wait, but the
        // reply and the call to the invited go out again. One member may hold offers for both
        // positions.
        if (!team.Invitations.Contains(seat))
        {
            team.Invitations.Add(seat);
            TellSeats(team);
            if (!Guilds.IsRobot(seat.RoleId)) request.Player.Memory<Service>().RobotsWaitUntil = Realm.Moment + PeopleFirstSeconds;
        }
        request.Reply(seat.RoleId);
        TellInvited(request.Player.Id, seat);
    }

    /// <summary>Tells somebody that the list of invitations has changed.</summary>
    private void TellInvited(int captain, WarSeat seat)
    {
        if (Guilds.MayCall(captain, seat.RoleId)) Guilds.Online(seat.RoleId)?.Send("SC_Response_Other_Invite", 0);
    }

    private void ListInvitations(GuildRequest request) => request.Reply(TableText.List(
        from team in request.Guild.Teams
        from seat in team.Invitations
        where seat.RoleId == request.Player.Id
        let captain = Guilds.PersonOf(team.Captain)
        select new TableText
        {
            ["name"] = captain.Name, ["captainID"] = captain.Id, ["teamID"] = team.Id, ["invitedID"] = seat.RoleId,
            ["levelObg"] = captain.Level, ["position"] = seat.Position,
        }));

    private void Answer(GuildRequest request)
    {
        // The arguments: team, position, and 1 to join or 2 to decline.
        var (teamId, answer) = (request.Arguments.Int(0), request.Arguments.Int(2, Join, Decline));
        var (team, seat) = (request.Guild.Teams.Find(team => team.Id == teamId), new WarSeat(request.Player.Id, request.Arguments.Int(1)));
        // The seat may have been taken meanwhile, and the invitation changed to another one.
        if (answer == Join && team?.Invitations.Contains(seat) == false)
            seat = team.Invitations.Find(offer => offer.RoleId == seat.RoleId) ?? seat;
        // Joining needs an offer that still exists, and a vanished team fails here too. Declining
        // succeeds even if the offer or the team is gone. Remove runs first, so a declined offer
        // is really taken out.
        request.Require(team?.Invitations.Remove(seat) == true || answer == Decline, GuildError.NoOffer);
        if (answer == Join) RequireFreeForWar(request);
        request.Reply(teamId, seat.Position, answer);
        if (answer == Join) Seat(team!, seat);
        else if (team != null) TellSeats(team);
    }

    /// <summary>Takes whichever seat of a team the player was offered.</summary>
    private void JoinTeam(GuildRequest request)
    {
        var team = request.Guild.Teams.Find(team => team.Id == request.Arguments.Int(0));
        // The offer needn't be removed here, since Seat drops all that the player holds. That its
        // position is free follows from how Seat treats offers.
        var seat = team?.Invitations.Find(seat => seat.RoleId == request.Player.Id) ?? throw request.Refuse(GuildError.NoOffer);
        RequireFreeForWar(request);
        request.Reply();
        Seat(team!, seat);
    }

    // A robot would always answer first, so for a while it leaves a seat to the people who were invited to it too.
    private bool RobotAccepts(Player captain, WarTeam team, WarSeat offer) => Guilds.IsRobot(offer.RoleId)
        && (Realm.Moment >= captain.Memory<Service>().RobotsWaitUntil
            || team.Invitations.TrueForAll(other => other.Position != offer.Position || Guilds.IsRobot(other.RoleId)));

    /// <summary>Gives somebody a seat. Others who were invited to it are offered the next free one.</summary>
    private void Seat(WarTeam team, WarSeat seat)
    {
        // Goes through all teams of the guild, so nobody who is seated keeps an offer elsewhere.
        // It also keeps the new member out of the late ones below.
        DropInvitations(Guilds.Of(seat.RoleId)!, seat.RoleId);
        Guilds.Online(seat.RoleId)?.Memory<Service>().HasSat = true;
        team.Seats.Add(seat with { IsReady = Guilds.IsRobot(seat.RoleId) });
        var late = team.Invitations.FindAll(offer => offer.Position == seat.Position);
        team.Invitations.RemoveAll(late.Contains);
        // The new seat is already added, so it can't be found free again. If B and C were offered
        // position 1 and C also 2, then once A takes 1, B is moved to 2, and Except stops C from
        // getting 2 twice. With no seat free, next is 0 and the late offers lapse.
        if (Enumerable.Range(1, WarTeam.CaptainsSeat - 1).FirstOrDefault(team.IsFree) is var next and not 0)
            team.Invitations.AddRange(late.Select(offer => offer with { Position = next }).Except(team.Invitations));
        foreach (var offer in late) Guilds.Online(offer.RoleId)?.Send("SC_Response_Other_Invite", 0);
        TellSeats(team);
    }

    private void Kick(GuildRequest request)
    {
        var (team, id) = (Led(request), request.Arguments.Int(0));
        request.Require(id != team.Captain && team.Roles.Contains(id), GuildError.UnknownMember);
        // Sent before the seat is emptied, so that the one kicked out hears of it too.
        request.ReplyTo(team.Roles, team.Captain, id, Guilds.PersonOf(id).Name);
        Unseat(team, id);
    }

    private void Unseat(WarTeam team, int roleId)
    {
        team.Seats.RemoveAll(seat => seat.RoleId == roleId);
        // A search begun with the former members must not go on with fewer.
        StopMatching(team);
        TellSeats(team);
    }
}
