using Lantern.Server;
using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>
/// Lets players of several habits fight robots, and prints a line for each fight. MEASURE names a tier of the arena, "x" and a robot of the
/// expedition, or "g" for the player's turn in a guild war, each with the habits: "3awi,x10a,gi". Without it nothing is played. TRIES says
/// how often, LANDS how many lands the player has won, and DRUMS=2 takes two drums.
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
        var (ring, which) = (where[0], int.Parse("0" + where.TrimStart('x', 'g')));
        var (lands, level) = ring switch { 'x' => (5, 42), 'g' => (7, 64), _ => (Math.Min(which + 1, 8), 22) };
        ComeWith(int.Parse(Setting("LANDS") ?? $"{lands}"), level);
        PianoInputVo.ChooseLayout(Setting("DRUMS") != "2");
        foreach (var habit in asked[where.Length..])
        {
            for (var fight = 0; fight < int.Parse(Setting("TRIES") ?? "5"); fight++)
            {
                Chance.Seed(100 * int.Parse(Setting("SEED") ?? "1") + fight);
                if (ring == 'x') Challenge(which);
                else if (ring == 'g') GoToWar();
                else EnterTheRingOf(which);
                Watch(where, Habits[habit], isWar: ring == 'g');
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

    /// <summary>With two robots of the player's guild, up to the player's own turn.</summary>
    private void GoToWar()
    {
        var (guild, friends) = (0, new List<int>());
        OnServer(player => guild = Server.Feature<Guilds>().Of(player.Id) == null ? Server.Feature<Guilds>().All.First().Id : 0);
        if (guild > 0) RoleManager.Request(GuildEvents.CS_Request_ApplyForMembership, guild, 1);
        Play(6);
        OnServer(player => friends = [.. Server.Feature<Guilds>().Of(player.Id)!.Members
            .Select(one => one.Id).Where(id => id != player.Id)]);
        RoleManager.Request(GuildEvents.CS_Request_StartInvite);
        foreach (var seat in (int[])[1, 2]) RoleManager.Request(GuildEvents.CS_Request_InviteInTeam, friends[seat], seat);
        Play(5);
        RoleManager.Request(GuildEvents.CS_GuildWar_MatchingStart);
        var isLed = false;
        Until(() =>
        {
            if (Beat.IsPlaying) OnServer(player => isLed = Bouts.Of(player)?.IsLedBy(player) == true);
            return isLed;
        }, 200, "the player's turn");
        Until(() => Beat.IsPlaying && !Visible(FamilyBattleReady.Template + "(Clone)"));
    }

    private void Watch(string where, (string Name, Func<int, string?> Choose) habit, bool isWar)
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
            return isWar ? bout!.IsOver : Visible("btnBack");
        }, seconds: 160, "the result");
        var sides = bout!.Sides;
        var isWon = sides[1].Lanterns == 0 || (sides[0].Lanterns > 0 && sides[1].Fallen > sides[0].Fallen);
        var line = $"DUEL {where} {habit.Name}: {(isWon ? "won" : "lost")} {sides[1].Fallen}:{sides[0].Fallen}"
            + $" in {Now.Game - began:0} s, {armies}";
        output.WriteLine(line);
        if (Setting("NOTES") is { } file) File.AppendAllText(file, line + "\n");
        Play(1);
        if (isWar) ReturnToTheWorld();
        else LeaveTheRing();
        Play(1.5f);
    }
}
