/*
 * Turns the tags of a template into a tree of nodes, in two passes. Make goes from the root down,
 * gives each node its widgets and classes, applies the attributes, and puts aside in _later,
 * _binds and _cues what needs the finished tree. Connect then works these off and checks that the
 * required members are bound. _at follows the work through both passes, so that Build can give an
 * unexpected exception its place in the template. The lists belong to one run, so Build and Try
 * each start with a new Builder.
 */
using System.Collections.Concurrent;

namespace Lantern.Engine;

/// <summary>Makes the nodes of a template: whole, bound, and not yet on the stage, so that nothing wakes too early.</summary>
internal sealed class Builder
{
    /// <summary>
    /// Holds for one tag, not for the whole template: 1000 inside another 1000 still passes.
    /// </summary>
    private const int MostTimes = 1000;

    private static readonly ConcurrentDictionary<Type, Member[]> RequiredOfType = new();

    /// <summary>
    /// The entries are functions, so that each node gets components of its own. Make holds them in
    /// the order given here: on a button, Owner asks the Picture for an attribute before the
    /// Button.
    /// </summary>
    private static readonly Dictionary<string, Func<Component[]>> Elements = new()
    {
        ["node"] = () => [],
        ["panel"] = () => [new Panel()],
        ["picture"] = () => [new Picture()],
        ["label"] = () => [new Label()],
        ["grid"] = () => [new Grid()],
        ["puppet"] = () => [new Puppet()],
        ["part"] = () => [new Part()],
        ["particles"] = () => [new Particles()],
        ["button"] = () => [new Picture(), new Button()],
        ["toggle"] = () => [new Picture(), new Toggle()],
        ["slider"] = () => [new Picture(), new Slider()],
        ["input"] = () => [new Picture(), new TextInput()],
    };

    /// <summary>
    /// Counts the builds running inside one another on this thread; builds on other threads do not
    /// add to it.
    /// </summary>
    [ThreadStatic] private static int _nesting;

    private readonly Dictionary<Component, Where> _classes = [];
    private readonly List<(Node Node, Attr Attr)> _binds = [], _cues = [];
    /// <summary>
    /// Each step carries the place of its tag for error messages. A step must not add another:
    /// Connect and Try walk this list with foreach, which throws when the list changes.
    /// </summary>
    private readonly List<(Where Where, Action Step)> _later = [];

    // The line that is being worked on.
    private Where _at;

    // In a trial no game class is made, and attributes that only those have are left out.
    private bool _tries;

    /// <exception cref="TemplateException">The template, or one it uses, has a fault.</exception>
    public static Node Build(string id, Where asker, Stage stage, List<Attr>? given = null)
    {
        const int Deepest = 16;
        // The outermost build sees 0 here. The 17th sees 16 and still passes, the 18th sees 17 and
        // throws, which ends an endless nesting before the call stack runs out.
        if (_nesting > Deepest) throw asker.Error($"\"{id}\" holds a copy of itself");
        var tag = given == null ? TemplateFile.Of(id) : TemplateFile.Filled(id, given);
        var builder = new Builder { _at = tag.Where };
        _nesting++;
        try
        {
            // A class needs a node to sit on, so one at the root gets a plain "node" tag around
            // it.
            var root = tag.IsClass ? builder.Make(new Tag("node", [], [tag], tag.Where), null, stage) : builder.Make(tag, null, stage);
            builder.Connect();
            if (given == null) root.Name = id[(id.LastIndexOf('/') + 1)..];
            return root;
        }
        catch (Exception error) when (error is not TemplateException)
        {
            // Reflection wraps what a constructor throws, so the innermost exception is the one
            // that tells the cause.
            throw builder._at.Error(error.GetBaseException());
        }
        finally
        {
            _nesting--;
        }
    }

    /// <summary>
    /// Makes a template for trial, without its game classes. The tags keep what was read from them, above all the motions of the puppets,
    /// so that the first real copy takes no longer than the others.
    /// </summary>
    public static void Try(Tag tag, Stage stage)
    {
        var builder = new Builder { _at = tag.Where, _tries = true };
        builder.Make(tag, null, stage);
        // In a trial these are only the rigs of puppets. Connect is not called, because without
        // game classes the binds would find no owner and throw.
        foreach (var (_, step) in builder._later) step();
    }

    /// <summary>The members of a class that its template must bind.</summary>
    public static Member[] Required(Type type) =>
        RequiredOfType.GetOrAdd(type, static type => [.. Member.All(type).Where(m => m.Bound && m.Item == null && !m.Nullable)]);

    /// <summary>
    /// The order matters: widgets are held first, then classes, then the attributes are applied,
    /// since Apply looks for an owner among the components the node has by then. Without a name the
    /// node takes the first word of its bind, so bind="ok buttons" gives "ok"; without either, it
    /// takes the element's name.
    /// </summary>
    private Node Make(Tag tag, Node? parent, Stage stage)
    {
        _at = tag.Where;
        var widgets = Elements.GetValueOrDefault(tag.Name) ?? throw tag.Where.Unknown("there is no element", tag.Name, Elements.Keys);
        var node = new Node(tag["name"]?.Value ?? tag["bind"]?.Value.Split(' ')[0] ?? tag.Name, stage);
        if (parent != null) node.Join(parent);
        // In a trial the filler gets a list that nobody runs, so what it puts off is dropped.
        var filler = new Filler(node) { Later = _tries ? [] : _later, Tries = _tries };
        foreach (var widget in widgets()) node.Hold(widget);
        foreach (var child in tag.Children)
            if (child.IsClass) AddClass(node, child, filler);
        foreach (var attr in tag.Attrs) Apply(node, attr, filler);
        if (tag["click"] != null && node.Get<Button>() == null) node.Hold(new Button());
        var touched = tag.Name is "button" or "toggle" or "input" || tag["click"] != null || tag["press"] != null;
        // Comes after the attributes, so a Box that "touch" has already made keeps its size.
        if (touched && node.Get<Box>() == null) node.Hold(new Box());

        foreach (var child in tag.Children)
        {
            if (child.IsClass || child.Name == "pose" || (child.Name == "motion" && tag.Name == "puppet")) continue;
            var times = child["times"]?.As<int>() ?? 1;
            if (times > MostTimes) throw child.Where.Error($"times is at most {MostTimes}");
            // times="3" makes three sibling nodes from the same tag; 0 or less makes none.
            for (; times > 0; times--) Make(child, node, stage);
        }
        // Waits for the finished tree. The rig stays on the tag, so further nodes made from the
        // same tag take it without reading it again.
        if (tag.Name == "puppet")
            _later.Add((tag.Where, () => node.Get<Puppet>()!.Take((Rig)(tag.Compiled ??= Rig.Read(tag, node, checksCalls: !_tries)))));
        return node;
    }

    private void AddClass(Node node, Tag tag, Filler filler)
    {
        _at = tag.Where;
        var type = Classes.Find(tag.Name, typeof(Component), tag.Where);
        if (_tries)
        {
            ReadValues(tag, type);
            if (type == typeof(Tree)) ReadTasks(tag);
            return;
        }
        var part = node.Hold((Component)Activator.CreateInstance(type)!);
        _classes[part] = tag.Where;
        if (part is Tree tree)
        {
            // The filler gets a copy of the tag without children, because the children are tasks
            // and go to Plant. An empty source counts as none given.
            _later.Add((tag.Where, () =>
            {
                if (tag["source"] is { Value: not "" } source && !Content.HasTemplate(source.Value))
                    throw source.Where.Unknown("there is no tree", source.Value, Content.TemplateIds);
                new Filler(node).Fill(tree, tag with { Children = [] });
                if (tag.Children.Count > 0) tree.Plant(tag);
            }));
            return;
        }
        filler.Fill(part, tag);
        if (part is not ScaleTween scale) return;
        // These two are read as scales, and after Fill, so that their values are the ones that
        // stand.
        if (tag["from"] is { } from) scale.From = from.Read(Scale);
        if (tag["to"] is { } to) scale.To = to.Read(Scale);
    }

    private static void ReadTasks(Tag tag)
    {
        foreach (var task in tag.Children)
        {
            if (task.IsClass) ReadValues(task, Classes.Find(task.Name, typeof(TreeTask), task.Where));
            ReadTasks(task);
        }
    }

    /// <summary>
    /// Converts the values as a real build would and drops the results. An int member with "12" is
    /// converted; a value that begins with "$", and a member of a reference type such as string,
    /// are passed over.
    /// </summary>
    private static void ReadValues(Tag tag, Type type)
    {
        foreach (var attr in tag.Attrs)
        {
            if (attr.MemberOf(type) is { Type.IsValueType: true } member && !attr.Value.StartsWith('$')) attr.As(member.Type);
        }
    }

    private static Vector3 Scale(string text) => Values.Vector(text, 1);

    /// <summary>
    /// The guards look at what the node holds so far. When one fails, the attribute goes on to the
    /// later cases and in the end to Owner: "size" sets width and height on a node with an Area,
    /// and elsewhere a member of that name.
    /// </summary>
    private void Apply(Node node, Attr attr, Filler filler)
    {
        _at = attr.Where;
        switch (attr.Name)
        {
            case "name" or "times": break;
            case "bind": _binds.Add((node, attr)); break;
            case "at" when attr.English == null: node.Position = attr.As<Vector3>(); break;
            case "at": filler.Set(node, Member.Find(typeof(Node), nameof(Node.Position))!, attr); break;
            // A single number turns about the z axis: "90" becomes (0, 0, 90).
            case "turn": node.Angles = attr.Value.Contains(' ') ? attr.As<Vector3>() : new Vector3(0, 0, attr.As<float>()); break;
            case "scale": node.Scale = attr.Read(Scale); break;
            case "layer" when Layers.Of(attr.Value) < 0: throw attr.Where.Error($"there is no layer \"{attr.Value}\"");
            case "layer": node.Layer = Layers.Of(attr.Value); break;
            case "size" when node.Get<Area>() is { } area: Resize(area, attr); break;
            // Sets the member that "size" would find through Owner, which an Area would otherwise
            // hide behind its width and height.
            case "font" when Owner(node, new Attr("size", "", null, attr.Where)) is var (owner, member):
                filler.Set(owner, member, attr);
                break;
            case "art" when node.Get<Drawn>() is (Picture or Particles) and { } drawn: SetArt(drawn, attr, filler); break;
            case "touch": (node.Get<Box>() ?? node.Hold(new Box())).Size = attr.As<Vector3>(); break;
            case "scroll": Scroll(node, attr); break;
            case var name when Cue.Is(name): _cues.Add((node, attr)); break;
            default:
                // The attribute may belong to a game class, which a trial does not make, so it is
                // no fault here.
                if (_tries && Owner(node, attr) == null) break;
                var (target, field) = Owner(node, attr)
                    ?? throw attr.Where.Unknown($"\"{node.Name}\" has no attribute", attr.Name, AttributeNames(node));
                filler.Set(target, field, attr);
                break;
        }
    }

    // The node itself first, then its widgets, then its classes.
    private static (object, Member)? Owner(Node node, Attr attr)
    {
        if (attr.Name is "shown" or "tag" or "survives" or "position" or "angles") return (node, Filler.MemberFor(node, attr));
        // The first part that can take the attribute gets it. A class member that shares its name
        // with a widget's must therefore be set on the class's own tag.
        foreach (var part in node.ComponentArray)
            if (Filler.Fillable(part, attr) is { } member) return (part, member);
        return null;
    }

    private static IEnumerable<string> AttributeNames(Node node) =>
        node.ComponentArray.SelectMany(part => Member.All(part.GetType())).Select(member => member.Name)
            .Concat(["at", "art", "size", "shown", "bind", "click"]);

    private static void Resize(Area area, Attr attr)
    {
        var size = attr.As<Vector2>();
        (area.Width, area.Height) = (size.X, size.Y);
    }

    private static void SetArt(Drawn drawn, Attr attr, Filler filler)
    {
        var (pack, name) = Filler.Art(attr);
        if (drawn is Particles particles) (particles.Pack, particles.Name) = (pack, name);
        if (drawn is not Picture picture) return;
        (picture.Pack, picture.Name) = (pack, name);
        if (attr.English == null) return;
        // Only the name has an English form: the pack stays that of the main value, and the pack
        // in the English one is not used.
        var twin = new Attr("name", name, Filler.Art(attr, attr.English).Name, attr.Where);
        filler.Set(picture, Member.Find(typeof(Picture), nameof(Picture.Name))!, twin);
    }

    private static void Scroll(Node node, Attr attr)
    {
        if (attr.Value is not ("x" or "y" or "xy")) throw attr.Where.Error("scroll is \"x\", \"y\" or \"xy\"");
        var scroller = node.Get<Scroller>() ?? node.Hold(new Scroller());
        (scroller.MovesX, scroller.MovesY) = (attr.Value.Contains('x'), attr.Value.Contains('y'));
    }

    /// <summary>
    /// The order counts: the put-off steps come first, then the binds, then the cues. The check for
    /// required members comes last, since before that a member may be empty only because its bind
    /// has not had its turn.
    /// </summary>
    private void Connect()
    {
        foreach (var (where, step) in _later)
        {
            _at = where;
            step();
        }
        // List members are gathered over all nodes and set once, in the order of the template:
        // three copies of a tag with bind="slots" give a list of three.
        var lists = new Dictionary<(Component Owner, Member Member), List<object>>();
        foreach (var (node, attr) in _binds)
            foreach (var name in attr.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Bind(node, name, attr.Where, lists);
        foreach (var ((owner, member), items) in lists) member.Set(owner, Values.MakeList(member.Type, items));
        foreach (var (node, attr) in _cues) Wire(node, attr);
        foreach (var (part, where) in _classes)
        {
            if (Array.Find(Required(part.GetType()), member => member.Get(part) == null) is { } empty)
                throw where.Error($"nothing is bound to {part.GetType().Name}.{empty.Name}");
        }
    }

    /// <summary>
    /// Goes outwards from the node to the game components that have a bound member of this name,
    /// and takes the first for which the node has a fitting value. An owner written in the same
    /// file as the bind is preferred, even if it is farther out.
    /// </summary>
    private void Bind(Node node, string name, Where where, Dictionary<(Component, Member), List<object>> lists)
    {
        (Component Owner, Member Member, object Value)? best = null;
        Type? wanted = null;
        foreach (var owner in node.GameComponentsOutwards())
        {
            if (Array.Find(Member.All(owner.GetType()), member => member.Bound && member.Name == name) is not { } member) continue;
            wanted = member.Item ?? member.Type;
            if ((wanted == typeof(Node) ? node : (object?)Array.Find(node.ComponentArray, wanted.IsInstanceOfType)) is not { } value)
                continue;
            // With P from another file and Q farther out from this one, P is taken first, then Q
            // replaces it and the search ends. Without Q, P stays.
            if (best == null || WrittenIn(owner, where)) best = (owner, member, value);
            if (WrittenIn(owner, where)) break;
        }
        if (best is not var (target, field, bound))
        {
            // The name was found, but the node holds no component of the type; otherwise no owner
            // knew the name.
            if (wanted != null) throw where.Error($"\"{name}\" needs a {wanted.Name}, and this node has none");
            var classes = node.GameComponentsOutwards().Select(part => part.GetType()).ToList();
            var fields = classes.SelectMany(Member.All).Where(member => member.Bound).Select(member => member.Name);
            throw where.Unknown($"{classes.FirstOrDefault()?.Name ?? "The template"} has no field", name, fields);
        }
        // A single member is overwritten, so the last node that binds to it stays.
        if (field.Item == null) field.Set(target, bound);
        else if (!lists.TryAdd((target, field), [bound])) lists[(target, field)].Add(bound);
    }

    private void Wire(Node node, Attr attr)
    {
        var cue = Cue.Read(node, attr, part => WrittenIn(part, attr.Where));
        if (!cue.Attach(node)) throw attr.Where.Error($"nothing on \"{node.Name}\" tells \"{attr.Name}\"");
    }

    /// <summary>
    /// Compares files, not nodes. A part that is missing from _classes was not made from a class
    /// tag of this build and does not count as written there.
    /// </summary>
    private bool WrittenIn(Component part, Where where) => _classes.GetValueOrDefault(part).File == where.File;
}
