namespace Lantern.Game.Story;

/// <summary>Asks the server for the step's gift, and shows it.</summary>
public class GiveRewardGuideObserver : BaseViewGuideObserve
{
    public override void DoGuide()
    {
        Listen(StoryEvents.SC_GUIDE_GET_REWARD, OnReply);
        RoleManager.Request(StoryEvents.CS_GUIDE_GET_REWARD, m_Data.id);
    }

    // The reply has no rewards if the gift was taken before, for example before a restart.
    private void OnReply(object? payload)
    {
        if (new Reply(payload) is { RetCode: 0 } reply) CommonRewardsPanel.OpenPanel(reply.Items("rewards"));
        TargetGuideEnd();
    }
}

/// <summary>Starts another line at the place in its trigger: line, system guide, step. A role without a tutorial gets no line.</summary>
public class StartSecondGuideObserver : BaseViewGuideObserve
{
    public override void DoGuide()
    {
        if (TriggerNumbers is not [var line, var guide, var step, ..]) return;
        if (GuideVo.Instance(0).curSystemGuideId != 0)
        {
            GuideVo.Instance(line).SaveGuideData(guide, step);
            GuideVo.Instance(line).KeepToServer(false);
        }
        TargetGuideEnd();
    }
}

/// <summary>Switches the companion's immunity, then shows its target.</summary>
public class IsImmuneGuideObserve : BaseViewGuideObserve
{
    public override void DoGuide()
    {
        RoleManager.Request(StoryEvents.CS_SickStateSwicth, TriggerNumbers.FirstOrDefault());
        FindGuideTarget();
    }
}

/// <summary>Makes the companion sick after so many meals, then shows its target.</summary>
public class DoSickGuideObserve : BaseViewGuideObserve
{
    private int shitCount;

    public override void DoGuide() => Listen(ActorsEvents.DazeDoChangeEnd, OnMotionEnd);

    private void OnMotionEnd(object? motion)
    {
        if ((RoleMotionType)Convert.ToInt32(motion) is not (RoleMotionType.eat or RoleMotionType.daze_eat_end)) return;
        if (TriggerNumbers is not [var needed, var sickness, ..] || ++shitCount < needed) return;
        DispatchMethod.removeEvent(ActorsEvents.DazeDoChangeEnd, OnMotionEnd);
        RoleManager.Request(StoryEvents.CS_GuideTriggerSick, sickness);
        FindGuideTarget();
    }
}
