namespace Lantern.Game.Config;

/// <summary>A foe's numbers at one level (key: attribute id × 1000 + level); a clone holds the live numbers of a unit.</summary>
public class FoeAttribueDBNode
{
    public int Id { get; set; }
    public int Level { get; set; }
    public float Hp { get; set; }

    // The last change of life, and the life before it.
    public float changeHp { get; set; }
    public float oldHp { get; set; }

    public int AtMin { get; set; }
    public int AtMax { get; set; }
    public float AtkAdd { get; set; }
    public float Df { get; set; }
    public float DfAdd { get; set; }

    /// <summary>The constant K of the armour factor 1 − defence ÷ (K + defence).</summary>
    public float DefAttr { get; set; }

    public float DefDecrease { get; set; }
    public int Piercing { get; set; }
    public float Parry { get; set; }
    public float ParryDef { get; set; }
    public float CriDf { get; set; }
    public float CriAdd { get; set; }
    public float ShieldAdd { get; set; }
    public float Shields { get; set; }
    public float HealEff { get; set; }
    public float HpAdd { get; set; }
    public float PhyDam { get; set; }
    public float FirDam { get; set; }
    public float IceDam { get; set; }
    public float LigDam { get; set; }
    public float DarDam { get; set; }
    public float DotRes { get; set; }
    public int HpRegen { get; set; }
    public float HpDrain { get; set; }
    public float ReboundDam { get; set; }
    public float MoveSpeed { get; set; }
    public float AttSp { get; set; }
    public float CoolRec { get; set; }
    public float CDInc { get; set; }

    /// <summary>Seconds until a fallen unit returns.</summary>
    public float ResTime { get; set; }

    public float GodRunRate { get; set; }
    public float AttackRunRate { get; set; }
    public float DodgeRunRate { get; set; }
    public float AttackBackRate { get; set; }
    public float AttackHealRate { get; set; }
    public float DefenceDamageRate { get; set; }
    public float ReturnDamageRate { get; set; }
    public float BreakDamageRate { get; set; }
    public float BreakHurtRate { get; set; }
    public float AlertDistance { get; set; }

    /// <summary>How far the unit sees a target; 0 or less is no limit.</summary>
    public float SeeDistance { get; set; }

    public int WalkWeight { get; set; }
    public int AttackWeight { get; set; }
    public int BackWeight { get; set; }
    public float Hope { get; set; }
    public float Brave { get; set; }
    public float Justice { get; set; }
    public float SummonCDRes { get; set; }
    public float SummonDmgAdd { get; set; }
    public float SummonDmgRes { get; set; }
    public int energyWeight { get; set; }
    public int ExtraTurnMinTime { get; set; }
    public int ExtraTurnMaxTime { get; set; }
    public float DoubleRate { get; set; }

    // No columns: the battle captures them on its copy, and percentage effects scale from them.
    public float oldAt, oldDf;
    public float BaseAt, BaseHp, BaseMoveSpeed, BaseParry, BaseParryDef, BaseParryPower, BaseDf, BaseDefAdd;
    public float BaseDamageAdd, BaseCri, BaseCriDf, BaseCriAdd, BaseLevel, BaseJustice, BaseHope, BaseBrave;

    /// <summary>The attack; while the stored value is negative, every read draws anew from AtMin up to below AtMax.</summary>
    public float At
    {
        get
        {
            if (field >= 0 || AtMin < 0 || AtMax < 0) return field;
            return AtMax > AtMin ? Chance.Int(AtMin, AtMax) : AtMin;
        }
        set;
    } = -1;

    public int power
    {
        get;
        set
        {
            field = value;
            MyDebug.Log("setPower");
        }
    }

    // These keep what is written and apply the battle's limits when read.
    public float PhyRes { get => Math.Min(field, BattleViewUtility.PhyMax); set; }
    public float FirRes { get => Math.Min(field, BattleViewUtility.FireMax); set; }
    public float IceRes { get => Math.Min(field, BattleViewUtility.IceMax); set; }
    public float LigRes { get => Math.Min(field, BattleViewUtility.LightMax); set; }
    public float DarRes { get => Math.Min(field, BattleViewUtility.DarkeMax); set; }
    public float Dodge { get => Math.Min(field, BattleViewUtility.DogeMax); set; }
    public float ParryPower { get => Math.Min(field, BattleViewUtility.ParryMax); set; }
    public float Cri { get => Math.Min(field, BattleViewUtility.CriMax); set; }
    public float DamageAdd { get => Math.Max(field, BattleViewUtility.DamageAddMin); set; }
    public float DefAdd { get => Math.Min(field, BattleViewUtility.DefAddMax); set; }

    public float ContRec
    {
        get => field > BattleViewUtility.ContTimeMax ? BattleViewUtility.ContTimeMax : Math.Max(field, BattleViewUtility.ContRecMax);
        set;
    }

    /// <summary>A copy with the limited values and one fixed draw of the attack.</summary>
    public FoeAttribueDBNode Clone() => CommonTool.Clone(this);

    /// <summary>The value in percent of the base; 0 when the base is 0.</summary>
    public float CheckBase(float baseValue, float value) => baseValue == 0 ? 0 : value / baseValue * 100;

    public float CheckBaseAt(float value) => CheckBase(BaseAt, value);
    public float CheckBaseHp(float value) => CheckBase(BaseHp, value);
    public float CheckBaseMoveSpeed(float value) => CheckBase(BaseMoveSpeed, value);
    public float CheckBaseParry(float value) => CheckBase(BaseParry, value);
    public float CheckBaseParryDef(float value) => CheckBase(BaseParryDef, value);
    public float CheckBaseParryPower(float value) => CheckBase(BaseParryPower, value);
    public float CheckBaseDf(float value) => CheckBase(BaseDf, value);
    public float CheckBaseDefAdd(float value) => CheckBase(BaseDefAdd, value);
    public float CheckBaseDamageAdd(float value) => CheckBase(BaseDamageAdd, value);
    public float CheckBaseCri(float value) => CheckBase(BaseCri, value);
    public float CheckBaseCriDf(float value) => CheckBase(BaseCriDf, value);
    public float CheckBaseCriAdd(float value) => CheckBase(BaseCriAdd, value);
    public float CheckBaseLevel(float value) => CheckBase(BaseLevel, value);
    public float CheckBaseJustice(float value) => CheckBase(BaseJustice, value);
    public float CheckBaseHope(float value) => CheckBase(BaseHope, value);
    public float CheckBaseBrave(float value) => CheckBase(BaseBrave, value);
    public float CheckBasePhyRes(float value) => CheckBase(PhyRes, value);
}
