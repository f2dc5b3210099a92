/*
 * Turns an effect's kind into one change of a unit's attribute record or of the row behind it, and
 * uses the same code to apply the change and to take it back. ChangeAttribute picks the case.
 * Small helpers build the amount, some of them also showing it as floating text, and the case then
 * adds it. Amounts read straight from the parameters carry Sign, while those worked out from an
 * attribute or the level pass through Delta. Changes of maximum life also move current life, and
 * the ChangeProperty kinds find their attribute by name through reflection.
 */
using static Lantern.Game.Config.EffectEnum;

namespace Lantern.Game.Battle.Skills;

// The kinds that change an attribute of the holder and take the change back.
public partial class EffectData
{
    private const float ChangePosTextDelay = 0.7f;

    /// <summary>The names that effect rows use for attributes, where they are not those of the row's properties.</summary>
    private static readonly Dictionary<string, string> AttributeAliases = new()
    {
        ["maxHp"] = "maxLife", ["df"] = "Df", ["parry"] = "Parry", ["parryPower"] = "ParryPower",
        ["cri"] = "Cri", ["criAdd"] = "CriAdd", ["damageAdd"] = "DamageAdd", ["defAdd"] = "DefAdd",
    };

    /// <summary>
    /// Names that are already spelled like the row's properties. They reach reflection unchanged,
    /// and GetProperty is case-sensitive, so each entry must match its property exactly.
    /// </summary>
    private static readonly string[] AttributeNames =
    [
        "Hp", "HpAdd", "At", "AtMin", "AtMax", "AtkAdd", "DfAdd", "Shields", "ShieldAdd", "Piercing", "Dodge", "CoolRec", "DotRes",
        "HealEff", "ContRec", "HpDrain", "ReboundDam", "PhyDam", "FirDam", "IceDam", "LigDam", "DarDam",
        "PhyRes", "FirRes", "IceRes", "LigRes", "DarRes", "HpRegen", "SummonCDRes", "SummonDmgAdd",
    ];

    /// <summary>
    /// A kind without a case here, or one whose skill condition fails, changes nothing.
    /// </summary>
    private void ChangeAttribute(EffectType kind, FoeAttributeData record, FoeAttribueDBNode row)
    {
        switch (kind)
        {
            case EffectType.MaxLife: ScaleMaxLife(record, Share(PiaoZiType.ShengMing, Sign * Whole(0), row.BaseHp)); break;
            case EffectType.Attack: record.ChangeAttack((int)Share(PiaoZiType.GongJi, Sign * Whole(0), row.BaseAt)); break;
            case EffectType.Denfense: record.ChangeDefence(Share(PiaoZiType.FangYu, Sign * Whole(0), row.BaseDf)); break;
            case EffectType.Parry: record.ChangeParryValve(Rate(PiaoZiType.GeDang)); break;
            case EffectType.ParryDecrease: record.ChangeParryDefenceValve(Rate(PiaoZiType.PoDang)); break;
            case EffectType.ParryPower: record.ChangeParryPower(Rate(PiaoZiType.GeDangPower)); break;
            case EffectType.Critical: record.ChangeCriticalValve(Rate(PiaoZiType.BaoJi)); break;
            case EffectType.CriticalDecrease: record.ChangeCriticalDefenceValve(Rate(PiaoZiType.BaoKang)); break;
            case EffectType.CriticalPower: record.ChangeCriticalPower(Rate(PiaoZiType.BaoShuang)); break;
            case EffectType.DamageIncrease: record.ChangeDamageIncrease(Rate(PiaoZiType.ShangZeng)); break;
            case EffectType.DamageReduction: record.ChangeDamageReduction(Rate(PiaoZiType.ShangJian)); break;
            case EffectType.MoveSpeed: record.ChangMoveSpeed(Sign * Whole(0)); break;

            // From here on many amounts depend on the attribute's present value, so they are
            // handed to Delta as a calculation. Working them out afresh when taking back would
            // give another number: 10% of 100 makes 110, but 10% of 110 is 11.
            case EffectType.LifeLimitPercent:
                ScaleMaxLife(record, Announced(PiaoZiType.ShengMing, () => (int)(record.maxLife * Number(0))));
                break;
            case EffectType.AtLimitPercent: row.At += Announced(PiaoZiType.GongJi, () => (int)(row.At * Number(0))); break;
            case EffectType.DfLimitPercent: row.Df += Announced(PiaoZiType.FangYu, () => row.Df * Number(0)); break;
            // The lower bound keeps a reduction from taking more defence than there is: with a Df
            // of 100 and a level share of -1.5, the change is -100 and not -150.
            case EffectType.DenfensePercentByLevel: row.Df += Delta(() => Math.Max(-row.Df, (int)(ByLevel() * row.Df))); break;
            case EffectType.DenfenseByLevel: row.Df += Delta(() => (int)ByLevel()); break;
            case EffectType.CriticalAddByLevel: row.Cri += Delta(() => ByLevel()); break;
            case EffectType.DamageReductionPercentByLevel: row.DefAdd += Announced(PiaoZiType.ShangJian, () => (int)ByLevel()); break;
            case EffectType.AttackPercentByLevel: row.At += Delta(() => (int)(ByLevel() * row.At)); break;
            case EffectType.ParryDecreasePercentByLevel:
                row.ParryDef += Announced(PiaoZiType.PoDang, () => (int)(ByLevel() * row.ParryDef));
                break;
            case EffectType.DamageIncreaseByLevel: row.DamageAdd += Announced(PiaoZiType.ShangZeng, () => (int)ByLevel()); break;
            case EffectType.ChangePosAttackByAttri: row.At += Lent(PiaoZiType.GongJi, ApplierRow?.oldAt, row.BaseAt); break;
            case EffectType.ChangePosDefendByAttri: row.Df += Lent(PiaoZiType.FangYu, ApplierRow?.oldDf, row.BaseDf); break;
            case EffectType.LifeLimitPercentByLevel:
                record.maxLife += Delta(() => (int)(ByLevel() * record.maxLife));
                // Applying this kind fills life up to the new maximum, instead of keeping the
                // share that was left.
                if (!_takingBack) row.Hp = record.maxLife;
                break;
            case EffectType.ChangMaxLifeByPercent:
                var life = Announced(PiaoZiType.ShengMing, () => (int)(record.maxLife * Number(0)));
                record.maxLife += life;
                // Life moves by the same number of points as the maximum, not in proportion: 10%
                // of 1000 adds 100 to both. Sign turns the amount back into a plain size, because
                // the flag already gives the direction.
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
        }
    }

    private float Amount() => Sign * Number(0);

    /// <summary>
    /// Text that is not a number counts as 0, so the attribute then stays as it is.
    /// </summary>
    private float Lenient() => float.TryParse(Text(0), out var value) ? Sign * value : 0;

    /// <summary>The first parameter, shown as a floating percentage.</summary>
    private float Rate(PiaoZiType text)
    {
        ShowPercent(text, Amount());
        return Amount();
    }

    /// <summary>An amount, shown as its share of the attribute's base value.</summary>
    private float Share(PiaoZiType text, float amount, float baseValue, float delay = TextDelay)
    {
        // Without a base value there is no share to show, and the division is skipped; the amount
        // still applies. An amount of 50 on a base of 200 shows 0.25.
        if (baseValue != 0) ShowPercent(text, amount / baseValue, delay);
        return amount;
    }

    private float Announced(PiaoZiType text, Func<float> amount)
    {
        // The text shows the row's first parameter, not the computed amount, which may come from
        // the level or be cut to a whole number.
        Rate(text);
        return Delta(amount);
    }

    /// <summary>A share of an attribute that the applier had when the army changed places.</summary>
    private float Lent(PiaoZiType text, float? appliers, float baseValue) =>
        Text(0).Length == 0 ? 0 : Share(text, Delta(() => (int)(Number(0) * (appliers ?? 0))), baseValue, ChangePosTextDelay);

    private void ScaleMaxLife(FoeAttributeData record, float change)
    {
        // The maximum must change first: ChangeHpByMax reads the new one and works out the old one
        // from it.
        record.maxLife += change;
        ChangeHpByMax(Sign * change, _takingBack);
    }

    /// <summary>After the maximum has changed by <paramref name="value"/>, life keeps its share of it.</summary>
    public void ChangeHpByMax(float value, bool remove)
    {
        if (attribute_FoeData is not { foeAttribute: { } row } record) return;
        // Going from 1000 to 1200 with 500 life, the old maximum is 1200 - 200, and life gains 500
        // * 1200 / 1000 - 500 = 100. Taking it back with 600 life, the old maximum is 1000 + 200,
        // and life loses 100. An old maximum of 0 or less has no share to keep, so life is left
        // alone.
        var before = record.maxLife + (remove ? value : -value);
        if (before > 0) record.ChangeLife(row.Hp * record.maxLife / before - row.Hp);
    }

    public void ChangeHpByValue(float value, bool remove) => attribute_FoeData?.ChangeLife(remove ? -value : value);

    /// <summary>Whether the holder has the skill with that id; without an id, its card skill.</summary>
    private bool HasSkill(string id) =>
        control?.role is { mEntity: { } entity } role
            && role.getMySkillBase(id.Length > 0 ? int.Parse(id) : entity.getActiveSkill()) != null;

    private float PropertyAmount()
    {
        // The second parameter holds the amount, as the first names the property. A missing one is
        // logged and counts as 0.
        if (Text(1).Length > 0) return Number(1);
        MyDebug.LogError($"effect_ChangeProperty 改变属性 name={Text(0)}的值没有配置");
        return 0;
    }

    private void ChangeProperty(FoeAttribueDBNode row, Func<float, float> amount)
    {
        var name = AttributeNameConver(Text(0));
        // An empty name arrives as null and an unknown one as an empty string; both end here,
        // after AttributeNameConver has logged its own message.
        if (name == null || typeof(FoeAttribueDBNode).GetProperty(name) is not { } property)
        {
            MyDebug.LogError("属性名称错误：" + name);
            return;
        }
        var value = Convert.ToSingle(property.GetValue(row));
        var isWhole = property.PropertyType == typeof(int);
        // For a whole-number property the amount is cut before it is added, so the sum stays
        // whole: 15 with a share of 0.25 gains 3, not 3.75, and becomes 18.
        value += Delta(() => isWhole ? (int)amount(value) : amount(value));
        // Reflection refuses a boxed float for an int property. The cast to object keeps the
        // conditional from turning the int back into a float.
        property.SetValue(row, isWhole ? (int)value : (object)value);
    }

    /// <summary>The property of the attribute row that an effect row means by that name.</summary>
    public static string? AttributeNameConver(string name)
    {
        if (AttributeAliases.TryGetValue(name, out var property)) return property;
        if (AttributeNames.Contains(name)) return name;
        MyDebug.LogError(name.Length == 0 ? "配的属性名为空" : $"没有对应的属性，名称为{name}");
        return name.Length == 0 ? null : "";
    }
}
