namespace Lantern.Game.Ui;

/// <summary>Tells where its node and another stand, each as seen from the other.</summary>
public class PostionDis : Component
{
    [Bound] public Node? target;

    public Vector3 v3 => target?.FromWorld(Node.WorldPosition) ?? Vector3.Zero;
    public Vector3 v2f => target == null ? Vector3.Zero : Node.FromWorld(target.WorldPosition);
}
