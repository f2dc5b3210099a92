namespace Lantern.Game.Modules;

// Opening screens by event, the way back from them, and the view types that buttons and jumps name.
public partial class ModulesManager
{
    private const int LevelJumpView = 14;
    private const int LevelLockedText = 170014;

    private readonly Stack<(string OpenEvent, int Type)> panelList = [];
    private readonly Dictionary<string, Action<string>> _pages = [];

    /// <summary>How the screen that an event opens turns to a page, before a door's row opens it there.</summary>
    public void AddPages(string openEvent, Action<string> turnTo) => _pages[openEvent] = turnTo;

    /// <summary>Closes one screen, opens another, and remembers the event that leads back.</summary>
    public void OpenPanel(string? openName, string? removeName = null, string? saveName = null, int type = 1) =>
        ChangePanel(openName, null, removeName, saveName, type);

    /// <summary>As <see cref="OpenPanel"/>, with a number for the screen that opens.</summary>
    public void OpenPanel2(string? addName, int addType, string? removeName = null, string? saveName = null, int type = 1) =>
        ChangePanel(addName, addType, removeName, saveName, type);

    /// <summary>Closes a screen and reopens the one it came from, else <paramref name="str"/>, else the city.</summary>
    public void ClosePanel(string? removeName, string? str = null, int type = 1)
    {
        DispatchMethod.dispatchEvent(removeName);
        if (panelList.TryPop(out var back)) DispatchMethod.dispatchEvent(back.OpenEvent, back.Type);
        else if (str != null) DispatchMethod.dispatchEvent(str, type);
        else DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
    }

    public void ClearSavePanel() => panelList.Clear();

    public void ClearPanel() => panelList.Clear();

    /// <summary>Whether this build has the screen of a view type. Buttons that would lead nowhere are hidden.</summary>
    public bool IsBuilt(int type) =>
        Tables.Row<DoorDBNode>(type) is { } door && (door.IsTemplate ? Content.Has(door.opens) : DispatchMethod.IsHeard(door.opens));

    public void CommonOpenView(int type, object? arguments = null) => CommonOpenView(type, null, null, arguments);

    /// <summary>Opens the screen of a view type. A locked feature shows its tip and opens all the same.</summary>
    public void CommonOpenView(int type, string? removeName, string? saveName, object? arguments = null)
    {
        var door = Tables.Row<DoorDBNode>(type);
        var turnTo = door is { page: not "" } ? _pages.GetValueOrDefault(door.opens) : null;
        turnTo?.Invoke(door!.page);
        IsLock(type, true, arguments, true);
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
        else
        {
            // A screen that is a page of another is told which.
            ChangePanel(door?.opens, turnTo == null && door is { page: not "" } ? door.page : null, removeName, saveName, 1);
        }
    }

    /// <summary>Whether the view type is still closed to the player; with <paramref name="tips"/> a toast says why.</summary>
    public bool IsLock(int type, bool tips = true, object? arguments = null, bool isPlaySound = true)
    {
        if (type != LevelJumpView) return OpenFunctionOf(type) is { } id && LockFunction.Instance.IsLock(id, tips, isPlaySound);
        if (LockFunction.Instance.IsLevelOpen((int)arguments!)) return false;
        if (tips) Tips.CreateTipsText(this.GetText(LevelLockedText));
        return true;
    }

    private void ChangePanel(string? openName, object? payload, string? removeName, string? saveName, int type)
    {
        DispatchMethod.dispatchEvent(removeName);
        DispatchMethod.dispatchEvent(openName, payload);
        if (saveName != null) panelList.Push((saveName, type));
    }

    /// <summary>The row of the open-function table that unlocks the view.</summary>
    private static int? OpenFunctionOf(int type) => Tables.Row<DoorDBNode>(type) is { feature: not 0 } door ? door.feature : null;
}
