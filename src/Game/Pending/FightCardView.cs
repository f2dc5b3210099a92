/*
 * Accepts a card's display calls without acting on them; cloneSkill returns null, so callers must
 * cope with getting no clone.
 */
namespace Lantern.Game.Pending;

public partial class FightCardView : Component
{
    public Entity? entity;
    public void HitChangeColor() { }
    public void resetCD(bool flag) { }
    public MySkillBase? cloneSkill(MySkillBase skill, string name, bool isAOE) => null;

    // Attack animations backwards, attacked animations forwards, finishEnemyExtraSkill.
    public void PlayAttacked() { }
}
