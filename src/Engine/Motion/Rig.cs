namespace Lantern.Engine;

/// <summary>What a track changes.</summary>
[Flags]
internal enum Channel { None = 0, Move = 1, Turn = 2, Scale = 4, Fade = 8, Tint = 16, Show = 32 }

/// <summary>The keys of one channel of one limb. <c>Texts</c> holds those of <c>show</c>, which do not blend.</summary>
internal sealed record Track(int Limb, Channel Channel, Ease Ease, float[] Times, Vector4[] Keys, string[] Texts)
{
    /// <summary>The last key at or before a second; the first if there is none.</summary>
    public int KeyAt(float time)
    {
        var key = 0;
        while (key + 1 < Times.Length && Times[key + 1] <= time) key++;
        return key;
    }

    public Vector4 At(float time)
    {
        var key = KeyAt(time);
        return key + 1 == Times.Length
            ? Keys[key]
            : Vector4.Lerp(Keys[key], Keys[key + 1], Ease.At((time - Times[key]) / (Times[key + 1] - Times[key])));
    }
}

/// <summary>A named motion. <c>When</c> lists the parameters and values it asks for; <c>Calls</c> is ordered by time.</summary>
internal sealed record Move(string Name, float Length, bool Loops, (string Name, string Value)[] When, Track[] Tracks,
    (float At, string Op)[] Calls);

/// <summary>The motions of a puppet and the nodes they move, read once and shared by all its copies.</summary>
internal sealed class Rig
{
    private const float Shortest = 0.01f;

    public static readonly Rig Empty = new();

    public List<string> Limbs { get; } = [];

    /// <summary>For each limb, the channels that any motion changes. The others are left to game code.</summary>
    public List<Channel> Channels { get; } = [];

    public List<Move> Moves { get; } = [];

    /// <param name="checksCalls">Whether the classes that take its motions' calls have been made, so that these can be checked.</param>
    public static Rig Read(Tag puppet, Node node, bool checksCalls = true)
    {
        var (rig, poses) = (new Rig(), new Poses(puppet, node));
        foreach (var motion in puppet.Children.Where(child => child.Name == "motion"))
            rig.Moves.Add(rig.ReadMove(motion, node, poses, checksCalls));
        return rig;
    }

    /// <summary>A limb is a node below the puppet, by name or path; "" is the puppet's own node.</summary>
    public static Node? Find(Node puppet, string limb) =>
        limb == "" ? puppet : limb.Contains('/') ? puppet.Find(limb) : puppet.Search(limb, part: false, hidden: true);

    private Move ReadMove(Tag tag, Node node, Poses poses, bool checksCalls)
    {
        tag.Allow("name", "length", "loop", "when", "ease");
        var length = tag.Need("length").As<float>();
        if (length < Shortest) throw tag.Where.Error($"a motion needs a length of at least {Shortest}");
        var ease = tag["ease"]?.As<Ease>() ?? Ease.Linear;
        var when = Values.Entries(tag["when"]?.Value ?? "")
            .Select(term => term.Split('=') is [var name, var value] ? (name, value) : (term, "true"));
        var tracks = tag.Children.Where(child => child.Name != "call").SelectMany(poses.Expand)
            .Select(child => ReadTrack(child, node, ease));
        var calls = tag.Children.Where(child => child.Name == "call").Select(child => ReadCall(child, checksCalls ? node : null))
            .OrderBy(call => call.At);
        return new Move(tag.Need("name").Value, length, tag["loop"]?.As<bool>() ?? false, [.. when], [.. tracks], [.. calls]);
    }

    private static (float At, string Op) ReadCall(Tag tag, Node? node)
    {
        tag.Allow("at", "op");
        var op = tag.Need("op");
        if (node != null) Cue.Read(node, op);
        return (tag.Need("at").As<float>(), op.Value);
    }

    private Track ReadTrack(Tag tag, Node node, Ease ease)
    {
        tag.Allow("part", "keys", "ease");
        if (!Enum.TryParse<Channel>(tag.Name, ignoreCase: true, out var channel))
            throw tag.Where.Unknown("a motion has no track", tag.Name, Enum.GetNames<Channel>().Select(name => name.ToLowerInvariant()));
        var part = tag["part"]?.Value ?? "";
        if (Find(node, part) == null) throw tag.Where.Unknown("the puppet has no part", part, node.Walk().Select(other => other.Name));
        if (!Limbs.Contains(part))
        {
            Limbs.Add(part);
            Channels.Add(Channel.None);
        }
        var limb = Limbs.IndexOf(part);
        Channels[limb] |= channel;

        return tag.Need("keys").Read(text =>
        {
            var keys = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(key => key.Split(':', 2)).ToList();
            if (keys.Count == 0 || keys.Exists(key => key.Length != 2)) throw new FormatException("keys are written second:value");
            float[] times = [.. keys.Select(key => Values.Number(key[0]))];
            if (!times.SequenceEqual(times.Order())) throw new FormatException("the keys are not in order of time");
            string[] texts = [.. keys.Select(key => key[1])];
            return new Track(limb, channel, tag["ease"]?.As<Ease>() ?? ease, times, [.. texts.Select(key => Key(channel, key))],
                channel == Channel.Show ? texts : []);
        });
    }

    private static Vector4 Key(Channel channel, string text) => channel switch
    {
        // W tells whether z was written; a flat key leaves the limb's own z.
        Channel.Move => new Vector4(Values.Vector(text, 0), Values.Numbers(text).Length == 3 ? 1 : 0),
        Channel.Turn => text.Contains(',') ? new Vector4(Values.Vector(text, 0), 0) : new Vector4(0, 0, Values.Number(text), 0),
        Channel.Scale => new Vector4(Values.Vector(text, 1), 0),
        Channel.Fade => new Vector4(Values.Number(text)),
        Channel.Tint => Color.Parse(text) is var color ? new Vector4(color.R, color.G, color.B, color.A) : default,
        _ => default,
    };
}
