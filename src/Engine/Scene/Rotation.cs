namespace Lantern.Engine;

/// <summary>Turns as angles in degrees (about z, then x, then y) and as quaternions.</summary>
public static class Rotation
{
    public static Quaternion FromAngles(Vector3 angles)
    {
        var radians = Vector3.DegreesToRadians(angles);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    public static Vector3 ToAngles(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        var x = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        var radians = MathF.Abs(m.M32) < 0.99999f
            ? new Vector3(x, MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22))
            : new Vector3(x, MathF.Atan2(-m.M13, m.M11), 0);
        // Rounding keeps a half turn at exactly 180 and no turn from reading 359.99997.
        return Wrap(Vector3.Round(Vector3.RadiansToDegrees(radians) * 1000) / 1000);
    }

    /// <summary>The turn that points the z axis along a way and keeps y up.</summary>
    public static Quaternion Along(Vector3 way) =>
        Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)), 0);

    /// <summary>The same angles, each from 0 to below 360.</summary>
    public static Vector3 Wrap(Vector3 angles) => new(Wrap(angles.X), Wrap(angles.Y), Wrap(angles.Z));

    private static float Wrap(float angle) => angle is >= 0 and < 360 ? angle : (angle % 360 + 360) % 360;
}
