namespace Lantern.Game.Ui;

/// <summary>Gives a picture three looks: at rest, under the pointer and tapped.</summary>
public class MySelectButton : Component
{
    public string atlas = "", normal = "", select = "", click = "";

    private Picture? sprite;

    [Op] public void OnClick() => sprite?.Name = click;
    [Op] public void OnHover(bool over) => sprite?.Name = over ? select : normal;

    protected override void OnFirst()
    {
        sprite = Node.Below<Picture>()[0];
        (sprite.Pack, sprite.Name) = (atlas, normal);
        if (Node.Get<Box>() == null) Node.Add<Box>().Size = new Vector3(sprite.Width, sprite.Height, 0);
    }
}
