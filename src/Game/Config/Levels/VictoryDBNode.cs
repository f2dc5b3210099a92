namespace Lantern.Game.Config;

/// <summary>A feat that a battle can award.</summary>
public class VictoryDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";

    /// <summary>Its score.</summary>
    public int integral { get; set; }

    public string tips { get; set; } = "";
}
