/*
 * Looks up rows about units by id, in two ways. Role attributes, level-up rows and single monsters
 * go through ScriptRows.Read, with one dictionary per table, while RoleAttrDBNode rows come from a
 * table that is loaded whole on the first request. Monsters use both ways over one dictionary, so
 * reading the whole list replaces rows that were cached singly before.
 */
namespace Lantern.Game.Config;

// Units of both sides and their attributes.
public partial class ConfigManager
{
    public readonly Dictionary<int, RoleAttributesDBNode> m_RoleAttributesDBNode = [];
    public readonly Dictionary<int, RoleAttrDBNode> _allRoleAttrDBNodes = [];
    public readonly Dictionary<int, FoeLevelupDBNode> m_AllFoeLevelupDBNode = [];
    public readonly Dictionary<int, FoeLevelUpDBNode> m_AllPartnerLevelupDBNode = [];
    public readonly Dictionary<int, MonsterDBNode> m_MonsterDBNode = [];

    public RoleAttributesDBNode? GetRoleAttributesDBNode(int ID) =>
        ScriptRows.Read(ID, m_RoleAttributesDBNode, "GetRoleAttributesDBNode", ByConfig);

    /// <summary>
    /// The mark is set before the read, so a read that fails leaves the map empty for the rest of
    /// the run.
    /// </summary>
    public Dictionary<int, RoleAttrDBNode> GetAllRoleAttrDBNode() =>
        WholeMap(_allRoleAttrDBNodes, "GetAllRoleAttrDBNode", "RoleAttrDBNode", markFirst: true);

    public RoleAttrDBNode? GetRoleAttrDBNode(int ID) =>
        GetAllRoleAttrDBNode().GetValueOrDefault(ID)
        ?? Missing<RoleAttrDBNode>(Log.Warning, $"GetRoleAttrDBNode error {ID}");

    public RoleAttrDBNode? GetRoleAttrDBNode(string fieldName) =>
        GetAllRoleAttrDBNode().Values.FirstOrDefault(row => row.fieldName == fieldName)
        ?? Missing<RoleAttrDBNode>(Log.Warning, $"GetRoleAttrDBNode error {fieldName}");

    public FoeLevelupDBNode? GetFoeLevelupDBNode(int ID) => ScriptRows.Read(ID, m_AllFoeLevelupDBNode, "getFoeLevelUpDB", ByFight);

    public FoeLevelUpDBNode? GetPartnerLevelupDB(int ID) => ScriptRows.Read(ID, m_AllPartnerLevelupDBNode, "gePartnerLevelupDB", ByFight);

    public MonsterDBNode? GetMonsterDBNode(int ID) => ScriptRows.Read(ID, m_MonsterDBNode, "getMonstersNode", ByConfig);

    public MonsterDBNode? GetMonsterDBNode(string SID) => GetMonsterDBNode(CommonTool.ToInt32(SID));

    /// <summary>
    /// Null when the read fails; the table then stays unmarked and the next call tries again.
    /// </summary>
    public List<MonsterDBNode>? GetAllMonsterDBNode() => WholeList(m_MonsterDBNode, "getAllMonstersNode", "MonsterDBNode");

    /// <summary>
    /// Compares by modelID, so the unit itself counts if its quality is 5; an unknown id gives
    /// false.
    /// </summary>
    public bool MonsterIsHaveFiveQulity(int id) =>
        GetMonsterDBNode(id) is { } unit && (GetAllMonsterDBNode() ?? []).Exists(row => row.modelID == unit.modelID && row.quality == 5);
}
