namespace Lantern.Game.BattleUi;

/// <summary>Draws points of (second, damage per second) as a filled curve over its own picture, with both scales.</summary>
public class DamageChart : Component
{
    private const int xUnitOffset = 10, yMin = 80;
    private const float LineWidth = 3, RoomForLabel = 30;

    private static readonly Color FillColor = new(0.95f, 0.38f, 0.17f, 0.35f), Line = new(0.63f, 0.12f, 0.15f);

    [Bound] public Picture area = null!;
    [Bound] public Node filler = null!;

    /// <summary>One for every ten seconds, copied from the first; and one for each step of the scale of damage.</summary>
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
        var xLabelsCount = (int)XMax / xUnitOffset;
        while (xLabels.Count <= xLabelsCount) xLabels.Add(xLabels[0].Node.Copy(xLabels[0].Node.Parent).Get<Label>()!);
        var perLabel = area.Width / xLabelsCount;
        foreach (var (step, label) in xLabels.Index())
        {
            label.Text = $"{xUnitOffset * step}";
            label.Node.Position = Vector3.UnitX * perLabel * step;
            label.Node.Shown = step > 0 && step <= xLabelsCount && step % (int)MathF.Ceiling(RoomForLabel / perLabel) == 0;
        }

        var (unit, divisor) = YMax switch { > 1e10f => ("B", 1e9f), > 1e7f => ("M", 1e6f), > 1e5f => ("K", 1e3f), _ => ("", 1) };
        var yUnitOffset = YMax / (yLabels.Count - 1) / divisor;
        foreach (var (step, label) in yLabels.Index()) label.Text = $"{MathF.Round(yUnitOffset * step)}{(step > 0 ? unit : "")}";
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
