/*
 * Draws one server's row and passes its click to the LoginServerListPanel above. Init may be
 * called again at any time: the panel does so to reuse the row for another server, and to show a
 * state that came in after the row was filled.
 */
namespace Lantern.Game.Login;

/// <summary>One server in the list.</summary>
public class LoginServerListItem : Component
{
    [Bound] public Label labelName = null!, labelState = null!;
    [Bound] public Picture spriteState = null!;
    [Bound] public Node nodeSelected = null!, nodeUnselected = null!, nodeNewServer = null!;

    public int loginServerId;

    public void Init(int serverId)
    {
        var server = new AreaServerVO(loginServerId = serverId);
        labelName.Text = DisplayLanguage.NameOf(server.name);
        spriteState.Name = AreaServerVO.PictureOf(server.state);
        labelState.Text = server.state switch
        {
            ServerState.Normal => DisplayLanguage.Pick("流畅", "Open"),
            ServerState.Full => DisplayLanguage.Pick("爆满", "Full"),
            _ => DisplayLanguage.Pick("维护", "Closed"),
        };
        nodeNewServer.Shown = server.isNew;
        // Nothing saved, or a saved server that is not listed, gives -1 here, and so no listed
        // server is marked.
        nodeSelected.Shown = serverId == LoginServerManager.Instance.realLastLoginServerId;
        nodeUnselected.Shown = !nodeSelected.Shown;
    }

    [Op] public void OnClick() => Node.Above<LoginServerListPanel>()?.OnClickServerListItem(loginServerId);
}
