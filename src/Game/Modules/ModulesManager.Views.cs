namespace Lantern.Game.Modules;

// Opening screens by event, and the view types that buttons and jumps name.
public partial class ModulesManager
{
    private const int LevelJumpView = 14;
    private const int LevelLockedText = 170014;

    /// <summary>The features through whose doors the player has gone.</summary>
    [Lasts(One.Login)] public static readonly HashSet<int> Visited = [];

    private readonly Dictionary<string, Action<string>> _pages = [];

    /// <summary>Registers how to turn the screen that an event opens to a page, for the doors that open it at one.</summary>
    public void AddPages(string openEvent, Action<string> turnTo) => _pages[openEvent] = turnTo;

    /// <summary>Opens a screen. The screen that it is opened from stays open below.</summary>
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

    /// <summary>Closes a screen, then raises <paramref name="str"/> to show the one before it; without that the city is shown.</summary>
    public void ClosePanel(string? removeName, string? str = null, int type = 1)
    {
        DispatchMethod.dispatchEvent(removeName);
        if (str != null) DispatchMethod.dispatchEvent(str, type);
        else DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
    }

    /// <summary>Whether this build has the screen of a view type. Buttons that would lead nowhere are hidden.</summary>
    public bool IsBuilt(int type) =>
        Tables.Row<DoorDBNode>(type) is { } door && (door.IsTemplate ? Content.Has(door.opens) : DispatchMethod.IsHeard(door.opens));

    /// <summary>Opens the screen of a view type. A locked one shows its tip and opens all the same, except a tab of the city.</summary>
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
            // If nothing can turn the screen to the page beforehand, its event names the page.
            DispatchMethod.dispatchEvent(door?.opens, turnTo == null && door is { page: not "" } ? door.page : null);
        }
    }

    /// <summary>Opens the screen of a city tab. Above a page that is no tab, it opens as a page, which leads back there.</summary>
    public static void OpenTab(string screen)
    {
        if (UIManager.Instance is { IsNewInMainView: true, HasPageOverTabs: false })
            DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, screen);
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
