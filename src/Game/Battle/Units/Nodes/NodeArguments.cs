namespace Lantern.Game.Battle.Units;

/// <summary>A rule that waits for another wave. A value of 0 asks nothing.</summary>
public class DependArgument
{
    public int dependWave;

    /// <summary>Seconds for which that wave has been awake, and wholly dead.</summary>
    public int createTime, deathTime;

    /// <summary>The share of life that the members of that wave may have left at most.</summary>
    public float monsterBloodPersent;
}

/// <summary>The level task that must have begun before the unit wakes.</summary>
public class DependLevelTask
{
    public int dependLevelTaskId;
}

/// <summary>Below which share of its life a foe flees, and how fast.</summary>
public class RunAwayArgument
{
    public float runAwayHpPercent;
    public int runAwaySpeed;

    /// <summary>A foe that gets away still counts as killed.</summary>
    public bool isAddKillMonsterNumber;
}

/// <summary>Below this share of its life a foe no longer waits between its blows.</summary>
public class FuryArgument
{
    public float furyHpPercent;
}

/// <summary>The unit attacks only at or below this share of its life.</summary>
public class DefendByLowHP
{
    public float hpPercent = -1;
}

/// <summary>With the type <c>LowBlood</c> the level is won when the unit is down to this share of its life.</summary>
public class EndGameByLowHp
{
    public float hpPercent = 0.4f;

    /// <summary>No blow leaves the unit less than this share: its own tree takes the rest.</summary>
    public float blowsLeave;

    public MonsterTypeEnum monsterType = MonsterTypeEnum.Monster;
}

/// <summary>What one coin and one orb of energy carry.</summary>
public class DropParams
{
    public int dropGoldPercent = 100, dropEnergyPercent = 100;
}

/// <summary>What a camp sends out, and when.</summary>
public class CampArgument
{
    /// <summary>The monsters of one batch: nodes that carry a level node each.</summary>
    public List<Node> CampLevelNodes = [];

    /// <summary>The number of batches.</summary>
    public int CampCreatWave;

    public float CampIntervalTime = 2;

    /// <summary>The camp falls by itself after its last batch, which counts as no kill.</summary>
    public bool isDelete;

    /// <summary>When above 0, no batch comes while that many of its monsters live.</summary>
    public int PeakCount = -1;

    public DependArgument CampDependArgument = new(), CampDependArgumentEnd = new();

    /// <summary>When above 0, monsters appear that far right of their node; or that far left of the screen's right edge.</summary>
    public float bornPosX = -1, bornOffestPosX = -1;
}

/// <summary>A numbered motion that weather plays when its life enters a band of percents.</summary>
public class ActionLowHPHighHp
{
    public float Action, LowHP, HighHp;
}

/// <summary>A named motion that weather plays when its life enters a band of percents.</summary>
public class ActionLowHPHighHpByName
{
    public string Action = "";
    public float LowHP, HighHp;
}

/// <summary>How a tree shows one effect of a weather object.</summary>
public class TreeParam
{
    public bool enable;
    public Vector3 offset;
    public float size = 1, speed = 1;
}
