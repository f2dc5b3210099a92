using System.Globalization;

namespace Lantern.Game.Items;

/// <summary>One unit of the army. Its values come from the server, or else from the table rows of its kind and level.</summary>
public abstract class BattleQueueBaseVO
{
    private static readonly (string Key, AttrType Type)[] AttrKeys =
    [
        ("maxHp", AttrType.ROLE_MAX_HP), ("AT", AttrType.ROLE_AT), ("DF", AttrType.ROLE_DF), ("Crit", AttrType.ROLE_CRI),
        ("CritDF", AttrType.ROLE_CRI_DF), ("AddCrit", AttrType.ROLE_ADD_CRI), ("AddAT", AttrType.ROLE_ADD_AT),
        ("AddDF", AttrType.ROLE_ADD_DF), ("Parry", AttrType.ROLE_PARRY), ("ParryDF", AttrType.ROLE_PARRY_DF),
        ("ParryPower", AttrType.ROLE_PARRYPOWER), ("AttackHealRate", AttrType.ROLE_ATT_HEAL), ("BreakHurtRate", AttrType.ROLE_BREAK_HURT),
        ("BreakDamageRate", AttrType.ROLE_BREAK_DAMAGE), ("ReturnDamageRate", AttrType.ROLE_RETURN_DAMAGE),
        ("DefenceDamageRate", AttrType.ROLE_DF_DAMAGE),
    ];

    public readonly Dictionary<AttrType, float> attrs = [];

    /// <summary>The kind: the id of its unit row.</summary>
    public int sID = -1;

    public int ID = -1;

    /// <summary>Its place in the line-up, from 1; 0 or less outside it.</summary>
    public int fightIdx = -1;

    /// <summary>The same in the copy that the formation screen edits.</summary>
    public int ephemeralFightIdx = -1;

    /// <summary>Its place in the party of the discovery, from 1, and the same in the copy that is edited.</summary>
    public int discoveryIdx = -1, ephemeralDiscoveryIdx = -1;

    /// <summary>The power that the server reports.</summary>
    public int Battle;

    /// <summary>The UUID of its goods in the bag; empty for the player's own figure.</summary>
    public string UUID = "";

    /// <summary>The skills that the server reports, at the unit's own rank.</summary>
    public List<int> skills = [];

    public bool isServerData;

    public MonsterDBNode? monsterDBNode;
    public RoleAttributesDBNode? attrNode;

    public int level { get; set; } = 1;
    public bool isHero => this is BattleQueueHeroVO;
    public bool IsOwnFigure => isServerData && UUID == "" && isHero;
    public int quality => monsterDBNode == null ? 0
        : PartnerBagVo.Instance.QualityOf(monsterDBNode, PartnerBagVo.Instance.PartnerList.GetValueOrDefault(UUID));
    public string Name => IsOwnFigure ? RoleManager.Instance.GetName() : monsterDBNode == null ? "" : this.GetText(monsterDBNode.nameID);

    public int power => isServerData
        ? Battle
        : (int)(2 * GetAttrValue(AttrType.ROLE_AT) + GetAttrValue(AttrType.ROLE_MAX_HP) / 10 + GetAttrValue(AttrType.ROLE_DF));

    public List<int> getRealSkills() => skills.Count > 0 ? skills : monsterDBNode?.getskillsUI() ?? [];

    /// <summary>Makes the place of the edit copy the unit's own, or throws it away.</summary>
    public void UpdatePos() => fightIdx = ephemeralFightIdx;

    public void UndoPos() => ephemeralFightIdx = fightIdx;

    public float GetAttrValue(AttrType type) =>
        isServerData ? attrs.GetValueOrDefault(type) : attrNode == null ? 0 : AttrColumns.Value(attrNode, type);

    public void InitCfg(int kind)
    {
        (sID, monsterDBNode) = (kind, ConfigManager.Instance.GetMonsterDBNode(kind));
        attrNode = GetAttrDBNode(level);
    }

    public RoleAttributesDBNode? GetAttrDBNode(int lv) => monsterDBNode == null
        ? null
        : ConfigManager.Instance.GetRoleAttributesDBNode(monsterDBNode.attrConfigID * 1000 + Math.Min(lv, BattleQueueVo.MAX_LEVEL));

    /// <summary>Reads a unit table of the server.</summary>
    public virtual void Resolving(Dictionary<object, object> table)
    {
        (ID, fightIdx, discoveryIdx, Battle) = (Int(table, "ID"), Int(table, "fightIdx"), Int(table, "discoveryIdx"), Int(table, "Battle"));
        (level, UUID, isServerData) = (Math.Max(Int(table, "levelObg"), 1), $"{table.GetValueOrDefault("UUID")}", true);
        if (table.TryGetValue("Skills", out var listed)) skills = getRoleSkills(Reply.TextOf(listed));
        ResolvingAttr(table);
        InitCfg(Int(table, "sID"));
    }

    /// <summary>The ids of a text such as "101|1,102|2", each once.</summary>
    public static List<int> getRoleSkills(string text) =>
        [.. text.Split(',').Select(piece => ColumnText.IntOrZero(piece.Split('|')[0])).Where(id => id > 0).Distinct()];

    private void ResolvingAttr(Dictionary<object, object> table)
    {
        foreach (var (key, type) in AttrKeys.Where(entry => table.ContainsKey(entry.Key)))
            attrs[type] = float.TryParse(Reply.TextOf(table[key]), CultureInfo.InvariantCulture, out var value) ? value : 0;
    }

    protected static int Int(Dictionary<object, object> table, string key) => Reply.IntOf(table.GetValueOrDefault(key));
}

/// <summary>The player's own figure, or a partner.</summary>
public class BattleQueueHeroVO : BattleQueueBaseVO;
