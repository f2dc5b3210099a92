/*
 * Answers the questions of the battle rules from the unit's data, its role and its state, through
 * explicit members that callers reach only by way of IFighter.
 */
namespace Lantern.Game.Battle.Units;

// The unit as the rules of blows and buffs see it.
public partial class FoeControl : IFighter
{
    Vitals IFighter.Vitals => foeData!.attribute_FoeData;

    int IFighter.Level => role.Level() ?? 0;

    /// <summary>
    /// A Role prefers the vocation of its monster row and falls back to the foe row; an Enemy reads
    /// the foe row alone.
    /// </summary>
    int? IFighter.Vocation => pveRoleType switch
    {
        PVERoleType.Role => role?.monsterDBNode?.vocationType ?? foeData?.basic_FoeData?.VocationType,
        PVERoleType.Enemy => foeData?.basic_FoeData?.VocationType,
        _ => null,
    };

    IFighter IFighter.Striker => RoleDamege.getInstance.getValidOwn(this);

    bool IFighter.IsFallen => !this.Alive() || foeState == PVERoleState.Death;

    bool IFighter.IsUntouchable => IsCannotBeAttack;

    float IFighter.ArmourConstant
    {
        get
        {
            // Without an entity, or with a monster's, the figure comes from the unit's row, which
            // must exist by now.
            if (role?.mEntity is null or MonsterEntity) return this.Row()!.DefAttr;
            if (role.Vo.Attributes is { } attributes) return attributes.DefAttr;
            MyDebug.LogError("我方战斗实体，没有属性");
            return 0;
        }
    }

    IReadOnlyList<IBuff> IFighter.Buffs => foeData?.bufferList ?? [];

    void IFighter.GetUp() => foeState = PVERoleState.Alive;

    void IFighter.End(IBuff buff, IFighter? by) => foeData?.removeBufferInBufferList((BufferData)buff, (FoeControl?)by);
}
