namespace Lantern.Game.Ui;

/// <summary>Scrolls the image on its node by a share of the distance given to <see cref="move"/>, for parallax.</summary>
public class MaterialMove : Component
{
    public Vector2 mSpeed = new(0.01f, 0);

    public void move(float x, float y, float z = 0) => Node.Get<Drawn>()?.Look.Shift += new Vector2(x, y) * mSpeed;
}
