namespace Lantern.Game.Config;

/// <summary>A tier of the arena.</summary>
public class PvPRankDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int nameID { get; set; }

    /// <summary>The score at which the tier starts.</summary>
    public int point { get; set; }

    /// <summary>"robot|name|English name,…".</summary>
    public string robotlist { get; set; } = "";
}
