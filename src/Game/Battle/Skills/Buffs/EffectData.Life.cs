/*
 * Carries out effects that heal, hurt, shield or push, either at once or through timed ticks. Act
 * handles what the holder's own record can answer and passes the remaining kinds to ActByApplier,
 * which needs the applier's attributes. Tick turns the parameters into an interval, a count and an
 * amount, and EffectAddLoopListener registers the loop on the shared buffer timer. Timer callbacks
 * check CanTick first, then end in Heal, Hurt or Strike. StopTicks must know the callbacks in use,
 * since loops are removed by their delegate.
 */
using static Lantern.Game.Config.EffectEnum;

namespace Lantern.Game.Battle.Skills;

// The kinds that act once or in ticks and are never taken back: heals, hurts, shields, pushes.
public partial class EffectData
{
    /// <summary>
    /// Raised once a loop has been registered, so that StopTicks can skip effects that never
    /// ticked.
    /// </summary>
    private bool isAddLoopListener;

    /// <summary>
    /// The amounts for ticks are worked out here once, so a later change of maximum life does not
    /// alter a running series.
    /// </summary>
    private void Act(EffectType kind, FoeAttributeData record, FoeAttribueDBNode row)
    {
        switch (kind)
        {
            // The loss is cut to a whole number, so 0.25 of 1050 takes 262. It goes straight to
            // the record, without the number or the red flash that Hurt shows.
            case EffectType.MaxLifePercentDamage: record.ChangeLife(-(int)(record.maxLife * Number(0))); break;
            case EffectType.CureParaMultiplyMaxHp:
                // Must come before the heal, because Heal refuses a fallen unit and answers 0.
                if (control is { foeState: PVERoleState.Death }) control.foeState = PVERoleState.Alive;
                Heal(Number(0) * record.maxLife);
                break;
            case EffectType.GetShiedByMaxLife: bufferData?.shield = record.maxLife * Number(0); break;
            // HasSkill is true only for a holder that has a role, which is what lets control be
            // used here without a check.
            case EffectType.ResetCD when HasSkill(Text(0)): Combat.Fight?.getFightCardViewByRole(control!.role)?.resetCD(false); break;

            case EffectType.ContinueDamage: Tick(changLife_ContinueDamage, Whole(1)); break;
            case EffectType.ContinueRecoverLife: Tick(changLife_RecoverLife, Whole(1)); break;
            case EffectType.LifeReservePercent: Tick(changLife_RecoverLifePercent, Number(1) * record.maxLife); break;
            case EffectType.LifeDamagePercent: Tick(effect_DamagePercent, (int)(Number(1) * record.maxLife)); break;
            case EffectType.RecoverLifeByLevel: Tick(changLife_RecoverLife, (int)ByLevel(1)); break;
            case EffectType.ContinueDamageByLevel: Tick(effect_DamagePercent, (int)ByLevel(1)); break;
            default:
                // Without an applier that has attributes, the remaining kinds do nothing.
                if (attackCtrl?.foeData?.attribute_FoeData is { foeAttribute: not null } applier) ActByApplier(kind, row, applier);
                break;
        }
    }

    /// <summary>
    /// Amounts here scale with the applier's attack or life, yet act on the holder.
    /// </summary>
    private void ActByApplier(EffectType kind, FoeAttribueDBNode row, FoeAttributeData applier)
    {
        var appliers = applier.foeAttribute;
        switch (kind)
        {
            case EffectType.CureParaMultiplyAtk: Heal(Number(0) * appliers.At); break;
            // With a parameter of 0.5, an attack of 200 and a ShieldAdd of 0.2, the shield is 0.5
            // * 200 * 1.2 = 120.
            case EffectType.ChangeShields: bufferData?.shield = Number(0) * appliers.At * (1 + row.ShieldAdd); break;
            case EffectType.BuffDamage: Strike(Number(0)); break;
            case EffectType.UseForce: Push(new Vector3(Number(0), Number(1), Number(2))); break;

            case EffectType.RecoverLifePercentHPByLevel: Tick(changLife_RecoverLife, (int)(ByLevel(1) * appliers.Hp)); break;
            case EffectType.ContinueDamagePercentHpByLevel: Tick(effect_DamagePercent, (int)(ByLevel(1) * appliers.Hp)); break;
            case EffectType.ContinueDamagePercentMaxLifeByLevel: Tick(effect_DamagePercent, (int)(ByLevel(1) * applier.maxLife)); break;
            // Heal runs once immediately, and the amount it answers becomes the payload of the
            // ticks. For a fallen holder that is 0.
            case EffectType.RecoverLifePercentMaxLifeByLevel: Tick(changLife_RecoverLifePercent, Heal(Number(1) * applier.maxLife)); break;
            case EffectType.ChangePosPoFangByAttri: Tick(changLife_RecoverLife, (int)(Number(1) * applier.maxLife)); break;
            case EffectType.CureParaMultiplyAtkPer: Tick(changLife_RecoverLifePercent, Heal(Number(1) * appliers.At)); break;
            // The payload is a coefficient, not an amount: Strike computes a new hit at each tick.
            case EffectType.DOT: Tick(effect_DamageDot, Number(1)); break;
        }
    }

    /// <summary>Ticks at the interval of the first parameter for the buff's time; a buff without time ticks while it lives.</summary>
    private void Tick(MethodDelegate tick, float amount)
    {
        var interval = Number(0);
        // The interval divides the buff's time below, so zero or less is rejected as a malformed
        // parameter.
        if (interval <= 0) throw new FormatException();
        // Applying the effect again restarts its series instead of running a second one beside it.
        BufferData.Timers.removeTimeLoopListener(BufferData.BufferTimer, tick, true);
        // The count is cut down, so 7 seconds at an interval of 2 gives 3 ticks. The amount is a
        // float by now, and must be: the callbacks unbox it as float, and a boxed int would throw.
        EffectAddLoopListener(interval, tick, (int)(bufferTime / interval), amount);
    }

    /// <summary>Starts a series of ticks, and the buff's time anew.</summary>
    public void EffectAddLoopListener(float interval, MethodDelegate tick, int count, object? payload)
    {
        isAddLoopListener = true;
        BufferData.Timers.addTimeLoopListener(BufferData.BufferTimer, interval, tick, count, payload, true);
        bufferData?.freshEndTime();
    }

    private void StopTicks()
    {
        if (!isAddLoopListener) return;
        // A delegate made anew from the same instance and method equals the registered one, so
        // removal finds it. A new tick method must be added to this list, or its loop would
        // outlive the effect.
        ReadOnlySpan<MethodDelegate> ticks =
        [
            changLife_ContinueDamage, changLife_RecoverLife, changLife_RecoverLifePercent,
            effect_DamagePercent, effect_DamagePercentBalance, effect_DamageDot,
        ];
        foreach (var tick in ticks) BufferData.Timers.removeTimeLoopListener(BufferData.BufferTimer, tick, true);
    }

    /// <summary>
    /// Asked again at each tick, since the holder may have fallen since the last. When true,
    /// control is not null.
    /// </summary>
    private bool CanTick => attribute_FoeData?.foeAttribute != null && control.Alive() && control.foeState != PVERoleState.Death;

    public void changLife_ContinueDamage(object? payload)
    {
        // Goes straight to Hurt, so it neither counts as a hit taken nor removes buffs that end on
        // being attacked.
        if (CanTick) Hurt(new DamageResult(PlayTipsDamageType.none, PlayTipsType.none, (float)payload!, attackCtrl, control));
    }

    public void changLife_RecoverLife(object? payload)
    {
        if (CanTick) Heal((float)payload!);
    }

    /// <summary>
    /// A separate method gives this series its own delegate, so starting or stopping it leaves a
    /// changLife_RecoverLife loop running.
    /// </summary>
    public void changLife_RecoverLifePercent(object? payload) => changLife_RecoverLife(payload);

    public void effect_DamagePercent(object? payload)
    {
        // The damage type follows the stored result once that has an enemy, for instance after a
        // Strike, and is iceDamage otherwise.
        var type = damageResult.enemy != null ? damageResult.damageType : PlayTipsDamageType.iceDamage;
        // The amount is wrapped because the method called expects a DamageResult as payload, not a
        // float.
        effect_DamagePercentBalance(new DamageResult(type, PlayTipsType.none, (float)payload!, attackCtrl, control));
    }

    /// <summary>A tick that counts as a hit taken.</summary>
    public void effect_DamagePercentBalance(object? payload)
    {
        if (!CanTick) return;
        var holder = control!;
        // The hit is counted and the buffs below are removed even when the holder cannot be
        // attacked; only the loss of life is skipped.
        holder.CountHitTaken();
        if (!holder.IsCannotBeAttack) Hurt((DamageResult)payload!);
        holder.RemoveAllBuffer((int)BufferEnum.BuffEndType.Attacked, null);
        holder.RemoveAllBuffer((int)BufferEnum.BuffEndType.TheAttacked, null);
    }

    public void effect_DamageDot(object? payload)
    {
        if (CanTick) Strike((float)payload!);
    }

    /// <summary>A hit of the applier on the holder, through the damage formula.</summary>
    private void Strike(float coefficient)
    {
        if (control is not { } holder || attackCtrl?.foeData == null) return;
        // Kept in the field because effect_DamagePercent takes its damage type from there.
        damageResult = BuffHit(attackCtrl, holder, coefficient, bufferData?.ownerSkill);
        // A miss costs no life, but it still counts as a hit taken and ends the buffs that an
        // attack ends.
        if (damageResult.specialType != PlayTipsType.miss) Hurt(damageResult);
        holder.CountHitTaken();
        holder.RemoveAllBuffer((int)BufferEnum.BuffEndType.Attacked, null);
    }

    /// <summary>Computes a hit that a copy of the skill marks as this buff's, for the hooks and the statistics.</summary>
    private DamageResult BuffHit(FoeControl from, FoeControl to, float coefficient, MySkillBase? skill, float attack = -1)
    {
        var row = effectDBNode!;
        // The marks go on a copy, so the owner's skill stays unmarked. Without a skill, the
        // formula is given null.
        var copy = skill?.clone(skill, "");
        if (copy != null)
        {
            // Without a buff the id is -1, which the DamageAddByBuff hook ignores, as it asks for
            // an id above 0.
            copy.mEventType = MySkillEventType.buff;
            (copy.buffID, copy.abnormalDamageBool, copy.mRole) = (bufferData?.bufferID ?? -1, row.AbnormalDamageBool, from.role);
            if (to.role != null) copy.setEnemy(to.role);
        }
        var hit = RoleDamege.getInstance.PVEBaseDamageCompute(from, to, coefficient, row.AbnormalDamageBool > 0, row.AttackDamageType, copy,
            attack);
        // The copy owns a node, which can go only after the formula has used the copy.
        copy?.Node.DestroyNow();
        return hit;
    }

    private void Hurt(DamageResult hit)
    {
        // Losing life may end this very buff, so nothing of it is read afterwards.
        if (attribute_FoeData is not { foeAttribute: { } row } record || control?.role is not { } role) return;
        // The number shown is the raw damage, while the life lost is damageValue, so the two may
        // differ.
        Combat.ShowNumber(role, hit.rawDamageValue, hit.damageType, hit.specialType);
        record.ChangeLife(-hit.damageValue);
        if (hit.damageValue > 0) role.hurtRed();
        role.updateBloodSlider(row.Hp, record.maxLife, null);
    }

    /// <summary>Answers the amount after the holder's heal bonus; the fallen are not healed.</summary>
    private float Heal(float amount)
    {
        if (attribute_FoeData is not { foeAttribute: { } row } record || control is { foeState: PVERoleState.Death }) return 0;
        // CureLife rewrites the amount through the reference, so the number shown and the answer
        // are what it made of it.
        record.CureLife(ref amount);
        Combat.ShowNumber(control?.role, amount, PlayTipsDamageType.recover);
        control?.role?.updateBloodSlider(row.Hp, record.maxLife, null);
        return amount;
    }

    /// <summary>Throws the holder away from the applier.</summary>
    private void Push(Vector3 force)
    {
        if (control == null || control == attackCtrl) return;
        // Math.Sign turns the sideways force away from the applier: a holder at 8 with the applier
        // at 3 keeps X = 5, and at 1 gets -5. At equal positions the sideways part is 0.
        VolumeHit.KnockUp(control, force with { X = force.X * Math.Sign(control.Node.Position.X - attackCtrl!.Node.Position.X) });
    }
}
