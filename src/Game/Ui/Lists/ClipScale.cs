namespace Lantern.Game.Ui;

/// <summary>Two pages side by side, with a button for each direction and a picture that tells which one is shown.</summary>
public class ClipScale : Component
{
    private const float PageWidth = 1042, EdgeSlack = 11;

    [Bound] public Scroller goself = null!;
    [Bound] public Picture lobj = null!, robj = null!, sp1 = null!;

    private float Turned => goself.Node.Need<Panel>().ClipOffset.X;

    [Op] public void lmove() => TurnTo(0);
    [Op] public void rmove() => TurnTo(PageWidth);

    protected override void OnFrame()
    {
        sp1.Name = Turned < PageWidth / 2 ? "leveltip1" : "leveltip2";
        if (Turned < EdgeSlack) Offer(robj, lobj);
        else if (Turned > PageWidth - EdgeSlack) Offer(lobj, robj);
    }

    private void TurnTo(float offset) => goself.SpringTo(goself.Node.Position + new Vector3(Turned - offset, 0, 0));

    private static void Offer(Picture usable, Picture useless)
    {
        (usable.Color, useless.Color) = (Color.White, new Color(0.5f, 0.5f, 0.5f));
        (usable.Node.Need<Box>().Enabled, useless.Node.Need<Box>().Enabled) = (true, false);
    }
}
