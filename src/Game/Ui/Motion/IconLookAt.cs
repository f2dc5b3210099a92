namespace Lantern.Game.Ui;

/// <summary>Flies its node to a sibling.</summary>
public class IconLookAt : Component
{
    private const float WorldSpeed = 2, SnapDistance = 30;

    public bool Moeing;

    public void Moving(Node target) => Run(Move(target));

    private IEnumerator<Rest> Move(Node target)
    {
        Moeing = true;
        while (Vector3.Distance(Node.Position, target.Position) >= SnapDistance)
        {
            var way = target.WorldPosition - Node.WorldPosition;
            var step = WorldSpeed * Now.GameStep;
            if (way.Length() <= step) break;
            Node.WorldPosition += Vector3.Normalize(way) * step;
            yield return Rest.Frame;
        }
        Node.Position = target.Position;
        Moeing = false;
    }
}
