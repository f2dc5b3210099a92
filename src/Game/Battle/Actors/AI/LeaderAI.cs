namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of the own side's leader, around whom the formation stands and who plays the ultimate.</summary>
public class LeaderAI : RoleBaseAI
{
    public override void mVictory() => Celebrate();

    /// <summary>In a level the leader attacks with its army; in a relayed fight it only plays the motion.</summary>
    public override void mPlaySkill(bool res, int skillType)
    {
        if (!res)
            return;
        if (GameData.fightType == 0 && _entity is PlayerEntity player && mRole?.mGetSkill(skillType, only: true) != null)
            SkillManager.ChooseForCommand(player, player.getAttributConfigID());
        else
            mRole?.playMotion(skillType == RoleAIFace.BreakSkill ? RoleMotionType.skill2 : RoleMotionType.attack, mRole.getTimeScale());
    }

    public override void mPlayDaZhao()
    {
        if (_entity != null)
            SkillManager.getInstance.playSkillSieve(_entity, 0);
    }
}
