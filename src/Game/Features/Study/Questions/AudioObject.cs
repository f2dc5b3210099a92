namespace Lantern.Game.Features.Study;

/// <summary>Plays the sound of a question, an option or a paragraph from its start; one plays at a time.</summary>
public class AudioObject : Component
{
    [Lasts(One.Login)] private static AudioObject? _playing;

    [Bound] public Speaker speaker = null!;
    [Bound] public Slider Progress = null!;
    [Bound] public Label TimeLabel = null!;
    [Bound] public Node PlayButton = null!, PauseButton = null!;

    public int currTime, sumTime;

    /// <summary>The sound has arrived.</summary>
    public bool haveDown => speaker.Clip != null;

    public void refresh(string key)
    {
        Take(null);
        Node.Need<QuestionMedia>().loadAudioFile(key, Take);
    }

    [Op]
    public void clickPlay()
    {
        if (!haveDown) return;
        if (_playing.Alive()) _playing.clickPause();
        (_playing, speaker.Volume, PlayButton.Shown, PauseButton.Shown) = (this, Volumes.Dialog, false, true);
        speaker.Play();
    }

    [Op]
    public void clickPause()
    {
        speaker.Stop();
        (PlayButton.Shown, PauseButton.Shown) = (true, false);
        refreshTime(0);
    }

    protected override void OnHidden() => clickPause();

    protected override void OnFrame()
    {
        if (!PauseButton.Shown) return;
        GameMusicSpace._Instance?.HushMusic();
        if (!speaker.Playing) clickPause();
        else if ((int)speaker.Position != currTime) refreshTime((int)speaker.Position);
    }

    private void Take(Clip? clip)
    {
        (speaker.Clip, sumTime) = (clip, (int)MathF.Ceiling(clip?.Length ?? 0));
        clickPause();
    }

    private void refreshTime(int seconds)
    {
        (currTime, Progress.Value) = (seconds, (float)seconds / Math.Max(1, sumTime));
        TimeLabel.Text = $"{CommonFunction.ShortTime(seconds)}/{CommonFunction.ShortTime(sumTime)}";
    }
}
