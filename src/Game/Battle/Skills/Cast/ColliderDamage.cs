/*
 * Handles contact between a standing part's volume and a role, by one of two paths. A relayed
 * fight goes through the skill's trigger and then reports the hit, while a simulated one strikes
 * the unit here and adds the buffs after the blow.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>Turns the touch of a standing part's volume into a hit.</summary>
public class ColliderDamage : Component
{
    public MySkillBase? mSkill;

    public MySkillPart? mPart => Node.Get<MySkillPart>();

    protected override void OnMade() => VolumeHit.Prepare(Node)?.Enabled = true;

    public void setSkill(MySkillBase skill) => mSkill = skill;

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (mSkill is not { } skill || mPart is not { } part || other.Node.Get<Role>() is not { } role) return;
        var hit = new VolumeHit(skill, part);
        if (Combat.IsRelayed)
        {
            pvp_RolePlaySkill(hit, role);
        }
        else if (role.Unit() is { } enemy && hit.Counts(enemy) && !hit.IsOfCastersKind(enemy))
        {
            skill.skillAttackTarget = enemy.Node;
            hit.Strike(enemy, buffsFirst: false);
            skill.PVE_addBufferToEnemy(skill, enemy);
        }
    }

    private static void pvp_RolePlaySkill(VolumeHit hit, Role role)
    {
        // The trigger is more than a test: it records the role as a target and plays the damage
        // part, so it runs before the check on who reports.
        if (hit.Skill.mRole is not { } caster || !hit.Skill.mTrigger(hit.Skill, role, hit.Part)) return;
        role.attackedByOther(caster);
        if (!caster.IsOwnOrRobot()) return;
        hit.Shake();
        hit.Report(caster, role);
    }
}
