using static Lantern.Rules.EffectEnum;

namespace Lantern.Rules;

// The kinds that act once or in ticks and are never taken back: heals, hurts, shields, pushes.
public partial class Effect
{
    private static readonly DamageTypes Cold = new("0,0,1,0,0,0,0");

    /// <summary>The elements of its ticks, and the defences that they meet.</summary>
    private DamageTypes _tickTypes = Cold;

    private void Act(EffectType kind, Vitals record, Traits row)
    {
        switch (kind)
        {
            case EffectType.MaxLifePercentDamage: record.ChangeLife(-(int)(record.maxLife * Number(0))); break;
            case EffectType.CureParaMultiplyMaxHp:
                if (Holder is { IsFallen: true }) Holder.GetUp();
                Heal(Number(0) * record.maxLife);
                break;
            case EffectType.GetShiedByMaxLife: Buff?.Shield = record.maxLife * Number(0) * (1 + row.shieldAdd); break;
            case EffectType.ResetCD when HasSkill(Text(0)): MakeReady(); break;

            case EffectType.ContinueDamage: Tick(Beat.Hurt, Whole(1)); break;
            case EffectType.ContinueRecoverLife: Tick(Beat.Heal, Whole(1)); break;
            case EffectType.LifeReservePercent: Tick(Beat.Heal, Number(1) * record.maxLife); break;
            case EffectType.LifeDamagePercent: Tick(Beat.HurtAsHit, (int)(Number(1) * record.maxLife)); break;
            case EffectType.RecoverLifeByLevel: Tick(Beat.Heal, (int)ByLevel(1)); break;
            case EffectType.ContinueDamageByLevel: Tick(Beat.HurtAsHit, (int)ByLevel(1)); break;
            default:
                if (Giver?.Vitals is { Traits: not null } givers) ActByGiver(kind, row, givers);
                break;
        }
    }

    private void ActByGiver(EffectType kind, Traits row, Vitals givers)
    {
        switch (kind)
        {
            case EffectType.CureParaMultiplyAtk: Heal(Number(0) * givers.Traits.At); break;
            case EffectType.ChangeShields: Buff?.Shield = Number(0) * givers.Traits.At * (1 + row.shieldAdd); break;
            case EffectType.BuffDamage: StrikeHolder(Number(0)); break;
            case EffectType.UseForce: Push(Number(0), Number(1), Number(2)); break;

            case EffectType.RecoverLifePercentHPByLevel: Tick(Beat.Heal, (int)(ByLevel(1) * givers.Traits.Hp)); break;
            case EffectType.ContinueDamagePercentHpByLevel: Tick(Beat.HurtAsHit, (int)(ByLevel(1) * givers.Traits.Hp)); break;
            case EffectType.ContinueDamagePercentMaxLifeByLevel: Tick(Beat.HurtAsHit, (int)(ByLevel(1) * givers.maxLife)); break;
            case EffectType.RecoverLifePercentMaxLifeByLevel: Tick(Beat.Heal, Heal(Number(1) * givers.maxLife)); break;
            case EffectType.ChangePosPoFangByAttri: Tick(Beat.Heal, (int)(Number(1) * givers.maxLife)); break;
            case EffectType.CureParaMultiplyAtkPer: Tick(Beat.Heal, Heal(Number(1) * givers.Traits.At)); break;
            case EffectType.DOT: Tick(Beat.Strike, Number(1)); break;
        }
    }

    /// <summary>Ticks at the interval of the first parameter for the buff's time; a buff without time ticks while it lives.</summary>
    private void Tick(Beat beat, float amount)
    {
        var interval = Number(0);
        if (interval <= 0) throw new FormatException();
        StopTicks(beat);
        EffectAddLoopListener(beat, interval, (int)((Buff?.Seconds ?? 0) / interval), amount);
    }

    /// <summary>Starts a series of ticks, and the buff's time anew.</summary>
    private void EffectAddLoopListener(Beat beat, float interval, int count, float amount)
    {
        AddTicks(beat, interval, count, amount);
        Buff?.Restart();
    }

    /// <summary>What one tick does; a fallen unit feels nothing.</summary>
    protected void OnTick(Beat beat, float amount)
    {
        if (Vitals?.Traits == null || Holder is not { IsFallen: false } holder) return;
        switch (beat)
        {
            case Beat.Hurt: Hurt(new Outcome(Luck.None, amount, amount), null); break;
            case Beat.Heal: Heal(amount); break;
            case Beat.HurtAsHit:
                holder.CountHitTaken();
                if (!holder.IsUntouchable) Hurt(new Outcome(Luck.None, amount, amount), _tickTypes);
                holder.EndBuffs(BufferEnum.BuffEndType.Attacked);
                holder.EndBuffs(BufferEnum.BuffEndType.TheAttacked);
                break;
            case Beat.Strike: StrikeHolder(amount); break;
        }
    }

    /// <summary>A hit of the giver on the holder, worked out like any other.</summary>
    private void StrikeHolder(float coefficient)
    {
        if (Holder is not { } holder || Giver is not { } giver) return;
        var hit = BuffHit(giver, holder, coefficient, null);
        if (hit.Luck != Luck.Dodged) Hurt(hit, new DamageTypes(Row?.AttackDamageType));
        holder.CountHitTaken();
        holder.EndBuffs(BufferEnum.BuffEndType.Attacked);
    }

    protected virtual void Hurt(Outcome hit, DamageTypes? types) => Vitals?.ChangeLife(-hit.Wound);

    /// <summary>Answers the amount after the holder's heal bonus; the fallen are not healed.</summary>
    protected virtual float Heal(float amount)
    {
        if (Vitals is not { Traits: not null } record || Holder is { IsFallen: true }) return 0;
        record.CureLife(ref amount);
        return amount;
    }
}
