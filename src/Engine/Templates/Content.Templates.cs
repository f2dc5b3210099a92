namespace Lantern.Engine;

public static partial class Content
{
    /// <summary>Whether templates show their English twins. Switches the open ones at once.</summary>
    public static bool English
    {
        get => Stage.Current.Service<TemplateState>().English;
        set
        {
            if (English == value) return;
            Stage.Current.Service<TemplateState>().English = value;
            foreach (var twin in Stage.Current.Root.Walk().SelectMany(node => node.Twins ?? []).ToList()) twin.Switch(value);
        }
    }

    public static IEnumerable<string> TemplateIds => Shelf.TemplateIds.Where(id => id != TemplateFile.Styles);

    /// <summary>
    /// A copy of a template, complete before the call returns. Null, and a line in the log, if it is missing or has a fault; on a strict
    /// stage a fault is thrown. A hidden copy's OnMade waits until it is first shown.
    /// </summary>
    public static Node? Make(string template, Node? parent = null, bool shown = true)
    {
        if (Build(template) is not { } root) return null;
        root.Name += Node.CloneMark;
        root.Shown &= shown;
        root.Join(parent ?? root.Stage.Root);
        return root;
    }

    /// <summary>A copy with attributes of its own, as <c>use</c> gives them; each may have an English twin.</summary>
    public static Node? Use(string template, Node parent, params IEnumerable<(string Name, string Value, string? English)> attributes)
    {
        var where = new Where(template, 0);
        var given = attributes.Select(attribute => new Attr(attribute.Name, attribute.Value, attribute.English, where)).ToList();
        var root = Build(template, given);
        root?.Join(parent);
        return root;
    }

    /// <summary>The first fault of a template, with file and line; null if it is sound. Nothing of it wakes.</summary>
    public static string? Check(string template)
    {
        try
        {
            if (Shelf.Clashes.Find(path => Path.GetFileNameWithoutExtension(path) == template) is { } clash)
                return $"{clash}: another template has this id too";
            Builder.Build(template, default, Stage.Current);
            return null;
        }
        catch (TemplateException error)
        {
            return error.Message;
        }
    }

    /// <summary>The children of a bare root become top nodes. A root with components is itself the one top node.</summary>
    internal static void MakeScene(string scene)
    {
        if (Build(scene) is not { } root) return;
        if (root.Components.Count == 0)
        {
            root.Stage.Root.Adopt(root.ChildArray);
            return;
        }
        root.Name = TemplateFile.Of(scene)["name"]?.Value ?? root.Name;
        root.Join(root.Stage.Root);
    }

    private static Node? Build(string template, List<Attr>? given = null)
    {
        try
        {
            return Builder.Build(template, default, Stage.Current, given);
        }
        catch (TemplateException error) when (!Stage.Current.Strict || !HasTemplate(template))
        {
            Log.Write(Log.Error, error.Message);
            return null;
        }
    }

    private sealed class TemplateState
    {
        public bool English { get; set; }
    }
}
