namespace Lantern.Game.Config;

/// <summary>An achievement.</summary>
public class AchievementMainDBNode
{
    public int id { get; set; }

    /// <summary>The achievement that comes first; 0 is none.</summary>
    public int pre { get; set; }

    public int order { get; set; }

    // Text ids.
    public int name { get; set; }
    public int desc { get; set; }

    /// <summary>Its stages, in order.</summary>
    public string targetID { get; set; } = "";

    public string icon { get; set; } = "";
}
