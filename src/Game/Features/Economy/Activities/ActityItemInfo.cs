namespace Lantern.Game.Features.Economy;

/// <summary>One reward step of an activity.</summary>
public class ActityItemInfo
{
    public ActivityType activityType;
    public int index, condition;
    public string subtitle = "", subTitleBase = "";
    public List<GoodsVO> rewards = [];
    public ActivityRewardState rewardState = ActivityRewardState.CannotReceive;

    // In real time: a fight at a higher speed does not shorten the wait.
    private float _readyAt;

    /// <summary>For how many seconds it still waits.</summary>
    public int timer => Math.Max((int)MathF.Ceiling(_readyAt - Now.Real), 0);

    private string TimerName => subTitleBase + index;

    /// <summary>The state of a step of the online gift. The step that is reached counts down its wait.</summary>
    public ActivityRewardState Await(int reached, int seconds)
    {
        StopTimer();
        if (index != reached) return index < reached ? ActivityRewardState.HasReceived : ActivityRewardState.CannotReceive;
        if (seconds < 1) return ActivityRewardState.CanReceive;
        _readyAt = Now.Real + seconds;
        LoopListener.getInstance.addTimeLoopListener(TimerName, 1, Tick, 0);
        return ActivityRewardState.Wait;
    }

    /// <summary>The state of a step of the cumulative gift, whose title names the amount.</summary>
    public ActivityRewardState Accumulate(string amount, int? state)
    {
        subtitle = subTitleBase.Replace("{0}", amount);
        return state switch
        {
            0 => ActivityRewardState.CannotReceive,
            1 => ActivityRewardState.CanReceive,
            2 => ActivityRewardState.HasReceived,
            _ => rewardState,
        };
    }

    public void StopTimer()
    {
        if (LoopListener.getInstance.hasTimeLoopLister(TimerName)) LoopListener.getInstance.removeTimeLoopListener(TimerName, Tick, true);
    }

    private void Tick(object? _)
    {
        if (timer > 0) return;
        StopTimer();
        rewardState = ActivityRewardState.CanReceive;
        ActivityVo.Instance.GetActivityInfo(activityType)?.isRed = true;
        ActivityVo.UpdateRedPoint();
    }
}
