namespace Lantern.Game.Story;

/// <summary>Makes the observer that fits a step's kind.</summary>
public static class GuideObserveUtils
{
    public static IGuideObserve GetObserveAction(GuideDBNode data)
    {
        var observer = new GuideObserveAdapter();
        observer.Setup(data);
        return observer;
    }

    /// <summary>Starts a step outside any line; none when the table has no such step.</summary>
    public static IGuideObserve? Start(int stepId)
    {
        if (GuideVo.Instance(0).GetGuideDBNode(stepId) is not { } step) return null;
        var observer = GetObserveAction(step);
        observer.StartGuide();
        return observer;
    }
}
