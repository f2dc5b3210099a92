namespace Lantern.Engine;

/// <summary>
/// One <c>click</c>, <c>press</c>, <c>change</c>, <c>submit</c> or <c>done</c> of a template: which operation it calls, with which value.
/// </summary>
internal sealed record Cue(string Kind, Component Target, Operation Op, string? Value)
{
    public static bool Is(string attribute) => attribute is "click" or "press" or "change" or "submit" or "done";

    /// <summary>The nearest game component, from a node outwards, with the operation. One from the asking file comes first.</summary>
    public static (Component Target, Operation Op)? Find(Node node, string name, bool withValue, Func<Component, bool>? preferred = null)
    {
        var all = node.GameComponentsOutwards().Where(part => Operation.Of(part.GetType(), name, withValue) != null).ToList();
        var target = (preferred == null ? null : all.Find(part => preferred(part))) ?? all.FirstOrDefault();
        return target == null ? null : (target, Operation.Of(target.GetType(), name, withValue)!);
    }

    /// <summary>Reads "Name" or "Name:value". Throws if no class here has that operation, or if the value does not fit it.</summary>
    public static Cue Read(Node node, Attr attr, Func<Component, bool>? preferred = null)
    {
        var pieces = attr.Value.Split(':', 2);
        var value = pieces.ElementAtOrDefault(1);
        if (Find(node, pieces[0], value != null, preferred) is not var (target, op))
        {
            var known = node.GameComponentsOutwards().SelectMany(part => Operation.Names(part.GetType()));
            throw attr.Where.Unknown("no class here has the [Op]", pieces[0], known);
        }
        if (value != null) attr.Read(_ => Values.Parse(op.Takes ?? throw new FormatException($"{op.Name} takes no value"), value));
        return new Cue(attr.Name, target, op, value);
    }

    /// <summary>False if nothing on the node has such an event.</summary>
    public bool Attach(Node node)
    {
        (node.Cues ??= []).Add(this);
        if (Kind == "press")
        {
            (node.Get<PressRelay>() ?? node.Hold(new PressRelay())).Pressed.Add(down =>
            {
                if (Target.Alive() && (down || Op.Takes == typeof(bool))) Op.Call(Target, (object?)Value ?? down, node);
            });
            return true;
        }

        // A click reaches OnClick on its own node anyway, as a message.
        if (Kind == "click" && Op.Name == "OnClick" && Target.Node == node) return true;
        var property = Kind switch { "click" => "Clicks", "change" => "Changed", "submit" => "Submitted", _ => "Done" };
        var calls = node.ComponentArray.Select(part => Member.Find(part.GetType(), property)?.Get(part)).OfType<ICalls>().LastOrDefault();
        calls?.AddFor(Target, told =>
        {
            if (told is not Toggle { Group: not 0, Value: false }) Op.Call(Target, Value ?? Argument(told), node);
        });
        return calls != null;
    }

    // An operation may take the widget whose event this is, or just its value.
    private object? Argument(object? told) => Op.Takes?.IsInstanceOfType(told) == true ? told : told switch
    {
        Toggle toggle => toggle.Value,
        Slider slider => slider.Value,
        TextInput input => input.Text,
        _ => null,
    };
}

/// <summary>Hands presses and releases to the template's <c>press</c>.</summary>
internal sealed class PressRelay : Component
{
    public Calls<bool> Pressed { get; } = new();

    [Op] public void OnPress(bool down) => Pressed.Tell(down);
}
