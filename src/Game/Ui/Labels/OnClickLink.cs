namespace Lantern.Game.Ui;

/// <summary>Opens a web address when its node is tapped.</summary>
public class OnClickLink : Component
{
    public string url = "";

    public void SetURL(string url) => this.url = url;

    [Op] public void OnClick() => Device.OpenLink(url);

    protected override void OnMade() => Node.Need<Box>();
}
