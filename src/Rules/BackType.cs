namespace Lantern.Rules;

/// <summary>Where in a blow buffs act: on the damage (1, 2) or on the target's defence (3, 4). Odd values: the attacker's buffs.</summary>
public enum BackType { attackering = 1, attackedering, attackerBefore, attackederBefore }

/// <summary>The kinds of effect that act while a blow is worked out.</summary>
public enum DamageEffectType
{
    DamageIntoLife = 15, DamageReflectPercentByLevel = 32, DamageReflectByLevel, DamageAddPercentByLevel, DamageAddByLevel,
    ReductionEnemyDenfenseByLevel = 37, AddDamOfLiaoLuan = 69, FightBack = 87, DamageBalance = 89, DamageOnce, DamageAddByBuff = 98,
}
