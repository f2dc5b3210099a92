using System.Collections;

namespace Lantern.Game.World;

/// <summary>Short questions about the player's own role, and requests in its name.</summary>
public static class RoleChecks
{
    /// <summary>Sends a request with <paramref name="obj"/>, which is a text, a number or a list of arguments.</summary>
    /// <param name="print">The label under which the debug log shows the request.</param>
    public static void SendMessage(string message, string? print = "", object? obj = null)
    {
        var arguments = RoleManager.Arguments(obj);
        MyDebug.Print(arguments, print);
        RoleManager.Request(message, arguments);
    }

    /// <summary>Raises an event without arguments; as a request it still carries the player's id.</summary>
    public static void dispathNullParamEvent(string commandName, bool remote = false) =>
        DispatchMethod.dispatchEvent(commandName, remote ? new MyEventParam([RoleManager.Instance.getEntityID()]) : null, remote);

    public static bool IsMyId(int id) => id == RoleManager.Instance.GetMyId32();
    public static bool IsMyId(object? obj) => obj != null && IsMyId(int.TryParse($"{obj}", out var id) ? id : 0);

    public static bool IsDiamond(int count) => RoleManager.Instance.GetAttrValue("PLAYER_MONEY") >= count;
    public static bool IsGold(int count) => RoleManager.Instance.GetAttrValue("PLAYER_GOLD") >= count;
    public static bool IsArenaCoin(int count) => RoleManager.Instance.GetAttrValue("PLAYER_ARENA_COIN") >= count;
    public static bool IsContribution(int count) => RoleManager.Instance.GetAttrValue("PLAYER_GUILDCONTRIBUTION") >= count;

    public static bool IsTargetNotNull(params object?[] target) => Array.TrueForAll(target, item => item != null);

    /// <summary>Whether a payload is a list of at least that many values.</summary>
    public static bool IsObjectLength(object? obj, int length) => obj is IList values && values.Count >= length;
}
