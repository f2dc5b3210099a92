namespace Lantern.Game.BattleUi;

/// <summary>A unit's shield, drawn over its life bar. At each multiple of its full life the bar starts anew in the next colour.</summary>
public class CardShieldBar : Component
{
    [Bound] public Picture shieldBar = null!;

    /// <summary>Marks the end of the fill.</summary>
    [Bound] public Picture shieldHead = null!;

    [Bound] public Label? shieldNum;

    public List<Color> bars = [];

    public void EnableBar(bool enable) => shieldBar.Node.Shown = enable;

    public void ChangeBar(int index) => shieldBar.Color = shieldHead.Color = bars[Math.Clamp(index, 0, bars.Count - 1)];

    public void SetBarFillAmount(float value)
    {
        shieldBar.Amount = value;
        HeadFellowBar();
    }

    public void HeadFellowBar() => shieldHead.Node.Position = Vector3.UnitX * (shieldBar.Amount - 0.5f) * shieldBar.Width;

    public void SetShieldNum(int value) => shieldNum?.Text = $"{value}";
}
