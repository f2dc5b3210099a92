namespace Lantern.Game.Story;

/// <summary>A film over the whole screen. It can be left after a moment, and then the caller goes on.</summary>
public class PlayVideo : UIBaseView
{
    public const string ITEM_PATH = "VideoPanle@01";

    private const int ComboTitles = 740018;

    [Lasts(One.Login)] public static PlayVideo? Instance;

    [Bound] public Film player = null!;
    [Bound] public FilmBar bar = null!;
    [Bound] public Label TitleName = null!;

    /// <summary>The button that goes on after the film's time; the exit button, and its look while it can't be used yet.</summary>
    [Bound] public Node CloseVideoBtn1 = null!, Btn_Esc = null!, Btn_bEsc = null!;

    /// <summary>Seconds until the exit button works.</summary>
    public int times = 3;

    private Action? m_OnClickTarget;

    public PlayVideo() => m_UIBaseType = UIBaseType.TurnningVideo;

    public static bool IsPlayingVideo => Instance.Alive();

    /// <summary>The films that explain drumming, which are chosen by number.</summary>
    [field: Lasts(One.Run, "rows of tables")]
    public static string[] strBtnVideoNames =>
        field ??= ConfigManager.Instance.GetConfigureNodeByName("comboGuideVideo")?.parameter.Split('|') ?? [];

    /// <summary>Plays a film of the game's own; a fight stands still meanwhile.</summary>
    public static void StartPlayVideoByName(VideoInfo info, Action? closed = null) =>
        Open(info.Path, info.GetText(info.Title, info.TitleIndex), info.Time, closed, stopsFight: true);

    /// <summary>Plays one of <see cref="strBtnVideoNames"/>; an unknown number does nothing.</summary>
    public static void StartPlayVideo(int nameId)
    {
        if (strBtnVideoNames.ElementAtOrDefault(nameId) is { } name) StartPlayVideoByName(new VideoInfo(name, ComboTitles, nameId));
    }

    /// <summary>Plays any file.</summary>
    public static void PlayVideoByPath(string path, string title) => Open(path, title, VideoInfo.UsualTime, null, stopsFight: false);

    [Op]
    public void StopVideo()
    {
        if (IsClosing) return;
        player.Stop();
        CloseView();
        FilmHush.End(this);
        m_OnClickTarget?.Invoke();
    }

    protected override void OnInit() => DelayFixed.getInstance.RunFunctionLoopUnscaledTime(UI_update, Node, 1);

    protected override void OnHidden()
    {
        base.OnHidden();
        FilmHush.End(this);
    }

    private static void Open(string path, string title, float time, Action? closed, bool stopsFight)
    {
        if (IsPlayingVideo) return;
        if (UIManager.Instance.Open<PlayVideo>(ITEM_PATH) is { } screen) screen.StartCommondVideo(path, title, time, closed, stopsFight);
        else closed?.Invoke();
    }

    private void StartCommondVideo(string path, string title, float time, Action? closed, bool stopsFight)
    {
        (Instance, m_OnClickTarget, TitleName.Text, bar._mediaPlayer) = (this, closed, title, player);
        FilmHush.Begin(this, stopsFight);
        ConTrolVideoTime(time);
        player.Load(path, play: true, isFilm =>
        {
            if (!isFilm) StopVideo();
        });
    }

    private void ConTrolVideoTime(float time)
    {
        CloseVideoBtn1.Shown = time == 0;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => CloseVideoBtn1.Shown = true, Node, time);
    }

    private void UI_update()
    {
        times--;
        (Btn_Esc.Shown, Btn_bEsc.Shown) = (times < 1, times > 0);
    }
}
