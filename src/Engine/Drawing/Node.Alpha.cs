namespace Lantern.Engine;

public sealed partial class Node
{
    private float? _alpha;

    /// <summary>Fades the node and all below it. Where the node has a widget or panel, this is that one's alpha.</summary>
    public float Alpha
    {
        get => Get<Area>()?.Alpha ?? _alpha ?? 1;
        set
        {
            _alpha = value;
            Get<Area>()?.Alpha = value;
        }
    }

    /// <summary>Whether <see cref="Alpha"/> was ever set: only then does a widget's alpha reach the nodes below.</summary>
    internal bool Fades => _alpha != null;

    /// <summary>From the node's own space to the world's picture plane.</summary>
    internal Matrix3x2 Flat
    {
        get
        {
            ref readonly var world = ref World;
            return new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        }
    }
}
