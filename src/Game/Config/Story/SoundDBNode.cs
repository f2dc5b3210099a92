namespace Lantern.Game.Config;

/// <summary>A voice of the story.</summary>
public class SoundDBNode
{
    public int id { get; set; }
    public string path { get; set; } = "";
    public string fileName { get; set; } = "";
}
