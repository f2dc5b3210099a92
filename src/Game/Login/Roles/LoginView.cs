namespace Lantern.Game.Login;

/// <summary>Answers "C_CreatePlayer" with the older form of the request, for a role named like the account.</summary>
public class LoginView : Component
{
    public int _modelID = 7, _sex = 1;
    public string _accountId = "", _school = "JiaShi";

    protected override void OnFirst() => DispatchMethod.registerEvent(LoginEvents.C_CreatePlayer, OnCreatePlayer);
    private void OnCreatePlayer(object? userId) =>
        LoginServModule.Send(LoginEvents.CD_CreatePlayer, _accountId, _sex, Reply.IntOf(userId), _school, _modelID, 1);
}
