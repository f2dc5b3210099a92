namespace Lantern.Game.Features.MainCity;

/// <summary>The main map on the screen: it lays out the ground and its pictures, and hands touches on to the joystick.</summary>
public class MapView : Component
{
    private const string Pack = "Map_Common";

    /// <summary>How far in front of the ground the map's units and pictures stand.</summary>
    private const float StandingDepth = -50;

    private const float FoldSeconds = 0.4f;

    /// <summary>A drag that stays within this distance and this many seconds counts as a tap.</summary>
    private const float Slip = 24, SlipSeconds = 0.3f;

    /// <summary>The alpha of a picture that hides the player.</summary>
    private const float Faint = 0.2f;

    /// <summary>How fast it gets there, and how much of the figure it must hide.</summary>
    private const float FadeSpeed = 3, Knee = 24;

    /// <summary>Half a turn about x, as y runs down in scene units and up on the screen.</summary>
    private const float Overturned = 180;

    [Lasts(One.Login)] private static MainViewButton? _mainButtons;

    /// <summary>The parent of the map's pictures.</summary>
    [Bound] public Node itemSpace = null!;

    /// <summary>Whether a tap on the map is an order to walk there.</summary>
    public bool isClick = true;
    public Scene? _scene;
    public readonly Dictionary<SceneItem, Node> dicSeneItemsByLevel = [];

    private float _dragBegan;

    /// <summary>The buttons of the main screen, while it is open.</summary>
    public static MainViewButton? MainButtons => _mainButtons.Alive()
        ? _mainButtons
        : _mainButtons = UIManager.Instance.GetView(UIBaseType.MainView)?.Node.Below<MainViewButton>(true).FirstOrDefault();

    /// <summary>The space in which the map's units stand.</summary>
    public static Node? mainSpace => AppConfig.Instance.roleMainSpace;

    private static Node? Knob => MainButtons?.HandleBtnCenter;

    protected override void OnMade()
    {
        DispatchMethod.registerEvent(WorldEvents.SCREEN_DYNAMIC_ADD_ROLE, OnEnter);
        DispatchMethod.registerEvent(WorldEvents.SCREEN_DYNAMIC_REMOVE_ROLE, OnLeft);
        _scene = SceneManager.curScene;
        if (_scene == null) return;

        var (width, height) = (_scene._mapWidth, _scene._mapheight);
        foreach (var space in new[] { itemSpace, mainSpace, AppConfig.Instance.roleMainEffectSpace })
        {
            space?.Position = new Vector3(-(width / 2), height / 2, StandingDepth);
            space?.Angles = new Vector3(Overturned, 0, 0);
        }
        var ground = Node.Need<Picture>();
        (ground.Image, ground.Width, ground.Height) = (Load(_scene._fileName), width, height);
        Node.Need<Box>().Size = new Vector3(width, height, 1);
        _scene.sceneItems.ForEach(AddItem);
    }

    // Other code puts units into the overturned space without turning them, so that is done here.
    protected override void OnLate()
    {
        foreach (var unit in mainSpace?.Children ?? [])
        {
            if (unit.Angles.X != Overturned && unit.Get<Role>() != null) unit.Angles = unit.Angles with { X = Overturned };
        }
        ShowPlayerBehind();
    }

    /// <summary>Shows the map at a time of day: "" by day, "-dusk" or "-night".</summary>
    public void ShowTime(string ending)
    {
        if (_scene == null) return;
        Node.Need<Picture>().Image = Load(_scene._fileName, ending);
        foreach (var (item, node) in dicSeneItemsByLevel) node.Children[0].Need<Picture>().Image = Load(item.picName, ending);
    }

    /// <summary>A picture in its own size, with its lower left corner at the position.</summary>
    public Node createItem(Image? texture, Vector3 position, Node parent)
    {
        var item = CommonTool.createPlane("item", texture?.Width ?? 1, texture?.Height ?? 1);
        item.Need<Picture>().Image = texture;
        item.Put(parent);
        item.Layer = Node.Layer;
        item.Position = position;
        return item;
    }

    /// <summary>Shows or hides the pictures of a monster's level.</summary>
    public void setSceneItemStatus(Entity monster, bool active)
    {
        foreach (var (item, node) in dicSeneItemsByLevel)
        {
            if (item.levelID >= 0 && item.levelID == monster.LevelId) Fold(node, active);
        }
    }

    /// <summary>The joystick comes to the finger, wherever on the map it lands.</summary>
    [Op]
    public void OnPress(bool isPressed)
    {
        if (isPressed && MainButtons?.HandleUI is { } joystick) joystick.Position = GetCenterPos.PointerIn(joystick.Parent);
        Knob?.Send(nameof(OnPress), isPressed);
    }

    [Op]
    public void OnDragStart()
    {
        _dragBegan = Now.Real;
        Pointer.CancelClick();      // the end of a drag is no order to walk there
        Knob?.Send(nameof(OnDragStart));
    }

    [Op] public void OnDrag(Vector2 delta) => Knob?.Send(nameof(OnDrag), delta);

    // A short drag counts as a tap. The joystick was put where the finger landed, so its distance tells the drag's length.
    [Op]
    public void OnDragEnd()
    {
        if (Knob is not { } knob) return;
        knob.Send(nameof(OnDragEnd));
        if (Now.Real - _dragBegan < SlipSeconds && GetCenterPos.PointerIn(knob.Parent).Length() < Slip) OnClick();
    }

    [Op]
    public void OnClick()
    {
        var app = AppConfig.Instance;
        if (!isClick || app.camera3D == null || RoleManager.Instance.entity is not { _roleBaseAI: { } ai } player || !ai.getCanMove())
        {
            return;
        }
        var target = ScreenPlaces._getScreen2DTo3D(new Vector3(Pointer.Position, 0), itemSpace, app.camera3D);
        DispatchMethod.dispatchEvent(WorldEvents.CC_MoveTo, new List<object> { target with { Z = player.getPoint3D().Z } });
    }

    // The base picture (a shadow) lies under the picture and carries it. Depth follows y, as it does for units.
    private void AddItem(SceneItem item)
    {
        if (Load(item.picName) is not { } picture)
        {
            MyDebug.LogError("图片路径不对，无法取到图片" + item.picName);
            return;
        }
        var (left, bottom) = (item.picPos.X - item.offest.X, item.picPos.Y + picture.Height - item.offest.Y);
        var baseItem = createItem(Load(item.picName, "_"), new Vector3(left, bottom, bottom / 1000 + item.picPos.Z), itemSpace);
        baseItem.Angles = new Vector3(Overturned, 0, 0);
        createItem(picture, new Vector3(item.offest.X, -item.offest.Y, 0), baseItem);
        if (item.says > 0) CityObstacle.Attach(baseItem, item, picture);
        dicSeneItemsByLevel[item] = baseItem;
        baseItem.Shown = _scene!.IsItemShown(item);
    }

    private void ShowPlayerBehind()
    {
        foreach (var standing in dicSeneItemsByLevel.Values)
        {
            if (!standing.Shown) continue;
            var picture = standing.Children[0].Need<Picture>();
            var next = SeeThrough(picture.Alpha, picture.Node.WorldPosition, picture.Width, picture.Height);
            if (next != picture.Alpha) picture.Alpha = next;
        }
    }

    /// <summary>The next alpha of a thing on the map, which fades while it hides the player.</summary>
    /// <param name="corner">The thing's lower left corner.</param>
    /// <param name="faint">Its alpha while it hides the player.</param>
    public static float SeeThrough(float alpha, Vector3 corner, float width, float height, float faint = Faint)
    {
        if (RoleManager.Instance.GetRole() is not { } player || !player.Alive()) return alpha;
        var (feet, step) = (player.Node.WorldPosition - corner, FadeSpeed * Now.RealStep);
        var hides = feet.X > 0 && feet.X < width && feet.Y > 0 && feet.Y + Knee < height;
        return hides ? MathF.Max(faint, alpha - step) : MathF.Min(1, alpha + step);
    }

    // Pictures move like paper figures: they unfold from the foot to appear, and fold down to vanish.
    private static void Fold(Node item, bool isThere)
    {
        if (isThere ? item is { Shown: true, Scale.Y: 1 } : !item.Shown) return;
        var flat = new Vector3(1, 0, 1);
        if (!item.Shown) item.Scale = flat;
        item.Shown = true;
        item.ScaleTo(isThere ? Vector3.One : flat, FoldSeconds, isThere ? Ease.OutBack : Ease.InBack).Done.Add(_ => item.Shown = isThere);
    }

    private void OnEnter(object? entity)
    {
        if (entity is MonsterEntity monster) setSceneItemStatus(monster, true);
    }

    private void OnLeft(object? entity)
    {
        if (entity is not MonsterEntity) return;
        foreach (var (item, node) in dicSeneItemsByLevel) Fold(node, _scene!.IsItemShown(item));
    }

    private static Image? Load(string file, string ending = "") => Content.FindImage(Pack, Path.GetFileNameWithoutExtension(file) + ending);
}
