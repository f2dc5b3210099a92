using System.Collections;

namespace Lantern.Engine;

// Copies of live nodes, and what a template leaves on a node for them.
public sealed partial class Node
{
    /// <summary>What a copy carries behind its source's name.</summary>
    public const string CloneMark = "(Clone)";

    internal List<Cue>? Cues { get; set; }
    internal List<Twin>? Twins { get; set; }
    internal Node Top => Parent?.Top ?? this;

    /// <summary>
    /// Copies the node and all below it: components, places, switches, widget state, and of game classes the bound fields, the public
    /// plain fields and what the template wrote. References into the tree then point into the copy. Handlers added by code stay behind.
    /// </summary>
    public Node Copy(Node? parent = null)
    {
        var twins = new OrderedDictionary<object, object>();
        var copy = CopyTree(twins);
        foreach (var (source, target) in twins)
            if (source is Component part) CopyMembers(part, (Component)target, twins);
        foreach (var (source, target) in twins.ToArray())
        {
            if (source is Component part) ((Component)target).CopyState(part);
            if (source is not Node node) continue;
            ((Node)target).Twins = node.Twins?.ConvertAll(twin => twin with { Owner = Mapped(twin.Owner, twins)! });
            foreach (var cue in node.Cues ?? []) (cue with { Target = (Component)Mapped(cue.Target, twins)! }).Attach((Node)target);
        }
        copy.Name += CloneMark;
        copy.Join(parent ?? Stage.Root);
        return copy;
    }

    /// <summary>The components that are not the engine's own, on this node and then on each above it.</summary>
    internal IEnumerable<Component> GameComponentsOutwards()
    {
        for (var node = this; node != null; node = node.Parent)
            foreach (var part in node._components)
                if (part.GetType().Assembly != typeof(Node).Assembly) yield return part;
    }

    private Node CopyTree(OrderedDictionary<object, object> twins)
    {
        var copy = new Node(Name, Stage);
        copy.CopyOwnState(this);
        twins[this] = copy;
        foreach (var part in _components.Where(part => part is not Tween { Passing: true }))
            twins[part] = copy.Hold((Component)Activator.CreateInstance(part.GetType())!);
        foreach (var child in _children) child.CopyTree(twins).Join(copy);
        return copy;
    }

    private static void CopyMembers(Component source, Component target, OrderedDictionary<object, object> twins)
    {
        target.Written = source.Written;
        foreach (var member in Member.All(source.GetType()))
        {
            var wanted = member.OfEngine
                ? !member.NotCopied && (member.Settable || member.Item != null)
                    && (IsPlain(member.Type) || IsShared(member.Item ?? member.Type))
                : member.Bound || source.Written.Contains(member)
                    || (member.IsField && (member.Settable || member.Item != null) && IsPlain(member.Type));
            if (wanted && (member.Settable || !member.Type.IsArray)) member.Set(target, Mapped(member.Get(source), twins));
        }
    }

    private static bool IsPlain(Type type) =>
        type.IsValueType || type == typeof(string) || (Values.ItemType(type) is { } item && IsPlain(item));
    private static bool IsShared(Type type) => Filler.IsOfScene(type) || type == typeof(Curve) || type == typeof(Clip);

    private static object? Mapped(object? value, OrderedDictionary<object, object> twins)
    {
        switch (value)
        {
            case Node or Component: return twins.GetValueOrDefault(value, value);
            case Edge { Of: not null } edge: return edge with { Of = (Node)Mapped(edge.Of, twins)! };
            case IList list when Values.ItemType(list.GetType()) != null:
                return Values.MakeList(list.GetType(), list.Cast<object?>().Select(item => Mapped(item, twins)));
            case null or string or ValueType or Curve or Clip or Image: return value;
            case Look look: return look.Copy();
        }
        if (value.GetType().GetConstructor([]) is not { } make || value is IEnumerable) return value;
        var record = make.Invoke(null);
        foreach (var member in Member.All(value.GetType()).Where(member => member.Settable))
            member.Set(record, Mapped(member.Get(value), twins));
        return record;
    }
}
