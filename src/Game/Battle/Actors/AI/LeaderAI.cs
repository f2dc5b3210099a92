namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of the own side's leader, around whom the formation stands and who plays the ultimate.</summary>
public class LeaderAI : RoleBaseAI
{
    public override void mVictory() => Celebrate();

    public override void mPlayDaZhao()
    {
        if (_entity != null)
            SkillManager.getInstance.playSkillSieve(_entity, 0);
    }
}
