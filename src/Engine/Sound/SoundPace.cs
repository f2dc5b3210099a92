namespace Lantern.Engine;

/// <summary>
/// What a sound device takes, beside the stopwatch. It asks in odd pieces, late when the machine is busy, and now and then ahead; but a sample is
/// heard in its time, and that is what the earliest requests of each moment tell. When these come later than before, and stay so, the device
/// has run dry meanwhile.
/// </summary>
internal sealed class SoundPace
{
    public const int UsualFrames = 1024;

    private const double Window = 0.5, ShortestGap = 0.001;

    // For how many windows the device plays as it did, and how many make a stretch, of which a few must be alike before anything changes.
    private const int Steady = 4, Stretch = 20, FewStretches = 3, ManyStretches = 18;

    private static readonly int[] Sizes = [512, 768, 1024, 1536, 2048, 3072, 4096];

    // The moments at which the first sample would have been asked for, by the earliest request of each window.
    private readonly double[] _starts = new double[Steady];
    private double _earliest, _before, _start;
    private double _began, _windowEnds, _lateness, _lastLate;
    private long _taken, _requests;
    private int _windows, _gapsBefore, _dryStretches, _calmStretches;

    public SoundPace() => Restart();

    /// <summary>Seconds that the device takes to come to what it has just been given.</summary>
    public double Delay { get; set; }

    /// <summary>The moment of the last request.</summary>
    public double Latest { get; private set; }

    /// <summary>How often the device has run dry.</summary>
    public int Gaps { get; private set; }

    /// <summary>Another device, or the same one anew.</summary>
    public void Restart()
    {
        (_earliest, _before, _start, Latest) = (double.PositiveInfinity, double.PositiveInfinity, double.NegativeInfinity, double.NegativeInfinity);
        (_taken, _requests, _windows, _lateness, _lastLate) = (0, 0, 0, 0, double.NegativeInfinity);
        (Gaps, _gapsBefore, _dryStretches, _calmStretches) = (0, 0, 0, 0);
    }

    /// <summary>Answers the moment at which the first of the frames that are taken now will be heard.</summary>
    public double Take(double now, int frames)
    {
        if (_requests++ == 0) (_began, _windowEnds, Latest) = (now, now + Window, now);
        var lateness = now - Latest - (now - _began) / _requests;
        if (lateness > Delay / 2) _lastLate = now;
        _lateness = Math.Max(_lateness, lateness);
        if (now > _windowEnds) EndWindow(now);
        var first = _taken;
        _taken += frames;
        (Latest, _earliest) = (now, Math.Min(_earliest, now - (double)_taken / Mixer.Rate));
        return Math.Max(Math.Min(_earliest, _before), _start) + (double)first / Mixer.Rate + Delay;
    }

    /// <summary>
    /// The buffer that this machine needs, after what it has made of one of so many frames. While a page loads, it is busier than in a fight,
    /// and that alone shall not make every drum sound later.
    /// </summary>
    public int Fitting(int frames)
    {
        var (size, stretches) = (Math.Max(Array.FindLastIndex(Sizes, size => size <= frames), 0), _windows / Stretch);
        if (_dryStretches >= FewStretches && _dryStretches > stretches / 5) size++;
        else if (stretches >= ManyStretches && _calmStretches > stretches * 4 / 5) size--;
        return Sizes[Math.Clamp(size, 0, Sizes.Length - 1)];
    }

    private void EndWindow(double now)
    {
        _starts[_windows++ % Steady] = _earliest;
        var (latest, later) = (Math.Max(Math.Max(_starts[0], _starts[1]), Math.Max(_starts[2], _starts[3])), Math.Min(_earliest, _before));
        if (_windows == Steady) _start = latest;
        else if (_windows > Steady && later > _start + ShortestGap)
        {
            // Unless one was very late, a busy game has only answered later for a while, and nothing is lost.
            if (now < _lastLate + Steady * Window) Gaps++;
            _start = later;
        }
        else if (_windows > Steady) _start = Math.Clamp(_start, later, latest);
        (_before, _earliest, _windowEnds) = (_earliest, double.PositiveInfinity, now + Window);
        if (_windows % Stretch == 0) EndStretch();
    }

    // The next smaller buffer would do, and stay, where no request is later than by much less than half of what it holds.
    private void EndStretch()
    {
        if (Gaps > _gapsBefore) _dryStretches++;
        else if (_lateness < Delay / 4) _calmStretches++;
        (_gapsBefore, _lateness) = (Gaps, 0);
    }
}
