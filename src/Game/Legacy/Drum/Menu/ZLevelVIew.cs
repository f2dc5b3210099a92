namespace Lantern.Game.Legacy.Drum;

/// <summary>The parent of the slips: only one of them is chosen.</summary>
public class ZLevelVIew : Component
{
    // Noted at the start, as a lesson may move a button out of this node.
    private List<ZLevelButton> _buttons = [];

    public void SelectIndext(int i)
    {
        foreach (var button in _buttons) button.SetIsSelect(button.indext == i);
    }

    protected override void OnMade()
    {
        _buttons = Node.Below<ZLevelButton>(hidden: true);
        foreach (var button in _buttons) button.SetZLevelView(this);
    }
}
