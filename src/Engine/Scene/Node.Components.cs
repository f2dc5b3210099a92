namespace Lantern.Engine;

// Components, searches and messages.
public sealed partial class Node
{
    private Component[] _components = [];

    /// <summary>In the order they were added.</summary>
    public IReadOnlyList<Component> Components => _components;

    internal Component[] ComponentArray => _components;

    public T Add<T>() where T : Component, new() => Wake(Hold(new T()));

    public Component Add(Type type) => Wake(Hold((Component)Activator.CreateInstance(type)!));

    /// <summary>The first component of a type; a subclass counts.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var part in _components)
            if (part is T found) return found;
        return null;
    }

    /// <summary>Gets the component, or adds it.</summary>
    public T Need<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest component on the node itself or above it.</summary>
    public T? Above<T>() where T : class => Get<T>() ?? _parent?.Above<T>();

    /// <summary>The components of the node itself and of all below it, depth first.</summary>
    public List<T> Below<T>(bool hidden = false) where T : class
    {
        var found = new List<T>();
        Collect(found, hidden);
        return found;
    }

    /// <summary>Follows a path of names, "List/Row/Title"; hidden nodes count.</summary>
    public Node? Find(string path) => Follow(path, activeOnly: false);

    /// <summary>
    /// Walks depth first, the node itself first, for a name that holds (or, without <paramref name="part"/>, is) the text.
    /// </summary>
    public Node? Search(string name, bool part = true, bool hidden = false)
    {
        if (part ? Name.Contains(name, StringComparison.Ordinal) : Name == name) return this;
        foreach (var child in _children)
            if ((hidden || child._shown) && child.Search(name, part, hidden) is { } found) return found;
        return null;
    }

    /// <summary>Looks through all active nodes for a name or the start of a path; a leading "/" asks for a top node.</summary>
    public static Node? Named(string path)
    {
        var root = Stage.Current.Root;
        return path.StartsWith('/') ? root.Follow(path.AsSpan(1), activeOnly: true) : root.FollowFromAnywhere(path);
    }

    /// <summary>The node and all below it, hidden ones too, depth first.</summary>
    public IEnumerable<Node> Walk()
    {
        var open = new Stack<Node>([this]);
        while (open.TryPop(out var node))
        {
            yield return node;
            for (var i = node._children.Count - 1; i >= 0; i--) open.Push(node._children[i]);
        }
    }

    /// <summary>Calls the <see cref="OpAttribute">operation</see> of that name on every component that has it. True if any had.</summary>
    public bool Send(string operation, object? value = null)
    {
        if (!Active || Destroyed) return false;
        var heard = false;
        foreach (var part in _components)
        {
            if (part.Removed || Operation.Of(part.GetType(), operation, value != null) is not { } op) continue;
            heard = true;
            part.Guard(() => op.Call(part, value, this));
        }
        return heard;
    }

    /// <summary>Takes a component without waking it.</summary>
    internal T Hold<T>(T part) where T : Component
    {
        part.Node = this;
        _components = [.. _components, part];
        Stage.Arrangement++;
        return part;
    }

    internal void Drop(Component part)
    {
        _components = Array.FindAll(_components, other => other != part);
        Stage.Arrangement++;
    }

    private static T Wake<T>(T part) where T : Component
    {
        part.Make();
        part.Refresh();
        return part;
    }

    private void Collect<T>(List<T> found, bool hidden) where T : class
    {
        foreach (var part in _components)
            if (part is T match) found.Add(match);
        foreach (var child in _children)
            if (hidden || child._shown) child.Collect(found, hidden);
    }

    private Node? Follow(ReadOnlySpan<char> path, bool activeOnly)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var child in _children)
        {
            if (!name.SequenceEqual(child.Name) || (activeOnly && !child.Active)) continue;
            if ((cut < 0 ? child : child.Follow(path[(cut + 1)..], activeOnly)) is { } found) return found;
        }
        return null;
    }

    private Node? FollowFromAnywhere(string path)
    {
        if (Follow(path, activeOnly: true) is { } here) return here;
        foreach (var child in _children)
            if (child.Active && child.FollowFromAnywhere(path) is { } found) return found;
        return null;
    }
}
