/*
 * Looks up the rows for idle rewards, hang-up maps, explorable items, extra buffs, event scripts
 * and artifacts. Most lookups by id first ask for the whole table through WholeMap or WholeGrouped
 * and then search the dictionary that comes back. Area rewards and event scripts can instead be
 * read one row at a time.
 */
namespace Lantern.Game.Config;

// Idle rewards, discoveries and artifacts.
public partial class ConfigManager
{
    public readonly Dictionary<int, AdventureRewardAreaDBNode> _allAFKRewardAreaDBNode = [];
    public readonly Dictionary<int, AdventureRewardChapterDBNode> _allAdventureRewardChapterDBNode = [];
    public readonly Dictionary<int, MapDBNode> m_AllHangUpMapItemDB = [];
    public readonly Dictionary<int, ExploretItemDBNode> m_AllExploretItemDB = [];
    public readonly Dictionary<int, ExtraBuffDBNode> m_ExtraBuffDBNodeItemDB = [];
    public readonly Dictionary<int, EventScriptDBNode> m_EventScriptDBNodeInfo = [];
    /// <summary>
    /// Holds the artifacts as one list under key 0, because the key selector ignores the row. An
    /// artifact's id is no key here.
    /// </summary>
    public readonly Dictionary<int, List<ArtifactDBNode>> m_AllArtifactDBNode = [];

    public AdventureRewardAreaDBNode? GetAdventureRewardAreaDBNode(int ID) =>
        GetConfigDBNode(ID, _allAFKRewardAreaDBNode, "GetAdventureRewardAreaDBNode");

    public Dictionary<int, AdventureRewardChapterDBNode> GetAllAdventureRewardChapterDBNode() =>
        WholeMap(_allAdventureRewardChapterDBNode, "GetAllAdventureRewardChapterDBNode", "AdventureRewardChapterDBNode", markFirst: true);

    /// <summary>
    /// Searches the whole chapter table. An id that is not in it goes to Missing with the warning
    /// log and a message that carries the id.
    /// </summary>
    public AdventureRewardChapterDBNode? GetAdventureRewardChapterDBNode(int ID) =>
        GetAllAdventureRewardChapterDBNode().GetValueOrDefault(ID)
        ?? Missing<AdventureRewardChapterDBNode>(Log.Warning, $"GetAdventureRewardChapterDBNode error {ID}");

    public Dictionary<int, MapDBNode> getAllHangUpMapItem() =>
        WholeMap(m_AllHangUpMapItemDB, "getAllHangUpMapDBNode", "getAllHangUpMapDBNode");

    public MapDBNode? getHangUpMapById(int id) => getAllHangUpMapItem().GetValueOrDefault(id);

    public Dictionary<int, ExploretItemDBNode> getAllExploretItem() =>
        WholeMap(m_AllExploretItemDB, "getAllExploretItemDBNode", "getAllExploretItemDBNode");

    public ExploretItemDBNode? getExploretItemById(int id) => getAllExploretItem().GetValueOrDefault(id);

    /// <summary>
    /// ItemID is not the key, so this walks all the rows. If two rows carry the same ItemID, the
    /// one met last wins.
    /// </summary>
    public ExploretItemDBNode? getExploretItemByItemId(int id) => getAllExploretItem().Values.LastOrDefault(row => row.ItemID == id);

    public Dictionary<int, ExtraBuffDBNode> getAllExtraBuffDBItem() =>
        WholeMap(m_ExtraBuffDBNodeItemDB, "getAllHangUpExtraBuffDBNode", "getAllHangUpExtraBuffDBNode");

    public ExtraBuffDBNode? getAllExtraBuffDBItemById(int id) => getAllExtraBuffDBItem().GetValueOrDefault(id);

    public Dictionary<int, EventScriptDBNode> getAllEventScriptDBNode() =>
        WholeMap(m_EventScriptDBNodeInfo, "getAllEventScriptDBNode", "getAllEventScriptDBNode");

    /// <summary>
    /// The argument is the row's own id, in spite of the method's name. It shares its dictionary
    /// with getAllEventScriptDBNode but calls another script function, which answers for a single
    /// id.
    /// </summary>
    public EventScriptDBNode? getEventScriptDBNodeByItem(int ID) =>
        ScriptRows.Read(ID, m_EventScriptDBNodeInfo, "getEventScriptDBNode", ByConfig);

    public Dictionary<int, List<ArtifactDBNode>> getAllArtifactDBNode() =>
        WholeGrouped(m_AllArtifactDBNode, "getAllArtifactDBNode", "getAllArtifactDBNode", _ => 0);

    /// <summary>
    /// The groups have no key but 0, so the id has to be matched row by row with a test handed to
    /// LastOf.
    /// </summary>
    public ArtifactDBNode? GetArtifactDBNodeById(int ID) => LastOf(getAllArtifactDBNode(), row => row.id == ID);

    /// <summary>
    /// Same search as by id, but on the EquipmentId column, so pass the id of a piece of equipment
    /// and not that of an artifact.
    /// </summary>
    public ArtifactDBNode? GetArtifactDBNodeByEquipmentId(int ID) => LastOf(getAllArtifactDBNode(), row => row.EquipmentId == ID);
}
