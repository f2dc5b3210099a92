using System.Diagnostics;
using System.Numerics;
using Lantern.Engine;

namespace Lantern.Bench;

/// <summary>Each benchmark prints its figure and answers whether it meets its aim.</summary>
internal static class Benchmarks
{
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

    private static bool FrameRate(string what, int aim, Action open)
    {
        var moments = new List<long>(WarmingFrames + MeasuredFrames);
        Play(open, () => moments.Add(Stopwatch.GetTimestamp()));
        var times = moments.Zip(moments.Skip(1), Stopwatch.GetElapsedTime).Skip(WarmingFrames)
            .Select(time => time.TotalMilliseconds).Order().ToList();
        var rate = 1000 / times.Average();
        var slow = times[times.Count * 99 / 100];
        return Report($"{what}: {rate:F0} frames a second (aim: {aim}); 99 in 100 take at most {slow:F1} ms", rate >= aim);
    }

    private static void Play(Action open, Action afterFrame)
    {
        using var stage = new Stage(Content.Locate(), silent: false, Path.Combine(Path.GetTempPath(), "lantern-bench")) { Strict = true };
        open();
        var window = new Window(stage, "Benchmark") { Unpaced = true };
        window.Drawn.Add(_ =>
        {
            afterFrame();
            if (Now.Frame == WarmingFrames + MeasuredFrames) Device.Quit();
        });
        window.Run();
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
