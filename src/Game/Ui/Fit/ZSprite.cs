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

    private Image? spriteData;
    private int previousSelectIndext = -1;

    /// <summary>The picture's corners, clockwise from the upper left.</summary>
    public Vector3[] vertices { get; private set; } = [];

    /// <summary>The corners as they are drawn, multiplied by <see cref="scaleSize"/>.</summary>
    public Vector3[] scaleVertices { get; private set; } = [];

    [Op]
    public void CheckSprite()
    {
        if (haveSelectIndext != previousSelectIndext) SetSprite(sprites.ElementAtOrDefault(haveSelectIndext) ?? "");
        previousSelectIndext = haveSelectIndext;
    }

    /// <summary>Keeps the present picture if the pack has none of that name.</summary>
    [Op]
    public void SetSprite(string name)
    {
        if (name != "" && Content.Image(uiAtlas, name) is { } image) spriteData = image;
        UpdateSprite();
    }

    public void UpdateSprite()
    {
        if (spriteData == null) return;
        Node.Need<Shape>().Image = spriteData;
        UpdateSize();
    }

    [Op]
    public void UpdateSize()
    {
        if (spriteData == null) return;
        var half = spriteData.Size / PixelsPerUnit / 2;
        vertices = [new(-half.X, half.Y, 0), new(half.X, half.Y, 0), new(half.X, -half.Y, 0), new(-half.X, -half.Y, 0)];
        UpdateMySize();
    }

    /// <summary>Draws the picture again after <see cref="scaleSize"/> has changed.</summary>
    [Op]
    public void UpdateMySize()
    {
        scaleVertices = [.. vertices.Select(corner => corner * scaleSize)];
        UpdateMesh();
    }

    protected override void OnFirst() => CheckSprite();

    private void UpdateMesh() => Node.Get<Shape>()?.Set(scaleVertices, uvs, [.. vertices.Select(_ => Color.White)]);
}
