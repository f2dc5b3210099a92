namespace Lantern.Engine;

/// <summary>A picture of a puppet. The puppet draws all its parts as one thing, by their depth.</summary>
public class Part : Picture
{
    /// <summary>The point about which motions turn and scale it, from the middle of the picture.</summary>
    public Vector2 Joint { get; set; }

    /// <summary>Without a joint, a picture that was drawn around its point (0, 0) hangs from the node by that point.</summary>
    public override Rect Bounds
    {
        get
        {
            var box = base.Bounds;
            if (Joint != Vector2.Zero || Image is not { } image || image.Origin == new Vector2(-image.Size.X, image.Size.Y) / 2) return box;
            var pin = image.Origin * new Vector2(box.Width, box.Height) / image.Size;
            return box with { X = box.X - pin.X, Y = box.Y - pin.Y };
        }
    }

    internal override Drawn? Leader => Node.Above<Puppet>();
}
