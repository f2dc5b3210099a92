using System.Diagnostics;
using Lantern.Game.Rhythm;
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>
/// Plays the <see cref="FullFight"/> through a real sound server and listens to it. Keys are pressed in perfect time with what is heard.
/// </summary>
internal sealed class HeardRun(SoundServer server) : FullFight
{
    private const double Beat = PianoInputController.intervalTime, Settling = 5, LongestBeatError = 0.001, MostHeld = 0.05;

    private readonly List<(double At, double LateBy)> _judged = [];
    private Ear _ear = new();
    private readonly CoreWatch _cores = new();
    private double _pressed, _worstClock;
    private int _taps, _bad;
    private volatile bool _isOpen, _isOver;

    protected override bool TellsStories => false;

    public static bool Measure(int seconds, bool busy, string driver) => Play(driver, (run, window) =>
    {
        var others = busy ? Enumerable.Range(0, Environment.ProcessorCount)
            .Select(_ => Process.Start("sh", ["-c", "while :; do :; done"])).ToList() : [];
        try
        {
            run.Drum(window, seconds);
        }
        finally
        {
            foreach (var other in others) other.Kill();
        }
        return run.Report(seconds, busy);
    });

    /// <summary>The server hangs for ten seconds, ends, and starts again.</summary>
    public static bool Break(string driver) => Play(driver, (run, window) =>
    {
        run.Pass(window, 5);
        run._server.Hang(true);
        run.Pass(window, 10);
        run._server.Hang(false);
        run.Pass(window, 5);
        var afterHanging = run._ear.IsHearing;
        run._ear.Dispose();
        run._server.End();
        run.Pass(window, 5);
        run._server.Start();
        run._ear = new Ear();
        run.Pass(window, 10);
        return Benchmarks.Report($"the beat stood still for {run._worstClock * 1000:F0} ms at most (aim: 250)", run._worstClock < 0.25)
            & Benchmarks.Report($"the sound came back after the server had hung: {afterHanging}; after it had ended: {run._ear.IsHearing}",
                afterHanging && run._ear.IsHearing);
    });

    public override void Dispose()
    {
        base.Dispose();
        _ear.Dispose();
    }

    private readonly SoundServer _server = server;

    private static bool Play(string driver, Func<HeardRun, Window, bool> play)
    {
        using var server = new SoundServer(driver);
        InWindow = true;
        try
        {
            using var run = new HeardRun(server);
            run.Prepare();
            var (window, isMet) = (new Window(run.Stage, "Benchmark"), false);
            window.Run(() =>
            {
                run.Begin(window);
                isMet = play(run, window);
            });
            return isMet;
        }
        finally
        {
            InWindow = false;
        }
    }

    private void Begin(Window window)
    {
        while (!Rehearsal.IsOver || Stage.PicturesPending) window.Step();
        foreach (var _ in Enter()) window.Step();
        while (KesuSound.getInstance?.ClockSource is not { Playing: true, Position: > 1 }) window.Step();

        var beat = new Node("beat mark") { Survives = true }.Add<Speaker>();
        (beat.Clip, beat.Loop, beat.Group) = (Ear.BeatClip(KesuSound.LeadIn), true, Lantern.Game.Core.Sounds.Music);
        beat.PlayWith(KesuSound.getInstance!.ClockSource);
        var (drum, mark) = (new Node("press mark") { Survives = true }.Add<Speaker>(), Ear.PressClip());
        Keys.Pressed.Add(_ => drum.Once(mark));
        DispatchMethod.registerEvent(RhythmEvents.UpdateSingleCommand, late => _judged.Add((_pressed, (float)late!)));
    }

    // The track is short, and its clock starts from zero each time it repeats.
    private void Pass(Window window, float seconds)
    {
        var (clock, first) = (KesuSound.getInstance!, double.NaN);
        for (var end = Now.Real + seconds; Now.Real < end;)
        {
            window.Step();
            KeepAllAlive();
            var late = Math.IEEERemainder(Now.Real - clock.getPlayBGTime(), Beat);
            if (double.IsNaN(first)) first = late;
            _worstClock = Math.Max(_worstClock, Math.Abs(Math.IEEERemainder(late - first, Beat)));
        }
    }

    private void Drum(Window window, int seconds)
    {
        var hand = new Thread(Tap) { IsBackground = true, Name = "Hand" };
        hand.Start();
        for (var end = Now.Real + seconds; Now.Real < end;)
        {
            window.Step();
            KeepAllAlive();
            _isOpen = Lantern.Game.Rhythm.Beat.IsPlayers(0.3f);
            _bad = GameData.pianoController!.mInputDataCount.MBadCount;
        }
        _isOver = true;
        hand.Join();
        Pass(window, 0.3f);
    }

    // Four taps on the beats as they are heard, and four beats for the army's answer.
    private void Tap()
    {
        const string keys = "jjfj";
        using var keyboard = new XKeyboard();
        CoreWatch.GoFirst();
        for (var (tap, bad) = (0, 0); !_isOver;)
        {
            if (_ear.Beats is not [.., var next])
            {
                Thread.Sleep(10);
                continue;
            }
            while (next < Mixer.Moment + 0.05) next += Beat;
            while (Mixer.Moment < next - 0.003) Thread.Sleep(1);
            if (bad != _bad) (tap, bad) = (0, _bad);
            if (tap > 0 || _isOpen)
            {
                while (Mixer.Moment < next) Thread.SpinWait(20);
                _pressed = Mixer.Moment;
                _taps++;
                keyboard.Press(keys[tap], down: true);
                Thread.Sleep(30);
                keyboard.Press(keys[tap], down: false);
                tap = (tap + 1) % keys.Length;
            }
            else Thread.Sleep(30);
        }
    }

    private bool Report(int seconds, bool busy)
    {
        var (gaps, beats, presses) = (_ear.Gaps, _ear.Beats, _ear.Presses);
        if (beats.Count < 2) return Benchmarks.Report("no beat was heard: did another window take the keyboard?", false);
        var lengths = beats.Zip(beats.Skip(1), (one, next) => next - one).ToList();
        var waits = _judged.Select(tap => presses.Find(heard => heard > tap.At) - tap.At).Where(wait => wait is > 0 and < Beat)
            .Order().ToList();
        var errors = _judged.Select(tap => tap.LateBy - beats.Select(beat => tap.At - beat).MinBy(Math.Abs)).Order().ToList();
        Console.WriteLine($"{gaps.Count} gaps, {gaps.Sum(Length) * 1000:F0} ms of {seconds} s: "
            + string.Join(", ",
                gaps.Take(20)
                    .Select(gap =>
                        $"{Length(gap) * 1000:F0} ms at {gap.From - beats[0]:F1} s{(IsOurs(gap) ? "" : " with a core halted")}")));
        Console.WriteLine($"{beats.Count} beats of {lengths.Min() * 1000:F1} to {lengths.Max() * 1000:F1} ms");
        Console.WriteLine(
            $"a tap on the heard beat is judged {Of(errors, 0.5):F1} ms late in the median, from {Of(errors, 0):F1} to {Of(errors, 1):F1}");
        Console.WriteLine($"a key press is heard after {Of(waits, 0.5):F1} ms in the median, "
            + $"95 in 100 within {Of(waits, 0.95):F1}, the last after {Of(waits, 1):F1}");
        var pace = Mixer.Current.Pace!;
        Console.WriteLine($"the game itself noticed {pace.Gaps} gaps, reckons with a delay of {pace.Delay * 1000:F1} ms, "
            + $"and would take {pace.Fitting(SoundPace.UsualFrames)} frames after {SoundPace.UsualFrames}");
        var (late, mean) =
            (gaps.Count(gap => gap.From > beats[0] + Settling && IsOurs(gap)),
                (beats[^1] - beats[0]) / Math.Round((beats[^1] - beats[0]) / Beat));
        return Benchmarks.Report($"{late} gaps after the first seconds (aim: {(busy ? "less than one a minute" : "none")})",
            late <= (busy ? (seconds - 1) / 60 : 0))
            & Benchmarks.Report($"a beat of 500 ms lasts {mean * 1000:F2} ms (aim: true to 1)", Math.Abs(mean - Beat) < LongestBeatError)
            & Benchmarks.Report(
                $"{_judged.Count} of {_taps} exact taps count, {GameData.pianoController!.getComboCount()} commands in a row (aim: all)",
                _judged.Count == _taps);
    }

    private static double Length((double From, double To) span) => span.To - span.From;

    // Nothing plays on a core that the host of a virtual machine has taken away, so a gap as long as such a halt is not the game's fault.
    private bool IsOurs((double From, double To) gap) =>
        !_cores.Halts.Any(halt => halt.From < gap.To && halt.To > gap.From - MostHeld && Length(halt) > Length(gap) * 0.8);

    private static double Of(List<double> sorted, double share) =>
        sorted.Count == 0 ? double.NaN : sorted[(int)(share * (sorted.Count - 1))] * 1000;
}
