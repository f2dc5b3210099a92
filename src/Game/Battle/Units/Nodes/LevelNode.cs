namespace Lantern.Game.Battle.Units;

public enum NodeType { GEAR, FOE, LEVEL_EVENT, WEATHER, PLOTER }

public enum MonsterTypeEnum { None = -1, Monster, EliteMonster, Boss, StoryMonster, RhythmControl, LowBlood }

public enum MonsterBloodType { None, NormalBlood, EliteBlood, BossBlood }

public enum WeatherState { Positive, Negative }

/// <summary>What a weather object does to those it touches: nothing, burn or freeze.</summary>
public enum WeatherCollider { None, RanShao, BingDong }

/// <summary>A child of a level template: which unit is made there, in which wave, and how the level wants it to behave.</summary>
public class LevelNode : Component
{
    public NodeType nodeType;

    /// <summary>The unit's foe row and attribute row.</summary>
    public int ID, AttributeID;

    /// <summary>The unit's wave; below 0 for weather.</summary>
    public int TeamID;

    /// <summary>The template of the unit.</summary>
    public string prefabName = "";

    public MonsterTypeEnum monsterType = MonsterTypeEnum.Monster;
    public MonsterBloodType monsterBloodType = MonsterBloodType.NormalBlood;
    public CameraMoveAndScaleType ScreenLockType = CameraMoveAndScaleType.Before;

    public CampArgument campArgument = new();

    /// <summary>When the unit may wake, and when that rule is over.</summary>
    public DependArgument dependArgument = new(), dependArgumentEnd = new();

    public DependLevelTask dependLevelTask = new();
    public RunAwayArgument runAwayArgument = new();
    public FuryArgument furyArgument = new();
    public DefendByLowHP defendByLowHP = new();
    public EndGameByLowHp endGameByLowHP = new();
    public DropParams dropParams = new();

    /// <summary>When set, the unit attacks only the unit made from that node.</summary>
    public LevelNode? onlyTarget;

    public bool canAttackAll;

    /// <summary>The unit row under which the foe joins the player.</summary>
    public int monsterID = -1;

    /// <summary>The tutorial step that a hit on the unit starts, and what must hold for it; -1 is none, or any.</summary>
    public int guideID = -1, guideEnemyHP = -1, buffID = -1, wantFirstRoleID = -1;

    public RoleState guideMyContion = RoleState.Fanji, guideEnemyContion = RoleState.Attack;

    public WeatherState m_weatherStatic;
    public WeatherCollider m_weatherCollider;
    public int PowerPoint;

    /// <summary>The three waves of a camp: nodes that carry a level node each.</summary>
    public List<Node> wave1 = [], wave2 = [], wave3 = [];

    /// <summary>The bubble rows of the unit's riddles, in order.</summary>
    public List<int> mystery = [];

    /// <summary>Sets of values, parted by "_", one of which fills a riddle's placeholders.</summary>
    public List<string> mysteryParams = [];

    public int mysteryRandomIndex;

    /// <summary>The node's place among those that the stage has made units of.</summary>
    public int queue;

    public string UUID = "";
}
