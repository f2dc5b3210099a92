namespace Lantern.Engine;

/// <summary>The clocks of the game, in seconds. No game code reads the machine's own.</summary>
public static class Now
{
    public const float FixedStep = 0.02f;

    /// <summary>Scaled time; it stands while <see cref="Scale"/> is 0.</summary>
    public static float Game => (float)Stage.Current.Clocks.Game;

    /// <summary>Like <see cref="Game"/>; but while a tap or a key is handled, the moment of its press.</summary>
    public static float GameAtPress => Game - Stage.Current.InputAge * Scale;

    /// <summary>The scaled length of this frame; inside a fixed step, <see cref="FixedStep"/>.</summary>
    public static float GameStep => Stage.Current.Clocks.GameStep;

    public static float Real => (float)Stage.Current.Clocks.Real;
    public static float RealStep => Stage.Current.Clocks.RealStep;

    /// <summary>
    /// The frame has worked so long that whatever can wait for the next one should. Never without a window, where nobody waits for a frame,
    /// and never many times in a row.
    /// </summary>
    public static bool IsFrameFull => Stage.Current is { IsFrameFull: true, HasRoomAgain: false };

    /// <summary>Frames played so far.</summary>
    public static int Frame => Stage.Current.Clocks.Frame;

    public static float Scale
    {
        get => Stage.Current.Clocks.Scale;
        set => Stage.Current.Clocks.Scale = float.IsFinite(value) ? Math.Max(0, value) : 0;
    }

    /// <summary>Local date and time. It leaps when somebody sets the clock, and with summer time.</summary>
    public static DateTime Wall => Stage.Current.Clocks.Wall;

    /// <summary>For measuring spans: it never leaps, but tells no real date.</summary>
    public static DateTime Steady => Stage.Current.Clocks.Steady;

    /// <summary>Like <see cref="Steady"/>, but in scaled time: it stands while <see cref="Scale"/> is 0.</summary>
    public static DateTime SteadyGame => Stage.Current.Clocks.SteadyGame;
}

internal sealed class Clocks(bool byHand)
{
    /// <summary>Sums of frame lengths miss a round number by a hair; what is due within this is due.</summary>
    public const double Slack = 1e-5;

    /// <summary>After a stall (a dragged window, a breakpoint) the game goes on from where it was instead of leaping.</summary>
    public const float LongestStep = 1 / 3f;

    private static readonly DateTime FixedStart = new(2027, 1, 4, 12, 0, 0, DateTimeKind.Local);

    private double _fixedUpTo;
    private float _gameStep;
    private bool _inFixed;

    public double Game { get; private set; }
    public double Real { get; private set; }
    public float RealStep { get; private set; }
    public int Frame { get; private set; }
    public float Scale { get; set; } = 1;
    public float GameStep => _inFixed ? Now.FixedStep : _gameStep;
    public DateTime Steady => FixedStart.AddSeconds(Real);
    public DateTime SteadyGame => FixedStart.AddSeconds(Game);
    public DateTime Wall => byHand ? Steady + SetForward : DateTime.Now;
    public TimeSpan SetForward { get; set; }

    public void Advance(float seconds)
    {
        Frame++;
        RealStep = seconds;
        _gameStep = (byHand ? seconds : Math.Min(seconds, LongestStep)) * Scale;
        _inFixed = false;
        Real += RealStep;
        Game += _gameStep;
    }

    /// <summary>Enters the next fixed step if one is due.</summary>
    public bool BeginFixed()
    {
        _inFixed = _fixedUpTo + Now.FixedStep <= Game + Slack;
        if (_inFixed) _fixedUpTo += Now.FixedStep;
        return _inFixed;
    }
}
