namespace Lantern.Game.Features.Economy;

/// <summary>The running activities.</summary>
[Lasts(One.Login)]
public class ActivityVo : Singleton<ActivityVo>
{
    public readonly Dictionary<ActivityType, ActivityInfo> activityList = [];
    public ActivityType curActivityType;

    /// <summary>Whether any fair is running.</summary>
    public bool IsFairOpen => activityList.Any(activity => activity.Key != ActivityType.LOGINANNOUNCEMENT && !activity.Value.isOver);

    public bool hasRedPoint => activityList.Values.Any(activity => activity.isRed);
    public bool hasServerData => activityList.Keys.Any(type => type != ActivityType.LOGINANNOUNCEMENT);

    public static void UpdateRedPoint() => DispatchMethod.dispatchEvent(EconomyEvents.ICONFLAG2);

    public ActivityInfo? GetActivityInfo(ActivityType type) => activityList.GetValueOrDefault(type);

    /// <summary>A gift waits. Asked several times a second, so without allocating.</summary>
    public bool HasReward()
    {
        foreach (var activity in activityList.Values)
            if (activity.HasReward) return true;
        return false;
    }

    public override void Revert()
    {
        Forget();
        base.Revert();
    }

    public void Forget()
    {
        foreach (var step in activityList.Values.SelectMany(activity => activity.actityItemInfos)) step.StopTimer();
        activityList.Clear();
    }
}
