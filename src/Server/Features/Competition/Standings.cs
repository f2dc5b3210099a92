namespace Lantern.Server;

/// <summary>What others see of a role, also while it is away.</summary>
public sealed class StandingState
{
    public int Level { get; set; }
    public int Power { get; set; }
    public List<Fighter> Army { get; set; } = [];

    /// <summary>The skill of the chosen ultimate; 0 in older saves, until the role comes back.</summary>
    public int Ultimate { get; set; }

    /// <summary>By what share the army is stronger than its rows say; 0 in older saves, until the role comes back.</summary>
    public double ExtraStrength { get; set; }

    /// <summary>When each level that has a board was reached; Unix seconds.</summary>
    [Moment] public Dictionary<int, long> ReachedAt { get; set; } = [];
}

/// <summary>A role or a robot as boards and ladders list it.</summary>
public sealed record Contender(
    int Id, string Name, int Level, int Race, int Portrait, int ArenaPoints, int Power, IReadOnlyList<Fighter> Army, bool IsRobot)
{
    /// <summary>By what share the army is stronger than its rows say.</summary>
    public double ExtraStrength { get; init; }

    public static Contender Of(Robot robot) =>
        new(robot.Id, robot.Name, robot.Level, robot.Race, robot.Portrait, robot.ArenaPoints, robot.Power, robot.Army, IsRobot: true)
        {
            ExtraStrength = robot.ExtraStrength,
        };
}

/// <summary>
/// Everybody who can stand on a board: the roles of this server and the robots. All other players wait while one asks, so roles are found
/// through indexes of the save, never by reading one after another.
/// </summary>
public sealed class Standings : Feature
{
    public static readonly int[] BoardLevels = [20, 30, 40];

    private const string Level = "json_extract(json, '$.Level')", Points = "json_extract(json, '$.Points')";

    public Standings(Realm realm) : base(realm)
    {
        Index<StandingState>("levels", Level);
        // With the text in the index, places are counted without reading each role's row.
        Index<ArenaState>("arena", $"{Points}, json");
        realm.Store.Execute("DROP INDEX IF EXISTS role_points");
        foreach (var level in BoardLevels) Index<StandingState>($"reached_{level}", Reached(level));
        Index<ComboState>("combos", "role");
        Index<TrialState>("trials", "role");
        Index<ExpeditionState>("places", "role");

        void Index<T>(string name, string by) =>
            realm.Store.Execute($"CREATE INDEX IF NOT EXISTS role_{name} ON role_state ({by}) WHERE part = '{typeof(T).Name}'");
    }

    public IEnumerable<Contender> Robots => Realm.Feature<Robots>().All.Select(Contender.Of);

    public Contender? Find(int id) => Robots.FirstOrDefault(robot => robot.Id == id)
        ?? (Realm.Store.First("SELECT 1 FROM roles WHERE id = $1", _ => true, id) ? Role(id) : null);

    public Contender Role(int id)
    {
        var (profile, standing) = (Realm.Work.Glance<Profile>(id), Realm.Work.Glance<StandingState>(id));
        var portrait = Realm.Work.Glance<OwnProfileState>(id).PortraitOf(profile);
        var points = Realm.Work.Glance<ArenaState>(id).Points;
        return new Contender(id, profile.Name, profile.Level, profile.Race, portrait, points, standing.Power, standing.Army,
            IsRobot: false)
        {
            ExtraStrength = standing.ExtraStrength,
        };
    }

    /// <summary>The roles whose names begin with this text.</summary>
    public IEnumerable<Contender> Named(string beginning, int most) => Wording.HasCaseOfItsOwn(beginning)
        ? Realm.Store.All("SELECT id, name FROM roles ORDER BY name", row => (Id: row.GetInt32(0), Name: row.GetString(1)))
            .Where(role => role.Name.StartsWith(beginning, StringComparison.OrdinalIgnoreCase)).Take(most).Select(role => Role(role.Id))
        : Roles("SELECT id FROM roles WHERE name >= $1 AND name < $1 || char(0x10FFFF) ORDER BY name", most, beginning);

    /// <summary>The roles nearest to a level.</summary>
    public IEnumerable<int> NearLevel(int level, int most)
    {
        return Ids($"SELECT id FROM ({Side(">=", "ASC")} UNION ALL {Side("<", "DESC")}) ORDER BY abs(level - $1)", most, level);

        string Side(string which, string order) => $"SELECT * FROM (SELECT role AS id, {Level} AS level FROM role_state"
            + $" WHERE part = 'StandingState' AND {Level} {which} $1 ORDER BY {Level} {order} LIMIT {most})";
    }

    /// <summary>The roles that reached a level first.</summary>
    public IEnumerable<Contender> FirstAt(int level, int most) => Roles(
        $"SELECT role AS id FROM role_state WHERE part = 'StandingState' AND {Reached(level)} > 0 ORDER BY {Reached(level)}", most);

    /// <summary>How many roles reached a level before that time.</summary>
    public int CountAt(int level, long before) => Count($"part = 'StandingState' AND {Reached(level)} < $1", before);

    /// <summary>
    /// The roles that have this part of the saved state, and the player who asks. The part needs an index; only
    /// <see cref="Work.Glance{T}"/> at the others.
    /// </summary>
    public IEnumerable<int> With<T>(Player player) =>
        Ids($"SELECT role AS id FROM role_state WHERE part = '{typeof(T).Name}'", int.MaxValue).Append(player.Id).Distinct();

    /// <summary>The best by arena points, without those who have none.</summary>
    public List<Contender> BestOfArena(int most) =>
    [
        .. Roles($"SELECT role AS id FROM role_state WHERE part = 'ArenaState' AND {Points} > 0 ORDER BY {Points} DESC, role", most)
            .Concat(Robots.Where(robot => robot.ArenaPoints > 0)).OrderByDescending(one => one.ArenaPoints).Take(most),
    ];

    public int ArenaRankOf(Player player) => ArenaRankOf(Role(player.Id));

    /// <summary>0 for somebody who is not on the board.</summary>
    public int ArenaRankOf(Contender who) => who.ArenaPoints == 0
        ? 0
        : 1 + Robots.Count(robot => robot.ArenaPoints > who.ArenaPoints
            || (who.IsRobot && robot.ArenaPoints == who.ArenaPoints && robot.Id < who.Id))
            + Count($"part = 'ArenaState' AND {Points} >= $1 AND ({Points} > $1 OR role < $2) AND role <> $2", who.ArenaPoints, who.Id);

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Review(player);
    }

    public override void Review(Player player)
    {
        var (state, outfitter) = (player.State<StandingState>(), new Outfitter(Realm, player));
        (state.Level, state.Power, state.Ultimate) = (player.Profile.Level, player.Own.Int("ROLE_FIGHT"), outfitter.Ultimate);
        state.Army = Realm.Feature<LineUp>().Fighters(player).FindAll(fighter => fighter.Kind != FighterKind.Player);
        state.ExtraStrength = outfitter.ExtraStrengthOf(state.Army);
        foreach (var level in BoardLevels.Where(level => level <= player.Profile.Level)) state.ReachedAt.TryAdd(level, Realm.Now);
    }

    private static string Reached(int level) => $"json_extract(json, '$.ReachedAt.\"{level}\"')";

    private int Count(string condition, params object[] values) =>
        Realm.Store.First($"SELECT count(*) FROM role_state WHERE {condition}", row => row.GetInt32(0), values);

    private IEnumerable<Contender> Roles(string query, int most, params object[] values) => Ids(query, most, values).Select(Role);

    private List<int> Ids(string query, int most, params object[] values) =>
    [
        .. Realm.Store.First($"SELECT coalesce(group_concat(id), '') FROM ({query} LIMIT {most})", row => row.GetString(0), values)!
            .Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse),
    ];
}
