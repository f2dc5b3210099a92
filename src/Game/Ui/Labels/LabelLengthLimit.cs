namespace Lantern.Game.Ui;

/// <summary>Whether a limit is a width or a number of characters.</summary>
public enum LabelLengthLimitType { Lenght, Count }

/// <summary>Cuts the label on its node short with "...", once its owner has filled it.</summary>
public class LabelLengthLimit : Component
{
    public LabelLengthLimitType type;
    public int lenght = 100;
    public string m_baseString = "";                // the uncut text

    public void DelayFrame()
    {
        if (Node.Get<Label>() is { } label && label.Text.Length > lenght) label.Text = label.Text[..lenght] + "...";
    }

    public void DelayFrameLenght()
    {
        if (Node.Get<Label>() is not { } label) return;
        m_baseString = label.Text;
        while (label.TextWidth > lenght && label.Text.Length >= 5) label.Text = label.Text[..^4] + "...";
    }

    protected override void OnFirst() =>
        DelayFixed.getInstance.RunFunctionForFixed(type == LabelLengthLimitType.Count ? DelayFrame : DelayFrameLenght, Node, 1);
}
