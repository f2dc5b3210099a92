namespace Lantern.Game.Ui;

// Places on the screen and between cameras. Where no camera is given, the interface camera is meant.
public static class ScreenPlaces
{
    /// <summary>World units per design unit of the interface.</summary>
    public static float getScale => UIManager.Instance.UIRoot!.Scale.Y;

    public static float getPixelBy3D(float value) => value / getScale;
    public static float get3DByPixel(float value) => value * getScale;

    /// <summary>A screen point at the depth of <paramref name="gb"/>, in the world or in the space of its parent.</summary>
    public static Vector3 getResult(Node gb, float x, float y, Camera cam, bool local)
    {
        var world = cam.ToWorld(new Vector3(x, y, cam.ToScreen(gb.WorldPosition).Z));
        return local ? Into(gb.Parent, world) : world;
    }

    public static Vector3 getScreenToGlobalPos(float x, float y, Node gb, Camera? camera = null) =>
        getResult(gb, x, y, OrInterface(camera), false);

    public static Vector3 getScreenWHBygGobal(Node gb, Camera? camera = null) =>
        getScreenToGlobalPos(Stage.Width, Stage.Height, gb, camera) - getScreenToGlobalPos(0, 0, gb, camera);

    public static Vector3 getScreenToLocalPos(float x, float y, Node gb, Camera? camera = null) =>
        getResult(gb, x, y, OrInterface(camera), true) with { Z = gb.Position.Z };

    public static Vector3 getScreenWHByLocal(Node gb, Camera? camera = null) => maxLocalPos(gb, camera) - minLocalPos(gb, camera);
    public static Vector3 minLocalPos(Node gb, Camera? cam = null) => getScreenToLocalPos(0, 0, gb, cam);
    public static Vector3 maxLocalPos(Node gb, Camera? cam = null) => getScreenToLocalPos(Stage.Width, Stage.Height, gb, cam);
    public static float getMaxLeft(Node gb, Camera? camera = null) => minLocalPos(gb, camera).X;
    public static float getMaxRight(Node gb, Camera? camera = null) => maxLocalPos(gb, camera).X;

    /// <summary>A direction in the space of the node's parent, turned and scaled into the world.</summary>
    public static Vector3 getLocalToGlobal(Vector3 localPos, Node gb) =>
        gb.Parent is { } parent ? parent.ToWorld(localPos) - parent.WorldPosition : localPos;

    public static void leftUp(Node gb, float leftOffset, float upOffset, Camera? camera = null) =>
        PinTo(gb, 0, 1, leftOffset, upOffset, camera);

    public static void leftDown(Node gb, float leftOffset, float downOffset, Camera? camera = null) =>
        PinTo(gb, 0, 0, leftOffset, downOffset, camera);

    public static void rightDown(Node gb, float leftOffset, float downOffset, Camera? camera = null) =>
        PinTo(gb, 1, 0, leftOffset, downOffset, camera);

    public static void rightUp(Node gb, float rightOffset, float upOffset, Camera? camera = null) =>
        PinTo(gb, 1, 1, rightOffset, upOffset, camera);

    public static void centerDown(Node gb, float rightOffset, float upOffset, Camera? camera = null) =>
        PinTo(gb, 0.5f, 0, rightOffset, upOffset, camera);

    public static void centerLeft(Node gb, float rightOffset, float upOffset, Camera? camera = null) =>
        PinTo(gb, 0, 0.5f, rightOffset, upOffset, camera);

    public static void left(Node gb, float rightOffset, float upOffset, Camera? camera = null) =>
        gb.Position = new Vector3(getMaxLeft(gb, camera) + rightOffset, upOffset, 0);

    public static Vector3 _get3DToScreen2D(Vector3 position, Node? target, Camera camera3d) =>
        camera3d.ToScreen(target == null ? Vector3.Zero : target.ToWorld(position) with { Z = 0 });

    public static Vector3 _getScreen2DTo3D(Vector3 position, Node? target, Camera camera3d) => Into(target, camera3d.ToWorld(position));

    public static Vector3 _get2dTo3D(Vector3 position, Node? target, Camera camera2d, Camera camera3d) =>
        Carry(position, camera2d, camera3d, target);

    public static Vector3 _get3dTo2D(Vector3 position, Node? target, Camera camera2d, Camera camera3d) =>
        Carry(position, camera3d, camera2d, target);

    public static Vector3 get2dTo2D(Node source, Node? target, Camera? camera2d, Camera? camera3d = null) =>
        Carry(source.WorldPosition, camera2d, camera2d, target);

    /// <summary>Where a marker in <paramref name="target"/> must stand to lie over a unit of the world.</summary>
    public static Vector3 get3dTo2D(Node source, Node? target, Camera? camera2d, Camera? camera3d) =>
        Carry(source.WorldPosition, camera3d, camera2d, target);

    public static Vector3 getXdTo2D(Node source, Node? target, Camera? camera2d, Camera? camera3d) =>
        Carry(source.WorldPosition, is3DObject(source) ? camera3d : camera2d, camera2d, target);

    public static Vector3 Get2DTo3D(Node uiTarget, Camera? uiCamera, Camera? worldCamera) => uiCamera.Alive() && worldCamera.Alive()
        ? worldCamera.ToWorld(uiCamera.ToScreen(uiTarget.WorldPosition) with { Z = 1 })
        : Vector3.Zero;

    /// <summary>Moves a thing of the world into the interface, to the place where it was seen.</summary>
    public static Vector3 Get3DTo2D(Node uiTarget, Node worldTarget, Camera? uiCamera, Camera? worldCamera)
    {
        if (!uiCamera.Alive() || !worldCamera.Alive()) return Vector3.Zero;
        var place = Carry(worldTarget.WorldPosition, worldCamera, uiCamera, uiTarget);
        worldTarget.LayerAll(uiCamera.Node.Layer);
        worldTarget.Put(uiTarget, Keep.Local);
        return worldTarget.Position = place;
    }

    public static bool is3DObject(Node? source) => source != null && (source.Name == "Scene" || is3DObject(source.Parent));

    private static Camera OrInterface(Camera? camera) =>
        camera.Alive() ? camera : UIManager.Instance.UICamera ?? throw new InvalidOperationException("There is no interface camera.");

    private static Vector3 Into(Node? space, Vector3 world) => space?.FromWorld(world) ?? world;

    private static void PinTo(Node node, float across, float up, float offsetX, float offsetY, Camera? camera) =>
        node.Position = getScreenToLocalPos(across * Stage.Width, up * Stage.Height, node, camera) + new Vector3(offsetX, offsetY, 0);

    private static Vector3 Carry(Vector3 world, Camera? from, Camera? to, Node? space) =>
        from.Alive() && to.Alive() ? Into(space, to.ToWorld(from.ToScreen(world)) with { Z = 0 }) : Vector3.Zero;
}
