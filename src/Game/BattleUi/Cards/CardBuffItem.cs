namespace Lantern.Game.BattleUi;

/// <summary>One kind of buff on a card.</summary>
public class CardBuffItem : Component
{
    [Bound] public Picture iconSprite = null!;
    [Bound] public Label numLabel = null!;

    private int _stacks;

    public void Show(string icon, int stacks)
    {
        Node.Shown = true;
        iconSprite.Name = icon;
        if (stacks != _stacks) numLabel.Text = stacks > 1 ? stacks.ToString() : "";
        _stacks = stacks;
    }
}
