namespace Lantern.Game.BattleUi;

/// <summary>A unit's shield over its life bar. Each whole life's worth starts the bar anew in a further colour.</summary>
public class CardShieldBar : Component
{
    [Bound] public Picture shieldBar = null!;

    public List<Color> bars = [];

    public void EnableBar(bool enable) => shieldBar.Enabled = enable;

    public void ChangeBar(int index) => shieldBar.Color = bars[Math.Clamp(index, 0, bars.Count - 1)];

    public void SetBarFillAmount(float value) => shieldBar.Amount = value;
}
