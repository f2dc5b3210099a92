namespace Lantern.Game.Config;

// The loose tuning values of the configure table.
public partial class ConfigManager
{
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

    /// <summary>The text of a constant; empty when there is none of that name.</summary>
    public static string Constant(string name) => Instance.GetConfigureNodeByName(name)?.parameter ?? "";

    public string[]? getAutomaticoperatingFactor() => autoInfo ??= GetConfigureNodeByName("AutomaticoperatingFactor")?.parameter.Split('|');

    public string[]? getClassicoperatingFactor() => classiInfo ??= GetConfigureNodeByName("ClassicoperatingFactor")?.parameter.Split('|');

    /// <summary>The id of the level with this running number; 0 when there is none.</summary>
    public int GetLevelID(int level) => LevelData.GetValueOrDefault(level);

    /// <summary>The running number of the level with this id; 0 when there is none.</summary>
    public int GetPlotLevelID(int level) => LevelData.FirstOrDefault(entry => entry.Value == level).Key;
}
