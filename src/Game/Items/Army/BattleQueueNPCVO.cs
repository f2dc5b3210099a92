namespace Lantern.Game.Items;

/// <summary>A soldier, with its stars, experience and fates.</summary>
public class BattleQueueNPCVO : BattleQueueBaseVO
{
    private const int LastFateLevel = 23;

    public int star, xp, hope, justice, brave;

    /// <summary>The level of each fate, by its id.</summary>
    public Dictionary<int, int> step = [];

    /// <summary>The experience from this level to the next.</summary>
    public int ExpNeeded => level >= BattleQueueVo.MAX_LEVEL ? 0 : GetAttrDBNode(level + 1)?.Exp ?? 0;

    /// <summary>Books or fights have raised it above the level that it gets from the player's level.</summary>
    public bool IsTaught;

    /// <summary>Something has been spent on it.</summary>
    public bool IsTrained => IsTaught || star > 0 || xp > 0 || step.Count > 0;

    /// <summary>It has reached the highest level that its stars allow.</summary>
    public bool WaitsForStar => level >= GetNextLevelRoleStarDBNode()?.level;

    public bool CanRiseAStar => WaitsForStar && CommonTool.getSplitByItemInfoList(GetNextLevelRoleStarDBNode()!.needMeterial, "|", ",")
        .TrueForAll(cost => BagVo.Instance.GetGoodsNum(cost.id) >= cost.num);

    private static ConfigManager Config => ConfigManager.Instance;

    public float GetExpPercent() => ExpNeeded == 0 ? 1 : (float)xp / ExpNeeded;

    /// <summary>Sets what a fight has brought.</summary>
    public void SetExp(int exp, int reached) => (xp, level) = (exp, reached);

    public int GetFateLevel(int fateId) => step.GetValueOrDefault(fateId);

    public FateAttributeDBNode? GetFateAttributeDB(int fateId) => FateRow(fateId, GetFateLevel(fateId));

    public FateAttributeDBNode? GetNextLevelFateAttributeDB(int fateId) => 
        GetFateLevel(fateId) < Config.GetConfigureNode(LastFateLevel)?.fateMaxLevel ? FateRow(fateId, GetFateLevel(fateId) + 1) : null;

    public RoleStarDBNode? GetNextLevelRoleStarDBNode() => Config.GetRoleStarDBNode(sID * 100 + star + 1);

    public SoldierComposeDBNode? GetSoldierComposeDBNode() => Config.GetSoldierComposeDBNode(quality);

    public override void Resolving(Dictionary<object, object> table)
    {
        base.Resolving(table);
        (star, xp, IsTaught) = (Int(table, "star"), Int(table, "xp"), Int(table, "taught") > 0);
        (justice, hope, brave) = (Int(table, "justice"), Int(table, "hope"), Int(table, "brave"));
        step = BattleQueueVo.NumbersOf(table.GetValueOrDefault("step"));
    }

    private static FateAttributeDBNode? FateRow(int fateId, int fateLevel) =>
        Config.GetFateDBNode(fateId) is { } fate ? Config.GetFateAttributeDB(fate.attributeID * 100 + fateLevel) : null;
}
