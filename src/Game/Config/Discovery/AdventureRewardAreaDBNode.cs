namespace Lantern.Game.Config;

/// <summary>The idle reward of an area.</summary>
public class AdventureRewardAreaDBNode : BaseDBNode
{
    /// <summary>"item|amount a minute,…".</summary>
    public string BaseReward { get; set; } = "";
}
