using System.Globalization;

namespace Lantern.Rules;

// The kinds that act while a hit is worked out.
public partial class Effect
{
    /// <summary>A counter is under way: two units that both fight back must not answer each other for ever.</summary>
    private bool _fightingBack;

    /// <param name="other">The other unit of the hit.</param>
    public void onDamage(Strike strike, ref float damage, IFighter other, BackType backType)
    {
        if (Row is not { } row || !Enum.IsDefined((DamageEffectType)row.Type)) return;
        var kind = (DamageEffectType)row.Type;
        try
        {
            damage = backType switch
            {
                BackType.attackering => OnDealing(kind, damage, strike, other),
                BackType.attackedering => OnTaking(kind, damage, strike, other),
                BackType.attackerBefore when kind == DamageEffectType.ReductionEnemyDenfenseByLevel => damage - (int)(ByLevel() * damage),
                _ => damage,
            };
            isExcuteEffect = true;
        }
        catch (FormatException)
        {
            ComplainOfParameters(row);
        }
    }

    private float OnDealing(DamageEffectType kind, float damage, Strike strike, IFighter target)
    {
        if (kind == DamageEffectType.DamageIntoLife && Holder != null) Heal(ByLevel() * damage);
        return kind switch
        {
            DamageEffectType.DamageAddPercentByLevel when Text(4).Length == 0 || Whole(4) == target.Vocation =>
                damage + (int)(ByLevel() * damage),
            DamageEffectType.DamageAddByLevel => damage + (int)ByLevel(),
            DamageEffectType.AddDamOfLiaoLuan when strike.Skill == Whole(0) => damage * (1 + Number(1)),
            _ => damage,
        };
    }

    private float OnTaking(DamageEffectType kind, float damage, Strike strike, IFighter attacker)
    {
        switch (kind)
        {
            case DamageEffectType.DamageReflectPercentByLevel or DamageEffectType.DamageReflectByLevel:
                var reflected = ByLevel() * (kind == DamageEffectType.DamageReflectByLevel ? 1 : damage);
                attacker.Vitals.ChangeLife(-reflected);
                return damage + (int)reflected;
            case DamageEffectType.DamageOnce:
                return damage + Number(1) * attacker.Vitals.Traits.At;
            case DamageEffectType.DamageAddByBuff when strike.Buff > 0 && Holder != null:
                return AddByBuff(damage, strike.Buff, Holder.Striker);
            case DamageEffectType.DamageBalance when !strike.IsAbnormal && damage > 0:
                OnPostponed(attacker, damage, strike);
                Spread(damage, strike.Types);
                return 0;
            case DamageEffectType.FightBack when !strike.IsAbnormal && Holder != null && !_fightingBack:
                FightBack(Holder, attacker, damage, strike);
                return damage;
            default:
                return damage;
        }
    }

    /// <summary>Entries are "buff id|rate" or "buff id|rate|rate per copy held".</summary>
    private float AddByBuff(float damage, int buffId, IFighter holder)
    {
        foreach (var entry in Parameters)
        {
            if (entry.Split('|') is not [var id, var rate, .. var perCopy]
                || int.Parse(id, CultureInfo.InvariantCulture) != buffId) continue;
            damage += Read(rate) * damage;
            if (perCopy.Length > 0) damage += Read(perCopy[0]) * damage * holder.Buffs.Count(buff => buff.Row.Id == buffId);
        }
        return damage;
    }

    /// <summary>Spreads the damage over as many ticks as the first parameter says, which run beside those of earlier hits.</summary>
    private void Spread(float damage, DamageTypes types)
    {
        var ticks = Whole(0);
        if (ticks <= 0) throw new FormatException();
        _tickTypes = types;
        EffectAddLoopListener(Beat.HurtAsHit, Number(1), ticks, damage / ticks);
    }

    /// <summary>Strikes back with the damage just taken as the attack.</summary>
    private void FightBack(IFighter holder, IFighter attacker, float damage, Strike strike)
    {
        var coefficient = Number(0);
        _fightingBack = true;
        var hit = BuffHit(holder, attacker, coefficient, strike, damage);
        _fightingBack = false;
        if (hit.Wound <= 0) return;

        var balance = attacker.Buffs.SelectMany(buff => buff.Effects)
            .LastOrDefault(effect => effect.Row is { Type: (int)DamageEffectType.DamageBalance, paraList.Length: > 0 });
        OnCounter(attacker, hit, isSpread: balance != null);
        if (balance != null) balance.Spread(hit.Wound, new DamageTypes(Row?.AttackDamageType));
        else attacker.Vitals.ChangeLife(-hit.Wound);
    }

    /// <summary>A blow has been taken that will arrive in ticks.</summary>
    protected virtual void OnPostponed(IFighter attacker, float damage, Strike strike) { }

    /// <summary>The holder strikes back, at once or in ticks.</summary>
    protected virtual void OnCounter(IFighter attacker, Outcome hit, bool isSpread) { }
}
