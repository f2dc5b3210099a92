namespace Lantern.Rules;

/// <summary>The live numbers of one unit in a fight, under the names of the tables' columns.</summary>
public abstract partial class Traits
{
    public int Level { get; set; }
    public float Hp { get; set; }

    // The last change of life, and the life before it.
    public float changeHp { get; set; }
    public float oldHp { get; set; }

    public int AtMin { get; set; }
    public int AtMax { get; set; }
    public float atkAdd { get; set; }
    public float Df { get; set; }
    public float dfAdd { get; set; }

    /// <summary>The constant K of the armour factor 1 − defence ÷ (K + defence).</summary>
    public float DefAttr { get; set; }

    public int piercing { get; set; }
    public float Parry { get; set; }
    public float ParryDef { get; set; }
    public float CriDf { get; set; }
    public float CriAdd { get; set; }
    public float shieldAdd { get; set; }
    public float Shields { get; set; }
    public float healEff { get; set; }
    public float hpAdd { get; set; }
    public float phyDam { get; set; }
    public float firDam { get; set; }
    public float iceDam { get; set; }
    public float ligDam { get; set; }
    public float darDam { get; set; }
    public float dotRes { get; set; }
    public int hpRegen { get; set; }
    public float hpDrain { get; set; }
    public float reboundDam { get; set; }
    public float MoveSpeed { get; set; }
    public float coolRec { get; set; }
    public float CDInc { get; set; }
    public float summonCDRes { get; set; }
    public float summonDmgAdd { get; set; }

    // Not columns: attack and defence as they were when the army changed places.
    public float oldAt, oldDf;

    /// <summary>The attack; while the stored value is negative, every read draws anew from AtMin up to below AtMax.</summary>
    public float At
    {
        get
        {
            if (field >= 0 || AtMin < 0 || AtMax < 0) return field;
            return AtMax > AtMin ? Draw(AtMin, AtMax) : AtMin;
        }
        set;
    } = -1;

    private float phyRes, firRes, iceRes, ligRes, darRes, dodge, parryPower, cri, damageAdd, defAdd;

    // These apply the fight's limits when read. What is written changes the unlimited value by the difference, so that a buff that ends
    // takes back exactly what it brought, even where that was beyond a limit.
    public float PhyRes { get => Math.Min(phyRes, Limits.phyMax); set => phyRes += value - PhyRes; }
    public float FirRes { get => Math.Min(firRes, Limits.fireMax); set => firRes += value - FirRes; }
    public float IceRes { get => Math.Min(iceRes, Limits.iceMax); set => iceRes += value - IceRes; }
    public float LigRes { get => Math.Min(ligRes, Limits.lightMax); set => ligRes += value - LigRes; }
    public float DarRes { get => Math.Min(darRes, Limits.darkeMax); set => darRes += value - DarRes; }
    public float Dodge { get => Math.Min(dodge, Limits.dogeMax); set => dodge += value - Dodge; }
    public float ParryPower { get => Math.Min(parryPower, Limits.parryMax); set => parryPower += value - ParryPower; }
    public float Cri { get => Math.Min(cri, Limits.criMax); set => cri += value - Cri; }
    public float DamageAdd { get => Math.Max(damageAdd, Limits.DamageAddMin); set => damageAdd += value - DamageAdd; }
    public float DefAdd { get => Math.Min(defAdd, Limits.DefAddMax); set => defAdd += value - DefAdd; }

    public float contRec
    {
        get => field > Limits.ContTimeMax ? Limits.ContTimeMax : Math.Max(field, Limits.ContRecMax);
        set;
    }

    protected internal abstract Limits Limits { get; }

    /// <summary>A whole number from <paramref name="from"/> up to below <paramref name="below"/>.</summary>
    protected abstract int Draw(int from, int below);
}
