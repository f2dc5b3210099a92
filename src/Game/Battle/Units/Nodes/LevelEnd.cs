namespace Lantern.Game.Battle.Units;

/// <summary>The volume at the end of a level: the army wins by reaching it, and fleeing foes escape through it.</summary>
public class LevelEnd : Component
{
    [Bound] public Puppet? m_flagAnimation;
    public bool isTriggerEnter;

    // Like the level's nodes, it is placed in the coordinates of the lane.
    protected override void OnFirst()
    {
        if (ScreenElements.getInstance?.mRoleSpace is { } lane) Node.WorldPosition = lane.ToWorld(Node.Position);
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        var registry = PVEObjectsManager.Instance;
        if (other.Node.Tag == UnitTags.Foe && other.Node.Get<FoeControl>() is { isRunAway: true, Foe_Data_LevelNode: { } node } foe)
        {
            // Its removal below adds a kill, which is taken off here.
            if (!node.runAwayArgument.isAddKillMonsterNumber) registry.totalKillMonster--;
            foe.RunAwayFinished();
        }
        else if (other.Node.Tag == UnitTags.Player && !isTriggerEnter)
        {
            isTriggerEnter = true;
            m_flagAnimation?.Play("reached");
            registry.FightVictory(PveWinType.Flag);
        }
    }
}
