namespace Lantern.Game.Ui;

/// <summary>The places of its node and of another, each in the space of the other.</summary>
public class PostionDis : Component
{
    [Bound] public Node? target;

    public Vector3 v3 => target?.FromWorld(Node.WorldPosition) ?? Vector3.Zero;
    public Vector3 v2f => target == null ? Vector3.Zero : Node.FromWorld(target.WorldPosition);
}
