namespace Lantern.Game.Legacy;

/// <summary>The lives in hand, and the time until the next one.</summary>
public class LifeVo
{
    public int life, minute, second;
}

/// <summary>What the older level screens share with the stand-alone drum game.</summary>
public static class ReadEntity
{
    private const string LivesKey = "lifeKey", StampKey = "lifePreSecondKey";
    private const int MostLives = 20, SecondsForALife = 600;

    public static int chapter_choose = 1;
    public static bool show_boss;

    /// <summary>The description of the chosen hero.</summary>
    public static string _herotip = "";

    public static int getLastOpenLevel() => EntityData.getIntsance.lastOpenLevel;
    public static void setLastOpenLevel(int v) => ZGameClass.LastOpenLevel = EntityData.getIntsance.lastOpenLevel = v;
    public static int getLockLevelKeys(string code) => Prefs.Int("levelkeylock" + code);
    public static void setLockLevelKeys(string code, int v) => Prefs.Set("levelkeylock" + code, v);
    public static void setLife(LifeVo vo) => Prefs.Set(LivesKey, Math.Max(vo.life, 0));

    /// <summary>Counts in the lives that have grown since the last look.</summary>
    public static LifeVo getLife()
    {
        var now = Now.Wall.Ticks / TimeSpan.TicksPerSecond;
        var stamp = long.TryParse(Prefs.Text(StampKey), out var stored) ? Math.Min(stored, now) : now;
        var (grown, begun) = Math.DivRem(now - stamp, SecondsForALife);
        var lives = Math.Min(Prefs.Int(LivesKey, MostLives) + grown, MostLives);
        var left = lives < MostLives ? SecondsForALife - (int)begun : 0;
        Prefs.Set(StampKey, $"{(lives < MostLives ? now - begun : now)}");

        var vo = new LifeVo { life = (int)lives, minute = left / 60, second = left % 60 };
        if (Prefs.Has(LivesKey)) setLife(vo);
        return vo;
    }
}
