namespace Lantern.Game.World;

/// <summary>One corner of an obstacle's outline; <c>id</c> is its place among the corners.</summary>
public record BoxColliderItem(Vector2 boxPos, int id);

/// <summary>A picture that stands on a map.</summary>
public class SceneItem
{
    /// <summary>The picture's name, with its extension.</summary>
    public string picName = "";

    /// <summary>The picture's top left corner, and how far left of and above its own place the base picture lies.</summary>
    public Vector3 picPos, offest;
    public Vector2 tile;

    /// <summary>The level whose monster brings the picture along; below 0 it is always there.</summary>
    public int levelID;

    /// <summary>Above 0, the first of the two texts with which it answers a touch.</summary>
    public int says;

    /// <summary>Which paths of the map's outline are this item's.</summary>
    [Lasts(One.Run, "counted anew whenever the map is drawn")] public readonly List<int> boxIDs = [];
    public List<List<BoxColliderItem>> boxColiders = [];
}
