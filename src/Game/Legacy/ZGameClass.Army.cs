namespace Lantern.Game.Legacy;

// The purse and the four classes of units.
public static partial class ZGameClass
{
    public const int UnitClasses = 4;

    public const int FirstArmySize = 6, TopUnitLevel = 4;

    /// <summary>An upgrade step of a class, and its price.</summary>
    public record PlayerLevelState(float hp, float force, int payDiamond);

    /// <summary>By class, then by step.</summary>
    public static readonly PlayerLevelState[][] playerLevelOptation =
    [
        [new(140, 15, 5), new(200, 22, 10), new(240, 25, 15), new(270, 27, 15)],
        [new(140, 15, 5), new(200, 22, 10), new(240, 25, 15), new(270, 27, 15)],
        [new(120, 18, 5), new(140, 24, 10), new(170, 33, 15), new(200, 42, 15)],
        [new(350, 15, 5), new(420, 20, 10), new(480, 25, 15), new(550, 30, 15)],
    ];

    /// <summary>The strength of a class at a level, from 1.</summary>
    public static PlayerLevelState LevelOf(int oc, int level) => playerLevelOptation[oc][level - 1];

    public static int GetGold() => Prefs.Int(GoldKey);
    public static void AddGold(int g) => Prefs.Set(GoldKey, GetGold() + g);
    public static string GetGoldText(int width) => $"{GetGold()}".PadLeft(width, '0');

    /// <summary>-1 keeps what there is.</summary>
    public static void SetGold(int v) => Prefs.Set(GoldKey, v == -1 ? GetGold() : v);

    /// <summary>False if the gold does not suffice; then nothing changes.</summary>
    public static bool ChangeGold(int d)
    {
        if (GetGold() + d < 0) return false;
        AddGold(d);
        return true;
    }

    public static int GetMoney() => Prefs.Int(MoneyKey);
    public static void SetMoney(int v) => Prefs.Set(MoneyKey, v);

    /// <summary>Pays and answers what is left; -1 when the money does not cover the price.</summary>
    public static int ChangeMoney(int p)
    {
        if (GetMoney() < p) return -1;
        SetMoney(GetMoney() - p);
        return GetMoney();
    }

    /// <summary>The most units that an army may have.</summary>
    public static int GetHavePlayerNumber()
    {
        if (Prefs.Int("maxPlayNumber") == 0) SetHavePlayerNumber(FirstArmySize);
        return Prefs.Int("maxPlayNumber");
    }

    public static void SetHavePlayerNumber(int n) => Prefs.Set("maxPlayNumber", n);

    /// <summary>How many units of the class the player owns.</summary>
    public static int GetHavePlayerCount(int oc) => Prefs.Int($"havePlayer{oc}Count");

    /// <summary>Whether the army has anybody besides the flag.</summary>
    public static bool HasSoldiers => Enumerable.Range(1, UnitClasses - 1).Any(oc => GetHavePlayerCount(oc) > 0);

    public static void SetHavePlayerCount(int oc, int v) => Prefs.Set($"havePlayer{oc}Count", v);

    /// <summary>The upgrade level of a class, from 1.</summary>
    public static int GetPlayerLevel(int i) => Math.Max(1, Prefs.Int($"player{i}Level"));
    public static void SetPlayerLevel(int i, int v) => Prefs.Set($"player{i}Level", v);

    public static int GetPlayerUnlock(int i) => Prefs.Int("PlayerUnlock" + i);
    public static void SetPlayerUnlock(int i, int v) => Prefs.Set("PlayerUnlock" + i, v);
}
