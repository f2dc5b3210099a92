namespace Lantern.Game.Ui;

/// <summary>Draws one picture of a list as a quad in world units, for scenery that stands outside the screens.</summary>
public class ZSprite : Component
{
    private const float PixelsPerUnit = 320;

    private static readonly Vector2[] uvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];

    public string uiAtlas = "";                     // the pack
    public List<string> sprites = [];
    public int haveSelectIndext;
    public float scaleSize = 1;

    /// <summary>The corners, from the upper left with the clock.</summary>
    public Vector3[] vertices { get; private set; } = [];

    [Op] public void CheckSprite() => SetSprite(sprites.ElementAtOrDefault(haveSelectIndext) ?? "");

    /// <summary>A name that the pack lacks leaves the present picture.</summary>
    [Op]
    public void SetSprite(string name)
    {
        if (name != "" && Content.Image(uiAtlas, name) is { } image) Node.Need<Shape>().Image = image;
        UpdateSize();
    }

    [Op]
    public void UpdateSize()
    {
        if (Node.Get<Shape>() is not { Image: { } image } quad) return;
        var half = image.Size / PixelsPerUnit * scaleSize / 2;
        vertices = [new(-half.X, half.Y, 0), new(half.X, half.Y, 0), new(half.X, -half.Y, 0), new(-half.X, -half.Y, 0)];
        quad.Set(vertices, uvs, [.. vertices.Select(_ => Color.White)]);
    }

    protected override void OnFirst() => CheckSprite();
}
