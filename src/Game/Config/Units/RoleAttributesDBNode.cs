namespace Lantern.Game.Config;

/// <summary>The numbers of one of our units at one level; the key is attribute id × 1000 + level. Rates are ratios.</summary>
public class RoleAttributesDBNode : RateBase
{
    public int level { get; set; }

    /// <summary>Experience needed to reach this level.</summary>
    public int Exp { get; set; }

    public int Hp { get; set; }
    public int maxHp { get; set; }
    public float at { get; set; }
    public int At { get; set; }
    public int AtMin { get; set; }
    public int AtMax { get; set; }
    public int df { get; set; }
    public float DfAdd { get; set; }

    /// <summary>The constant K of the armour factor 1 − defence ÷ (K + defence).</summary>
    public float DefAttr { get; set; }

    public int Piercing { get; set; }
    public int brave { get; set; }
    public int justice { get; set; }
    public int hope { get; set; }
    public int strength { get; set; }
    public int agile { get; set; }
    public int fortunate { get; set; }
    public int stamina { get; set; }
    public int spirit { get; set; }
    public float Dodge { get; set; }
    public float AtkAdd { get; set; }
    public float HpAdd { get; set; }
    public float HealEff { get; set; }
    public float ShieldAdd { get; set; }
    public float Shields { get; set; }

    // Damage bonus by element.
    public float PhyDam { get; set; }
    public float FirDam { get; set; }
    public float IceDam { get; set; }
    public float LigDam { get; set; }
    public float DarDam { get; set; }

    public int DotDam { get; set; }
    public int GenatDam { get; set; }
    public int WinDam { get; set; }
    public int ThuDam { get; set; }

    // Resistance by element.
    public float PhyRes { get; set; }
    public float FirRes { get; set; }
    public float IceRes { get; set; }
    public float LigRes { get; set; }
    public float DarRes { get; set; }
    public float DotRes { get; set; }

    public int WinRes { get; set; }
    public int ThuRes { get; set; }
    public int HpDrain { get; set; }
    public int HpRegen { get; set; }
    public int ReboundDam { get; set; }
    public int MaxRebound { get; set; }
    public int moveSpeed { get; set; }
    public int AttSp { get; set; }
    public int CoolRec { get; set; }
    public int ContRec { get; set; }
    public int ContAdd { get; set; }

    // Speed rates of the ways to move.
    public float godRunRate { get; set; }
    public float attackRunRate { get; set; }
    public float dodgeRunRate { get; set; }
    public float attackBackRate { get; set; }

    // Scale the knock-back when a skill lands.
    public float attackHealRate { get; set; }
    public float defenceDamageRate { get; set; }
    public float returnDamageRate { get; set; }
    public float breakDamageRate { get; set; }

    public int SummonStr { get; set; }
    public float SummonStrAd { get; set; }
    public int SummonCDRes { get; set; }
    public float SummonDmgAdd { get; set; }
    public int SummonDmgRes { get; set; }

    /// <summary>The share of life that the summoner loses when a summon falls.</summary>
    public float SummonDeadDeductHp { get; set; }

    public float AtFactor { get; set; }
    public float HpFactor { get; set; }
    public float DfFactor { get; set; }

    /// <summary>Seconds until a fallen unit returns.</summary>
    public int ResTime { get; set; }

    // The range of the extra card's cool-down; used only when both are above 0.
    public int ExtraTurnMinTime { get; set; }
    public int ExtraTurnMaxTime { get; set; }

    public float DoubleRate { get; set; }
    public string skills { get; set; } = "";

    /// <summary>The numeric column of exactly this name; none when there is no such column.</summary>
    public float? GetValue(string fieldName) => RowColumns.Get(this, fieldName) switch
    {
        int whole => whole,
        float value => value,
        _ => null,
    };
}
