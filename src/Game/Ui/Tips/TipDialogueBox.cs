namespace Lantern.Game.Ui;

/// <summary>A speech bubble that is drawn above all older ones.</summary>
public class TipDialogueBox : Component
{
    public static readonly List<Widget> list = [];

    [Bound] public Picture sprite = null!;
    [Bound] public Label label = null!;

    protected override void OnFirst()
    {
        list.AddRange(sprite, label);
        list.RemoveAll(widget => !widget.Alive());
        foreach (var (depth, widget) in list.Index()) widget.Depth = depth;
    }
}
