namespace Lantern.Game.Config;

/// <summary>A place where items can be had.</summary>
public class GetWayDBNode
{
    public int id { get; set; }
    public string sourceName { get; set; } = "";
    public int sourceNameID { get; set; }
    public string sourceDescription { get; set; } = "";
    public int sourceDescriptionID { get; set; }

    /// <summary>The view to open; 14 opens the level <see cref="levelId"/>.</summary>
    public int jump { get; set; }

    public int levelId { get; set; }
    public int icon { get; set; }
}
