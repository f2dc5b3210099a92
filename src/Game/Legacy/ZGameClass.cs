namespace Lantern.Game.Legacy;

/// <summary>English, simplified and traditional Chinese.</summary>
public enum GameLanguage { En, Ch_S, Ch_T, None }

/// <summary>The saved values of the stand-alone drum game, as far as the online game writes or reads them.</summary>
public static class ZGameClass
{
    public const string GoldKey = "Gold", MoneyKey = "money", SpaceNumKey = "spaceNumKey";
    public const string FirstChapterKey = "fristchapKey", SecondChapterKey = "secondchapKey";

    public const int NoLevel = -1, Paused = 2;

    public static GameLanguage gameLanguage = GameLanguage.Ch_S;

    /// <summary>The state of the running level.</summary>
    public static int GameState = NoLevel;

    /// <summary>The chosen level, from 0.</summary>
    public static int level;

    /// <summary>The number of the chosen special move.</summary>
    public static int SpaceNum
    {
        get => Prefs.Int(SpaceNumKey);
        set => Prefs.Set(SpaceNumKey, value);
    }

    public static bool FristChap
    {
        get => Prefs.Int(FirstChapterKey) == 1;
        set => Prefs.Set(FirstChapterKey, value ? 1 : -1);
    }

    public static bool SecondChap
    {
        get => Prefs.Int(SecondChapterKey) == 1;
        set => Prefs.Set(SecondChapterKey, value ? 1 : -1);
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

    public static int GetGold() => Prefs.Int(GoldKey);
    public static void SetGold(int v) => Prefs.Set(GoldKey, v);
    public static int GetMoney() => Prefs.Int(MoneyKey);
    public static void SetMoney(int v) => Prefs.Set(MoneyKey, v);

    /// <summary>How many units of the class, 0 to 3, the player owns.</summary>
    public static int GetHavePlayerCount(int oc) => Prefs.Int($"havePlayer{oc}Count");
    public static void SetHavePlayerCount(int oc, int v) => Prefs.Set($"havePlayer{oc}Count", v);

    /// <summary>Starts a motion that the puppet has. Unless <paramref name="once"/>, one that is running is left alone.</summary>
    public static bool Play(Puppet? animation, bool once, string name)
    {
        if (!animation.Alive() || !animation.Has(name) || (!once && animation.Playing && animation.Motion == name)) return false;
        animation.Play(name);
        return true;
    }
}
