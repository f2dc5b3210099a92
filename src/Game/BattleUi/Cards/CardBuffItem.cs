namespace Lantern.Game.BattleUi;

/// <summary>One kind of buff on a card.</summary>
public class CardBuffItem : Component
{
    [Bound] public Picture iconSprite = null!;
    [Bound] public Label numLabel = null!;

    private int _stacks;

    public void SetIcon(string iconName) => (Node.Shown, iconSprite.Name) = (true, iconName);

    public void SetNum(int stacks)
    {
        if (stacks != _stacks) numLabel.Text = stacks > 1 ? stacks.ToString() : "";
        _stacks = stacks;
    }
}
