namespace Lantern.Game.Legacy.Drum;

public enum MoveX { None, Left, Right }

public enum MoveY { None, Up, Down }

/// <summary>Rolls a picture within its frame, at even speed or as far as its node has moved.</summary>
public class ZTextureMove : Component
{
    public bool canMove;
    public MoveX moveX;
    public MoveY moveY;

    /// <summary>
    /// Widths or heights of the picture a second; with <see cref="changeFormPosition"/>, for each unit that the node moves.
    /// </summary>
    public float moveXSpeed, moveYSpeed;

    public bool changeFormPosition;

    /// <summary>Another picture that says when this one moves.</summary>
    public ZTextureMove? sameTextureMove;

    public float offsetX, offsetY;

    private Vector3 perviousPosition;

    public event Action<Vector2>? textureScaleEvent;

    public void SetCanMove(bool on) => canMove = on;

    public void Move()
    {
        if (changeFormPosition) offsetX += (Node.WorldPosition.X - perviousPosition.X) * moveXSpeed;
        else offsetX += Now.GameStep * moveXSpeed * (moveX switch { MoveX.Right => 1, MoveX.Left => -1, _ => 0 });
        offsetY += Now.GameStep * moveYSpeed * (moveY switch { MoveY.Down => 1, MoveY.Up => -1, _ => 0 });
        (offsetX, offsetY) = (Rolled(offsetX), Rolled(offsetY));
        Node.Get<Drawn>()?.Look.Shift = new(offsetX, offsetY);
        textureScaleEvent?.Invoke(new(offsetX, offsetY));
    }

    protected override void OnFirst() => perviousPosition = Node.WorldPosition;

    protected override void OnFrame()
    {
        if (sameTextureMove != null) canMove = sameTextureMove.canMove;
        if (canMove) Move();
        perviousPosition = Node.WorldPosition;
    }

    private static float Rolled(float offset) => offset - MathF.Floor(offset);
}
