/*
 * Loads the login screen on create, unless a node is already held, and removes it on dispose.
 */
namespace Lantern.Game.Login;

/// <summary>Holds the node of the login screen.</summary>
public class LoginServView : ViewBase<LoginServerManager?>
{
    public Node? viewGo;

    public override void create()
    {
        base.create();
        DispatchMethod.dispatchEvent(AppEvents.STARTING_LOGO_REMOVE);
        if (viewGo == null) MakeScreen();
    }

    public override void dispose()
    {
        base.dispose();
        GameData.dispose(viewGo);
        viewGo = null;
    }

    private void MakeScreen()
    {
        viewGo = ResourcesManager.Load(UIConfig.LoginPanel);
        // A remade screen is stored in viewGo again, so dispose removes the newest node.
        viewGo?.Get<UIBaseView>()?.Remake = MakeScreen;
    }
}
