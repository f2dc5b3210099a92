using System.Collections;

namespace Lantern.Game.Core;

/// <summary>A request on its way out: its name and its arguments, the player's id first where it has one.</summary>
public sealed record SentRequest(string Name, IReadOnlyList<object> Values);

public static partial class DispatchMethod
{
    /// <summary>The game's version, which travels with every request.</summary>
    public static string Version { get; set; } = "";

    /// <summary>Takes requests to the server: the connection, once there is one.</summary>
    public static Action<BaseMsg>? Carrier { get; set; }

    /// <summary>Called for every request, whether or not there is a connection to carry it.</summary>
    public static Calls<SentRequest> Requested { get; } = new();

    /// <summary>Sends a <see cref="MyEventParam"/> to the server. Its body gains the client's time and version in front.</summary>
    public static void dispatchRemoteEvent(string eventName, object? paramList)
    {
        var request = paramList as MyEventParam ?? throw new ArgumentException($"The request {eventName} needs a MyEventParam.");
        var body = request.getBody();
        var arguments = body.ToArray();
        body.InsertRange(0, [Now.Wall.Ticks.ToString(), Version]);

        var id = EventUtil.GetInstance().GetEventId(eventName);
        if (id != 0) Log.Write(Log.Plain, $"发送网络消息：{eventName} id={id}");
        else Log.Write(Log.Error, $"发送网络消息:{eventName}没有配置事件id");

        var unknown = body.FindIndex(value => CRPCMsg.TypeOf(value) == null);
        if (unknown >= 0)
        {
            MyDebug.LogWarning("do not add type " + (body[unknown]?.GetType().Name ?? "null"));
            return;
        }

        var valueType = int.Parse(request.getValueTypeString());
        var values = body.ConvertAll(value => value is IDictionary map && valueType == CRPCMsg.TypedMaps ? buildMapArray(map) : value);
        var message = CRPCMsg.Encode(id, values, valueType);
        Requested.Tell(new SentRequest(eventName, arguments));
        Carrier?.Invoke(message);
    }

    /// <summary>Turns a request's map into typed-map entries, and empties it.</summary>
    public static List<object> buildMapArray(IDictionary map)
    {
        var entries = CRPCMsg.Entries(map);
        Empty(map);
        return entries;
    }

    /// <summary>Turns a received typed map into a map of texts and further such maps. Text keys keep their final U+0000.</summary>
    public static Dictionary<string, object> buildMap(List<object> paramArray)
    {
        var map = new Dictionary<string, object>();
        foreach (var entry in paramArray)
        {
            if (entry is not List<object> { Count: 4 } parts) continue;
            map[$"{parts[1]}".Trim()] = parts[3] is List<object> inner ? buildMap(inner) : $"{parts[3]}";
        }
        return map;
    }

    private static void Empty(IDictionary map)
    {
        foreach (var inner in map.Values.OfType<IDictionary>()) Empty(inner);
        map.Clear();
    }
}
