namespace Lantern.Game.Features.MainCity;

/// <summary>The knob of the joystick. While it is dragged, or the arrow keys or W, A, S, D are held, it steers the player.</summary>
public class GetCenterPos : Component
{
    private const float PressedAlpha = 0.3f;

    /// <summary>The sound of walking in chapters that have none of their own.</summary>
    private const string UsualSteps = "map_walk_0001";

    /// <summary>An arrow that points where the player walks.</summary>
    public Node? dirObject;

    /// <summary>The joystick's pictures, which fade while it is pressed.</summary>
    public Node? HandleBtn;

    /// <summary>How far the knob leaves its middle, in design units.</summary>
    public float Reach = 60;

    private Entity? _steered;
    private bool _isDragged;

    /// <summary>A finger rests on the joystick, or on the map.</summary>
    public bool IsHeld { get; private set; }

    private static bool IsInCity => GameData.CurrentScene == FightType.Main;

    /// <summary>The pointer's place in the space of a node of the interface.</summary>
    public static Vector3 PointerIn(Node? space) =>
        ScreenPlaces._getScreen2DTo3D(new Vector3(Pointer.Position, 0), space, UIManager.Instance.UICamera!) with { Z = 0 };

    protected override void OnFirst() => Centre();

    protected override void OnFrame()
    {
        if (IsHeld && !Pointer.Held) LetGo();
        var way = _isDragged ? PointerIn(Node.Parent) : HeldKeys() * Reach;
        if (!_isDragged && way == Vector3.Zero)
        {
            StopSteering();
            return;
        }
        StartSteering();
        Node.Position = way.Length() > Reach ? Vector3.Normalize(way) * Reach : way;
        dirObject?.Shown = true;
        dirObject?.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90);
    }

    protected override void OnHidden() => OnDragEnd();

    /// <summary>The steered direction in scene units, whose y runs down; zero while the knob rests.</summary>
    public Vector3 getHandleDir() => new(Node.Position.X, -Node.Position.Y, 0);

    [Op]
    public void OnPress(bool isPressed)
    {
        IsHeld = isPressed;
        if (isPressed && !IsInCity) return;
        foreach (var picture in HandleBtn?.Below<Picture>() ?? []) picture.Alpha = isPressed ? PressedAlpha : 1;
    }

    [Op] public void OnDragStart() => _isDragged = true;

    [Op] public void OnDrag(Vector2 delta) => _isDragged = true;

    [Op]
    public void OnDragEnd()
    {
        _isDragged = false;
        StopSteering();
    }

    // The press may have no end of its own: the map under the finger may be replaced before the finger is lifted.
    private void LetGo()
    {
        OnPress(false);
        _isDragged = false;
    }

    private void StartSteering()
    {
        if (!IsInCity || RoleManager.Instance.entity is not { handerMove: false, mRole: { } role } player) return;
        _steered = player;

        // A walk that a tap has started would work against the steering.
        player._moveCmd.Clear();
        player.stopMove();
        player.handerMove = true;
        player.setDirHandler(getHandleDir);
        role.setRoleState(RoleState.Move, true, false);
        player.beginTime = Now.Steady;
        player._stepX = SceneManager.curScene!._tileWidth;
        var steps = $"map_walk_{LevelSelectModelVo.Instance.getCurChapterId():0000}";
        AudioManager.Instance.PlaySound(AudioType.Sound_Walk, Content.Has(steps) ? steps : UsualSteps, true);
    }

    private void StopSteering()
    {
        var lastDirection = getHandleDir();
        Centre();
        if (_steered is not { } player) return;
        _steered = null;
        AudioManager.Instance.StopSound(AudioType.Sound_Walk);
        player.setDirHandler(null);
        if (!player.handerMove) return;

        player.handerMove = false;
        player.mRole?.setRoleState(RoleState.Idle, true, false);
        player.setIdleAnimationByDir(lastDirection);
        player.setSpeed(-1);
        player.notifyMoveTo([]);
        player.doArrived(true);
    }

    private void Centre()
    {
        Node.Position = Vector3.Zero;
        dirObject?.Shown = false;
    }

    // The keys belong to the city only while no window covers it and nothing is being typed.
    private static Vector3 HeldKeys()
    {
        var way = new Vector3(Held("Right", "D") - Held("Left", "A"), Held("Up", "W") - Held("Down", "S"), 0);
        if (way == Vector3.Zero || !IsInCity || Pointer.Selected?.Get<TextInput>() != null) return Vector3.Zero;
        return UIManager.Instance is { getViewsCount: 0 } or { isOnlyMainView: true } ? way : Vector3.Zero;
    }

    private static int Held(string arrow, string letter) => Keys.Held(arrow) || Keys.Held(letter) ? 1 : 0;
}
