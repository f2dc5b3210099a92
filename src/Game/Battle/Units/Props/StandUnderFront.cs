namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Moves its object under the foremost of the army; fails when that is the drummer or nobody.</summary>
public class StandUnderFront : TreeTask
{
    public override Status OnTick()
    {
        var front = RoleProbe.Instance.mTeam1.Where(own => own.Alive() && !own.isDead()).MaxBy(own => own.X);
        if (front == null || front == RoleProbe.Instance.ccLeader) return Status.Failure;
        Node.Position = Node.Position with { X = front.X };
        return Status.Success;
    }
}
