namespace Lantern.Game.Ui;

/// <summary>A chart of five values between 0 and 1: a filled pentagon with a marker on each corner and a line on each side.</summary>
public class UIRadar : Component
{
    public const int EdgeCount = 5;

    [Bound] public Picture? radarBG;                // the web behind it
    [Bound] public Shape? radarTexturePrefab;       // draws the fill
    [Bound] public Node? radarPointPrefab;
    [Bound] public Widget? radarEdgePrefab;         // an upright line

    public int radius = 200;

    private List<Node>? _radarPoints, _radarEdges;
    private Vector3[] _triangleVertices = [];       // the corners of the last drawing

    public List<Node> radarPoints => _radarPoints ??= CacheComponents(radarPointPrefab);
    public List<Node> radarEdges => _radarEdges ??= CacheComponents(radarEdgePrefab?.Node);

    public static Vector3 GetPositionOnCircle(float angle, float radius) =>
        new Vector3(MathF.Cos(float.DegreesToRadians(angle)), MathF.Sin(float.DegreesToRadians(angle)), 0) * radius;

    public void Init(float[] values, Color fillColor)
    {
        CaculateVertices(values);
        PopulateRadarTriangles(fillColor);
    }

    // The second value points straight up, and the others follow counterclockwise. Missing values count as 0.
    private void CaculateVertices(float[] values)
    {
        _triangleVertices = new Vector3[EdgeCount];
        for (var axis = 0; axis < EdgeCount; axis++)
            _triangleVertices[axis] =
                GetPositionOnCircle(72 * axis + 18, Math.Clamp(axis < values.Length ? values[axis] : 0, 0, 1) * radius);
    }

    private void PopulateRadarTriangles(Color fillColor)
    {
        // Each piece of the fill has four corners, two of them in the centre.
        var (fill, colors) = (new Vector3[4 * EdgeCount], new Color[4 * EdgeCount]);
        Array.Fill(colors, fillColor);
        for (var i = 0; i < EdgeCount; i++)
        {
            var (from, to) = (_triangleVertices[i], _triangleVertices[(i + 1) % EdgeCount]);
            (fill[4 * i], fill[4 * i + 1]) = (from, to);
            radarPoints.ElementAtOrDefault(i)?.Position = from;
            if (radarEdges.ElementAtOrDefault(i) is not { } edge) continue;
            edge.Position = (from + to) / 2;
            edge.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)) - 90);
            edge.Get<Widget>()!.Height = (int)Vector3.Distance(from, to);
        }
        radarTexturePrefab?.Set(fill, new Vector2[fill.Length], colors);
    }

    private List<Node> CacheComponents(Node? template)
    {
        if (template == null) return [];
        template.Shown = true;
        List<Node> copies = [.. Enumerable.Range(0, EdgeCount).Select(_ => template.Copy(Node))];
        template.Shown = false;
        return copies;
    }
}
