/*
 * Looks up the rows behind the growth of player, partners and soldiers: races, ranks, levels,
 * attributes, stars, fates and card draws. Most are read singly by id through ScriptRows.Read,
 * with the reader that suits the table. Partner stars and partner attributes are loaded whole
 * instead, through a list getter that Filled receives as the loader, and are then searched in
 * their dictionaries.
 */
namespace Lantern.Game.Config;

// How the player, partners and soldiers grow.
public partial class ConfigManager
{
    public readonly Dictionary<int, CharacterRaceDBNode> m_AllCharacterRaceDBNode = [];
    public readonly Dictionary<int, SoulMasterRankDBNode> m_AllSoulMasterRankDBNode = [];
    public readonly Dictionary<int, SoulMasterLevelDBNode> m_AllSoulMasterLevelDBNode = [];
    public readonly Dictionary<int, SoulMasterAttrDBNode> m_AllSoulMasterAttrDBNode = [];
    public readonly Dictionary<int, PickCardDBNode> m_AllPickCardDBNode = [];
    public readonly Dictionary<int, PartnerLevelUpDBNode> m_AllPartnerLevelUpDBNode = [];
    public readonly Dictionary<int, UpStarPartnerDBNode> m_AllUpStarPartnerDBNode = [];
    public readonly Dictionary<int, PartnerAttrDBNode> m_AllPartnerAttrDBNode = [];
    public readonly Dictionary<int, RoleStarDBNode> m_RoleStarDBNode = [];
    public readonly Dictionary<int, FateDBNode> m_FateDBNode = [];
    public readonly Dictionary<int, FateAttributeDBNode> m_FateAttributeDBNode = [];
    public readonly Dictionary<int, SoldierComposeDBNode> m_SoldierComposeDBNode = [];

    public CharacterRaceDBNode? GetCharacterRaceDBNode(int ID) => GetConfigDBNode(ID, m_AllCharacterRaceDBNode, "GetCharacterRaceDBNode");

    public SoulMasterRankDBNode? GetSoulMasterRankDBNode(int ID) =>
        ScriptRows.Read(ID, m_AllSoulMasterRankDBNode, "GetSoulMasterRankDBNode", ByFight);

    /// <summary>
    /// The script function is called GetSoulMasterLevelDB, without the ending that the method has.
    /// These names are plain strings, so the compiler does not notice a wrong one.
    /// </summary>
    public SoulMasterLevelDBNode? GetSoulMasterLevelDBNode(int ID) =>
        ScriptRows.Read(ID, m_AllSoulMasterLevelDBNode, "GetSoulMasterLevelDB", ByFight);

    public SoulMasterAttrDBNode? GetSoulMasterAttrDBNode(int ID) =>
        ScriptRows.Read(ID, m_AllSoulMasterAttrDBNode, "GetSoulMasterAttrDBNode", ByFight);

    public PickCardDBNode? GetPickCardDBNode(int ID) => ScriptRows.Read(ID, m_AllPickCardDBNode, "GetPickCardDBNode", ByFight);

    public PartnerLevelUpDBNode? GetPartnerLevelUpDBNode(int ID) =>
        ScriptRows.Read(ID, m_AllPartnerLevelUpDBNode, "GetPartnerLevelUpDBNode", ByFight);

    /// <summary>
    /// Returns the list for callers and is the loader for GetUpStarPartnerDBNode. The result can be
    /// null, so check it before walking through it.
    /// </summary>
    public List<UpStarPartnerDBNode>? GetAllUpStarPartnerDBNode() =>
        WholeList(m_AllUpStarPartnerDBNode, "GetAllUpStarPartnerDBNode", "UpStarPartnerDBNode");

    /// <summary>
    /// An unknown id gives null without a log entry, unlike the partner attributes below, so
    /// callers may use it to test whether a further star exists.
    /// </summary>
    public UpStarPartnerDBNode? GetUpStarPartnerDBNode(int id) =>
        Filled(m_AllUpStarPartnerDBNode, GetAllUpStarPartnerDBNode).GetValueOrDefault(id);

    public List<PartnerAttrDBNode>? GetAllPartnerAttrDBNode() =>
        WholeList(m_AllPartnerAttrDBNode, "GetAllPartnerAttrDBNode", "PartnerAttrDBNode");

    /// <summary>
    /// Finds an attribute by its id, the key of the dictionary. A miss is logged as an error
    /// through Missing.
    /// </summary>
    public PartnerAttrDBNode? GetPartnerAttrDBNode(int id) =>
        Filled(m_AllPartnerAttrDBNode, GetAllPartnerAttrDBNode).GetValueOrDefault(id)
        ?? Missing<PartnerAttrDBNode>(Log.Error, $"GetPartnerAttrDBNode error {id}");

    /// <summary>
    /// Finds an attribute by its fieldName, which is not a key, so the rows are walked until the
    /// first match. The comparison is exact: upper and lower case count as different.
    /// </summary>
    public PartnerAttrDBNode? GetPartnerAttrDBNode(string fieldName) =>
        Filled(m_AllPartnerAttrDBNode, GetAllPartnerAttrDBNode).Values.FirstOrDefault(row => row.fieldName == fieldName)
        ?? Missing<PartnerAttrDBNode>(Log.Error, $"GetPartnerAttrDBNode error {fieldName}");

    public RoleStarDBNode? GetRoleStarDBNode(int ID) => ScriptRows.Read(ID, m_RoleStarDBNode, "getRoleStarDBNode", ByConfig);

    public FateDBNode? GetFateDBNode(int ID) => ScriptRows.Read(ID, m_FateDBNode, "GetFateDBNode", ByFight);

    /// <summary>
    /// Reads with ByConfig, while the fates themselves are read with ByFight. The two lines look
    /// alike, but their readers cannot be swapped without regard to where the table comes from.
    /// </summary>
    public FateAttributeDBNode? GetFateAttributeDB(int ID) => ScriptRows.Read(ID, m_FateAttributeDBNode, "GetFateAttributeDB", ByConfig);

    public SoldierComposeDBNode? GetSoldierComposeDBNode(int ID) =>
        ScriptRows.Read(ID, m_SoldierComposeDBNode, "GetSoldierComposeDBNode", ByConfig);
}
