namespace Lantern.Game.BattleUi;

/// <summary>One kind of buff that a level's monster carries: its icon, how many, and how strong each is.</summary>
public class LevelDetailBuffItem : Component
{
    [Bound] public Picture icon = null!;
    [Bound] public Label count = null!, strength = null!;

    public void SetBuffItem(string name, int stacks, string value) => (icon.Name, count.Text, strength.Text) = (name, $"{stacks}", value);
}
