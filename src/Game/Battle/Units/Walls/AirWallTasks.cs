namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Puts up the unit's wall, unless it has one: at <see cref="wallPos"/>, or where the unit stands.</summary>
public class CreateAirWall : MyAction
{
    public AirWallType airWallType;
    public Vector3 wallPos;

    public override void OnStart()
    {
        var wall = Tree.NeedVar<Node?>(TreeVariables.AirWall, null);
        if (foeControl == null || airWallType == AirWallType.None || wall.Value.Alive()) return;
        wall.Value = AirWallObj.CreateAirWall(Node, wallPos == Vector3.Zero ? Node.Position : wallPos, airWallType)?.Node;
    }
}

/// <summary>Takes the unit's wall down.</summary>
public class DestoryAirWall : TreeTask
{
    public override void OnStart()
    {
        if (Tree.Var<Node?>(TreeVariables.AirWall) is not { } wall) return;
        if (wall.Value.Alive()) wall.Value.Get<AirWallObj>()?.Dispose();
        wall.Value = null;
    }
}
