namespace Lantern.Game.Features.Videos;

/// <summary>A film over the whole screen. It can be left after a few seconds, and then the caller goes on.</summary>
public class PlayVideo : UIBaseView
{
    public const string ITEM_PATH = "VideoPanle@01";

    public static PlayVideo? Instance;

    [Bound] public Film player = null!;
    [Bound] public AppraiseVideoView bar = null!;
    [Bound] public Label TitleName = null!;
    [Bound] public Node CloseVideoBtn1 = null!;

    private Action? m_OnClickTarget;

    public PlayVideo() => m_UIBaseType = UIBaseType.TurnningVideo;

    public static bool IsPlayingVideo => Instance.Alive();

    /// <summary>Plays a film of the game's own; a fight stands still meanwhile.</summary>
    public static void Open(VideoInfo info, Action? closed = null) =>
        Open(VideoInfo.PathOf(info.name), info.GetText(info.Title, info.TitleIndex), info.Time, closed, stopsFight: true);

    /// <summary>Plays any file.</summary>
    public static void Open(string path, string title, float time = 0, Action? closed = null, bool stopsFight = false)
    {
        if (IsPlayingVideo) return;
        if (UIManager.Instance.OpenPanel(ITEM_PATH)?.Get<PlayVideo>() is { } screen) screen.Begin(path, title, time, closed, stopsFight);
        else closed?.Invoke();
    }

    [Op]
    public void StopVideo()
    {
        if (IsClosing) return;
        player.Stop();
        CloseView();
        FilmHush.End(this);
        m_OnClickTarget?.Invoke();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        FilmHush.End(this);
    }

    private void Begin(string path, string title, float time, Action? closed, bool stopsFight)
    {
        (Instance, m_OnClickTarget, TitleName.Text, bar._mediaPlayer) = (this, closed, title, player);
        FilmHush.Begin(this, stopsFight);
        CloseVideoBtn1.Shown = time == 0;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => CloseVideoBtn1.Shown = true, Node, time);
        player.Load(path, play: true, isFilm =>
        {
            if (!isFilm) StopVideo();
        });
    }
}
