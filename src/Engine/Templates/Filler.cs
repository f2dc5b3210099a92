using System.Collections;

namespace Lantern.Engine;

/// <summary>Gives the members of a component, a task or a record the values that its element writes.</summary>
/// <param name="near">The node from which the names of other nodes are looked for.</param>
internal sealed class Filler(Node near)
{
    /// <summary>Takes the attributes that must wait until the whole tree stands. Without it they are filled at once.</summary>
    public List<(Where, Action)>? Later { get; init; }

    /// <summary>This is a trial, which nobody will see: one language is enough.</summary>
    public bool Tries { get; init; }

    public static Member MemberFor(object owner, Attr attr) =>
        Fillable(owner, attr)
            ?? throw attr.Where.Unknown($"{owner.GetType().Name} has no field", attr.Name, Member.All(owner.GetType()).Select(m => m.Name));

    public static Member? Fillable(object owner, Attr attr) =>
        attr.MemberOf(owner.GetType()) is { } member && (member.Settable || member.Item != null) ? member : null;

    public void Fill(object owner, Tag tag)
    {
        foreach (var attr in tag.Attrs) Set(owner, MemberFor(owner, attr), attr);
        FillRecords(owner, tag.Children);
    }

    /// <summary>Records, and the entries of a list of records, are child elements named after their field.</summary>
    public void FillRecords(object owner, List<Tag> children)
    {
        foreach (var entries in children.GroupBy(child => child.Name))
        {
            var member = MemberFor(owner, new Attr(entries.Key, "", null, entries.First().Where));
            var records = entries.Select(entry => Record(member.Item ?? member.Type, entry, member.Item == null ? member.Get(owner) : null))
                .ToList();
            Write(owner, member, member.Item == null ? records[^1] : Values.MakeList(member.Type, records));
        }
    }

    public void Set(object owner, Member member, Attr attr)
    {
        if (Later != null && NamesNode(member, attr)) Later.Add((attr.Where, () => Write(owner, member, Value(member.Type, attr))));
        else if (attr.English == null || Tries) Write(owner, member, Value(member.Type, attr));
        else SetTwin(owner, member, attr);
    }

    public object? Value(Type type, Attr attr)
    {
        if (type == typeof(string)) return attr.Value;
        if (typeof(IVar).IsAssignableFrom(type)) return Activator.CreateInstance(type, [Value(type.GenericTypeArguments[0], attr)]);
        if (Values.ItemType(type) is { } item)
            return Values.MakeList(type, Values.Entries(attr.Value).Select(entry => Value(item, attr.Saying(entry))));
        if (attr.Value == "" && !type.IsValueType) return null;
        if (IsOfScene(type)) return Reference(type, attr);
        if (type == typeof(Clip))
            return Content.HasSound(attr.Value)
                ? Content.Clip(attr.Value)
                : throw attr.Where.Unknown("there is no sound", attr.Value, Content.Shelf.SoundNames);
        if (type == typeof(Image)) return Art(attr) is var (pack, name) ? Content.Image(pack, name) : null;
        if (type == typeof(Edge) && attr.Value.Split(" of ") is [var side, var of])
            return attr.Read(_ => Edge.Parse(side)) with { Of = (Node)Reference(typeof(Node), attr.Saying(of)) };
        return attr.As(type);
    }

    /// <summary>Pack and name of "pack/picture". "pack/" leaves the name to code.</summary>
    public static (string Pack, string Name) Art(Attr attr, string? text = null)
    {
        if ((text ?? attr.Value).Split('/', 2) is not [var pack, var name]) throw attr.Where.Error($"\"{attr.Value}\" is not pack/picture");
        if (name == "" ? Content.Shelf.HasPack(pack) : Content.FindImage(pack, name) != null) return (pack, name);
        var known = Content.Paths.Where(path => path.StartsWith("art/", StringComparison.Ordinal))
            .Select(path => Path.ChangeExtension(path[4..], null));
        throw attr.Where.Unknown("there is no picture", $"{pack}/{name}", known);
    }

    public static bool IsOfScene(Type type) => type == typeof(Node) || typeof(Component).IsAssignableFrom(type);

    private static bool NamesNode(Member member, Attr attr) =>
        IsOfScene(member.Item ?? member.Type) || (member.Type == typeof(Edge) && attr.Value.Contains(" of ", StringComparison.Ordinal));

    private static void Write(object owner, Member member, object? value)
    {
        member.Set(owner, value);
        if (owner is Component part && !member.OfEngine) part.Written = [.. part.Written, member];
    }

    private void SetTwin(object owner, Member member, Attr attr)
    {
        var english = Value(member.Type, attr.Saying(attr.English!));
        var twin = new Twin(owner, member, Value(member.Type, attr), english);
        Write(owner, member, Content.English ? twin.English : twin.Chinese);
        if (owner is Component or Node) (near.Twins ??= []).Add(twin);
    }

    private object Record(Type type, Tag tag, object? present)
    {
        if (type.IsAbstract || type == typeof(string) || IsOfScene(type) || (!type.IsValueType && type.GetConstructor([]) == null))
            throw tag.Where.Error($"\"{tag.Name}\" is no record; write it as an attribute");
        var record = present ?? Activator.CreateInstance(type)!;
        Fill(record, tag);
        return record;
    }

    // The nearest node of that name, or a hidden copy of the template of that id.
    private object Reference(Type type, Attr attr)
    {
        var found = Nearest(attr.Value);
        if (found == null && Content.HasTemplate(attr.Value)) found = Builder.Build(attr.Value, attr.Where, near.Stage);
        if (found == null) throw attr.Where.Unknown("there is no node or template", attr.Value, near.Top.Walk().Select(node => node.Name));
        if (type == typeof(Node)) return found;
        return Array.Find(found.ComponentArray, type.IsInstanceOfType) ?? throw attr.Where.Error($"\"{attr.Value}\" has no {type.Name}");
    }

    private Node? Nearest(string name)
    {
        for (var node = near; node != null; node = node.Parent)
            if ((name.Contains('/') ? node.Find(name) : node.Search(name, part: false, hidden: true)) is { } found) return found;
        return null;
    }
}

/// <summary>A member that a template gave a Chinese and an English value.</summary>
internal sealed record Twin(object Owner, Member Member, object? Chinese, object? English)
{
    /// <summary>Changes to the language's value, unless code has put a value of its own there.</summary>
    public void Switch(bool english)
    {
        var (from, to) = english ? (Chinese, English) : (English, Chinese);
        var present = Member.Get(Owner);
        var untouched = present is IList list ? list.Cast<object>().SequenceEqual(((IList)from!).Cast<object>()) : Equals(present, from);
        if (untouched) Member.Set(Owner, to is IList items ? Values.MakeList(Member.Type, items.Cast<object>()) : to);
    }
}
