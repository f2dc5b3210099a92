namespace Lantern.Engine;

/// <summary>Keeps writing readable: when the figure that carries it faces the other way, its node turns back.</summary>
public class Upright : Component
{
    protected override void OnLate()
    {
        if (Node.WorldScale.X < 0) Node.Scale = Node.Scale with { X = -Node.Scale.X };
    }
}
