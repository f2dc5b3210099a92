namespace Lantern.Game.Ui;

/// <summary>Rises without end: what has left the top of the screen starts again below it.</summary>
public class Forward : UIBasePanel
{
    private const float Top = 400, Bottom = -500;

    public float speed = 3;                         // world units per second

    private Vector3 m_Position;

    protected override void OnInit() => m_Position = Node.Position;

    protected override void OnFrame()
    {
        if (Node.Position.Y > Top) Node.Position = m_Position with { Y = Bottom };
        Node.WorldPosition += Vector3.Transform(Vector3.UnitY, Node.WorldTurn) * speed * Now.GameStep;
    }
}
