namespace Lantern.Engine;

/// <summary>
/// Places its children: the first at its own place, the others to the right and down. Does so by itself in its first frame.
/// </summary>
public class Grid : Component
{
    private bool _due = true;

    /// <summary>The step from cell to cell; a side of 0 is as large as the content.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>Extra room between cells.</summary>
    public Vector2 Padding { get; set; }

    /// <summary>Cells side by side; 0 puts all in one line.</summary>
    public int PerLine { get; set; }

    /// <summary>Whether hidden children keep a cell.</summary>
    public bool Hidden { get; set; }

    /// <summary>Each line is centred on the grid's own place, instead of starting there.</summary>
    public bool Centred { get; set; }

    public void LayOut()
    {
        _due = false;
        float? foot = null;
        foreach (var line in Node.Children.Where(child => Hidden || child.Shown).ToArray().Chunk(PerLine > 0 ? PerLine : int.MaxValue))
        {
            var boxes = Array.ConvertAll(line, Room);
            var y = foot - boxes.Max(box => box.Top) ?? 0;
            foot = y + boxes.Min(box => box.Bottom) - Padding.Y;

            var width = boxes.Sum(box => box.Width + Padding.X) - Padding.X;
            var left = Centred ? -width / 2 : boxes[0].Left;
            for (var i = 0; i < line.Length; i++)
            {
                line[i].Position = new Vector3(left - boxes[i].Left, y, line[i].Position.Z);
                left += boxes[i].Width + Padding.X;
            }
        }
    }

    /// <summary>Lays out in the next late step, however often this is called until then.</summary>
    public void LayOutSoon() => _due = true;

    protected override void OnLate()
    {
        if (_due) LayOut();
    }

    // What a child takes up around its own place.
    private Rect Room(Node child)
    {
        var content = Cell.X != 0 && Cell.Y != 0 ? default : Area.Around(child, child) ?? default;
        content = content.Transformed(Matrix3x2.CreateScale(child.Scale.AsVector2()));
        if (Cell.X != 0) content = content with { X = 0, Width = Cell.X };
        if (Cell.Y != 0) content = content with { Y = 0, Height = Cell.Y };
        return content;
    }
}
