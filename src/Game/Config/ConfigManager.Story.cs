/*
 * Looks up the rows for guides, dialogues, stories, guide videos, diary pages, bubbles and sounds.
 * Whole tables come through WhileEmpty, WholeMap, WholeGrouped or ReadOnce, and single rows
 * through ScriptRows.Read. Battle stories and diary pages have a second layer: the full table is
 * loaded first, and lists for a level are then picked out of it and kept in dictionaries of their
 * own. A change to a full table therefore has to reckon with level lists that were built earlier.
 */
namespace Lantern.Game.Config;

// The tutorial, stories, conversations and bubbles.
public partial class ConfigManager
{
    public readonly Dictionary<int, SystemGuideDBNode> m_SystemGuideDBNode = [];
    public readonly Dictionary<int, GuideDBNode> m_GuideDBNode = [];
    public readonly Dictionary<int, FunctionOpenDBNode> m_functionOpenDBNode = [];
    public readonly Dictionary<int, DialogueDBNode> m_DialogueDBNode = [];
    public readonly Dictionary<int, StoryDBNode> m_StoryDBNode = [];
    /// <summary>
    /// One list under key 0, which is what getGuideVideoByInfo searches. m_GuideVideoDBNode next to
    /// it is keyed by row id and filled by single reads.
    /// </summary>
    public readonly Dictionary<int, List<GuideVideoDBNode>> m_AllGuideVideoDBNode = [];
    public readonly Dictionary<int, GuideVideoDBNode> m_GuideVideoDBNode = [];
    public readonly Dictionary<int, BattleStoryDBNode> m_AllBattleStoryDBNode = [];
    public readonly Dictionary<int, List<BattleStoryDBNode>> m_AllBattleStoryDBNodeById = [];
    public readonly Dictionary<int, DiaryDBNode> m_AllDiaryDBNode = [];
    /// <summary>
    /// Keyed by level and holding the rows whose startID is that level. GetDiaryDBNodeById uses it
    /// for type 0; any other type, not just 1, goes to the dictionary for endID.
    /// </summary>
    public readonly Dictionary<int, List<DiaryDBNode>> m_AllDiaryDBNodeByLevelStart = [];
    public readonly Dictionary<int, List<DiaryDBNode>> m_AllDiaryDBNodeByLevelEnd = [];
    public readonly Dictionary<int, SmartDialogueDBNode> m_SmartDialogueDBNode = [];
    public readonly Dictionary<int, BubbleDBNode> m_bubbleDBNode = [];
    public readonly Dictionary<int, SoundDBNode> m_SoundDBNode = [];

    public Dictionary<int, SystemGuideDBNode> GetAllSystemGuideDBNode() => WhileEmpty(m_SystemGuideDBNode, "getAllSystemGuideDBNode");

    public Dictionary<int, GuideDBNode> GetAllGuideDBNode() => WhileEmpty(m_GuideDBNode, "getAllGuideDBNode");

    public Dictionary<int, FunctionOpenDBNode> GetAllFunctionOpenDBNode() => WhileEmpty(m_functionOpenDBNode, "getAllFunctionOpenDBNode");

    public Dictionary<int, DialogueDBNode> GetAllDialogueDBNode() => WhileEmpty(m_DialogueDBNode, "getAllDialogueDBNode");

    /// <summary>
    /// Makes a new list from the values on each call, while the getters above return their
    /// dictionaries themselves.
    /// </summary>
    public List<StoryDBNode> GetAllStoryDBNode() => [.. WhileEmpty(m_StoryDBNode, "getAllStoryDBNode").Values];

    public Dictionary<int, List<GuideVideoDBNode>> getAllGuideVideoDBNode() =>
        WholeGrouped(m_AllGuideVideoDBNode, "getAllGuideVideoDBNode", "getAllGuideVideoDBNode", _ => 0);

    public GuideVideoDBNode? getGuideVideoDBNode(int ID) => ScriptRows.Read(ID, m_GuideVideoDBNode, "getGuideVideoDBNode", ByConfig);

    /// <summary>
    /// Matches the info column and not the row id, so it goes over the whole list with a test
    /// handed to LastOf.
    /// </summary>
    public GuideVideoDBNode? getGuideVideoByInfo(int ID) => LastOf(getAllGuideVideoDBNode(), row => row.info == ID);

    public Dictionary<int, BattleStoryDBNode> getAllBattleStoryDBNode()
    {
        ReadOnce<BattleStoryDBNode>("getAllBattleStoryDBNode", "getAllBattleStoryDBNode", row =>
        {
            // Runs before the row is stored, so that whoever takes a row from the dictionary gets
            // it resolved. getAllBattleStoryDBNodeById relies on this order when it reads
            // levelIds.
            row.Resolve();
            // The indexer lets a later row replace an earlier one with the same id.
            m_AllBattleStoryDBNode[row.id] = row;
        });
        return m_AllBattleStoryDBNode;
    }

    /// <summary>
    /// Picks the stories of a level on the first request and keeps the list for the next. A story
    /// whose levelIds hold 3 and 4 is in the lists of both levels, and a level without stories gets
    /// an empty list, not null.
    /// </summary>
    public List<BattleStoryDBNode> getAllBattleStoryDBNodeById(int levelId) =>
        GetOrAdd(m_AllBattleStoryDBNodeById, levelId,
            () => [.. getAllBattleStoryDBNode().Values.Where(row => row.levelIds.Contains(levelId))]);

    public Dictionary<int, DiaryDBNode> getAllDiaryDBNode() => WholeMap(m_AllDiaryDBNode, "getAllDiaryDBNode", "getAllDiaryDBNode");

    /// <summary>The pages shown before a level (type 0) or after it (type 1).</summary>
    public List<DiaryDBNode> GetDiaryDBNodeById(int level, int type) => type == 0
        ? GetOrAdd(m_AllDiaryDBNodeByLevelStart, level, () => [.. getAllDiaryDBNode().Values.Where(row => row.startID == level)])
        : GetOrAdd(m_AllDiaryDBNodeByLevelEnd, level, () => [.. getAllDiaryDBNode().Values.Where(row => row.endID == level)]);

    /// <summary>
    /// The key column of this table is spelled "Id" with a capital, so it is named explicitly.
    /// </summary>
    public SmartDialogueDBNode? GetSmartDialogueDBNodeByID(int ID) =>
        ScriptRows.Read(ID, m_SmartDialogueDBNode, "getSmartDialogueDBNode", ByConfig, keyColumn: "Id");

    public BubbleDBNode? GetBubbleDBNode(int ID) => ScriptRows.Read(ID, m_bubbleDBNode, "getBubbleDBNode", ByFight);

    public SoundDBNode? GetSoundDBNode(int ID) => ScriptRows.Read(ID, m_SoundDBNode, "GetSoundDBNode", ByFight);
}
