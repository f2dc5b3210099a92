namespace Lantern.Game.Story;

/// <summary>The first step in a level: shows once that level has loaded and its music runs.</summary>
public class LevelStartGuideObserver : KeyInputGuideObserve
{
    /// <summary>The step's level has loaded.</summary>
    public bool result;

    /// <summary>The level's story waits for the end of this step.</summary>
    public bool HoldsStory => !m_IsEnd && m_Data.triggerInfo == "1";

    public override void Setup(GuideDBNode guideNode)
    {
        base.Setup(guideNode);
        Listen(StoryEvents.Loading_Finish, ChechStartGuide);
    }

    public override void ChechStartGuide(object? _) => result = !GameData.mainScene && !GuideVo.Instance(0).WaitsForItsLevel;

    public override bool PreEnterFrames() => !result || LoadingView.isShow || !Beat.IsPlaying || base.PreEnterFrames();

    public override void DoGuide() => FindGuideTarget();

    // A second such step in the same level comes too late for the loading event, so it is told here that the level has loaded.
    public override void EndGuide(bool playNext)
    {
        var startsStory = HoldsStory && result && m_Data.NoneStartStory == 0;
        base.EndGuide(playNext);
        if (startsStory) StoryVo.Instance.StartStory(LevelSelectModelVo.Instance.getCurrentLevelId());
        if (GuideVo.Instance(0) is { curGuideTarget: LevelStartGuideObserver next, WaitsForItsLevel: false }) next.result = result;
    }
}
