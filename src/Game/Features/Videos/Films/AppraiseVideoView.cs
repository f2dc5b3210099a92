namespace Lantern.Game.Features.Videos;

/// <summary>A small player above another screen, for a look at one film.</summary>
public class AppraiseVideoView : UIBaseView
{
    public const string AppraiseVideo = "AppraiseVideoView@01";

    [Bound] public Film player = null!;
    [Bound] public FilmBar bar = null!;
    [Bound] public Node StartBtn = null!;

    private string _path = "";

    /// <summary>Shows the first picture of a film of the machine, and a button to start it.</summary>
    public static void Open(string path) => UIManager.Instance.OpenPanel(AppraiseVideo, path);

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
        (_path, bar._mediaPlayer) = (_data as string ?? "", player);
        player.Load(_path, play: false, isFilm =>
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
