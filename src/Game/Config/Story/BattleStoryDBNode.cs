namespace Lantern.Game.Config;

/// <summary>A trigger that fires bubbles, voices and story variables during a battle.</summary>
public class BattleStoryDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public string levelId { get; set; } = "";

    /// <summary>The priority of the row's voices.</summary>
    public int Level { get; set; }

    /// <summary>1: our side's trigger, chosen by playerType; else a foe's, chosen by motherType.</summary>
    public int isplayer { get; set; }

    public int playerType { get; set; }
    public string playerEvent { get; set; } = "";
    public int foeDBId { get; set; }

    /// <summary>The unit's place among the level's nodes; below 0 any unit of that row is meant.</summary>
    public int motherId { get; set; }
    public string motherType { get; set; } = "";
    public string soundDBId { get; set; } = "";
    public string bubbleDBId { get; set; } = "";
    public int bubbleType { get; set; }
    public string bubbleTarget { get; set; } = "";
    public int isRepeat { get; set; }
    public int repeatType { get; set; }
    public int repeatEvent { get; set; }
    public int isBuff { get; set; }
    public int isBuffType { get; set; }
    public string buffDBId { get; set; } = "";
    public int isWeather { get; set; }
    public int weatherType { get; set; }
    public int levelVariable { get; set; }

    /// <summary>Conditions, "variable=value|…"; "-1" is none.</summary>
    public string variableTable { get; set; } = "";

    /// <summary>Changes, "variable,change|…"; a change that begins with "=" sets the value.</summary>
    public string finishVariable { get; set; } = "";

    public List<int> levelIds = [], bubbleDBIds = [], buffDBIds = [], bubbleTargets = [], soundDBIds = [];
    public List<int> playerEvents = [], motherTypeList = [];
    public readonly Dictionary<int, int> variableTables = [];
    public readonly Dictionary<int, string> finishVariables = [];
    public string uuid = "";
    public int motherType1;
    public float hpPersent;

    // The state of the running battle.
    public int repertCount, deadCount;
    public bool isRemove;
    public readonly List<BattleStoryDBNode> RemoveList = [];

    /// <summary>One of the row's bubbles by chance; 0 when it has none.</summary>
    public int bubble => bubbleDBIds.Count == 0 ? 0 : bubbleDBIds[Chance.Int(0, bubbleDBIds.Count)];

    /// <summary>Fills the lists and maps from the columns.</summary>
    public void Resolve()
    {
        foreach (var pair in Pairs(variableTable, '='))
            variableTables[CommonFunction.ConvertInt(pair[0])] = CommonFunction.ConvertInt(pair[1]);
        foreach (var pair in Pairs(finishVariable, ','))
            finishVariables[CommonFunction.ConvertInt(pair[0])] = pair[1];

        levelIds = CommonFunction.SplitFromList(levelId, ",");
        bubbleDBIds = CommonFunction.SplitFromList(bubbleDBId, ",");
        buffDBIds = CommonFunction.SplitFromList(buffDBId, ",");
        bubbleTargets = CommonFunction.SplitFromList(bubbleTarget, ",");
        soundDBIds = CommonFunction.SplitFromList(soundDBId, ",");
        playerEvents = CommonFunction.SplitFromList(playerEvent, ",");
        uuid = UuidOf(foeDBId, motherId);
        motherTypeList = CommonFunction.SplitFromList(motherType, ",");
        motherType1 = motherTypeList[0];
        if (motherTypeList.Count == 2) hpPersent = motherTypeList[1];
    }

    /// <summary>The id of the unit at a level's node; for a place below 0, the beginning that all units of the node share.</summary>
    public static string UuidOf(int node, int place) => place < 0 ? $"{node}-" : $"{node}-{place}";

    /// <summary>Whether the unit is the one, or one of those, that the id from <see cref="UuidOf"/> stands for.</summary>
    public static bool IsMeant(string uuid, string unit) =>
        uuid.EndsWith('-') ? unit.StartsWith(uuid, StringComparison.Ordinal) : uuid == unit;

    private static IEnumerable<string[]> Pairs(string column, char inner) =>
        column.Replace(" ", "").Split('|').Select(entry => entry.Split(inner)).Where(pair => pair.Length == 2);
}

/// <summary>The trigger under which a battle story row is filed; those of our side begin at 100.</summary>
public enum BattleStoryType
{
    Without = 0,
    CanSee = 1,
    FoeSelfAttack = 2,
    FoeSelfDefense = 3,
    FoeSelfPoFang = 4,
    FoeSelfDead = 5,
    PlayerAttack = 6,
    PlayerDefense = 7,
    PlayerPoFang = 8,
    PlayerChange = 9,
    PlayerBack = 10,
    PlayerDazhao = 11,
    FinishInput = 12,
    FoeSelfHp = 13,
    DeadCount = 14,
    StonePower = 15,
    PlayerMove = 100,
    GameTime = 101,
    BattleStart = 102,
    BattleVictory = 103,
    BattleFailure = 104,
    TeamRole = 105,
    TeamRoleDeath = 106,
    Task = 107,
}
