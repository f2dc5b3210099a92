/*
 * Turns one hit into its damage, its luck and the look of its floating number.
 * PVEBaseDamageCompute calls it after choosing the valid attacker; Blow.Resolve does the reckoning
 * and the helpers translate its outcome. Life is not lowered here, but a dodge already shows its
 * miss and takes buffs away.
 */
namespace Lantern.Game.Battle.Skills;

public partial class RoleDamege
{
    /// <summary>One hit by the rules, with what its number shows.</summary>
    public DamageResult _PVEBaseDamageCompute(FoeControl own, FoeControl enemy, float attackDamage, bool isAbnormalDamageBool,
        string? attackDamageType, MySkillBase? skill, float attack)
    {
        var result = new DamageResult(PlayTipsDamageType.none, PlayTipsType.none, 0, own, enemy);
        if (own.Row() == null || enemy.Row() == null) return result;
        var types = new DamageTypes(attackDamageType);
        var hit = Blow.Resolve(own, enemy, attackDamage, StrikeOf(skill, isAbnormalDamageBool, types), () => Chance.Float(), attack);
        if (hit.Luck == Luck.Dodged) Dodge(enemy, skill);
        // The caller takes Wound from life, but shows and records Damage. A with-copy does not
        // rerun the initializer of rawDamageValue, which would otherwise stay at 0.
        return result with
        {
            outcome = hit,
            damageType = hit.Luck == Luck.Dodged ? PlayTipsDamageType.none : DamageType(types),
            specialType = SpecialType(hit.Luck),
            damageValue = hit.Wound,
            rawDamageValue = hit.Damage,
        };
    }

    private static Strike StrikeOf(MySkillBase? skill, bool isAbnormal, DamageTypes types) =>
        new(skill?.Id ?? 0, skill?.buffID ?? 0, isAbnormal, types, skill);

    /// <summary>A unit that dodges a hit also loses the buffs that the same cast has just given it.</summary>
    private static void Dodge(FoeControl enemy, MySkillBase? skill)
    {
        Combat.ShowNumber(enemy.role, 0, PlayTipsDamageType.none, PlayTipsType.miss);
        if (skill?.mRole is not { } caster) return;
        // The removal below goes by this number, so it must first be that of the caster's current
        // cast.
        skill.playSkillID = caster.playSkillID;
        foreach (var buff in enemy.foeData!.bufferList.FindAll(buff => buff.ownerSkill?.mRole == caster))
            enemy.RemoveBufferByPlaySkillID(buff.bufferID, skill.playSkillID);
    }

    internal static PlayTipsType SpecialType(Luck luck) => luck switch
    {
        Luck.Dodged => PlayTipsType.miss,
        Luck.Parried => PlayTipsType.parry,
        Luck.Critical => PlayTipsType.Cri,
        _ => PlayTipsType.none,
    };

    /// <summary>The number has the colour of the last element that is on.</summary>
    internal static PlayTipsDamageType DamageType(DamageTypes types)
    {
        // PlayTipsDamageType must list the elements in order from phyDamage: element 0 gives
        // phyDamage itself, element 2 the value two above it.
        if (types.Element >= 0) return PlayTipsDamageType.phyDamage + types.Element;
        if (!types.MeetsProtection) return PlayTipsDamageType.pureDamage;
        return types.MeetsArmour ? PlayTipsDamageType.none : PlayTipsDamageType.chaosDamage;
    }
}
