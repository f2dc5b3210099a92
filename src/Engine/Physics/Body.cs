namespace Lantern.Engine;

/// <summary>Lets a node fly, fall and come to rest. Floors and walls stop it by its solid volume or its walker.</summary>
public sealed class Body : Component
{
    private const float Friction = 0.6f, SlowestSpeed = 1;

    // How bodies fall, in units a second, each second.
    private static readonly Vector3 Fall = new(0, -981, 0);

    public float Mass { get; set; } = 1;
    public float Drag { get; set; }
    public bool Gravity { get; set; } = true;

    /// <summary>Off: nothing stops it and nothing meets it.</summary>
    public bool Collides { get; set; } = true;

    /// <summary>Units a second. Exactly zero at rest on a floor, and never while it falls freely.</summary>
    public Vector3 Velocity { get; set => field = float.IsFinite(value.LengthSquared()) ? value : Vector3.Zero; }

    /// <summary>1 for each axis along which it never moves.</summary>
    public Vector3 Frozen { get; set; }

    /// <summary>A force that acts for one fixed step.</summary>
    public void Push(Vector3 force) => Velocity += force * Now.FixedStep / Math.Max(Mass, 1e-6f) * (Vector3.One - Frozen);

    protected override void OnShown() => Node.Stage.Service<Contacts>().Bodies.Add(this);
    protected override void OnHidden() => Node.Stage.Service<Contacts>().Bodies.Remove(this);

    internal void Step(Contacts contacts)
    {
        var pull = (Gravity ? Fall : Vector3.Zero) * (Vector3.One - Frozen);
        var speed = (Velocity * (Vector3.One - Frozen) + pull * Now.FixedStep) / (1 + Drag * Now.FixedStep);
        var way = speed * Now.FixedStep;
        var gone = Collides && way != Vector3.Zero && Shell() is { } shell ? contacts.Slide(shell, way) : way;
        if (gone != Vector3.Zero) Node.WorldPosition += gone;

        for (var axis = 0; axis < 3; axis++)
            if (gone[axis] != way[axis]) speed[axis] = 0;
        if (way.Y < 0 && gone.Y > way.Y)
        {
            var left = speed.Length() - Friction * MathF.Abs(pull.Y) * Now.FixedStep;
            speed = left < SlowestSpeed ? Vector3.Zero : Vector3.Normalize(speed) * left;
        }
        else if (pull != Vector3.Zero && speed.LengthSquared() < 1e-6f)
        {
            speed = Vector3.Normalize(pull) * 1e-3f;    // at the top of an arc it must not count as landed
        }
        Velocity = speed;
    }

    private Volume? Shell()
    {
        foreach (var part in Node.ComponentArray)
            if (part is Volume { On: true } volume && (volume.Solid || volume is Walker)) return volume;
        return null;
    }
}
