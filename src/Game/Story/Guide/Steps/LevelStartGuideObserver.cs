namespace Lantern.Game.Story;

/// <summary>The first step in a level: shows once that level has loaded and its music runs.</summary>
public class LevelStartGuideObserver : KeyInputGuideObserve
{
    /// <summary>The step's level has loaded.</summary>
    public bool result;

    public override void Setup(GuideDBNode guideNode)
    {
        base.Setup(guideNode);
        Listen(StoryEvents.Loading_Finish, ChechStartGuide);
    }

    public override void ChechStartGuide(object? _) => result = !GameData.mainScene && !GuideVo.Instance(0).WaitsForItsLevel;

    public override bool PreEnterFrames() => !result || LoadingView.isShow || !Beat.IsPlaying || base.PreEnterFrames();

    public override void DoGuide() => FindGuideTarget();

    // A second such step in the same level has missed the loading.
    public override void EndGuide(bool playNext)
    {
        base.EndGuide(playNext);
        if (GuideVo.Instance(0) is { curGuideTarget: LevelStartGuideObserver next, WaitsForItsLevel: false }) next.result = result;
    }
}
