namespace Lantern.Game.Ui;

/// <summary>The way in which an image seems to move.</summary>
public enum UVMoveDirection { Left, Right, Up, Down }

/// <summary>Scrolls the image on its node, without end or by its own length.</summary>
public class UVMoveLRUDScript : Component
{
    public UVMoveDirection type;
    public float speed, spZero;                     // image lengths per second, along the direction and across it
    public bool isLoop;

    private Vector2 vc;

    protected override void OnFrame()
    {
        var sideways = type is UVMoveDirection.Left or UVMoveDirection.Right;
        if (!isLoop && Math.Abs(sideways ? vc.X : vc.Y) > 1) return;
        var along = type is UVMoveDirection.Left or UVMoveDirection.Down ? speed : -speed;
        vc += (sideways ? new Vector2(along, spZero) : new Vector2(spZero, along)) * Now.GameStep;
        Node.Get<Drawn>()?.Look.Shift = vc;
    }
}
