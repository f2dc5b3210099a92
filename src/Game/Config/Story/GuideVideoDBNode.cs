namespace Lantern.Game.Config;

/// <summary>An official video.</summary>
public class GuideVideoDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";

    /// <summary>The number by which steps and screens choose the video.</summary>
    public int info { get; set; }

    public int conceal { get; set; }
}
