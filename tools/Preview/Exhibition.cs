/*
 * Turns the names in the options into nodes on the stage. Matching expands the patterns; then a
 * lone template is made as a whole screen, unless it is a unit or a motion is asked for, and the
 * rest become cells that LayOut spreads over a sheet. A cell has its thing as first child and its
 * caption as second, an order on which LayOut relies. A name that matches nothing ends in a
 * PreviewException.
 */
using System.IO.Enumeration;
using System.Numerics;
using Lantern.Engine;

namespace Lantern.Preview;

/// <summary>Puts templates and pictures on show: a screen as it is, anything else in the cells of a contact sheet.</summary>
internal static class Exhibition
{
    private const string InterfaceRoot = "UIRoot@01";
    private const float CaptionRoom = 22, LargestZoom = 3, FilmSpacing = 1.1f;

    public static void Arrange(Options options)
    {
        // Matching throws rather than return an empty list, so names[0] exists below as long as
        // the options hold a name.
        var names = options.Names.SelectMany(Matching).ToList();
        if (names is [var only] && !only.Contains('/') && options.Motion == null && !only.StartsWith("Role_", StringComparison.Ordinal))
        {
            Make(only, Root(), options.Bare);
            return;
        }

        var sheet = Root();
        var ground = new Node("ground", sheet).Add<Picture>();
        (ground.Pack, ground.Name, ground.Width, ground.Height) = ("common_Common", "sheet", Stage.Width + 40, Stage.Height + 40);
        // With "all" the sheet shows names[0] alone, one cell for each motion. Otherwise the
        // caption is what follows the slash; without a slash IndexOf gives -1, and the whole name
        // stays.
        var cells = options.Motion == "all"
            ? MotionsOf(names[0]).Select(motion => Cell(sheet, names[0], motion, motion, options))
            : names.Select(name => Cell(sheet, name, options.Motion, name[(name.IndexOf('/') + 1)..], options));
        // Both queries are lazy, so it is this spread that makes the cells, once.
        LayOut([.. cells], options.Film);
    }

    private static Node Root()
    {
        if (!Content.HasTemplate(InterfaceRoot)) return new Node("UI Root").Add<Panel>().Node;
        var root = Content.Make(InterfaceRoot)!;
        root.Name = "UI Root";
        return root;
    }

    private static List<string> Matching(string pattern)
    {
        // An exact picture is asked for directly, so it need not be among the .svg paths searched
        // below.
        if (pattern.Split('/') is [var pack, var name] && !name.Contains('*') && Content.FindImage(pack, name) != null) return [pattern];
        // Paths are cut to the form the user types: art/goods_icon_Common/lotus.svg becomes
        // goods_icon_Common/lotus.
        var known = pattern.Contains('/')
            ? Content.Paths.Where(path => path.StartsWith("art/", StringComparison.Ordinal)
                && path.EndsWith(".svg", StringComparison.Ordinal))
                .Select(path => path["art/".Length..^".svg".Length])
            : Content.TemplateIds;
        var wanted = pattern.EndsWith('/') ? pattern + "*" : pattern;
        // The match ignores case by default, so role_50* finds Role_50 templates too.
        List<string> found = [.. known.Where(id => FileSystemName.MatchesSimpleExpression(wanted, id))];
        return found.Count > 0 ? found : throw new PreviewException($"There is no test scene, template or picture \"{pattern}\".");
    }

    private static List<string> MotionsOf(string template)
    {
        var unit = Content.Make(template, shown: false);
        unit?.Destroy();
        // A template that cannot be made and one without a puppet both end in this message.
        return [.. unit?.Below<Puppet>(hidden: true).FirstOrDefault()?.Motions ?? throw new PreviewException($"{template} has no puppet.")];
    }

    private static Node Make(string template, Node parent, bool bare)
    {
        if (Content.Check(template) is { } fault) throw new PreviewException(fault);
        return bare ? Dummy.Of(template, parent) : Content.Make(template, parent)!;
    }

    private static Node Cell(Node sheet, string name, string? motion, string caption, Options options)
    {
        var cell = new Node(caption, sheet);
        if (name.Split('/') is [var pack, var picture])
        {
            new Node(picture, cell).Add<Picture>().Image = Content.Image(pack, picture);
        }
        else if (options.Film > 1)
        {
            Film(new Node("film", cell), name, motion, options.Film);
        }
        else if (Make(name, cell, bare: true).Below<Puppet>() is [var puppet, ..])
        {
            if (motion != null) puppet.Play(motion);
            // In a window the puppet keeps moving. For a picture it is held at the second asked
            // for, or at 40% of its motion: 0.8 for a length of 2.
            if (!options.Window) Pose(puppet, options.At ?? puppet.Length * 0.4f);
        }
        var label = new Node("caption", cell).Add<Label>();
        (label.Text, label.Size, label.Color) = (caption, 13, Color.Parse("8A3A26"));
        return cell;
    }

    // The poses stand at equal distances on one ground line, so that leaps and lunges show.
    private static void Film(Node strip, string name, string? motion, int moments)
    {
        for (var i = 0; i < moments; i++)
        {
            var unit = Make(name, strip, bare: true);
            // The width is measured before a motion plays, so copies of one unit get equal steps:
            // 0, 110, 220 for a width of 100. If there is nothing to measure, the width counts as
            // 0 and the copies share one place.
            unit.Position = new Vector3(i * Area.Around(unit, strip).GetValueOrDefault().Width * FilmSpacing, 0, 0);
            if (unit.Below<Puppet>() is not [var puppet, ..]) continue;
            if (motion != null) puppet.Play(motion);
            // Takes the middle of each equal slice: four moments of a motion of length 2 fall at
            // 0.25, 0.75, 1.25 and 1.75.
            Pose(puppet, puppet.Length * (i + 0.5f) / moments);
        }
    }

    private static void Pose(Puppet puppet, float second)
    {
        puppet.Advance(second);
        // Keeps the pose while the viewer plays the scene on before it takes the picture.
        puppet.Stop();
    }

    private static void LayOut(List<Node> cells, int moments)
    {
        // Picks columns so that cells come out roughly square, or wider by the number of moments.
        // On a 16:9 stage 12 cells give √21.3, so 5 columns; with 4 moments √5.3, so 3.
        var columns = Math.Min(cells.Count, (int)MathF.Ceiling(MathF.Sqrt(cells.Count * (float)Stage.Width / Stage.Height / moments)));
        var size = new Vector2((float)Stage.Width / columns, Stage.Height / MathF.Ceiling((float)cells.Count / columns));
        for (var i = 0; i < cells.Count; i++)
        {
            var (cell, thing, caption) = (cells[i], cells[i].Children[0], cells[i].Children[1]);
            // Positions count from the middle of the stage, with rows going down: of five columns
            // on a width of 1000, the first is centred at -400.
            cell.Position = new Vector3((i % columns + 0.5f) * size.X - Stage.Width / 2f,
                Stage.Height / 2f - (i / columns + 0.5f) * size.Y, 0);
            // Centres the caption in the lowest 22 units of the cell: at -89 for a height of 200.
            caption.Position = new Vector3(0, (CaptionRoom - size.Y) / 2, 0);
            caption.Get<Label>()!.Width = size.X;
            // A thing without an area keeps its size and place, since the zoom divides by both
            // sides of the box.
            if (Area.Around(thing, cell) is not { Width: > 0, Height: > 0 } box) continue;
            var zoom = MathF.Min(LargestZoom, 0.92f * MathF.Min(size.X / box.Width, (size.Y - CaptionRoom) / box.Height));
            thing.Scale *= zoom;
            // Scaling acts about the thing's own origin, so its offset from the box's middle must
            // grow by the same zoom. Half the caption room is added to centre it in the space
            // above the caption.
            thing.Position = (thing.Position - new Vector3(box.X, box.Y, 0)) * zoom + new Vector3(0, CaptionRoom / 2, 0);
        }
    }
}
