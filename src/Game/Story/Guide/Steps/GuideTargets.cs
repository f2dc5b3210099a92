namespace Lantern.Game.Story;

/// <summary>Finds what the steps of the tutorial point at.</summary>
public static class GuideTargets
{
    /// <summary>Whether what a step asks for at this node is done for good. Set by the home, whose props are coloured in once.</summary>
    [Lasts(One.Run, "said once, at the start")] public static Func<Node, bool> IsDone = _ => false;

    /// <summary>The node at which a tutorial step points.</summary>
    public static Node? findGameObjectByUI(string name, GuideDBNode data)
    {
        if (data.viewType < 1) return Node.Named(name);
        return UIManager.Instance.GetView((UIBaseType)data.viewType) is { } view ? CommonTool.FindCloneChild(view.Node, name) : null;
    }

    /// <summary>Lifts the copy number <paramref name="i"/> of a tutorial step above the veil.</summary>
    public static void setDepth<T>(Node go, int i, GuideDBNode data, int depth) where T : Area
    {
        if (i + 1 >= data.cloneDepths.Count) return;
        foreach (var area in go.Below<T>()) area.Depth = (area is Panel ? depth : area.Depth) + data.cloneDepths[i + 1];
    }
}
