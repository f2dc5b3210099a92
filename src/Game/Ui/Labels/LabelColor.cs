namespace Lantern.Game.Ui;

/// <summary>Colours a price red while the player has less than it says, else green.</summary>
public class LabelColor : Component
{
    public PropUpdateType m_type;

    public void SetColor()
    {
        if (Node.Get<Label>() is not { } label) return;
        var needed = int.TryParse(Label.Plain(label.Text), out var price) ? price : 0;
        label.Color = RoleManager.Instance.GetAttrValue(m_type.ToString()) < needed ? new Color(1, 0, 0) : new Color(0, 1, 0);
    }

    protected override void OnFirst() => SetColor();
}
