namespace Lantern.Game.Config;

/// <summary>A level of the trial.</summary>
public class TrialLevelDBNode : LevelDBNode
{
    /// <summary>The level that must have been passed.</summary>
    public int openCondition { get; set; }

    /// <summary>"item|count|score,…".</summary>
    public string scoreReward { get; set; } = "";

    /// <summary>"skill|difficulty|score|camp,…".</summary>
    public string buffPool { get; set; } = "";

    /// <summary>How the pool's skills change the foes: "skill|1 life, 2 attack, 3 defence, 4 a skill of the leader|percent,…".</summary>
    public string handicaps { get; set; } = "";

    /// <summary>Sweep rewards: "least score|most score|item_count,item_count;…".</summary>
    public string purgeReward { get; set; } = "";

    public string levelIcon { get; set; } = "";
}
