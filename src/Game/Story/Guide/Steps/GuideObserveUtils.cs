namespace Lantern.Game.Story;

/// <summary>Makes the observer that fits a step's kind.</summary>
public static class GuideObserveUtils
{
    private const float SecondsBetweenWords = 20;

    [Lasts(One.Fight)] private static float? _wordsAt;

    // The steps that come only once, as they were last started.
    [Lasts(One.Login)] private static readonly Dictionary<int, IGuideObserve> _due = [];

    /// <summary>Yuanxiao has just explained something in this fight, or is about to: what can wait, waits.</summary>
    public static bool HasJustSpoken => Now.Real - _wordsAt < SecondsBetweenWords;

    public static void NoteWords() => _wordsAt = Now.Real;

    public static IGuideObserve GetObserveAction(GuideDBNode data)
    {
        var observer = (GuideType)data.guideType switch
        {
            GuideType.FirstGuide => new FirstGuideObserve(),
            GuideType.KeyInputGuide => new KeyInputGuideObserve(),
            GuideType.LevelLimit => new LevelLimitGuideObserve(),
            GuideType.LevelVictoryLimit => new LevelVictoryGuideObserve(),
            GuideType.RandomKeyInputGuide => new RandomKeyInputGuideObserve(),
            GuideType.RandomBaseViewEndGuide => new RandomBaseViewEndGuideObserve(),
            GuideType.RandomBaseViewGuide => new RandomBaseViewGuideObserve(),
            GuideType.LevelStartGuide => new LevelStartGuideObserver(),
            GuideType.IsImmune => new IsImmuneGuideObserve(),
            GuideType.DoSick => new DoSickGuideObserve(),
            GuideType.RandomKeyInputBaseGuide => new RandomKeyInputBaseGuideObserve(),
            GuideType.GiveRewardGuide => new GiveRewardGuideObserver(),
            GuideType.WaitTheUIView => new WaitTheUIViewGuideObserver(),
            GuideType.StartOtherLineGuide => new StartSecondGuideObserver(),
            GuideType.WaitTheEvent => new WaitTheEventdGuideObserver(),
            GuideType.LevelPreStartGuide => new LevelPreStartGuideObserver(),
            GuideType.PlayerMoveStartGuide => new PlayerMoveStartGuide(),
            GuideType.StoryDescription => new StoryDescriptionGuideObserve(),
            GuideType.StartStoryBaseGuide => new StartStoryGuideObserve(),
            GuideType.TrunningFree => new TurnningFreeGuideObserve(),
            GuideType.DisplayVideo => new PlayVideoGuideObserver(),
            _ => new BaseViewGuideObserve(),
        };
        observer.Setup(data);
        return observer;
    }

    /// <summary>Starts a step outside any line; null if the table has no such step.</summary>
    public static IGuideObserve? Start(int stepId)
    {
        if (GuideVo.Instance(0).GetGuideDBNode(stepId) is not { } step) return null;
        var observer = GetObserveAction(step);
        if (step.strViewType == nameof(UIBaseType.ScreenModule)) NoteWords();
        observer.StartGuide();
        return observer;
    }

    /// <summary>Starts the step for an occasion, until the player has seen it, and only for a role that is being taught.</summary>
    public static void StartOnce(GuideOccasion occasion) =>
        StartUnseen(GuideIds.getGuideIDs((int)occasion), () => GuideIds.setGuideIDs((int)occasion, -1));

    /// <summary>Starts a step at a place in a level, unless this role has already read it in another fight.</summary>
    public static bool StartUnread(int stepId)
    {
        var key = $"LocalKeyRead{stepId}";
        return !HasJustSpoken && Interruption.IsPossible && !LocalDateManager.GetBoolById(key)
            && StartUnseen(stepId, () => LocalDateManager.SetBoolById(key, true));
    }

    // A step whose moment has passed before it could show comes at the next one.
    private static bool StartUnseen(int stepId, Action seen)
    {
        if (!IsTaught || _due.GetValueOrDefault(stepId)?.IsEnd() == false || Start(stepId) is not BaseViewGuideObserve step) return false;
        (_due[stepId], step.Seen) = (step, seen);
        return true;
    }

    private static bool IsTaught => GuideVo.Instance(0).curSystemGuideId != 0 && GuideVo.isTeaching;
}

/// <summary>
/// The places of the constant "guideIDs": each names the step for one occasion, or -1. Players' saves hold the whole list, so an occasion
/// keeps its place.
/// </summary>
public enum GuideOccasion { Tea, LowGold, TwoDrums, Speed, Weather, Latency = 7, DrumsNews }
