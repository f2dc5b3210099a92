using Lantern.Robots;
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>
/// Plays weeks of evenings as one player, in the game and against the server, whose clock is then set to the next evening. All fights of
/// the campaign and the trial are really played; of arena, expedition and study only the results are entered.
/// </summary>
public sealed partial class Month : LevelRehearsal
{
    /// <summary>How a player plays: how well, how long and how often.</summary>
    /// <param name="Minutes">The lengths of the evenings, repeated in this order.</param>
    /// <param name="DaysBetween">From one evening to the next.</param>
    /// <param name="Errands">The seconds of an evening that are kept for everything but new levels.</param>
    /// <param name="IsCurious">First visits every door that has a dot.</param>
    public sealed record Habit(Drummer Drummer, int[] Minutes, int DaysBetween, int Errands, bool IsCurious = false);

    /// <summary>One line of the table.</summary>
    /// <param name="Newest">The last level of the story that is won.</param>
    /// <param name="Harder">The seconds of each fight won on a harder road.</param>
    /// <param name="Foes">The level of the next foes of the story; 0 after its end.</param>
    /// <param name="Growth">By what the goods that were spent in each place multiplied the power.</param>
    /// <param name="Dots">The doors with a dot when the player comes in.</param>
    /// <param name="DotsLeft">Those that still have one after a visit to each.</param>
    public sealed record Evening(int Number, double Minutes, int NewLevels, int Newest, int Lost, List<float> Harder, int Older, int Swept,
        int Level, int Foes,
        int Power, int Coins, int Gems, int PeachesBefore, int PeachesAfter, int Cards, int Partners, List<string> Doors, int DailyTasks,
        Dictionary<string, double> Growth, List<string> Dots, List<string> DotsLeft);

    public static readonly Dictionary<string, Habit> Players = new()
    {
        ["average"] = new(Drummer.Average, [38, 30, 45, 35, 40], DaysBetween: 1, Errands: 780),
        ["two"] = new(Drummer.Average with { OnTwoDrums = true }, [38, 30, 45, 35, 40], DaysBetween: 1, Errands: 780),
        ["curious"] = new(Drummer.Average, [38, 30, 45, 35, 40], DaysBetween: 1, Errands: 780, IsCurious: true),
        ["bad"] = new(Drummer.Poor, [20], DaysBetween: 1, Errands: 300),
        ["saturday"] = new(Drummer.Average, [120], DaysBetween: 7, Errands: 1500),
    };

    // How long things take besides the fights themselves, in seconds.
    private const int Login = 45, Claiming = 75, Training = 60, AroundAFight = 40, Lesson = 60, Feast = 90, NewDoor = 40, Sweeping = 12;

    private const int LastLand = 8, ShortestFight = 100, SweepTicket = 400008, FightsOfADay = 10, TriesInAnEvening = 3;
    private static readonly int[] LevelsWithLessons = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 2001, 2002, 2006];
    private static readonly int[] HarderLands = [.. Enumerable.Range(1001, LastLand), .. Enumerable.Range(2001, LastLand), 101];
    private static readonly DateTimeOffset FirstEvening = new(2026, 1, 3, 19, 0, 0, TimeSpan.Zero); // a Saturday

    private readonly Habit _habit;
    private readonly HandClock _clock = new();
    private readonly Random _hand = new(1), _luck = new(5);
    private readonly Quartermaster _quartermaster;
    private readonly Dictionary<int, int> _defeats = [];
    private readonly HashSet<int> _doors = [];
    private DateTimeOffset _began;
    private double _spent, _budget;
    private int _defiedOn, _number, _newLevels, _lost, _older, _swept, _bought;
    private List<float> _harder = [];
    private List<string> _newDoors = [];
    private Dictionary<string, double> _growth = [];

    // After every second defeat at a level, a bad drummer changes the line-up: units that fell go to the back, behind a shield.
    private bool _isCareful;

    // Claiming may have opened pages, which would show up in the next fight.
    private bool _mustLogIn;

    public Month(Habit habit)
    {
        (_habit, _isCareful, _quartermaster) = (habit, habit.Drummer != Drummer.Poor, new Quartermaster(this));
        _clock.Set(FirstEvening);
        NewRoleInTheWorld();
    }

    /// <summary>Gets a line for each fight.</summary>
    public Action<string>? Diary { get; init; }

    private bool IsBad => _habit.Drummer == Drummer.Poor;
    private double Left => _budget - _spent;

    public Evening Live()
    {
        _began = FirstEvening.AddDays(_number * _habit.DaysBetween);
        _clock.Set(_began);
        if (_number > 0) ReturnToTheWorld();
        (_spent, _budget) = (0, 60 * _habit.Minutes[_number++ % _habit.Minutes.Length]);
        (_newLevels, _lost, _older, _swept, _bought, _harder, _newDoors, _growth) = (0, 0, 0, 0, 0, [], [], []);
        var peaches = Read(player => player.Bag.Count(Currency.Stamina));

        Spend(Login);
        NoteDoors();
        var dots = FollowDots();
        ClaimAndGrow();
        Spend(Claiming);
        GoOn(until: _number == 1 ? 0 : _habit.Errands);
        RunErrands();
        _mustLogIn = true;
        SpendTheRest();
        ClaimAndGrow();
        NoteDoors();

        var foes = Next(Enumerable.Range(1, LastLand)) is { } next ? Row(next).level : 0;
        return Read(player =>
            new Evening(_number, _spent / 60, _newLevels, player.Realm.Feature<Chapters>().HighestWon(player.State<CampaignState>(), 1),
            _lost, _harder, _older, _swept, player.Profile.Level, foes, RoleManager.Instance.GetAttrValue("ROLE_FIGHT"),
            player.Profile.Gold, player.Profile.Diamonds,
            peaches, player.Bag.Count(Currency.Stamina), player.State<TallyState>().Ever.GetValueOrDefault(Deed.CardDrawn),
            player.Bag.Goods.Where(IsPartner).DistinctBy(partner => partner.ItemId).Count(), _newDoors,
            player.State<TaskState>().Daily.Count, _growth, dots.Before, dots.After));
    }

    /// <summary>What lies in the bag, most of all first.</summary>
    public IEnumerable<(string Name, int Count)> Piles() => Read(player => player.Bag.Goods.GroupBy(goods => goods.ItemId)
        .Select(pile => (this.GetEnglishText(ConfigManager.Instance.GetItemDBNodeByID(pile.Key)!.nameID), pile.Sum(goods => goods.Count)))
        .OrderByDescending(pile => pile.Item2).ToList());

    /// <summary>Leaves a copy of the player's folder as it is now, for ./play --data.</summary>
    public void Keep(string folder)
    {
        StopServer();
        foreach (var file in Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
        StartServer();
    }

    protected override ServerOptions Configure(ServerOptions options) => options with { Clock = _clock };

    protected override void Tell(string line) => Diary?.Invoke(line);

    private void Spend(double seconds)
    {
        _spent += seconds;
        _clock.Set(_began.AddSeconds(_spent));
    }

    /// <summary>
    /// Plays on in the story until "until" seconds of the evening are left, a level is lost too often, or a land asks for a higher level.
    /// </summary>
    private void GoOn(int until)
    {
        for (var fights = 0;
            Left > until + ShortestFight && _defiedOn != _number && Next(Enumerable.Range(1, LastLand)) is { } level
                && HasPeaches(Cost(level));)
        {
            var (won, seconds) = Play(level);
            if (won)
            {
                _newLevels++;
                if (LevelsWithLessons.Contains(level)) Spend(Lesson);
                if (level % 1000 == LastLand) Spend(Feast);
                NoteDoors();
            }
            else
            {
                _defeats[level] = _defeats.GetValueOrDefault(level) + 1;
                if (_defeats[level] >= TriesInAnEvening) _defiedOn = _number; // later evenings bring one try each
                if (_defeats[level] % 2 == 0) _isCareful = seconds < Row(level).limitTime - 3;
            }
            if (++fights % 3 != 0 && won) continue;
            ClaimAndGrow();
            Spend(Training);
        }
    }

    /// <summary>
    /// The story, harder roads while the next land is shut, then old levels again, as long as there are peaches and time.
    /// </summary>
    private void SpendTheRest()
    {
        var defied = new HashSet<int>();
        while (Left > ShortestFight)
        {
            if (_defiedOn != _number && Next(Enumerable.Range(1, LastLand)) is { } next)
            {
                if (!HasPeaches(Cost(next))) return;
                GoOn(until: 0);
                continue;
            }
            if (!IsBad && Next(HarderLands, defied) is { } harder)
            {
                if (!HasPeaches(Cost(harder))) return;
                var (won, seconds) = Play(harder);
                if (won) _harder.Add(seconds);
                else defied.Add(harder);
                continue;
            }
            var (old, fights) =
                Read(player => player.State<CampaignState>().Levels.Where(level => level.Value.Won && Row(level.Key).chapterId <= LastLand)
                .Select(level => (level.Key, Left: Row(level.Key).passLimit - level.Value.FightsOn(player.Realm.Today)))
                .Where(level => level.Left > 0).Max());
            if (old == 0 || !HasPeaches(Cost(old))) return;
            var (tickets, peaches, fought) =
                Read(player =>
                    (player.Bag.Count(SweepTicket), player.Bag.Count(Currency.Stamina),
                        player.State<TallyState>().Today.GetValueOrDefault(Deed.Fight)));
            if (tickets > 0 && (IsBad || fought >= FightsOfADay))
            {
                var runs = Math.Min(Math.Min(tickets, fights), peaches / Cost(old));
                Ask(CampaignEvents.CS_Progress, old, runs);
                _swept += runs;
                Spend(Sweeping);
            }
            else if (Play(old).Won) _older++;
        }
    }

    private (bool Won, float Seconds) Play(int level)
    {
        if (_mustLogIn) ReturnToTheWorld();
        _mustLogIn = false;
        var limit = Row(level).m_limitTeam;
        _quartermaster.LineUp(_isCareful, limit.isLimitPeople ? limit.LimitPeople : Quartermaster.Places);
        var (own, power) = (RoleManager.Instance.GetLevel(), RoleManager.Instance.GetAttrValue("ROLE_FIGHT"));
        PianoInputVo.ChooseLayout(!_habit.Drummer.OnTwoDrums);
        EnterLevel(level);
        while (Verdict == null) _habit.Drummer.PlayBar(this, _hand);
        var (won, seconds) = (Verdict.Value, Fight.elapsedTime);
        UntilReported();
        LeaveLevel();
        if (!won) _lost++;
        Spend(seconds + AroundAFight);
        Tell($"{_number}: {level} {(won ? "won " : "LOST")} {seconds,3:0} s; level {own}, power {power}");
        return (won, seconds);
    }

    private bool HasPeaches(int cost)
    {
        // Sixty peaches for fifty gems, once an evening: cheaper than a card.
        if (Read(player => player.Bag.Count(Currency.Stamina)) < cost && Left > 360 && _bought++ == 0) Ask(EconomyEvents.CS_BuyPhyPower, 1);
        return Read(player => player.Bag.Count(Currency.Stamina)) >= cost;
    }

    /// <summary>The first level of these lands that is open and not won.</summary>
    private int? Next(IEnumerable<int> lands, HashSet<int>? without = null) => Read(player => lands
        .Where(land => player.Realm.Feature<Chapters>().IsBegun(player, land) && player.Realm.Feature<Chapters>().IsGrownFor(player, land))
        .Select(land => LevelSelectModelVo.LevelsOf(land).Find(level => !player.State<CampaignState>().IsWon(level)))
        .Where(level => level != 0 && without?.Contains(level) != true).Select(level => (int?)level).FirstOrDefault());

    private void NoteDoors()
    {
        var open =
            Read(player => player.Realm.Tables.Rows("features")
                .Where(row => row.Int("isAdvanceNotice") == 1 && player.Locks.IsEarned(row.Id)).Select(row => row.Id).ToList());
        foreach (var door in open.Where(_doors.Add))
        {
            _newDoors.Add(this.GetEnglishText(ConfigManager.Instance.GetOpenFuncitonByID(door)!.nameID));
            Spend(NewDoor);
        }
    }

    private static LevelDBNode Row(int level) => ConfigManager.Instance.getLevelByDBNode(level)!;

    private static int Cost(int level) => Row(level).cost;

    private static bool IsPartner(Goods goods) => goods.ItemId is > 3000 and < 4000;

    /// <summary>A clock set by hand, which then runs with the game's time.</summary>
    private sealed class HandClock : GivenClock
    {
        private DateTimeOffset _at;
        private float _since;

        public void Set(DateTimeOffset time)
        {
            var now = GetUtcNow();
            (_at, _since) = (time > now ? time : now, Now.Real);
        }

        public override DateTimeOffset GetUtcNow() => _at + TimeSpan.FromSeconds(Math.Max(Now.Real - _since, 0));
    }
}
