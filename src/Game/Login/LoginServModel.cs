/*
 * Pairs itself with one LoginServView: create makes it, dispose takes it down and clears the
 * field.
 */
namespace Lantern.Game.Login;

/// <summary>Exists while the login screen does.</summary>
public class LoginServModel : ModelBase<LoginServerManager?>
{
    public LoginServView? view;

    public override void create()
    {
        base.create();
        view = new LoginServView();
    }

    public override void dispose()
    {
        base.dispose();
        view?.dispose();
        view = null;
    }
}
