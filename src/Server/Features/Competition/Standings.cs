namespace Lantern.Server;

/// <summary>What others see of a role, also while it is away.</summary>
public sealed class StandingState
{
    public int Power { get; set; }
    public List<Fighter> Army { get; set; } = [];

    /// <summary>When each level that has a board was reached; Unix seconds.</summary>
    public Dictionary<int, long> ReachedAt { get; set; } = [];
}

/// <summary>A role or a robot as boards and ladders list it.</summary>
public sealed record Contender(
    int Id, string Name, int Level, int Race, int Portrait, int ArenaPoints, int Power, IReadOnlyList<Fighter> Army, bool IsRobot);

/// <summary>Everybody who can stand on a board: the roles of this server and the robots.</summary>
public sealed class Standings(Realm realm) : Feature(realm)
{
    public static readonly int[] BoardLevels = [20, 30, 40];

    public List<Contender> Everybody => [.. RoleIds.Select(Role).Where(role => role.Power > 0), .. Robots];

    public IEnumerable<Contender> Robots => Realm.Feature<Robots>().All.Select(robot => new Contender(
        robot.Id, robot.Name, robot.Level, robot.Race, robot.Portrait, robot.ArenaPoints, robot.Power, robot.Army, IsRobot: true));

    public IEnumerable<int> RoleIds => Realm.Store.First("SELECT coalesce(group_concat(id), '') FROM roles", row => row.GetString(0))!
        .Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse);

    /// <summary>By arena points, without those who have none.</summary>
    public List<Contender> ArenaBoard => [.. Everybody.Where(one => one.ArenaPoints > 0).OrderByDescending(one => one.ArenaPoints)];

    /// <summary>0 for a role that is not on the board.</summary>
    public int ArenaRankOf(Player player) => ArenaBoard.FindIndex(one => one.Id == player.Id) + 1;

    public Contender? Find(int id) => Robots.FirstOrDefault(robot => robot.Id == id) ?? (RoleIds.Contains(id) ? Role(id) : null);

    public Contender Role(int id)
    {
        var (profile, standing) = (Realm.Work.State<Profile>(id), Realm.Work.State<StandingState>(id));
        var portrait = Realm.Work.State<OwnProfileState>(id).PortraitOf(profile);
        var points = Realm.Work.State<ArenaState>(id).Points;
        return new Contender(id, profile.Name, profile.Level, profile.Race, portrait, points, standing.Power, standing.Army,
            IsRobot: false);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Review(player);
    }

    public override void Review(Player player)
    {
        var state = player.State<StandingState>();
        state.Power = player.Own.Int("ROLE_FIGHT");
        state.Army = Realm.Feature<LineUp>().Fighters(player).FindAll(fighter => fighter.Kind != FighterKind.Player);
        foreach (var level in BoardLevels.Where(level => level <= player.Profile.Level)) state.ReachedAt.TryAdd(level, Realm.Now);
    }
}
