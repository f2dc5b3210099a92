namespace Lantern.Game.Ui;

/// <summary>Opens a web address when its node is tapped. Addresses come from servers and players, so only http and https do.</summary>
public class OnClickLink : Component
{
    public string url = "";

    public void SetURL(string url) => this.url = url;

    [Op]
    public void OnClick()
    {
        MyDebug.LogError(url);
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https") Device.OpenLink(address.AbsoluteUri);
    }

    protected override void OnMade() => Node.Need<Box>();
}
