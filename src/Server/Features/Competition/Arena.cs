namespace Lantern.Server;

/// <summary>A role's standing in the arena.</summary>
public sealed class ArenaState
{
    public int Points { get; set; }
    public int MostPoints { get; set; }

    /// <summary>The day on which <see cref="Fights"/> were fought.</summary>
    public int Day { get; set; }

    public int Fights { get; set; }

    /// <summary>A fight has begun and has no verdict yet.</summary>
    public bool IsInTheRing { get; set; }

    public int FightsOn(int day) => day == Day ? Fights : 0;
}

/// <summary>The arena: finds a rival, who is another player searching or else a robot, and settles each fight once.</summary>
public sealed class Arena : Feature
{
    private const int OpenFunction = 51;
    private const int SearchSeconds = 5;
    private const int FirstFights = 3;
    private const double FirstLead = -0.3;
    private const int NoRise = 0, RiseWithReward = 1, RiseAgain = 2;

    public Arena(Realm realm) : base(realm)
    {
        On("CS_MatchingStart", StartMatching);
        On("CS_MatchingCancel", CancelMatching);
        On("CS_ExitArena", request =>
        {
            if (request.Player.Map.Id == Maps.Arena) Bouts.Of(request.Player)?.GiveUp(request.Player);
        });

        Accept("CS_GetGuideInfo");
    }

    public override void Describe(Player player, Unit own)
    {
        var state = player.State<ArenaState>();
        (own["PLAYER_ARENA_POINT"], own["PLAYER_ARENA_TIMES"]) = (state.Points, state.FightsOn(Realm.Today));
    }

    // A player whose connection broke during a fight has lost it, as if by giving up.
    public override void OnEnterMap(Player player)
    {
        if (player.Map.Id != Maps.Arena && player.State<ArenaState>().IsInTheRing) Book(player, BoutResult.Loss, BoutEnd.GaveUp);
    }

    public override void OnLeaveMap(Player player) => player.Memory<Search>().EndsAt = null;

    // While a friend's invitation lies open, the search waits.
    public override void OnHeartbeat(Player player)
    {
        if (player.Memory<Search>().EndsAt is not { } endsAt || Duels.IsIn(player)) return;
        if (Others(player).FirstOrDefault() is { } other) Match(player, other);
        else if (Realm.Moment >= endsAt) Match(player);
    }

    private void StartMatching(Request request)
    {
        var player = request.Player;
        var isOpen = player.Locks.IsOpen(OpenFunction) && player.Map.IsCity;
        var hasFights = player.State<ArenaState>().FightsOn(Realm.Today) < Tables.Constant("arenaFights").Int("parameter");
        Refusal.Unless(isOpen && hasFights, "the arena is closed to this role", "SC_MatchingError");
        player.Memory<Search>().EndsAt ??= Realm.Moment + SearchSeconds;
        foreach (var other in Others(player)) other.Send("SC_BroadcastMatch", player.Profile.Name);
    }

    /// <summary>The other players who are searching for a rival.</summary>
    private IEnumerable<Player> Others(Player player) => Realm.Lobby.Players.Where(other =>
        other != player && other.Memory<Search>().EndsAt != null && !Duels.IsIn(other) && other.Session.Connection.IsOpen);

    /// <summary>Ends the search for a rival, because the player has accepted a duel.</summary>
    internal static void EndSearch(Player player)
    {
        if (player.Memory<Search>().EndsAt == null) return;
        player.Memory<Search>().EndsAt = null;
        player.Send("SC_MatchingCancelSuccess");
    }

    private static void CancelMatching(Request request)
    {
        var search = request.Player.Memory<Search>();
        request.Reply(search.EndsAt == null ? "SC_MatchingCancelFail" : "SC_MatchingCancelSuccess");
        search.EndsAt = null;
    }

    private void Match(Player player, Player other)
    {
        Enter(player);
        Enter(other);
        Fight(Champion.Of(player), Champion.Of(other), Settle);
    }

    /// <summary>Lets a person fight another person or a robot in the ring that fits both.</summary>
    internal void Fight(Champion one, Champion other, Action<Player, Champion, BoutVerdict> settle) =>
        Realm.Feature<Bouts>().Begin(Maps.Arena, one, other, KindFor(TierOf(Math.Min(one.Points, other.Points))), (side, verdict) =>
            settle(side.Champion.Person!, side.Champion.Id == one.Id ? other : one, verdict));

    /// <summary>A robot as a rival of its own tier, with its own army.</summary>
    internal Champion ChampionOf(Robot robot) => Lead(robot, TierOf(robot.ArenaPoints), robot.Army);

    /// <summary>Counts the fight. Only its verdict ends it.</summary>
    private ArenaState Enter(Player player)
    {
        var state = player.State<ArenaState>();
        (state.Fights, state.Day, state.IsInTheRing) = (state.FightsOn(Realm.Today) + 1, Realm.Today, true);
        return state;
    }

    private void Match(Player player)
    {
        var state = Enter(player);
        var tier = TierOf(state.Points);
        var rival = DrawRival(player, tier);
        Realm.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player), rival, KindFor(tier), (_, verdict) => Settle(player, rival, verdict));
    }

    /// <summary>
    /// One of the tier's robots, with as many soldiers as the player has companions, of the player's level. So that the drums decide, the
    /// armies are equally strong but for the tier's lead. The first rivals are weaker.
    /// </summary>
    private Champion DrawRival(Player player, TableRow tier)
    {
        var listed = Realm.Chance.GetItems(tier.Text("robotlist").Split(','), 1)[0];
        var robot = Realm.Feature<Robots>().Find(int.Parse(listed.Split('|')[0]))!;
        var soldiers = Tables.Rows("units")
            .Where(unit => Fighter.KindOf(unit) == FighterKind.Soldier && unit.Int("quality") == 1).ToArray();
        Realm.Chance.Shuffle(soldiers);
        var (own, outfitter) = (Champion.Of(player).Army, new Outfitter(Realm, player));
        var army = soldiers.Take(own.Count).OrderBy(unit => unit.Int("station")).Select((unit, place) =>
            new Fighter(unit.Id, place + 1, tier.Int("server_stars"), FighterKind.Soldier, player.Profile.Level)).ToList();
        var equal = own.Sum(fighter => outfitter.MeasureOwn(fighter).Power)
            / army.Sum(fighter => Outfitter.MeasurePlain(Tables, fighter).Power);
        var isNew = Realm.Feature<Tally>().Ever(player, nameof(Deed.ArenaFight)) < FirstFights;
        return Lead(robot, tier, army) with { ExtraStrength = equal * (1 + (isNew ? FirstLead : tier.Number("server_lead"))) - 1 };
    }

    private static Champion Lead(Robot robot, TableRow tier, IEnumerable<Fighter> army) =>
        new(robot.Id, robot.Name, robot.ArenaPoints, [.. army])
        {
            Tree = tier.Text("server_tree"), Power = robot.Power, Race = robot.Race, ExtraStrength = tier.Number("server_strength"),
        };

    /// <summary>Weather and towers come with the tiers.</summary>
    private static BoutKind KindFor(TableRow tier) =>
        new(HasTowers: tier.Int("server_towers") != 0, HasWeather: tier.Int("server_weather") != 0);

    private void Settle(Player player, Champion rival, BoutVerdict verdict)
    {
        // The fight of a player whose connection broke, and who is back already, was settled on the return.
        if (!player.State<ArenaState>().IsInTheRing) return;
        var (state, profile) = (player.State<ArenaState>(), player.Profile);
        var (points, mostPoints, coins) = (state.Points, state.MostPoints, profile.ArenaCoins);
        Book(player, verdict.Result, verdict.End);
        TellResult(player, rival, verdict, points, coins, Rise(player, points, mostPoints));
        Realm.Feature<ArenaActivities>().Push(player);
    }

    /// <param name="points">Before the fight, as are the coins.</param>
    /// <param name="rise">The change of tier, if any.</param>
    internal static void TellResult(Player player, Champion rival, BoutVerdict verdict, int points, int coins, int[] rise)
    {
        var (state, profile) = (player.State<ArenaState>(), player.Profile);
        var head = new TableText
        {
            ["result"] = verdict.Result, ["endtype"] = verdict.End, ["mname"] = profile.Name, ["tname"] = rival.Name,
            ["oldmark"] = points, ["mark"] = state.Points, ["oldmoney"] = coins, ["money"] = profile.ArenaCoins,
            ["mscore"] = verdict.OwnScore, ["tscore"] = verdict.RivalScore,
        };
        player.Send("SC_DoneReward", head, Boards.UnitsAndLevels(verdict.OwnArmy), Boards.UnitsAndLevels(rival.Army), TableText.List(rise));
    }

    /// <summary>The coins of a win, a draw and a defeat.</summary>
    internal static readonly int[] Pay = [10, 5, 2];

    internal void Book(Player player, BoutResult result, BoutEnd end)
    {
        var state = player.State<ArenaState>();
        var (points, coins) = result switch
        {
            BoutResult.Win => (25, Pay[0]),
            BoutResult.Draw => (0, Pay[1]),
            _ => (-10, end is BoutEnd.GaveUp or BoutEnd.CountedOut ? 0 : Pay[2]),
        };
        (state.Points, state.IsInTheRing) = (Math.Max(state.Points + points, 0), false);
        state.MostPoints = Math.Max(state.MostPoints, state.Points);
        player.Bag.Add(Currency.ArenaCoins, coins * Realm.Feature<ArenaActivities>().CoinFactor);
        player.Did(Deed.ArenaFight);
        if (result == BoutResult.Win) player.Did(Deed.ArenaWin);
    }

    /// <summary>Grants the reward of a tier that is reached for the first time, and describes the change of tier.</summary>
    internal int[] Rise(Player player, int pointsBefore, int mostPointsBefore)
    {
        var state = player.State<ArenaState>();
        var tier = TierOf(state.Points);
        var kind = tier.Int("point") <= pointsBefore ? NoRise : tier.Int("point") > mostPointsBefore ? RiseWithReward : RiseAgain;
        int[] standing = [kind, state.Points, state.MostPoints, Realm.Feature<Standings>().ArenaRankOf(player)];
        if (kind != RiseWithReward) return standing;

        var (gold, gems, coins) = (tier.Int("server_gold"), tier.Int("server_gems"), tier.Int("server_coins"));
        player.Bag.Add(Currency.Gold, gold);
        player.Bag.Add(Currency.Diamonds, gems);
        player.Bag.Add(Currency.ArenaCoins, coins);
        return [.. standing, gold, gems, coins];
    }

    private TableRow TierOf(int points) => Tables.Rows("arena_tiers").Where(tier => tier.Int("point") <= points).MaxBy(tier => tier.Id)!;

    private sealed class Search
    {
        public double? EndsAt { get; set; }
    }
}
