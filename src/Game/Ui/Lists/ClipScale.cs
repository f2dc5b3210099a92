namespace Lantern.Game.Ui;

/// <summary>Two pages side by side, with a button for each direction and a picture that tells which one is shown.</summary>
public class ClipScale : Component
{
    private const float PageWidth = 1042, EdgeSlack = 11, TurnSeconds = 0.6f;

    [Bound] public Node goself = null!;             // the scrolling panel with both pages
    [Bound] public Picture lobj = null!, robj = null!, sp1 = null!;

    /// <summary>Whether the panel also snaps to a page after a drag.</summary>
    public bool centerchild;

    public float ScaleSize;

    private Scroller springpanel => goself.Get<Scroller>()!;

    private float Turned => goself.Need<Panel>().ClipOffset.X;

    /// <summary>Takes the height's scale for the width as well, so that pages keep their proportions on a stretched screen.</summary>
    public void SetPanel()
    {
        ScaleSize = Node.Scale.Y;
        Node.Scale = new Vector3(ScaleSize);
    }

    [Op] public void lmove() => TurnTo(0);
    [Op] public void rmove() => TurnTo(PageWidth);

    protected override void OnFirst()
    {
        SetPanel();
        centeron();
    }

    protected override void OnFrame()
    {
        sp1.Name = Turned < PageWidth / 2 ? "leveltip1" : "leveltip2";
        if (Turned < EdgeSlack) Offer(robj, lobj);
        else if (Turned > PageWidth - EdgeSlack) Offer(lobj, robj);
    }

    // Snapping would fight the turn, so it is off until the turn is done.
    private void TurnTo(float offset)
    {
        springpanel.Halt();
        springpanel.Snaps = false;
        goself.Change(Turned, offset, TurnSeconds, place => springpanel.MoveBy(new Vector2(Turned - place, 0)));
        Later(centeron, TurnSeconds);
    }

    private void centeron() => springpanel.Snaps = centerchild;

    private static void Offer(Picture usable, Picture useless)
    {
        (usable.Color, useless.Color) = (Color.White, new Color(0.5f, 0.5f, 0.5f));
        (usable.Node.Need<Box>().Enabled, useless.Node.Need<Box>().Enabled) = (true, false);
    }
}
