using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>All that can be seen or touched on a stage, back to front. The order is kept until the stage's arrangement changes.</summary>
internal sealed partial class Scenery
{
    private const int FirstPanelQueue = 10_000, PanelQueues = 1_000, FirstFixedQueue = 4_000, AbovePanels = 100_000_000;

    private readonly Stage _stage = Stage.Current;
    private readonly List<Entry> _entries = [], _spare = [], _panels = [], _inPanels = [];
    private readonly List<Slot> _slots = [];
    private readonly List<Camera> _cameras = [];
    private readonly List<Light> _lights = [];
    private int _arranged = -1;

    /// <summary>A drawn thing, a box or a scroller, with what decides its place in the order.</summary>
    internal sealed class Entry
    {
        public Component Part = null!;
        public Entry? Panel, Leader;
        public int Slot, Camera, Queue, Depth, Order, OwnDepth, OwnOrder;
        public float Z;
    }

    /// <summary>An active node, with what it takes over from those above it.</summary>
    private struct Slot
    {
        public Node Node;
        public Camera? Camera;
        public Area? Area;
        public Button? Button;

        /// <summary>The entrance on the node, and the nearest on or above it.</summary>
        public Entrance? Entrance, Enters;

        /// <summary>The panel on or above the node that waits for its pictures.</summary>
        public Panel? Arriving;

        /// <summary>An entrance moves it just now.</summary>
        public bool Moves;

        public int Parent, Layer;

        /// <summary>The alpha and the screen rectangle for what is on the node, and for the nodes below.</summary>
        public float Alpha, AlphaBelow;
        public Rect Clip;

        /// <summary>The push of a pressed button, in the world, for what is on the node and for the nodes below.</summary>
        public Matrix3x2 Push, PushBelow;
    }

    public void Arrange()
    {
        if (_arranged == _stage.Arrangement) return;
        _arranged = _stage.Arrangement;
        _spare.AddRange(_entries);
        _entries.Clear();
        _panels.Clear();
        _inPanels.Clear();
        _slots.Clear();
        _cameras.Clear();
        _lights.Clear();

        Gather(_stage.Root, -1, null, null, 0, 1);
        foreach (ref var slot in CollectionsMarshal.AsSpan(_slots))
        {
            var likeParent = slot.Parent > 0 && _slots[slot.Parent].Layer == slot.Layer;
            slot.Camera = likeParent ? _slots[slot.Parent].Camera : CameraFor(slot.Node, slot.Layer);
        }
        foreach (var entry in _entries) entry.Camera = _slots[entry.Slot].Camera?.Order ?? 0;
        GiveQueues();
        _entries.Sort(BackToFront);
    }

    private void Gather(Node node, int parent, Entry? panel, Entry? widget, float z, float scaleZ)
    {
        var slot = _slots.Count;
        z += node.Position.Z * scaleZ;
        _slots.Add(new Slot { Node = node, Parent = parent, Layer = node.Layer, Area = node.Get<Area>(), Button = node.Get<Button>(),
            Entrance = node.Get<Entrance>() });

        if (node.Get<Panel>() is { } own)
        {
            panel = own.Entry = Enter(own, slot, null, own.Depth != 0 ? own.Depth : panel?.Depth ?? 0, z);
            _panels.Add(panel);
            widget = null;
        }
        foreach (var part in node.ComponentArray)
        {
            if (part is not Drawn drawn || part is Panel) continue;
            var entry = drawn.Entry = Enter(drawn, slot, panel, drawn.Depth != 0 ? drawn.Depth : widget?.Depth ?? 0, z);
            (entry.Leader, entry.OwnDepth) = (drawn.Leader?.Entry, drawn.Leader == null ? int.MinValue : drawn.Depth);
            if (panel != null && entry.Leader == null) _inPanels.Add(entry);
            if (entry.Leader == null) widget = entry;
        }
        foreach (var part in node.ComponentArray)
        {
            if (part is Camera { On: true } camera) _cameras.Add(camera);
            else if (part is Light light) _lights.Add(light);
            else if (part is Box or Scroller) Enter(part, slot, panel, widget?.Depth ?? 0, z).Leader = widget;
        }

        // A mirrored node keeps its order; in one that is turned upside down about x, near and far are exchanged.
        scaleZ *= MathF.Abs(node.Scale.Z) * (MathF.Abs(node.Angles.X) is > 90 and < 270 ? -1 : 1);
        foreach (var child in node.ChildArray)
        {
            if (child.Active) Gather(child, slot, panel, widget, z, scaleZ);
        }
    }

    private Entry Enter(Component part, int slot, Entry? panel, int depth, float z)
    {
        var entry = _spare.Count > 0 ? _spare[^1] : new Entry();
        if (_spare.Count > 0) _spare.RemoveAt(_spare.Count - 1);
        (entry.Part, entry.Slot, entry.Panel, entry.Leader, entry.Depth, entry.Z) = (part, slot, panel, null, depth, z);
        (entry.Order, entry.OwnOrder, entry.OwnDepth) = (_entries.Count, _entries.Count, 0);
        _entries.Add(entry);
        return entry;
    }

    // A node is shown by one camera: of those that see its layer, one in its own tree, else the one drawn first.
    private Camera? CameraFor(Node node, int layer)
    {
        while (node.Parent is { } parent) node = parent;
        Camera? best = null;
        foreach (var camera in _cameras)
        {
            if (!Layers.Holds(camera.Sees, layer)) continue;
            if (camera.Node.IsWithin(node) && node != _stage.Root) return camera;
            if (best == null || camera.Order < best.Order) best = camera;
        }
        return best;
    }

    private void GiveQueues()
    {
        _panels.Sort(static (a, b) => (a.Camera, a.Depth, a.Order).CompareTo((b.Camera, b.Depth, b.Order)));
        for (int i = 0, number = 0; i < _panels.Count; i++, number++)
        {
            if (i > 0 && _panels[i].Camera != _panels[i - 1].Camera) number = 0;
            ((Panel)_panels[i].Part).LastQueueInForce = Give(_panels[i], FirstPanelQueue + PanelQueues * number);
        }

        _inPanels.Sort(static (a, b) => (a.Panel!.Order, a.Depth).CompareTo((b.Panel!.Order, b.Depth)));
        for (int i = 0, rank = 0; i < _inPanels.Count; i++)
        {
            var entry = _inPanels[i];
            if (i == 0 || entry.Panel != _inPanels[i - 1].Panel) rank = 0;
            else if (entry.Depth != _inPanels[i - 1].Depth) rank++;
            var panel = (Panel)entry.Panel!.Part;
            Give(entry, panel.LastQueueInForce = panel.QueueInForce + 2 * rank);
        }

        foreach (var entry in _entries)
        {
            if (entry.Leader is { } leader) Follow(entry, leader);
            else if (entry.Part is not Drawn) entry.Queue = (entry.Panel?.Queue ?? Drawn.DefaultQueue) - 1;
            else if (entry is { Panel: null, Part: not Panel }) Give(entry, Drawn.DefaultQueue);
        }
    }

    private static int Give(Entry entry, int automatic)
    {
        var drawn = (Drawn)entry.Part;
        var queue = drawn.QueueInForce = drawn.OwnQueue != 0 ? drawn.OwnQueue : automatic;
        entry.Queue = queue is >= FirstFixedQueue and < FirstPanelQueue - PanelQueues / 2 ? queue + AbovePanels : queue;
        return queue;
    }

    // The parts of a puppet take the puppet's place in the order; a box ranks with the nearest widget, but in its own tree order.
    private static void Follow(Entry entry, Entry leader)
    {
        (entry.Queue, entry.Z, entry.Depth) = (leader.Queue, leader.Z, leader.Depth);
        if (entry.Part is Drawn piece) (entry.Order, piece.QueueInForce) = (leader.Order, ((Drawn)leader.Part).QueueInForce);
    }

    private static int BackToFront(Entry a, Entry b)
    {
        if (a.Camera != b.Camera) return a.Camera.CompareTo(b.Camera);
        if (a.Queue != b.Queue) return a.Queue.CompareTo(b.Queue);
        if (a.Z != b.Z) return b.Z.CompareTo(a.Z);
        return (a.Depth, a.Order, a.OwnDepth, a.OwnOrder).CompareTo((b.Depth, b.Order, b.OwnDepth, b.OwnOrder));
    }
}
