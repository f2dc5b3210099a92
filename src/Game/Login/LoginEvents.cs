/*
 * String keys that join the login screens, LoginServModule and the server's answers through
 * DispatchMethod. In a login, the screen raises a CD_ name, the module sends a request under that
 * same name, the answer comes in under a DC_ name, and the module raises a CC_ name for the
 * screen. LoginPanel also hears some DC_ names directly.
 */
namespace Lantern.Game.Login;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class LoginEvents
{
    public const string Add_Achievement_Announcement = "Add_Achievement_Announcement";
    public const string Add_Business_Announcement = "Add_Business_Announcement";
    public const string Backstage_SC_Notice = "Backstage_SC_Notice";
    /// <summary>
    /// LoginPanel listens once for both and tells them apart by whether it is waiting for a role to
    /// be made.
    /// </summary>
    public const string CC_CheckPlayerResult = CC_CreatePlayerResult;       // a name check and a role creation raise the same event
    public const string CC_CreatePlayerResult = "CC_CreatePlayerResult";
    public const string CC_CreateUserResult = "CC_CreateUserResult";
    public const string CC_GET_NOTICE = "CC_GET_NOTICE";
    public const string CC_GET_SERVER_STATE = "CC_GET_SERVER_STATE";
    public const string CC_LoginResult = "CC_LoginResult";
    public const string CC_LoginResult_Reconenct = "CC_LoginResult_Reconenct";
    public const string CC_SHOULD_CREATE_PLAYER = "CC_SHOULD_CREATE_PLAYER";
    public const string CD_CheckPlayer = "CD_CheckPlayer";
    public const string CD_CreatePlayer = "CD_CreatePlayer";
    public const string CD_CreateUser = "CD_CreateUser";
    public const string CD_GetNotice = "CD_GetNotice";
    public const string CD_GetSceneInfo = "CD_GetSceneInfo";
    public const string CD_Login = "CD_Login";
    public const string CD_QuickUser = "CD_QuickUser";
    public const string CD_VersionError = "CD_VersionError";
    public const string C_CreatePlayer = "C_CreatePlayer";
    public const string DC_CheckPlayerResult = "DC_CheckPlayerResult";
    public const string DC_CreatePlayerResult = "DC_CreatePlayerResult";
    public const string DC_CreateUserResult = "DC_CreateUserResult";
    public const string DC_GetSceneInfo = "DC_GetSceneInfo";
    /// <summary>
    /// The text begins with DC_, unlike the constant's name. Listeners match on the text, so it has
    /// to stay equal to what is raised.
    /// </summary>
    public const string SC_LoginResult = "DC_LoginResult";
    public const string DC_QuickUserResult = "DC_QuickUserResult";
    public const string LOGIN_MODEL_REMOVE = "LOGIN_MODEL_REMOVE";
    public const string Remove_Business_Announcement = "Remove_Business_Announcement";
}
