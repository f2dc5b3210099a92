/*
 * Changes the damage of a hit while it is being computed, for effects whose row type is one of the
 * kinds listed here. onDamage takes the figure by reference and, by the side its holder is on,
 * passes it to OnDealing or OnTaking, whose answer replaces it. Some kinds also act at once: they
 * heal the holder, hurt the attacker, spread the hit over timed ticks or strike back. Malformed
 * parameters surface as a FormatException, which onDamage logs.
 */
namespace Lantern.Game.Battle.Skills;

public enum DamageEffectType
{
    /// <summary>
    /// Members without a number continue from the one before, so these run 32, 33, 34, 35. They are
    /// compared with the row's Type, so inserting a member in the middle would shift the meaning of
    /// existing rows.
    /// </summary>
    DamageIntoLife = 15, DamageReflectPercentByLevel = 32, DamageReflectByLevel, DamageAddPercentByLevel, DamageAddByLevel,
    ReductionEnemyDenfenseByLevel = 37, AddDamOfLiaoLuan = 69, FightBack = 87, DamageBalance = 89, DamageOnce, DamageAddByBuff = 98,
}

// The kinds that act while a hit is computed.
public partial class EffectData
{
    /// <summary>A counter is under way: two units that both fight back must not answer each other for ever.</summary>
    private bool _fightingBack;

    /// <param name="control">The other unit of the hit.</param>
    public void onDamage(MySkillBase? attackMySkillBase, ref float damage, FoeControl? control, BackType backType,
        DamageResult damageResult)
    {
        // A row of another type leaves both the damage and isExcuteEffect untouched.
        if (effectDBNode is not { } row || !Enum.IsDefined((DamageEffectType)row.Type)) return;
        var kind = (DamageEffectType)row.Type;
        try
        {
            // In the attackerBefore phase the share is cut to a whole number before it is
            // subtracted: 102 at a level value of 0.25 loses 25, not 25.5, and becomes 77.
            damage = backType switch
            {
                BackType.attackering => OnDealing(kind, damage, attackMySkillBase, control),
                BackType.attackedering => OnTaking(kind, damage, attackMySkillBase, control, damageResult),
                BackType.attackerBefore when kind == DamageEffectType.ReductionEnemyDenfenseByLevel => damage - (int)(ByLevel() * damage),
                _ => damage,
            };
            // Set even when the kind left the figure as it was, but not when its parameters failed
            // to parse.
            isExcuteEffect = true;
        }
        catch (FormatException)
        {
            // The exception comes before the assignment, so the caller keeps the damage it passed
            // in.
            LogBadParameters(row);
        }
    }

    private float OnDealing(DamageEffectType kind, float damage, MySkillBase? skill, FoeControl? target)
    {
        // Here control is the holder, who deals the hit, while target is the unit being hit. The
        // heal is a share of the damage and leaves the damage itself alone.
        if (kind == DamageEffectType.DamageIntoLife && control != null) Heal(ByLevel() * damage);
        // An empty parameter 4 grants the bonus against any vocation. The level kinds add whole
        // numbers (102 at 0.25 becomes 127), while AddDamOfLiaoLuan multiplies without rounding,
        // and only for the skill whose id is parameter 0.
        return kind switch
        {
            DamageEffectType.DamageAddPercentByLevel when target != null && (Text(4).Length == 0 || Whole(4) == Vocation(target)) =>
                damage + (int)(ByLevel() * damage),
            DamageEffectType.DamageAddByLevel => damage + (int)ByLevel(),
            DamageEffectType.AddDamOfLiaoLuan when skill?.Id == Whole(0) => damage * (1 + Number(1)),
            _ => damage,
        };
    }

    /// <summary>
    /// Null for an unknown vocation never equals a number, so a bonus bound to a vocation is then
    /// withheld.
    /// </summary>
    private static int? Vocation(FoeControl unit) => unit.pveRoleType switch
    {
        PVERoleType.Role => unit.role?.monsterDBNode?.vocationType,
        PVERoleType.Enemy => unit.foeData?.basic_FoeData?.VocationType,
        _ => null,
    };

    private float OnTaking(DamageEffectType kind, float damage, MySkillBase? skill, FoeControl? attacker, DamageResult result)
    {
        // A hit without a skill counts as normal too.
        var isNormal = skill is not { AbnormalDamageBool: > 0 };
        var attackers = attacker?.foeData?.attribute_FoeData;
        switch (kind)
        {
            case DamageEffectType.DamageReflectPercentByLevel or DamageEffectType.DamageReflectByLevel when attackers != null:
                // The by-level kind reflects a flat amount, the percent kind a share: a level
                // value of 0.25 on 200 damage takes 50 life from the attacker.
                var reflected = ByLevel() * (kind == DamageEffectType.DamageReflectByLevel ? 1 : damage);
                attackers.ChangeLife(-reflected);
                return damage + (int)reflected;
            case DamageEffectType.DamageOnce when attackers != null:
                return damage + Number(1) * attackers.foeAttribute.At;
            case DamageEffectType.DamageAddByBuff when skill is { buffID: > 0 } && control != null:
                return AddByBuff(damage, skill.buffID, RoleDamege.getInstance.getValidOwn(control));
            case DamageEffectType.DamageBalance when isNormal && damage > 0:
                // If the tick count is invalid, Spread throws before the 0 is returned, so the hit
                // keeps its full damage instead of vanishing.
                Spread(this, damage, result.damageType);
                return 0;
            case DamageEffectType.FightBack when isNormal && attackers != null && control != null && !_fightingBack:
                FightBack(control, attacker!, damage, skill);
                return damage;
            default:
                return damage;
        }
    }

    /// <summary>Entries are "buff id|rate" or "buff id|rate|rate per copy held".</summary>
    private float AddByBuff(float damage, int buffID, FoeControl holder)
    {
        foreach (var entry in Parameters)
        {
            // An entry with fewer than two pieces is skipped. Bonuses compound: for "7|0.5|0.25",
            // buff 7, 100 damage and two copies held, 100 becomes 150, then 150 + 0.25 * 150 * 2 =
            // 225.
            if (entry.Split('|') is not [var id, var rate, .. var perCopy] || int.Parse(id) != buffID) continue;
            damage += float.Parse(rate) * damage;
            if (perCopy.Length > 0) damage += float.Parse(perCopy[0]) * damage * (holder.foeData?.getBuffCount(buffID) ?? 0);
        }
        return damage;
    }

    /// <summary>Lets a balancing effect deal the damage to its holder in so many ticks at its interval.</summary>
    private void Spread(EffectData balance, float damage, PlayTipsDamageType type)
    {
        var ticks = balance.Whole(0);
        if (ticks <= 0) throw new FormatException();
        // The ticks share one payload with equal parts, so 300 over 3 ticks is 100 a tick. No
        // attacker is given.
        var share = new DamageResult(type, PlayTipsType.none, damage / ticks, null, balance.control);
        EffectAddLoopListener(balance.Number(1), balance.effect_DamagePercentBalance, ticks, share);
    }

    /// <summary>Strikes back with the damage just taken as the attack.</summary>
    private void FightBack(FoeControl holder, FoeControl attacker, float damage, MySkillBase? skill)
    {
        // Read before the flag is raised, so a parameter that fails to parse cannot leave it
        // raised.
        var coefficient = Number(0);
        _fightingBack = true;
        var hit = BuffHit(holder, attacker, coefficient, skill, damage);
        _fightingBack = false;
        if (hit.damageValue <= 0 || attacker.foeData is not { } data) return;

        // If the attacker holds several balancing effects, the last one in buff order takes the
        // counter.
        var balance = data.bufferList.SelectMany(buff => buff.effectList)
            .LastOrDefault(row => row.Type == (int)DamageEffectType.DamageBalance && row.ParaList.Length > 0);
        if (balance != null)
        {
            // This temporary effect makes the attacker the holder, because the ticks find whom to
            // hurt through the instance they belong to.
            Spread(new EffectData(balance) { control = attacker, attribute_FoeData = data.attribute_FoeData }, hit.damageValue,
                hit.damageType);
            return;
        }
        Combat.ShowNumber(attacker.role, (int)hit.damageValue, hit.damageType);
        data.attribute_FoeData.ChangeLife(-hit.damageValue);
    }
}
