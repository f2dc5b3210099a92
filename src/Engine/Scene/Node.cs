namespace Lantern.Engine;

/// <summary>What a node keeps of its place when it gets another parent.</summary>
public enum Keep { Reset, Local, World }

/// <summary>A name, a place and children in order. What it shows or does comes from its components.</summary>
public sealed partial class Node
{
    private readonly List<Node> _children = [];
    private Node[]? _snapshot;
    private Node? _parent;
    private int? _layer;
    private bool _shown = true;

    /// <summary>Makes an empty node; without a parent it is a top node of the stage.</summary>
    public Node(string name, Node? parent = null) : this(name, parent?.Stage ?? Stage.Current) => Join(parent ?? Stage.Root);

    /// <summary>A node that stands nowhere yet: nothing on it wakes before <see cref="Join"/>.</summary>
    internal Node(string name, Stage stage, bool root = false)
    {
        Name = name;
        Stage = stage;
        Active = root;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>A top node with this mark stays when the scene changes.</summary>
    public bool Survives { get; set; }

    /// <summary>Shown, and so is all above.</summary>
    public bool Active { get; private set; }

    /// <summary>Null for a top node.</summary>
    public Node? Parent => _parent == Stage.Root ? null : _parent;

    /// <summary>A snapshot: a walk over it may destroy and move the children.</summary>
    public IReadOnlyList<Node> Children => ChildArray;

    internal Stage Stage { get; }
    internal bool Destroyed { get; private set; }
    internal Node[] ChildArray => _snapshot ??= [.. _children];

    /// <summary>Until it is set, a node is on the layer of its parent.</summary>
    public int Layer
    {
        get => _layer ?? _parent?.Layer ?? Layers.Default;
        set
        {
            if (_layer == value) return;
            _layer = value;
            Stage.Arrangement++;
        }
    }

    public bool Shown
    {
        get => _shown;
        set
        {
            if (_shown == value) return;
            _shown = value;
            Settle();
        }
    }

    /// <summary>The position among its parent's children.</summary>
    public int Place
    {
        get => _parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (_parent == null || !_parent._children.Remove(this)) return;
            _parent._children.Insert(Math.Clamp(value, 0, _parent._children.Count), this);
            _parent.ChildrenChanged();
        }
    }

    /// <summary>The names from the top down, for messages.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Puts the node and all below it on one layer.</summary>
    public void LayerAll(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.LayerAll(layer);
    }

    /// <summary>Makes the node the last child of another; null makes it a top node.</summary>
    public void Put(Node? parent, Keep keep = Keep.Reset)
    {
        if (Destroyed) return;
        parent ??= Stage.Root;
        if (parent.IsWithin(this)) throw new InvalidOperationException($"{Path} cannot be put below itself");

        if (keep == Keep.Reset) (Position, Scale) = (Vector3.Zero, Vector3.One);
        else if (keep == Keep.World) KeepWorldUnder(parent);
        if (parent == _parent) return;
        Leave();
        Join(parent);
    }

    /// <summary>Whether this is the given node or stands below it.</summary>
    public bool IsWithin(Node other)
    {
        for (var node = this; node != null; node = node._parent)
            if (node == other) return true;
        return false;
    }

    /// <summary>Absent from now on, or after some game seconds; the last steps of its components run at the end of that frame.</summary>
    public void Destroy(float after = 0)
    {
        if (Destroyed) return;
        if (after > 0)
        {
            Stage.Agenda.Add(null, () => Destroy(), after, 0);
            return;
        }
        MarkDestroyed();
        Leave();
        Stage.Doom(this);
    }

    /// <summary>Like <see cref="Destroy"/>, with the last steps inside this call.</summary>
    public void DestroyNow()
    {
        Destroy();
        Finish();
    }

    public override string ToString() => Path;

    internal void Join(Node parent)
    {
        _parent = parent;
        parent._children.Add(this);
        parent.ChildrenChanged();
        Moved();
        if (parent.Destroyed) Destroy();
        else Settle();
    }

    /// <summary>Takes several new trees that wake as one: every OnMade finds them all.</summary>
    internal void Adopt(Node[] tops)
    {
        var parts = new List<Component>();
        foreach (var top in tops)
        {
            top.Leave();
            top._parent = this;
            _children.Add(top);
            top.Moved();
            if (top._shown) top.Spread(true, parts);
        }
        ChildrenChanged();
        foreach (var part in parts) part.Make();
        foreach (var part in parts) part.Refresh();
    }

    /// <summary>Runs the last steps of a destroyed tree: first every OnHidden, then every OnGone.</summary>
    internal void Finish()
    {
        var parts = new List<Component>();
        Deactivate(parts);
        foreach (var part in parts) part.Refresh();
        foreach (var part in parts) part.Finish();
    }

    internal void CopyOwnState(Node source)
    {
        (Tag, _layer, _shown) = (source.Tag, source._layer, source._shown);
        (_position, _angles, _turn, _scale) = (source._position, source._angles, source._turn, source._scale);
    }

    private void Leave()
    {
        if (_parent?._children.Remove(this) == true) _parent.ChildrenChanged();
    }

    private void ChildrenChanged()
    {
        _snapshot = null;
        Stage.Arrangement++;
    }

    private void MarkDestroyed()
    {
        Destroyed = true;
        foreach (var child in _children) child.MarkDestroyed();
    }

    private void Deactivate(List<Component> parts)
    {
        Active = false;
        parts.AddRange(_components);
        foreach (var child in _children) child.Deactivate(parts);
    }

    // The whole tree has its new state before the first component hears of it.
    private void Settle()
    {
        var active = _shown && _parent is { Active: true };
        if (active == Active || Destroyed) return;
        var parts = new List<Component>();
        Spread(active, parts);
        Stage.Arrangement++;
        foreach (var part in parts)
        {
            if (active) part.Make();
            else part.StopRoutines();
        }
        foreach (var part in parts) part.Refresh();
    }

    private void Spread(bool active, List<Component> parts)
    {
        Active = active;
        parts.AddRange(_components);
        foreach (var child in _children)
            if (child._shown) child.Spread(active, parts);
    }
}
