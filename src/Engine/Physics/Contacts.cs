namespace Lantern.Engine;

/// <summary>The volumes and bodies of a stage, and which of them touch. Touch areas of the interface take no part.</summary>
internal sealed class Contacts
{
    private readonly List<(Volume Volume, Hull Hull, Component? Mover)> _placed = [];
    private readonly List<(Volume, Volume)> _ended = [];
    private OrderedDictionary<(Volume, Volume), bool> _before = [], _now = [];

    public List<Volume> Volumes { get; } = [];
    public List<Body> Bodies { get; } = [];
    public HashSet<(Volume, Volume)> Ignored { get; } = [];

    public void Step()
    {
        foreach (var body in Bodies)
            if (body.Present) body.Step(this);
        FindPairs();
        EndInterrupted();
        foreach (var (pair, _) in _now)
            if (!_before.ContainsKey(pair)) Tell(pair, begins: true);
        foreach (var (pair, _) in _before)
            if (!_now.ContainsKey(pair)) Tell(pair, begins: false);
        (_before, _now) = (_now, _before);
        if (Ignored.Count > 0) Ignored.RemoveWhere(static pair => !pair.Item1.Present || !pair.Item2.Present);
    }

    /// <summary>How far a volume gets along a way before solids stop it, axis by axis.</summary>
    public Vector3 Slide(Volume mover, Vector3 way)
    {
        var hull = Hull.Of(mover);
        var (centre, reach) = (hull.Centre, hull.Bounds);
        foreach (var axis in (ReadOnlySpan<int>)[0, 2, 1])
        {
            if (!float.IsFinite(way[axis])) way[axis] = 0;
            if (way[axis] == 0) continue;
            var sign = MathF.Sign(way[axis]);
            foreach (var solid in Volumes)
            {
                if (!solid.Solid || !solid.Present || solid.Node.IsWithin(mover.Node) || Ignores(mover, solid)) continue;
                if (solid.Node.Above<Body>() is { On: true }) continue;
                var other = Hull.Of(solid);
                var apart = other.Centre - centre;
                var gap = Vector3.Abs(apart) - reach - other.Bounds;
                if (gap[(axis + 1) % 3] >= -Hull.Skin || gap[(axis + 2) % 3] >= -Hull.Skin || apart[axis] * sign <= 0) continue;

                // A volume that stands slightly too low is lifted onto its floor; one that is inside a wall may leave it in any direction.
                var lifted = axis == 1 && sign < 0 && gap.Y > -reach.Y;
                if (gap[axis] < way[axis] * sign && (gap[axis] >= -Hull.Skin || lifted)) way[axis] = gap[axis] * sign;
            }
            centre[axis] += way[axis];
        }
        return way;
    }

    /// <summary>A volume that was switched off and on again since the last step has left all it touched, and meets it anew.</summary>
    private void EndInterrupted()
    {
        _ended.Clear();
        foreach (var (pair, _) in _before)
            if (pair.Item1.Fresh || pair.Item2.Fresh) _ended.Add(pair);
        foreach (var volume in Volumes) volume.Fresh = false;
        foreach (var pair in _ended)
        {
            _before.Remove(pair);
            Tell(pair, begins: false);
        }
    }

    private bool Ignores(Volume a, Volume b) => Ignored.Count > 0 && (Ignored.Contains((a, b)) || Ignored.Contains((b, a)));

    private void FindPairs()
    {
        _now.Clear();
        _placed.Clear();
        foreach (var volume in Volumes)
        {
            if (!volume.Present || volume.Node.Layer == Layers.UI) continue;
            var body = volume.Node.Above<Body>();
            if (body is not { Collides: false }) _placed.Add((volume, Hull.Of(volume), (Component?)body ?? volume as Walker));
        }
        for (var i = 0; i < _placed.Count; i++)
        {
            var a = _placed[i];
            for (var k = i + 1; k < _placed.Count; k++)
            {
                var b = _placed[k];
                if (a.Mover == b.Mover || a.Volume.Node == b.Volume.Node || !a.Hull.Touches(b.Hull) || Ignores(a.Volume, b.Volume))
                    continue;
                _now[(a.Volume, b.Volume)] = true;
            }
        }
    }

    private static void Tell((Volume A, Volume B) pair, bool begins)
    {
        Tell(pair.A, pair.B, begins);
        Tell(pair.B, pair.A, begins);
    }

    private static void Tell(Volume mine, Volume other, bool begins)
    {
        foreach (var part in mine.Node.ComponentArray)
            if (part.Present && part.Node.Active && (other.Present || !begins)) part.Contact(mine, other, begins);
    }
}

public sealed partial class Stage
{
    partial void MoveBodies() => Service<Contacts>().Step();
}
