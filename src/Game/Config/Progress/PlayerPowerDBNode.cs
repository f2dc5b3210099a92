namespace Lantern.Game.Config;

/// <summary>A player level: stamina cap, experience and what reaching it brings.</summary>
public class PlayerPowerDBNode
{
    public int id { get; set; }
    public int power { get; set; }
    public int exp { get; set; }
    public string reward { get; set; } = "";
    public string desc { get; set; } = "";
    public string systemOpen { get; set; } = "";

    /// <summary>Item id to count.</summary>
    public Dictionary<int, int> resolveReward()
    {
        Dictionary<int, int> rewards = [];
        foreach (var pair in ColumnText.Groups(reward, ",", "|")) rewards[pair[0]] = pair[1];
        return rewards;
    }

    public string[] resolveDesc() => [.. ColumnText.Texts(desc, "|")];
}
