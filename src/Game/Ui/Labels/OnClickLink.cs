namespace Lantern.Game.Ui;

/// <summary>Opens a web address when its node is tapped: its own, or else the link of the label under the tap.</summary>
public class OnClickLink : Component
{
    public string url = "";

    public void SetURL(string url) => this.url = url;

    [Op]
    public void OnClick()
    {
        if ((url != "" ? url : LinkUnderPointer(Node.Get<Label>())) is { } address) Device.OpenLink(address);
    }

    public static string? LinkUnderPointer(Label? label) =>
        label?.LinkAt(UIManager.Instance.UICamera!.ToWorld(new Vector3(Pointer.Position, 0)));

    protected override void OnMade() => Node.Need<Box>();
}
