namespace Lantern.Engine;

/// <summary>A line of a template file.</summary>
internal readonly record struct Where(string File, int Line)
{
    public TemplateException Error(string text) => new($"{File}({Line}): {text}");

    /// <summary>For any other fault while this line was worked on: a class refused a value, or a file could not be read.</summary>
    public TemplateException Error(Exception cause) => new($"{File}({Line}): {cause.Message}", cause);

    /// <summary>Names what is missing, and the most similar name that is known.</summary>
    public TemplateException Unknown(string text, string name, IEnumerable<string> known)
    {
        var (nearest, distance) = known.Select(other => (other, Distance(name, other))).DefaultIfEmpty(("", int.MaxValue))
            .MinBy(pair => pair.Item2);
        return Error($"{text} \"{name}\"{(distance <= Math.Max(2, name.Length / 3) ? $" ({nearest}?)" : "")}");
    }

    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 0; i < a.Length; i++)
        {
            var corner = row[0]++;
            for (var k = 0; k < b.Length; k++)
            {
                var swap = char.ToLowerInvariant(a[i]) == char.ToLowerInvariant(b[k]) ? 0 : 1;
                (corner, row[k + 1]) = (row[k + 1], Math.Min(corner + swap, Math.Min(row[k], row[k + 1]) + 1));
            }
        }
        return row[b.Length];
    }
}

/// <summary>A fault in a template; the message begins with file and line.</summary>
public sealed class TemplateException(string message, Exception? cause = null) : Exception(message, cause);

/// <summary>An attribute, with its English twin. It keeps what was read from it, since all copies of a template read the same.</summary>
internal sealed class Attr(string name, string value, string? english, Where where)
{
    private object? _parsed;
    private Tuple<Type, Member?>? _lookup;

    public string Name => name;
    public string Value => value;
    public string? English => english;
    public Where Where => where;

    /// <summary>The same attribute with another value.</summary>
    public Attr Saying(string other) => new(name, other, null, where);

    public Member? MemberOf(Type owner)
    {
        // One reference, so that no other thread can see half of it.
        if (_lookup is not { } known || known.Item1 != owner) _lookup = known = Tuple.Create(owner, Member.Find(owner, name));
        return known.Item2;
    }

    public T As<T>() => (T)As(typeof(T))!;

    public object? As(Type type)
    {
        if (_parsed is { } known && known.GetType() == type) return known;
        var parsed = Read(text => Values.Parse(type, text));
        if (type.IsValueType || parsed is Curve) _parsed = parsed;
        return parsed;
    }

    /// <summary>Reads the value with a parser of the caller's; an error names the file and the line.</summary>
    public T Read<T>(Func<string, T> parse)
    {
        try
        {
            return parse(value);
        }
        catch (FormatException error)
        {
            throw where.Error($"{name}: {error.Message}");
        }
    }
}

/// <summary>An element of a template.</summary>
internal sealed record Tag(string Name, List<Attr> Attrs, List<Tag> Children, Where Where)
{
    /// <summary>What was compiled from its children: the motions of a puppet.</summary>
    public object? Compiled { get; set; }

    public bool IsClass => char.IsUpper(Name[0]);

    public Attr? this[string name]
    {
        get
        {
            foreach (var attr in Attrs)
                if (attr.Name == name) return attr;
            return null;
        }
    }

    /// <summary>Whether any element or attribute in it was written in that file.</summary>
    public bool DrawsOn(string file) =>
        Where.File == file || Attrs.Exists(attr => attr.Where.File == file) || Children.Exists(child => child.DrawsOn(file));

    public Attr Need(string name) => this[name] ?? throw Where.Error($"<{Name}> needs \"{name}\"");

    /// <summary>Refuses any attribute but the given ones.</summary>
    public void Allow(params string[] names)
    {
        if (Attrs.Find(attr => !names.Contains(attr.Name)) is { } other)
            throw other.Where.Unknown($"<{Name}> has no attribute", other.Name, names);
    }
}
