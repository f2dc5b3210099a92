namespace Lantern.Game.Legacy.Drum;

/// <summary>The parent of the slips: only one of them is chosen.</summary>
public class ZLevelVIew : Component
{
    private List<ZLevelButton> Buttons => Node.Below<ZLevelButton>(hidden: true);

    public void SelectIndext(int i)
    {
        foreach (var button in Buttons) button.SetIsSelect(button.indext == i);
    }

    protected override void OnMade()
    {
        foreach (var button in Buttons) button.SetZLevelView(this);
    }
}
