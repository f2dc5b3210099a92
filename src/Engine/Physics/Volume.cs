namespace Lantern.Engine;

/// <summary>A piece of space on a node. It turns in the picture plane only; depth is an interval.</summary>
public abstract class Volume : Component
{
    public Vector3 Centre { get; set; }

    /// <summary>Stops walkers and bodies. Any other volume lets them through, and only tells of the contact.</summary>
    public bool Solid { get; set; }

    /// <summary>Half the width, height and depth, in the node's own units.</summary>
    internal abstract Vector3 Reach { get; }

    /// <summary>Switched on since the last fixed step.</summary>
    internal bool Fresh { get; set; }

    protected override void OnShown()
    {
        Fresh = true;
        Node.Stage.Service<Contacts>().Volumes.Add(this);
    }

    protected override void OnHidden() => Node.Stage.Service<Contacts>().Volumes.Remove(this);
}

/// <summary>A box; in the interface, the area that takes touches.</summary>
public sealed class Box : Volume
{
    public Vector3 Size { get; set; }

    /// <summary>Swallows touches and tells nobody.</summary>
    public bool Silent { get; set; }

    /// <summary>It opened by itself: clicks count only after a while, since the first ones are meant for what lay there.</summary>
    public bool Sudden { get; set; }

    internal override Vector3 Reach => Size / 2;
}

/// <summary>An upright shape with round ends; without height, a ball.</summary>
public class Capsule : Volume
{
    public float Radius { get; set; }
    public float Height { get; set; }

    internal override Vector3 Reach => new(Radius, Math.Max(Radius, Height / 2), Radius);
}
