namespace Lantern.Game.Ui;

/// <summary>The way in which an image seems to move.</summary>
public enum UVMoveDirection { Left, Right, Up, Down }

/// <summary>Scrolls the image on its node, endlessly or once by its own length.</summary>
public class UVMoveLRUDScript : Component
{
    public UVMoveDirection type;
    public float speed, spZero;                     // image lengths per second, along the direction and across it
    public bool isLoop;

    private float spX, spY, offsetx, offsety;

    private bool Sideways => type is UVMoveDirection.Left or UVMoveDirection.Right;

    protected override void OnFirst()
    {
        var along = type is UVMoveDirection.Left or UVMoveDirection.Down ? speed : -speed;
        (spX, spY) = Sideways ? (along, spZero) : (spZero, along);
    }

    protected override void OnFrame()
    {
        if (!isLoop && Math.Abs(Sideways ? offsetx : offsety) > 1) return;
        offsetx += spX * Now.GameStep;
        offsety += spY * Now.GameStep;
        Node.Get<Drawn>()?.Look.Shift = new Vector2(offsetx, offsety);
    }
}
