using Lantern.Server;
using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>
/// Lets players of several habits fight robots, and prints a line for each fight. MEASURE names a tier of the arena, or "x" and a robot of
/// the expedition, each with the habits: "3awi,x10a". Without it nothing is played. TRIES says how often, LANDS how many lands the player
/// has won, and DRUMS=2 takes two drums.
/// </summary>
public class DuelTableTests(ITestOutputHelper output) : ArenaPlayThrough
{
    private const int FirstRobot = 900000, Robots = 40;

    private static readonly Dictionary<char, (string Name, Func<int, string?> Choose)> Habits = new()
    {
        ['a'] = ("answers", _ => AnswerTheCall()),
        ['h'] = ("answers what has hung there for 0.8 s", _ => AnswerTo(_readCall)),
        ['m'] = ("answers so, but misses one in four", bar => bar % 4 == 3 ? Pad.Attack : AnswerTo(_readCall)),
        ['e'] = ("answers so every other call", _ => RobotCall.Blows.All % 2 == 0 ? AnswerTo(_readCall) : Pad.Attack),
        ['i'] = ("only attacks", _ => Pad.Attack),
        ['u'] = ("attacks, and uses the ultimate", _ => PianoInputController._IsdazhaoEnable ? Pad.Ultimate : Pad.Attack),
        ['d'] = ("dodges and attacks in turn", bar => bar % 2 == 0 ? Pad.Dodge : Pad.Attack),
        ['o'] = ("automatic drums", _ =>
        {
            if (!BattleUIView.isAutoFight) DispatchMethod.dispatchEvent(UIAutoFightProc.mStartAutoFight);
            return null;
        }),
        ['w'] = ("watches", _ => null),
    };

    // Nobody answers a sign in the moment in which it appears.
    private const float SecondsToChoose = 0.8f;

    private static string? _readCall;

    public static IEnumerable<object[]> Asked => (Setting("MEASURE") ?? "").Split(',').Select(asked => new object[] { asked });

    private static string? Setting(string name) => Environment.GetEnvironmentVariable(name);

    [Theory, MemberData(nameof(Asked))]
    public void EveryHabitMeetsTheSameRobots(string asked)
    {
        if (asked == "") return;
        var where = asked.TrimEnd([.. Habits.Keys]);
        var (isInArena, which) = (where[0] != 'x', int.Parse(where.TrimStart('x')));
        ComeWith(lands: int.Parse(Setting("LANDS") ?? (isInArena ? $"{Math.Min(which + 1, 8)}" : "5")), isInArena ? 22 : 42);
        PianoInputVo.ChooseLayout(Setting("DRUMS") != "2");
        foreach (var habit in asked[where.Length..])
        {
            for (var fight = 0; fight < int.Parse(Setting("TRIES") ?? "5"); fight++)
            {
                Chance.Seed(100 * int.Parse(Setting("SEED") ?? "1") + fight);
                if (isInArena) EnterTheRingOf(which);
                else Challenge(which);
                Watch(where, Habits[habit]);
            }
        }
    }

    private void ComeWith(int lands, int level)
    {
        NewContender(level: level);
        var quartermaster = new Quartermaster(this);
        quartermaster.SkipOver(Enumerable.Range(1, lands).SelectMany(LevelSelectModelVo.LevelsOf));
        quartermaster.Outfit();
        ReturnToTheWorld();
        quartermaster.LineUp(withCare: true);
        OnServer(player => player.Did(Deed.ArenaFight, 3));
    }

    private void EnterTheRingOf(int tier)
    {
        OnServer(player => (player.State<ArenaState>().Points, player.State<ArenaState>().Fights) = (100 * tier - 50, 0));
        if (!Visible("btnMatch")) OpenArena();
        EnterTheRing();
    }

    private void Challenge(int robot)
    {
        OnServer(player => (player.State<ExpeditionState>().Place, player.State<ExpeditionState>().Challenges) = (Robots + 2 - robot, 0));
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_Challenge, FirstRobot + robot);
        Until(() => Beat.IsPlaying, 30);
    }

    private void Watch(string where, (string Name, Func<int, string?> Choose) habit)
    {
        var (bout, armies, began, bar) = (default(Bout), "", Now.Game, 0);
        var (call, since) = (RobotCalls, Now.Game);
        OnServer(player =>
        {
            bout = Bouts.Of(player)!;
            armies = string.Join(" : ", bout.Sides.Select(side => side.Troops).Select(troops =>
                $"{troops.Count} x {troops.Average(one => one.Vitals.maxLife):0}/{troops.Average(one => one.Figure.Number("ROLE_AT")):0}"));
        });
        Until(() =>
        {
            if (RobotCalls != call) (call, since) = (RobotCalls, Now.Game);
            _readCall = Now.Game - since >= SecondsToChoose ? call : null;
            if (Visible("ReliveBtn")) Stage.Press("F");
            else if (!bout!.IsOver && Beat.IsPlaying && Beat.IsPlayers(0) && habit.Choose(bar++) is { } command)
                Drum(PianoInputVo.OneButton ? command : Drummer.Drums[command]);
            return Visible("btnBack");
        }, seconds: 160, "the result");
        var sides = bout!.Sides;
        var isWon = sides[1].Lanterns == 0 || (sides[0].Lanterns > 0 && sides[1].Fallen > sides[0].Fallen);
        var line = $"DUEL {where} {habit.Name}: {(isWon ? "won" : "lost")} {sides[1].Fallen}:{sides[0].Fallen}"
            + $" in {Now.Game - began:0} s, {armies}";
        output.WriteLine(line);
        if (Setting("NOTES") is { } file) File.AppendAllText(file, line + "\n");
        Play(1);
        LeaveTheRing();
        Play(1.5f);
    }
}
