namespace Lantern.Game.BattleUi;

/// <summary>What the result's pages show.</summary>
public class BattleResultVo : Singleton<BattleResultVo>
{
    public BattleResultModule.BattleResultType curResultType { get; set; }
    public PveRewardInfo? pveRewardInfo { get; set; }

    /// <summary>As it was before the reward; the experience bar starts here.</summary>
    public int currentPlayerLevel { get; set; }
    public int currentPlayerExp { get; set; }

    /// <summary>The feature whose screen the city opens again after the battle.</summary>
    public ModuleType returnModule { get; set; }

    /// <summary>None unless it came with the result that is shown.</summary>
    public PveRewardInfo? ShownReward => curResultType == BattleResultModule.BattleResultType.PveWin ? pveRewardInfo : null;

    public override void Revert() => pveRewardInfo = null;
}

/// <summary>What the server says of one soldier after a fight.</summary>
public class NPCExpInfo
{
    public int UUID, soldierExp, soldierLevel;
}
