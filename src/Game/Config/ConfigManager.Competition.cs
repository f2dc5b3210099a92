/*
 * Looks up guild, ranking, PvP rank and expedition rows, with a dictionary field for each kind. A
 * read by id hands that dictionary, a script function's name and a row reader, ByFight or
 * ByConfig, to ScriptRows.Read. Reads of a whole table go through WholeGrouped, WholeList or
 * WholeMap, depending on whether the caller gets groups, a list or a map.
 */
namespace Lantern.Game.Config;

// Guilds, leaderboards, the arena and the expedition.
public partial class ConfigManager
{
    public readonly Dictionary<int, GuildNodeDB> m_GuildDBNode = [];
    public readonly Dictionary<int, GuildPowerNodeDB> m_GUILDPowerNodeDB = [];
    public readonly Dictionary<int, GuildPositionCostDBNode> m_GuildPositionCostDBNode = [];
    public readonly Dictionary<int, List<GuildSacrificeNodeDB>> m_GUILDSacrificeNodeDBList = [];
    public readonly Dictionary<int, List<RankingDBNode>> m_RankingDBNode = [];
    public readonly Dictionary<int, PvPRankDBNode> m_PvpRankDBNode = [];
    public readonly Dictionary<int, List<ExpeditionPlayerDENode>> m_ExpeditionPlayerDENode = [];
    /// <summary>
    /// Used both by the read by id and by the read of the whole table, so its count alone does not
    /// tell whether the table is complete.
    /// </summary>
    public readonly Dictionary<int, ExpeditionRewardDBNode> m_ExpeditionRewardDBNode = [];

    public GuildNodeDB? GetGuildNode(int ID) => ScriptRows.Read(ID, m_GuildDBNode, "GetGuildDB", ByFight);

    public GuildPowerNodeDB? GetGuildPowerNode(int ID) => ScriptRows.Read(ID, m_GUILDPowerNodeDB, "getGuildPowerDBNode", ByFight);

    public GuildPositionCostDBNode? GetGuildPositionCostDBNode(int ID) =>
        ScriptRows.Read(ID, m_GuildPositionCostDBNode, "getGuildPositionCost", ByFight);

    public Dictionary<int, List<GuildSacrificeNodeDB>> GetAllGuildSacrificeNodeDB() =>
        WholeGrouped(m_GUILDSacrificeNodeDBList, "getAllGuildSacrificeNode", "getAllGuildSacrificeNode", row => row.id);

    /// <summary>
    /// Takes the first row of the group with this id. An unknown id gives null, but a group that
    /// exists must hold at least one row for the index 0.
    /// </summary>
    public GuildSacrificeNodeDB? GetGuildSacrificeNodeDB(int id) => GetAllGuildSacrificeNodeDB().GetValueOrDefault(id)?[0];

    /// <summary>
    /// The groups are keyed by maxType, so look up a type here and not a row id.
    /// </summary>
    public Dictionary<int, List<RankingDBNode>> GetAllRankingDBNode() =>
        WholeGrouped(m_RankingDBNode, "GetAllRankingDBNode", "RankingDBNode", row => row.maxType);

    public List<PvPRankDBNode>? GetAllPvpRankDBNode() => WholeList(m_PvpRankDBNode, "GetAllPvpRankDBNode", "PvpRankDBNode");

    public PvPRankDBNode? GetPvpRankDBNode(int ID) => ScriptRows.Read(ID, m_PvpRankDBNode, "GetPvpRankDBNode", ByConfig);

    /// <summary>
    /// The key is 0 for every row, so the whole table is one list under key 0.
    /// </summary>
    public Dictionary<int, List<ExpeditionPlayerDENode>> GetExpeditionPlaeyrDENode() =>
        WholeGrouped(m_ExpeditionPlayerDENode, "getExpeditionPlayerInfo", "ExpeditionPlayerDENode", _ => 0);

    public ExpeditionRewardDBNode? GetExpeditionRewardDBNode(int ID) =>
        ScriptRows.Read(ID, m_ExpeditionRewardDBNode, "GetExpeditionReward", ByConfig);

    public Dictionary<int, ExpeditionRewardDBNode> GetAllExpeditionRewardDBNode() =>
        WholeMap(m_ExpeditionRewardDBNode, "GetAllExpeditionReward", "ExpeditionRewardDBNode");
}
