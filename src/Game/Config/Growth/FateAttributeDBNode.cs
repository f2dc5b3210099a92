namespace Lantern.Game.Config;

/// <summary>A fate at a level; the key is its attribute id × 100 + level.</summary>
public class FateAttributeDBNode : AttrBase
{
    public int level { get; set; }
    public string needMetrail { get; set; } = "";
    public int needCoin { get; set; }
    public int brave { get; set; }
    public int justice { get; set; }
    public int hope { get; set; }
    public int df { get; set; }
    public int defDecrease { get; set; }
    public int parry { get; set; }
    public int parryDef { get; set; }
    public int parryPower { get; set; }
    public int cri { get; set; }
    public int criDf { get; set; }
    public int criAdd { get; set; }
    public int damageAdd { get; set; }
    public int defAdd { get; set; }
    public int maxHp { get; set; }
    public int at { get; set; }
    public int soldierLevel { get; set; }

    /// <summary>The skill with which a soldier whose fate is fulfilled begins a fight; 0 for none.</summary>
    public int knack { get; set; }

    public readonly List<int> m_AttrIDs = [.. Enumerable.Range(10, 13)];

    public override float GetAttrValue(AttrType type) => AttrColumns.Value(this, type);

    public string GetAttrName(AttrType type) => GamePropName.GetAttrName(type);

    /// <summary>One line for each attribute that is not 0.</summary>
    public string GetAllAttrInfo() => string.Concat(
        from id in m_AttrIDs
        let value = (int)GetAttrValue((AttrType)id)
        where value != 0
        select $"{GetAttrName((AttrType)id)}  {value:+0;-0}\n");
}
