namespace Lantern.Game.Legacy.Drum;

/// <summary>A coin or a gem on its way to the flag, or lying on the road until somebody walks over it.</summary>
public class Gold : Component
{
    private const float FloorHeight = 0.3f, Bounce = 0.8f, HomingSpeed = 15, Fall = 15, Sideways = 5;
    private const float HopSeconds = 2, RiseSeconds = 1.5f, RiseSpeed = 2;
    private const float CaughtWithin = 1, CaughtFromGroundWithin = 3;

    /// <summary>What a dropped coin or gem does: it rises and vanishes, it rises and then flies to the flag, or it hops about.</summary>
    public enum ShowType { Up, ToObject, Normal }

    public int gold, diamond;
    public ShowType showType = ShowType.Normal;
    [Bound] public Particles? particles;

    public Vector3 moveSpeed;
    public Node? toObject;

    private Vector3 startScale = Vector3.One;
    private bool isUpShow, isToObject;
    private float endShowTime;

    public void SetGold(int amount) => gold = amount;

    /// <summary>From a unit that has left: up, and then to the flag.</summary>
    public void UpToShow(Node target) => Start(target, new Vector3(0, 10, 0));

    /// <summary>From a unit that was hit: out to one side first, or up.</summary>
    public void ArticleShow()
    {
        Start(Flag(), new Vector3(Chance.Float(-13, 13), 15, 0));
        if (showType != ShowType.Normal) UpShow();
    }

    /// <summary>Rises for a moment, so that nobody misses it.</summary>
    public void UpShow() => (isUpShow, endShowTime) = (true, Now.Game + RiseSeconds);

    /// <summary>Falls from above and bounces.</summary>
    public void DefendState() => Start(toObject ?? Flag(), Vector3.Zero);

    /// <summary>Adds it to the purse, once.</summary>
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
        if (isUpShow) Rise();
        else if (isToObject) Home();
        else Fly();
    }

    private static Node? Flag() => DrumBox.Find<SceneStart>()?.havePlayrObject.FirstOrDefault();

    private void Start(Node? target, Vector3 speed)
    {
        (toObject, isUpShow, isToObject, moveSpeed, Node.Scale) = (target, false, false, speed, startScale);
        endShowTime = Now.Game + HopSeconds;
    }

    private void Rise()
    {
        Node.WorldPosition += new Vector3(0, RiseSpeed * Now.GameStep, 0);
        if (Now.Game <= endShowTime) return;
        (isUpShow, isToObject) = (false, true);
        if (showType == ShowType.Up) Node.Shown = false;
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
        isToObject = Now.Game > endShowTime;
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
