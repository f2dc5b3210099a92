namespace Lantern.Game.Ui;

/// <summary>A label's text and colour, kept so that they can be put back.</summary>
public sealed class LabelConfig(Label label)
{
    public readonly string text = label.Text;
    public readonly Color color = label.Color;
}
