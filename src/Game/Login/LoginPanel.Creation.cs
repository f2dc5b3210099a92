namespace Lantern.Game.Login;

// The role creation screen closes before the server has answered. If the answer is no or never comes, the screen opens again.
public partial class LoginPanel
{
    private object? _creatingUser;

    private void OnShouldCreatePlayer(object? userId)
    {
        if (_creatingUser == null) UIManager.Instance.OpenPanel(CharacterCreatePanel.Template, userId);
    }

    private void OnCreationSent(object? userId)
    {
        _creatingUser = userId;
        Await(Step.Role);
    }

    private void OnCreationResult(object? created)
    {
        if (_creatingUser == null) Answered(Step.Name);             // a name check, which raises the same event
        else if (created is true) (_creatingUser, _step) = (null, Step.City);
        else
        {
            GiveUpCreation();
            Tips.CreateTipsText(CharacterCreatePanel.NameIsTaken);
        }
    }

    // If the role was made before the connection broke, the player need not create it again: the start button leads to it.
    private void GiveUpCreation()
    {
        _entry?.Stop();
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_Remove);
        if (_creatingUser is not { } user) return;
        _creatingUser = null;
        OnShouldCreatePlayer(new CharacterCreatePanel.Retry(user));
    }
}
