namespace Lantern.Rules;

/// <summary>What strikes: a skill, or a buff in its name.</summary>
/// <param name="IsAbnormal">Such a blow is neither dodged, parried nor answered.</param>
/// <param name="Source">What the fight itself keeps of the skill.</param>
public readonly record struct Strike(int Skill, int Buff, bool IsAbnormal, DamageTypes Types, object? Source = null);

public enum Luck { None, Dodged, Parried, Critical }

/// <summary>What a blow came to: the damage, and what of it the target's shields let through.</summary>
public readonly record struct Outcome(Luck Luck, float Damage, float Wound);

/// <summary>How a blow of one unit at another is worked out.</summary>
public static class Blow
{
    /// <summary>Makes its random draws in the order dodge, attack, parry, critical hit. The target's life is left to the caller.</summary>
    /// <param name="chance">Draws from 0 up to below 1.</param>
    /// <param name="attack">The attack to strike with; below 0 it is drawn from the attacker's range.</param>
    public static Outcome Resolve(
        IFighter attacker, IFighter target, float coefficient, Strike strike, Func<float> chance, float attack = -1)
    {
        attacker.Vitals.Traits.At = attack;
        var hit = WorkOut(attacker, target, coefficient, strike, chance);
        attacker.Vitals.Traits.At = -1;
        return hit;
    }

    /// <summary>Lets the buffs of both sides take note of a blow: some end by it.</summary>
    public static void Count(IFighter attacker, IFighter target)
    {
        attacker.CountHitMade();
        target.CountHitTaken();
        attacker.EndBuffs(BufferEnum.BuffEndType.Attack);
        target.EndBuffs(BufferEnum.BuffEndType.Attacked);
        target.EndBuffs(BufferEnum.BuffEndType.TheAttacked, attacker);
    }

    private static Outcome WorkOut(IFighter attacker, IFighter target, float coefficient, Strike strike, Func<float> chance)
    {
        var (own, other, types) = (attacker.Vitals.Traits, target.Vitals.Traits, strike.Types);
        var canBeHurt = !target.IsUntouchable;
        var canReact = canBeHurt && !strike.IsAbnormal;
        if (canReact && Happens(other.Dodge, other.Limits.dogeMax)) return new Outcome(Luck.Dodged, 0, 0);

        var (attack, defence) = (own.At, other.Df);
        DamageBuffer(attacker, target, strike, BackType.attackerBefore, ref defence);
        DamageBuffer(target, attacker, strike, BackType.attackederBefore, ref defence);

        var damage = (1 + own.DamageAdd) * coefficient;
        damage *= types.CountsMaxLife ? attacker.Vitals.maxLife : types.CountsDefence ? own.Df : attack * (1 + own.atkAdd);
        if (types.MeetsArmour) damage *= ArmourFactor(Math.Max(0, defence - own.piercing), target.ArmourConstant);
        if (types.MeetsProtection) damage *= Math.Max(0, 1 - other.DefAdd);
        damage *= canBeHurt ? types.ElementFactor(own, other) : 0;

        var luck = Luck.None;
        if (canReact && Happens(other.Parry, other.Limits.parryMax))
        {
            damage *= 1 - Math.Min(other.ParryPower, other.Limits.parryPowerMax);
            luck = Luck.Parried;
        }
        if (canBeHurt && Happens(own.Cri, own.Limits.criMax))
        {
            damage *= 1 + own.CriAdd;
            luck = Luck.Critical;
        }

        damage = Math.Max(damage, 0);
        DamageBuffer(attacker, target, strike, BackType.attackering, ref damage);
        DamageBuffer(target, attacker, strike, BackType.attackedering, ref damage);
        return new Outcome(luck, damage, getShieldDamage(target, damage, attacker));

        bool Happens(float rate, float limit) => chance() < Math.Min(rate, limit);
    }

    /// <summary>What is left of the damage after the shield buffs, the soonest to end first, and the unit's own shield.</summary>
    public static float getShieldDamage(IFighter target, float damage, IFighter? by)
    {
        var left = damage;
        foreach (var buff in target.Buffs.Where(buff => buff.Row.Type == (int)BufferEnum.BufferType.Shield).OrderBy(buff => buff.EndsAt)
            .ToList())
        {
            var absorbed = Math.Min(left, buff.Shield);
            buff.Shield -= absorbed;
            left -= absorbed;
            if (buff.Shield > 0) break;
            target.End(buff, by);
        }
        var traits = target.Vitals.Traits;
        var fromAttribute = Math.Clamp(traits.Shields, 0, Math.Max(0, left));
        traits.Shields -= fromAttribute;
        return left - fromAttribute;
    }

    /// <summary>Lets the buffs of one unit act on a blow, the newest first, and ends those that end once they have acted.</summary>
    private static void DamageBuffer(IFighter holder, IFighter other, Strike strike, BackType backType, ref float damage)
    {
        foreach (var buff in holder.Buffs.Reverse().ToList())
        {
            foreach (var effect in buff.Effects.ToList()) effect.onDamage(strike, ref damage, other, backType);
            if (buff.IsExecuted && buff.Row.getEndFlag(BufferEnum.BuffEndType.ActiveEnd)) holder.End(buff, buff.Giver);
        }
    }

    private static float ArmourFactor(float defence, float constant) =>
        constant + defence == 0 ? 1 : Math.Max(0, 1 - defence / (constant + defence));
}
