namespace Lantern.Game.Config;

/// <summary>A tier of the feat score with its title and box.</summary>
public class VictoryRewardDBNode
{
    public int id { get; set; }

    /// <summary>The highest score of the tier.</summary>
    public int Score { get; set; }

    public int Reward { get; set; }
    public string Title { get; set; } = "";
    public int titleID { get; set; }
    public string StartBox { get; set; } = "";
    public string EndBox { get; set; } = "";
}
