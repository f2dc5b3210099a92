namespace Lantern.Engine;

/// <summary>
/// Finds out when a sample is heard, from what the device takes and the stopwatch. A device asks for odd amounts, late when the machine is
/// busy, and now and then ahead. But it plays evenly, and the earliest requests of each window show when. If even these come later than
/// before, and stay so, the device has run dry meanwhile.
/// </summary>
internal sealed class SoundPace
{
    public const int UsualFrames = 1024;

    private const double Window = 0.5, ShortestGap = 0.001;

    // How many windows are compared, and how many make a stretch; then after how many stretches the buffer may grow, and may shrink.
    private const int Steady = 4, Stretch = 20, FewStretches = 3, ManyStretches = 18;

    private static readonly int[] Sizes = [512, 768, 1024, 1536, 2048, 3072, 4096];

    // When the first sample would have been asked for, judging by the earliest request of each window.
    private readonly double[] _starts = new double[Steady];
    private double _earliest, _before, _start;
    private double _began, _windowEnds, _lateness, _lastLate;
    private long _taken, _requests;
    private int _windows, _gapsBefore, _dryStretches, _calmStretches;

    public SoundPace() => Restart();

    /// <summary>Seconds until the device plays what it has just been given.</summary>
    public double Delay { get; set; }

    /// <summary>The moment of the last request.</summary>
    public double Latest { get; private set; }

    /// <summary>How often the device has run dry.</summary>
    public int Gaps { get; private set; }

    /// <summary>Begins anew, for another device or for the same one when it is opened again.</summary>
    public void Restart()
    {
        (_earliest, _before, _start, Latest) =
            (double.PositiveInfinity, double.PositiveInfinity, double.NegativeInfinity, double.NegativeInfinity);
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
    /// The buffer that this machine needs, judging by how it did with one of so many frames. While a page loads, the machine is busier than
    /// in a fight, and that alone must not make every drum sound later.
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
            // If no request was very late, the busy game has only answered later for a while, and no sound was lost.
            if (now < _lastLate + Steady * Window) Gaps++;
            _start = later;
        }
        else if (_windows > Steady) _start = Math.Clamp(_start, later, latest);
        (_before, _earliest, _windowEnds) = (_earliest, double.PositiveInfinity, now + Window);
        if (_windows % Stretch == 0) EndStretch();
    }

    // A stretch is calm if no request was late by a quarter of the delay or more: the next smaller buffer would then do as well.
    private void EndStretch()
    {
        if (Gaps > _gapsBefore) _dryStretches++;
        else if (_lateness < Delay / 4) _calmStretches++;
        (_gapsBefore, _lateness) = (Gaps, 0);
    }
}
