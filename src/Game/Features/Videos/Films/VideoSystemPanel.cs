/*
 * Shows the lesson and the two film lists of the system in SystemID, which SetSystemId sets
 * beforehand. A click on a list page asks through VideoModule and at once shows what VideoVo
 * holds; when the answer is stored, an update event draws the list again. The form works on the
 * Upload draft in VideoVo, which outlives the screen.
 */
namespace Lantern.Game.Features.Videos;

/// <summary>The films of a land: its lesson, what players have shared, and the player's own with a form to share another.</summary>
public partial class VideoSystemPanel : UIBaseView
{
    public const string ITEM_PATH = "VideoSystem@01";

    private const int MostOwn = 2, TooMany = 740012;

    // For each list: no request is under way, and the last answer brought films, so there may be more.
    [Lasts(One.Login)] public static bool IsRequestServer = true, IsRequestContinue = true,
        IsMyRequestServer = true, IsMyRequestContinue = true;

    [Bound] public LoopPool m_loopPool = null!, m_MyLoopPool = null!;
    [Bound] public Label TitleName = null!, m_Label = null!, m_MyLabel = null!, m_videoName = null!;
    [Bound] public TextInput m_UIInput = null!;
    [Bound] public TransferBar transfer = null!;
    [Bound] public VideoShow btnPreview = null!;

    /// <summary>The one that was opened last.</summary>
    [Lasts(One.Login)] public static VideoSystemPanel? PlayVideoItem;

    [Lasts(One.Login)] private static int SystemID;

    private static VideoVo Store => VideoVo.Instance;

    private static AppraiseInfo Upload => Store.GetUpLoadInfo(SystemID);

    /// <summary>Sets the video system whose films the screen shows next.</summary>
    public static void SetSystemId(int system) => SystemID = system;

    [Op] public void OnClickOfficial() => ShowPage(HideEvent.官方视频高亮);

    [Op]
    public void OnClickVideo()
    {
        ShowPage(HideEvent.玩家视频高亮);
        // Set back before ApplyCD, which would otherwise send nothing after an empty answer or
        // while an earlier request is under way.
        IsRequestServer = IsRequestContinue = true;
        ApplyCD(anew: true);
        OnUI_Update();
    }

    [Op]
    public void OnClickMyVideo()
    {
        ShowPage(HideEvent.我要上传高亮);
        IsMyRequestServer = IsMyRequestContinue = true;
        MyApplyCD(anew: true);
        OnUI_MyUpdate();
    }

    /// <summary>Chooses the film to share.</summary>
    [Op] public void OnUpLoading() => FilmPicker.OnThisLine(ChooseVideo);

    [Op]
    public void OnClickUploadVideo()
    {
        if (!AppraiseModule.Accepts(m_UIInput.Text)) return;
        // The player's films that nobody else sees yet count too: with 2 stored, a third is
        // refused.
        if (Store.GetMyVideoKey(SystemID).Count >= MostOwn)
        {
            this.CreateTipsText(TooMany);
            return;
        }
        // The draft carries the text, as VideoModule.RequestShare sends info.content along with
        // the film's address.
        Upload.content = m_UIInput.Text;
        Upload.UpLoad();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.AppraiseView;
    }

    protected override void RegistEvent()
    {
        Listen(VideosEvents.VideoModuleUI_Update, _ => OnUI_Update());
        Listen(VideosEvents.VideoModuleUI_MyUpdate, _ => OnUI_MyUpdate());
        Listen(VideosEvents.UI_PlayerMyOfficial, entry => OnUI_PlayerMyOfficial((long)entry!));
        Listen(VideosEvents.VideoModuleCS_MyUpdate, On_CS_MyApplyCD);
    }

    /// <summary>
    /// The lists are given calls without anew, which ask for more films than are held.
    /// </summary>
    protected override void OnInit()
    {
        (m_loopPool.m_function, m_MyLoopPool.m_function) = (() => ApplyCD(), () => MyApplyCD());
        ShowPage(HideEvent.官方视频高亮);
        ShowForm();
    }

    /// <summary>
    /// Upload is read at the click, so the film goes to that system's draft even if the screen is
    /// gone by the time it is chosen. The form is redrawn just for a living screen.
    /// </summary>
    private void ChooseVideo() => FilmPicker.ChooseFor(Upload, () =>
    {
        if (this.Alive()) ShowForm();
    });

    /// <summary>
    /// Asks for 5 films if anew, else for 5 more than are held: with 5 held, for 10, as the answer
    /// replaces the list from its start. VideoModule sets both flags when the answer comes, so a
    /// call in between does nothing.
    /// </summary>
    private static void ApplyCD(bool anew = false)
    {
        if (!IsRequestContinue || !IsRequestServer) return;
        IsRequestServer = false;
        VideoModule.RequestShared(SystemID, anew);
    }

    private static void MyApplyCD(bool anew = false)
    {
        if (!IsMyRequestContinue || !IsMyRequestServer) return;
        IsMyRequestServer = false;
        VideoModule.RequestOwn(SystemID, anew);
    }

    // A film has been shared, maybe on the page of another land.
    private void On_CS_MyApplyCD(object? land)
    {
        // Another system's number, or null, leaves the text in the field as it is.
        if (Equals(land, SystemID)) m_UIInput.Forget(ref Upload.content);
        MyApplyCD();
    }

    private void OnUI_Update()
    {
        Show(m_loopPool, m_Label, Store.GetVideoKey(SystemID));
        // The row beside the large player shows a film as well, so it is filled again.
        m_item.OnResetUI();
    }

    private void OnUI_MyUpdate()
    {
        Show(m_MyLoopPool, m_MyLabel, Store.GetMyVideoKeyNegative(SystemID));
        ShowForm();
    }

    private void ShowForm()
    {
        m_videoName.Text = Upload.UploadVideoName;
        btnPreview.path = Upload.UpLoadingPath;
        // An empty path means that no film has been chosen, so there is nothing to preview.
        btnPreview.Node.Shown = Upload.UpLoadingPath != "";
        transfer.Show(Upload, "");
    }

    private static void Show(LoopPool list, Label none, List<long> films)
    {
        none.Node.Shown = films.Count == 0;
        list.SetList(films);
        list.UpdateUI();
    }
}
