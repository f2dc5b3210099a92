/*
 * Reports a clock fixed at zero and finds nothing in either lookup, so callers must handle null.
 */
namespace Lantern.Game.Pending;

public partial class Fight
{
    public float elapsedTime => 0;
    public FightCardView? getFightCardViewByRole(Role? role) => null;
    public MySkillBase? getAOESkillByClone(MySkillBase clone) => null;
}
