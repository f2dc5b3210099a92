namespace Lantern.Game.Battle.Units;

/// <summary>The hit box of a skill part on a simulated stage: it hits units that bear the other tag.</summary>
public class PVE_SkillBox : Component
{
    public void setBoxColliderActive(bool on) => Node.Get<Box>()?.Enabled = on;

    protected override void OnMade() => setBoxColliderActive(true);

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (Combat.IsRelayed || Node.Get<MySkillPart>() is not { Skill: { control: { } caster } skill } part) return;
        if (other.Node.Get<FoeControl>() is not { } target || !target.isAliveControl() || part.IsDodgedBy(target.role)) return;
        if (caster.Node.Tag is UnitTags.Player or UnitTags.Foe && other.Node.Tag != caster.Node.Tag)
            skill.PVE_SkillToEnemyAndAddBuffer(caster, skill, target);
    }
}
