namespace Lantern.Game.Login;

// Role creation closes before the server has answered. Should the answer be no, or never come, the player gets the screen back.
public partial class LoginPanel
{
    private object? _creatingUser;
    private Routine? _check;                            // the watch over whether a name is free

    // The page asks and creates after a new login, too, whose own answer is not what the player waits for.
    private bool IsMakingRole => _creatingUser != null || UIManager.Instance.GetPanel(CharacterCreatePanel.Template) != null;

    private void OnShouldCreatePlayer(object? userId)
    {
        if (_creatingUser == null) UIManager.Instance.OpenPanel(CharacterCreatePanel.Template, userId);
    }

    private void OnCreationSent(object? userId)
    {
        _creatingUser = userId;
        WatchEntry();
    }

    private void OnCreationResult(object? created)
    {
        if (_creatingUser != null && created is true)
        {
            _creatingUser = null;
        }
        else if (_creatingUser != null)
        {
            GiveUpCreation();
            Tips.CreateTipsText(CharacterCreatePanel.NameIsTaken);
        }
        else
        {
            _check?.Stop();                             // also for whoever has left the page meanwhile
        }
    }

    // A role that was made before the connection broke needs no second creation: the start button leads to it.
    private void GiveUpCreation()
    {
        _entry?.Stop();
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_Remove);
        if (_creatingUser is not { } user) return;
        _creatingUser = null;
        OnShouldCreatePlayer(new CharacterCreatePanel.Retry(user));
    }
}
