namespace Lantern.Game.Battle.Units;

public enum AirWallType { None, FrontWall, BackWall }

/// <summary>
/// A curtain of charms across the lane, through which the army does not march. A wall behind the army is invisible, because an army that
/// steps back from a blow would stand in the middle of it.
/// </summary>
public class AirWallObj : Component
{
    private const string Charms = "air-wall";
    private const float OpenSeconds = 1.2f;

    /// <summary>How near the foremost of the army comes to a wall.</summary>
    private const float Room = 70;

    /// <summary>A foe's curtain is seen so far before the foe.</summary>
    private const float InFront = 64;

    public AirWallType m_wallType;

    /// <summary>Its two looks: hanging, and parting as it goes.</summary>
    [Bound] public Node closed = null!, open = null!;

    private FoeControl? _hungBy;

    /// <summary>A wall behind the army keeps it where it is. A curtain that only hangs ahead waits until the army has come.</summary>
    public static bool IsArmyFencedIn =>
        RoleProbe.Instance.airWallList.Exists(static wall => wall.Get<AirWallObj>() is { m_wallType: AirWallType.BackWall });

    /// <summary>Puts up a wall beside <paramref name="target"/>, at a position within the target's parent.</summary>
    /// <param name="look">Its picture among the props; the opened wall has the same name with "-open".</param>
    public static AirWallObj? CreateAirWall(Node target, Vector3 position, AirWallType type, string look = Charms)
    {
        if (ResourcesManager.Load(UIConfig.AirWallView)?.Get<AirWallObj>() is not { } wall) return null;
        wall.Node.Put(target.Parent);
        (wall.Node.Position, wall.Node.Scale, wall.m_wallType, wall._hungBy) = (position, target.Scale, type, target.Get<FoeControl>());
        wall.closed.Get<Picture>()?.Name = look;
        wall.open.Get<Picture>()?.Name = look + "-open";
        if (wall._hungBy != null) wall.closed.Position = wall.open.Position = new Vector3(-InFront, 0, 0);
        wall.closed.Shown = type != AirWallType.BackWall;
        wall.AddAirWall();
        return wall;
    }

    /// <summary>How far the army may march before a wall stops it: that one, or any.</summary>
    public static float RoomAhead(Node? only = null)
    {
        var sides = RoleProbe.Instance;
        var front = (sides.ccLeader?.Node.WorldPosition.X ?? 0) + sides.ArmyAhead;
        return sides.airWallList.Where(wall => only == null || wall == only)
            .Select(wall => wall.WorldPosition.X - front).Where(gap => gap > 0)
            .Select(gap => Math.Max(gap - Room, 0)).Append(float.MaxValue).Min();
    }

    public void AddAirWall() => RoleProbe.Instance.addAirWall(Node);

    public void RemoveAirWall() => RoleProbe.Instance.removeAirWall(Node);

    /// <summary>Lets everybody through at once, and fades away.</summary>
    public void Dispose()
    {
        RemoveAirWall();
        (closed.Shown, open.Shown) = (false, closed.Shown);
        Node.Destroy(OpenSeconds);
    }

    // The wall opens when the unit that has hung it dies.
    protected override void OnFrame()
    {
        if (closed.Shown && _hungBy is { haveBeenDead: true }) Dispose();
    }

    protected override void OnGone() => RemoveAirWall();
}

/// <summary>Puts up a wall at its own place when its switch is set.</summary>
public class AddCreateAirWall : Component
{
    public bool iscreate;
    public AirWallType airWallType;

    [Op] public void PutUpWall() => iscreate = true;

    protected override void OnFrame()
    {
        if (iscreate) AirWallObj.CreateAirWall(Node, Node.Position, airWallType);
        iscreate = false;
    }
}
