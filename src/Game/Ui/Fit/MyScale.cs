namespace Lantern.Game.Ui;

/// <summary>Shrinks a layout that is wider than the screen.</summary>
public class MyScale : Component
{
    public float minWidth = 1130;

    protected override void OnMade()
    {
        var fit = Stage.Width / minWidth;
        if (fit < 1) Node.Scale = new Vector3(fit, fit, 1);
    }
}
