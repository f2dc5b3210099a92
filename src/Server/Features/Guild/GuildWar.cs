namespace Lantern.Server;

/// <summary>A role's record in the guild war.</summary>
public sealed class GuildWarState
{
    /// <summary>The season of <see cref="Wins"/>.</summary>
    public int Season { get; set; }

    public int Wins { get; set; }
    public int MostWins { get; set; }

    /// <summary>The day of <see cref="Fights"/>.</summary>
    public int Day { get; set; }

    public int Fights { get; set; }
}

/// <summary>
/// The guild war, whose seasons last from Monday to Monday. A full team meets three robots of another guild;
/// each person in it fights them in a bout of their own, and each win counts for the guild.
/// </summary>
public sealed partial class GuildWar : Feature
{
    private const int OpenFunction = 130, WarMap = 4, WarTasks = 4;
    private const int SearchSeconds = 4, PaidFightsPerDay = 3;

    // The client takes the reward table's headings and first column from its texts.
    private const int TitleText = 610190, DescriptionText = 610191, ResultText = 610192, RewardText = 610193, ClosingText = 610194;

    public GuildWar(Realm realm) : base(realm)
    {
        AddTeams();
        On("CS_GuildWar_MatchingStart", "SC_GuildWar_MatchingStart", StartMatching);
        On("CS_GuildWar_MatchingCancel", "SC_GuildWar_MatchingCancel", request => StopMatching(Own(request)));
        On("CS_Request_GuildWar_BaseInfo", "SC_Response_GuildWar_BaseInfo", Summarise);
        On("CS_Request_GuildWar_RewardText", "SC_Response_GuildWar_RewardText", ListRewards);
        On("CS_Request_GuildWar_CurRank", "SC_Response_GuildWar_CurRank", request =>
            request.Reply(TableText.List(Standings.Select(guild => new TableText { ["name"] = guild.Name, ["win"] = guild.Wins }))));
        On("CS_Request_WarRecord", "SC_Response_WarRecord", request => request.Reply(TableText.List(Guilds.Book.LastSeason.Select(line =>
            new TableText { ["name"] = line.Name, ["win"] = line.Wins, ["battleCount"] = line.Fights }))));
    }

    /// <summary>The guild with the most wins of this season first.</summary>
    public IEnumerable<Guild> Standings => Guilds.All.OrderByDescending(guild => guild.Wins);

    private Guilds Guilds => Realm.Feature<Guilds>();

    public override void Describe(Player player, Unit own) => own["PLAYER_IS_GUILD_WAR_FIGHTING"] = player.Map.Id == WarMap ? 1 : 0;

    // A team does not outlast the connection of one who sits in it.
    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges && Guilds.Of(player.Id) is { } guild) Withdraw(guild, player.Id);
    }

    public override void OnHeartbeat(Player player)
    {
        if (!player.Memory<Captaincy>().HasLed || !player.Map.IsCity) return;
        if (TeamOf(player.Id) is not { } team || team.Captain != player.Id) return;
        while (team.Invitations.Find(seat => Guilds.IsRobot(seat.RoleId)) is { } accepted) Seat(team, accepted);
        if (Realm.Moment >= team.MatchesAt) Match(Guilds.Of(player.Id)!, team);
    }

    internal void EndSeason()
    {
        Guilds.Book.LastSeason = [.. Standings.Select(guild => new WarStanding(guild.Name, guild.Wins, guild.Fights))];
        foreach (var guild in Guilds.All) guild.Wins = guild.Fights = 0;
    }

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
        var rows = Tables.Rows("guild_war_rewards").Select(row => new object[]
        {
            row.Int("text"), string.Join('_', Gain.Listed(row, "reward").Select(gain => $"{gain.Count}|{gain.ItemId}")),
        });
        object[][] lines = [[TitleText], [DescriptionText], [ResultText, RewardText], .. rows, [ClosingText]];
        request.Reply(TableText.List(lines));
    }

    private bool IsFit(WarTeam team) => team.Seats.Count == WarTeam.CaptainsSeat
        && team.Seats.TrueForAll(seat => seat.IsReady
            && (Guilds.IsRobot(seat.RoleId) || Guilds.Online(seat.RoleId) is { Map.IsCity: true }));

    private Guild[] RivalsOf(Guild guild) =>
        [.. Guilds.All.Where(other => other != guild && other.Members.Count(member => Guilds.IsRobot(member.Id)) >= WarTeam.CaptainsSeat)];

    private void StartMatching(GuildRequest request)
    {
        var team = Led(request);
        request.Require(IsFit(team), GuildError.NotReady);
        request.Require(RivalsOf(request.Guild).Length > 0, GuildError.NoRival);
        team.MatchesAt ??= Realm.Moment + SearchSeconds;
        request.ReplyTo(team.Roles);
    }

    private void StopMatching(WarTeam team)
    {
        if (team.MatchesAt != null) Tell(team, "SC_GuildWar_MatchingCancel");
        team.MatchesAt = null;
    }

    private void Match(Guild guild, WarTeam team)
    {
        StopMatching(team);
        if (!IsFit(team) || RivalsOf(guild) is not [_, ..] rivals) return;
        var other = Realm.Chance.GetItems(rivals, 1)[0];
        var power = Guilds.PersonOf(team.Captain).Power;
        var robots = Realm.Feature<Robots>().All.Where(robot => other.Member(robot.Id) != null)
            .OrderBy(robot => Math.Abs(robot.Power - power)).Take(WarTeam.CaptainsSeat).ToList();
        var own = SideOf(guild, team.Seats);
        var enemy = SideOf(other, robots.Select((robot, place) => new WarSeat(robot.Id, WarTeam.CaptainsSeat - place)));

        foreach (var seat in team.Seats)
        {
            if (Guilds.Online(seat.RoleId) is not { } player) continue;
            seat.IsReady = seat.Position == WarTeam.CaptainsSeat;
            var troops = Math.Max(Realm.Feature<LineUp>().Fighters(player).Count - 1, 1);
            var rival = new Champion(robots[0].Id, robots[0].Name, robots[0].ArenaPoints, [.. robots[0].Army.Take(troops)]);
            List<TeamSeat> voters = [.. team.Seats.OrderBy(mate => mate != seat).Select(mate => new TeamSeat(mate.RoleId, mate.Position))];
            player.Send("SC_GuildWar_Matched", own.Cards, own.Name, own.Flag, enemy.Cards, enemy.Name, enemy.Flag);
            Realm.Feature<Bouts>().Begin(WarMap, Champion.Of(player), rival, BoutKind.Plain, (_, verdict) => Settle(player, own, enemy, verdict), voters);
        }
    }

    private Side SideOf(Guild guild, IEnumerable<WarSeat> seats) => new(guild.Id, guild.Name, guild.Flag, TableText.List(
        from seat in seats
        orderby seat.Position descending
        let person = Guilds.PersonOf(seat.RoleId)
        select new TableText { ["name"] = person.Name, ["totalBattle"] = person.Power, ["icon"] = person.Portrait,
            ["position"] = seat.Position }));

    private void Settle(Player player, Side own, Side enemy, BoutVerdict verdict)
    {
        var (state, won) = (player.State<GuildWarState>(), verdict.Result == BoutResult.Win);
        if (state.Season != Realm.ThisWeek) (state.Season, state.Wins) = (Realm.ThisWeek, 0);
        (state.Fights, state.Day) = (state.Day == Realm.Today ? state.Fights + 1 : 1, Realm.Today);
        player.Did(Deed.GuildFight);
        if (state.Fights <= PaidFightsPerDay && verdict.End != BoutEnd.GaveUp)
            player.Bag.Add(Gain.Listed(Tables.Row("guild_war_rewards", (int)verdict.Result)!, "reward"));
        if (won)
        {
            state.MostWins = Math.Max(state.MostWins, ++state.Wins);
            foreach (var task in Tables.Rows("tasks").Where(task => task.Int("q_mainType") == WarTasks
                && task.Int("q_time") == state.Wins))
                player.Bag.Add(Gain.Listed(task, "q_rewards_goods", ';', '_'));
        }

        var guild = Book(own, won);
        Book(enemy, verdict.Result == BoutResult.Loss);
        if (won && guild != null) Guilds.Write(guild, GuildEvent.Win, player.Id, [player.Profile.Name]);
        var theirResult = won ? BoutResult.Loss : verdict.Result == BoutResult.Loss ? BoutResult.Win : BoutResult.Draw;
        player.Send("SC_GuildWar_DoneReward", own.Cards, own.Name, (int)verdict.Result, own.Flag,
            enemy.Cards, enemy.Name, (int)theirResult, enemy.Flag, guild?.Wins ?? 0, state.Wins, (int)verdict.End, own.Name);
    }

    /// <summary>Counts a fight for a side's guild, if that still exists.</summary>
    private Guild? Book(Side side, bool won)
    {
        var guild = Guilds.All.FirstOrDefault(guild => guild.Id == side.GuildId);
        guild?.Fights += 1;
        guild?.Wins += won ? 1 : 0;
        return guild;
    }

    private sealed record Side(int GuildId, string Name, int Flag, TableText Cards);

    private sealed class Captaincy
    {
        /// <summary>Spares the heartbeats of all other players the look into the guilds.</summary>
        public bool HasLed { get; set; }
    }
}
