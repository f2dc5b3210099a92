namespace Lantern.Game.Legacy;

// What is saved of the levels: mostly texts with one digit for each.
public static partial class ZGameClass
{
    private const int DailyLevels = 25;

    private static readonly Digits levelUnlock = new("LevelUnlock", "1".PadRight(34, '0')),
        ferverUnlock = new("FerverUnlock", new('0', 32));
    private static readonly Digits haveDateLevel = new("haveDateLevel", new('0', DailyLevels)),
        shareLevel = new("ShareLevel", new('0', 36));

    /// <summary>Not 0 when the level was won with the cup.</summary>
    public static int getFerverLevelKeys2(string code) => Prefs.Int("levelkey" + code);
    public static void setFerverLevelKeys2(string code, int v) => Prefs.Set("levelkey" + code, v);
    public static int getLockLevelKeys(string code) => Prefs.Int("levelkeylock" + code);
    public static void setLockLevelKeys(string code, int v) => Prefs.Set("levelkeylock" + code, v);

    /// <summary>0 locked, 1 open, 2 and 3 won once or more.</summary>
    public static int GetLevelUnlock(int i) => levelUnlock[i];
    public static int GetPlayerLevelCount(int i) => levelUnlock[i];
    public static string GetLevelUnlock() => Prefs.Text(levelUnlock.Key);
    public static void SetLevelUnlock(string text) => levelUnlock.Text = text;
    public static void SetLevelUnlock(int i, int v) => levelUnlock.Set(i, $"{v}");

    /// <summary>The first level with this digit, or -1.</summary>
    public static int GetFristUnloce(int v) => levelUnlock.Text.IndexOf($"{v}", StringComparison.Ordinal);

    /// <summary>The last level after the first that is open and not yet won, or -1.</summary>
    public static int GetLastUnlockLevel() => Enumerable.Range(1, DailyLevels - 1).LastOrDefault(i => levelUnlock[i] == 1, -1);

    /// <summary>The last level that is open, whether won or not.</summary>
    public static int HighestOpenLevel => Enumerable.Range(0, DailyLevels).LastOrDefault(i => levelUnlock[i] != 0);

    public static int GetFerverUnlock(int i) => ferverUnlock[i];
    public static void SetFerverUnlock(string text) => ferverUnlock.Text = text;
    public static void SetFerverUnlock(int i, int v) => ferverUnlock.Set(i, $"{v}");

    public static string GetHaveDateLevel() => haveDateLevel.Text;
    public static string GetHaveDateLevel(int i) => GetString(haveDateLevel.Text, i);
    public static void SetHaveDateLevel(string text) => haveDateLevel.Text = text;
    public static string SetHaveDateLevel(int i, string v) => haveDateLevel.Set(i, v);

    public static string GetShareString(int i) => GetString(shareLevel.Text, i);
    public static void SetShareString(int i, string v) => shareLevel.Set(i, v);

    /// <summary>The day of the month of the last visit to the menu; today at the first.</summary>
    public static string GetLastDate()
    {
        if (!Prefs.Has("LastDate")) SetLastDate($"{Now.Wall.Day:00}");
        return Prefs.Text("LastDate");
    }

    public static void SetLastDate(string text) => Prefs.Set("LastDate", text);

    public static string GetString(string text, int i) => text[i..(i + 1)];
    public static string ChangeString(int i, string text, string value) => text[..i] + value + text[(i + 1)..];

    private sealed record Digits(string Key, string Fresh)
    {
        public string Text
        {
            get => Prefs.Text(Key) is { Length: > 0 } saved ? saved : Fresh;
            set => Prefs.Set(Key, value);
        }

        public int this[int i] => Text[i] - '0';

        public string Set(int i, string digit) => Text = ChangeString(i, Text, digit);
    }
}
