namespace Lantern.Game.Battle.Skills;

public enum DamageFrom { Direct = 1, Buff, SkillTree }

/// <summary>A line of the battle's damage statistics.</summary>
public class DamageStaticticsItem
{
    public string skillID = "-1";

    /// <summary>How many uses the line counts.</summary>
    public int totleCount = 1;

    public float totalDamage;
    public List<long> SubSkill = [];
    public int buffId;
    public DamageFrom damageFrom;
    public bool hasAddCount;

    /// <summary>Copies all but the buff id.</summary>
    public DamageStaticticsItem GetCopy(DamageStaticticsItem? item = null)
    {
        item ??= new DamageStaticticsItem();
        (item.skillID, item.totleCount, item.totalDamage) = (skillID, totleCount, totalDamage);
        (item.SubSkill, item.damageFrom, item.hasAddCount) = (SubSkill, damageFrom, hasAddCount);
        return item;
    }

    public override string ToString() => $"技能id:{skillID}，技能释放次数：{totleCount}，技能总伤害：{totalDamage}";
}

/// <summary>The hits of one area skill object.</summary>
public class DamageAOECacheItem
{
    public long skillID = -1;
    public int subitemCount;
    public float damage;
    public bool hasAdd;
}
