namespace Lantern.Robots;

/// <summary>A scripted client without a screen: it makes an account and a role, and enters the world as the game does.</summary>
public sealed class ServerRobot(EventTable events) : IDisposable
{
    /// <summary>The same player on another device.</summary>
    public ServerRobot(EventTable events, ServerRobot same) : this(events) =>
        (Account, Password, roleID) = (same.Account, same.Password, same.roleID);

    private const int Races = 4;
    private const int World = 100;

    private int _port, _talk;

    public RobotLine Line { get; private set; } = null!;
    public string Account { get; private set; } = "";
    public string Password { get; private set; } = "";

    /// <summary>The account's id.</summary>
    public int LoginUUID { get; private set; }

    /// <summary>0 until the role is made.</summary>
    public int roleID { get; private set; }

    /// <summary>Goes all the way into the world, with a new account the first time. Returns all that it heard there.</summary>
    public async Task<List<Heard>> StartPressue(int port, bool afterBreak = false)
    {
        await Login(port);
        if (roleID == 0) await CreateRole();
        await SendEntry(await ChooseRole(), afterBreak);
        var heard = await Line.Until(Heard.Properties);
        await Send("CS_PlayerLoaded", -1);
        return [.. heard, .. await Line.Until("SC_EntityLoadFinish")];
    }

    public async Task Login(int port)
    {
        await Connect(_port = port);
        if (Account == "")
        {
            var made = await Line.Ask("CD_QuickUser", "DC_QuickUserResult");
            (Account, Password) = (made.Text(1), made.Text(2));
        }
        LoginUUID = (await Line.Ask("CD_Login", "DC_LoginResult", Account, Password)).Int(0);
    }

    public async Task CreateRole()
    {
        string name;
        do name = Guid.NewGuid().ToString();
        while ((await Line.Ask("CD_CheckPlayer", "DC_CheckPlayerResult", name)).Int(0) != 1);
        var race = 1 + LoginUUID % Races;
        var made = await Line.Ask("CD_CreatePlayer", "DC_CreatePlayerResult", name, 1, LoginUUID, race, race + 10000, 1, World);
        if (made.Values[1] is not List<object> { Count: 1 } roles) throw new IOException("The server refused the role.");
        var fields = ((List<object>)((List<object>)roles[0])[3]).Cast<List<object>>();
        roleID = Convert.ToInt32(fields.First(field => field[1] is "roleID\0")[3]);
    }

    /// <summary>Returns the verify code for the second connection.</summary>
    public async Task<int> ChooseRole() => (await Line.Ask("CD_ChoosePlayer", Heard.Address, roleID)).Frame.context;

    /// <summary>Continues on a new connection where the last one broke off. Returns the server's first frame.</summary>
    public async Task<Heard?> GoOn()
    {
        var heard = Line.FramesHeard;
        await Login(_port);
        var code = await ChooseRole();
        await SendEntry(code, afterBreak: true, new CTalkMsg(_talk, heard));
        return await Line.Next();
    }

    /// <summary>Opens the second connection and asks to enter.</summary>
    public async Task SendEntry(int verifyCode, bool afterBreak = false, CTalkMsg? goesOn = null)
    {
        await Connect(_port);
        if (goesOn != null) await Line.Send(goesOn.Written);
        else _talk = verifyCode;
        var entry =
            new CLoadEntityMsg { _entityDbI = roleID, _wldId = World, _verifyCode = verifyCode, newGame = (short)(afterBreak ? 0 : 1) };
        entry.generateMsg();
        await Line.Send(entry.Written);
    }

    /// <summary>Sends a request in the world, where the player's id leads.</summary>
    public Task Send(string request, params object[] arguments) => Line.Send(request, [(long)roleID, .. arguments]);

    public Task<Heard> Ask(string request, string reply, params object[] arguments) =>
        Line.Ask(request, reply, [(long)roleID, .. arguments]);

    public void Dispose() => Line?.Dispose();

    private async Task Connect(int port)
    {
        Line?.Dispose();
        Line = await RobotLine.Connect(events, port);
    }
}
