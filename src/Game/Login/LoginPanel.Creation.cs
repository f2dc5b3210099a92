namespace Lantern.Game.Login;

// Role creation closes before the server has answered. Should the answer be no, or never come, the player gets the screen back.
public partial class LoginPanel
{
    private const float LostAfterSeconds = 5;

    private Routine? _creation;
    private object? _creatingUser;

    private void OnShouldCreatePlayer(object? userId)
    {
        if (_creation == null) UIManager.Instance.OpenPanel(CharacterCreatePanel.Template, userId);
    }

    private void OnCreationSent(object? userId)
    {
        _creatingUser = userId;
        _creation = Run(WatchCreation());
    }

    private void OnCreationResult(object? created)
    {
        if (_creation == null) return;
        if (created is true) _creatingUser = null;
        else
        {
            GiveUpCreation();
            Tips.CreateTipsText(CharacterCreatePanel.NameIsTaken);
        }
    }

    private IEnumerator<Rest> WatchCreation()
    {
        var isGone = WatchLine();
        for (var down = 0f; down < LostAfterSeconds; down = isGone() ? down + Now.RealStep : 0) yield return Rest.Frame;
        GiveUpCreation();
        TellLineIsDown();
    }

    // A role that was made before the connection broke needs no second creation: the start button leads to it.
    private void GiveUpCreation()
    {
        _creation?.Stop();
        _creation = null;
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_Remove);
        if (_creatingUser != null) OnShouldCreatePlayer(new CharacterCreatePanel.Retry(_creatingUser));
    }
}
