namespace Lantern.Game.Config;

/// <summary>The comment topic of a level's videos.</summary>
public class EvaluateDBNote
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int downloadCost { get; set; }
    public string uploadReward { get; set; } = "";
}
