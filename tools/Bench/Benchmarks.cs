using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Lantern.Engine;
using Lantern.Preview;

namespace Lantern.Bench;

/// <summary>Each benchmark prints its figure and answers whether it meets its aim.</summary>
internal static class Benchmarks
{
    public const string FirstPictureCommand = "first-picture";

    private const int WarmingFrames = 120, MeasuredFrames = 600;

    public static bool Sprites() => FrameRate("500 pictures and 100 labels", aim: 80, () =>
    {
        var panel = new Node("sprites").Add<Panel>().Node;
        new Node("backdrop", panel).Add<Picture>().Image = Content.Image("ui_bg_Common", "common_bg");
        for (var i = 0; i < 500; i++)
        {
            var picture = Wanderer(panel).Add<Picture>();
            (picture.Pack, picture.Name, picture.Width, picture.Height) = ("goods_icon_Common", $"{1001 + i % 100}", 64, 64);
        }
        for (var i = 0; i < 100; i++)
        {
            var label = Wanderer(panel).Add<Label>();
            (label.Text, label.Size, label.Outline) = ($"灯影 Lantern {i}", 20, Outline.Outline);
        }
    });

    public static bool Battle() => FrameRate("the demonstration", aim: 60, OpenDemonstration);

    public static bool Still()
    {
        long before = 0, bytes = 0;
        Play(() => Content.Make("ExampleGuild@01"), frame =>
        {
            if (frame == WarmingFrames) before = GC.GetAllocatedBytesForCurrentThread();
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        });
        return Report($"a still window: {bytes} bytes allocated in {MeasuredFrames} frames (aim: 0)", bytes == 0);
    }

    /// <summary>Starts this program again: once with an empty picture cache, then three times with a full one.</summary>
    public static bool Start()
    {
        const double aim = 1.5;
        var cache = Directory.CreateTempSubdirectory("lantern-bench");
        var cold = TimeStart(cache.FullName);
        var warm = Enumerable.Range(0, 3).Select(_ => TimeStart(cache.FullName)).Order().ElementAt(1);
        cache.Delete(recursive: true);
        return Report($"start to first picture: {warm:F2} s warm (aim: below {aim}), {cold:F2} s with nothing cached", warm < aim);
    }

    public static bool FirstPicture()
    {
        var isShown = false;
        Play(OpenDemonstration, _ =>
        {
            if (!isShown && !Stage.Current.PicturesPending) Console.WriteLine("shown");
            isShown |= !Stage.Current.PicturesPending;
        }, frames: 300);
        return isShown;
    }

    private static double TimeStart(string cache)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [typeof(Benchmarks).Assembly.Location, FirstPictureCommand]);
        (start.RedirectStandardOutput, start.Environment["XDG_CACHE_HOME"]) = (true, cache);
        var watch = Stopwatch.StartNew();
        using var program = Process.Start(start)!;
        var seconds = program.StandardOutput.ReadLine() == "shown" ? watch.Elapsed.TotalSeconds : double.PositiveInfinity;
        program.WaitForExit();
        return seconds;
    }

    private static bool FrameRate(string what, int aim, Action open)
    {
        var moments = new List<long>(WarmingFrames + MeasuredFrames);
        Play(open, _ => moments.Add(Stopwatch.GetTimestamp()));
        var times = moments.Zip(moments.Skip(1), Stopwatch.GetElapsedTime).Skip(WarmingFrames)
            .Select(time => time.TotalMilliseconds).Order().ToList();
        var rate = 1000 / times.Average();
        var slow = times[times.Count * 99 / 100];
        return Report($"{what}: {rate:F0} frames a second (aim: {aim}); 99 in 100 take at most {slow:F1} ms", rate >= aim);
    }

    private static void Play(Action open, Action<int> afterFrame, int frames = WarmingFrames + MeasuredFrames)
    {
        using var stage = new Stage(Content.Locate(), silent: false, Path.Combine(Path.GetTempPath(), "lantern-bench")) { Strict = true };
        open();
        var window = new Window(stage, "Benchmark") { Unpaced = true };
        window.Drawn.Add(_ =>
        {
            afterFrame(Now.Frame);
            if (Now.Frame == frames) Device.Quit();
        });
        window.Run();
    }

    // The units' templates name classes of the game, which must be loaded to be found.
    public static void OpenDemonstration()
    {
        RuntimeHelpers.RunModuleConstructor(typeof(Game.Ui.UIManager).Module.ModuleHandle);
        Demonstration.Open();
    }

    private static Node Wanderer(Node parent)
    {
        static Vector3 Anywhere() => new(Chance.Float(-600, 600), Chance.Float(-320, 320), 0);
        var tween = new Node("wanderer", parent).Add<MoveTween>();
        (tween.From, tween.To, tween.Length, tween.Repeat) = (Anywhere(), Anywhere(), 4, Repeat.PingPong);
        return tween.Node;
    }

    /// <summary>Shows the stage in a window until the script ends; each of its steps ends with a drawn frame.</summary>
    public static void Follow(Stage stage, IEnumerable<int> script)
    {
        var window = new Window(stage, "Benchmark") { Unpaced = true };
        using var steps = script.GetEnumerator();
        window.Drawn.Add(_ =>
        {
            if (!steps.MoveNext()) Device.Quit();
        });
        window.Run();
    }

    public static bool Report(string figure, bool met)
    {
        Console.WriteLine($"{(met ? "met" : "MISSED")}: {figure}; {Environment.ProcessorCount} cores");
        return met;
    }
}
