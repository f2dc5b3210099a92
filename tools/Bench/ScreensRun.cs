using System.Diagnostics;
using Lantern.Engine;
using Lantern.Game.App;
using Lantern.Game.Battle.Stage;
using Lantern.Game.Items;
using Lantern.Game.Login;
using Lantern.Game.Tests;
using Lantern.Game.Ui;

namespace Lantern.Bench;

/// <summary>A new player's first minutes in a real window: the longest frame while each screen opens for the first time.</summary>
internal sealed class ScreensRun : PlayThrough
{
    private const double AimInMilliseconds = 33;
    private const float RestSeconds = 0.7f;
    private const int WatchedFrames = 40, MostFrames = 20_000;

    private readonly List<(string Screen, double Frame, double Work)> _longest = [];
    private readonly List<double> _frames = [];

    public static bool Measure()
    {
        InWindow = true;
        using var run = new ScreensRun();
        run.Boot();
        Benchmarks.Follow(run.Stage, run.Script().SelectMany(step => step));

        Console.WriteLine($"{"longest frame, ms",-20} {"in all",7} {"game's thread",14}");
        foreach (var (screen, frame, work) in run._longest) Console.WriteLine($"{screen,-20} {frame,7:F1} {work,14:F1}");
        var worst = run._longest.MaxBy(screen => screen.Frame);
        var median = run._frames.Order().ElementAt(run._frames.Count / 2);
        return Benchmarks.Report(
            $"the longest frame, of \"{worst.Screen}\", took {worst.Frame:F0} ms (aim: {AimInMilliseconds}), the median {median:F1}",
            worst.Frame <= AimInMilliseconds);
    }

    private static IEnumerable<int> Await(Func<bool> done)
    {
        for (var frame = 0; !done(); frame++)
            yield return frame < MostFrames ? frame : throw new TimeoutException("The game did not get there.");
        for (var restUntil = Now.Real + RestSeconds; Now.Real < restUntil;) yield return 0;
    }

    private static IEnumerable<int> CloseTop(UIBaseType type)
    {
        UIManager.Instance.GetView(type)!.CloseView();
        return Await(() => true);
    }

    private IEnumerable<IEnumerable<int>> Script()
    {
        yield return Await(() => LoginPanel.IsReady && !Stage.PicturesPending && Now.Real > 2);
        yield return Open("notices", "btnLoginNotice", "gridTabs");
        yield return CloseTop(UIBaseType.LoginAnnouncementPanel);
        yield return Open("legal text", "btnAgeIndication", "m_ExplanationLabel");
        yield return CloseTop(UIBaseType.LoginAccountView);
        yield return Open("account", "btnSwitchCount", "m_switchAccount");
        yield return CloseTop(UIBaseType.LoginAccountView);
        yield return Open("server list", "btnServerList", "gridServerList");
        yield return CloseTop(UIBaseType.LoginServView);
        Tap("togglePricacy");
        yield return Open("role creation", "btnStartGame", "race1");
        yield return Open("another race", "race1", "race1");
        yield return Open("name", "btnCreateCharacter", "inputName");
        yield return Open("toast", "btnCreateCharacter", "TipsText@0(Clone)");
        Stage.Type("Drummer");
        yield return Open("confirmation", "btnCreateCharacter", "btnEnterGame");
        yield return Watch("loading page", () => Tap("btnEnterGame"), () => true, frames: 2);
        yield return Await(() => AppConfig.Instance.mBPlayerLoaded && !LoadingView.isShow);
        yield return Watch("profile", () => UIManager.Instance.OpenPanel(UIConfig.PersonalShowView), () => true);
        yield return Watch("settings", () => UIManager.Instance.OpenPanel(UIConfig.GameSettignsPanel), () => true);
        UIManager.Instance.RemoveAllPanel(UIBaseType.MainView);
        yield return Await(() => true);
        yield return Open("bag", "bagTrans/disc", "m_GoodParent");
        BagModule.Instance!.CloseBagView();
        yield return Await(() => true);
        yield return Open("line-up", "btnCampaign", "btnStart");
        Tap("btnStart");
        yield return Await(() => FightManager.Current is { isFighting: true } && !LoadingView.isShow);
        yield return Watch("pause menu", () => Stage.Press("P"), () => Visible("btnResume"));
    }

    private IEnumerable<int> Open(string screen, string button, string shown) => Watch(screen, () => Tap(button), () => Visible(shown));

    /// <summary>Times the frames from the touch until the screen has stood for a while with all its pictures.</summary>
    private IEnumerable<int> Watch(string screen, Action open, Func<bool> isOpen, int frames = WatchedFrames)
    {
        var (began, worked) = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds);
        var (longest, hardest) = (0.0, 0.0);
        open();
        for (var (frame, left) = (0, frames); left > 0; frame++)
        {
            yield return frame < MostFrames ? frame : throw new TimeoutException($"The screen \"{screen}\" did not open.");
            _frames.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            (longest, hardest) = (Math.Max(longest, _frames[^1]), Math.Max(hardest, ThreadClock.Milliseconds - worked));
            (began, worked) = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds);
            if (isOpen() && (frames < WatchedFrames || !Stage.PicturesPending)) left--;
        }
        _longest.Add((screen, longest, hardest));
    }
}
