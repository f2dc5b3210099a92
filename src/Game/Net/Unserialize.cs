namespace Lantern.Game.Net;

/// <summary>One level of a decoded server table.</summary>
public sealed class Unserialize
{
    /// <summary>Its plain values; none when it holds only tables.</summary>
    public Dictionary<string, string>? Info;

    /// <summary>Its nested tables; none when it has none.</summary>
    public List<Unserialize>? NextInfoList;
}
