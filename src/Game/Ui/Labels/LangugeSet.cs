namespace Lantern.Game.Ui;

/// <summary>Fills the label on its node from the text table.</summary>
public class LangugeSet : Component
{
    public bool isBold, isSemi_Colon;
    public int textId, index;
    public string value = "";

    public void Init()
    {
        if (Node.Get<Label>() is not { } label) return;
        value = this.GetText(textId, index) + (isSemi_Colon ? " :" : "");
        if (isBold) value = $"[b]{value}[-]";
        label.Text = value;
    }

    protected override void OnFirst() => Init();
}
