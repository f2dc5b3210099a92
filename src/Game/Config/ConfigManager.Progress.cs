/*
 * Looks up player levels, feature locks, tasks, activities and achievements. Most tables that are
 * read whole have a list getter that also serves as the loader: Filled receives it with the
 * dictionary, and the lookup by id or name follows. Tasks are kept in three dictionaries, one for
 * reads by id, one for the full table and one for a single main type, and the last two are filled
 * row by row through ReadOnce.
 */
namespace Lantern.Game.Config;

// Player levels, feature locks, tasks, activities and achievements.
public partial class ConfigManager
{
    public readonly Dictionary<int, PlayerPowerDBNode> m_powerDBNode = [];
    public readonly Dictionary<int, OpenFunctionDBNode> m_AllOpenFunctionDBNode = [];
    public readonly Dictionary<int, TaskDBNode> m_TaskDBNode = [];
    public readonly Dictionary<int, TaskDBNode> m_GetTaskDBNodeList = [];
    public readonly Dictionary<int, TaskDBNode> m_GetTaskDBNodeList4 = [];
    public readonly Dictionary<int, ActivityDBNode> m_ActivityDBNode = [];
    public readonly Dictionary<int, AchievementMainDBNode> m_AllAchievementMainDBNode = [];
    public readonly Dictionary<int, AchievementSubDBNode> m_AllAchievementSubDBNode = [];
    public readonly Dictionary<int, AchievementHonorDBNode> m_AllAchievementHonorDBNode = [];

    /// <summary>
    /// Copies the values into a new list on each call. It is also the loader for GetPlayerDBNode,
    /// which uses the dictionary that this fills and not the list.
    /// </summary>
    public List<PlayerPowerDBNode> GetAllPowerDBNode() => [.. WhileEmpty(m_powerDBNode, "getAllPowerNode").Values];

    public PlayerPowerDBNode? GetPlayerDBNode(int id) => Filled(m_powerDBNode, GetAllPowerDBNode).GetValueOrDefault(id);

    public List<OpenFunctionDBNode>? GetAllOpenFunctionDBNode() =>
        WholeList(m_AllOpenFunctionDBNode, "getAllOpenFunctionDB", "OpenFunctionDB");

    public OpenFunctionDBNode? GetOpenFuncitonByID(int id) =>
        Filled(m_AllOpenFunctionDBNode, GetAllOpenFunctionDBNode).GetValueOrDefault(id);

    /// <summary>
    /// Walks the rows for the first one with exactly this name, since the dictionary is keyed by
    /// id. An unknown name gives null without a log entry.
    /// </summary>
    public OpenFunctionDBNode? GetOpenFuncitonByName(string configName) =>
        Filled(m_AllOpenFunctionDBNode, GetAllOpenFunctionDBNode).Values.FirstOrDefault(row => row.name == configName);

    public TaskDBNode? GetTaskDBNode(int ID) => ScriptRows.Read(ID, m_TaskDBNode, "GetTaskDB", ByFight);

    public Dictionary<int, TaskDBNode> GetAllTaskDBNode()
    {
        // TryAdd keeps the first row of an id and ignores later ones with the same id, where an
        // indexer would replace it.
        ReadOnce<TaskDBNode>("GetAllTaskDBNode", "GetAllTaskDBNode", row => m_GetTaskDBNodeList.TryAdd(row.id, row));
        // This is the kept dictionary itself and not a copy, so a change made by a caller is seen
        // by all later callers.
        return m_GetTaskDBNodeList;
    }

    /// <summary>The tasks of the guild war.</summary>
    public Dictionary<int, TaskDBNode> GetAllTaskDBNode4()
    {
        // Calls the same script function as GetAllTaskDBNode but passes a different second name,
        // which keeps the two reads apart. Do not make the names equal, as each read has its own
        // dictionary to fill.
        ReadOnce<TaskDBNode>("GetAllTaskDBNode", "GetAllTaskDBNode4", row =>
        {
            // Keeps main type 4 alone. A task of main type 3 is skipped, so an id missing here may
            // still be in the full table.
            if (row.q_mainType == 4) m_GetTaskDBNodeList4.TryAdd(row.id, row);
        });
        return m_GetTaskDBNodeList4;
    }

    public ActivityDBNode? GetActivityDBNode(int ID) => ScriptRows.Read(ID, m_ActivityDBNode, "GetActivityDBNode", ByFight);

    public List<AchievementMainDBNode>? GetAllAchievementMainDBNode() =>
        WholeList(m_AllAchievementMainDBNode, "getAllAchievementMainDB", "achievementMainDB");

    public AchievementMainDBNode? GetAchievementMainDBNode(int id) =>
        Filled(m_AllAchievementMainDBNode, GetAllAchievementMainDBNode).GetValueOrDefault(id)
        ?? Missing<AchievementMainDBNode>(Log.Error, $"GetAchievementMainDBNode failed {id}");

    public List<AchievementSubDBNode>? GetAllAchievementSubDBNode() =>
        WholeList(m_AllAchievementSubDBNode, "getAllAchievementSubDB", "achievementSubDB");

    /// <summary>
    /// Gives null quietly for an unknown id, whereas the lookups of main achievements and honors
    /// report a miss as an error.
    /// </summary>
    public AchievementSubDBNode? GetAchievementSubDBNode(int id) =>
        Filled(m_AllAchievementSubDBNode, GetAllAchievementSubDBNode).GetValueOrDefault(id);

    public List<AchievementHonorDBNode>? GetAllAchievementHonorDBNode() =>
        WholeList(m_AllAchievementHonorDBNode, "getAllAchievementHonorDB", "achievementHonorDB");

    public AchievementHonorDBNode? GetAchievementHonorDBNode(int id) =>
        Filled(m_AllAchievementHonorDBNode, GetAllAchievementHonorDBNode).GetValueOrDefault(id)
        ?? Missing<AchievementHonorDBNode>(Log.Error, $"GetAchievementHonorDBNode failed {id}");
}
