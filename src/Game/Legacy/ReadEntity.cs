namespace Lantern.Game.Legacy;

/// <summary>The lives in hand, and the time until the next one.</summary>
public class LifeVo
{
    public int life, minute, second;
}

/// <summary>What the older level screens share with the stand-alone drum game.</summary>
public static partial class ReadEntity
{
    private const string LivesKey = "lifeKey", StampKey = "lifePreSecondKey";
    private const int MostLives = 20, SecondsForALife = 600;

    public static int chapter_choose = 1, chaptap;

    /// <summary>The newest level is still to be won; if it has a boss, he makes an entrance.</summary>
    public static bool show_boss;

    /// <summary>The description of the chosen hero.</summary>
    public static string _herotip = "";

    /// <summary>The chosen hero.</summary>
    public static int heroid
    {
        get => Prefs.Int("HeroID");
        set => Prefs.Set("HeroID", value);
    }

    private static EntityData Snapshot => EntityData.getIntsance;

    /// <summary>The time at which the last life was regained, in seconds.</summary>
    private static long? lifePreSecond
    {
        get => long.TryParse(Prefs.Text(StampKey), out var stored) ? stored : null;
        set => Prefs.Set(StampKey, $"{value}");
    }

    public static int getLastOpenLevel() => Snapshot.lastOpenLevel;
    public static void setLastOpenLevel(int v) => ZGameClass.LastOpenLevel = Snapshot.lastOpenLevel = v;
    public static int getGold() => Snapshot.gold;
    public static void setGold(int v) => ZGameClass.SetGold(Snapshot.gold = v);
    public static int getMoney() => Snapshot.money;
    public static void setMoney(int v) => ZGameClass.SetMoney(Snapshot.money = v);

    public static RoleEntity? getRoleEntity(int oc) => Snapshot.roleEntitys.Find(unit => unit.oc == oc);
    public static void setPlayerUnlock(int index, int v) => ZGameClass.SetPlayerUnlock(index, Snapshot.roleEntitys[index].islock = v);
    public static void setHavePlayerCount(int oc, int count) => ZGameClass.SetHavePlayerCount(oc, getRoleEntity(oc)!.count = count);

    public static int getFerverLevelKeys(string code) => Tile(code).fever;
    public static void setFerverLevelKeys(string code, int v) => ZGameClass.setFerverLevelKeys2(code, Tile(code).fever = v);
    public static int getLockLevelKeys(string code) => Tile(code).lockshow;
    public static void setLockLevelKeys(string code, int v) => ZGameClass.setLockLevelKeys(code, Tile(code).lockshow = v);

    public static int skillOpen(string code) => ZGameClass.getSpaceKey(code);
    public static void setSpaceKey(string code, int v) => ZGameClass.setSpaceKey(code, v);

    public static void LoadScene(string sceneName) => ZGameClass.LoadScene(sceneName);

    public static void setLife(LifeVo vo) => Prefs.Set(LivesKey, Math.Max(vo.life, 0));

    /// <summary>Adds the lives that were regained since the last call.</summary>
    public static LifeVo getLife()
    {
        var now = Now.Wall.Ticks / TimeSpan.TicksPerSecond;
        var (grown, begun) = Math.DivRem(now - Math.Min(lifePreSecond ?? now, now), SecondsForALife);
        var lives = Math.Min(Prefs.Int(LivesKey, MostLives) + grown, MostLives);
        var left = lives < MostLives ? SecondsForALife - (int)begun : 0;
        lifePreSecond = lives < MostLives ? now - begun : now;

        var vo = new LifeVo { life = (int)lives, minute = left / 60, second = left % 60 };
        if (Prefs.Has(LivesKey)) setLife(vo);
        return vo;
    }

    private static LevelScene Tile(string code) => Snapshot.levelEntitys[ColumnText.Int(code)];
}
