using System.Diagnostics;

namespace Lantern.Game.Ui;

/// <summary>Holds the checks that modules bring for their kinds of badge, and brings all badges up to date ten times a second.</summary>
public class RedPointManager : ModuleBase
{
    private const string TimerName = "RedPointManager";
    private const float Period = 0.1f, SlowPass = 0.05f, TimeAhead = 0.02f;

    private static readonly RedPointType[] Foldout =
    [
        RedPointType.OpenFunctionEntry, RedPointType.SevenDayLoginEntry, RedPointType.MailEntry, RedPointType.AchievementEntry,
        RedPointType.SignInEntry,
    ];

    // Static, since modules that are made before this one register checks too.
    private static readonly Dictionary<RedPointType, Func<object?, int>?> _callbackDict = [];

    private readonly List<RedPointItem> _redPointItems = [];
    [Lasts(One.Login)] private readonly Dictionary<RedPointType, int> _redPointCaches = [];     // the last answers given without data
    private Dictionary<RedPointType, int>? _lit;
    [Lasts(One.Login)] private bool _hasShown;
    [Lasts(One.Login)] private int _askedAhead;

    private readonly Dictionary<RedPointType, RedPointType[]> _redPointTrees = new()
    {
        [RedPointType.MainViewEntry] = [.. Foldout, RedPointType.PartnerCollectEntry, RedPointType.AdventureEntry],
        [RedPointType.MainViewFoldoutEntry] = Foldout,
    };

    public static RedPointManager? Instance { get; private set; }

    public override void addEvents()
    {
        Instance = this;
        LoopListener.getInstance.addTimeLoopListener(TimerName, Period, Tick, 0);
        foreach (var composite in _redPointTrees.Keys) RegistCallback(composite, _ => GetRedPointForCompositeNode(composite));
        // Count instead of Any: every check must run, for the badges that only read the last answers.
        When(RedPointType.FoldedRewardsEntry, _ => TrayDoors().Count(kind => DoorBadge.IsLit(this, kind)) > 0);
    }

    public override void removeEvents() => LoopListener.getInstance.removeTimeLoopListener(TimerName, Tick, true);

    /// <summary>Lights the badges of a kind while a check holds. The check gets the badge's thing, such as a mail, or null.</summary>
    public static void When(RedPointType id, Func<object?, bool> holds) => Count(id, data => holds(data) ? 1 : 0);

    /// <summary>The same while a check counts something. When there is more of it, that is news.</summary>
    public static void Count(RedPointType id, Func<object?, int> check) =>
        _callbackDict[id] = _callbackDict.GetValueOrDefault(id) + check;

    /// <summary>Whether a check of these kinds holds now. All of them run, so that <see cref="LitBehind"/> knows every reason.</summary>
    public static bool IsLit(params RedPointType[] kinds) => Instance is { } all && kinds.Count(kind => all.GetRedPoint(kind) != 0) > 0;

    /// <summary>Several checks of one kind all run; the last one's answer counts.</summary>
    public void RegistCallback(RedPointType id, Func<object?, int> check) => Count(id, check);

    public void RemoveCallback(RedPointType id, Func<object?, int> check) =>
        _callbackDict[id] = _callbackDict.GetValueOrDefault(id) - check;

    public void AddRedPointItem(RedPointItem item)
    {
        if (!_redPointItems.Contains(item)) _redPointItems.Add(item);
    }

    public void RemoveRedPointItem(RedPointItem item) => _redPointItems.Remove(item);

    public int GetRedPoint(RedPointType id, object? data = null)
    {
        if (_callbackDict.GetValueOrDefault(id) is not { } check) return 0;
        var (answer, reasons) = (0, _lit?.Count);
        try
        {
            answer = check(data);
        }
        catch (Exception failure)                   // one broken check must not freeze all other badges
        {
            Log.Write(Log.Plain, failure.Message);
        }
        if (data == null) _redPointCaches[id] = answer;
        if (answer != 0 && _lit?.Count == reasons) _lit?[id] = answer;
        return answer;
    }

    /// <summary>
    /// The reasons why a badge is lit, with their answers: the kinds that its check has asked or, if there are none, its own. Empty while
    /// the badge is dark.
    /// </summary>
    public Dictionary<RedPointType, int> LitBehind(RedPointType id)
    {
        var around = _lit;
        var lit = _lit = [];
        var answer = GetRedPoint(id);
        _lit = around;
        return answer != 0 ? lit : [];
    }

    /// <summary>1 if the last answer of any child kind was above 0. Runs none of their checks.</summary>
    public int GetRedPointForCompositeNode(RedPointType id) =>
        _redPointTrees.GetValueOrDefault(id, []).Any(child => _redPointCaches.GetValueOrDefault(child) > 0) ? 1 : 0;

    public void UpdateRedPoints()
    {
        foreach (var item in _redPointItems.ToArray()) item.AutoUpdate();
    }

    // The badges of all unlocked doors in the city's fold-out tray.
    private static IEnumerable<RedPointType> TrayDoors() =>
        from door in Tables.All<DoorDBNode>()
        where door is { place: "tray", badge: not "" } && (door.@lock == 0 || !LockFunction.Instance.IsLock(door.@lock))
        select Enum.Parse<RedPointType>(door.badge);

    // A check reads its tables when it first runs, which can take several frames' time. So each runs once behind the loading page.
    private void AskAhead()
    {
        var (start, kinds) = (Stopwatch.GetTimestamp(), _callbackDict.Keys.ToList());
        for (var asked = 0; asked < kinds.Count && Stopwatch.GetElapsedTime(start).TotalSeconds < TimeAhead; asked++)
            GetRedPoint(kinds[_askedAhead++ % kinds.Count]);
    }

    private void Tick(object? _)
    {
        if (GameData.isLoadingSence || LoadingView.isShow)
        {
            if (!_hasShown && RoleManager.Instance.entity != null) AskAhead();
            return;
        }
        _hasShown = true;
        var start = Stopwatch.GetTimestamp();
        UpdateRedPoints();
        var seconds = (float)Stopwatch.GetElapsedTime(start).TotalSeconds;
        if (seconds >= SlowPass) Log.Write(Log.Warning, "UpdateRedPoints timeout!!! " + seconds);
    }
}
