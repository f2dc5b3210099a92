namespace Lantern.Game.Config;

// The loose tuning values of the configure table.
public partial class ConfigManager
{
    private const string GuideIdsKey = "guideIDs";

    /// <summary>The first steps of the guides that run once for each role; −1 for one that has run.</summary>
    public static int[] guideIDs = [];

    public readonly Dictionary<int, ConfigureDBNode> m_ConfigureDBNode = [];
    public Dictionary<int, int> m_allLevelData = [];
    public string[]? autoInfo, classiInfo;

    private Dictionary<int, int> LevelData =>
        m_allLevelData.Count > 0 ? m_allLevelData : m_allLevelData = GetConfigureNodeByName("level")?.getLevelData() ?? [];

    public ConfigureDBNode? GetConfigureNode(int ID) => ScriptRows.Read(ID, m_ConfigureDBNode, "getConfigureNode", ByConfig);

    public ConfigureDBNode? GetConfigureNodeByName(string configName)
    {
        if (m_ConfigureDBNode.Values.FirstOrDefault(row => row.name == configName) is { } kept) return kept;
        if (ScriptSystem.GetInstance().Call("getConfigureNodeByName", configName) is not [var answer, ..]) return null;

        var constant = new ConfigureDBNode();
        ByConfig(answer as string, constant);
        return m_ConfigureDBNode[constant.id] = constant;
    }

    public string[]? getAutomaticoperatingFactor() => autoInfo ??= GetConfigureNodeByName("AutomaticoperatingFactor")?.parameter.Split('|');

    public string[]? getClassicoperatingFactor() => classiInfo ??= GetConfigureNodeByName("ClassicoperatingFactor")?.parameter.Split('|');

    public int getGuideIDs(int idx)
    {
        if (guideIDs.Length == 0)
        {
            var saved = LocalDateManager.GetStringById(GuideIdsKey, "");
            guideIDs = [.. ColumnText.Ints(saved != "" ? saved : GetConfigureNodeByName(GuideIdsKey)?.parameter ?? "", ",")];
        }
        return idx >= 0 && idx < guideIDs.Length ? guideIDs[idx] : -1;
    }

    public void setGuideIDs(int idx, int value)
    {
        if (idx < 0 || idx >= guideIDs.Length) return;
        guideIDs[idx] = value;
        LocalDateManager.SetStringById(GuideIdsKey, string.Join(',', guideIDs));
    }

    /// <summary>The id of the level with this running number; 0 when there is none.</summary>
    public int GetLevelID(int level) => LevelData.GetValueOrDefault(level);

    /// <summary>The running number of the level with this id; 0 when there is none.</summary>
    public int GetPlotLevelID(int level) => LevelData.FirstOrDefault(entry => entry.Value == level).Key;
}
