namespace Lantern.Game.Config;

/// <summary>A level: foes, conditions, limits, rewards, music and pictures.</summary>
public class LevelDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public string description { get; set; } = "";
    public int chapterId { get; set; }

    /// <summary>A <see cref="LevelType"/>.</summary>
    public int levelType { get; set; }

    /// <summary>For a captain's level: the level it belongs to.</summary>
    public int masterLevel { get; set; }

    public string nameColorValue { get; set; } = "";

    /// <summary>The number shown over the foe on the map.</summary>
    public int QuestLevel { get; set; }

    /// <summary>The foe on the map that leads into this level.</summary>
    public int triggerMonsterId { get; set; }

    public float triggerMonsterModelSize { get; set; }
    public int level { get; set; }

    /// <summary>1 where the foes' level is never below the player's.</summary>
    public int keepsUp { get; set; }

    public int eliteAnimationEffect { get; set; }

    /// <summary>"foe|level,foe|level" in station order.</summary>
    public string MonstersId { get; set; } = "";

    /// <summary>Above 0: the preset line-up that the player fights with.</summary>
    public int squadId { get; set; }

    /// <summary>"kind|parameter,kind|parameter".</summary>
    public string star { get; set; } = "";

    public int limitTime { get; set; }
    public float timeScale { get; set; }
    public float MaxSize { get; set; }
    public string prefab { get; set; } = "";

    /// <summary>What stands on the stage besides the foes, separated by blanks: "rain" is the template rainLevel@01.</summary>
    public string props { get; set; } = "";

    /// <summary>The road on which the foes appear; empty when the server makes the foes.</summary>
    public string walkIn { get; set; } = "";

    public string BgPath { get; set; } = "";

    /// <summary>The ending of the stage's pictures at the level's time of day: "-dusk", "-night", or none.</summary>
    public string hour { get; set; } = "";
    public int exp { get; set; }
    public int soliderExp { get; set; }

    /// <summary>What the first win brings in place of <see cref="exp"/> and <see cref="coin"/>.</summary>
    public int firstExp { get; set; }
    public int firstCoin { get; set; }

    /// <summary>"least,most".</summary>
    public string coin { get; set; } = "";

    public int cost { get; set; }
    public int passLimit { get; set; }
    public string failedTips { get; set; } = "";
    public int Bulletscreen { get; set; }
    public int evaluate { get; set; }
    public int beginnerMode { get; set; }

    /// <summary>The drum commands that the level allows.</summary>
    public string comboIcon { get; set; } = "";

    public string newLevelBGM { get; set; } = "";
    public string voiceStart { get; set; } = "";
    public string engvoiceStart { get; set; } = "";
    public string voiceEnd { get; set; } = "";
    public string clearVideo { get; set; } = "";
    public int textureIndex { get; set; }
    public int AreaID { get; set; }
    public int time { get; set; }
    public int levelItemDrop { get; set; }
    public int sweepExtra { get; set; }
    public int Command { get; set; }
    public int downloadCost { get; set; }
    public int uploadReward { get; set; }
    public string endDescription { get; set; } = "";
    public string levelBossDrop { get; set; } = "";
    public string limitTeamDes { get; set; } = "";

    /// <summary>The id of the text that says what this level's riddle star asks for; 0 for the usual text.</summary>
    public int puzzleID { get; set; }

    public string bgmStart { get; set; } = "";
    public string bgmEnd { get; set; } = "";

    private const int Positions = 6;

    /// <summary>The kinds of level.</summary>
    public enum LevelType
    {
        normal = 1,
        caption = 2,
        elite = 3,
        boss = 4,
        summon = 5,
    }

    /// <summary>Victory conditions: kind to value.</summary>
    public readonly Dictionary<int, int> modeList = [];

    /// <summary>Shown rewards: position to item id to count.</summary>
    public readonly Dictionary<int, Dictionary<string, string>> _itemDrop = [];

    public readonly Dictionary<int, Dictionary<int, int>> _monstersId = [];
    public readonly limitTeam m_limitTeam = new();

    public string mode
    {
        set
        {
            foreach (var condition in ColumnText.Groups(value, ";", ","))
            {
                if (condition.Count >= 2) modeList[condition[0]] = condition[1];
                else MyDebug.Log("胜利条件配置有问题");
            }
        }
    }

    public string limitTeam { set => m_limitTeam.Read(value); }

    public string itemDrop
    {
        set
        {
            foreach (var (position, reward) in CommonTool.getSplitByKeyValueList(value, "|", ",").Index())
                _itemDrop[position] = new() { [reward.key] = reward.value };
        }
    }

    /// <summary>The player's level from which the first win brings <see cref="lateDrop"/> instead; 0 for never.</summary>
    public int lateFrom { get; set; }

    /// <summary>Item ids and counts.</summary>
    public string lateDrop { get; set; } = "";

    /// <summary>Item ids and counts that are shown once the level has been won.</summary>
    public string repeatDrop { get; set; } = "";

    /// <summary>The line-up: position to foe id to level.</summary>
    public Dictionary<int, Dictionary<int, int>> monstersId
    {
        get
        {
            if (_monstersId.Count > 0) return _monstersId;
            foreach (var (position, foe) in ColumnText.Groups(MonstersId, ",", "|").Index())
                _monstersId[position] = foe.Count >= 2 ? new() { [foe[0]] = foe[1] } : new() { [0] = 0 };
            return _monstersId;
        }
    }

    public bool IsOpenDanMu => Bulletscreen == 1;
    public bool IsbeginnerMode => beginnerMode == 1;

    /// <summary>Kind and parameter of each star; only for rows whose parameters are whole numbers.</summary>
    public List<Vector2> starTargets => [.. CommonTool.getSplitByKeyValueList(star, "|", ",")
        .Select(target => new Vector2(ColumnText.Int(target.key), CommonTool.getFloatByString(target.value)))];

    /// <summary>The foe of each of the six positions; 0 for an empty one.</summary>
    public List<int> GetMonsterIds() =>
        [.. Enumerable.Range(0, Positions).Select(position => monstersId.TryGetValue(position, out var foe) ? foe.Keys.First() : 0)];

    public void GetLvByMonsterId(int monsterId, out int lv) =>
        lv = monstersId.Values.FirstOrDefault(foe => foe.ContainsKey(monsterId))?[monsterId] ?? 0;

    public List<string> ResolveCoin() => ColumnText.Texts(coin, ",");

    /// <summary>Star kind to the parameter as it is shown; kind 3 is a ratio and shows as whole percent.</summary>
    public Dictionary<int, string> ResolveStar() => CommonTool.getSplitByKeyValueList(star, "|", ",").ToDictionary(
        condition => ColumnText.Int(condition.key),
        condition => condition.key == "3" ? $"{(int)(CommonTool.getFloatByString(condition.value) * 100f)}" : condition.value);
}
