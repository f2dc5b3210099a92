namespace Lantern.Game.BattleUi;

/// <summary>What the result's pages show.</summary>
[Lasts(One.Login)]
public class BattleResultVo : Singleton<BattleResultVo>
{
    public BattleResultModule.BattleResultType curResultType { get; set; }
    public PveRewardInfo? pveRewardInfo { get; set; }

    /// <summary>The player's level before the reward, where the experience bar starts.</summary>
    public int currentPlayerLevel { get; set; }
    public int currentPlayerExp { get; set; }

    /// <summary>The level had never been won before.</summary>
    public bool isFirstWin { get; set; }

    /// <summary>The reward, if it came with the result that is shown; otherwise null.</summary>
    public PveRewardInfo? ShownReward => curResultType == BattleResultModule.BattleResultType.PveWin ? pveRewardInfo : null;

    /// <summary>What a kind of star asks for, with "{0}" for its value.</summary>
    public string GetTargetDes(int type) => type switch
    {
        1 => DisplayLanguage.Pick("成功通关", "Win the fight"),
        2 => DisplayLanguage.Pick("全员生命不低于{0}%", "All keep {0}% life"),
        3 => DisplayLanguage.Pick("在一定时间内通关", "Win in time"),
        4 => DisplayLanguage.Pick("使用{0}次大招", "Ultimates used: {0}"),
        5 => DisplayLanguage.Pick("连击次数达到{0}", "Reach a combo of {0}"),
        6 => DisplayLanguage.Pick("perfect次数达到{0}", "{0} perfect commands"),
        _ => "",
    };
}

/// <summary>What the server says of one soldier after a fight.</summary>
public class NPCExpInfo
{
    public int UUID, soldierExp, soldierLevel;

    /// <summary>Where the soldier stood before the fight, and where it stands now.</summary>
    public ExpAreaNode lastNode, curNode;

    /// <summary>Stores the soldier's new experience in the army's record.</summary>
    public void SetData()
    {
        if (BattleQueueVo.Instance.GetBattleQueueBaseVO(UUID) is not BattleQueueNPCVO soldier) return;
        lastNode = NodeOf(soldier);
        soldier.SetExp(soldierExp, soldierLevel);
        curNode = NodeOf(soldier);
    }

    private static ExpAreaNode NodeOf(BattleQueueNPCVO soldier) => new(soldier.level, soldier.xp, soldier.GetExpPercent());
}
