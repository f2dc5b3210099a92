namespace Lantern.Game.Story;

/// <summary>
/// The pages that end the story: the closing book, the front row and the great lamp. They come between the last fight and its result. A
/// player who leaves the game before reading one sees it in the city after the next login.
/// </summary>
public static class LastPages
{
    public enum Page { None, Book, FrontRow, Lamp }

    private const string Key = "LastPages", FeastKey = "LampLitOn", EndingKey = "LandsEnding";
    private const int Daybreak = 5;

    /// <summary>The player has lit the great lamp this evening, and the town celebrates until daybreak.</summary>
    public static bool IsFeast => LocalDateManager.GetIntById(FeastKey) == Evening;

    /// <summary>The boss of an earlier land whose closing story is due after the rewards; 0 for none.</summary>
    public static int Ending
    {
        get => LocalDateManager.GetIntById(EndingKey);
        set => LocalDateManager.SetIntById(EndingKey, value);
    }

    private static int Evening => (Now.Wall.AddHours(-Daybreak) - DateTime.UnixEpoch).Days;

    /// <summary>The page that comes next; None before the last level is won, and after all pages have been read.</summary>
    private static Page Next
    {
        get => (Page)LocalDateManager.GetIntById(Key);
        set => LocalDateManager.SetIntById(Key, (int)value);
    }

    /// <summary>The story's last level has been won.</summary>
    public static void Begin() => Next = Page.Book;

    /// <summary>Notes that this page has been read. False when it was not its turn.</summary>
    public static bool Turn(Page read)
    {
        if (Next != read) return false;
        Next = read == Page.Lamp ? Page.None : read + 1;
        if (read == Page.Lamp) LocalDateManager.SetIntById(FeastKey, Evening);
        return true;
    }

    /// <summary>In the city: goes on with what the player has left the game before.</summary>
    public static void Resume()
    {
        if (ConfigManager.Instance.getLevelByDBNode(Ending) is not { } boss) GoOn();
        else TurningView.Tell(boss.id, DiaryDBNodeType.end, () =>
        {
            Ending = 0;
            TurninnVideo.Celebrate(boss);
        });
    }

    /// <summary>Opens the next page, and calls back after the last one.</summary>
    public static void GoOn(Action? then = null)
    {
        if (Next == Page.None || ConfigManager.Instance.getLevelByDBNode(GameConfigSpace.Static_GetWuTaiJu) is not { } last) then?.Invoke();
        else if (Next == Page.Book) TurningView.Tell(last.id, DiaryDBNodeType.end, GoOnAfterTheBook);
        else if (Next == Page.FrontRow) TurninnVideo.Celebrate(last, then);
        else LightTheLamp(then);

        void GoOnAfterTheBook()
        {
            Turn(Page.Book);
            GoOn(then);
        }
    }

    public static void LightTheLamp(Action? then)
    {
        Stage.Current.KeepPicture();                    // the stage or the city would show between the front row and the lamp
        if (UIManager.Instance.Open<GoTapTap>(GoTapTap.ITEM_PATH) is { } lamp) lamp.SetInit(then);
        else then?.Invoke();
    }
}
