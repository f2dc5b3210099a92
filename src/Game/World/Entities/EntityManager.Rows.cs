/*
 * Looks up configuration rows by id and keeps them in dictionaries on the manager. Most getters
 * pass their own dictionary and the name of a script function to TextRow or TypedRow, which hand
 * both to ScriptRows.Read and differ in the method that fills the row. Shop rows come from Tables
 * instead, while monsters and the plots of a light handle their dictionaries here. A miss gives
 * null, an empty row or an empty list depending on the getter, so a caller must know which one it
 * uses.
 */
namespace Lantern.Game.World;

// Configuration rows that are asked from the main script on first use and then kept.
public partial class EntityManager
{
    /// <summary>
    /// clearAllEntityData empties this map along with the entities, so a monster's row is read
    /// afresh after that.
    /// </summary>
    public readonly Dictionary<int, MonsterDB> _MonsterDBMap = [];
    public readonly Dictionary<int, TalentDBNode> _TalentDBNode = [];
    public readonly Dictionary<int, GearDBNode> _GearDBNode = [];
    public readonly Dictionary<int, GearAttributeNode> _GearAttributeNode = [];
    public readonly Dictionary<int, FoeDBNode> _FoeDBNode = [];
    public readonly Dictionary<int, FoeAttribueDBNode> _FoeAttributeDBNode = [];
    public readonly Dictionary<int, FoeLevelAttributeDB> _FoeLevelAttributeDBNode = [];
    public readonly Dictionary<int, DropDBNode> _dropDBNode = [];
    public readonly Dictionary<int, PvpMissionDBNode> _pvpMissionDBNode = [];
    public readonly Dictionary<int, MailDBNode> _MailDBNode = [];
    public readonly Dictionary<int, SearchResultPlotNode> _SearchResultPlotNode = [];
    /// <summary>
    /// Keyed by light, not by plot: getSearchResultPlotNodeByLight does not enter its plots in
    /// _SearchResultPlotNode.
    /// </summary>
    public readonly Dictionary<string, List<SearchResultPlotNode>> _SearchResultPlotLightNode = [];
    public readonly Dictionary<int, SkillTreeNode> _SkillTreeNode = [];

    public ShopItemDBNode? getshopItemDBNodeByItemId(int id) => Tables.Row<ShopItemDBNode>(id);
    public MailDBNode? getMailDBNodeById(int id) => TextRow(id, _MailDBNode, "getMailDBNode");
    public ShopFreshDBNode? getShopFreshDBNodeByItemId(int id) => Tables.Row<ShopFreshDBNode>(id);
    public SearchResultPlotNode? getSearchResultPlotNodeByItemId(int id) => TextRow(id, _SearchResultPlotNode, "getSearchResultPlotNode");
    public SkillTreeNode? getSkillTreeNodeByItemId(int id) => TextRow(id, _SkillTreeNode, "getSkillTreeNode");

    // These three answer an unknown id with an empty row.
    public TalentDBNode getTalentDBNodeByItemId(int id) => TextRow(id, _TalentDBNode, "getTalentDBNode") ?? new();
    /// <summary>
    /// The empty row is a new object that is not put into the dictionary here, so a caller can't
    /// tell a miss by null.
    /// </summary>
    public DropDBNode getDropDBNodeById(int id) => TextRow(id, _dropDBNode, "getDropDBNode") ?? new();
    public PvpMissionDBNode getPvpMissionDBNodeById(int id) => TextRow(id, _pvpMissionDBNode, "getPvPMissionDBNode") ?? new();

    public FoeDBNode? getFoeDBNodeByItemId(int id) => TypedRow(id, _FoeDBNode, "getFoeDBNode");
    public FoeAttribueDBNode? getFoeAttributeDBNodeByItemId(int id) => TypedRow(id, _FoeAttributeDBNode, "getFoeAttributeDBNode");
    public GearDBNode? getGearDBNodeByItemId(int id) => TypedRow(id, _GearDBNode, "getGearDBNode");
    public GearAttributeNode? getGearAttributeDBNodeByItemId(int id) => TypedRow(id, _GearAttributeNode, "getGearAttributeDBNode");

    public FoeLevelAttributeDB? getFoeLevelAttributeDBNodeByItemId(int id) =>
        TypedRow(id, _FoeLevelAttributeDBNode, "getFoeLevleAttributeDBNode");

    /// <summary>All plots of one light of the exploration map.</summary>
    public List<SearchResultPlotNode> getSearchResultPlotNodeByLight(string lightId)
    {
        if (_SearchResultPlotLightNode.TryGetValue(lightId, out var known)) return known;
        var plots = ScriptRows.ReadAll<SearchResultPlotNode>("getSearchResultPlotNodeByLight", CommonTool.resetByFight, lightId);
        // A null answer is stored as an empty list, so a light without plots is asked for only
        // once. Callers receive the stored list itself, and changing it changes what later calls
        // return.
        return _SearchResultPlotLightNode[lightId] = plots ?? [];
    }

    public MonsterDB? getMonsterDBByID(int id)
    {
        // Only a successful read is stored, so an id without a record is read again on the next
        // call and gives null.
        if (!_MonsterDBMap.ContainsKey(id) && MonsterDB.Read(id) is { } record) _MonsterDBMap[id] = record;
        return _MonsterDBMap.GetValueOrDefault(id);
    }

    private static T? TextRow<T>(int id, Dictionary<int, T> cache, string function) where T : class, new() =>
        ScriptRows.Read(id, cache, function, CommonTool.resetByFight);

    private static T? TypedRow<T>(int id, Dictionary<int, T> cache, string function) where T : class, new() =>
        ScriptRows.Read(id, cache, function, CommonTool.SetPropertiesByConfig, "Id");
}
