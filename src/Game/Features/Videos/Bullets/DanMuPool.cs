namespace Lantern.Game.Features.Videos;

/// <summary>Keeps the labels of bullet comments for reuse. Each comes back by itself, also while the comments are switched off.</summary>
public class DanMuPool : Component
{
    private const float FlightSeconds = 27;

    public readonly Queue<Node> list = [];

    public Node CreateObj(Node template, Node parent, Vector3 position)
    {
        if (!list.TryDequeue(out var bullet)) bullet = template.Copy(parent);
        (bullet.Position, bullet.Shown) = (position, true);
        bullet.Get<DanMuMove>()!.ReSet();
        Later(() => TakeBack(bullet), FightTime.ToRead(FlightSeconds));
        return bullet;
    }

    private void TakeBack(Node bullet)
    {
        bullet.Shown = false;
        list.Enqueue(bullet);
    }
}
