namespace Lantern.Game.Features.Guild;

/// <summary>One record of a guild reply. A key that is missing reads as "" or 0.</summary>
public class GuildRecord
{
    private Dictionary<object, object> _fields = [];

    /// <summary>The records of a list.</summary>
    public static List<T> ListOf<T>(object payload) where T : GuildRecord, new() =>
        [.. TableOf(payload).Values.OfType<Dictionary<object, object>>().Select(fields => new T { _fields = fields })];

    public static T Of<T>(object payload) where T : GuildRecord, new() => new() { _fields = TableOf(payload) };

    /// <summary>The picture of a portrait's number.</summary>
    public static string Portrait(int icon) => PersonalInfo.Portraits.ElementAtOrDefault(icon) ?? "";

    /// <summary>The plain values, in their order.</summary>
    public List<string> Values => [.. _fields.Values.OfType<string>()];

    protected bool Has(string key) => _fields.ContainsKey(key);
    protected string Text(string key) => _fields.GetValueOrDefault(key) as string ?? "";
    protected string Person(string key) => Contenders.Name(Text(key));
    protected int Int(string key) => ColumnText.IntOrZero(Text(key));
    protected GuildRecord Table(string key) => new() { _fields = _fields.GetValueOrDefault(key) as Dictionary<object, object> ?? [] };

    private static Dictionary<object, object> TableOf(object payload) =>
        CSerialize.Decode($"{payload}").GetValueOrDefault(1) as Dictionary<object, object> ?? [];
}
