namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Geometric sight and hearing, for tasks that the lane's distances do not serve. Each returns the node it perceives.</summary>
public static class CustomUtility
{
    /// <summary>The step at which a line of sight is tried for what stands in it.</summary>
    private const float LineStep = 4;

    /// <summary>The field of view opens around the viewer's upward axis.</summary>
    public static Node? WithinSight(Node viewer, Vector3 offset, float fieldOfViewAngle, float viewDistance, Node target, out float angle)
    {
        var way = target.WorldPosition - (viewer.WorldPosition + offset);
        var cosine = Vector3.Dot(Vector3.Normalize(way), Vector3.Normalize(viewer.DirectionToWorld(Vector3.UnitY)));
        angle = way == Vector3.Zero ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(cosine, -1, 1)));
        if (way.Length() >= viewDistance || angle >= fieldOfViewAngle / 2) return null;
        return target.Get<Volume>() == null && target.Active ? target : LineOfSight(viewer, offset, target);
    }

    /// <summary>Of all that are seen, the one nearest to the middle of the view.</summary>
    public static Node? WithinSight2D(Node viewer, Vector3 offset, float fieldOfViewAngle, float viewDistance, int layers) =>
        Around(viewer, viewer.WorldPosition, viewDistance, layers)
            .Select(target => (Seen: WithinSight(viewer, offset, fieldOfViewAngle, viewDistance, target, out var angle), Angle: angle))
            .Where(sight => sight.Seen != null).DefaultIfEmpty().MinBy(sight => sight.Angle).Seen;

    /// <summary>The nearest along the lane.</summary>
    public static Node? WithSight2DRecently(Node viewer, float viewDistance, int layers) =>
        Around(viewer, viewer.WorldPosition, viewDistance, layers)
            .Where(target => WithinSightByX(viewer, viewDistance, target, out _) != null).MinBy(target => Lane.Between(viewer, target));

    public static Node? WithinSightByX(Node viewer, float viewDistance, Node target, out float distance) =>
        (distance = Lane.Between(viewer, target)) < viewDistance ? target : null;

    /// <summary>The target, when its volume is the first on the line to it.</summary>
    public static Node? LineOfSight(Node viewer, Vector3 offset, Node target)
    {
        var from = viewer.ToWorld(offset);
        var steps = (int)(Vector3.Distance(from, target.WorldPosition) / LineStep) + 1;
        var first = Enumerable.Range(0, steps + 1)
            .SelectMany(step => Around(viewer, Vector3.Lerp(from, target.WorldPosition, (float)step / steps), LineStep / 2, -1))
            .FirstOrDefault();
        return first == target ? target : null;
    }

    public static Node? WithinHearingRange(Node listener, float threshold, Node target, out float audibility)
    {
        var volume = target.Get<Speaker>() is { Playing: true } speaker ? speaker.Volume : 0;
        audibility = volume == 0 ? 0 : volume / Vector3.Distance(listener.WorldPosition, target.WorldPosition);
        return volume > 0 && audibility > threshold ? target : null;
    }

    /// <summary>The loudest of all that are heard.</summary>
    public static Node? WithinHearingRange2D(Node listener, Vector3 offset, float threshold, float hearingRadius, int layers) =>
        Around(listener, listener.ToWorld(offset), hearingRadius, layers)
            .Select(target => (Heard: WithinHearingRange(listener, threshold, target, out var audibility), Audibility: audibility))
            .Where(sound => sound.Heard != null).DefaultIfEmpty().MaxBy(sound => sound.Audibility).Heard;

    private static IEnumerable<Node> Around(Node self, Vector3 centre, float radius, int layers) =>
        Space.Overlap(centre, radius, layers).Select(volume => volume.Node).Where(node => node != self);
}
