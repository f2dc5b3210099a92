namespace Lantern.Game.Features.Videos;

/// <summary>The films of a land: its lesson, what players have shared, and the player's own with a line to share another.</summary>
public class VideoSystemPanel : UIBaseView
{
    public const string ITEM_PATH = "VideoSystem@01";

    private const int MostOwn = 2, TooMany = 740012, NothingChosen = 740006, Titles = 740001, Page = 0, Shared = 1, Own = 2;

    /// <summary>The last answer brought films, so there may be more.</summary>
    public static bool IsRequestContinue = true;

    [Bound] public Film player = null!;
    [Bound] public AppraiseVideoView bar = null!;
    [Bound] public List<Node> pages = [];
    [Bound] public LoopPool m_loopPool = null!, m_MyLoopPool = null!;
    [Bound] public Label TitleName = null!, m_Label = null!, m_MyLabel = null!, m_videoName = null!;
    [Bound] public TextInput m_UIInput = null!;
    [Bound] public Slider ProgressSprite = null!;

    private string _chosen = "";

    private static VideoVo Store => VideoVo.Instance;

    private int SystemID => _data is int land ? VideoVo.SystemOf(land) : 0;

    /// <summary>Opens the films of a land.</summary>
    public static void Open(int land) => UIManager.Instance.OpenPanel(ITEM_PATH, land);

    [Op]
    public void OnTab(int page)
    {
        foreach (var (place, node) in pages.Index()) node.Shown = place == page;
        if (page == Page) player.Play();
        else player.Pause();
        if (page == Page) FilmHush.Begin(this, stopsFight: true);
        else FilmHush.End(this);
        IsRequestContinue = true;
        if (page == Shared) ApplyCD();
        if (page == Own) VideoModule.RequestOwn(SystemID);
    }

    /// <summary>Picks the film to share.</summary>
    [Op]
    public void OnUpLoading() => FilmPicker.Choose(path =>
    {
        if (!this.Alive()) return;
        (_chosen, m_videoName.Text) = (path, Path.GetFileName(path));
    });

    [Op]
    public void OnClickUploadVideo()
    {
        var (text, system) = (m_UIInput.Text, SystemID);
        if (!AppraiseModule.Accepts(text)) return;
        if (Store.GetMyVideoKey(system).Count >= MostOwn) this.CreateTipsText(TooMany);
        else if (_chosen == "") this.CreateTipsText(NothingChosen);
        else
        {
            FilmPicker.Upload(_chosen, address =>
            {
                RoleManager.Request(VideosEvents.CS_AddOpinion, system, text, 0, -1, address, 0, 0, 0);
                if (this.Alive()) (_chosen, m_videoName.Text, m_UIInput.Text) = ("", "", "");
            });
        }
    }

    [Op]
    public void StopVideo()
    {
        FilmHush.End(this);
        CloseView();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.AppraiseView;
    }

    protected override void RegistEvent()
    {
        Listen(VideosEvents.VideoModuleUI_Update, _ => ShowLists());
        Listen(VideosEvents.VideoModuleUI_MyUpdate, _ => ShowLists());
        Listen(VideosEvents.VideoModuleCS_MyUpdate, _ => VideoModule.RequestOwn(SystemID));
    }

    protected override void OnInit()
    {
        (bar._mediaPlayer, m_loopPool.m_function) = (player, ApplyCD);
        TitleName.SetText(Titles);
        if (VideoInfo.OfLand((int)(_data ?? 0)) is not { } lesson) return;
        TitleName.SetText(lesson.Title, lesson.TitleIndex);
        FilmHush.Begin(this, stopsFight: true);
        player.Load(VideoInfo.PathOf(lesson.name), play: true, _ => { });
    }

    protected override void OnFrame()
    {
        ProgressSprite.Node.Shown = URLUpLoadFile.Instance.isUpLoading;
        ProgressSprite.Value = URLUpLoadFile.Instance.Progress;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        FilmHush.End(this);
    }

    private void ApplyCD()
    {
        if (IsRequestContinue) VideoModule.RequestShared(SystemID);
        IsRequestContinue = false;
    }

    private void ShowLists()
    {
        Show(m_loopPool, m_Label, Store.GetVideoKey(SystemID));
        Show(m_MyLoopPool, m_MyLabel, Store.GetMyVideoKey(SystemID));
    }

    private static void Show(LoopPool list, Label none, List<long> films)
    {
        none.Node.Shown = films.Count == 0;
        list.SetList(films);
        list.UpdateUI();
    }
}
