namespace Lantern.Game.Features.Videos;

// The two films that can play: the land's lesson, and one that somebody has shared, above its row.
public partial class VideoSystemPanel
{
    private const int Captions = 740028;

    [Bound] public Film player = null!, player2 = null!;
    [Bound] public Label caption = null!;
    [Bound] public FilmBar bar = null!, progress_2 = null!;
    [Bound] public Node my_official = null!, m_ScrollView = null!, CloseVideoBtn1 = null!;
    [Bound] public VideoSystemItem m_item = null!;

    private Action? m_OnClickTarget;
    private long _entry;

    /// <summary>Opens the films of the system that was set, with one of the game's own films playing.</summary>
    /// <param name="closed">For a film that has to be seen: called when the player leaves it, at the earliest after its set time.</param>
    public static void StartPlayVideoByName(VideoInfo info, Action? closed = null)
    {
        if (UIManager.Instance.Open<VideoSystemPanel>(ITEM_PATH) is { } screen) screen.StartCommondVideo(info, closed);
        else closed?.Invoke();
    }

    public static void Show(Lesson lesson)
    {
        if (PlayVideoItem.Alive())
        {
            lesson.Left();
            return;
        }
        if (lesson.System != 0) SetSystemId(lesson.System);
        StartPlayVideoByName(lesson.Film, lesson.Left);
    }

    [Op]
    public void PauseVideo()
    {
        player.Pause();
        player2.Pause();
    }

    /// <summary>Leaves the screen, unless its film has just begun and has to be seen.</summary>
    [Op]
    public void StopVideo()
    {
        if (IsClosing || (m_OnClickTarget != null && !CloseVideoBtn1.Shown)) return;
        player.Stop();
        player2.Stop();
        FilmHush.End(this);
        CloseView();
        m_OnClickTarget?.Invoke();
    }

    /// <summary>Goes back from the film of a player to the list from which it was chosen.</summary>
    [Op]
    public void OnBackToList()
    {
        OnUI_PlayerOFFMyofficial();
        if (_entry < 0) HideGameObjectManager.dispatchEvent(HideEvent.我要上传高亮, true);
    }

    public void OnUI_PlayerOFFMyofficial()
    {
        player2.Stop();
        FilmHush.End(this);
        (my_official.Shown, m_ScrollView.Shown) = (false, true);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        FilmHush.End(this);
    }

    private void StartCommondVideo(VideoInfo info, Action? closed)
    {
        (PlayVideoItem, bar._mediaPlayer, progress_2._mediaPlayer, m_OnClickTarget) = (this, player, player2, closed);
        TitleName.SetText(info.Title, info.TitleIndex);
        caption.Text = info.Title == VideoInfo.Lessons ? DrumAdvice.ForLayout(this.GetText(Captions, info.TitleIndex)) : "";
        FilmHush.Begin(this, stopsFight: true);
        ConTrolVideoTime(closed == null ? -1 : info.Time);
        player.Load(info.Path, play: true, isFilm =>
        {
            if (isFilm || closed == null) return;
            CloseVideoBtn1.Shown = true;
            StopVideo();
        });
    }

    private void ConTrolVideoTime(float time)
    {
        CloseVideoBtn1.Shown = false;
        if (time >= 0) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => CloseVideoBtn1.Shown = true, Node, time);
    }

    private void ShowPage(HideEvent page)
    {
        HideGameObjectManager.dispatchEvent(page, true);
        PauseVideo();
        if (my_official.Shown) OnUI_PlayerOFFMyofficial();
        if (page != HideEvent.官方视频高亮) FilmHush.End(this);
        else if (player.Length > 0) RestartVideo1();
    }

    private void RestartVideo1()
    {
        FilmHush.Begin(this, stopsFight: true);
        player.Position = 0;
        player.Play();
    }

    private void RestartVideo2()
    {
        player2.Position = 0;
        player2.Play();
    }

    private void OnUI_PlayerMyOfficial(long entry)
    {
        if (Store.Of(entry) is not { } info) return;
        if (my_official.Shown && m_item.appraiseInfo == info)
        {
            RestartVideo2();
            return;
        }
        if (entry < 0) HideGameObjectManager.dispatchEvent(HideEvent.玩家视频高亮, true);
        (my_official.Shown, m_ScrollView.Shown) = (true, false);
        m_item.SetInit(_entry = entry);
        FilmHush.Begin(this);
        player2.Load(info.LocalPath, play: true, isFilm =>
        {
            if (!isFilm) OnBackToList();
        });
    }
}
