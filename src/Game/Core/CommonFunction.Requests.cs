using System.Collections;

namespace Lantern.Game.Core;

/// <summary>Helpers of the feature modules and screens. Its converters never throw: they log and give 0, false or nothing.</summary>
public static partial class CommonFunction
{
    /// <summary>Sends a request with <paramref name="obj"/>, which is a text, a number or a list of arguments.</summary>
    /// <param name="print">The label under which the debug log shows the request.</param>
    public static void SendMessage(string message, string? print = "", object? obj = null)
    {
        var arguments = RoleManager.Arguments(obj);
        MyDebug.Print(arguments, print);
        RoleManager.Request(message, arguments);
    }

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
