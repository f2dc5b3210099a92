namespace Lantern.Game.Legacy;

/// <summary>English, simplified and traditional Chinese.</summary>
public enum GameLanguage { En, Ch_S, Ch_T, None }

/// <summary>The shared state of the stand-alone drum game, and its saved values. Every setter writes at once.</summary>
public static partial class ZGameClass
{
    public const string GoldKey = "Gold", MoneyKey = "money", SpaceNumKey = "spaceNumKey";
    public const string FirstChapterKey = "fristchapKey", SecondChapterKey = "secondchapKey";

    public const int NoLevel = -1, Playing = 1, Paused = 2;

    public static GameLanguage gameLanguage = GameLanguage.Ch_S;

    /// <summary>The state of the running level.</summary>
    public static int GameState = NoLevel;

    /// <summary>The chosen level, from 0.</summary>
    public static int level = NoLevel;

    /// <summary>The edition of the balance, see <see cref="GetSwapRate"/>.</summary>
    public static int Version = 1;

    /// <summary>The number of the chosen special move.</summary>
    public static int SpaceNum
    {
        get => Prefs.Int(SpaceNumKey);
        set => Prefs.Set(SpaceNumKey, value);
    }

    public static bool FristChap
    {
        get => getGuiSuc(FirstChapterKey);
        set => setGuiSuc(FirstChapterKey, value);
    }

    public static bool SecondChap
    {
        get => getGuiSuc(SecondChapterKey);
        set => setGuiSuc(SecondChapterKey, value);
    }

    public static int LastOpenLevel
    {
        get => Prefs.Int("lastOpenLevelKey");
        set => Prefs.Set("lastOpenLevelKey", value);
    }

    public static void SetGameState(int state) => (Now.Scale, GameState) = (state == Paused ? 0 : 1, state);

    /// <summary>1 while the special move of this code is switched on.</summary>
    public static int getSpaceKey(string code) => Prefs.Int("spaceKey" + code);
    public static void setSpaceKey(string code, int v) => Prefs.Set("spaceKey" + code, v);

    /// <summary>Whether the tutorial step of this name was passed.</summary>
    public static bool getGuiSuc(string name) => Prefs.Int(name) == 1;
    public static void setGuiSuc(string name, bool suc) => Prefs.Set(name, suc ? 1 : -1);

    /// <summary>True until the first run has been set up.</summary>
    public static bool GetIsOnce() => Prefs.Int("IsOnce") == 0;
    public static void SetIsOnce(int v) => Prefs.Set("IsOnce", v);

    // The switches of music and effects; 0 is off.
    public static int GetBgState() => Prefs.Int("BgState");
    public static void SetBgState(int v) => Prefs.Set("BgState", v);
    public static int GetFxState() => Prefs.Int("FxState");
    public static void SetFxState(int v) => Prefs.Set("FxState", v);

    public static int GetLevel() => level;
    public static void SetLevel(int v) => level = v;

    /// <summary>What rewards are multiplied by.</summary>
    public static float GetSwapRate() => Version switch { 0 => 1, 1 => 0.5f, _ => -1 };

    /// <summary>Minutes within the hour and seconds, unpadded: "2:5".</summary>
    public static string IntToTime(int t) => $"{t / 60 % 60}:{t % 60}";

    /// <summary>So many fields of two digits, the seconds last: "01:02:05".</summary>
    public static string IntToTimeStyle(int t, int groups) =>
        string.Join(':', Enumerable.Range(1, groups).Select(field => $"{t / (long)Math.Pow(60, groups - field) % 60:00}"));

    public static int GetIntLength(int n) => n < 1 ? 0 : $"{n}".Length;

    public static void ChangeEmit(Particles? particles, bool on)
    {
        if (on) particles?.Play();
        else particles?.Stop();
    }

    /// <summary>Starts a motion that the puppet has. Unless <paramref name="once"/>, one that is running is left alone.</summary>
    public static bool Play(Puppet? animation, bool once, string name)
    {
        if (!animation.Alive() || !animation.Has(name) || (!once && animation.Playing && animation.Motion == name)) return false;
        animation.Play(name);
        return true;
    }
}
