namespace Lantern.Game.Battle.Actors;

// The hit formulas between two value objects.
public partial class Role
{
    private const float HighestChance = 0.35f;
    private const float HighestArmour = 0.8f;

    public virtual bool mHasCanDefence(RoleVo enemy) =>
        HasChance((enemy.parryValue - Vo.parryDefenceValue) / (enemy.parryValue + Vo.level * 100));

    public virtual bool mHasCanCritical(RoleVo enemy) =>
        HasChance((Vo.criticalValue - enemy.criticalValue) / (Vo.criticalValue + enemy.level * 100));

    public virtual int mGetDamage(RoleVo enemy)
    {
        var armour = Math.Min(Math.Max(enemy.defend - Vo.defenceDecrease, 0) / Math.Max(enemy.defend + Vo.level * 50, 1), HighestArmour);
        var bonus = (1 + Vo.operateDamageParameter) * (1 + Vo.damageIncrease - enemy.damageReduction);
        var luck = (1 - 0.5f * Vo.parryParameter) * (1 + 0.5f * Vo.criticalParameter) * Chance.Int(95, 105) / 100;
        var hits = Vo.attackNumber > 0 ? Vo.attackNumber : 1;
        return (int)Math.Max(1, bonus * enemy.attack * (1 - armour) * luck / hits);
    }

    private static bool HasChance(float share) => CommonTool.getChance(100 * Math.Min(share, HighestChance));
}
