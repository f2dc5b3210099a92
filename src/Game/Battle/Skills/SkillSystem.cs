/*
 * Loads configuration rows from the script on first request and keeps them by id, so later lookups
 * of the same id return the same object. Most lookups go through Fetch, which asks a named script
 * function and parses the text it gets back; GetAllMonsterDBNode instead reads the whole skill
 * table at once and also groups it by type. Query objects live in a separate map under KeyOf,
 * marked to last for one fight, and take their row from the skill cache.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>The run's cache of skill, buff and effect rows, and the registry of skill query objects.</summary>
public class SkillSystem : Component
{
    private static SkillSystem? _instance;

    private readonly OrderedDictionary<int, SkillDBNode> _SkillCfgMap = [];
    private readonly Dictionary<int, List<SkillDBNode>> _SkillCfgSkillTypeMap = [];
    private readonly Dictionary<int, BuffDBNode> _SkillBuffCfgMap = [];
    private readonly Dictionary<int, EffectDBNode> _buffBaseAttVoMap = [];
    private readonly Dictionary<int, SkillViewDBNode> _skillViewDBMap = [];
    [Lasts(One.Fight)] private readonly Dictionary<string, SkillSOB> _SkillSOBMap = [];

    /// <summary>
    /// True once the whole skill table is in both skill maps; until then the type map is empty, and
    /// _SkillCfgMap holds just the rows asked for singly.
    /// </summary>
    public bool isAllSkill { get; private set; }

    /// <summary>The instance on the application root, or one made by an earlier caller.</summary>
    public static SkillSystem getInstance => _instance ??= new SkillSystem();

    /// <summary>The key of a query object, which is also the name of the event that announces the chosen skill.</summary>
    public static string KeyOf(long uid, int skillID) => $"{uid}_{skillID}";

    protected override void OnMade() => _instance ??= Lifetimes.Follow(this);

    public SkillDBNode? getSkillDBNodeBySkillId(int skillId)
    {
        var row = Fetch(_SkillCfgMap, "getActiveFightSkillInfo", skillId);
        if (row == null) MyDebug.Log("传入的ID不在战斗技能配置表内" + skillId);
        // Set after parsing, so the row carries the requested id even when the script's answer
        // held no text.
        row?.Id = skillId;
        return row;
    }

    public BuffDBNode? getBuffDBNodeByID(int buffCfgID)
    {
        var row = Fetch(_SkillBuffCfgMap, "getBufferDBNode", buffCfgID);
        row?.Id = buffCfgID;
        return row;
    }

    public SkillViewDBNode? getSkillViewDBNodeByID(int skillViewID)
    {
        if (!_skillViewDBMap.ContainsKey(skillViewID) && ScriptSystem.GetInstance().Call("getBuffEffectInfo", skillViewID) == null)
            return null;
        var row = Fetch(_skillViewDBMap, "getSkillViewDBNode", skillViewID);
        row?.Id = skillViewID;
        return row;
    }

    public EffectDBNode? getEffectDBNodeByID(int effectID)
    {
        if (_buffBaseAttVoMap.TryGetValue(effectID, out var row)) return row;
        // Stricter than Fetch: without a non-empty text nothing is cached, and the next call asks
        // the script again.
        if (ScriptSystem.GetInstance().Call("getBuffEffectInfo", effectID) is not [string { Length: > 0 } text, ..]) return null;
        row = new EffectDBNode();
        CommonTool.resetByFight(text, row);
        row.Id = effectID;
        return _buffBaseAttVoMap[effectID] = row;
    }

    /// <summary>Every row of the skill table.</summary>
    public List<SkillDBNode>? GetAllMonsterDBNode()
    {
        // A new list each time, so a caller may reorder it, but the rows in it are the cached
        // objects.
        if (isAllSkill) return [.. _SkillCfgMap.Values];
        if (ScriptSystem.GetInstance().Call("getAllActiveFightSkillDB") is not [string table, ..]) return null;
        List<SkillDBNode> rows = [];
        foreach (var text in table.Split("@@@", StringSplitOptions.RemoveEmptyEntries))
        {
            var row = new SkillDBNode();
            CommonTool.SetPropertiesByConfig(text, row);
            rows.Add(row);
            // The key comes from the row's own text here. A row fetched singly before is replaced,
            // and whoever still holds the earlier object no longer shares the cached one.
            _SkillCfgMap[row.Id] = row;
            _SkillCfgSkillTypeMap.TryAdd(row.SkillType, []);
            _SkillCfgSkillTypeMap[row.SkillType].Add(row);
        }
        // Left false when the script gives no table, so that the next call tries again.
        isAllSkill = true;
        return rows;
    }

    /// <summary>
    /// Hands out the cached list itself, sorted in place by ascending id; only a type without rows
    /// gets a fresh empty list.
    /// </summary>
    public List<SkillDBNode> GetSkillDBNodeByType(SkillType type)
    {
        if (!isAllSkill) GetAllMonsterDBNode();
        if (!_SkillCfgSkillTypeMap.TryGetValue((int)type, out var rows)) return [];
        rows.Sort((a, b) => a.Id - b.Id);
        return rows;
    }

    /// <summary>
    /// Keeps the order of the ids and one entry for each, null where no row was found, so positions
    /// still match the input.
    /// </summary>
    public List<SkillDBNode?> GetSkillDBNodes(IEnumerable<int> ids) => [.. ids.Select(getSkillDBNodeBySkillId)];

    /// <summary>
    /// An existing query object is kept together with its state, because TryAdd does not overwrite.
    /// </summary>
    public void addSkillSOB(long uid, int skillID) =>
        _SkillSOBMap.TryAdd(KeyOf(uid, skillID), new SkillSOB(getSkillDBNodeBySkillId(skillID)));

    /// <summary>
    /// Makes the query object on first use, so addSkillSOB need not come first. Without a row it
    /// returns null and stores nothing.
    /// </summary>
    public SkillSOB? getSkillSOBByID(long uid, int skillID)
    {
        var key = KeyOf(uid, skillID);
        if (_SkillSOBMap.TryGetValue(key, out var query)) return query;
        return getSkillDBNodeBySkillId(skillID) is { } row ? _SkillSOBMap[key] = new SkillSOB(row) : null;
    }

    public void removeSkillSOB(long uid, int skillID) => _SkillSOBMap.Remove(KeyOf(uid, skillID));

    /// <summary>An id that the script does not know still gets a row, with default values.</summary>
    private static T? Fetch<T>(IDictionary<int, T> cache, string function, int id) where T : class, new()
    {
        if (cache.TryGetValue(id, out var row)) return row;
        // A null answer is not cached, so the id is asked for again next time; any other answer
        // caches a row, parsed if it starts with a string.
        if (ScriptSystem.GetInstance().Call(function, id) is not { } answer) return null;
        cache[id] = row = new T();
        if (answer is [string text, ..]) CommonTool.SetPropertiesByConfig(text, row);
        return row;
    }
}

/// <summary>The groups in which the skill screens list skills.</summary>
public enum SkillType { Initiative = 1, Passivity, Fate, Space }
