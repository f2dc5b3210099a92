namespace Lantern.Game.Features.Home;

public enum PlotFrameType { None, MengJing, JiangLin, OpenEyes, BrokenDreams, ThunderStrike, ThunderLoop, LookAtEachOther }

/// <summary>A still picture in front of which a plot plays.</summary>
public class PlotFakeBg : PlotLayer
{
    [Bound] public Picture TextureBg = null!;

    public static PlotFakeBg? currFakeBg { get => field.Alive() ? field : null; private set; }

    public static void Create(string picture)
    {
        Remove();
        currFakeBg = ResourcesManager.Load("PlotFakeBg@01")!.Get<PlotFakeBg>()!;
        PlotBubbling.Place(currFakeBg.TextureBg, picture, null);
    }

    public static void Remove() => currFakeBg?.Node.Destroy();
}

/// <summary>Holds the full-screen animations of a plot. Each is a puppet in the template named after its type.</summary>
public class PlotFrameAnim : PlotLayer
{
    private Puppet? currSAnim;

    public static PlotFrameAnim? currAnim { get => field.Alive() ? field : null; private set; }

    public static PlotFrameAnim PlayFrameAnim(PlotFrameType type)
    {
        var holder = currAnim ??= ResourcesManager.Load("PlotFrameAnim@01")!.Get<PlotFrameAnim>()!;
        holder.currSAnim = PlayPlotFrameAnim(type, holder.Node);
        return holder;
    }

    private static Puppet? PlayPlotFrameAnim(PlotFrameType type, Node parent) =>
        type == PlotFrameType.None ? null : Content.Make($"{type}Frame@01", parent)?.Get<Puppet>();

    public static void ClearFrameAnim() => currAnim?.Node.Destroy();

    /// <summary>Whether the last animation has ended; if so, it is taken away.</summary>
    public bool isOver()
    {
        if (!currSAnim.Alive()) return true;
        if (currSAnim.Loops || currSAnim.Progress < 1) return false;
        currSAnim.Node.Destroy();
        return true;
    }
}
