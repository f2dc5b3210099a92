using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>
/// Has every drummer play the same levels with the same army, and prints a line for each fight. MEASURE names lands ("4", "e4") or levels
/// ("4008"), separated by commas; without it nothing is played. With GROWN=1 the army has everything that play can have given it by then,
/// with PARTNERS=1 it has no soldiers. DRUMMERS=si compares a steady drummer, who follows the level's own line (<see cref="Advice"/>), with
/// one who ignores it, DRUMMERS=sf with one whose fevers soon end, and the keys DRUMMERS=FJDKLS are people who press nothing else; TRIES=4
/// plays each fight four times, and prints the means. SPEED=3 plays faster, DRUMS=2 on two drums. SAVE=FOLDER begins with the army of that
/// save, such as "tools/Bench/run month" keeps for each evening, in place of a new role. The lines that begin with ASKED tell when two
/// different commands were wanted at once (<see cref="Demands"/>), and those with ANSWERS how many of the commands were Dodges, and how
/// many great blows came for each hundred commands.
/// </summary>
public class BalanceTableTests(ITestOutputHelper output) : LevelRehearsal
{
    private static readonly Dictionary<string, Drummer> Drummers =
        new[] { Drummer.Steady, Drummer.Average, Drummer.Poor, Drummer.Attacker, Drummer.Silent, Drummer.Ignorant, Drummer.Fickle,
            Drummer.Unaware, Drummer.Reader, Drummer.Blind }.Concat(Drummer.Loops).Concat(Drummer.Lazy)
            .ToDictionary(drummer => drummer.Name[..1]);

    private readonly HashSet<int> _given = [];
    private Demands _demands = new();
    private readonly List<(bool Won, float Seconds, float Life, int Stars, int Fevers, float Army)> _ends = [];
    private readonly List<(int Commands, int Dodges, int Warnings, bool IsInTime)> _answers = [];

    protected override void Tell(string line) => output.WriteLine(line);

    public override void Frame()
    {
        base.Frame();
        _demands.Look();
    }

    [Fact]
    public void EveryDrummerPlaysTheSameLevels()
    {
        if (Environment.GetEnvironmentVariable("SAVE") is { } save) GoOnFrom(save);
        else NewRoleInTheWorld();
        Quartermaster.TakesPartnersOnly = Environment.GetEnvironmentVariable("PARTNERS") == "1";
        var asked = (Environment.GetEnvironmentVariable("MEASURE") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(LevelsCalled).ToList();
        if (asked.Count == 0) return;
        var hands = (Environment.GetEnvironmentVariable("DRUMMERS") ?? "sapoc").Select(name => Drummers[$"{name}"]).ToList();
        var tries = int.Parse(Environment.GetEnvironmentVariable("TRIES") ?? "1");
        var onTwoDrums = Environment.GetEnvironmentVariable("DRUMS") == "2";
        LocalDateManager.SetIntById("FightScale", int.Parse(Environment.GetEnvironmentVariable("SPEED") ?? "1"));
        foreach (var level in asked)
        {
            ComeTo(level, _given);
            if (Environment.GetEnvironmentVariable("GROWN") == "1")
            {
                OnServer(FullGrowth.Give);
                ReturnToTheWorld();
            }
            new Quartermaster(this).Outfit();
            var (age, experience) = (0, 0);
            OnServer(player => (age, experience) = (player.Profile.Level, player.Profile.Experience));
            foreach (var drummer in hands)
            {
                _ends.Clear();
                _answers.Clear();
                for (var dice = 1; dice <= tries; dice++)
                {
                    // Experience from a fight is taken back before the next.
                    OnServer(player => (player.Profile.Level, player.Profile.Experience) = (age, experience));
                    try
                    {
                        Watch(drummer with { OnTwoDrums = onTwoDrums }, level, dice);
                    }
                    catch (Xunit.Sdk.XunitException fault)
                    {
                        Note($"FAULT {level} {drummer.Name}: {fault.Message}");
                    }
                    ReturnToTheWorld();
                }
                if (tries > 1 && _ends.Count > 0)
                {
                    Note($"MEAN {level} {drummer.Name,-11} won {_ends.Count(end => end.Won)} of {_ends.Count}, "
                        + $"{_ends.Average(end => end.Seconds):0} s, life {100 * _ends.Average(end => end.Life):0} %, "
                        + $"army {100 * _ends.Average(end => end.Army):0} %, {_ends.Average(end => end.Stars):0.0} stars, "
                        + $"{_ends.Average(end => end.Fevers):0.0} fevers lost");
                    var commands = Math.Max(1f, _answers.Sum(answer => answer.Commands));
                    Note($"ANSWERS {level} {drummer.Name,-11} {commands / _answers.Count:0} commands, "
                        + $"{100 * _answers.Sum(answer => answer.Dodges) / commands:0} % Dodges, "
                        + $"{100 * _answers.Sum(answer => answer.Warnings) / commands:0} % great blows, "
                        + $"star for time {_answers.Count(answer => answer.IsInTime)} of {_answers.Count}");
                }
            }
        }
    }

    /// <summary>Only the wins of the story that are still missing are given to that role.</summary>
    private void GoOnFrom(string save)
    {
        foreach (var file in Directory.EnumerateFiles(save)) File.Copy(file, Path.Combine(Folder, Path.GetFileName(file)), overwrite: true);
        ReturnToTheWorld();
        var won = Read(player => player.State<Lantern.Server.CampaignState>().Levels.Where(level => level.Value.Won)
            .Select(level => level.Key).ToList());
        _given.UnionWith(ConfigManager.Instance.GetAllChapterDBNode().SelectMany(land => LevelSelectModelVo.LevelsOf(land.id))
            .Where(level => level > 10000 || level < 1000 || won.Contains(level)));
    }

    /// <summary>
    /// "4" is a land of the normal road, "e4", "n4" and "t4" are those of elite, nightmare and trial, "x1" is the encore.
    /// </summary>
    private static IEnumerable<int> LevelsCalled(string name) =>
        "xent".IndexOf(name[0]) is >= 0 and var road
            ? LevelSelectModelVo.LevelsOf(new[] { 100, 1000, 2000, 3000 }[road] + int.Parse(name[1..]))
        : int.Parse(name) is > 100 and var level ? [level]
        : LevelSelectModelVo.LevelsOf(int.Parse(name));

    private void Watch(Drummer drummer, int level, int dice)
    {
        var (fallen, held, bars, army, down) = (0, 0, 0, 1f, new HashSet<Role>());
        _demands = new Demands();
        var (inFever, fevers, wasInFever, ultimates) = (0, 0, false, new List<float>());
        OnServer(player =>
        {
            player.State<Lantern.Server.UltimateState>().Energy = 0; // what the level itself gives
            player.Bag.Add(Lantern.Server.Currency.Stamina, 10);
        });
        var least = FightOut(drummer, level, 100 * dice + level, isReported: false, eachBar: () =>
        {
            foreach (var unit in Fight.mys.Where(unit => unit.mEntity is SoldierEntity))
            {
                if (!unit.isDead()) down.Remove(unit);
                else if (down.Add(unit)) fallen++;
            }
            var chief = Fight.enemys.Where(foe => !foe.isDead()).MaxBy(foe => foe.foeControl?.foeData?.attribute_FoeData.maxLife ?? 0);
            bars++;
            army = Math.Min(army, Fight.ArmysLife);
            var drums = GameData.pianoController!;
            if (drums.isFever) inFever++;
            else if (wasInFever && Verdict == null) fevers++;
            wasInFever = drums.isFever;
            if (drums.getDaZhaoUseCount() > ultimates.Count) ultimates.Add(Fight.elapsedTime);
            if (chief?.foeControl is { } control && (control.isDizzy || control.isFrozen || !control.IsCanNomormalAttack)) held++;
        });
        var won = Verdict == true;
        _ends.Add((won, Fight.elapsedTime, won ? least : 0, won ? PVEManager.Instance.curFinishStarMap.Count : 0, fevers, army));
        var count = GameData.pianoController!.mInputDataCount;
        _answers.Add((count.MCorrectCount, count.MDodgeCount, _demands.Warnings,
            won && PVEManager.Instance.curFinishStarMap.ContainsKey((int)LevelStarConditionType.Conditions4)));
        var shares = new Dictionary<string, float>();
        foreach (var (key, item) in CombatStatisticsVo.Instance.DamageItemDic)
        {
            var id = int.Parse(key.Split(',')[0][..^(key.Contains(',') ? 0 : 1)]);
            var kind = id / 100 is < 1000 or >= 4000 ? "other"
                : (id % 10) switch { 1 or 5 => "attack", 3 or 9 => "break", 4 => "cards", 8 => "fury", _ => "other" };
            shares[kind] = shares.GetValueOrDefault(kind) + item.totalDamage;
        }
        var all = Math.Max(1, shares.Values.Sum());
        string[] kinds = ["attack", "break", "fury", "cards", "other"];
        var own = RoleProbe.Instance.ccLeader!;
        Note($"FIGHT {level} {drummer.Name[..1]} {(won ? "won" : "lost")} {Fight.elapsedTime:0} {100 * least:0} {fallen} "
            + $"{100 * held / Math.Max(1, bars)} "
            + $"{string.Join(' ', kinds.Select(kind => $"{100 * shares.GetValueOrDefault(kind) / all:0}"))} "
            + $"{own.mEntity?.getLevel()} {Fight.mys.Count} {RoleManager.Instance.GetAttrValue("ROLE_FIGHT")} "
            + $"{own.foeControl?.foeData?.attribute_FoeData.maxLife:0} {own.foeControl?.foeData?.attribute_FoeData.foeAttribute?.At:0} "
            + $"fever {100 * inFever / Math.Max(1, bars)} lost {fevers} combo {GameData.pianoController!.getComboCount()} "
            + $"stars {string.Join(',', PVEManager.Instance.curFinishStarMap.Keys)} "
            + $"ultimates {string.Join(' ', ultimates.Select(at => $"{at:0}"))}");
        Note($"ASKED {level} {drummer.Name[..1]} {_demands}");
    }

    private void Note(string line)
    {
        output.WriteLine(line);
        if (Environment.GetEnvironmentVariable("NOTES") is { } file) File.AppendAllText(file, line + "\n");
    }
}
