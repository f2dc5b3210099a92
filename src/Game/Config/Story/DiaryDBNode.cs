namespace Lantern.Game.Config;

/// <summary>A page of the picture book.</summary>
public class DiaryDBNode
{
    public int id { get; set; }

    // The level before which, and the level after which, the page shows.
    public int startID { get; set; }
    public int endID { get; set; }

    public int plotID { get; set; }
    public string text { get; set; } = "";
    public string engtext { get; set; } = "";
}
