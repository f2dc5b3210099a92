using System.Text.RegularExpressions;
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>
/// Plays as a curious player for whom everything is unlocked and every list filled. It taps what it has tapped least, goes back with Escape
/// when nothing is new, and notes whatever a player would stumble over. Every other tap is a double tap, as a child's is, and every other
/// login is to a server that answers late. CRAWL=5000 makes 5000 taps, in another order.
/// </summary>
public partial class CrawlTests : ArenaPlayThrough
{
    private const int UsualTaps = 1000, TapsUntilBored = 1000, TapsBetweenLogins = 100, LikeThings = 2, MostPresses = 4;
    private const int StepsTold = 8, RasterStep = 80;
    private const float SecondTapAfter = 0.1f, FarSeconds = 0.5f;

    private static readonly string[] WaysOutOfAFight =
        ["btnSurrender", "btnLeave", "btnBack", "goOn", "btnHome", "btnContinue", "m_confirm", "pause"];

    private readonly Dictionary<string, int> _tapped = [];
    private readonly SortedDictionary<string, string> _faults = [];
    private readonly Queue<string> _steps = [];

    /// <summary>The pages behind the city's doors, and the screens opened since the player was last in the city.</summary>
    private readonly HashSet<string> _pages = [], _seen = [];

    private int _requests, _idlePresses, _evenings;

    private static Node Root => UIManager.Instance.UIRoot!;

    private static bool IsInTheCity => SceneManager.curScene is MainSceneModel { isLoadFinish: true } && !LoadingView.isShow;

    private static bool IsAtHome => IsInTheCity && Screens().Count == 1 && !Visible("closeNavigation");

    [Fact]
    public void NoTapLeadsAstray()
    {
        var taps = int.TryParse(Environment.GetEnvironmentVariable("CRAWL"), out var wanted) ? wanted : UsualTaps;
        var whim = new Random(taps);
        GrownRoleInTheWorld(60, 3003);
        OnServer(FillTheLists);
        ReturnToTheWorld();
        Stage.Strict = false;
        BlurTextureMaker.Instance = null;           // else most of the time would go into blurred backgrounds
        DispatchMethod.Requested.Add(_ => _requests += Pointer.Clicking != null ? 1 : 0);       // the game also sends requests by itself
        Rest();

        for (var tap = 1; tap <= taps; tap++)
        {
            var errors = Errors.Count;
            var next = Things().OrderBy(TimesTapped).ThenBy(_ => whim.Next()).FirstOrDefault();
            if (next != null && (IsAtHome || TimesTapped(next) <= tap / TapsUntilBored)) TapOn(next);
            else StepBack();
            if (tap % TapsBetweenLogins == 0) LogOut();
            if (LoginPanel.isShowLogin) LogIn();
            if (!IsInTheCity) LeaveTheFight();
            if (IsAtHome) LookAround();
            foreach (var error in Errors.Skip(errors)) Note(error);
        }
        Assert.True(_faults.Count == 0, string.Join('\n', _faults.Select(fault => $"{fault.Key}\n    {fault.Value}")));
    }

    // Leaves out the gift with a choice of three, whose page would open by itself again and again.
    private static void FillTheLists(Player player)
    {
        FullGrowth.Give(player);
        foreach (var currency in new[] { Currency.Diamonds, Currency.Gold, Currency.Stamina }) player.Bag.Add(currency, 100_000);
        var goods = player.Realm.Tables.Rows("items").Where(item => item.Int("bagIndex") > 0 && item.Text("optionalItem") == "");
        var sorts = goods.DistinctBy(item => (item.Int("type"), item.Int("subType"), SoulMasterVo.IsSoldier(item.Id) ? item.Id : 0));
        foreach (var item in sorts) player.Bag.Add(item.Id, item.Int("maxStackCount") > 1 ? 30 : 1);
    }

    /// <summary>How often the thing was tapped on any screen, plus how often while exactly these screens were open.</summary>
    private int TimesTapped(Thing thing) => _tapped.GetValueOrDefault(thing.Name) + _tapped.GetValueOrDefault(thing.Name + thing.Screens);

    private void TapOn(Thing thing)
    {
        var (before, face, requests, sounds) = (Screens(), Face(), _requests, Sounds.Count);
        foreach (var name in new[] { thing.Name, thing.Name + thing.Screens }) _tapped[name] = _tapped.GetValueOrDefault(name) + 1;
        Do(thing.Name, () =>
        {
            Stage.Tap(thing.Place);
            if (_tapped[thing.Name] % 2 == 0) return;
            Play(SecondTapAfter);
            var asked = _requests;
            Stage.Tap(thing.Place);
            if (_requests > asked && asked > requests && !thing.IsMeantForMany)
                Note($"{thing.Name} asks the server again when it is tapped twice");
        });
        if (!IsInTheCity || LoginPanel.isShowLogin) return;

        var opened = Screens().Except(before).ToList();
        // The choice that comes with some gifts opens by itself, and so do the scenes at home: no tap is needed to reach them.
        if (before.Count == 1)
            _pages.UnionWith(opened.Where(page => !page.Components.Any(part => part is SelectPanel or PlotLayer or PlotDialogueView))
                .Select(page => page.Name));
        foreach (var page in opened.Where(page => page.Get<UIBaseView>()!.m_UIOperateType == UIOperateType.Default))
        {
            if (TopsOnScreen().FirstOrDefault(top => before.Contains(top) && !IsBarOver(top, page)) is { } above)
                Note($"{page.Name} opens behind {above.Name}");
        }

        // The sound of the button's own click does not count as an answer.
        if (_requests > requests && !thing.IsChoice && Face() == face && Sounds.Count <= sounds + 1)
            Note($"{thing.Name} asks the server, and nothing is seen of the answer");
    }

    private void StepBack()
    {
        var (before, face) = (Screens(), Face());
        // Escape would only bring up "Leave without saving?" again and again.
        Do("Escape", () => Stage.Press(Visible("m_confirm") ? "Return" : "Escape"));
        foreach (var page in Screens().Except(before).Where(page => _pages.Contains(page.Name) && !_seen.Contains(page.Name)))
            Note($"{page.Name} opens by itself when {before[^1].Name} closes");

        _idlePresses = Face() == face ? _idlePresses + 1 : 0;
        if (_idlePresses < MostPresses) return;
        Note($"Escape does not close {before[^1].Name}");
        LogOut();
    }

    // In the city nothing may be left over that blocks taps or drags on the map. Only a feat's plaque may, as it passes by itself.
    private void LookAround()
    {
        _seen.Clear();
        if (ShieldRay.isShield || !Drag3D.open || Now.Scale != 1) Note("The map stays shut");
        if (TopsOnScreen().FirstOrDefault(top => top != Screens()[0] && top.Get<AchieveComplete>() == null) is { } cover)
            Note($"{cover.Name} covers the city");
    }

    private void LogOut()
    {
        Lateness = 0;
        LoginServerManager.isNetBreakLogin = false;
        Do("log out", () => DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork));
    }

    private void LogIn()
    {
        _idlePresses = 0;
        PressStart();
        UntilInTheWorld();
        Rest();
        Lateness = ++_evenings % 2 * FarSeconds;
    }

    private void LeaveTheFight()
    {
        Until(() =>
        {
            var things = Things();
            var ways = WaysOutOfAFight.Select(name => things.Find(thing => thing.Name.Contains(name)));
            if (ways.FirstOrDefault(way => way != null) is { } way) Stage.Tap(way.Place);
            Play(1);
            return IsInTheCity;
        }, seconds: 60);
        Rest();
    }

    private void Do(string step, Action action)
    {
        // The chapter map stays hidden below the line-up page, which leads back to it.
        _seen.UnionWith(Root.Children.Where(child => child.Get<UIBaseView>() != null).Select(screen => screen.Name));
        if (step != _steps.LastOrDefault()) _steps.Enqueue(step);
        if (_steps.Count > StepsTold) _steps.Dequeue();
        action();
        Rest();
        if (!IsInTheCity) return;
        foreach (var fault in Crowding.Faults(Root)) Note(fault);
    }

    private void Rest()
    {
        Play(0.2f);
        Settle();
        Play(0.6f);
    }

    private void Note(string fault) => _faults.TryAdd(fault, string.Join(" > ", _steps));

    /// <summary>The things that a finger can reach and that react to a tap. Of a list, only the first few entries.</summary>
    private List<Thing> Things()
    {
        var screens = string.Join('+', Screens().Select(screen => screen.Name));
        var listening = Root.Below<Box>().Where(box => !box.Silent && box.Node.Components.Any(Listens)).Select(box => box.Node);
        return [.. listening.Where(node => Stage.Under(Stage.ScreenPoint(node)) == node)
            .GroupBy(node => Numbering().Replace(node.Path, ""))
            .SelectMany(like => like.Take(LikeThings).Select((node, index) =>
                new Thing($"{like.Key} {index + 1}", screens, Stage.ScreenPoint(node), IsChoice(node),
                    node.Get<UIButtonLongPressEvent>() != null)))];
    }

    // Things that may already be chosen, so that a tap changes nothing visible, or that a second tap may undo: tabs, rows, cards, stones,
    // posts and films. Of two equal pieces of equipment, nobody sees which one is worn.
    private static bool IsChoice(Node node) => node.Name is "btnOwn" or "m_identity" or "btnFilm" || node.Above<HeroEquipItem>() != null
        || node.Components.Any(part => part is Toggle or PoolItemBase or IUnitCard or InlayStoneGoods);

    private static bool Listens(Component part) =>
        part is Button or Toggle ? part.Enabled : part is Listener || part.GetType().GetMethod("OnClick") != null;

    private static List<Node> Screens() => [.. Root.Children.Where(child => child.Active
        && child.Get<UIBaseView>() is { IsClosing: false, m_UIBaseType: not (UIBaseType.TipsTxet or UIBaseType.AchieveComplete) })];

    /// <summary>All that a player can tell apart on the screen, and how many toasts there have been.</summary>
    private string Face() => string.Join('\n', Root.Walk().Where(node => node.Active)
        .Select(node => $"{node.Name} {node.Get<Label>()?.Text} {node.Get<Picture>()?.Name} {node.Get<Toggle>()?.Value}")
        .Append($"{Toasts.Count}"));

    /// <summary>The screens that a tap can hit at some point of the picture.</summary>
    private IEnumerable<Node> TopsOnScreen() =>
        from x in Enumerable.Range(0, Stage.Width / RasterStep)
        from y in Enumerable.Range(0, Stage.Height / RasterStep)
        let hit = Stage.Under(new Vector2(x + 0.5f, y + 0.5f) * RasterStep)
        where hit != null && hit.IsWithin(Root)
        select Root.Children.First(hit.IsWithin);

    /// <summary>The city's bar stays above the full pages that it opens.</summary>
    private static bool IsBarOver(Node top, Node page) =>
        top.Get<MainViewButton>() != null && page.Get<UIBaseView>()!.m_UIBaseType < UIBaseType.MainView;

    [GeneratedRegex(@"^UI Root/|@\d+|\(Clone\)|_?\d+(?=/|$)")]
    private static partial Regex Numbering();

    private sealed record Thing(string Name, string Screens, Vector2 Place, bool IsChoice, bool IsMeantForMany);
}
