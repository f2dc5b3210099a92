/*
 * Looks up chapters, levels, the trial's chapters and levels, fixed lineups, victory conditions
 * and evaluations. Ordinary levels are read one at a time, whereas chapters and the trial are
 * loaded whole and then searched by id. How a miss is treated differs: some lookups just give
 * null, trial levels log an error, and trial chapters log it once for each id.
 */
namespace Lantern.Game.Config;

// Chapters, levels, the trial and the feats of a battle.
public partial class ConfigManager
{
    public readonly Dictionary<int, LevelDBNode> m_LevelDBNode = [];
    public readonly Dictionary<int, ChapterDBNode> m_ChapterDBNode = [];
    public readonly Dictionary<int, TrialChapterDBNode> m_AllTrialChapterDBNode = [];
    public readonly Dictionary<int, TrialLevelDBNode> m_AllTrialLevelDBNode = [];
    public readonly Dictionary<int, SpecificLineupsDBNode> m_AllSpecificLineupsDBNode = [];
    public readonly Dictionary<int, VictoryDBNode> m_VictoryDBNode = [];
    public readonly Dictionary<int, VictoryRewardDBNode> m_VictoryRewardDBNode = [];
    public readonly Dictionary<int, EvaluateDBNote> m_EvaluateDBNote = [];

    // A battle asks for its chapter in every frame, so an unknown one is logged once.
    private readonly HashSet<int> _missedTrialChapters = [];

    public LevelDBNode? getLevelByDBNode(int ID) => ScriptRows.Read(ID, m_LevelDBNode, "getLevelDBNode", ByFight);

    /// <summary>
    /// Builds a new list sorted by id on each call, so a caller may change the list without
    /// touching the dictionary. Null from WholeList becomes an empty list.
    /// </summary>
    public List<ChapterDBNode> GetAllChapterDBNode() =>
        [.. (WholeList(m_ChapterDBNode, "getAllChapterDBNode", "ChapterDBNode") ?? []).OrderBy(row => row.id)];

    /// <summary>
    /// Tries the dictionary first, so a known chapter is returned without going near the loader,
    /// which would sort a new list. A miss goes through Filled and is looked up again.
    /// </summary>
    public ChapterDBNode? GetChapterDBNode(int id) =>
        m_ChapterDBNode.GetValueOrDefault(id) ?? Filled(m_ChapterDBNode, GetAllChapterDBNode).GetValueOrDefault(id);

    /// <summary>
    /// Counts the dictionary and not a list, so rows with the same id count as one.
    /// </summary>
    public int GetAllChapterCount() => Filled(m_ChapterDBNode, GetAllChapterDBNode).Count;

    public List<TrialChapterDBNode>? GetAllTrialChapterDBNode() =>
        WholeList(m_AllTrialChapterDBNode, "getAllTrialChapterDBNode", "TrialChapterDB");

    /// <summary>
    /// Add returns true just the first time an id is put in the set. The first miss of chapter 7
    /// calls Missing; the second finds 7 in the set and gives null quietly. The set is asked after
    /// the lookup, so a chapter that turns up later is still found.
    /// </summary>
    public TrialChapterDBNode? GetTrialChapterDBNode(int id) =>
        Filled(m_AllTrialChapterDBNode, GetAllTrialChapterDBNode).GetValueOrDefault(id)
        ?? (_missedTrialChapters.Add(id) ? Missing<TrialChapterDBNode>(Log.Error, $"Not Find TrialChapterDBNode failed {id}") : null);

    public List<TrialLevelDBNode>? GetAllTrialLevelByDBNode() =>
        WholeList(m_AllTrialLevelDBNode, "GetAllTrialLevelDBNode", "TrialLevelDB");

    /// <summary>
    /// Unlike the trial chapters, this goes to Missing on each miss, so avoid calling it in every
    /// frame with an id that may not exist.
    /// </summary>
    public TrialLevelDBNode? GetTrialLevelByDBNode(int id) =>
        Filled(m_AllTrialLevelDBNode, GetAllTrialLevelByDBNode).GetValueOrDefault(id)
        ?? Missing<TrialLevelDBNode>(Log.Error, $"Not Find TrialLevelDBNode failed {id}");

    public Dictionary<int, SpecificLineupsDBNode> getAllSpecificLineupsDBNode() =>
        WholeMap(m_AllSpecificLineupsDBNode, "getAllSpecificLineupsDBNode", "getAllSpecificLineupsDBNode");

    /// <summary>
    /// Shares its dictionary with getAllSpecificLineupsDBNode, but reads a single row through
    /// another script function.
    /// </summary>
    public SpecificLineupsDBNode? GetSpecificLineupsDBNode(int ID) =>
        ScriptRows.Read(ID, m_AllSpecificLineupsDBNode, "GetSpecificLineupsDBNode", ByFight);

    public Dictionary<int, VictoryDBNode> getAllGetViceoryDBNode() =>
        WholeMap(m_VictoryDBNode, "getAllVictoryDENodeInfo", "getAllVictoryDENodeInfo");

    public VictoryDBNode? getGetViceoryDBNode(int id) => getAllGetViceoryDBNode().GetValueOrDefault(id);

    public Dictionary<int, VictoryRewardDBNode> getAllVictoryRewardDB() =>
        WholeMap(m_VictoryRewardDBNode, "getAllVictoryRewardDB", "getAllVictoryRewardDB");

    public EvaluateDBNote? getEvaluateDBNoteById(int ID) => ScriptRows.Read(ID, m_EvaluateDBNote, "getEvaluateDBNode", ByConfig);
}
