namespace Lantern.Game.Core;

/// <summary>Shows another loading tip each time it appears.</summary>
public class tipRandomContent : Component
{
    private const int TipsText = 620017, TipCount = 5;

    [Bound] public Label mLabel = null!;

    protected override void OnShown() => mLabel.SetText(TipsText, Chance.Int(0, TipCount));
}
