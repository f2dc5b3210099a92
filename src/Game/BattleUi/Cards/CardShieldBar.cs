namespace Lantern.Game.BattleUi;

/// <summary>A unit's shield over its life bar. Each whole life's worth starts the bar anew in a further colour.</summary>
public class CardShieldBar : Component
{
    [Bound] public Picture shieldBar = null!;

    public List<Color> bars = [];

    public void Show(float shield, float maxLife)
    {
        shieldBar.Enabled = shield > 0 && maxLife > 0;
        if (!shieldBar.Enabled) return;
        shieldBar.Color = bars[Math.Min((int)(shield / maxLife), bars.Count - 1)];
        shieldBar.Amount = shield % maxLife / maxLife;
    }
}
