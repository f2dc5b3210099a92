namespace Lantern.Engine;

/// <summary>A capsule that code moves and solids stop. It has no weight of its own.</summary>
public sealed class Walker : Capsule
{
    /// <summary>Whether the last move ended on a floor.</summary>
    public bool OnGround { get; private set; }

    public void Move(Vector3 way)
    {
        if (!On) return;
        var gone = Node.Stage.Service<Contacts>().Slide(this, way);
        Node.WorldPosition += gone;
        OnGround = way.Y < 0 && gone.Y > way.Y;
    }
}
