/*
 * Turns the markup of a behaviour tree into live objects. Read declares the variables on the tree,
 * then builds the one root task, and Task calls itself for the children of composites. A single
 * Filler, made from the tree's node, goes through the whole reading and turns text into values.
 * Variables must be declared first, because a "$" attribute is looked up among them while its task
 * is being built.
 */
namespace Lantern.Engine;

/// <summary>Makes the variables and tasks of a tree from its element.</summary>
internal static class TreeReader
{
    private static readonly Dictionary<string, Type> VarTypes = new()
    {
        ["float"] = typeof(float), ["int"] = typeof(int), ["long"] = typeof(long), ["bool"] = typeof(bool), ["string"] = typeof(string),
        ["vector2"] = typeof(Vector2), ["vector3"] = typeof(Vector3), ["node"] = typeof(Node), ["nodes"] = typeof(List<Node>),
    };

    /// <summary>The tree element of a tree file.</summary>
    public static Tag File(string id)
    {
        var root = TemplateFile.Of(id);
        // Only the root and its direct children are looked at; with several trees in a file the
        // first one counts.
        return root.Name == nameof(Tree)
            ? root
            : root.Children.Find(child => child.Name == nameof(Tree)) ?? throw root.Where.Error("this is no tree");
    }

    /// <summary>Answers the root task; null for a tree of variables only.</summary>
    public static TreeTask? Read(Tree tree, Tag tag)
    {
        var filler = new Filler(tree.Node);
        // A name the tree already has wins over the one in its element.
        if (tree.Name == "") tree.Name = tag["name"]?.Value ?? "";
        foreach (var variable in tag.Children.Where(child => child.Name == "var"))
            tree.Declare(variable.Need("name").Value, Variable(variable, filler));
        // Variables may stand anywhere among the tasks, since they are filtered out here. With two
        // or more roots the error points at the second.
        return tag.Children.FindAll(child => child.Name != "var") switch
        {
            [] => null,
            [var root] => Task(tree, root, filler),
            [_, var second, ..] => throw second.Where.Error("a tree has one root; put <all> or <any> around these"),
        };
    }

    private static IVar Variable(Tag tag, Filler filler)
    {
        tag.Allow("name", "type", "value");
        var name = tag.Need("type");
        var type = typeof(Var<>)
            .MakeGenericType(VarTypes.GetValueOrDefault(name.Value) ?? Classes.Find(name.Value, typeof(object), name.Where));
        // A missing value gives an empty variable, but value="" still goes through the filler.
        return tag["value"] is { } value ? (IVar)filler.Value(type, value)! : Empty(type);
    }

    /// <summary>
    /// A type with an item type starts with an empty list instead of null: "nodes" gives a list of
    /// no nodes, while "node" stays null.
    /// </summary>
    private static IVar Empty(Type type)
    {
        var variable = (IVar)Activator.CreateInstance(type)!;
        if (Values.ItemType(type.GenericTypeArguments[0]) != null) variable.Boxed = Values.MakeList(type.GenericTypeArguments[0], []);
        return variable;
    }

    /// <summary>
    /// Unset variable members get an empty Var before the attributes are read, so a task need not
    /// check them for null.
    /// </summary>
    private static TreeTask Task(Tree tree, Tag tag, Filler filler)
    {
        var task = Composite.Of(tag.Name) ?? (TreeTask)Activator.CreateInstance(Classes.Find(tag.Name, typeof(TreeTask), tag.Where))!;
        task.Name = tag.Name;
        tree.Take(task);
        foreach (var member in Member.All(task.GetType()))
            if (member.Settable && typeof(IVar).IsAssignableFrom(member.Type) && member.Get(task) == null)
                member.Set(task, Empty(member.Type));

        // For "$Target" the tree is asked to share its variable "Target"; any other text is
        // converted and set on the member.
        foreach (var attr in tag.Attrs)
        {
            var member = Filler.MemberFor(task, attr);
            if (!attr.Value.StartsWith('$')) filler.Set(task, member, attr);
            else if (!tree.Share(task, member, attr.Value[1..]))
                throw attr.Where.Error($"the tree has no variable \"{attr.Value[1..]}\" that fits {member.Name}");
        }
        // Children of a plain task are records that fill its members; those of a composite are
        // tasks.
        if (task is not Composite composite) filler.FillRecords(task, tag.Children);
        else if (composite is Composite.Around && tag.Children.Count != 1)
            throw tag.Where.Error($"<{tag.Name}> takes exactly one task");
        else composite.Children.AddRange(tag.Children.Select(child => Task(tree, child, filler)));
        return task;
    }
}
