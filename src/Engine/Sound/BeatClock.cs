namespace Lantern.Engine;

/// <summary>
/// The smooth position of a sound. The device reports it in steps; between the reports a stopwatch carries on,
/// and the error against the newest report is worked off gradually. It never runs backwards. All values are seconds.
/// </summary>
internal sealed class BeatClock
{
    private const double HalfLife = 0.05, JumpAbove = 0.033;

    private double _markPosition, _markMoment, _moment;
    private bool _marked, _locked;

    public double Position { get; private set; }

    public void Reset(double position) => (Position, _marked, _locked) = (position, false, false);

    /// <summary>The device says: at this moment, this position is heard.</summary>
    public void Mark(double position, double moment) => (_markPosition, _markMoment, _marked) = (position, moment, true);

    /// <summary>Moves on to a frame's moment, but not past what has been mixed: a device that asks too late is silent until then.</summary>
    public void Tick(double moment, double pitch, double mixed)
    {
        var step = moment - _moment;
        _moment = moment;
        if (!_marked) return;
        var heard = _markPosition + (moment - _markMoment) * pitch;
        var guess = Position + step * pitch;
        var error = heard - guess;
        var next = _locked && Math.Abs(error) <= JumpAbove * pitch ? guess + error * (1 - Math.Pow(0.5, step / HalfLife)) : heard;
        _locked = next >= Position;
        Position = Math.Max(Position, Math.Min(next, mixed));
    }
}
