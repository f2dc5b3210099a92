namespace Lantern.Game.Config;

/// <summary>A map for discoveries.</summary>
public class MapDBNode
{
    public int id { get; set; }
    public int levelId { get; set; }

    /// <summary>The text id of the map's name.</summary>
    public int name { get; set; }

    public string description { get; set; } = "";
    public string unlockDescription { get; set; } = "";
    public string icon { get; set; } = "";
    public int difficulty { get; set; }
    public int level { get; set; }
    public int time { get; set; }
    public string listId { get; set; } = "";
    public string weather { get; set; } = "";

    /// <summary>How many units go along.</summary>
    public int slot { get; set; }
}
