namespace Lantern.Engine;

/// <summary>A switch. Of the toggles that share a group on one screen, only one is on, and a click never turns it off.</summary>
public class Toggle : Component
{
    private bool _value, _made;

    /// <summary>A new value is told to <see cref="Changed"/>, also when code sets it.</summary>
    public bool Value
    {
        get => _value;
        set => Set(value, tell: true);
    }

    /// <summary>0: stands alone.</summary>
    public int Group { get; set; }

    /// <summary>The names that the picture on this node takes; "" leaves it as it is.</summary>
    public string OnArt { get; set; } = "";

    /// <inheritdoc cref="OnArt"/>
    public string OffArt { get; set; } = "";

    /// <summary>Shown while the toggle is on.</summary>
    public List<Node> Shows { get; } = [];

    /// <summary>Hidden while the toggle is on.</summary>
    public List<Node> Hides { get; } = [];

    public Calls<Toggle> Changed { get; } = new();

    public void Set(bool value, bool tell)
    {
        if (_value == value) return;
        _value = value;
        if (!_made) return;
        if (value && Group != 0)
        {
            foreach (var other in Screen().Below<Toggle>(hidden: true))
            {
                if (other != this && other.Group == Group) other.Set(false, tell);
            }
        }
        ShowValue();
        if (tell) Changed.Tell(this);
    }

    [Op]
    public virtual void OnClick()
    {
        if (Enabled) Value = Group != 0 || !Value;
    }

    protected override void OnMade()
    {
        _made = true;
        ShowValue();
    }

    private void ShowValue()
    {
        if ((_value ? OnArt : OffArt) is { Length: > 0 } name) Node.Get<Picture>()?.Name = name;
        foreach (var node in Shows.Where(node => node.Alive())) node.Shown = _value;
        foreach (var node in Hides.Where(node => node.Alive())) node.Shown = !_value;
    }

    // The outermost panel below the top node, or else the top node.
    private Node Screen()
    {
        Node? screen = null;
        var node = Node;
        for (; node.Parent is { } parent; node = parent)
        {
            if (node.Get<Panel>() != null) screen = node;
        }
        return screen ?? node;
    }
}
