namespace Lantern.Game.Legacy.Drum;

/// <summary>Shows a step: what the guide says, the drums to tap, or what to tap on the page.</summary>
public class GUIMainUIView : Pool
{
    private static readonly Dictionary<char, string> Pictures =
        new() { ['T'] = "drum_tiko", ['Z'] = "drum_zum", ['G'] = "pad_defend", ['B'] = "pad_ultimate" };

    [Bound] public Node speech = null!;
    [Bound] public Grid row = null!;
    [Bound] public GroupEffect tip = null!;

    /// <summary>The drums of a command, and the ticks on them.</summary>
    [Bound] public List<Picture> drums = [];
    [Bound] public List<Node> ticks = [];

    private int _right;

    public void update(GUIMainUIVo step, Action next)
    {
        speech.Shown = step.clickTarget == "";
        Say(step.tip);
        row.Node.Shown = step.keys != "";
        foreach (var (i, drum) in drums.Index())
        {
            drum.Node.Shown = i < step.keys.Length;
            if (drum.Node.Shown) drum.Name = Pictures[step.keys[i]];
        }
        row.LayOut();
        ClearTicks();
        if (step.clickTarget != "") Point(step, next);
    }

    public void Say(string text)
    {
        if (text == "") return;
        tip.mTipStr = text;
        tip.mShow();
    }

    public void ShowWrong()
    {
        ClearTicks();
        row.Node.Shake(new Vector3(10, 0, 0), 0.4f);
    }

    protected override void OnMade() => Listen(DrumEvents.GUI_KEY_RIGHT, _ => ticks[_right++].Shown = true);

    // On a page the guide speaks beside a finger, like everywhere else.
    private static void Point(GUIMainUIVo step, Action next)
    {
        var target = Node.Named(step.clickTarget)!;
        var isHigh = UIManager.Instance.UIRoot!.FromWorld(target.WorldPosition).Y > 0;
        NewGuideTopView.CreateGuide(target, new GuideDBNode
        {
            descripe = step.tip, descripeEN = step.tip, triggerType = "0", isBg = 1, isEnforce = 1, diaLocation = isHigh ? "0,-200" : "0,120",
        }, next);
    }

    private void ClearTicks()
    {
        _right = 0;
        ticks.ForEach(tick => tick.Shown = false);
    }
}
