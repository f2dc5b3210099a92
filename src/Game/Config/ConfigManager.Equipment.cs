/*
 * Looks up equipment, its strengthening, forging and random attributes, soul weapons and spirits.
 * Rows are reached in three ways: one at a time through GetConfigDBNode or ScriptRows.Read, from
 * the typed Tables, or by loading a whole table and searching it. For the soul weapon tables that
 * are read whole, the list getter doubles as the loader: Filled receives it together with the
 * dictionary, and the lookup by id then runs on that dictionary. Which way a table uses decides
 * whether a missing row is reported here through Missing.
 */
namespace Lantern.Game.Config;

// Equipment, presets, soul weapons and spirits.
public partial class ConfigManager
{
    public readonly Dictionary<int, EquipDBNode> _allEquipDBNodes = [];
    public readonly Dictionary<int, EquipStrengthDBNode> _allEquipStrengthDBNodes = [];
    public readonly Dictionary<int, EquipStrengthConfigDBNode> _allEquipStrengthConfigDBNodes = [];
    public readonly Dictionary<int, EquipForgingDBNode> _allEquipForgingDBNodes = [];
    public readonly Dictionary<int, EquipForgingAttributeDBNode> _allEquipForgingAttributeDBNodes = [];
    public readonly Dictionary<int, EquipPlusDBNode> _allEquipPlusDBNodes = [];
    public readonly Dictionary<int, EquipRandDBNode> _allEquipRandDBNodes = [];
    public readonly Dictionary<int, AddBuildConfigCostDBNode> _allAddBuildConfigCostDB = [];
    public readonly Dictionary<int, WeaponSoulBaseDBNode> m_AllWeaponSoulBaseDBNode = [];
    public readonly Dictionary<int, WeaponSoulStarDBNode> m_AllWeaponSoulStarDBNode = [];
    public readonly Dictionary<int, WeaponSoulStampDBNode> m_WeaponSoulStampDBNode = [];
    public readonly Dictionary<int, WeaponSoulUpStarCostDBNode> m_WeaponSoulUpStarCostDBNode = [];
    public readonly Dictionary<int, SpiritDBNode> m_SpiritDBNode = [];
    /// <summary>
    /// Holds all spirits in one list under key 0, apart from m_SpiritDBNode, which is keyed by
    /// spirit id. Filling one does not fill the other.
    /// </summary>
    public readonly Dictionary<int, List<SpiritDBNode>> m_SpiritDENode = [];

    public EquipDBNode? GetEquipDBNode(int ID) => GetConfigDBNode(ID, _allEquipDBNodes, "GetEquipDBNode");

    /// <summary>The pieces of the suit that a piece belongs to.</summary>
    public List<EquipDBNode>? getSuitEquipInfo(int id) => GetAllDBNode<EquipDBNode>("getSuitEquipInfo", id);

    /// <summary>
    /// The ID is made of digits set side by side: position, strength level, then quality. The
    /// overload with three arguments builds it, so position 2, level 15 and quality 3 become the
    /// text "2153" and then the id 2153. The parts are not padded with zeros, and the order must
    /// match the ids in the table.
    /// </summary>
    public EquipStrengthDBNode? GetEquipStrengthDBNode(int ID) => GetConfigDBNode(ID, _allEquipStrengthDBNodes, "GetEquipStrengthDBNode");

    /// <summary>What a lamp of the mirror adds to a piece of that quality.</summary>
    public EquipStrengthDBNode? GetEquipStrengthDBNode(int equipPos, int strengthLevel, int quality) =>
        GetEquipStrengthDBNode(int.Parse($"{equipPos}{strengthLevel}{quality}", System.Globalization.CultureInfo.InvariantCulture));

    /// <summary>A star of a lamp; the key is the lamp's number and the level that it opens.</summary>
    public EquipPromoteDBNode? GetEquipPromoteDBNode(int ID) => Tables.Row<EquipPromoteDBNode>(ID);

    public EquipStrengthConfigDBNode? GetEquipStrengthConfigDBNode(int ID) =>
        GetConfigDBNode(ID, _allEquipStrengthConfigDBNodes, "GetEquipStrengthConfigDBNode");

    public EquipForgingDBNode? GetEquipForgingDBNode(int ID) => GetConfigDBNode(ID, _allEquipForgingDBNodes, "GetEquipForgingDBNode");

    public EquipForgingAttributeDBNode? GetEquipForgingAttributeDBNode(int ID) =>
        GetConfigDBNode(ID, _allEquipForgingAttributeDBNodes, "GetEquipForgingAttributeDBNode");

    public EquipPlusDBNode? GetEquipPlusDBNode(int ID) => GetConfigDBNode(ID, _allEquipPlusDBNodes, "GetEquipPlusDBNode");

    /// <summary>
    /// No id is built from place type and quality, so the whole table is loaded and the first row
    /// that matches both is taken. The warning for a miss names the quality and leaves out the
    /// place type.
    /// </summary>
    public EquipRandDBNode? GetEquipRandDBNode(int placeType, int qualityId) =>
        WholeMap(_allEquipRandDBNodes, "GetAllEquipRandDBNode", "EquipRandDBNode", markFirst: true).Values
            .FirstOrDefault(row => row.PlaceType == placeType && row.Quality == qualityId)
        ?? Missing<EquipRandDBNode>(Log.Warning, $"GetEquipRandDBNode error {qualityId}");

    public AddBuildConfigCostDBNode? GetAddBuildConfigCostDBNode(int ID) =>
        GetConfigDBNode(ID, _allAddBuildConfigCostDB, "GetAddBuildConfigCostDBNode");

    /// <summary>
    /// Also serves as the loader for GetWeaponSoulBaseDBNode, so it must go on filling
    /// m_AllWeaponSoulBaseDBNode and not just return a list.
    /// </summary>
    public List<WeaponSoulBaseDBNode>? GetAllWeaponSoulBaseDBNode() =>
        WholeList(m_AllWeaponSoulBaseDBNode, "getAllWeaponSoulBaseDBNode", "WeaponSoulBaseDB");

    /// <summary>
    /// The list getter is passed as a method and not called here, which leaves the call to Filled.
    /// The row is then taken from the dictionary by id, and a miss goes to Missing with the error
    /// log.
    /// </summary>
    public WeaponSoulBaseDBNode? GetWeaponSoulBaseDBNode(int id) =>
        Filled(m_AllWeaponSoulBaseDBNode, GetAllWeaponSoulBaseDBNode).GetValueOrDefault(id)
        ?? Missing<WeaponSoulBaseDBNode>(Log.Error, $"GetWeaponSoulBaseDBNode failed {id}");

    public List<WeaponSoulStarDBNode>? GetAllWeaponSoulStarDBNode() =>
        WholeList(m_AllWeaponSoulStarDBNode, "getAllWeaponSoulStarDBNode", "WeaponSoulStarDB");

    /// <summary>
    /// Works like the lookup of the base rows, with its own dictionary and loader. The two must be
    /// changed as a pair, since a loader that fills another dictionary would leave this lookup
    /// without rows.
    /// </summary>
    public WeaponSoulStarDBNode? GetWeaponSoulStarDBNode(int id) =>
        Filled(m_AllWeaponSoulStarDBNode, GetAllWeaponSoulStarDBNode).GetValueOrDefault(id)
        ?? Missing<WeaponSoulStarDBNode>(Log.Error, $"GetWeaponSoulStarDBNode failed {id}");

    public WeaponSoulStampDBNode? GetWeaponSoulStampDBNode(int ID) =>
        ScriptRows.Read(ID, m_WeaponSoulStampDBNode, "getWeaponSoulStampDBNode", ByConfig);

    public WeaponSoulUpStarCostDBNode? GetWeaponSoulUpStarCostDBNode(int ID) =>
        ScriptRows.Read(ID, m_WeaponSoulUpStarCostDBNode, "getWeaponSoulUpStarCostDBNode", ByConfig);

    /// <summary>
    /// Reads one spirit by id into m_SpiritDBNode, without going through the list of all spirits.
    /// </summary>
    public SpiritDBNode? GetSpiritNodeByID(int ID) => ScriptRows.Read(ID, m_SpiritDBNode, "getSpiritDBNode", ByConfig);

    public Dictionary<int, List<SpiritDBNode>> GetSpiritInfoDENodeAll() =>
        WholeGrouped(m_SpiritDENode, "getSpiritInfoAll", "getSpiritInfoAll", _ => 0);
}
