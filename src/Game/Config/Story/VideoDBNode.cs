namespace Lantern.Game.Config;

/// <summary>A video that belongs to an object.</summary>
public class VideoDBNode
{
    public int id { get; set; }
    public int ObjectID { get; set; }
    public string VideoName { get; set; } = "";
}
