namespace Lantern.Game.Config;

/// <summary>A foe's numbers at one level (key: attribute id × 1000 + level); a clone holds the live numbers of a unit.</summary>
public class FoeAttribueDBNode : Traits
{
    /// <summary>The limits of the attributes in battle.</summary>
    private static readonly Limits InBattle = new(constant => ConfigManager.Instance.GetConfigureNodeByName(constant)?.parameter);

    public int Id { get; set; }
    public float DefDecrease { get; set; }
    public float attSp { get; set; }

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
    public float alertDistance { get; set; }

    /// <summary>How far the unit sees a target; 0 or less is no limit.</summary>
    public float seeDistance { get; set; }

    public int WalkWeight { get; set; }
    public int AttackWeight { get; set; }
    public int BackWeight { get; set; }
    public float Hope { get; set; }
    public float Brave { get; set; }
    public float Justice { get; set; }
    public float summonDmgRes { get; set; }
    public int energyWeight { get; set; }
    public int ExtraTurnMinTime { get; set; }
    public int ExtraTurnMaxTime { get; set; }
    public float DoubleRate { get; set; }

    // Not columns: the battle stores the unit's starting values here, and effects in percent are calculated from them.
    public float BaseAt, BaseHp, BaseMoveSpeed, BaseParry, BaseParryDef, BaseParryPower, BaseDf, BaseDefAdd;
    public float BaseDamageAdd, BaseCri, BaseCriDf, BaseCriAdd, BaseLevel, BaseJustice, BaseHope, BaseBrave;

    public int power
    {
        get;
        set
        {
            field = value;
            MyDebug.Log("setPower");
        }
    }

    protected override Limits Limits => InBattle;

    protected override int Draw(int from, int below) => Chance.Int(from, below);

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
