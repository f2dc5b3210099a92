namespace Lantern.Game.Config;

/// <summary>A feat that a battle can award.</summary>
public class VictoryDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";

    /// <summary>Its score.</summary>
    public int integral { get; set; }

    public string tips { get; set; } = "";

    // The text ids of name and explanation, for the player's language.
    public int nameID { get; set; }
    public int tipsID { get; set; }

    /// <summary>For a feat of the line-up: the portraits of the units that count, separated by commas.</summary>
    public string icons { get; set; } = "";

    /// <summary>Name and score, as the player reads them.</summary>
    public string Line => $"{this.GetText(nameID)}  +{integral}";
}
