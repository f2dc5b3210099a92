using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>A play-through with a role for which the arena is open. The server's clock runs with the game's.</summary>
public abstract class ArenaPlayThrough : BattlePlayThrough
{
    private readonly GameClock _clock = new();

    protected ArenaPlayThrough() { }

    protected ArenaPlayThrough(int port, Func<int, (int Handled, int Sent)?> trafficOf) : base(port, trafficOf) { }

    /// <summary>The result of the arena fight entered last; null until it is settled.</summary>
    public PVPBattleResultBaseInfo? Settlement { get; private set; }

    /// <summary>The command that the robot shows over its head, as the bubble's template names it.</summary>
    public static string? RobotCalls =>
        AppConfig.Instance.mElements.Children.FirstOrDefault(node => node.Name.StartsWith("RobotCall_"))?.Name.Split('_', '@')[1];

    /// <summary>The pad that beats the robot's call; without a call, whatever is ready.</summary>
    public static string AnswerTheCall() => AnswerTo(RobotCalls);

    public static string AnswerTo(string? call) => call switch
    {
        "attack" or "ultimate" => Pad.Defend,
        "defend" or "dodge" => Pad.Break,
        "weather" => Pad.Weather,
        _ => PianoInputController._IsdazhaoEnable ? Pad.Ultimate : Pad.Attack,
    };

    public static List<Role> Army(List<Role> side) => side.FindAll(role => !role.IsPlayerUnit);

    public void NewContender(int points = 0, int level = 22)
    {
        NewRoleInTheWorld();
        HearSettlements();
        OnServer(player =>
        {
            var state = player.State<ArenaState>();
            (player.Profile.Level, state.Points, state.MostPoints) = (level, points, points);
        });
        Play(1);
    }

    /// <summary>A role in that arena tier, with the first wins of as many lands.</summary>
    public void NewContenderOfTier(int tier)
    {
        NewContender(points: 100 * tier - 50);
        var quartermaster = new Quartermaster(this);
        quartermaster.SkipOver(Enumerable.Range(1, Math.Min(tier + 1, 8)).SelectMany(LevelSelectModelVo.LevelsOf));
        quartermaster.Outfit();
        ReturnToTheWorld();
        HearSettlements();
        quartermaster.LineUp(withCare: true);
    }

    public void OpenArena()
    {
        DispatchMethod.dispatchEvent(CompetitionEvents.ARENA_MODEL_ADD);
        Play(0.6f);
    }

    /// <summary>From the arena's screen up to the first beat.</summary>
    public void EnterTheRing()
    {
        Settlement = null;
        Tap("btnMatch");
        Until(() => Visible(ArenaReadyPanel.Template + "(Clone)"));
        Until(() => Beat.IsPlaying);
    }

    /// <summary>Drums what <paramref name="choose"/> says, if anything, and gets up after each fall, until the result shows.</summary>
    public PVPBattleResultBaseInfo FightTheRobot(Func<string?> choose)
    {
        Until(() =>
        {
            if (Visible("ReliveBtn")) Stage.Press("F");
            else if (Settlement == null && Beat.IsPlayers(0) && choose() is { } keys) Drum(keys);
            return Settlement != null;
        }, seconds: 140, "the verdict");
        Until(() => Visible("btnBack"));
        Play(1);
        return Settlement!;
    }

    /// <summary>Back to the city, past the page of a new tier.</summary>
    public void LeaveTheRing()
    {
        Tap("btnBack");
        Play(2);
        if (Visible("m_curRankName"))
        {
            Tap(UI_PVPRankUpgradeView.Template + "(Clone)");
            Tap("btnBack");
        }
        UntilInTheCity();
    }

    public void GoBack()
    {
        Tap("btnBack");
        UntilInTheCity();
    }

    /// <summary>Puts the server's clock forward.</summary>
    public void Skip(TimeSpan time) => _clock.Ahead += time;

    protected void HearSettlements() =>
        DispatchMethod.registerEvent(BattleUiEvents.SC_DoneReward, settlement => Settlement = PVPBattleResultBaseInfo.Of(settlement));

    protected override ServerOptions Configure(ServerOptions options) => options with { Clock = _clock };
}
