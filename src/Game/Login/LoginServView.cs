namespace Lantern.Game.Login;

/// <summary>Holds the node of the login screen.</summary>
public class LoginServView : ViewBase<LoginServerManager?>
{
    public Node? viewGo;

    public override void create()
    {
        base.create();
        DispatchMethod.dispatchEvent(AppEvents.STARTING_LOGO_REMOVE);
        viewGo ??= ResourcesManager.Load("LoginPanel@01");
    }

    public override void dispose()
    {
        base.dispose();
        GameData.dispose(viewGo);
        viewGo = null;
    }
}
