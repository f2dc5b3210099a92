using System.Globalization;

namespace Lantern.Game.Login;

/// <summary>The values of an answer of the login server. What is missing or no number reads as the default given.</summary>
public readonly struct LoginReply(object? payload)
{
    private readonly List<object> _values = payload as List<object> ?? [];

    public int Count => _values.Count;

    public static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture)!.TrimEnd('\0');
    public static int IntOf(object? value, int none = 0) =>
        int.TryParse(TextOf(value), CultureInfo.InvariantCulture, out var number) ? number : none;

    public string Text(int index) => TextOf(_values.ElementAtOrDefault(index));
    public int Int(int index, int none = 0) => IntOf(_values.ElementAtOrDefault(index), none);

    /// <summary>Whether the role list, which is always value 1, holds anything.</summary>
    public bool HasRoles => _values.ElementAtOrDefault(1) is List<object> { Count: > 0 };

    /// <summary>The first role of the role list, by key.</summary>
    public Dictionary<string, string>? FirstRole()
    {
        if (_values.ElementAtOrDefault(1) is not List<object> list) return null;
        var role = DispatchMethod.buildMap(list).FirstOrDefault(entry => TextOf(entry.Key) == "1").Value as Dictionary<string, object>;
        return role?.DistinctBy(entry => TextOf(entry.Key)).ToDictionary(entry => TextOf(entry.Key), entry => TextOf(entry.Value));
    }
}
