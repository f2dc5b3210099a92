namespace Lantern.Game.App;

// From an accepted login to a chosen role.
public partial class SocketMsgList
{
    /// <summary>The server's code for a login after too many wrong passwords, even if this password is right.</summary>
    public const int TooManyTries = -4;

    public const int TooManyTriesText = 720007;

    /// <summary>Acts on a login result and returns its code: 1 or more is the verify code, anything less a refusal.</summary>
    public int StartGame(object? eventObj)
    {
        var reply = new Reply(eventObj);
        if (reply.Count > 3) PersonalShowVo.Instance.UserID = reply.Text(3);
        var code = verifyCode = reply.Int(2);
        if (code < 1) Refused(code);
        else if (reply[1] is not List<object> { Count: > 0 })
            DispatchMethod.dispatchEvent(LoginEvents.CC_SHOULD_CREATE_PLAYER, reply.Int(0));
        else if (FirstRole(reply) is { } role)
        {
            var created = role.FirstOrDefault(entry => entry.Key.Contains("createTime")).Value;
            PersonalShowVo.Instance.roleCTime = long.TryParse(created, out var seconds) ? seconds : 0;
            ChooseRole(role);
        }
        return code;
    }

    /// <summary>The first role in the server's answer to a login or to a new role: its values by key.</summary>
    public static Dictionary<string, string>? FirstRole(Reply reply)
    {
        if (reply[1] is not List<object> list) return null;
        var first = DispatchMethod.buildMap(list).FirstOrDefault(entry => Reply.TextOf(entry.Key) == "1").Value;
        return (first as Dictionary<string, object>)?.DistinctBy(entry => Reply.TextOf(entry.Key))
            .ToDictionary(entry => Reply.TextOf(entry.Key), entry => Reply.TextOf(entry.Value));
    }

    /// <summary>Takes the ids of a listed role and asks to play it; false when the entry names no role.</summary>
    public bool ChooseRole(Dictionary<string, string> role)
    {
        _worldId = Reply.IntOf(role.GetValueOrDefault("worldID"));
        _dbId = Reply.IntOf(role.GetValueOrDefault("roleID"));
        if (_dbId != 0) doChoosePlayer(_dbId);
        return _dbId != 0;
    }

    public void doChoosePlayer(int chooseRoleID) => LoginServModule.Send(NetEvents.CD_ChoosePlayer, chooseRoleID);

    private static void Refused(int code)
    {
        if (code is 0 or -1) DispatchMethod.dispatchEvent(SocketClient.SOCKET_RECONNECT);
        switch (code)
        {
            case 0:
                DisplayLanguage.Tip("用户不存在。", "Account not found.");
                break;
            case -1:
                MyDebug.LogWarning("用户已经在线,请稍候！重连");
                break;
            case -2:
                DisplayLanguage.Tip("当前服务器在线人数过多，无法登录，请稍后再试。", "This server is full. Try again later.");
                break;
            case -3:
                DisplayLanguage.Tip("您已被禁止进入游戏。", "This account may not enter the game.");
                break;
            case TooManyTries:
                getInstance.CreateTipsText(TooManyTriesText);
                break;
        }
    }
}
