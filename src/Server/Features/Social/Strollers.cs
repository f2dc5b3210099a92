using System.Numerics;

namespace Lantern.Server;

/// <summary>People in the same city see each other walk. While nobody else is there, a few robots take a walk.</summary>
public sealed class Strollers(Realm realm) : Feature(realm)
{
    private const int SeenOnEachSide = 6, RobotsAlone = 3;

    /// <summary>Before this level is won, the city belongs to the first lessons.</summary>
    private const int FirstLessonsOver = 1003;

    /// <summary>Neither the player's side nor the monsters'.</summary>
    private const int NoSide = 2;

    private const double ShortestRest = 6, LongestRest = 20;
    private const float Stroll = 420, Margin = 0.18f, RespectfulDistance = 220;
    private const int Tries = 8;

    /// <summary>Where a stranger arrives if there is no better place: the player stands at the map's start.</summary>
    private static readonly Vector3 BesideThePlayer = new(RespectfulDistance, 0, 0);

    // Who is in each city, in the order of their ids; none once somebody has come or gone.
    private Dictionary<int, List<Player>>? _crowds;

    public override void OnEnterMap(Player player)
    {
        _crowds = null;
        LookAround(player);
    }

    // The map has taken its units away already.
    public override void OnLeaveMap(Player player)
    {
        _crowds = null;
        player.Memory<Sight>().Clear();
    }

    public override void OnHeartbeat(Player player)
    {
        LookAround(player);
        foreach (var robot in player.Memory<Sight>().Robots.Values.Where(robot => robot.RestsUntil <= Realm.Moment)) GoOn(player, robot);
    }

    /// <summary>Shows the others where somebody goes.</summary>
    internal void Walk(Player player, Vector3 point)
    {
        foreach (var other in Near(player))
        {
            if (!other.Memory<Sight>().People.TryGetValue(player.Id, out var figure)) continue;
            Place(figure, point);
            other.SendOnly(figure);
        }
    }

    private static void Place(Unit figure, Vector3 point) => (figure["ROLE_POSITION_X"], figure["ROLE_POSITION_Y"]) = (point.X, point.Y);

    /// <summary>
    /// The next few by their ids, on both sides of a ring. So two see each other or neither does, and in a large crowd
    /// nobody's steps are told to more than a dozen.
    /// </summary>
    private IEnumerable<Player> Near(Player player)
    {
        if (!player.Map.IsCity) return [];
        if (_crowds?.GetValueOrDefault(player.Map.Id)?.Contains(player) != true)
        {
            _crowds = Realm.Lobby.Players.Where(one => one.Map.IsCity).OrderBy(one => one.Id)
                .GroupBy(one => one.Map.Id).ToDictionary(crowd => crowd.Key, crowd => crowd.ToList());
        }
        var crowd = _crowds![player.Map.Id];
        var (count, own) = (crowd.Count, crowd.IndexOf(player));
        return Side(1).Union(Side(count - 1));

        IEnumerable<Player> Side(int step) => Enumerable.Range(1, count - 1).Select(steps => crowd[(own + steps * step) % count])
            .Where(other => other.Session.Connection.IsOpen).Take(SeenOnEachSide);
    }

    private void LookAround(Player player)
    {
        if (!player.Map.IsCity) return;
        var (sight, near) = (player.Memory<Sight>(), Near(player).ToDictionary(other => other.Id));
        foreach (var id in sight.People.Keys.Except(near.Keys).ToList()) Drop(player, sight.People, id, figure => figure);
        foreach (var (id, other) in near)
        {
            if (sight.People.TryGetValue(id, out var figure))
            {
                figure["ROLE_NAME"] = other.Profile.Name;           // it may have been changed
                continue;
            }
            figure = Show(player, id, other.Profile.Name, World.ModelOf(other), other.Profile.Level, other.Place, false);
            sight.People.Add(id, figure);
        }

        if (near.Count > 0)
        {
            foreach (var id in sight.Robots.Keys.ToList()) Drop(player, sight.Robots, id, robot => robot.Figure);
        }
        else if (sight.Robots.Count == 0 && player.State<CampaignState>().IsWon(FirstLessonsOver))
        {
            // One of the player's own people would look like a twin.
            var strangers = Realm.Feature<Robots>().Near(player.Profile.Level)
                .Where(robot => World.FirstPlayerModel + robot.Race != World.ModelOf(player));
            foreach (var robot in strangers.Take(RobotsAlone))
            {
                var place = PointNear(player, player.Map.Start, otherwise: player.Map.Start + BesideThePlayer);
                var figure = Show(player, robot.Id, robot.Name, World.FirstPlayerModel + robot.Race, robot.Level, place, true);
                sight.Robots.Add(robot.Id, new Walker(figure, place, Realm.Moment));
            }
        }
    }

    private static void Drop<T>(Player player, Dictionary<int, T> seen, int id, Func<T, Unit> figureOf)
    {
        player.Remove(figureOf(seen[id]));
        seen.Remove(id);
    }

    private static Unit Show(Player player, int id, string name, int model, int level, Vector3 place, bool isRobot)
    {
        var figure = player.Spawn(id, UnitKind.Player, place, isRobot);
        (figure["UNIT_DBID"], figure["ROLE_NAME"], figure["ROLE_MODEL"]) = (id, name, model);
        (figure["PLAYER_ATTR_CONFIG_ID"], figure["ROLE_LEVEL"], figure["ROLE_DIR"]) = (model, level, NoSide);
        return figure;
    }

    private void GoOn(Player player, Walker robot)
    {
        robot.RestsUntil = Realm.Moment + ShortestRest + Realm.Chance.NextDouble() * (LongestRest - ShortestRest);
        robot.Place = PointNear(player, robot.Place);
        Place(robot.Figure, robot.Place);
    }

    // No robot stands before a monster that the player may want to tap.
    private Vector3 PointNear(Player player, Vector3 place, Vector3? otherwise = null)
    {
        var doors = player.Units.Where(unit => unit.Kind == UnitKind.Monster)
            .Select(unit => new Vector3(Convert.ToSingle(unit["ROLE_POSITION_X"]), Convert.ToSingle(unit["ROLE_POSITION_Y"]), 0))
            .Append(player.Place with { Z = 0 }).ToList();
        var points = Enumerable.Range(0, Tries).Select(_ => PointNear(player.Map, place));
        return points.FirstOrDefault(IsFree, otherwise ?? place);

        bool IsFree(Vector3 point) => doors.TrueForAll(door => Vector3.Distance(door, point) > RespectfulDistance);
    }

    // The client knows where the houses are, and ends a walk before one.
    private Vector3 PointNear(Map map, Vector3 place)
    {
        var (x, y) = (place.X + Stroll * (2 * Realm.Chance.NextSingle() - 1), place.Y + Stroll / 2 * (2 * Realm.Chance.NextSingle() - 1));
        var size = map.Size;
        return new(Math.Clamp(x, Margin * size.X, (1 - Margin) * size.X), Math.Clamp(y, 2 * Margin * size.Y, (1 - Margin) * size.Y), 0);
    }

    private sealed class Walker(Unit figure, Vector3 place, double now)
    {
        public Unit Figure => figure;
        public Vector3 Place { get; set; } = place;
        public double RestsUntil { get; set; } = now + ShortestRest;
    }

    private sealed class Sight
    {
        public Dictionary<int, Unit> People { get; } = [];
        public Dictionary<int, Walker> Robots { get; } = [];

        public void Clear()
        {
            People.Clear();
            Robots.Clear();
        }
    }
}
