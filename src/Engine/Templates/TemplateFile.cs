/*
 * Turns template XML into finished Tag trees. Raw reads a file and converts it, Fill copies the
 * result while working in holes and slots, and Expand puts the named template in place of each use
 * or include, going back through Root for nested ones. Styled comes last, so that whatever was
 * written or handed in wins over a style. One raw tree may serve many fillings and must stay
 * unchanged; Expand and Styled alter only trees that went through Fill.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Lantern.Engine;

/// <summary>Reads a template file into tags, with every <c>use</c>, <c>include</c>, <c>{hole}</c> and <c>style</c> worked in.</summary>
internal static partial class TemplateFile
{
    public const string Styles = "Styles";

    private const string EnglishEnding = ".en";
    /// <summary>
    /// Both limits turn endless nesting into an error that names a place, before the stack
    /// overflows. DeepestUse also bounds styles that build on styles.
    /// </summary>
    private const int DeepestUse = 24, DeepestElement = 100;

    /// <summary>The root of a template. It is shared: nobody may change it.</summary>
    public static Tag Of(string id)
    {
        var shelf = Content.Shelf;
        var path = shelf.TemplatePath(id) ?? throw new TemplateException($"There is no template \"{id}\".");
        return shelf.Compiled(path, () => Styled(Root(Raw(path), [], null, 0)));
    }

    /// <summary>The root as <c>use</c> with these attributes would make it.</summary>
    public static Tag Filled(string id, List<Attr> given)
    {
        // A made-up use takes the same path as a written one, so attributes that fill no hole land
        // on the root. Expand answers a use with exactly one tag, hence the [0]. Unlike Of, this
        // builds a new tree on every call.
        var where = new Where(id, 0);
        return Styled(Expand(new Tag("use", [new Attr("template", id, null, where), .. given], [], where), 0)[0]);
    }

    /// <summary>
    /// The key differs from the one in Of, because the same path has two results: this unfilled
    /// tree and the finished one.
    /// </summary>
    private static Tag Raw(string path) => Content.Shelf.Compiled($"raw {path}", () =>
    {
        var file = Path.GetFileName(path);
        try
        {
            var bytes = Content.Shelf.Read(path) ?? throw new Where(file, 1).Error("it cannot be read");
            var top = Convert(XDocument.Load(new MemoryStream(bytes), LoadOptions.SetLineInfo).Root!, file, 0);
            if (top.Name != "template") return top;
            // The template element is only a wrapper. It is taken off here, so the later steps see
            // its single child as the root.
            return top.Children is [var root] ? root : throw top.Where.Error("a template holds exactly one element");
        }
        catch (XmlException error)
        {
            throw new Where(file, Math.Max(1, error.LineNumber)).Error(error.Message);
        }
    });

    private static Tag Root(Tag raw, List<Attr> given, List<Tag>? slotted, int depth) => raw.Name == "include"
        ? throw raw.Where.Error("<include> cannot be the root; take <use>")
        : Expand(Fill(raw, given, slotted), depth)[0];

    private static Tag Convert(XElement element, string file, int depth)
    {
        Where At(IXmlLineInfo place) => new(file, place.LineNumber);
        if (depth > DeepestElement) throw At(element).Error($"elements stand more than {DeepestElement} deep");
        var attrs = new List<Attr>();
        foreach (var attribute in element.Attributes())
        {
            // An English text is no attribute of its own: title="..." and title.en="..." become
            // one Attr that carries both. A lone title.en is an error, since it would otherwise
            // vanish unnoticed.
            var name = attribute.Name.LocalName;
            if (!name.EndsWith(EnglishEnding, StringComparison.Ordinal))
                attrs.Add(new Attr(name, attribute.Value, element.Attribute(name + EnglishEnding)?.Value, At(attribute)));
            else if (element.Attribute(name[..^EnglishEnding.Length]) == null)
                throw At(attribute).Error($"\"{name}\" has no Chinese twin");
        }
        return new Tag(element.Name.LocalName, attrs, [.. element.Elements().Select(child => Convert(child, file, depth + 1))],
            At(element));
    }

    /// <summary>A copy with the holes and the slot filled.</summary>
    private static Tag Fill(Tag tag, List<Attr> given, List<Tag>? slotted)
    {
        var attrs = tag.Attrs.Select(attr => Fill(attr, given)).OfType<Attr>().ToList();
        // A slot gives way to the nodes handed in, or to nothing. Those nodes are put in as they
        // are, while all other children are copied.
        var children = tag.Children.SelectMany(child => child.Name == "slot" ? slotted ?? [] : [Fill(child, given, slotted)]).ToList();
        return new Tag(tag.Name, attrs, children, tag.Where);
    }

    private static Attr? Fill(Attr attr, List<Attr> given)
    {
        Attr? Giver(Match hole) => given.Find(other => other.Name == hole.Groups[1].Value);
        var holes = Hole().Matches(attr.Value);
        // A hole with neither a giver nor a default drops the whole attribute: without a title,
        // text="{title}" disappears, but size="{size=160 56}" becomes "160 56". An empty default,
        // as in {title=}, still counts as one.
        if (holes.Any(hole => Giver(hole) == null && !hole.Groups[2].Success)) return null;
        var value = Hole().Replace(attr.Value, hole => Giver(hole)?.Value ?? hole.Groups[2].Value);
        // The English text is filled separately, each hole preferring the giver's English to its
        // plain value. It is kept only where it differs from the value.
        var english = Hole()
            .Replace(attr.English ?? attr.Value, hole => Giver(hole)?.English ?? Giver(hole)?.Value ?? hole.Groups[2].Value);
        // Errors about a filled value should point to where the value was given, not to the hole
        // in the template.
        var where = holes.Select(Giver).FirstOrDefault(giver => giver != null)?.Where ?? attr.Where;
        return new Attr(attr.Name, value, english == value ? null : english, where);
    }

    private static List<Tag> Expand(Tag tag, int depth)
    {
        // Children are flattened, because an include may leave any number of tags in its place.
        if (tag.Name is not ("use" or "include"))
            return [tag with { Children = [.. tag.Children.SelectMany(child => Expand(child, depth))] }];

        var id = tag.Need("template");
        if (depth > DeepestUse) throw id.Where.Error($"\"{id.Value}\" uses itself");
        var path = Content.Shelf.TemplatePath(id.Value);
        var raw = Raw(path ?? throw id.Where.Unknown("there is no template", id.Value, Content.Shelf.TemplateIds));
        // What stands inside the use belongs to the file that wrote it, so it is expanded at this
        // depth; only the used template counts one deeper.
        var inner = tag.Children.SelectMany(child => Expand(child, depth)).ToList();

        // Classes join the root of what is used; nodes go to its slot, or else to the root too.
        var slotted = Holds(raw, other => other.Name == "slot") ? inner.FindAll(child => !child.IsClass) : [];
        var root = Root(raw, tag.Attrs, slotted, depth + 1);
        root.Children.AddRange(inner.Where(child => !slotted.Contains(child)));
        // An include keeps just the children. The root goes, and with it its attributes.
        if (tag.Name == "include") return root.Children;

        // Asks the raw tree, since the holes are gone from the filled one. An attribute that fills
        // a hole is not set on the root as well; any other replaces the root's own of that name.
        bool FillsHole(Attr attr) => Holds(raw, other => other.Attrs.Exists(own => HasHole(own, attr.Name)));
        foreach (var attr in tag.Attrs.Where(attr => attr != id && !FillsHole(attr)))
        {
            // Both may bind the node: the used template to its own class, and the one that uses it to another.
            if (attr.Name != "bind") root.Attrs.RemoveAll(own => own.Name == attr.Name);
            root.Attrs.Add(attr);
        }
        // The name comes from the use's name, then its bind, and from the template id only if the
        // root has none. Of a bind just the first word counts: "Title Big" names the node "Title".
        // Splitting at '\0' leaves the others whole.
        if ((tag["name"] ?? tag["bind"] ?? (root["name"] == null ? id : null)) is { } name)
        {
            root.Attrs.RemoveAll(own => own.Name == "name");
            root.Attrs.Add(new Attr("name", name.Value.Split(name == tag["bind"] ? ' ' : '\0')[0], null, name.Where));
        }
        return [root];
    }

    private static Tag Styled(Tag tag)
    {
        if (!tag.IsClass && tag["style"] is { } style)
        {
            tag.Attrs.Remove(style);
            // The style's attributes go in front, and only those the tag lacks. ToList settles the
            // choice before the list it looks at grows.
            tag.Attrs.InsertRange(0, Style(style).Where(attr => attr.Name != "name" && tag[attr.Name] == null).ToList());
        }
        foreach (var child in tag.Children.Where(child => !child.IsClass)) Styled(child);
        return tag;
    }

    /// <summary>The attributes of a style. A style may build on another, by a <c>style</c> of its own.</summary>
    private static IEnumerable<Attr> Style(Attr wanted, int depth = 0)
    {
        static string NameOf(Tag style) => style["name"]?.Value ?? style.Name;
        // Past the depth limit the list is empty, so a style that builds on itself ends in the "no
        // style" error below.
        var all = Content.Shelf.TemplatePath(Styles) is { } path && depth < DeepestUse ? Raw(path).Children : [];
        var found = all.Find(style => NameOf(style) == wanted.Value)
            ?? throw wanted.Where.Unknown("there is no style", wanted.Value, all.Select(NameOf));
        // Inherited attributes pass only where the style sets none of that name itself, so the
        // nearer style wins.
        var inherited = found["style"] is { } basis ? Style(basis, depth + 1).Where(attr => found[attr.Name] == null) : [];
        return inherited.Concat(found.Attrs.Where(attr => attr.Name != "style"));
    }

    private static bool Holds(Tag tag, Func<Tag, bool> test) => test(tag) || tag.Children.Exists(child => Holds(child, test));
    private static bool HasHole(Attr attr, string name) => Hole().Matches(attr.Value).Any(hole => hole.Groups[1].Value == name);

    // {title}, or with a default value: {size=160 56}
    [GeneratedRegex(@"\{([A-Za-z]\w*)(?:=([^{}]*))?\}")]
    private static partial Regex Hole();
}
