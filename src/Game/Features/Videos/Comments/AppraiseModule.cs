namespace Lantern.Game.Features.Videos;

/// <summary>Asks for comments, sends the player's own, and hands the answers to the store.</summary>
public class AppraiseModule : ModuleBase
{
    private const int NewComment = -1, Save = 0, Delete = 1, Deleted = 2;
    private const int EmptyText = 290008, NoFilm = 740006, FilmsTooLarge = 740026;

    // By error code, from 1.
    private static readonly int[] ErrorTexts =
        [290004, 290005, 290006, 290007, 290009, 290010, 290011, 290012, 290013, NoFilm, FilmsTooLarge];

    private static AppraiseVO Store => AppraiseVO.Instance;

    /// <summary>Whether a typed text may be sent; if not, the player has been told why.</summary>
    public static bool Accepts(string text)
    {
        if (!string.IsNullOrWhiteSpace(text)) return !Store.IsSensitive(text);
        Store.CreateTipsText(EmptyText);
        return false;
    }

    public static void RequestEdit(AppraiseInfo info, string text) => RequestChange(info, text, Save);

    public static void RequestFilm(AppraiseInfo info, string address) =>
        RoleManager.Request(VideosEvents.CS_AddOpinion, info.evaluate, info.content, Store.GetEndIndex, info.index, address, Save);

    public static void RequestDelete(AppraiseInfo info) => RequestChange(info, info.content, Delete);

    public override void addEvents()
    {
        Screen(UIConfig.AppraiseView, VideosEvents.APPRAISE_MODEL_ADD, VideosEvents.APPRAISE_MODEL_REMOVE);
        Listen(VideosEvents.CS_GetOpinionInfo, _ => RequestThread());
        Listen(VideosEvents.CS_AddOpinion, RequestNew);
        Listen(StageEvents.CC_LevelComments, thread =>
            (Store.IsGetDanMuInfo, Store.curEvaluateId) = (true, thread as int? ?? Store.curEvaluateId));
        OnReply(VideosEvents.SC_GetOpinionInfoRet, OnList);
        OnSuccess(VideosEvents.SC_AddOpinionRet, OnSaved);
        OnSuccess(VideosEvents.SC_PraiseRet, reply => OnMarked(reply, true));
        OnSuccess(VideosEvents.SC_UndoPraiseRet, reply => OnMarked(reply, false));
    }

    private static void RequestThread()
    {
        AppraisePanel.RequestServer = true;
        RoleManager.Request(VideosEvents.CS_GetOpinionInfo, Store.curEvaluateId, Store.GetStartIndex, true);
    }

    private static void RequestNew(object? payload)
    {
        if (payload is not (List<object> and [int hasLink, string link, string text])) return;
        RoleManager.Request(VideosEvents.CS_AddOpinion,
            Store.curEvaluateId, text, Store.GetEndIndex, NewComment, hasLink == 1 ? link : AppraiseInfo.NoLink);
    }

    private static void RequestChange(AppraiseInfo info, string text, int operation) =>
        RoleManager.Request(VideosEvents.CS_AddOpinion, info.evaluate, text, Store.GetEndIndex, info.index, info.url, operation);

    private void OnSuccess(string name, Action<Reply> handler) => OnReply(name, reply =>
    {
        if (reply.Int(0) == 1) handler(reply);
        else if (ErrorTexts.ElementAtOrDefault(reply.Int(1) - 1) is > 0 and var text) this.CreateTipsText(text);
    });

    // A further page is added to the open list; any other answer replaces the list.
    private static void OnList(Reply reply)
    {
        var isPage = !AppraisePanel.RequestServer;
        AppraisePanel.RequestServer = true;
        if (!isPage) Store.Forget(Store.curEvaluateId);
        Store.IsGetPingLunInfo = Store.SaveData(reply.Text(0)) == 0;
        Store.SaveData(reply.Text(1));
        Store.SavePerSonalVideoData(reply.Text(5));
        if (reply.Int(2) == 1)
        {
            Store.SetPraiseType(reply.Text(3), isPraise: true);
            Store.SetPraiseType(reply.Text(4), isPraise: false);
        }
        if (isPage) DispatchMethod.dispatchEvent(VideosEvents.AppraiseModuleUI_Update);
        else if (Store.IsAwaited) DispatchMethod.dispatchEvent(VideosEvents.APPRAISE_MODEL_ADD);
    }

    private static void OnSaved(Reply reply)
    {
        if (reply.Int(2) != Deleted)
        {
            Store.SaveData(reply.Text(1));
            foreach (var saved in reply.Table(1).Rows)
                VideoVo.Instance.MyUpLoadInfo.GetValueOrDefault(saved.Int("opinionID"))?.UpLoadingPath = "";
            VideoSystemPanel.IsMyRequestServer = VideoSystemPanel.IsMyRequestContinue = true;
            DispatchMethod.dispatchEvent(VideosEvents.VideoModuleCS_MyUpdate, reply.Table(1).Rows.FirstOrDefault()?.Int("opinionID"));
            DispatchMethod.dispatchEvent(VideosEvents.UI_RESET_APPRAISE_REPORT);
            return;
        }
        var gone = CommonFunction.GetGetUnserializeFormDicPack(reply.Text(3));
        if (!gone.TryGetValue("opinionId", out var thread) || !gone.TryGetValue("idx", out var index)) return;
        Store.DeleteDate(ColumnText.IntOrZero(thread), ColumnText.IntOrZero(index));
        VideoVo.Instance.DeleteDate(ColumnText.IntOrZero(thread), ColumnText.IntOrZero(index));
        DispatchMethod.dispatchEvent(VideosEvents.AppraiseModuleUI_Update);
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_Update);
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_MyUpdate);
    }

    private static void OnMarked(Reply reply, bool set)
    {
        VideoVo.Instance.ChangePraiseTypeSingle(reply.Int(1), reply.Int(2), set, reply.Int(3));
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_Update);
        Store.ChangePraiseTypeSingle(reply.Int(1), reply.Int(2), set, reply.Int(3));
        DispatchMethod.dispatchEvent(VideosEvents.AppraiseModuleUI_Update);
    }
}
