namespace Lantern.Game.Story;

// A line's place on the server: its system guide, and a number whose whole part is the step and whose fraction the function-open step.
public partial class GuideVo
{
    private const double FunctionStepsPerStep = 10000;
    private const int DeclinedFlag = 1, EndedFlag = 1001;

    /// <summary>Restores the line from a saved place and starts it: the saved step runs again from its beginning.</summary>
    public void SaveGuideData(int systemGuideId, double guideId)
    {
        (curSystemGuideId, curGuideId) = (systemGuideId, (int)guideId);
        if (guideId > curGuideId) SelectListOf(Math.Round((guideId - curGuideId) * FunctionStepsPerStep));
        if (curSystemGuideNode?.guideIdList.IndexOf(curGuideId) is { } place and >= 0) curSubIndex = place;
        InitData();
    }

    /// <summary>Saves the current step, or the place that it names; without <paramref name="flush"/> only if the step says so.</summary>
    public void KeepToServer(bool flush)
    {
        if (curGuideNode is not { } step || (!flush && step.isServer <= 0)) return;
        var (guide, saved) =
            step.serverInfo == Vector2.Zero ? (curSystemGuideId, step.id) : ((int)step.serverInfo.X, (int)step.serverInfo.Y);
        var value = step == _functionStep ? (StepAt(curSubIndex)?.id ?? 0) + saved / FunctionStepsPerStep : saved;
        DispatchMethod.dispatchEvent(StoryEvents.CS_SaveGuideInfo, new List<object> { guide, value, step.isServer, currentLineID });
    }

    private void SaveEnd(int flag) =>
        DispatchMethod.dispatchEvent(StoryEvents.CS_SaveGuideInfo, new List<object> { Finished, 0.0, flag, currentLineID });
}
