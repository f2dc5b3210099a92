/*
 * Estimates how much of each face, life bar and floating sign in a running fight is painted over
 * by widgets drawn later. Look samples the stage every tenth of a real second and keeps the drawn
 * widgets in _shown, in drawing order. Marks turns each thing worth reading into points on the
 * screen through Ink, and Cover sends those points through all that lies on top. Both read _shown,
 * so Look must fill it before it enumerates them. The sums grow over the whole watch, and Tell and
 * the indexer scale them to 60 seconds.
 */
using Seen = (Lantern.Engine.Drawn Part, System.Numerics.Matrix3x2 ToScreen, Lantern.Engine.Rect Clip, float Alpha);

namespace Lantern.Game.Tests;

/// <summary>
/// Counts for how long faces, life bars and signs of a fight are hidden, and by what. Units that stand in front of each other don't count.
/// </summary>
public sealed class SightWatch
{
    /// <summary>
    /// Real seconds between two samples. Each sample also stands for this much time in the sums.
    /// </summary>
    private const float Between = 0.1f;

    /// <summary>Without this share of a face, a bar or a sign it can no longer be read.</summary>
    private const float Hidden = 0.35f;

    /// <summary>What is wider covers the whole stage, as rain does.</summary>
    private const float Widest = 1000;

    /// <summary>
    /// A target is probed on a grid of 8 by 5, so at up to 40 points; Tell names at most 10 causes
    /// for a kind.
    /// </summary>
    private const int Across = 8, Up = 5, Causes = 10;

    private readonly Dictionary<(string Kind, string Cause), float> _causes = [];
    /// <summary>
    /// With one of four bars hidden, a sample adds 0.1 to _any but only 0.025 to _each.
    /// </summary>
    private readonly Dictionary<string, float> _any = [], _each = [];
    private List<Seen> _shown = [];
    private float _due, _watched;

    /// <summary>The template that a node is part of, and which part.</summary>
    private static string Told(Node node)
    {
        // The part trails one step behind the climb, so it ends as the child just below the
        // template's root: a node deep inside "bg" of "Card@01(Clone)" gives "Card@01/bg". The
        // root itself gives only "Card@01".
        var part = node;
        while (node.Parent is { } above && !node.Name.Contains('@')) (part, node) = (node, above);
        return node.Name.Split("(Clone)")[0] + (part == node || part.Name == "" ? "" : "/" + part.Name);
    }

    /// <summary>
    /// For how many of 60 seconds one of a kind was hidden, on average: "own face", "foe's face", "own bar", "foe's bar", "number", "sign".
    /// </summary>
    public float this[string kind] => Of60(_each.GetValueOrDefault(kind));

    /// <summary>To be called after each frame.</summary>
    public void Look()
    {
        if (!Beat.IsPlaying || FightManager.Current is not { isFighting: true } fight || Now.Real < _due) return;
        // Counted from now and not from the last due time, so a long frame leads to one sample and
        // not to several in a row.
        _due = Now.Real + Between;
        _watched += Between;
        var units = RoleProbe.Instance.mTeam1.Concat(RoleProbe.Instance.mTeam2).Where(unit => unit.Alive() && !unit.isDead()
            && !Scene.isInvalidEntity(unit.mEntity) && unit.animator != null).ToList();
        // Taken from every role on the stage, not just the living ones in units, so that Cover
        // also ignores what belongs to a fallen unit.
        var bodies = Engine.Stage.Current.Root.Below<Role>().Select(unit => unit.animator).OfType<Drawn>().ToHashSet();
        var drawn = Engine.Stage.Current.Service<Scenery>().Shown().ToList();
        // FindAll keeps the drawing order, on which Cover relies. Only widgets pass, so the casts
        // to Widget elsewhere hold.
        _shown = drawn.FindAll(one => one.Part is Widget { Alpha: > 0.05f } && Box(one).Width < Widest);
        // GroupBy stores its results when the loop starts, so Cover runs once for each mark
        // although the group is read twice below.
        foreach (var kind in Marks(fight, units).GroupBy(mark => mark.Kind, mark => Cover(mark.Top, mark.Points, bodies)))
        {
            var hidden = kind.Where(cover => cover.Share >= Hidden).ToList();
            if (hidden.Count == 0) continue;
            Add(_any, kind.Key, Between);
            Add(_each, kind.Key, Between * hidden.Count / kind.Count());
            // Added once for each hidden mark, so with two bars hidden by the same thing a cause
            // gains 0.2 s while _any gains 0.1.
            foreach (var (_, cause) in hidden) Add(_causes, (kind.Key, cause), Between);
        }
    }

    /// <summary>For how many of 60 seconds any face, bar or sign was hidden, for how many each was on average, and by what.</summary>
    public IEnumerable<string> Tell() =>
        from kind in _any
        orderby kind.Key
        let causes = _causes.Where(cause => cause.Key.Kind == kind.Key).OrderByDescending(cause => cause.Value).Take(Causes)
        select $"{kind.Key,-11} any {Of60(kind.Value),4:0.0} s, each {Of60(_each[kind.Key]),4:0.0} s: "
            + string.Join(", ", causes.Select(cause => $"{cause.Key.Cause} {Of60(cause.Value):0.0}"));

    /// <summary>
    /// Needs at least one sample, as it divides by the time watched: 3 s hidden in 90 s watched
    /// give 2.
    /// </summary>
    private float Of60(float seconds) => seconds * 60 / _watched;

    private static void Add<T>(Dictionary<T, float> sums, T key, float more) where T : notnull =>
        sums[key] = sums.GetValueOrDefault(key) + more;

    /// <summary>
    /// Yields the faces and bars of the units first and the floating signs last, because the signs
    /// are checked against the bars found before.
    /// </summary>
    private IEnumerable<(string Kind, Node Top, List<Vector2> Points)> Marks(Fight fight, List<Role> units)
    {
        var lives = new List<Node>();
        foreach (var unit in units)
        {
            var whose = unit.IsOwnSide ? "own" : "foe's";
            // Only the middle 60 % of the head's box is probed. The whole actor is the top node,
            // so its own parts in front of its head don't count as cover.
            if (unit.animator!.Node.Below<Part>().Find(part => part.Node.Name == "head") is { } head)
                yield return ($"{whose} face", unit.animator.Node, Ink(head.Node, 0.6f));
            var card = fight.getFightCardViewByRole(unit);
            var life = card is { overHead: true, blood: { } blood } ? blood.Node.Parent : unit.mBlood?.Find("bg");
            if (life is not { Active: true }) continue;
            lives.Add(life);
            yield return ($"{whose} bar", life, Ink(life));
        }
        // A floating sign that holds one of the bars above is left out, or the bar would be
        // counted twice.
        foreach (var sign in Engine.Stage.Current.Root.Below<Floating>().Where(sign => !lives.Exists(life => life.IsWithin(sign.Node))))
            yield return (sign.Node.Get<PlayTips>() != null ? "number" : "sign", sign.Node, Ink(sign.Node));
    }

    /// <summary>Points on the screen that a node and those below it really colour.</summary>
    private List<Vector2> Ink(Node top, float inner = 1)
    {
        // With inner below 1 only the node's own widget counts, otherwise everything below it too.
        // Faint widgets are no ink.
        var own = _shown.FindAll(one => one.Alpha * ((Widget)one.Part).Alpha > 0.4f
            && (inner < 1 ? one.Part.Node == top : one.Part.Node.IsWithin(top)));
        if (own.Count == 0) return [];
        var box = own.Select(Box).Aggregate((all, one) => all.With(one));
        // The box is reckoned from its centre: the first of 8 columns lies at -0.4375 of the
        // width, the last at +0.4375. Points off the screen, or where the target itself is nearly
        // transparent, are dropped, so empty corners can't count as hidden.
        return [.. from x in Enumerable.Range(0, Across)
                   from y in Enumerable.Range(0, Up)
                   let point = new Vector2(box.X + ((x + 0.5f) / Across - 0.5f) * box.Width * inner,
                       box.Y + ((y + 0.5f) / Up - 0.5f) * box.Height * inner)
                   where Camera.Screen.Contains(point) && own.Exists(one => Opacity(one, point) > 0.3f)
                   select point];
    }

    private (float Share, string Cause) Cover(Node top, List<Vector2> points, HashSet<Drawn> bodies)
    {
        if (points.Count == 0) return (0, "");
        // What is still visible of each point, from 1 down to 0. Two layers of opacity 0.5 take
        // 0.5 and then 0.25, so 0.75 is hidden, and each layer is charged only with what it took.
        var clear = points.ConvertAll(_ => 1f);
        var shares = new Dictionary<string, float>();
        // What is drawn up to the target's last widget is beneath it or part of it, so only later
        // ones can cover it.
        var last = _shown.FindLastIndex(one => one.Part.Node.IsWithin(top));
        // A bar inside a floating sign isn't covered by the rest of that sign.
        var own = top.Above<Floating>()?.Node ?? top;
        foreach (var over in _shown.Skip(last + 1))
        {
            if (over.Part.Node.IsWithin(own) || (over.Part.Leader is { } body && bodies.Contains(body))) continue;
            for (var i = 0; i < clear.Count; i++)
            {
                var taken = clear[i] * Opacity(over, points[i]);
                if (taken <= 0) continue;
                clear[i] -= taken;
                Add(shares, Told(over.Part.Node), taken / clear.Count);
            }
        }
        return shares.Count == 0 ? (0, "") : (shares.Values.Sum(), shares.MaxBy(share => share.Value).Key);
    }

    private static Rect Box(Seen one) => ((Widget)one.Part).Bounds.Transformed(one.ToScreen);

    /// <summary>
    /// How strongly a widget colours a point of the screen, found by taking the point back into the
    /// widget's own space. A clipped point, or a matrix that can't be inverted, gives 0.
    /// </summary>
    private static float Opacity(Seen one, Vector2 screen)
    {
        var widget = (Widget)one.Part;
        if (!one.Clip.Contains(screen) || !Matrix3x2.Invert(one.ToScreen, out var back)) return 0;
        var point = Vector2.Transform(screen, back);
        if (widget is Label label)
        {
            var place = point - label.TextCorner;
            // A letter counts as a box of its advance by 0.7 of its size, with a flat opacity of
            // 0.7 in place of its true shape. Spaces colour nothing.
            return label.Layout.Letters.Exists(letter => letter.Code > ' ' && place.X >= letter.X && place.X <= letter.X + letter.Advance
                && place.Y >= -letter.Base && place.Y <= letter.Size * 0.7f - letter.Base) ? 0.7f * one.Alpha * label.Alpha : 0;
        }
        var box = widget.Bounds;
        if (widget is not Picture { Image: { } image } picture || !box.Contains(point)) return 0;
        // Widget space runs upwards and picture rows downwards, hence Top minus Y. A quarter of
        // the way into a picture 101 pixels wide is column 25, or 75 when flipped; the factor of
        // width less one keeps the right edge inside.
        var at = new Vector2(point.X - box.Left, box.Top - point.Y) / new Vector2(box.Width, box.Height);
        if (picture.FlipX) at.X = 1 - at.X;
        return one.Alpha * widget.Alpha * image.ColorAt((int)(at.X * (image.Width - 1)), (int)(at.Y * (image.Height - 1))).A;
    }
}
