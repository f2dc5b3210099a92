namespace Lantern.Engine;

/// <summary>
/// The named poses of a puppet, so that many puppets can share their motions. A pose lists what differs from rest:
/// <c>&lt;pose name="hurt" turn="arm:50 head:10" move="root:0,30" show="head:head-hurt"/&gt;</c>.
/// In a motion, <c>&lt;poses keys="0:hurt 0.3:idle"/&gt;</c> stands for the tracks that lead through them.
/// </summary>
internal sealed class Poses(Tag puppet, Node node)
{
    private static readonly string[] Tracks = ["turn", "move", "show"];

    private readonly List<Tag> _poses = [.. Below(puppet)];

    /// <summary>The plain tracks that an element of a motion stands for.</summary>
    public IEnumerable<Tag> Expand(Tag tag)
    {
        if (tag.Name != "poses") return [tag];
        tag.Allow("keys", "ease");
        var keys = tag.Need("keys").Read(Pairs).ConvertAll(key => (Time: key.Name, Pose: Named(key.Value, tag.Where)));
        return Tracks.SelectMany(track =>
        {
            var values = keys.ConvertAll(key => key.Pose[track]?.Read(Pairs) ?? []);
            return values.SelectMany(pose => pose).Select(entry => entry.Name).Distinct().Select(part =>
            {
                var written = keys.Select((key, i) =>
                    $"{key.Time}:{values[i].Find(entry => entry.Name == part).Value ?? AtRest(track, part)}");
                List<Attr> attrs = [new("part", part, null, tag.Where), new("keys", string.Join(' ', written), null, tag.Where)];
                return new Tag(track, [.. attrs, .. tag.Attrs.Where(attr => attr.Name == "ease")], [], tag.Where);
            });
        });
    }

    private Tag Named(string name, Where asker)
    {
        var pose = _poses.Find(pose => NameOf(pose) == name) ?? throw asker.Unknown("the puppet has no pose", name, _poses.Select(NameOf));
        pose.Allow(["name", .. Tracks]);
        return pose;
    }

    private string AtRest(string track, string part) => (track, Rig.Find(node, part)) switch
    {
        (_, null) => "0",
        ("turn", { } limb) => FormattableString.Invariant($"{MathF.IEEERemainder(limb.Angles.Z, 360)}"),
        ("move", { } limb) => FormattableString.Invariant($"{limb.Position.X},{limb.Position.Y}"),
        (_, { } limb) => limb.Shown ? "true" : "false",
    };

    private static string NameOf(Tag pose) => pose.Need("name").Value;

    private static IEnumerable<Tag> Below(Tag tag) =>
        tag.Children.Where(child => child.Name != "puppet").SelectMany(child => child.Name == "pose" ? [child] : Below(child));

    private static List<(string Name, string Value)> Pairs(string text) =>
    [
        .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(pair => pair.Split(':') is [var name, var value]
                ? (name, value)
                : throw new FormatException($"\"{pair}\" lacks its colon")),
    ];
}
