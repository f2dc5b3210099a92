using System.Diagnostics;
using Lantern.Engine;
using Lantern.Game.Config;
using Lantern.Game.Items;
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>A bag of 500 different goods, opened and scrolled in the running game, over the city.</summary>
internal sealed class BagRun : PlayThrough
{
    private const int GoodsCount = 500, FirstId = 9_000_000, Openings = 6, ScrollFrames = 600, PatienceInSeconds = 20;

    private readonly List<double> _openings = [], _city = [], _frames = [];

    public static bool Measure()
    {
        InWindow = true;
        using var run = new BagRun();
        run.NewRoleInTheWorld();
        FillBag();
        Benchmarks.Follow(run.Stage, run.Script());

        var (first, later) = (run._openings[0], run._openings.Skip(1).Max());
        var (rate, slow) = (1000 / run._frames.Average(), run._frames.Order().ElementAt(ScrollFrames * 99 / 100));
        Console.WriteLine($"the city alone: {1000 / run._city.Average():F0} frames a second");
        return Benchmarks.Report($"{GoodsCount} goods open in {first:F0} ms the first time, then in at most {later:F0} (aim: below 100)",
                Math.Max(first, later) < 100)
            & Benchmarks.Report($"scrolling them: {rate:F0} frames a second (aim: 60); 99 in 100 take at most {slow:F1} ms", rate >= 60);
    }

    // The tables hold fewer items than that, so these are made up, with the pictures and texts of real ones.
    private static void FillBag()
    {
        var config = ConfigManager.Instance;
        var models = SampleBag.AllItems().ToList();
        BagVo.Instance.Revert();
        for (var i = 0; i < GoodsCount; i++)
        {
            var model = models[i % models.Count];
            config.m_ItemDBNode[FirstId + i] = new ItemDBNode
            {
                id = FirstId + i, type = (int)GoodsType.Matrial, bagIndex = (int)BagType.Material, quality = 1 + i % 5,
                iconID = model.iconID, nameID = model.nameID, descriptionID = model.descriptionID,
            };
            SampleBag.Put(FirstId + i, 1 + i);
        }
    }

    /// <summary>Each step ends with a drawn frame.</summary>
    private IEnumerable<int> Script()
    {
        // The window is new: first let it finish the city's pictures and warm up, for which a player's login leaves time.
        var watch = Stopwatch.StartNew();
        yield return 0;
        BagModule.PrepareBagView();         // as the login does, which in this run was over before the window opened
        while (watch.Elapsed.TotalSeconds < 5 || Stage.PicturesPending) yield return 0;

        for (var opening = 0; opening < Openings; opening++)
        {
            BagModule.Instance!.CloseBagView();
            for (var frame = 0; frame < 60; frame++)
            {
                watch.Restart();
                yield return frame;
                if (opening > 0) _city.Add(watch.Elapsed.TotalMilliseconds);
            }

            Tap("bagTrans");
            for (watch.Restart(); watch.Elapsed.TotalSeconds < 0.5;) yield return 0;

            // The bag opens on the gear. Measured from the tap on the goods' tab until the goods and
            // the chosen one's sheet stand with all pictures.
            watch.Restart();
            Tap("tabMaterial");
            do yield return watch.Elapsed.TotalSeconds < PatienceInSeconds ? 0 : throw new TimeoutException("The goods did not show.");
            while (!Visible("m_GoodParent/GoodsItem@01(Clone)") || Stage.PicturesPending);
            _openings.Add(watch.Elapsed.TotalMilliseconds);
        }

        var bar = Find("goods").Get<Scroller>()!.Bar!;
        for (var frame = 1; frame <= ScrollFrames; frame++)
        {
            watch.Restart();
            bar.Value = (float)frame / ScrollFrames;
            yield return frame;
            _frames.Add(watch.Elapsed.TotalMilliseconds);
        }
    }
}
