namespace Lantern.Game.Story;

/// <summary>One step of a level's story: waits for its trigger, shows itself and hands over to the next.</summary>
public class BaseViewStoryObserve(StoryDBNode data, Func<bool> isTriggered)
{
    private const int Bubble = 1;
    private static readonly int[] Dialogues = [4, 8, 9, 10];

    private readonly string? _event;
    private readonly Func<object?, bool>? _matches;
    private PlotDialogueView? _dialogue;
    private Routine? _life;
    private bool _heard, _holds;

    /// <summary>A step whose trigger is an event with a fitting payload.</summary>
    public BaseViewStoryObserve(StoryDBNode step, string trigger, Func<object?, bool> matches) : this(step, () => false) =>
        (_event, _matches) = (trigger, matches);

    public bool IsEnd { get; private set; }

    public void StartStory()
    {
        if (_event != null) DispatchMethod.registerEvent(_event, DoStoryShow);
        _life = DelayFixed.getInstance.Run(Play());
    }

    public void EndStory(bool playNext)
    {
        if (IsEnd) return;
        IsEnd = true;
        if (_event != null) DispatchMethod.removeEvent(_event, DoStoryShow);
        if (_dialogue.Alive()) _dialogue.Node.Destroy();
        if (_holds) Hold(false);
        if (!playNext) _life?.Stop();
        else if (data.isEnd == 1) StoryVo.Instance.Revert();
        else StoryVo.Instance.DoNextGuide();
    }

    private void DoStoryShow(object? payload) => _heard |= _matches!(payload);

    private IEnumerator<Rest> Play()
    {
        yield return Rest.Frame;
        yield return Rest.Until(() => (_heard || isTriggered()) && !LoadingView.isShow && Now.Scale > 0);
        if (data.TriggerType == Bubble && data.DialogueBubble != "0")
            BubbleControl.Instance.PlaySingleBubble(data.TeamType, data.TargetId, data.DialogueBubble, false);
        if (Dialogues.Contains(data.TriggerType)) _dialogue = PlotDialogueView.CreatePlotDialogue(data.DialogueId, 0, 0);
        if (_dialogue != null && !StoryVo.Instance.IsAfterVictory) Hold(true);

        // However the window goes, the battle is given back.
        var timeOut = data.WaitTime > 0 ? Now.Real + data.WaitTime / 1000f : float.PositiveInfinity;
        var lasts = _dialogue == null && data.WaitTime > 0;
        yield return Rest.Until(() => Now.Real >= timeOut || (!lasts && !_dialogue.Alive()));
        EndStory(true);
    }

    // Time and music stop together, so the beat goes on where it was.
    private void Hold(bool held)
    {
        _holds = held;
        DispatchMethod.dispatchEvent(held ? StoryEvents.HIDE_CONTRROL_BTN : StoryEvents.SHOW_CONTRROL_BTN);
        DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, held);
    }
}
