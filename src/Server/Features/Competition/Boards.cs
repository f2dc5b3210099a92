/*
 * Answers requests for the ranking lists and for the card of one contender. Each handler takes its
 * contenders from Standings or GuildWar, orders them where needed, and sends two lists: the top of
 * the board and the asking player's own row. The level and combo boards share Row and Reply; they
 * keep the player's row in the same list as the leaders, and Reply separates the two. The combo
 * handler also writes: it may store a new best run in ComboState before it builds its answer.
 */
namespace Lantern.Server;

/// <summary>A win with an unbroken combo.</summary>
public sealed record ComboRun(int Combo, int SecondsLeft);

/// <summary>A role's best run of each level.</summary>
public sealed class ComboState
{
    public Dictionary<int, ComboRun> Best { get; set; } = [];
}

/// <summary>The boards of levels reached, of the arena, the guilds and each level's combos, and their contenders' cards.</summary>
public sealed class Boards : Feature
{
    public const int Length = 50;

    private const int ComboLength = 15, MostCombo = 999, ArenaCard = 1;

    // On the boards, robots have played since 1 January 2026. The higher a robot's level is now, the faster it grew.
    private const long RobotsBegan = 1_767_225_600, RobotPace = 5_000_011;

    public Boards(Realm realm) : base(realm)
    {
        On("CS_ReqPvpRank", TellArena);
        On("CS_ReqLevelRank", TellLevel);
        On("CS_ReqLevelPassRank", TellCombos);
        On("CS_Request_GuildRank", TellGuilds);
        On("CS_LookRankInfo", TellCard);
    }

    private Standings Standings => Realm.Feature<Standings>();
    private Guilds Guilds => Realm.Feature<Guilds>();

    private void TellArena(Request request)
    {
        var (own, rank) = (Standings.Role(request.Player.Id), Standings.ArenaRankOf(request.Player));
        // SelectMany joins the rows into one flat list, six values for each contender. A rank of 0
        // or below leaves the player's own list empty.
        request.Reply("SC_ReqPvpRankRet", TableText.List(Standings.BestOfArena(Length).SelectMany((one, place) => Row(one, place + 1))),
            TableText.List(rank > 0 ? Row(own, rank) : []));

        static object[] Row(Contender one, int rank) => [one.Id, one.Name, one.Level, one.Portrait, one.ArenaPoints, rank];
    }

    private void TellLevel(Request request)
    {
        var level = request.Int(0);
        Refusal.Unless(Standings.BoardLevels.Contains(level), "there is no such board");
        var robots = Standings.Robots.Where(one => one.Level >= level).ToList();
        // Players and robots are merged by the time they reached the level, earliest first, and
        // only then cut to fifty. Cutting either group after the merge order is set keeps the
        // places right for both.
        var rows = Standings.FirstAt(level, Length).Concat(robots).Select(one => (Who: one, Time: ReachedAt(one)))
            .OrderBy(entry => entry.Time).Take(Length).Select((entry, place) => (entry.Who.Id, Row(entry.Who, place, entry.Time))).ToList();
        var (own, time) = (Standings.Role(request.Player.Id), ReachedAt(Standings.Role(request.Player.Id)));
        // A player who has the level but missed the cut is added with the true place. The place
        // counts from 0 and Row adds one: 70 from CountAt and 5 earlier robots make place 75,
        // shown as rank 76. Reply finds this row by its id.
        if (own.Level >= level && !rows.Exists(row => row.Id == own.Id))
            rows.Add((own.Id, Row(own, Standings.CountAt(level, time) + robots.Count(robot => ReachedAt(robot) < time), time)));
        Reply(request, "SC_ReqLevelRankRet", level, rows, Length);

        // A robot's time is computed, not stored. For the board of level 10, a robot now at level
        // 50 gets 5,000,011 * 10 / 50 = 1,000,002 seconds after the start, and one at level 25
        // gets 2,000,004. The product comes before the whole-number division, or the fraction
        // would be lost. A player without a recorded time counts as arriving now.
        long ReachedAt(Contender one) => one.IsRobot
            ? RobotsBegan + RobotPace * level / one.Level
            : Realm.Work.Glance<StandingState>(one.Id).ReachedAt.GetValueOrDefault(level, Realm.Now);
    }

    // The arguments: level, chapter, taps of a command, seconds left, combo, and whether this is a run or only a question.
    private void TellCombos(Request request)
    {
        var (player, level, all) = (request.Player, request.Int(0), Standings.With<ComboState>(request.Player).ToList());
        // A run is recorded only while the player is on the level map and has already won the
        // level or passed it as a trial. Otherwise the request is just answered with the board.
        if (request.Flag(5) && player.Map.Id == Maps.Level
            && (player.State<CampaignState>().IsWon(level) || Trial.HasPassed(player, level)))
        {
            var left = Math.Clamp(request.Int(3), 0, Tables.Row("levels", level)!.Int("limitTime"));
            var (run, best) = (new ComboRun(request.Int(4, 0, MostCombo), left), player.State<ComboState>().Best);
            if (!best.TryGetValue(level, out var old) || Worth(run).CompareTo(Worth(old)) > 0)
            {
                best[level] = run;
                // Rate gets the number of strictly better runs, so 0 means that nobody is ahead.
                // The player's own entry cannot count, as it is either this run or a worse one.
                GradeAwards.Rate(player, level, all.Count(id => RunOf(id) is { } other && Worth(other).CompareTo(Worth(run)) > 0));
            }
        }
        // Places are numbered before the filter, so a player at index 40 keeps rank 41 although
        // only the first fifteen others remain. Reply then cuts the list to fifteen and picks out
        // the own row.
        var runs = all.Where(id => RunOf(id) != null).OrderByDescending(id => Worth(RunOf(id)!)).Index()
            .Where(entry => entry.Index < ComboLength || entry.Item == player.Id)
            .Select(entry => (entry.Item, RunRow(entry.Item, entry.Index))).ToList();
        Reply(request, "SC_ReqLevelPassRankRet", level, runs, ComboLength);

        ComboRun? RunOf(int id) => Realm.Work.Glance<ComboState>(id).Best.GetValueOrDefault(level);

        TableText RunRow(int id, int place)
        {
            // The combo board puts the seconds left where the level board puts the time of
            // arrival.
            var row = Row(Standings.Role(id), place, RunOf(id)!.SecondsLeft);
            row["lianjiNumber"] = RunOf(id)!.Combo;
            return row;
        }

        // Tuples compare from left to right: a combo of 120 with 5 seconds left beats 119 with 90,
        // and the seconds decide only between equal combos.
        static (int, int) Worth(ComboRun run) => (run.Combo, run.SecondsLeft);
    }

    private void TellGuilds(Request request)
    {
        var guilds = Realm.Feature<GuildWar>().Standings.Take(Length).ToList();
        // The second list is filtered from the same guilds, so it is empty for a player whose
        // guild is not among these fifty.
        request.Reply("SC_Response_GuildRank", 0, TableText.List(guilds.Select(GuildRow)),
            TableText.List(guilds.Where(guild => guild.Member(request.Player.Id) != null).Select(GuildRow)));

        TableText GuildRow(Guild guild) => new()
        {
            ["presidentName"] = Guilds.PersonOf(guild.Master.Id).Name, ["name"] = guild.Name, ["lv"] = guild.Level, ["icon"] = guild.Flag,
            ["score"] = guild.Wins, ["guildId"] = guild.Id,
        };
    }

    private void TellCard(Request request)
    {
        const string reply = "SC_LookRankInfoRet";
        var (kind, who) = (request.Int(0, 1, 2), Standings.Find(request.Int(1)));
        Refusal.Unless(who != null, "there is no such player", reply, 0);
        request.Reply(reply, 1, kind, CardOf(who), kind == ArenaCard ? Troops(who) : UnitsAndLevels(who.Army));
    }

    /// <summary>What a player's card shows.</summary>
    internal TableText CardOf(Contender who) => TableText.List(new[]
    {
        new TableText
        {
            // Without a guild, the text "null" is sent as its name, not a missing value.
            ["name"] = who.Name, ["lvl"] = who.Level, ["facName"] = Guilds.Of(who.Id)?.Name ?? "null", ["picture"] = who.Portrait,
            ["roleSID"] = who.Id, ["rank"] = Standings.ArenaRankOf(who), ["battle"] = who.Power, ["vip"] = Guilds.PersonOf(who.Id).Vip,
        },
    });

    /// <summary>"{unit|level,…}".</summary>
    internal static TableText UnitsAndLevels(IEnumerable<Fighter> army) =>
        TableText.List(army.Select(fighter => $"{fighter.UnitId}|{fighter.Level}"));

    /// <summary>Three numbers for each companion: whether it is a partner, its unit, its level.</summary>
    internal static TableText Troops(Contender who) => TableText.List(who.Army.SelectMany(unit =>
        new[] { unit.Kind == FighterKind.Partner ? 1 : 0, unit.UnitId, unit.Level ?? who.Level }));

    /// <summary>
    /// Takes a place counted from 0. The guild's keys are left out altogether for someone without a
    /// guild.
    /// </summary>
    private TableText Row(Contender who, int place, long time)
    {
        var row = new TableText
        {
            ["username"] = who.Name, ["userID"] = who.Id, ["usreIcon"] = who.Portrait, ["rank"] = place + 1, ["promoteTime"] = time,
        };
        if (Guilds.Of(who.Id) is { } guild) (row["guildID"], row["guildIcon"], row["guildName"]) = (guild.Id, guild.Flag, guild.Name);
        return row;
    }

    /// <summary>
    /// The rows must come in board order, with the player's own among them if there is one. That
    /// row is searched for in the whole list, so it is found even beyond the cut, and a player
    /// among the leaders appears in both lists.
    /// </summary>
    private static void Reply(Request request, string name, int code, List<(int Id, TableText Row)> rows, int length) =>
        request.Reply(name, code, TableText.List(rows.Take(length).Select(entry => entry.Row)),
            TableText.List(rows.Where(entry => entry.Id == request.Player.Id).Select(entry => entry.Row)));
}
