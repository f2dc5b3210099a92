namespace Lantern.Game.Core;

// Finding, destroying and changing nodes; none of these fails on something absent.
public static partial class CommonTool
{
    public static void Destroy(Node? obj, float t = 0)
    {
        if (obj.Alive()) obj.Destroy(t);
    }

    public static void Destroy(Component? obj, float t = 0)
    {
        if (!obj.Alive()) return;
        if (t > 0) obj.Later(obj.Destroy, t);
        else obj.Destroy();
    }

    public static void DestroyImmediate(Node? obj)
    {
        if (obj.Alive()) obj.DestroyNow();
    }

    /// <summary>Depth first, the parent first. Mode 0 looks for a part of the name, -1 for the whole; others find nothing.</summary>
    public static Node? getChildByName(Node? parent, string name, bool noActive = false, int indexMode = 0) =>
        indexMode is 0 or -1 ? parent?.Search(name, part: indexMode == 0, hidden: noActive) : null;

    public static Node? getDeepChildByName(Node? parent, string name, bool noActive = false) => getChildByName(parent, name, noActive, -1);

    /// <summary>Finds a name or a path at any level below <paramref name="FatherTrans"/>, hidden nodes too.</summary>
    public static Node? FindCloneChild(Node FatherTrans, string childName)
    {
        if (childName == "") return null;
        if (FatherTrans.Name == childName) return FatherTrans;
        return FatherTrans.Find(childName)
            ?? FatherTrans.Children.Select(child => FindCloneChild(child, childName)).FirstOrDefault(found => found != null);
    }

    public static void setActive<T>(Node go, bool isActive) where T : Component
    {
        foreach (var part in go.Below<T>()) part.Enabled = isActive;
    }

    public static void setTextureNull<T>(Node go) where T : Picture
    {
        foreach (var picture in go.Below<T>()) picture.Image = null;
    }

    /// <summary>A new node with a rectangle whose lower left corner is the node's place.</summary>
    public static Node createPlane(string name, float width, float height)
    {
        var plane = new Node(name).Add<Picture>();
        (plane.Pivot, plane.Width, plane.Height) = (Pivot.BottomLeft, width, height);
        return plane.Node;
    }

    /// <summary>Starts the running motion over, and hands back its name. If none runs, it starts the one asked for.</summary>
    public static void playSkeletonAnimation(Puppet animation, ref string animationName)
    {
        if (!string.IsNullOrEmpty(animation.Motion)) animationName = animation.Motion;
        if (!string.IsNullOrEmpty(animationName)) animation.Play(animationName);
    }
}
