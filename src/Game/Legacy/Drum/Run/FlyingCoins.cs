namespace Lantern.Game.Legacy.Drum;

/// <summary>Coins or gems that fly to a counter one after another, and vanish in it.</summary>
public class FlyingCoins : Component
{
    private const float Speed = 900, Apart = 0.1f;

    [Bound] public List<Node> coin = [];
    [Bound] public Node toGold = null!;

    private readonly List<(Node Coin, float From)> _flying = [];

    public void Launch(Vector3 from)
    {
        _flying.Clear();
        foreach (var (i, one) in coin.Index())
        {
            (one.Shown, one.WorldPosition) = (false, from);
            _flying.Add((one, Now.Real + i * Apart));
        }
    }

    protected override void OnFrame()
    {
        foreach (var (one, from) in _flying.Where(one => Now.Real >= one.From).ToList())
        {
            var way = toGold.WorldPosition - one.WorldPosition;
            var step = Speed * Now.RealStep * toGold.WorldScale.X;
            one.Shown = way.Length() > step;
            if (one.Shown) one.WorldPosition += Vector3.Normalize(way) * step;
            else _flying.Remove((one, from));
        }
    }
}
