namespace Lantern.Game.Config;

/// <summary>A guild post that can be bought.</summary>
public class GuildPositionCostDBNode
{
    public int id { get; set; }
    public int position { get; set; }
    public int reward { get; set; }

    /// <summary>How many of the reward item the post brings each day.</summary>
    public int thanks { get; set; }
    public string price { get; set; } = "";
    public int cost { get; set; }
    public string description { get; set; } = "";
    public string english { get; set; } = "";
}
