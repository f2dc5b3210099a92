namespace Lantern.Game.Core;

// Ids, names of resources, storage paths, clock texts and chances.
public static partial class CommonTool
{
    private static int id;

    public static string getStreamPath => $"jar:file:///{AppContext.BaseDirectory}!/assets/";
    public static string getStoreSavePath => Folders.Kept + "/";
    public static string getStoreLoadPath => "file:///" + getStoreSavePath;
    public static string getWebPath => "/";

    public static int createID() => id++;

    public static string getDefaultSkillPrefab() => getSkillResID("1000401");
    public static string getSkillResID(string id) => $"Skill_{id}@01";
    public static string getRoleResID(int id) => $"Role_{id}@01";
    public static string getBuildingResID(int id) => $"Building_{id}@01";

    /// <inheritdoc cref="TimerTool.GetTimeToString"/>
    public static string GetTimeToString(int time) => TimerTool.GetTimeToString(time);

    /// <inheritdoc cref="TimerTool.GetTimeToString2"/>
    public static string GetTimeToString2(int time) => TimerTool.GetTimeToString2(time);

    /// <summary>True in <paramref name="value"/> per cent of all calls.</summary>
    public static bool getChance(float value) => value >= 100 || Chance.Float() * 100 < value;

    public static bool RandomByWeight(int weight) => weight >= (int)(Chance.Float() * 100);

    /// <summary>The default encoding is UTF-8 on every platform of the game, so the text stays as it is.</summary>
    public static string getUtf8str2DefaultStr(string str) => str;
}
