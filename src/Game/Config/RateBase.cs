namespace Lantern.Game.Config;

/// <summary>A row with the rates of blocking, of critical blows and of damage. They are ratios.</summary>
public abstract class RateBase : AttrBase
{
    public float parry { get; set; }
    public float parryDef { get; set; }
    public float parryPower { get; set; }
    public float cri { get; set; }
    public float criDf { get; set; }
    public float criAdd { get; set; }
    public float damageAdd { get; set; }
    public float defAdd { get; set; }

    public override float GetAttrValue(AttrType type) => AttrColumns.Value(this, type);
}
