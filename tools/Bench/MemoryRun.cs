using System.Diagnostics;
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>
/// A long evening: every door of the city several times, then battles in all lands. Even late in it, no frame may take longer.
/// </summary>
internal sealed class MemoryRun : BattlePlayThrough
{
    private const int VeteranLevel = 60, VeteranStage = 3008, PatienceInSeconds = 180;
    private const float BattleSeconds = 7;
    private const double Megabyte = 1 << 20;

    // Levels in which the army need not march.
    private static readonly int[] Levels = [1001, 2003, 8002, 4005, 1003, 6003, 2004, 7002, 5002, 3003];

    private Window _window = null!;
    private FrameMeter? _meter;
    private double _longest;

    public static bool Measure(int rounds, int battles)
    {
        const int Most = 600;
        InWindow = true;
        using var run = new MemoryRun();
        run.GrownRoleInTheWorld(VeteranLevel, VeteranStage);
        run._window = new Window(run.Stage, "Benchmark");
        run._window.Run(() => run.Play(rounds, battles));
        var used = Environment.WorkingSet / Megabyte;
        return Benchmarks.Report($"{used:F0} MB after {rounds} rounds and {battles} battles (aim: {Most})", used <= Most)
            & Benchmarks.Report($"the longest frame took {run._longest:F0} ms (aim: {FrameCost.Aim})", run._longest <= FrameCost.Aim);
    }

    private void Play(int rounds, int battles)
    {
        Wait(() => Rehearsal.IsOver && !Stage.PicturesPending);
        Console.WriteLine($"{"after",-10}   resident managed pictures  longest frame:{FrameCost.Heads}");
        using var meter = _meter = new FrameMeter(_window);
        Rest(1);
        Tell("city");
        for (var round = 1; round <= rounds; round++)
        {
            var city = Screens();
            foreach (var door in Stage.Root.Below<CityEntry>(hidden: true).Where(door => door.IsOpen)
                .DistinctBy(door => (door.Screen, door.View)))
            {
                door.Open();
                Rest(0.12f);
                foreach (var screen in Screens().Except(city)) screen.CloseView();
                Rest(0.05f);
            }
            Tell($"doors {round}");
        }
        for (var battle = 1; battle <= battles; battle++)
        {
            var level = Levels[(battle - 1) % Levels.Length];
            OpenLevel(level);
            AskForLevel(level);
            Wait(() => FightManager.Current is { isFighting: true });
            Drum(Now.Real + BattleSeconds);
            DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE);
            DispatchMethod.dispatchEvent(BattleUiEvents.CC_StopFight);
            Wait(() => SceneManager.curScene is MainSceneModel { isLoadFinish: true } && !LoadingView.isShow);
            Rest(1);
            Tell($"battle {battle}");
        }
    }

    // Nobody of the army falls, and after a while the foes are down to their last point.
    private void Drum(float end)
    {
        var lastBeat = -1f;
        Wait(() =>
        {
            foreach (var unit in FightManager.Current?.mys ?? [])
            {
                if (unit.foeControl?.foeData?.attribute_FoeData is { foeAttribute: { } now } life)
                    now.Hp = Math.Max(now.Hp, life.maxLife * 0.8f);
            }
            foreach (var foe in FightManager.Current?.enemys ?? [])
            {
                if (Now.Real > end && foe.foeControl?.foeData?.attribute_FoeData?.foeAttribute is { Hp: > 1 } life) life.Hp = 1;
            }
            var beat = MathF.Floor(Beat.Count + 0.03f);
            if (beat != lastBeat && Beat.IsPlayers(0)) Stage.Press("F");
            lastBeat = beat;
            return UIManager.Instance.HasView(UIBaseType.BattleResult);
        });
        Rest(0.5f);
    }

    private List<UIBaseView> Screens() => Stage.Root.Below<UIBaseView>(hidden: true);

    private void Wait(Func<bool> done)
    {
        for (var watch = Stopwatch.StartNew(); !done(); _window.Step())
        {
            if (watch.Elapsed.TotalSeconds > PatienceInSeconds) throw new TimeoutException("The game did not get there.");
            if (LoadingView.isShow) _meter?.Frames.Clear();     // frames behind the loading page do not count
        }
    }

    private void Rest(float seconds)
    {
        var end = Now.Real + seconds;
        Wait(() => Now.Real > end && !Stage.PicturesPending);
    }

    private void Tell(string after)
    {
        var longest = _meter!.Frames.MaxBy(frame => frame.Due);
        _longest = Math.Max(_longest, longest.Due);
        Console.WriteLine(
            $"{after,-10} {Environment.WorkingSet / Megabyte,7:F0} MB {GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes / Megabyte,7:F0} "
            + $"{Stage.PictureBytes / Megabyte,8:F0}  {longest}");
        _meter.Frames.Clear();
    }
}
