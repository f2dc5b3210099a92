namespace Lantern.Game.Modules;

// Opening screens by event, and the view types that buttons and jumps name.
public partial class ModulesManager
{
    private const int LevelJumpView = 14;
    private const int LevelLockedText = 170014;

    /// <summary>The features through whose doors the player has gone.</summary>
    [Lasts(One.Login)] public static readonly HashSet<int> Visited = [];

    private readonly Dictionary<string, Action<string>> _pages = [];

    /// <summary>How the screen that an event opens turns to a page, before a door's row opens it there.</summary>
    public void AddPages(string openEvent, Action<string> turnTo) => _pages[openEvent] = turnTo;

    /// <summary>Opens a screen. Whatever it opens from stays open below, and is there again when it closes.</summary>
    public void OpenPanel(string? openName, string? removeName = null)
    {
        DispatchMethod.dispatchEvent(removeName);
        DispatchMethod.dispatchEvent(openName);
    }

    /// <summary>As <see cref="OpenPanel"/>, with a number for the screen that opens.</summary>
    public void OpenPanel2(string? addName, int addType, string? removeName = null)
    {
        DispatchMethod.dispatchEvent(removeName);
        DispatchMethod.dispatchEvent(addName, addType);
    }

    /// <summary>Closes a screen, which leads back to the one that it was opened from. Without one that is the city.</summary>
    public void ClosePanel(string? removeName, string? str = null, int type = 1)
    {
        DispatchMethod.dispatchEvent(removeName);
        if (str != null) DispatchMethod.dispatchEvent(str, type);
        else DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
    }

    /// <summary>Whether this build has the screen of a view type. Buttons that would lead nowhere are hidden.</summary>
    public bool IsBuilt(int type) =>
        Tables.Row<DoorDBNode>(type) is { } door && (door.IsTemplate ? Content.Has(door.opens) : DispatchMethod.IsHeard(door.opens));

    /// <summary>Opens the screen of a view type. A locked feature shows its tip and opens all the same.</summary>
    public void CommonOpenView(int type, object? arguments = null)
    {
        var door = Tables.Row<DoorDBNode>(type);
        var turnTo = door is { page: not "" } ? _pages.GetValueOrDefault(door.opens) : null;
        turnTo?.Invoke(door!.page);
        var isLocked = IsLock(type, true, arguments, true);
        if (!isLocked && OpenFunctionOf(type) is { } feature) Visited.Add(feature);
        if (door is { IsTemplate: true })
        {
            UIManager.Instance.OpenPanel(door.opens);
        }
        else if (type == LevelJumpView)
        {
            // The levels are the pages of the map.
            _pages.GetValueOrDefault(door!.opens)?.Invoke($"{arguments}");
            OpenPanel2(door.opens, 2);
        }
        else if (door is { opens: UiEvents.CC_ChangeToggleUI })
        {
            if (!isLocked) OpenTab(door.page);
        }
        else
        {
            // A screen that is a page of another is told which.
            DispatchMethod.dispatchEvent(door?.opens, turnTo == null && door is { page: not "" } ? door.page : null);
        }
    }

    /// <summary>Opens the screen of one of the city's tabs. Over a page that is no tab it is a page itself, which leads back there.</summary>
    public static void OpenTab(string screen)
    {
        if (UIManager.Instance is { IsNewInMainView: true, HasPageOverTabs: false }) DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, screen);
        else UIManager.Instance.OpenPanel(screen);
    }

    /// <summary>Whether the view type is still closed to the player; with <paramref name="tips"/> a toast says why.</summary>
    public bool IsLock(int type, bool tips = true, object? arguments = null, bool isPlaySound = true)
    {
        if (type != LevelJumpView) return OpenFunctionOf(type) is { } id && LockFunction.Instance.IsLock(id, tips, isPlaySound);
        if (arguments is int level && LockFunction.Instance.IsLevelOpen(level)) return false;
        if (tips) Tips.CreateTipsText(this.GetText(LevelLockedText));
        return true;
    }

    /// <summary>The row of the open-function table that unlocks the view.</summary>
    private static int? OpenFunctionOf(int type) => Tables.Row<DoorDBNode>(type) is { feature: not 0 } door ? door.feature : null;
}
