namespace Lantern.Game.Features.Home;

// Tasks about the companion that lives in the player's home.

/// <summary>Lets the companion say a line, and runs until it is said.</summary>
public class ShowDazeBubbling : TreeTask
{
    public int BubblingID;

    public override void OnStart() => CompanionFigure.Current?.Say(BubblingID);

    public override Status OnTick() => CompanionFigure.Current is { IsSpeaking: true } ? Status.Running : Status.Success;
}

/// <summary>Lets the companion say a text in English, aloud.</summary>
public class ShowDazeMysteryContext : TreeTask
{
    private const float Seconds = 3;

    public int textID;

    public override void OnStart()
    {
        if (ConfigManager.Instance.GetEnglishLanguageDBNodeByID(textID) is { } row)
            CompanionFigure.Current?.Say(row.Part(0), Seconds, $"text-{textID}");
    }
}

public enum DazeActionStatus { None, Pause, Resume }

/// <summary>Pauses or resumes the companion and the weather of its home.</summary>
public class DazeActionPauseAndResume : TreeTask
{
    public DazeActionStatus thisStatus;
    public string actionName = "";
    public bool isNotEntryAction;

    public override void OnStart()
    {
        if (thisStatus == DazeActionStatus.None) return;
        var pauses = thisStatus == DazeActionStatus.Pause;
        DispatchMethod.dispatchEvent(pauses ? StoryEvents.CC_Hero_Daze_Pause : StudyCommand.CC_Hero_Daze_Resume,
            new List<object> { actionName, isNotEntryAction });
        DispatchMethod.dispatchEvent(pauses ? StudyCommand.CC_WeatherStop : UnitsEvents.CC_WeatherResume);
    }
}

/// <summary>The companion has entered a state so many times, or has that sickness (-1: none).</summary>
public class DazeStateCondition : TreeCheck
{
    public string state = "";
    public int count = 1, sick = -1;

    /// <summary>Counts from the tree's start instead of from the first check.</summary>
    public bool isAwake;

    public bool isSick, isNot;

    private int? _sickness;

    public override void OnWake()
    {
        if (isAwake) OnStart();
    }

    public override void OnStart()
    {
        if (!DispatchMethod.hasFun(WorldEvents.CC_Hero_State_ChangeInfo, OnState))
            DispatchMethod.registerEvent(WorldEvents.CC_Hero_State_ChangeInfo, OnState);
    }

    public override void OnCompleted() => DispatchMethod.removeEvent(WorldEvents.CC_Hero_State_ChangeInfo, OnState);

    public override Status OnTick()
    {
        var holds = isSick ? _sickness == sick || (sick == -1 && CompanionVo.Instance is { IsKnown: true, IsSick: false }) : count < 1;
        return When(holds != isNot);
    }

    private void OnState(object? payload)
    {
        if (payload is not List<string> { Count: > 0 } values) return;
        _sickness = int.TryParse(values.ElementAtOrDefault(1), out var sickness) ? sickness : -1;
        if (values[0].Contains(state)) count--;
    }
}

/// <summary>The companion plays the motion with that number.</summary>
public class IsDazeAction : TreeCheck
{
    public int oldType = 1;

    public override Status OnTick() => When((int?)CompanionFigure.Current?.Motion == oldType);
}

/// <summary>The companion is dead, or alive, as the task asks.</summary>
public class IsDazeDeath : TreeCheck
{
    public bool isDeath;

    public override Status OnTick() => When(CompanionVo.Instance.State?.Contains("deathState") == isDeath);
}
