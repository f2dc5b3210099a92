namespace Lantern.Game.Story;

/// <summary>The bar under a film: play, pause, restart, and a slider for the position.</summary>
public class FilmBar : UIBasePanel
{
    [Bound] public Node ContinueBtn = null!, StopBtn = null!, RestartPlayBtn = null!;
    [Bound] public Slider VedieoSlider = null!;
    [Bound] public Label? VideoTimeLabel2;

    public Film? _mediaPlayer;

    private bool _follows;

    [Op] public void VideoContinue() => _mediaPlayer?.Play();

    [Op] public void PauseVideo() => _mediaPlayer?.Pause();

    [Op]
    public void RestartPlayVideo()
    {
        _mediaPlayer?.Position = 0;
        _mediaPlayer?.Play();
    }

    [Op]
    public void OnSliderChange()
    {
        if (!_follows && _mediaPlayer is { } film) film.Position = VedieoSlider.Value * film.Length;
    }

    protected override void OnFrame()
    {
        if (_mediaPlayer is not { Length: > 0 } film) return;
        (_follows, VedieoSlider.Value, _follows) = (true, film.Position / film.Length, false);
        VideoTimeLabel2?.Text = $"{CommonTool.GetTimeToString2((int)film.Position)}/{CommonTool.GetTimeToString2((int)film.Length)}";
        RestartPlayBtn.Shown = !film.Playing && film.Position >= film.Length;
        StopBtn.Shown = film.Playing;
        ContinueBtn.Shown = !film.Playing && !RestartPlayBtn.Shown;
    }
}
