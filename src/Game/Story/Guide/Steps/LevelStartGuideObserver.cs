namespace Lantern.Game.Story;

/// <summary>
/// The first step in a level: shows once that level has loaded and its music runs. One about great blows waits for the first sign of one.
/// </summary>
public class LevelStartGuideObserver : KeyInputGuideObserve
{
    public const string ForASign = "2";

    private const string ForTheStory = "1";

    /// <summary>The step's level has loaded.</summary>
    public bool result;

    /// <summary>The level's story waits for the end of this step.</summary>
    public bool HoldsStory => !m_IsEnd && m_Data.triggerInfo == ForTheStory;

    public override void Setup(GuideDBNode guideNode)
    {
        base.Setup(guideNode);
        Listen(StoryEvents.Loading_Finish, ChechStartGuide);
    }

    public override void ChechStartGuide(object? _) => result = !GameData.mainScene && !GuideVo.Instance(0).WaitsForItsLevel;

    /// <summary>The step is about great blows, and none has shown its sign yet.</summary>
    public bool AwaitsASign => m_Data.triggerInfo == ForASign && !PVEManager.Instance.isPveGameOver
        && !StageNote.Shown.Exists(static note => note.isUrgent);

    public override bool PreEnterFrames() =>
        !result || LoadingView.isShow || !Beat.IsPlaying || AwaitsASign || base.PreEnterFrames();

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
