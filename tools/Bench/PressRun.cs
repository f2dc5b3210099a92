using Lantern.Engine;

namespace Lantern.Bench;

/// <summary>Presses keys as a hand does, and measures how soon the sound of each reaches a real sound server.</summary>
internal static class PressRun
{
    private const int Presses = 200;
    private const double Aim = 12;

    private static readonly List<double> Waits = [];

    public static bool Measure()
    {
        using var server = new SoundServer("pulseaudio");
        using var stage = new Stage(Content.Locate(), silent: false, Path.Combine(Path.GetTempPath(), "lantern-bench")) { Strict = true };
        Content.Make("TheatreFront@01");
        var drum = new Node("drum").Add<Speaker>();
        drum.Clip = Content.Clip("tiko_perfect");
        Keys.Pressed.Add(_ => drum.Play());

        var window = new Window(stage, "Benchmark");
        var hand = new Thread(() => Press(drum)) { IsBackground = true, Priority = ThreadPriority.AboveNormal };
        window.Drawn.Add(_ =>
        {
            if (hand.ThreadState.HasFlag(ThreadState.Unstarted) && Rehearsal.IsOver && !stage.PicturesPending) hand.Start();
            else if (hand.ThreadState.HasFlag(ThreadState.Stopped)) Device.Quit();
        });
        window.Run();

        var sorted = Waits.Order().ToList();
        return Benchmarks.Report(
            $"a key press is mixed after {sorted[sorted.Count / 2]:F1} ms in the median, "
                + $"95 in 100 within {sorted[sorted.Count * 95 / 100]:F1}, the last after {sorted[^1]:F1} (aim: 95 within {Aim})",
            sorted[sorted.Count * 95 / 100] < Aim);
    }

    private static void Press(Speaker drum)
    {
        using var keyboard = new XKeyboard();
        var random = new Random(1);
        for (var press = 0; press < Presses; press++)
        {
            Thread.Sleep(random.Next(120, 180));
            var before = drum.Voice;
            var pressed = Mixer.Moment;
            keyboard.Press('f', down: true);
            while ((drum.Voice is not { } voice || voice == before || voice.Mixed == 0) && Mixer.Moment < pressed + 1) Thread.SpinWait(20);
            Waits.Add((Mixer.Moment - pressed) * 1000);
            keyboard.Press('f', down: false);
        }
    }
}
