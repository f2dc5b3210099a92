namespace Lantern.Game.Legacy;

/// <summary>What the older level screens share with the stand-alone drum game.</summary>
public static class ReadEntity
{
    public static int chapter_choose = 1;
    public static bool show_boss;

    /// <summary>The description of the chosen hero.</summary>
    public static string _herotip = "";

    public static int getLastOpenLevel() => EntityData.getIntsance.lastOpenLevel;
    public static void setLastOpenLevel(int v) => ZGameClass.LastOpenLevel = EntityData.getIntsance.lastOpenLevel = v;
}
