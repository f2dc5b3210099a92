namespace Lantern.Game.Legacy.Drum;

/// <summary>A coin or a gem on its way to the flag, or lying on the road until somebody walks over it.</summary>
public class Gold : Component
{
    private const float FloorHeight = 0.3f, Bounce = 0.8f, HomingSpeed = 15, Fall = 15, Sideways = 5;
    private const float CaughtWithin = 1, CaughtFromGroundWithin = 3;

    public enum ShowType { Up, ToObject, Normal }

    /// <summary>The last: rain at the end of a defended play.</summary>
    private enum Way { Hops, Homes, Rains }

    public int gold, diamond;
    public ShowType showType = ShowType.Normal;
    [Bound] public Particles? particles;

    public Vector3 moveSpeed;
    public Node? toObject;

    private Vector3 startScale = Vector3.One;
    private Way _way;
    private float _restsUntil;

    public void SetGold(int amount) => gold = amount;

    /// <summary>From a unit that has left: up, and then to the flag.</summary>
    public void UpToShow(Node target) => Start(target, Way.Hops, new Vector3(0, 10, 0));

    /// <summary>From a unit that was hit: out to one side first.</summary>
    public void ArticleShow() => Start(Flag(), Way.Hops, new Vector3(Chance.Float(-13, 13), 15, 0));

    /// <summary>Falls from above and bounces.</summary>
    public void DefendState() => Start(toObject ?? Flag(), Way.Rains, Vector3.Zero);

    /// <summary>Into the purse, once.</summary>
    public void PickUp()
    {
        if (!Node.Shown) return;
        Node.Shown = false;
        if (particles?.Node.Copy(Node.Parent) is { } sparkle)
        {
            (sparkle.WorldPosition, sparkle.Shown) = (Node.WorldPosition, true);
            sparkle.Need<ShowParticlesTime>().StartShow(1);
            sparkle.Destroy(2);
        }
        DrumBox.Find<MainCamera>()?.AddGold(gold);
        if (diamond != 0) ZGameClass.ChangeMoney(-diamond);
    }

    protected override void OnMade() => startScale = Node.Scale;

    protected override void OnFrame()
    {
        if (!toObject.Alive()) return;
        if (_way == Way.Homes) Home();
        else Fly();
    }

    private static Node? Flag() => DrumBox.Find<SceneStart>()?.havePlayrObject.FirstOrDefault();

    private void Start(Node? target, Way way, Vector3 speed)
    {
        (toObject, _way, moveSpeed, Node.Scale) = (target, way, speed, startScale);
        _restsUntil = Now.Game + 2;
    }

    private void Fly()
    {
        moveSpeed.Y -= Fall * Now.GameStep;
        Node.WorldPosition += moveSpeed * Now.GameStep;
        if (Node.WorldPosition.Y < FloorHeight && moveSpeed.Y < 0)
        {
            Node.WorldPosition = Node.WorldPosition with { Y = FloorHeight };
            moveSpeed.Y *= -Bounce;
        }
        var way = toObject!.WorldPosition - Node.WorldPosition;
        if (way.Length() < CaughtFromGroundWithin)
        {
            PickUp();
            return;
        }
        moveSpeed.X = Sideways * Vector3.Normalize(way).X;
        if (Now.Game > _restsUntil) _way = Way.Homes;
    }

    private void Home()
    {
        var way = toObject!.WorldPosition + new Vector3(0, 2, 0) - Node.WorldPosition;
        if (way.Length() < CaughtWithin)
        {
            PickUp();
            return;
        }
        Node.WorldPosition += Vector3.Normalize(way) * HomingSpeed * Now.GameStep;
        Node.Scale = Vector3.Lerp(Node.Scale, startScale / 2, Math.Clamp(Now.GameStep, 0, 1));
    }
}
