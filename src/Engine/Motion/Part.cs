namespace Lantern.Engine;

/// <summary>A picture of a puppet. The puppet draws all its parts as one thing, by their depth.</summary>
public class Part : Picture
{
    /// <summary>The point about which motions turn and scale it, from the middle of the picture.</summary>
    public Vector2 Joint { get; set; }

    internal override Drawn? Leader => Node.Above<Puppet>();
}
