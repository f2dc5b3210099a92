namespace Lantern.Game.BattleUi;

/// <summary>Draws points of (second, damage per second) as a filled curve over its own picture, with both scales.</summary>
public class DamageChart : Component
{
    private const int xUnitOffset = 10, yMin = 80;
    private const float LineWidth = 3;

    private static readonly Color FillColor = new(0.95f, 0.38f, 0.17f, 0.35f), Line = new(0.63f, 0.12f, 0.15f);

    [Bound] public Picture area = null!;
    [Bound] public Node filler = null!;

    /// <summary>Evenly spread from 0 to the end of the axis.</summary>
    [Bound] public List<Label> xLabels = [], yLabels = [];

    /// <summary>The ends of the two axes.</summary>
    public float XMax { get; private set; }
    public float YMax { get; private set; }

    /// <summary>The top of the scale: the greatest value raised to three significant digits.</summary>
    public static float RangeOf(float greatest)
    {
        if (!(greatest > yMin)) return yMin;
        var step = Math.Pow(10, Math.Floor(Math.Log10(greatest)) - 2);
        return (float)(Math.Ceiling(greatest / step) * step);
    }

    public void InitLineChart(List<Vector2> points)
    {
        SetMaxXY(points);
        DrawScaleLabel();
        DrawChart(points);
    }

    private void SetMaxXY(List<Vector2> points)
    {
        var xLabelsCount = Math.Max(MathF.Ceiling(points.LastOrDefault().X / xUnitOffset), 1);
        XMax = xLabelsCount * xUnitOffset;
        YMax = RangeOf(points.Select(point => point.Y).DefaultIfEmpty().Max());
    }

    private void DrawScaleLabel()
    {
        foreach (var (step, label) in xLabels.Index()) label.Text = $"{XMax * step / (xLabels.Count - 1):0}";
        var yUnitOffset = YMax / (yLabels.Count - 1);
        foreach (var (step, label) in yLabels.Index()) label.Text = BattleViewUtility.ChangeNumUnit(MathF.Round(yUnitOffset * step));
    }

    private void DrawChart(List<Vector2> points)
    {
        foreach (var piece in filler.Children) piece.Destroy();
        var bottomLeft = new Vector2(-area.Width, -area.Height) / 2;
        var (perXOffset, perYOffset) = (area.Width / XMax, area.Height / YMax);
        var places = points.ConvertAll(point => new Vector3(bottomLeft + point * new Vector2(perXOffset, perYOffset), 0));
        foreach (var (left, right) in places.Zip(places.Skip(1)))
        {
            var half = Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, right - left)) * LineWidth / 2;
            Quad(FillColor, left with { Y = bottomLeft.Y }, left, right, right with { Y = bottomLeft.Y });
            Quad(Line, left - half, left + half, right + half, right - half);
        }
    }

    private void Quad(Color colour, params Vector3[] corners) =>
        new Node("piece", filler).Add<Shape>().Set(corners, [], [.. corners.Select(_ => colour)]);
}
