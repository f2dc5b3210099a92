/*
 * Keeps the nodes that use each resource id. Register adds them, and a periodic sweep drops dead
 * ones and releases ids left with none.
 */
namespace Lantern.Game.Resources;

/// <summary>Releases a resource once every node that was made from it is gone.</summary>
[Lasts(One.Run, "what is loaded stays loaded")]
public class ResourcesAutoRelease : Component
{
    private const int FramesBetweenSweeps = 30;

    public static ResourcesAutoRelease? Instance;

    private readonly Dictionary<string, HashSet<Node>> m_dicInfo = [];
    private int idx;

    public static void Register(string path, Node? node)
    {
        // A failed load leaves no entry, so the sweep does not release its id.
        if (node == null || !Instance.Alive()) return;
        Instance.m_dicInfo.TryAdd(path, []);
        Instance.m_dicInfo[path].Add(node);
    }

    protected override void OnMade()
    {
        if (!Instance.Alive()) Instance = this;
    }

    protected override void OnFrame()
    {
        // Counts 0 to 29, so one frame in 30 sweeps.
        idx = (idx + 1) % FramesBetweenSweeps;
        if (idx != 0) return;
        foreach (var (path, nodes) in m_dicInfo)
        {
            nodes.RemoveWhere(static node => !node.Alive());
            // Removing entries while enumerating a Dictionary is allowed in modern .NET; adding
            // one here would throw.
            if (nodes.Count == 0 && m_dicInfo.Remove(path)) ResourcesManager.Remove(path);
        }
    }
}
