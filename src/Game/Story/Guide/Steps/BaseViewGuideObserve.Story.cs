namespace Lantern.Game.Story;

// The conversation or the film that a step shows in place of a target, or around it.
public partial class BaseViewGuideObserve
{
    protected const int VideoFirst = -1, VideoLast = 1;

    private PlotDialogueView? _dialogue;
    private bool _hasShownVideo;

    /// <summary>Plays the step's film, if it has one that has not been played, and then goes on.</summary>
    public void ShowVideo(Action quit)
    {
        var isDue = !_hasShownVideo && IsSet(m_Data.showVideo);
        _hasShownVideo = true;
        if (isDue) PlayVideo(m_Data.showVideo, m_Data.showTime, quit);
        else quit();
    }

    protected void PlayVideo(string path, int seconds, Action quit)
    {
        LiftTouchBlock();
        TurninnVideo.Open(path, () =>
        {
            if (!m_IsEnd) quit();
        }, seconds);
    }

    private void ShowDialogue()
    {
        _dialogue = PlotDialogueView.CreatePlotDialogue(m_Data.dialogueID, 0, 0);
        if (_dialogue == null) TargetGuideEnd();
        else (_dialogue.m_OnClickTarget, _isShowing, Line.isPlaying) = (TargetGuideEnd, true, true);
    }
}
