namespace Lantern.Game.Ui;

/// <summary>A bubble that fits itself around its text.</summary>
public class ToolTips : Component
{
    private const float Padding = 18, MaxTextWidth = 420;

    [Bound] public Label label = null!;
    [Bound] public Picture sprite = null!;

    public string Text { set => Fit(() => label.Text = value); }
    public int HSpacing { set => Fit(() => label.Spacing = label.Spacing with { Y = value }); }
    public int FontSize { set => Fit(() => label.Size = value); }

    private void Fit(Action change)
    {
        change();
        if (label.TextWidth > MaxTextWidth) label.Wrap = MaxTextWidth;
        (sprite.Width, sprite.Height) = (label.TextWidth + 2 * Padding, label.TextHeight + 2 * Padding);
    }
}
