namespace Lantern.Game.Legacy;

/// <summary>While its control is pressed, the bubble beside it describes the chosen hero of the stand-alone drum game.</summary>
public class HeroTip : Component
{
    private static readonly Vector3 Offset = new(-330, 30, 0);

    public Node? herotip;

    [Op]
    public void OnPress(bool pressed)
    {
        if (herotip == null) return;
        herotip.Shown = pressed;
        herotip.Position = Node.Position + Offset;
        herotip.Get<ToolTips>()?.Text = ReadEntity._herotip;
    }

    protected override void OnFirst() => herotip = Node.Parent?.Find("HeroToolTip");
}
