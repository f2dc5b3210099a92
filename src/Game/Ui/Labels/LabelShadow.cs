namespace Lantern.Game.Ui;

/// <summary>Thickens all labels below its node with a shadow of their own colour.</summary>
public class LabelShadow : Component
{
    protected override void OnMade()
    {
        foreach (var label in Node.Below<Label>())
            (label.Outline, label.OutlineColor, label.OutlineDistance) = (Outline.Shadow, label.Color, Vector2.Zero);
    }
}
