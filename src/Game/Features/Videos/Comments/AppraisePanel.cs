namespace Lantern.Game.Features.Videos;

/// <summary>The comments of one thread, and a line to write another.</summary>
public class AppraisePanel : UIBaseView
{
    private const int Titles = 290000, PageSize = 5;

    /// <summary>No request for a further page is under way.</summary>
    [Lasts(One.Login)] public static bool RequestServer = true;

    [Bound] public TextInput m_UIInput = null!;
    [Bound] public Label m_titleName = null!;
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public AppraiseChatArea m_chatArea = null!;

    public List<AppraiseInfo> curAppraiselist = [];

    // The text that was sent. It stays in the input until the server has accepted it.
    private string _sent = "";

    // The server has not answered yet. If the player presses Return again meanwhile, the comment is not sent twice.
    private bool _waits;

    private static AppraiseVO Store => AppraiseVO.Instance;

    /// <summary>[1, link, the text without it] or [0, no link, text]. Runs of white space become one blank before the link goes.</summary>
    public static List<object> Prepare(string typed)
    {
        var words = typed.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var text = string.Join(' ', words);
        return Array.Find(words, word => word.Contains("http://") || word.Contains("https://")) is { } link
            ? [1, link, text.Replace(link, "")]
            : [0, AppraiseInfo.NoLink, text];
    }

    [Op]
    public void OnClickAddOpinion()
    {
        if (_waits || !AppraiseModule.Accepts(m_UIInput.Text)) return;
        (_sent, _waits) = (m_UIInput.Text, true);
        DispatchMethod.dispatchEvent(VideosEvents.CS_AddOpinion, Prepare(_sent));
    }

    [Op] public override void OnClose() => CloseView(VideosEvents.APPRAISE_MODEL_REMOVE);

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.AppraiseView;
    }

    protected override void RegistEvent()
    {
        Listen(VideosEvents.SC_AddOpinionRet, _ => _waits = false);
        Listen(AppEvents.BREAK_PAGE_REMOVE, _ => _waits = false);
        Listen(VideosEvents.UI_RESET_APPRAISE_REPORT, _ => ShowOwn());
        Listen(VideosEvents.AppraiseModuleUI_Update, _ => Redraw());
        Listen(VideosEvents.UI_SHOW_PLAYER_DETAIL, info => m_chatArea.SetData((AppraiseInfo)info!));
    }

    protected override void OnInit()
    {
        m_titleName.SetText(Titles, (int)Store.curAppraiseType - 1);
        m_loopPool.m_function = RequestPage;
        Show(Store.GetCurAppraises());
        m_loopPool.Reposition();
    }

    private void Show(List<AppraiseInfo> comments)
    {
        curAppraiselist = comments;
        m_loopPool.SetList(comments.ConvertAll(info => info.UUID));
        m_loopPool.UpdateUI();
    }

    // Rows keep their places, as otherwise a row would jump away when the player likes it.
    private void Redraw()
    {
        var comments = Store.GetCurAppraises();
        Show([.. curAppraiselist.Intersect(comments).Union(comments)]);
    }

    // Scrolls to the player's new comment, which stands below the best liked ones and may be out of sight.
    private void ShowOwn()
    {
        var known = curAppraiselist;
        Show(Store.GetCurAppraises());
        var place = curAppraiselist.FindIndex(info => info.IsMyItem && !known.Contains(info));
        var travel = curAppraiselist.Count * m_loopPool.GridSize - m_loopPool.PanelSize;
        if (place >= 0) m_UIInput.Forget(ref _sent);
        if (place >= 0 && travel > 0) m_loopPool.SetProgress((place - 1) * m_loopPool.GridSize / travel);
    }

    private void RequestPage()
    {
        if (Store.IsGetPingLunInfo || !RequestServer) return;
        RequestServer = false;
        RoleManager.Request(VideosEvents.CS_GetOpinionInfo, Store.curEvaluateId, 0, true, curAppraiselist.Count + PageSize);
    }
}
