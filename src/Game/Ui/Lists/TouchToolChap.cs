namespace Lantern.Game.Ui;

/// <summary>Moves a far layer a little against the panning of its node.</summary>
public class TouchToolChap : Component
{
    private const float Parallax = 630f / 2972;

    [Bound] public Node tr1 = null!;

    private Vector3 vec2;

    protected override void OnFirst() => vec2 = tr1.Position;

    protected override void OnFrame() => tr1.Position = vec2 - Node.Position * Parallax;
}
