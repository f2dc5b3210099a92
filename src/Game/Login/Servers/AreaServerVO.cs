namespace Lantern.Game.Login;

public enum ServerState { UnAvaliable = 0, Normal = 1, Full = 3, Broken = 4 }

/// <summary>One login server, as the screens use it. It stays empty for an id that is not listed.</summary>
public class AreaServerVO
{
    public int serverId, port;
    public string name = "", gateway = "", areaname = "";

    public AreaServerVO(int serverId) => Init(serverId);

    public ServerState state => LoginServerManager.Instance.GetServerState(serverId);
    public bool isNew => LoginServerManager.Instance.IsNewServer(serverId);

    public static string PictureOf(ServerState state) => "State_00" + (int)(state == ServerState.UnAvaliable ? ServerState.Broken : state);

    public void Init(int id)
    {
        if (LoginServerManager.Instance.serverList.Find(row => row.id == id) is not { } server) return;
        (serverId, name, areaname, gateway, port) = (id, server.name, server.name, server.gateway, server.port);
    }
}
