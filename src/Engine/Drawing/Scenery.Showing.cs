using System.Runtime.InteropServices;

namespace Lantern.Engine;

// What changes from frame to frame: alphas, clips and anchors; painting and touching in the kept order.
internal sealed partial class Scenery
{
    private const float Invisible = 0.002f, PressedDrop = 4, PressedSize = 0.95f;

    // In seconds. On a slow machine a panel may come this much later, which is better than with missing letters or half a figure. If its
    // background is missing it may take longer still, since the page below would be seen through it.
    private const float LongestFilling = 1.5f, LongestGround = 4;

    private static readonly Matrix3x2 PlainView = Matrix3x2.CreateTranslation(Camera.ScreenMiddle);

    private readonly HashSet<Panel> _lacking = [];
    private bool _lacksFigure, _lacksGround;

    /// <summary>Whether a panel is still kept from view.</summary>
    public bool AwaitsPanel => _panels.Exists(entry => entry.Part is Panel { ArrivesBy: not null, On: true });

    /// <summary>Ends the wait of the panels that have all they need, or have waited enough. True if there was any.</summary>
    public bool Admit(bool all, bool lettersWait)
    {
        var any = false;
        foreach (var entry in _panels)
        {
            // A page doesn't show before the pages in it, nor before one that has been opened with it.
            if (entry.Part is Panel { ArrivesBy: not null, IsUnready: true }) _lacking.Add(_slots[entry.Slot].Arriving!);
        }
        foreach (var entry in _panels)
        {
            if (entry.Part is not Panel { ArrivesBy: { } latest } panel) continue;
            // If the window keeps an earlier picture, panels may wait as long as it does, or what lies below them would be seen.
            var more = _lacksGround && _stage.KeptUntil == null ? LongestGround
                : panel.IsUnready || lettersWait || _lacksFigure || _lacksGround ? LongestFilling : 0;
            var limit = MathF.Max(latest + more, _stage.KeptUntil ?? 0);
            if (!all && Now.Real < limit && (lettersWait || _lacking.Count > 0)) continue;
            (panel.ArrivesBy, any) = (null, true);
        }
        return any;
    }

    public void Paint(Painter painter)
    {
        Settle();
        _lacking.Clear();
        _lacksFigure = _lacksGround = false;
        Span<Color> light = stackalloc Color[32];
        light.Fill(Color.White);
        foreach (var lamp in _lights)
        {
            if (lamp.On) light[lamp.Node.Layer & 31] = lamp.Cast;
        }

        var slots = CollectionsMarshal.AsSpan(_slots);
        var (camera, view) = ((Camera?)null, PlainView);
        foreach (var entry in _entries)
        {
            ref var slot = ref slots[entry.Slot];
            if (entry.Part is not Drawn { On: true } drawn || drawn is Panel || !Visible(slot)) continue;
            if (slot.Arriving is { } arriving && (painter.PutsOff || arriving.IsUnready)) continue;
            if (slot.Camera != camera) (camera, view) = (slot.Camera, ViewOf(slot.Camera));

            var toScreen = slot.Node.Flat * slot.Push * view;
            if (!(MathF.Abs(toScreen.GetDeterminant()) > 0)) continue;      // flat as a line, or not a number
            painter.Begin(toScreen, slot.Clip, light[slot.Layer & 31] with { A = slot.Alpha }, entry.Panel != null);
            painter.Wear(drawn.Leader?.OwnLook);
            painter.Wear(drawn.OwnLook);
            (painter.Unseen, painter.Lacked, painter.Arrives) = (slot.Arriving != null, false, slot.Moves);
            var place = painter.Here;
            try
            {
                drawn.Paint(painter);
                if (painter.Lacked && slot.Arriving != null)
                {
                    _lacking.Add(slot.Arriving);
                    _lacksFigure |= drawn is Part;
                    _lacksGround |= drawn is not Part and Picture { Width: >= Camera.ScreenWidth / 3, Height: >= Camera.ScreenHeight / 3 };
                }
                slot.Enters?.Note(place, painter.Here);
            }
            catch (Exception error) when (!_stage.Strict)
            {
                drawn.Report(error);
            }
        }
    }

    /// <summary>
    /// What is drawn, back to front, with the way from its node to the screen, the window that it is seen through, and the alpha that it
    /// takes over from the nodes above.
    /// </summary>
    public IEnumerable<(Drawn Part, Matrix3x2 ToScreen, Rect Clip, float Alpha)> Shown()
    {
        Settle();
        foreach (var entry in _entries)
        {
            var slot = _slots[entry.Slot];
            if (entry.Part is Drawn { On: true } drawn and not Panel && Visible(slot))
                yield return (drawn, slot.Node.Flat * slot.Push * ViewOf(slot.Camera), slot.Clip, slot.Alpha);
        }
    }

    /// <summary>The topmost box, or window of a scroller, at a screen point.</summary>
    public Component? Touch(Vector2 screen, Node? ignored = null)
    {
        Settle();
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            var part = _entries[i].Part;
            var slot = _slots[_entries[i].Slot];
            if (part is Drawn || !part.On || !Visible(slot) || !slot.Clip.Contains(screen)) continue;
            if (!Layers.Holds(slot.Camera?.Touches ?? -1, slot.Layer) || (ignored != null && slot.Node.IsWithin(ignored))) continue;
            if (part is not Box box || Takes(box, slot, screen)) return part;
        }
        return null;
    }

    /// <summary>The place in the world, at a node's depth, that its camera shows at a screen point.</summary>
    public Vector3 ToWorld(Node node, Vector2 screen)
    {
        Arrange();
        Matrix3x2.Invert(ViewOf(CameraFor(node, node.Layer)), out var back);
        return new Vector3(Vector2.Transform(screen, back), node.WorldPosition.Z);
    }

    /// <summary>Where a point of a node's own space is on the screen.</summary>
    public Vector2 ToScreen(Node node, Vector2 point)
    {
        Settle();
        return Vector2.Transform(point, node.Flat * ViewOf(CameraFor(node, node.Layer)));
    }

    /// <summary>What a box covers; one without a size covers the widget on its node.</summary>
    public static Rect Covered(Box box) =>
        box.Size == Vector3.Zero && box.Node.Get<Area>() is { } area ? area.Bounds
            : new Rect(box.Centre.X, box.Centre.Y, box.Size.X, box.Size.Y);

    private static Matrix3x2 ViewOf(Camera? camera) => camera?.View ?? PlainView;

    // A stage without any camera shows design units around its middle.
    private bool Visible(in Slot slot) => slot.Alpha > Invisible && (slot.Camera != null || _cameras.Count == 0);

    private static bool Takes(Box box, in Slot slot, Vector2 screen)
    {
        if (!Matrix3x2.Invert(slot.Node.Flat * ViewOf(slot.Camera), out var back)) return false;
        var point = Vector2.Transform(screen, back);
        if (!Covered(box).Contains(point)) return false;
        if (slot.Area is not Widget widget) return true;
        foreach (var check in widget.HitChecks)
        {
            if (!check(slot.Node.ToWorld(new Vector3(point, 0)))) return false;
        }
        return true;
    }

    private void Settle()
    {
        Arrange();
        var slots = CollectionsMarshal.AsSpan(_slots);
        (slots[0].AlphaBelow, slots[0].Clip, slots[0].PushBelow) = (1, Camera.Screen, Matrix3x2.Identity);
        foreach (ref var slot in slots[1..])
        {
            ref var above = ref slots[slot.Parent];
            slot.Area?.FollowAnchors();
            (slot.Alpha, slot.Clip, slot.Push, slot.PushBelow) = (above.AlphaBelow, above.Clip, above.PushBelow, above.PushBelow);
            (slot.Arriving, slot.Enters, slot.Moves) = (above.Arriving, slot.Entrance ?? above.Enters, above.Moves);
            if (slot.Area is Panel panel)
            {
                if (panel.ArrivesBy != null) slot.Arriving ??= panel;
                slot.Alpha *= panel.Enabled ? panel.Alpha : 0;
                if (panel.Clip != null)
                    slot.Clip = slot.Clip.Within(panel.Bounds.Transformed(slot.Node.Flat * slot.Push * ViewOf(slot.Camera)));
            }
            else if (slot.Area == null && slot.Node.Fades)
            {
                slot.Alpha *= slot.Node.Alpha;
            }
            if (slot.Entrance is { On: true } entrance && slot.Arriving == null) Enter(ref slot, entrance);
            slot.AlphaBelow = slot.Area is Widget widget && slot.Node.Fades ? slot.Alpha * widget.Alpha : slot.Alpha;
            if (slot.Button is { IsDown: true } button) Press(ref slot, button);
        }
    }

    private static void Enter(ref Slot slot, Entrance entrance)
    {
        if (entrance.Still)
        {
            (slot.Push, slot.PushBelow, slot.Moves) = (Matrix3x2.Identity, Matrix3x2.Identity, false);
            return;
        }
        var (alpha, scale, rise) = entrance.Step();
        slot.Alpha *= alpha;
        if (!(slot.Moves |= scale != 1 || rise != 0)) return;
        var flat = slot.Node.Flat;
        var rises = Matrix3x2.CreateTranslation(Vector2.TransformNormal(new Vector2(0, rise), flat));
        slot.Push = slot.PushBelow *= Matrix3x2.CreateScale(scale, flat.Translation) * rises;
    }

    // A pressed face lies lower, and its caption goes with it; a small button without one shrinks.
    private static void Press(ref Slot slot, Button button)
    {
        var flat = slot.Node.Flat;
        if (button.Face != null) slot.PushBelow *= Matrix3x2.CreateTranslation(Vector2.TransformNormal(new Vector2(0, -PressedDrop), flat));
        else if (slot.Area is not Panel && button.Node.Get<Box>() is { } box && Covered(box) is { Width: < Camera.ScreenWidth / 4 })
            slot.Push = slot.PushBelow *= Matrix3x2.CreateScale(PressedSize, flat.Translation);
    }
}
