namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of the own side's leader, around whom the formation stands and who plays the ultimate.</summary>
public class LeaderAI : RoleBaseAI
{
    public override void mVictory() => Celebrate();

    /// <summary>The leader casts nothing on command, but leads the blow.</summary>
    public override void mPlaySkill(bool res, int skillType)
    {
        if (res)
            mRole?.playMotion(skillType == RoleAIFace.BreakSkill ? RoleMotionType.skill2 : RoleMotionType.attack, mRole.getTimeScale());
    }

    public override void mPlayDaZhao()
    {
        if (_entity != null)
            SkillManager.getInstance.playSkillSieve(_entity, 0);
    }
}
