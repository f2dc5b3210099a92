namespace Lantern.Game.Config;

/// <summary>A rank of honour.</summary>
public class AchievementHonorDBNode
{
    public int id { get; set; }
    public int nameID { get; set; }

    /// <summary>The honour needed.</summary>
    public int param { get; set; }

    public string reward { get; set; } = "";
}
