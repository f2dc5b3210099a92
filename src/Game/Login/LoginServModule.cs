/*
 * Stands between the login screens and the server. A screen raises a CD_ event, the handler here
 * packs its values for Send, and the answer returns as a DC_ event, whose handler stores what is
 * needed and usually raises a CC_ event with the outcome. None of this works until addEvents has
 * run. The login screen hangs on model, which LOGIN_MODEL_ADD replaces and LOGIN_MODEL_REMOVE
 * clears; OnReLogin resets the game and then asks for a new one.
 */
namespace Lantern.Game.Login;

/// <summary>
/// Turns what the login screens raise into requests and the server's results into notices; resets the game for a new login.
/// </summary>
public class LoginServModule : ModuleBase
{
    public const string ReLogin = "LoginServModuleReLogin", BrokenNetwork = "LoginServBrokenNetwork";

    public LoginServModel? model;

    public override void addEvents()
    {
        Listen(LoginEvents.CD_VersionError, OnVersionError);
        Listen(AppEvents.LOGIN_MODEL_ADD, OnModelAdd);
        Listen(LoginEvents.LOGIN_MODEL_REMOVE, OnModelRemove);
        Listen(LoginEvents.CD_GetSceneInfo, OnCD_GetSceneInfo);
        Listen(LoginEvents.DC_GetSceneInfo, OnDC_GetSceneInfo);
        Listen(LoginEvents.CD_Login, OnCD_Login);
        Listen(LoginEvents.SC_LoginResult, OnDC_LoginResult);
        Listen(LoginEvents.CD_CreateUser, OnCD_CreateUser);
        Listen(LoginEvents.DC_CreateUserResult, OnDC_CreateUserResult);
        Listen(LoginEvents.CD_CreatePlayer, OnCD_CreatePlayer);
        Listen(LoginEvents.DC_CreatePlayerResult, OnDC_CreatePlayerResult);
        Listen(LoginEvents.CD_QuickUser, OnCD_QuickUser);
        Listen(LoginEvents.DC_QuickUserResult, OnDC_QuickUserResult);
        Listen(LoginEvents.CD_CheckPlayer, OnCD_CheckPlayer);
        Listen(LoginEvents.DC_CheckPlayerResult, OnDC_CheckPlayerResult);
        Listen(ReLogin, OnReLogin);
        Listen(BrokenNetwork, OnBrokenNetwork);
    }

    /// <summary>Sends a request of the login protocol; these carry no entity id.</summary>
    public static void Send(string request, params object[] values) =>
        DispatchMethod.dispatchEvent(request, new MyEventParam([.. values], "8"), true);

    private void OnModelAdd(object? servers)
    {
        // The old model goes first, so its view is gone before the next is made. After a script
        // failure no new one follows.
        model?.dispose();
        if (!ScriptSystem.HasFailed) model = new LoginServModel { data = servers as LoginServerManager };
    }

    private void OnModelRemove(object? _)
    {
        model?.dispose();
        model = null;
    }

    private static void OnVersionError(object? _) => LoginServerManager.Instance.SetVersionError();
    private static void OnCD_GetSceneInfo(object? _) => Send(LoginEvents.CD_GetSceneInfo, System.Net.IPAddress.Loopback.ToString());
    private static void OnCD_QuickUser(object? _) => Send(LoginEvents.CD_QuickUser);
    private static void OnCD_CheckPlayer(object? name) => Send(LoginEvents.CD_CheckPlayer, $"{name}");
    private static void OnCD_CreateUser(object? texts) => Send(LoginEvents.CD_CreateUser, [.. (string[])texts!]);
    private static void OnDC_CreateUserResult(object? result) => DispatchMethod.dispatchEvent(LoginEvents.CC_CreateUserResult, result);

    private static void OnDC_CheckPlayerResult(object? result) =>
        DispatchMethod.dispatchEvent(LoginEvents.CC_CheckPlayerResult, new Reply(result).Int(0) == 1);

    private static void OnDC_GetSceneInfo(object? result)
    {
        var reply = new Reply(result);
        // An answer of 1, 2, 0 passes true, true, false; 1, 1, 1 passes true, false, true, since
        // the second value has to exceed 1.
        LoginServerManager.Instance.UpdateServerState(false, reply.Int(0) == 1, reply.Int(1, 1) > 1, reply.Int(2) == 1, null);
    }

    private static void OnCD_Login(object? payload)
    {
        // The name and password are kept because LoginPanel reads them again once the login is
        // accepted, to remember the account.
        var texts = (string[])payload!;
        (LoginAccount.mAccount, LoginAccount.mPwd) = (texts[0], texts[1]);
        ChapterView.isRequest = true;
        // The flag after the texts is false when this login follows a broken connection, and true
        // otherwise.
        Send(LoginEvents.CD_Login, [.. texts, !LoginServerManager.isNetBreakLogin, AppConfig.Instance.subChannelId]);
        MyDebug.Log("账号 " + texts[0]);
    }

    private static void OnDC_LoginResult(object? result)
    {
        SDKTipsWindow.Step("---游戏登录成功-->");
        // With the login screen up, LoginPanel decides whether to start the game. Without it this
        // is a reconnection, so the game starts here and the result of StartGame is passed on.
        if (LoginPanel.isShowLogin) DispatchMethod.dispatchEvent(LoginEvents.CC_LoginResult, result);
        else DispatchMethod.dispatchEvent(LoginEvents.CC_LoginResult_Reconenct, SocketMsgList.getInstance.StartGame(result));
    }

    private static void OnDC_QuickUserResult(object? result)
    {
        var reply = new Reply(result);
        if (reply.Int(0) <= 0)
        {
            DisplayLanguage.Tip("现在开不了新账号，请稍后重试。", "No new account can be made just now. Try again later.");
            return;
        }
        SocketMsgList.getInstance.verifyCode = reply.Int(3);
        // Called directly rather than raised as an event, so the wait that LoginPanel began on
        // CD_QuickUser goes on and covers this login too.
        OnCD_Login(new Credentials(reply.Text(1), reply.Text(2)).Texts);
        SDKDataManager.register();
    }

    private static void OnCD_CreatePlayer(object? userId) =>
        Send(LoginEvents.CD_CreatePlayer, LoginAccount.characterName, LoginAccount.mSex,
        Reply.IntOf(userId), LoginAccount.raceId, LoginAccount.mModelID, LoginAccount.age, LoginAccount.WorldID);

    private static void OnDC_CreatePlayerResult(object? result)
    {
        var reply = new Reply(result);
        // The code is the last value, wherever that falls: index 2 in an answer of three.
        SocketMsgList.getInstance.verifyCode = reply.Int(reply.Count - 1);
        // True only when the answer holds a role and ChooseRole accepts it. On false, LoginPanel
        // opens the creation screen again.
        var created = SocketMsgList.FirstRole(reply) is { } role && SocketMsgList.getInstance.ChooseRole(role);
        DispatchMethod.dispatchEvent(LoginEvents.CC_CreatePlayerResult, created);
        if (created) SDKDataManager.role_create(LoginAccount.characterName);
        else MyDebug.Log("The role was not made.");
    }

    private static void OnBrokenNetwork(object? _)
    {
        AppConfig.isSDKRelogin = false;
        // The game is reset before the platform is told to log out.
        OnReLogin(null);
        SDKManager.Logout();
    }

    private static void OnReLogin(object? _)
    {
        GameData.isLoadingSence = true;
        SocketClient.getInstance.Leave();      // or the old map's frames would go on arriving behind the login screen
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_MODEL_REMOVE);
        LoadManager.getInstance.removeAll();
        SceneManager.curScene?._myRoleEntity = null;
        GlobalGuideIds.Reset();
        BuffFactory.getInstance.restBuffBase();
        KesuSound.getInstance?.releaseAudioSourceClip();
        ModulesManager.Instance.ClosePanel(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE, "", 1);
        UIManager.Instance.ForgetWaiting();
        UIManager.Instance.RemoveAllPanel(UIBaseType.LoginServView);
        ShieldRay.reset();
        AppConfig.Instance.RevertGame();
        GameData.CurrentScene = FightType.None;
        // Comes after the resets above, so that the new login screen starts on a cleared game.
        // OnModelAdd disposes of the old model.
        DispatchMethod.dispatchEvent(AppEvents.LOGIN_MODEL_ADD);
        SDKDataManager.ExitDataSdk();
        LocalDateManager.Save();
    }
}
