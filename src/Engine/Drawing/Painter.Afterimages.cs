namespace Lantern.Engine;

// What has gone from the stage fades out: for a moment, its triangles of the last frame are painted again.
internal sealed partial class Painter
{
    private const float AfterimageSeconds = 0.12f;

    private readonly List<Afterimage> _afterimages = [];
    private int _painting;

    private sealed record Afterimage(Vertex[] Vertices, Batch[] Batches, int End, float Since);

    /// <summary>Where the next vertex will be in the present painting.</summary>
    public Entrance.Span Here => new(_painting, _vertices.Count, _vertices.Count);

    /// <summary>Lets a part of the last painting fade away.</summary>
    public void KeepImage(Entrance.Span part)
    {
        if (part.Painting != _painting || part.First == part.End) return;
        var batches = new List<Batch>();
        foreach (var batch in _batches)
        {
            int first = Math.Max(batch.First, part.First), end = Math.Min(batch.First + batch.Count, part.End);
            if (first < end) batches.Add(batch with { First = first - part.First, Count = end - first });
        }
        _afterimages.Add(new Afterimage(Vertices[part.First..part.End].ToArray(), [.. batches], part.End, Now.Real));

        // What was painted last lies on top. A page may have begun below its own veil.
        _afterimages.Sort(static (a, b) => (a.Since, a.End).CompareTo((b.Since, b.End)));
    }

    private void PaintAfterimages()
    {
        if (_afterimages.Count == 0) return;

        // If one of its sheets has been dropped, the whole afterimage goes: half a page would look worse than none.
        _afterimages.RemoveAll(static image => Now.Real - image.Since >= AfterimageSeconds
            || Array.Exists(image.Batches, static batch => batch.Sheet.Dropped));
        foreach (var (vertices, batches, _, since) in _afterimages)
        {
            var left = (uint)(256 * (1 - (Now.Real - since) / AfterimageSeconds));
            var start = _vertices.Count;
            foreach (var vertex in vertices)
                _vertices.Add(vertex with { Color = Faded(vertex.Color, left), Extra = FadedLight(vertex.Extra, left) });
            foreach (var batch in batches)
            {
                Sheets.Keep(batch.Sheet);
                _batches.Add(batch with { First = start + batch.First });
            }
        }
    }

    private static uint Faded(uint bytes, uint left) =>
        ((bytes & 0x00FF00FF) * left >> 8 & 0x00FF00FF) | ((bytes >> 8 & 0x00FF00FF) * left & 0xFF00FF00);

    // Extra's alpha is the greyness, which does not fade.
    private static uint FadedLight(uint bytes, uint left) => Faded(bytes, left) & 0x00FFFFFF | bytes & 0xFF000000;
}
