/*
 * Turns points of a 1280 by 720 screen, whose origin is the lower left corner, into positions
 * local to a node's parent. The corner and edge methods go through Pin, which reaches InParent by
 * way of getScreenToLocalPos, and they move the node; the other public methods only return a
 * position. get3dTo2D takes its own path, through two cameras.
 */
namespace Lantern.Game.App;

// Places on the screen, as the parent of a node sees them. Without a camera, the interface camera looks.
public static partial class GameData
{
    public static readonly Vector2 ScreenSize = new(1280, 720);

    public static Vector3 maxLocalPos(Node node, Camera? camera = null) => InParent(node, camera, ScreenSize.X, ScreenSize.Y);
    public static Vector3 minLocalPos(Node node, Camera? camera = null) => InParent(node, camera, 0, 0);

    /// <summary>
    /// Only X and Y come from the screen point; the node keeps its own Z, so pinning does not
    /// change its depth.
    /// </summary>
    public static Vector3 getScreenToLocalPos(Node node, Camera? camera, float x, float y) =>
        InParent(node, camera, x, y) with { Z = node.Position.Z };

    public static void leftUp(Node node, float x, float y, Camera? camera = null) => Pin(node, camera, new(0, 1), x, y);
    public static void leftDown(Node node, float x, float y, Camera? camera = null) => Pin(node, camera, new(0, 0), x, y);
    public static void rightDown(Node node, float x, float y, Camera? camera = null) => Pin(node, camera, new(1, 0), x, y);
    public static void rightUp(Node node, float x, float y, Camera? camera = null) => Pin(node, camera, new(1, 1), x, y);
    public static void centerDown(Node node, float x, float y, Camera? camera = null) => Pin(node, camera, new(0.5f, 0), x, y);

    /// <summary>Where a widget must stand to cover a unit that another camera shows.</summary>
    public static Vector3 get3dTo2D(Node target, Node follower, Camera camera2D, Camera camera3D)
    {
        var world = camera2D.ToWorld(camera3D.ToScreen(target.WorldPosition)) with { Z = 0 };
        return follower.Parent?.FromWorld(world) ?? world;
    }

    /// <summary>
    /// For rightUp(node, -10, -20) the share (1, 1) gives the screen point (1280, 720); the offset
    /// is added after the conversion, so it counts in the parent's units.
    /// </summary>
    private static void Pin(Node node, Camera? camera, Vector2 share, float x, float y) =>
        node.Position = getScreenToLocalPos(node, camera, share.X * ScreenSize.X, share.Y * ScreenSize.Y) + new Vector3(x, y, 0);

    private static Vector3 InParent(Node node, Camera? camera, float x, float y)
    {
        camera ??= UIManager.Instance.UICamera!;
        var world = camera.ToWorld(new Vector3(x, y, camera.ToScreen(node.Position).Z));
        // Without a parent, local and world positions are the same.
        return node.Parent?.FromWorld(world) ?? world;
    }
}
