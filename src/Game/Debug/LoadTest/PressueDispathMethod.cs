namespace Lantern.Game.Debug;

/// <summary>The event bus of one robot: it passes the server's messages to the robot, and the robot's requests to the server.</summary>
public sealed class PressueDispathMethod(PressueTestSocketClient client)
{
    /// <summary>Gets the event's name and what came with it.</summary>
    public delegate void MethodDelgate(string name, object? payload);

    private readonly HandlerTable<MethodDelgate> hash = new();

    /// <summary>The robot's own unit has arrived. Further units are ignored.</summary>
    public bool entityInit { get; set; }

    /// <summary>The last message, sent or received.</summary>
    public string LastMessage { get; private set; } = "";

    public void registerEvent(string name, MethodDelgate handler) => hash.Add(name, handler, -1);

    public void removeEvent(string name, MethodDelgate handler) => hash.Remove(name, handler);

    public bool hasFun(string name, MethodDelgate? handler = null) => hash.Has(name, handler);

    public void dispathEvent(string name, object? payload)
    {
        Note("receive", name);
        foreach (var (handler, _) in hash.Of(name)) handler(name, payload);
    }

    /// <summary>Sends a request, with the client's time and the version under test in front.</summary>
    public void Request(string name, params IEnumerable<object> values)
    {
        var id = EventUtil.GetInstance().GetEventId(name);
        if (id == 0) Log.Write(Log.Error, $"发送网络消息:{name}没有配置事件id");
        client.send(CRPCMsg.Encode(id, [Now.Wall.Ticks.ToString(), ServerPressueTextInfo.protoVersions, .. values]), true);
        Note("send", name);
    }

    // Only names, as the values of a login hold its password.
    private void Note(string way, string name) => LastMessage = $"robot={client.Node.Name} {way} event: eventName={name}";
}
