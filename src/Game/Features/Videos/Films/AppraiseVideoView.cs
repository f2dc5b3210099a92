namespace Lantern.Game.Features.Videos;

/// <summary>A small player above another screen, for a look at one film.</summary>
public class AppraiseVideoView : UIBaseView
{
    public const string AppraiseVideo = "AppraiseVideoView@01";

    [Bound] public Film player = null!;
    [Bound] public FilmBar bar = null!;
    [Bound] public Node StartBtn = null!;

    [Op]
    public void StartVideo()
    {
        StartBtn.Shown = false;
        FilmHush.Begin(this);
        player.Play();
    }

    [Op] public void CloseVideo() => CloseView();

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.TurnningVideo;
    }

    protected override void OnInit()
    {
        bar._mediaPlayer = player;
        player.Load((string)_data!, play: false, isFilm =>
        {
            if (!isFilm) CloseVideo();
        });
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        FilmHush.End(this);
    }
}
