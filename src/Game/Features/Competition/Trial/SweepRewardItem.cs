namespace Lantern.Game.Features.Competition;

/// <summary>One band of scores with its rewards.</summary>
public class SweepRewardItem : Component
{
    [Bound] public Label title = null!;
    [Bound] public Grid goods = null!;

    public void InitItem(SweepInfo info)
    {
        title.Text = this.GetText(SweepPanel.BandText, 0, $"{info.integralLower}-{info.integralUpper - 1}");
        SweepPanel.ShowGoods(goods, info.rewards);
    }
}
