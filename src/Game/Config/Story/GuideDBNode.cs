namespace Lantern.Game.Config;

/// <summary>A step of the tutorial: what starts it, what it points at and what the player must do.</summary>
public class GuideDBNode
{
    public int guideLineID { get; set; }
    public int id { get; set; }
    public string triggerType { get; set; } = "";
    public string triggerInfo { get; set; } = "";
    public int isEnd { get; set; }

    /// <summary>Above 0: reaching the step saves the progress on the server.</summary>
    public int isServer { get; set; }

    public int is3DObject { get; set; }
    public int isGlobalGuideID { get; set; }
    public string pauseState { get; set; } = "";
    public string resumeState { get; set; } = "";
    public float sceneScrollValue { get; set; }
    public int needWeather { get; set; }

    /// <summary>1: nothing may lie above the step's screen.</summary>
    public int isOnlyView { get; set; }

    public int immune { get; set; }
    public float scrollViewValue { get; set; }
    public int startBeHavior { get; set; }

    /// <summary>In a battle: 0 or more pauses the units during the step.</summary>
    public int stopBeHavior { get; set; }

    public int deleteUI { get; set; }
    public int scene { get; set; }
    public int guideRange { get; set; }
    public int isCancel { get; set; }

    /// <summary>2: the target is a template that the step loads. 3: the level must be won.</summary>
    public int finishType { get; set; }

    /// <summary>The target: names or paths of nodes, tried in order; "0" is none.</summary>
    public string finishInfo { get; set; } = "";

    public int resourceType { get; set; }
    public int dialogueID { get; set; }
    public int videoID { get; set; }
    public int isOriginObj { get; set; }
    public int isLongPress { get; set; }

    /// <summary>Not 0: every tap counts as on the beat, and commands wait.</summary>
    public int isStop { get; set; }

    /// <summary>Milliseconds before the step acts; 0 is 0.2 s, below 0 at once.</summary>
    public int waitTime { get; set; }

    public int timeOut { get; set; }
    public string triggerEventType { get; set; } = "";
    public string strViewType { get; set; } = "";
    public int isBg { get; set; }

    /// <summary>A <see cref="GuideType"/>.</summary>
    public int guideType { get; set; }

    public int arrowType { get; set; }
    public string descripe { get; set; } = "";
    public string descripeEN { get; set; } = "";
    public string audioID { get; set; } = "";
    public string audioIDEN { get; set; } = "";
    public int isConfirm { get; set; }

    /// <summary>1: a mask lies over all but the target, and the beat waits.</summary>
    public int isEnforce { get; set; }

    public int stopPause { get; set; }

    /// <summary>The step is dropped once this level has been won; 0 is never.</summary>
    public int untilWon { get; set; }

    /// <summary>
    /// Until this level has been won, a step in the city waits for the player to come there; 0 calls him home after any victory.
    /// </summary>
    public int callsAfter { get; set; }

    /// <summary>If the step's screen is not open: 0 waits for it, 1 skips the step, 2 skips it after half a second.</summary>
    public int isSkip { get; set; }

    public string advancedArray { get; set; } = "";
    public string lensOffset { get; set; } = "";
    public int isPlayVideo { get; set; }
    public int isInputCommand { get; set; }
    public string showVideo { get; set; } = "";

    /// <summary>-1: a film comes first, 1: it comes last.</summary>
    public int showMode { get; set; }

    public int showTime { get; set; }
    public int NoneStartStory { get; set; }

    /// <summary>What starts a step.</summary>
    public enum TriggerType
    {
        finishTheGuide = 1,
        enterTheLevel = 2,
        playerOnTheLevel = 3,
        theFunOpen = 4,
        FinishTheLevel = 5,
        playerOnTheUI = 6,
        theGuide2TheStory = 7,
        leaveTheLevel = 8,
    }

    /// <summary>The line and step to save in place of the running ones; zero is none.</summary>
    public Vector2 serverInfo;

    public Vector2 diaLocationVector;
    public int diaLocationWidth;
    public Vector3 advancedDir;
    public List<Vector3> clonePos = [];
    public List<int> cloneDepths = [];
    public List<bool> cloneBoxColls = [];

    public TriggerType IntTriggerType => (TriggerType)ColumnText.Int(triggerType);
    public string TriggerEventType => triggerEventType.Split(',')[0];
    public string TriggerEventHoveredObject => triggerEventType.Split(',').ElementAtOrDefault(1) ?? "";

    /// <summary>The screen that the step waits for; negative when its target is sought in the whole scene.</summary>
    public int viewType
    {
        get => strViewType == "" ? field : (int)Enum.Parse<UIBaseType>(strViewType) * (field < 0 ? -1 : 1);
        set;
    }

    public string serverData
    {
        set
        {
            if (ColumnText.Ints(value, ",") is [var line, var step, ..]) serverInfo = new Vector2(line, step);
        }
    }

    public string diaLocation
    {
        set
        {
            diaLocationVector = Vector2.Zero;
            if (value == "0") return;
            var numbers = ColumnText.Ints(value, ",");
            diaLocationVector = new Vector2(numbers[0], numbers[1]);
            diaLocationWidth = numbers.ElementAtOrDefault(2);
        }
    }

    public string cloneLocation { set => clonePos = value == "0" ? [] : ColumnText.Texts(value, "|").ConvertAll(ColumnText.Point); }
    public string cloneDepth { set => cloneDepths = value == "0" ? [] : ColumnText.Ints(value, ","); }
    public string cloneBoxCollider { set => cloneBoxColls = value == "0" ? [] : ColumnText.Texts(value, ",").ConvertAll(on => on == "1"); }

    /// <summary>The moving arrow's numbers. A direction in third place goes to <see cref="advancedDir"/> and leaves −1 behind.</summary>
    public int[] m_advancedArray
    {
        get
        {
            var pieces = advancedArray.Split(',');
            if (pieces.Length >= 4 && ColumnText.Ints(pieces[2], "|") is [var x, var y, var z, ..])
            {
                advancedDir = new Vector3(x, y, z);
                pieces[2] = "-1";
            }
            return [.. ColumnText.Ints(string.Join(',', pieces), ",")];
        }
    }
}

/// <summary>The behaviour that runs a step of the tutorial.</summary>
public enum GuideType
{
    Node = 0,
    FirstGuide = 1,
    KeyInputGuide = 2,
    LevelLimit = 3,
    MaxLevelIdLimit = 4,
    LevelVictoryLimit = 5,
    StoryDescription = 6,
    RandomKeyInputGuide = 7,
    RandomBaseViewEndGuide = 8,
    RandomBaseViewGuide = 9,
    TrunningFree = 10,
    LevelStartGuide = 11,
    DisplayVideo = 12,
    IsImmune = 13,
    DoSick = 14,
    RandomKeyInputBaseGuide = 15,
    StartStoryBaseGuide = 16,
    GiveRewardGuide = 18,
    WaitTheUIView = 20,
    StartOtherLineGuide = 21,
    WaitTheEvent = 22,
    LevelPreStartGuide = 23,
    PlayerMoveStartGuide = 24,
}
