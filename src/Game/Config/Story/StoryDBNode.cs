namespace Lantern.Game.Config;

/// <summary>A step of a level's story.</summary>
public class StoryDBNode
{
    public int id { get; set; }
    public int LevelId { get; set; }

    /// <summary>A <see cref="StoryType"/> and its arguments.</summary>
    public string TriggerPoint { get; set; } = "";

    public string TriggerParameter { get; set; } = "";
    public int TriggerNum { get; set; }

    /// <summary>What the step does.</summary>
    public int TriggerType { get; set; }

    public int TargetId { get; set; }
    public int TeamType { get; set; }
    public int OurAnimation { get; set; }
    public int EnemyAnimation { get; set; }
    public int SkillId { get; set; }
    public int startTreeTime { get; set; }
    public int isEnd { get; set; }
    public string movePos { get; set; } = "";
    public string DialogueBubble { get; set; } = "";
    public string EngDialogueBubble { get; set; } = "";
    public int GuidId { get; set; }
    public int DialogueId { get; set; }

    /// <summary>Milliseconds until the step ends; below 0 at once, 0 with its own action.</summary>
    public int WaitTime { get; set; }

    public int isPause { get; set; }
    public string CreateId { get; set; } = "";
    public string Bgm { get; set; } = "";
    public string PauseState { get; set; } = "";
    public string ShieldWeather { get; set; } = "";

    public int[]? m_shieldWeather => ShieldWeather == "" ? null : [.. ColumnText.Ints(ShieldWeather, ",")];

    public List<int>? GetTriggerPointList() => TriggerPoint == "" ? null : ColumnText.Ints(TriggerPoint, ",");

    public List<int>? GetTriggerParameterList() => TriggerParameter == "" ? null : ColumnText.Ints(TriggerParameter, ",");

    /// <summary>Places to move to; a W of 0 marks an offset from the player's unit.</summary>
    public List<Vector4> GetMovePos() =>
        movePos == "0" ? [] : ColumnText.Groups(movePos, ";", ",").ConvertAll(place => new Vector4(place[0], place[1], place[2], place[3]));
}

/// <summary>What starts a step of a level's story.</summary>
public enum StoryType
{
    LevelStart = 1,
    LevelEnd = 2,
    RizizPosition = 3,
    MonsterDied = 4,
    RoleAnimationEnd = 5,
    MonsterAnimationStart = 6,
    Lianji = 7,
    WeatherOnClick = 8,
    MyRoleDoAction = 9,
    RoleHP = 10,
    DefaultValue = 11,
    GuideEnd = 12,
}
