namespace Lantern.Game.Story;

/// <summary>Shows when the level's story has reached the story step that it names, or hands over to the guide.</summary>
public class StoryDescriptionGuideObserve : ReadInBattleGuideObserve
{
    private bool _hasTurn;

    // Both are told only once, and the story is not told whole before this.
    public StoryDescriptionGuideObserve() => Seen = () => StoryVo.NoteTold(TriggerNumbers.FirstOrDefault());

    public override void DoGuide()
    {
        if (IsTold || !WaitsForStory(TriggerNumbers.FirstOrDefault())) FindGuideTarget();
        else Listen(StoryEvents.UI_STORY_START_GUIDE, ChechStartGuide);
    }

    // After the conversation the player drums again for a while.
    protected override bool MustWait => base.MustWait || (IsTold && !(_hasTurn |= Interruption.MayBegin(this)));

    protected virtual bool WaitsForStory(int stepId) => !StoryVo.Instance.IsShowing(stepId);
}

/// <summary>Plays the story step that it names, and shows when that step hands over to the guide.</summary>
public class StartStoryGuideObserve : StoryDescriptionGuideObserve
{
    protected override bool WaitsForStory(int stepId) => StoryVo.Instance.StartSingleStep(stepId) != null;
}

/// <summary>
/// A step inside the picture book, whose back button is hidden meanwhile. With a target the step shows nothing, and lasts until the level
/// is entered.
/// </summary>
public class TurnningFreeGuideObserve : BaseViewGuideObserve
{
    public override void DoDelayTimeOut()
    {
        DispatchMethod.dispatchEvent(StoryEvents.TurningViewBack, false);
        base.DoDelayTimeOut();
    }

    public override void FindGuideTarget()
    {
        if (!hasGuideItem() || m_Data.dialogueID > 0) base.FindGuideTarget();
        else StaticGuideDestory.m_OnClickTarget = TargetGuideEnd;
    }

    public override void Pause()
    {
        base.Pause();
        DispatchMethod.dispatchEvent(StoryEvents.TurningViewBack, true);
    }
}

/// <summary>
/// Shows the film that "finishInfo" names, among those of the video system "videoID". "triggerInfo" holds the text of its title, the part
/// of that text, and the seconds until the film may be left.
/// </summary>
public class PlayVideoGuideObserver : BaseViewGuideObserve
{
    public override void DoGuide() => FindGuideTarget();

    public override void FindGuideTarget()
    {
        if (!hasGuideItem() || TriggerNumbers is not [var title, var part, .. var rest])
        {
            TargetGuideEnd();
            return;
        }
        LiftTouchBlock();

        // The player may have started the fight during the step's delay.
        if (m_OpenUI != 0 && !IsScreenShowing)
        {
            WatchFrames();
            return;
        }
        Line.isPlaying = true;
        var film = new VideoInfo(m_Data.finishInfo, title, part, rest is [var time, ..] ? time : VideoInfo.UsualTime);
        DispatchMethod.dispatchEvent(StoryEvents.CC_SHOW_LESSON, new Lesson(film, m_Data.videoID, TargetGuideEnd));
    }

    public override void Pause()
    {
        base.Pause();
        Line.isPlaying = false;
    }

    protected override bool HasTarget() => true;
}
