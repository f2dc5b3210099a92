/*
 * Takes a guild's team from the search for an opponent to the payment after the fight.
 * StartMatching only notes a moment in MatchesAt; a later heartbeat of the captain finds it
 * reached and calls Match, which builds both sides and creates the War. Heartbeats of the
 * participants then advance that War, which is found through the Service in each player's memory.
 * The War gets Settle as its callback, and Settle books the result for the guilds before it pays
 * the people. EndSeason stores the standings and then resets the guilds' counts.
 */
namespace Lantern.Server;

/// <summary>A role's record in the guild war.</summary>
public sealed class GuildWarState
{
    /// <summary>The season of <see cref="Wins"/>.</summary>
    public int Season { get; set; }

    /// <summary>
    /// Pay sets this to 0 at the first fight of another week, so until then it still holds the
    /// count of the week in Season.
    /// </summary>
    public int Wins { get; set; }
    /// <summary>
    /// Pay only raises this, so it outlasts the seasons.
    /// </summary>
    public int MostWins { get; set; }

    /// <summary>The day of <see cref="Fights"/>.</summary>
    public int Day { get; set; }

    /// <summary>
    /// Starts again at 1 with the first fight of another day, and goes on counting beyond the paid
    /// fights.
    /// </summary>
    public int Fights { get; set; }
}

/// <summary>
/// The guild war, whose seasons last from Monday to Monday. A full team meets another that searches, or three robots of another guild.
/// </summary>
public sealed partial class GuildWar : Feature
{
    private const int OpenFunction = 130, WarMap = 4, WarTasks = 4;
    private const int CountingSeconds = 12 * 3600, SearchSeconds = 4, PaidFightsPerDay = 3, SeasonsKept = 3;

    // What a player does in a turn. The client lets the robots of the player's own side drum by themselves.
    private const int LooksOn = 0, Drums = 1, LeadsRobots = 2;

    // The client takes the reward table's headings and first column from its texts.
    private const int TitleText = 610190, DescriptionText = 610191, ResultText = 610192, RewardText = 610193, ClosingText = 610194;

    public GuildWar(Realm realm) : base(realm)
    {
        AddTeams();
        On("CS_GuildWar_MatchingStart", "SC_GuildWar_MatchingStart", StartMatching);
        // StopMatching tells the whole team itself, and sends nothing when no search is running.
        On("CS_GuildWar_MatchingCancel", "SC_GuildWar_MatchingCancel", request => StopMatching(Own(request)));
        On("CS_Request_GuildWar_BaseInfo", "SC_Response_GuildWar_BaseInfo", Summarise);
        On("CS_Request_GuildWar_RewardText", "SC_Response_GuildWar_RewardText", ListRewards);
        On("CS_Request_GuildWar_CurRank", "SC_Response_GuildWar_CurRank", request =>
            request.Reply(TableText.List(Standings.Select(guild =>
                new TableText { ["guildID"] = guild.Id, ["name"] = guild.Name, ["win"] = guild.Wins }))));
        On("CS_Request_WarRecord", "SC_Response_WarRecord", request => request.Reply(TableText.List(LastSeason.Select(line =>
            new TableText { ["name"] = line.Name, ["win"] = line.Wins, ["battleCount"] = line.Fights }))));
        On("CS_GuildWar_ExitGuildWar", request => request.Reply("SC_GuildWar_ExitGuildWar", 0));
        // Only the argument 1 is a vote for surrender; any other number is a vote against. A
        // player without a war is ignored.
        On("CS_Request_GuildWar_Surrender", request => WarOf(request.Player)?.Vote(request.Player, yes: request.Int(0) == 1));
    }

    /// <summary>The guild with the most wins of this season first.</summary>
    public IEnumerable<Guild> Standings => Guilds.All.OrderByDescending(guild => guild.Wins);

    /// <summary>The current season. It begins on Monday at noon; before that, the wins of the last one are counted.</summary>
    public (long Begins, long Ends) Span => (Realm.WeekSpan.Begins + CountingSeconds, Realm.WeekSpan.Ends);

    private Guilds Guilds => Realm.Feature<Guilds>();

    /// <summary>
    /// The newest stored season before this week, or an empty list if there is none. A season
    /// stored under the current week is passed over.
    /// </summary>
    private List<WarStanding> LastSeason =>
        Guilds.Book.Seasons.Where(season => season.Week < Realm.ThisWeek).MaxBy(season => season.Week)?.Standings ?? [];

    /// <summary>
    /// Only the speaker of a side gets more than LooksOn, and only on the war map during a bout:
    /// Drums if the speaker leads this turn, otherwise LeadsRobots.
    /// </summary>
    public override void Describe(Player player, Unit own) =>
        own["PLAYER_IS_GUILD_WAR_FIGHTING"] = player.Map.Id != WarMap || Bouts.Of(player) is not { } turn
            || turn.SideOf(player).Speaker != player
            ? LooksOn
            : turn.IsLedBy(player) ? Drums : LeadsRobots;

    public override void OnLeaveMap(Player player)
    {
        // Leaving the map between two turns does not count as leaving the war, so the player keeps
        // the link to it.
        if (WarOf(player) is not { IsBetweenTurns: false } war) return;
        war.Leave(player);
        player.Memory<Service>().War = null;
    }

    // A member whose connection ends leaves the team. The heartbeats of the other members see to that; if there were none, it happens here.
    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges && Guilds.Of(player.Id) is { } guild) Withdraw(guild, player.Id, isArriving: true);
    }

    public override void OnHeartbeat(Player player)
    {
        WarOf(player)?.Advance();
        // HasSat comes first because it spares most heartbeats the search through the guilds.
        if (!player.Memory<Service>().HasSat || !player.Map.IsCity || TeamOf(player.Id) is not { } team) return;
        // Only the captain's heartbeat goes on from here, so a team is filled and matched by one
        // member and not by each in turn.
        if (DismissTheAbsent(Guilds.Of(player.Id)!, team) || team.Captain != player.Id) return;
        while (team.Invitations.Find(offer => RobotAccepts(player, team, offer)) is { } accepted) Seat(team, accepted);
        // Without a search MatchesAt is null and the comparison is false.
        if (Realm.Moment >= team.MatchesAt) Match(Guilds.Of(player.Id)!, team);
    }

    /// <summary>Ends the season of that week and begins the current one, or goes on with it if a wrong clock had ended it.</summary>
    internal void EndSeason(int week)
    {
        // A season already stored under the current week means that it was ended too early; its
        // figures are taken up again below.
        var (book, present) = (Guilds.Book, Guilds.Book.Seasons.Find(season => season.Week == Realm.ThisWeek));
        // The standings must be copied before the loop below overwrites the wins and fights they
        // are made from.
        var ended = new WarSeason(week, [.. Standings.Select(guild => new WarStanding(guild.Name, guild.Wins, guild.Fights))]);
        // Two older seasons stay and the ended one follows. With weeks 10, 11 and 12 stored,
        // ending week 13 leaves 11, 12 and 13.
        book.Seasons = [.. book.Seasons.Where(season => season != present).TakeLast(SeasonsKept - 1), ended];
        foreach (var guild in Guilds.All)
        {
            // Lines are matched by the guild's name. A guild without a line, or with no season to
            // take up, starts at 0.
            var standing = present?.Standings.Find(line => line.Name == guild.Name);
            (guild.Wins, guild.Fights) = (standing?.Wins ?? 0, standing?.Fights ?? 0);
        }
    }

    /// <summary>
    /// Guilds is looked up inside the lambda, so only when a request arrives and not while this
    /// feature is being constructed.
    /// </summary>
    private void On(string request, string reply, Action<GuildRequest> handler) =>
        On(request, asked => Guilds.Coded(reply, handler)(asked));

    private void Summarise(GuildRequest request)
    {
        var (guild, me) = (request.Guild, Guilds.PersonOf(request.Player.Id));
        request.Reply(new TableText
        {
            ["guildIcon"] = guild.Flag, ["guildName"] = guild.Name, ["maxWinCount"] = request.Player.State<GuildWarState>().MostWins,
            ["rank"] = me.ArenaPoints, ["position"] = request.Me.Rank, ["guildContribution"] = request.Me.Given, ["levelObg"] = me.Level,
            ["icon"] = me.Portrait, ["vip"] = me.Vip,
        });
    }

    private void ListRewards(GuildRequest request)
    {
        // Rewards are joined as count|item, so 2 of item 7 and 5 of item 9 become "2|7_5|9".
        var rows = Tables.Rows("guild_war_rewards").Select(row => new object[]
        {
            row.Int("text"), string.Join('_', Gain.Listed(row, "reward").Select(gain => $"{gain.Count}|{gain.ItemId}")),
        });
        object[][] lines = [[TitleText], [DescriptionText], [ResultText, RewardText], .. rows, [ClosingText]];
        request.Reply(TableText.List(lines));
    }

    /// <summary>
    /// The captain's seat has the number of the team's size, so this asks for a full team. People
    /// must also be online in a city; robots need only be ready.
    /// </summary>
    private bool IsFit(WarTeam team) => team.Seats.Count == WarTeam.CaptainsSeat
        && team.Seats.TrueForAll(seat => seat.IsReady
            && (Guilds.IsRobot(seat.RoleId) || Guilds.Online(seat.RoleId) is { Map.IsCity: true }));

    /// <summary>
    /// Guilds with enough robots to fill a whole team, whether or not their people are online.
    /// </summary>
    private Guild[] RivalsOf(Guild guild) =>
        [.. Guilds.All.Where(other => other != guild && other.Members.Count(member => Guilds.IsRobot(member.Id)) >= WarTeam.CaptainsSeat)];

    private void StartMatching(GuildRequest request)
    {
        var team = Led(request);
        request.Require(IsFit(team), GuildError.NotReady);
        // Asked even if another team is searching, so that robots can step in when no such team is
        // found.
        request.Require(RivalsOf(request.Guild).Length > 0, GuildError.NoRival);
        // A repeated request does not prolong the search: started at 100 it ends at 104, even if
        // asked again at 102.
        team.MatchesAt ??= Realm.Moment + SearchSeconds;
        request.ReplyTo(team.Roles);
    }

    private void StopMatching(WarTeam team)
    {
        if (team.MatchesAt != null) Tell(team, "SC_GuildWar_MatchingCancel");
        team.MatchesAt = null;
    }

    private static War? WarOf(Player player) => player.Memory<Service>().War;

    private void Match(Guild guild, WarTeam team)
    {
        // The search ends before anything can fail, so a team that finds no opponent has to start
        // a new one.
        StopMatching(team);
        if (!IsFit(team)) return;
        // The first side serves only to find the largest army among its people. If they lead 3 and
        // 5, the second side and the opponent give each robot up to 5.
        var own = SideOf(guild, team.Seats, troops: 0);
        var troops = own.People.Max(person => Champion.Of(person).Army.Count);
        own = SideOf(guild, team.Seats, troops);
        if ((OtherTeamOf(guild) ?? RobotsAgainst(guild, team)) is not var (other, seats)) return;
        var war = new War(Realm, Realm.Maps[WarMap], own, SideOf(other, seats, troops), Settle);
        // Covers the people of both sides; without this link their heartbeats would not advance
        // the war.
        foreach (var (person, _) in war.People) person.Memory<Service>().War = war;
    }

    /// <summary>Another guild's team that searches, too.</summary>
    private (Guild, IEnumerable<WarSeat>)? OtherTeamOf(Guild guild)
    {
        foreach (var other in Guilds.All.Where(other => other != guild))
        {
            if (other.Teams.Find(team => team.MatchesAt != null && IsFit(team)) is not { } team) continue;
            // Ends the other team's search as well, or its captain's heartbeat would match it a
            // second time.
            StopMatching(team);
            return (other, team.Seats);
        }
        return null;
    }

    private (Guild, IEnumerable<WarSeat>)? RobotsAgainst(Guild guild, WarTeam team)
    {
        if (RivalsOf(guild) is not [_, ..] rivals) return null;
        var other = Realm.Chance.GetItems(rivals, 1)[0];
        var free = Realm.Feature<Robots>().All.Where(robot => other.Member(robot.Id) != null).ToList();
        return (other, team.Seats.ConvertAll(seat =>
        {
            // Takes the robot nearest in power: for 500, one of 450 goes before one of 620. It is
            // then removed so that it cannot fill two seats; RivalsOf has made sure that there are
            // enough.
            var equal = free.MinBy(robot => Math.Abs(robot.Power - Guilds.PersonOf(seat.RoleId).Power))!;
            free.Remove(equal);
            return new WarSeat(equal.Id, seat.Position);
        }));
    }

    /// <param name="troops">How many follow each robot.</param>
    private WarSide SideOf(Guild guild, IEnumerable<WarSeat> seats, int troops) => new(guild.Id, guild.Name, guild.Flag,
    [
        .. seats.OrderByDescending(seat => seat.Position).Select(seat =>
        {
            // This changes the team's own seat: people other than the captain must declare
            // themselves ready again for the next fight. IsFit therefore has to be asked before a
            // side is built.
            seat.IsReady = seat.Position == WarTeam.CaptainsSeat || Guilds.IsRobot(seat.RoleId);
            var colours = new Colours(seat.Position, guild.Name, guild.Flag, Guilds.PersonOf(seat.RoleId).Portrait);
            if (Guilds.Online(seat.RoleId) is { } player) return Champion.Of(player) with { Colours = colours };
            // IsFit has let only robots through without a connection, so whoever is not online
            // here is looked up as a robot.
            var robot = Realm.Feature<Robots>().Find(seat.RoleId)!;
            return new Champion(robot.Id, robot.Name, robot.ArenaPoints, [.. robot.Army.Take(Math.Max(troops, 1))])
            {
                Power = robot.Power, Race = robot.Race, Colours = colours,
            };
        }),
    ]);

    /// <param name="lead">Above 0 when the first side has won.</param>
    private void Settle(War war, int lead)
    {
        // The guilds are booked first because the messages of the second loop already contain
        // their new wins.
        foreach (var (index, side) in war.Sides.Index())
        {
            var isWon = index == 0 ? lead > 0 : lead < 0;
            var (guild, people) = (Book(side, isWon), war.People.Where(one => one.Side == index).Select(one => one.Person).ToList());
            // A side that is left without people, such as one of robots, gets its win counted but
            // neither a log entry nor gossip.
            if (!isWon || guild == null || people is not [var first, ..]) continue;
            Guilds.Write(guild, GuildEvent.Win, first.Id, [first.Profile.Name]);
            Realm.Feature<Gossip>().Remark(guild, "war");
        }
        foreach (var (person, side) in war.People.ToList())
        {
            var (own, other) = (war.Sides[side], war.Sides[1 - side]);
            // The lead is seen from the first side, so it is negated for the second: a lead of -2
            // is a win for side 1.
            var (result, theirs) = Math.Sign(side == 0 ? lead : -lead) switch
            {
                1 => (BoutResult.Win, BoutResult.Loss),
                0 => (BoutResult.Draw, BoutResult.Draw),
                _ => (BoutResult.Loss, BoutResult.Win),
            };
            // Paid before the message, which shows the player's wins including this fight.
            Pay(person, result, war.HowItEnded);
            person.Send("SC_GuildWar_DoneReward", CardsOf(own), own.Name, (int)result, own.Flag,
                CardsOf(other), other.Name, (int)theirs, other.Flag,
                Guilds.Of(person.Id)?.Wins ?? 0, person.State<GuildWarState>().Wins, (int)war.HowItEnded, own.Name);
        }

        static TableText CardsOf(WarSide side) => TableText.List(side.Team.Select(one => new TableText
        {
            ["name"] = one.Name, ["totalBattle"] = one.Power, ["icon"] = one.Colours!.Portrait, ["position"] = one.Colours.Seat,
        }));
    }

    private void Pay(Player player, BoutResult result, BoutEnd end)
    {
        var state = player.State<GuildWarState>();
        // Must come before the win is counted, or the first win of a week would be added to those
        // of an earlier one.
        if (state.Season != Realm.ThisWeek) (state.Season, state.Wins) = (Realm.ThisWeek, 0);
        (state.Fights, state.Day) = (state.Day == Realm.Today ? state.Fights + 1 : 1, Realm.Today);
        player.Did(Deed.GuildFight);
        // The third fight of a day is still paid, the fourth is not. The result itself selects the
        // row of rewards.
        if (state.Fights <= PaidFightsPerDay && (end != BoutEnd.GaveUp || result == BoutResult.Win))      // only the losers gave up
            player.Bag.Add(Gain.Listed(Tables.Row("guild_war_rewards", (int)result)!, "reward"));
        if (result != BoutResult.Win) return;
        state.MostWins = Math.Max(state.MostWins, ++state.Wins);
        // Compares with the exact number of wins just reached, so each step pays once a season,
        // and does so even after the day's paid fights.
        foreach (var task in Tables.Rows("tasks").Where(task => task.Int("q_mainType") == WarTasks && task.Int("q_time") == state.Wins))
            player.Bag.Add(Gain.Listed(task, "q_rewards_goods", ';', '_'));
    }

    /// <summary>Counts a fight for a side's guild, if that still exists.</summary>
    private Guild? Book(WarSide side, bool won)
    {
        var guild = Guilds.All.FirstOrDefault(guild => guild.Id == side.GuildId);
        // A draw adds a fight to both guilds and a win to neither.
        guild?.Fights += 1;
        guild?.Wins += won ? 1 : 0;
        return guild;
    }

    private sealed class Service
    {
        public War? War { get; set; }

        /// <summary>Has been in a team. The heartbeats of all other players need not look into the guilds.</summary>
        public bool HasSat { get; set; }

        /// <summary>For a captain: until when invited people come before robots.</summary>
        public double RobotsWaitUntil { get; set; }
    }
}
