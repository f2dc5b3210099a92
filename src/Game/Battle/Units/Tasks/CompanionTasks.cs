namespace Lantern.Game.Battle.Units.Tasks;

// Tasks about the companion that lives in the player's home.

/// <summary>Lets the companion say a line, and runs until it is said.</summary>
public class ShowDazeBubbling : TreeTask
{
    public int BubblingID;

    public override void OnStart()
    {
        if (ConfigManager.Instance.GetBubbleDBNode(BubblingID) is not { } row) return;
        var seconds = Content.HasSound(row.Bgm) ? Content.Clip(row.Bgm)?.Length : null;
        BubbleControl.Instance.ShowDialogueBubble(RoleManager.Instance.getHero(), BubbleControl.TextOf(row), seconds ?? 2, row.Bgm);
    }

    public override Status OnTick() => StoryDialogueBubble.Of(RoleManager.Instance.getHero()) != null ? Status.Running : Status.Success;
}

/// <summary>Lets the companion say a text in English.</summary>
public class ShowDazeMysteryContext : TreeTask
{
    public int textID;

    public override void OnStart()
    {
        if (ConfigManager.Instance.GetEnglishLanguageDBNodeByID(textID) is { } row)
            BubbleControl.getInstance(0).ShowDialogueBubble(RoleManager.Instance.getHero(), row.Part(0), 2, row.aduio, isBubble: true);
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

    /// <summary>Counts from the tree's start instead of from the first asking.</summary>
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
        var holds = isSick ? _sickness == sick || (sick == -1 && RoleManager.Instance.getHeroEntity()?.isHeroHealty() == true) : count < 1;
        return When(holds != isNot);
    }

    private void OnState(object? payload)
    {
        if (payload is not List<string> { Count: > 0 } values) return;
        _sickness = int.TryParse(values.ElementAtOrDefault(1), out var sickness) ? sickness : -1;
        if (values[0].Contains(state)) count--;
    }
}

/// <summary>The companion does the action with that code.</summary>
public class IsDazeAction : TreeCheck
{
    public int oldType = 1;

    public override Status OnTick() => When(RoleManager.Instance.getHeroEntity()?.GetAttrValue("ROLE_ACTION_CODE") == oldType);
}

/// <summary>The companion is dead, or alive, as the task asks.</summary>
public class IsDazeDeath : TreeCheck
{
    public bool isDeath;

    public override Status OnTick() => When(RoleManager.Instance.getHeroEntity()?.getHeroFSMStateStr().Contains("deathState") == isDeath);
}
