namespace Lantern.Game.Login;

// Role creation closes before the server has answered. Should the answer be no, or never come, the player gets the screen back.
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
        if (_creatingUser == null) Answered(Step.Name);             // it comes under the same event
        else if (created is true) (_creatingUser, _step) = (null, Step.City);
        else
        {
            GiveUpCreation();
            Tips.CreateTipsText(CharacterCreatePanel.NameIsTaken);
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
