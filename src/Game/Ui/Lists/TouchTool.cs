namespace Lantern.Game.Ui;

/// <summary>On which axes a <see cref="TouchTool"/> pans. Left and right tell the direction of a release.</summary>
public enum TouchToolDirection { leftRight, upDown, all, left, right }

/// <summary>Lets the player pan a map by dragging; a quick release carries it on by twice the dragged distance.</summary>
public class TouchTool : Component
{
    [Bound] public Camera? mCamera;
    [Bound] public Node? mTarget;

    public float dpi = 442.898f;                    // the density of the screen for which the next one is given
    public float checkDis = 3;                      // a release is a fling if the last frame moved the pointer more than this
    public float mMinX, mMaxX, mMinY, mMaxY;
    public float mDragSpeed = 20, mSlideSpeed = 2;  // share of the remaining way per second
    public TouchToolDirection mDirection;

    private float time;                             // share of the remaining way per frame
    private Vector2 beginVes, _prePos, deltaPos;
    private Vector3 targetBeginVes, targetEndPos;
    private bool _mouseDown;

    public event Action<TouchToolDirection>? TouchToolEvent;

    private Node Target => mTarget ?? Node;

    protected override void OnFirst()
    {
        if (Device.UnitsPerInch > 0) checkDis *= Device.UnitsPerInch / dpi;
        targetEndPos = Target.Position;
    }

    protected override void OnFrame()
    {
        if (Pointer.Down)
        {
            (_mouseDown, beginVes, _prePos, targetBeginVes) = (true, Pointer.Position, Pointer.Position, Target.Position);
            if (!Pointer.Up) return;
        }
        if (_mouseDown) Follow();
        Approach();
    }

    private void Follow()
    {
        deltaPos = Pointer.Position - _prePos;
        var dragged = Local(Pointer.Position) - Local(beginVes);
        (_prePos, time, targetEndPos) = (Pointer.Position, Now.GameStep * mDragSpeed, targetBeginVes + dragged);
        Approach();
        if (!Pointer.Up) return;

        _mouseDown = false;
        if (Math.Max(Math.Abs(deltaPos.X), Math.Abs(deltaPos.Y)) > checkDis)
            (time, targetEndPos) = (Now.GameStep * mSlideSpeed, targetBeginVes + 3 * dragged);
        if (mDirection == TouchToolDirection.leftRight)
            TouchToolEvent?.Invoke(deltaPos.X > 0 ? TouchToolDirection.right : TouchToolDirection.left);
    }

    private void Approach()
    {
        var place = Target.Position;
        var next = Vector3.Lerp(place, targetEndPos, Math.Clamp(time, 0, 1));
        Target.Position = mDirection switch
        {
            TouchToolDirection.leftRight => place with { X = Math.Max(mMinX, Math.Min(mMaxX, next.X)) },
            TouchToolDirection.upDown => place with { Y = Math.Max(mMinY, Math.Min(mMaxY, next.Y)) },
            TouchToolDirection.all => next,
            _ => place,
        };
    }

    private Vector3 Local(Vector2 screen) => ScreenPlaces.getScreenToLocalPos(screen.X, screen.Y, Target, mCamera);
}
