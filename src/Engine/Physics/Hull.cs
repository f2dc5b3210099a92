namespace Lantern.Engine;

/// <summary>A volume as it stands in the world: a rectangle, perhaps turned and with round corners, over an interval of depth.</summary>
internal readonly record struct Hull(Vector3 Centre, Vector3 Reach, Vector2 Across, float Rounding)
{
    /// <summary>Things that are this near touch, so that what rests on a floor goes on touching it.</summary>
    public const float Skin = 0.01f;

    /// <summary>Half the size of the upright box around it.</summary>
    public Vector3 Bounds => new(Along(Vector2.UnitX), Along(Vector2.UnitY), Reach.Z);

    private Vector2 Up => new(-Across.Y, Across.X);
    private bool Upright => MathF.Abs(Across.Y) < 1e-4f;

    public static Hull Of(Volume volume)
    {
        ref readonly var world = ref volume.Node.World;
        var scale = new Vector3(world.X.Length(), world.Y.Length(), world.Z.Length());
        var reach = Vector3.Abs(volume.Reach) * scale;
        var across = new Vector2(world.M11, world.M12);
        return new Hull(
            Vector3.Transform(volume.Centre, world),
            reach,
            across.LengthSquared() > 1e-12f ? Vector2.Normalize(across) : Vector2.UnitX,
            volume is Capsule ? Math.Min(reach.X, reach.Y) : 0);
    }

    public static Hull Ball(Vector3 centre, float radius) => new(centre, new Vector3(radius), Vector2.UnitX, radius);

    public bool Touches(in Hull other)
    {
        if (MathF.Abs(Centre.Z - other.Centre.Z) > Reach.Z + other.Reach.Z + Skin) return false;
        var way = (other.Centre - Centre).AsVector2();
        if (Upright && other.Upright)
        {
            var rounding = Rounding + other.Rounding;
            var gap = Vector2.Abs(way) - (Reach + other.Reach).AsVector2() + new Vector2(rounding);
            return Vector2.Max(gap, Vector2.Zero).Length() <= rounding + Skin;
        }
        foreach (var axis in (ReadOnlySpan<Vector2>)[Across, Up, other.Across, other.Up])
            if (MathF.Abs(Vector2.Dot(way, axis)) > Along(axis) + other.Along(axis) + Skin) return false;
        return true;
    }

    /// <summary>Whether a line into the picture through this point meets it.</summary>
    public bool Covers(Vector2 point)
    {
        var way = point - Centre.AsVector2();
        var gap = Vector2.Abs(new Vector2(Vector2.Dot(way, Across), Vector2.Dot(way, Up))) - Reach.AsVector2() + new Vector2(Rounding);
        return Vector2.Max(gap, Vector2.Zero).Length() <= Rounding;
    }

    private float Along(Vector2 axis) =>
        MathF.Abs(Vector2.Dot(Across, axis)) * (Reach.X - Rounding) + MathF.Abs(Vector2.Dot(Up, axis)) * (Reach.Y - Rounding) + Rounding;
}
