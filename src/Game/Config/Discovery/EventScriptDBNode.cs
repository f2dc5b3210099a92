namespace Lantern.Game.Config;

/// <summary>A line of a discovery's diary.</summary>
public class EventScriptDBNode
{
    public int id { get; set; }
    public long scriptId { get; set; }
    public string scripType { get; set; } = "";
    public string scripTypeId { get; set; } = "";
    public string description { get; set; } = "";
    public string colour { get; set; } = "";

    /// <summary>The next line; "-1" after the last.</summary>
    public string nextId { get; set; } = "";

    public string tips { get; set; } = "";
}
