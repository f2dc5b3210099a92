namespace Lantern.Game.Features.Videos;

/// <summary>Asks for shared films, and plays them once the server agrees.</summary>
public class VideoModule : ModuleBase
{
    private const int Refused = 740003, NotFetched = 740004, Fetching = 740005, Busy = 740014, Title = 740002, PageSize = 5;

    private static AppraiseInfo? _wanted;

    private static VideoVo Store => VideoVo.Instance;

    public static void Watch(AppraiseInfo info)
    {
        _wanted = info;
        RoleManager.Request(VideosEvents.CS_SeeVido, info.evaluate, info.index, 1);
    }

    /// <summary>Asks for the next films of a system.</summary>
    public static void RequestShared(int system) =>
        RoleManager.Request(VideosEvents.CS_LoadPVEOpinion, system, 0, true, Store.GetVideoKey(system).Count + PageSize);

    public static void RequestOwn(int system) =>
        RoleManager.Request(VideosEvents.CS_LoadRolePVEOpinion, system, 0, true, Store.GetMyVideoKey(system).Count + PageSize);

    public override void addEvents()
    {
        OnPush(VideosEvents.SC_SeeVido_Ret, reply => OnVerdict(reply.Int(0) > 0));
        OnPush(VideosEvents.SC_LoadPVEOpinion, reply =>
        {
            VideoSystemPanel.IsRequestContinue = Store.SaveDataAll(reply.Text(0)) > 0;
            Store.SetPraiseType(reply.Text(2));
        }, VideosEvents.VideoModuleUI_Update);
        OnPush(VideosEvents.SC_LoadRolePVEOpinion, reply => Store.SaveDateMyInfo(reply.Text(0)), VideosEvents.VideoModuleUI_MyUpdate);
    }

    public override void revert() => Store.Revert();

    private void OnVerdict(bool allowed)
    {
        if (_wanted is not { } info) return;
        _wanted = null;
        if (!allowed) this.CreateTipsText(Refused);
        else if (info.IsOwnFilm) Play(info, info.url);
        else if (info.IsHasLocalVideo) Play(info, info.LocalPath);
        else if (URLSaveFile.Instance.isDownLoading) this.CreateTipsText(Busy);
        else
        {
            this.CreateTipsText(Fetching);
            URLSaveFile.Instance.SaveFile(info.Address, info.VideoLocalName);
            URLSaveFile.Instance.OnURLSaveFileDelegate = name =>
            {
                if (name == "") this.CreateTipsText(NotFetched);
                else Play(info, info.LocalPath);
            };
        }
    }

    private void Play(AppraiseInfo info, string path) => PlayVideo.Open(path, $"{info.name}{this.GetText(Title)}{info.Words}");
}
