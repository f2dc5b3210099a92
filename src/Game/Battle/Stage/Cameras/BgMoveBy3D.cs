namespace Lantern.Game.Battle.Stage;

/// <summary>On a camera: keeps it inside the map, lets it follow a target and tells of every move.</summary>
public class BgMoveBy3D : Component
{
    public const float UsualStep = 5;
    private const float Depth = -500;

    /// <summary>Which share of a picture lies below the ground line, on which units stand.</summary>
    private const float BelowGround = 0.27f;
    private const float StepSeconds = 0.01f, LongPressSeconds = 1;

    /// <summary>Called with the distance that the camera has moved to the right.</summary>
    public readonly Calls<float> moveHandler = new();

    /// <summary>Called with an object on the stage that has been held for a second.</summary>
    public readonly Calls<Node> onLongPress = new();

    /// <summary>The upper left and the lower right end of the camera's range.</summary>
    public Vector3 mMinLocal, mMaxnLocal;

    public float cameraWidth, cameraHeight;
    public float mSpeedRatio = 1;
    public Vector3 mfollowDistance = new(60, 0, 0);
    public Node? mfollowTarget;

    /// <summary>The steps left of a stepped follow.</summary>
    public int stepCount;

    private Vector3 _step;
    private float _stepDue, _pressTime;
    private Node? _pressed;

    public Camera? mCamera => Node.Get<Camera>();

    private static (int mapWidth, int mapHeight) Map => SceneManager.curScene is { } scene ? (scene._mapWidth, scene._mapheight) : (0, 0);

    /// <summary>Sends an operation to an object, if it is there and active.</summary>
    public static void Notify(Node? go, string funcName, object? value)
    {
        if (go.Alive() && go.Active) go.Send(funcName, value);
    }

    /// <summary>The camera's place when it looks at a point of the map.</summary>
    public Vector3 roleSpace2Camera(Vector3 position) => new(position.X - Map.mapWidth / 2, Map.mapHeight / 2 - position.Y, Depth);

    public void initRange()
    {
        cameraHeight = 2 * (mCamera?.Size ?? 0);
        cameraWidth = cameraHeight * ScreenConfigurability.GetInitAspectRatio;
        mMaxnLocal = new Vector3(Map.mapWidth - cameraWidth, cameraHeight - Map.mapHeight, 0) / 2;
        mMinLocal = -mMaxnLocal;
    }

    /// <summary>Looks at the place where the server has put the player.</summary>
    public virtual void initPos()
    {
        initRange();
        var scene = SceneManager.curScene;
        setPos(roleSpace2Camera(scene?.myRoleEntity is { } player ? scene.tileToscenePoint3D(player.getTile()) : Vector3.Zero));
    }

    /// <summary>A picture higher than the map keeps the ground line where it was.</summary>
    public void setPos(Vector3 position) => Node.Position = position with
    {
        X = Math.Min(Math.Max(position.X, mMinLocal.X), mMaxnLocal.X),
        Y = mMaxnLocal.Y > 0 ? 2 * mMaxnLocal.Y * (0.5f - BelowGround) : Math.Max(Math.Min(position.Y, mMinLocal.Y), mMaxnLocal.Y),
    };

    public void maxPos() => doRealUpdate(Node.Position with { X = mMaxnLocal.X });

    public void scaleCamera(float size)
    {
        mCamera?.Size = size;
        initRange();
        setPos(Node.Position);
    }

    /// <summary>Goes to the target, at once for a step of 0, and stays with it.</summary>
    public void followTarget(Node target, Vector3 distance, float stepX)
    {
        (mfollowTarget, mfollowDistance, stepCount) = (target, distance, 0);
        initRange();
        var goal = roleSpace2Camera(target.Position + distance);
        if (stepX == 0)
        {
            doRealUpdate(goal);
            return;
        }
        var way = goal - Node.Position;
        stepCount = (int)Math.Abs(way.X / stepX);
        if (stepCount < 1) stepCount = (int)Math.Abs(way.Y / stepX);
        if (stepCount >= 1) (_step, _stepDue) = (new Vector3((int)(way.X / stepCount), (int)(way.Y / stepCount), 0), 0);
    }

    /// <summary>The followed target now stands at this place.</summary>
    public void _Update(Vector3 position)
    {
        if (stepCount < 1 && mfollowTarget.Alive()) doRealUpdate(roleSpace2Camera(position + mfollowDistance));
    }

    public virtual void move(Vector3 speed) => doRealUpdate(Node.Position + speed * mSpeedRatio);

    protected override void OnMade() => initPos();

    protected override void OnFrame()
    {
        rayHit();
        for (_stepDue += stepCount > 0 ? Now.GameStep : 0; stepCount > 0 && _stepDue >= StepSeconds; stepCount--)
        {
            _stepDue -= StepSeconds;
            doRealUpdate(Node.Position + _step);
        }
    }

    // Presses, drags and clicks reach stage objects by themselves. A long press takes the place of the click.
    private void rayHit()
    {
        var isInUse = (ScreenElements.getInstance?.mCameraMove ?? mCamera) == mCamera;
        if (Pointer.Down && isInUse) (_pressed, _pressTime) = (Pointer.Selected, Now.Real);
        if (!Pointer.Held || !_pressed.Alive() || (mCamera?.Touches & (1 << _pressed.Layer)) == 0) _pressed = null;
        if (_pressed is not { } held || Now.Real - _pressTime <= LongPressSeconds) return;
        _pressed = null;
        Pointer.CancelClick();
        onLongPress.Tell(held);
        Notify(held, "OnLongPress", null);
    }

    private void doRealUpdate(Vector3 goal)
    {
        var before = Node.Position;
        setPos(goal with { Z = Depth });
        if (Node.Position == before) return;
        DispatchMethod.dispatchEvent(WeatherCameraMoveRegister.UpdatePosByCamera, before - Node.Position);
        RoleProbe.Instance.updateAllRoleBloodPos();
        moveHandler.Tell(Node.Position.X - before.X);
    }
}
