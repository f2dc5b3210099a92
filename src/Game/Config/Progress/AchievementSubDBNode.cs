namespace Lantern.Game.Config;

/// <summary>A stage of an achievement.</summary>
public class AchievementSubDBNode
{
    public int id { get; set; }
    public int typeID { get; set; }

    /// <summary>The progress needed, or "key,amount".</summary>
    public string param { get; set; } = "";

    public string reward { get; set; } = "";
    public string icon { get; set; } = "";
}
