namespace Lantern.Engine;

/// <summary>
/// Coloured geometry made by code: quadrilaterals where the corners come in fours, else triangles. Without corners it fills its
/// rectangle.
/// </summary>
public class Shape : Widget
{
    private Vector3[] _corners = [];
    private Vector2[] _points = [];
    private Color[] _colors = [];
    private CutChoice _choice;

    /// <summary>What the corners' image points refer to; without it the shape is plain.</summary>
    public Image? Image { get; set; }

    /// <summary>Reads the corners in threes even where their number divides by four.</summary>
    public bool Triangles { get; set; }

    /// <summary>Image points run from 0 to 1, y up. They and the colours may be left empty.</summary>
    public void Set(Vector3[] corners, Vector2[] image, Color[] colors) => (_corners, _points, _colors) = (corners, image, colors);

    internal override void Paint(Painter painter)
    {
        var cut = Image == null ? painter.Plain : painter.CutOf(Image, Vector2.One, ref _choice);
        painter.Tint(Color, Gray);
        if (_corners.Length == 0) painter.Patch(cut, Bounds, Bounds);
        var step = Triangles || _corners.Length % 4 != 0 ? 3 : 4;
        for (var i = 0; i + step <= _corners.Length; i += step)
        {
            painter.Triangle(cut, At(i), At(i + 1), At(i + 2));
            if (step == 4) painter.Triangle(cut, At(i), At(i + 2), At(i + 3));
        }
    }

    private Corner At(int i) => new(
        _corners[i].AsVector2(),
        i < _points.Length ? new Vector2(_points[i].X, 1 - _points[i].Y) : Vector2.Zero,
        i < _colors.Length ? _colors[i] : Color.White);
}
