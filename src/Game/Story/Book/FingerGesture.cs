namespace Lantern.Game.Story;

/// <summary>The way in which a finger was drawn over the screen.</summary>
public enum slideVector { nullVector, up, down, left, right }

/// <summary>Raises an event for each stroke over its touch area, and for a tap, which has no direction.</summary>
public class FingerGesture : Component
{
    public const string Message = "FingerGestureMessage";

    private const float ShortestStroke = 60;

    private Vector2 _way;

    public static slideVector Read(Vector2 way) => way switch
    {
        _ when way.Length() < ShortestStroke => slideVector.nullVector,
        _ when MathF.Abs(way.X) >= MathF.Abs(way.Y) => way.X < 0 ? slideVector.left : slideVector.right,
        _ => way.Y < 0 ? slideVector.down : slideVector.up,
    };

    protected override void OnMade()
    {
        var touches = Node.Need<Listener>();
        touches.onClick = _ => DispatchMethod.dispatchEvent(Message, slideVector.nullVector);
        touches.onDragStart = _ => _way = default;
        touches.onDrag = (_, way) => _way += way;
        touches.onDragEnd = (_, _) => DispatchMethod.dispatchEvent(Message, Read(_way));
    }
}
