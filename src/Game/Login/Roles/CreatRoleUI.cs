namespace Lantern.Game.Login;

/// <summary>Asks for a role in the older form of the request, with six values. The login screens do not use it.</summary>
public class CreatRoleUI : Component
{
    public int _userId, _modelID = 7, _sex = 1;
    public string _name = "", _school = "JiaShi";

    public void setUserId(int userId) => _userId = userId;

    [Op] public void OnCreate() => LoginServModule.Send(LoginEvents.CD_CreatePlayer, _name, _sex, _userId, _school, _modelID, 1);
}
