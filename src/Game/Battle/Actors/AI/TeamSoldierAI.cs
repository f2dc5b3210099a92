namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of a hero or soldier of the own side.</summary>
public class TeamSoldierAI : SoliderAI
{
    private const float SecondsBetweenAttacks = 6;

    /// <summary>Answering yes starts the wait for the next attack.</summary>
    public override bool mHasCanAttack()
    {
        if (!base.mHasCanAttack() || mRole?.mRoleState == RoleState.Dodge)
            return false;
        mAddWaitTime(SecondsBetweenAttacks);
        return true;
    }
}
