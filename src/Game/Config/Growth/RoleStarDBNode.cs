namespace Lantern.Game.Config;

/// <summary>A soldier at a star; the key is soldier id × 100 + star.</summary>
public class RoleStarDBNode : AttrBase
{
    public int id { get; set; }

    /// <summary>The skills by which the unit now acts by itself.</summary>
    public string knacks { get; set; } = "";

    public int star { get; set; }
    public int level { get; set; }
    public int at { get; set; }
    public int df { get; set; }
    public int maxHp { get; set; }
    public float parry { get; set; }
    public float parryDef { get; set; }
    public float parryPower { get; set; }
    public float cri { get; set; }
    public float criDf { get; set; }
    public float criAdd { get; set; }
    public float damageAdd { get; set; }
    public float defAdd { get; set; }
    public string needMeterial { get; set; } = "";
    public int needCoin { get; set; }

    public override float GetAttrValue(AttrType type) => AttrColumns.Value(this, type);
}
