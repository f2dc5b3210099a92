namespace Lantern.Server;

/// <summary>A clockwork player. Its id is that of no role, and its portrait is one of those that players choose from.</summary>
/// <param name="Army">Its companions from the front, without the robot itself.</param>
/// <param name="ExtraStrength">By what share its army is stronger than its rows say.</param>
public sealed record Robot(
    int Id, string Name, int Level, int Race, int Portrait, int ArenaPoints, IReadOnlyList<Fighter> Army, int Power, double ExtraStrength);

/// <summary>The one list of robots, from the table "robots": rivals, friends, guild members and names on the boards.</summary>
public sealed class Robots(Realm realm) : Feature(realm)
{
    private const int FirstPlayerModel = 1000, LevelsForAStar = 16, FullArmy = 4;

    private readonly Dictionary<int, IReadOnlyList<Robot>> _onTheRoad = [];

    /// <summary>The weakest first.</summary>
    public IReadOnlyList<Robot> All => field ??= [.. Tables.Rows("robots").Select(row =>
        Read(row, row.Int("level"), row.Int("companions"), 0))];

    /// <summary>
    /// The same robots as they are in the expedition, with more training. A player who has opened it although the table now asks for a
    /// higher level meets them all lower, by as many levels as are missing.
    /// </summary>
    public IReadOnlyList<Robot> OnTheRoad(int playerLevel)
    {
        var rows = Tables.Rows("robots");
        var lacking = Math.Max(rows[0].Int("roadLevel") - playerLevel, 0);
        if (!_onTheRoad.TryGetValue(lacking, out var robots))
        {
            robots = [.. rows.Select(row => Read(row, row.Int("roadLevel") - lacking, FullArmy, row.Number("roadStrength")))];
            _onTheRoad.Add(lacking, robots);
        }
        return robots;
    }

    public Robot? Find(long id) => All.FirstOrDefault(robot => robot.Id == id);

    /// <summary>By its name in either language.</summary>
    public Robot? Named(string name) =>
        Tables.Rows("robots").FirstOrDefault(row => row.Text("name") == name || row.Text("english") == name) is { } row
            ? Find(row.Id)
            : null;

    /// <summary>All of them, those nearest to a level first.</summary>
    public IEnumerable<Robot> Near(int level) => All.OrderBy(robot => Math.Abs(robot.Level - level));

    private Robot Read(TableRow row, int level, int companions, double extraStrength)
    {
        var units = row.Ints("team").Take(companions).Select(id => Tables.Row("units", id)!).OrderBy(unit => unit.Int("station"));
        List<Fighter> army = [.. units.Select((unit, place) => new Fighter(unit.Id, place + 1, level / LevelsForAStar,
            Fighter.KindOf(unit), level))];
        var drummer = new Fighter(FirstPlayerModel + row.Int("race"), 0, 0, FighterKind.Player, level);
        var power = (1 + extraStrength) * army.Append(drummer).Sum(fighter => Outfitter.MeasurePlain(Tables, fighter).Power);
        return new Robot(row.Id, row.Text("name"), level, row.Int("race"), row.Int("portrait"), row.Int("arenaPoints"),
            army, (int)power, extraStrength);
    }
}
