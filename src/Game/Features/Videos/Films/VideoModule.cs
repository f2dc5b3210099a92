namespace Lantern.Game.Features.Videos;

/// <summary>Asks for shared films, and whether the player may see one.</summary>
public class VideoModule : ModuleBase
{
    private const int Refused = 740003, Title = 740002, Price = 740019, PageSize = 5, Newest = 0, NewComment = -1, Save = 0;

    [Lasts(One.Login)] private static Action? _allowed;

    /// <summary>The system whose list was asked for from its beginning. If the answer is empty, the system has no films.</summary>
    [Lasts(One.Login)] private static int _sharedAnew, _ownAnew;

    private static VideoVo Store => VideoVo.Instance;

    /// <summary>The player has to pay for the film.</summary>
    public static bool Costs(AppraiseInfo info) => info is { downloadCost: > 0, IsHaveBuyVideo: false, IsMyItem: false };

    /// <summary>Calls back if the server lets the player see a film. If it has a price, the player is asked first, and pays once.</summary>
    /// <param name="isAsked">The player has agreed to pay.</param>
    public static void See(AppraiseInfo info, Action goOn, bool isAsked = false)
    {
        if (Costs(info) && !Till.Covers(PriceType.gold, info.downloadCost)) return;
        if (isAsked || !Costs(info)) Ask();
        else Tips.CreateTipsBox(Ask, string.Format(info.GetText(Price), info.downloadCost));

        void Ask()
        {
            (Store.appraiseInfo, _allowed) = (info, goOn);
            RoleManager.Request(VideosEvents.CS_SeeVido, info.evaluate, info.index, 1);
        }
    }

    /// <summary>Plays a film that lies on the machine.</summary>
    public static void Watch(AppraiseInfo info) =>
        See(info, () => PlayVideo.PlayVideoByPath(info.LocalPath, $"{info.name}{info.GetText(Title)}{info.Words}"));

    /// <summary>Shares a film that the server has already taken in.</summary>
    public static void RequestShare(AppraiseInfo info, string address) =>
        RoleManager.Request(VideosEvents.CS_AddOpinion, info.evaluate, info.content, Newest, NewComment, address, Save, info.videoSize, 0);

    /// <summary>Asks for more films of a system, or for the newest: some may have been added, deleted or reviewed.</summary>
    public static void RequestShared(int system, bool anew)
    {
        if (anew) _sharedAnew = system;
        RoleManager.Request(VideosEvents.CS_LoadPVEOpinion, system, Newest, true, PageSize + (anew ? 0 : Store.GetVideoKey(system).Count));
    }

    public static void RequestOwn(int system, bool anew)
    {
        if (anew) _ownAnew = system;
        RoleManager.Request(VideosEvents.CS_LoadRolePVEOpinion, system, Newest, true,
            PageSize + (anew ? 0 : Store.GetMyVideoKey(system).Count));
    }

    public override void addEvents()
    {
        ListenFor<Lesson>(StoryEvents.CC_SHOW_LESSON, VideoSystemPanel.Show);
        ListenFor<FoeLesson>(StoryEvents.CC_SHOW_FOE_LESSON, PlayVideoButtonProperty.Show);
        Listen(SdkEvents.URLControlPATH, FilmPicker.Answer);
        OnPush(VideosEvents.SC_SeeVido_Ret, reply => OnVerdict(reply.Int(0) > 0));
        OnPush(VideosEvents.SC_LoadPVEOpinion, reply =>
        {
            (VideoSystemPanel.IsRequestServer, VideoSystemPanel.IsRequestContinue) = (true, Store.SaveDataAll(reply.Text(0)) > 0);
            if (!VideoSystemPanel.IsRequestContinue) Store.GetVideoKey(_sharedAnew).Clear();
            _sharedAnew = 0;
            AppraiseVO.Instance.SavePerSonalVideoData(reply.Text(1));
            Store.SetPraiseType(reply.Text(2));
            Store.SetPraiseType(reply.Text(3), isPraise: false);
        }, VideosEvents.VideoModuleUI_Update);
        OnPush(VideosEvents.SC_LoadRolePVEOpinion, reply =>
        {
            (VideoSystemPanel.IsMyRequestServer, VideoSystemPanel.IsMyRequestContinue) = (true, Store.SaveDateMyInfo(reply.Text(0)) > 0);
            if (!VideoSystemPanel.IsMyRequestContinue) Store.GetMyVideoKey(_ownAnew).Clear();
            _ownAnew = 0;
        }, VideosEvents.VideoModuleUI_MyUpdate);
    }

    private void OnVerdict(bool allowed)
    {
        if (Store.appraiseInfo is not { } info) return;
        (Store.appraiseInfo, info.isHaveBuyVideo) = (null, allowed);
        if (allowed) _allowed?.Invoke();
        else this.CreateTipsText(Refused);
    }
}
