namespace Lantern.Game.Config;

/// <summary>What reaching a chapter adds to the idle reward.</summary>
public class AdventureRewardChapterDBNode : BaseDBNode
{
    public string NewReward { get; set; } = "";
}
