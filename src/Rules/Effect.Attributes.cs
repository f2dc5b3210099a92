using System.Reflection;
using static Lantern.Rules.EffectEnum;

namespace Lantern.Rules;

// The kinds that change an attribute of the holder and take the change back.
public partial class Effect
{
    /// <summary>The names that effect rows use for attributes, where they are not those of the traits.</summary>
    private static readonly Dictionary<string, string> AttributeAliases = new()
    {
        ["maxHp"] = "maxLife", ["df"] = "Df", ["parry"] = "Parry", ["parryPower"] = "ParryPower",
        ["cri"] = "Cri", ["criAdd"] = "CriAdd", ["damageAdd"] = "DamageAdd", ["defAdd"] = "DefAdd",
    };

    private static readonly string[] AttributeNames =
    [
        "Hp", "HpAdd", "At", "AtMin", "AtMax", "AtkAdd", "DfAdd", "Shields", "ShieldAdd", "Piercing", "Dodge", "CoolRec", "DotRes",
        "HealEff", "ContRec", "HpDrain", "ReboundDam", "PhyDam", "FirDam", "IceDam", "LigDam", "DarDam",
        "PhyRes", "FirRes", "IceRes", "LigRes", "DarRes", "HpRegen", "SummonCDRes", "SummonDmgAdd",
    ];

    /// <summary>Traits and columns may differ in their first letter.</summary>
    private const BindingFlags AnyCase = BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase;

    /// <summary>The last change of an attribute.</summary>
    private float _change;

    private void ChangeAttribute(EffectType kind, Vitals record, Traits row)
    {
        _change = 0;
        switch (kind)
        {
            case EffectType.MaxLife: ScaleMaxLife(record, Changing(Whole(0))); break;
            case EffectType.Attack: record.ChangeAttack((int)Changing(Whole(0))); break;
            case EffectType.Denfense: record.ChangeDefence(Changing(Whole(0))); break;
            case EffectType.Parry: record.ChangeParryValve(Amount()); break;
            case EffectType.ParryDecrease: record.ChangeParryDefenceValve(Amount()); break;
            case EffectType.ParryPower: record.ChangeParryPower(Amount()); break;
            case EffectType.Critical: record.ChangeCriticalValve(Amount()); break;
            case EffectType.CriticalDecrease: record.ChangeCriticalDefenceValve(Amount()); break;
            case EffectType.CriticalPower: record.ChangeCriticalPower(Amount()); break;
            case EffectType.DamageIncrease: record.ChangeDamageIncrease(Amount()); break;
            case EffectType.DamageReduction: record.ChangeDamageReduction(Amount()); break;
            case EffectType.MoveSpeed: record.ChangMoveSpeed(Sign * Whole(0)); break;

            case EffectType.LifeLimitPercent: ScaleMaxLife(record, Delta(() => (int)(record.maxLife * Number(0)))); break;
            case EffectType.AtLimitPercent: row.At += Delta(() => (int)(row.At * Number(0))); break;
            case EffectType.DfLimitPercent: row.Df += Delta(() => row.Df * Number(0)); break;
            case EffectType.DenfensePercentByLevel: row.Df += Delta(() => Math.Max(-row.Df, (int)(ByLevel() * row.Df))); break;
            case EffectType.DenfenseByLevel: row.Df += Delta(() => (int)ByLevel()); break;
            case EffectType.CriticalAddByLevel: row.Cri += Delta(() => ByLevel()); break;
            case EffectType.DamageReductionPercentByLevel: row.DefAdd += Delta(() => (int)ByLevel()); break;
            case EffectType.AttackPercentByLevel: row.At += Delta(() => (int)(ByLevel() * row.At)); break;
            case EffectType.ParryDecreasePercentByLevel: row.ParryDef += Delta(() => (int)(ByLevel() * row.ParryDef)); break;
            case EffectType.DamageIncreaseByLevel: row.DamageAdd += Delta(() => (int)ByLevel()); break;
            case EffectType.ChangePosAttackByAttri: row.At += Lent(traits => traits.oldAt); break;
            case EffectType.ChangePosDefendByAttri: row.Df += Lent(traits => traits.oldDf); break;
            case EffectType.LifeLimitPercentByLevel:
                record.maxLife += Delta(() => (int)(ByLevel() * record.maxLife));
                record.ChangeLife(_takingBack || Holder is { IsFallen: true } ? 0 : record.maxLife - row.Hp);
                break;
            case EffectType.ChangMaxLifeByPercent:
                var life = Delta(() => (int)(record.maxLife * Number(0)));
                record.maxLife += life;
                ChangeHpByValue(Sign * life, _takingBack);
                break;

            case EffectType.ChangePhyRes: record.ChangeDefRes(Lenient()); break;
            case EffectType.ChangeDefAdd: record.ChangeDefAdd(Lenient()); break;
            case EffectType.ChangePhyDam: record.ChangePhyDam(Amount()); break;
            case EffectType.ChangeDamageAdd: record.ChangeDamAdd(Amount()); break;
            case EffectType.ChangeAtkAdd: record.ChangeAtkAdd(Amount()); break;
            case EffectType.ChangeHealEff: record.ChangeHealEff(Amount()); break;
            case EffectType.ChangeShieldAdd: record.ChangeShieldAdd(Amount()); break;
            case EffectType.ChangeDodget: record.ChangeDodget(Amount()); break;
            case EffectType.ChangeLceRes: record.ChangeIceRes(Amount()); break;
            case EffectType.ChangeLigRes: record.ChangeLigRes(Amount()); break;
            case EffectType.ChangeFirDam: record.ChangeFirDam(Amount()); break;
            case EffectType.ChangeLigDam: record.ChangeLigDam(Amount()); break;
            case EffectType.ChangeSkillCD when HasSkill(Text(1)): record.ChangeCD(Amount()); break;
            case EffectType.ChangeCDInc when HasSkill(Text(1)): row.CDInc += Amount(); break;
            case EffectType.ChangePropertyCommon: ChangeProperty(row, _ => PropertyAmount()); break;
            case EffectType.ChangePropertyCommonByPercent: ChangeProperty(row, value => value * Number(1)); break;
            default: return;
        }
        Tell(kind, _change);
    }

    /// <summary>The first parameter: what is added, or taken back.</summary>
    protected float Amount() => Changing(Number(0));

    private float Changing(float amount) => _change = Sign * amount;

    private float Lenient() => float.TryParse(Text(0), out _) ? Amount() : 0;

    /// <summary>A share of an attribute that the giver had when the army changed places.</summary>
    private float Lent(Func<Traits, float> attribute) =>
        Text(0).Length == 0 ? 0 : Delta(() => (int)(Number(0) * (Giver is { } giver ? attribute(giver.Vitals.Traits) : 0)));

    private void ScaleMaxLife(Vitals record, float change)
    {
        record.maxLife += change;
        ChangeHpByMax(Sign * change, _takingBack);
    }

    /// <summary>After the maximum has changed by <paramref name="value"/>, life keeps its share of it.</summary>
    public void ChangeHpByMax(float value, bool remove)
    {
        if (Vitals is not { Traits: { } row } record) return;
        var before = record.maxLife + (remove ? value : -value);
        if (before > 0) record.ChangeLife(row.Hp * record.maxLife / before - row.Hp);
    }

    /// <summary>When lent life is taken back, 1 is left, so that nobody dies of it.</summary>
    public void ChangeHpByValue(float value, bool remove) =>
        Vitals?.ChangeLife(remove ? -Math.Min(value, Math.Max(0, Vitals.Traits.Hp - 1)) : value);

    private float PropertyAmount()
    {
        if (Text(1).Length > 0) return Number(1);
        Complain($"effect_ChangeProperty 改变属性 name={Text(0)}的值没有配置");
        return 0;
    }

    private void ChangeProperty(Traits row, Func<float, float> amount)
    {
        var name = AttributeNameConver(Text(0));
        if (name == null || typeof(Traits).GetProperty(name, AnyCase) is not { } property)
        {
            Complain("属性名称错误：" + name);
            return;
        }
        var value = Convert.ToSingle(property.GetValue(row));
        var isWhole = property.PropertyType == typeof(int);
        value += Delta(() => isWhole ? (int)amount(value) : amount(value));
        property.SetValue(row, isWhole ? (int)value : (object)value);
    }

    /// <summary>The trait that an effect row means by that name.</summary>
    public string? AttributeNameConver(string name)
    {
        if (AttributeAliases.TryGetValue(name, out var property)) return property;
        if (AttributeNames.Contains(name)) return name;
        Complain(name.Length == 0 ? "配的属性名为空" : $"没有对应的属性，名称为{name}");
        return name.Length == 0 ? null : "";
    }
}
