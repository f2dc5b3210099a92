namespace Lantern.Game.Features.Videos;

// The transfer of a film to or from the server. It belongs to the comment, and goes on when the comment's screen is closed.
public partial class AppraiseInfo
{
    private const int NotFetched = 740004, Fetched = 740005, NoFilm = 740006, NotTaken = 740007, Busy = 740014,
        Sending = 740015, BadSize = 740016;
    private const int UnknownKind = 415;

    public bool UpLoading, DownLoading;

    /// <summary>A video that the player has chosen is being converted to a film.</summary>
    public bool IsInTheMaking;

    /// <summary>The path of the film on this machine that the player has chosen.</summary>
    public string UpLoadingPath = "";

    /// <summary>This is no comment yet: its film is to be shared as a new one.</summary>
    public bool IsVideoSystemVidoe;

    private Action? _fetched;

    /// <summary>The progress of the transfer or the conversion, 0 to 1.</summary>
    public float Progress =>
        UpLoading ? URLUpLoadFile.Instance.Progress : DownLoading ? URLSaveFile.Instance.Progress : IsInTheMaking ? FilmMaker.Progress : 0;

    public string UploadVideoName => Path.GetFileName(UpLoadingPath);

    /// <summary>Sends the chosen film, or says what is wrong with it.</summary>
    public void UpLoad()
    {
        var file = UpLoadingPath == "" ? null : new FileInfo(UpLoadingPath);
        var fault = URLUpLoadFile.Instance.isUpLoading ? Busy
            : file is not { Exists: true } ? NoFilm
            : file.Length is < URLUpLoadFile.Smallest or > URLUpLoadFile.Largest ? BadSize : 0;
        this.CreateTipsText(fault > 0 ? fault : Sending);
        if (fault > 0) return;
        UpLoading = true;
        URLUpLoadFile.Instance.OnUpLoadingDelegate = UpLoadingFinish;
        URLUpLoadFile.Instance.Start(UpLoadingPath);
    }

    /// <summary>Fetches the film, tells the player when it is there, and calls back.</summary>
    public void DownLoad(Action? fetched = null)
    {
        if (URLSaveFile.Instance.isDownLoading)
        {
            this.CreateTipsText(Busy);
            return;
        }
        (DownLoading, _fetched) = (true, fetched);
        URLSaveFile.Instance.OnURLSaveFileDelegate = DownLoadingFinish;
        URLSaveFile.Instance.SaveFile(Address, VideoLocalName);
    }

    private void UpLoadingFinish(string address, int answer)
    {
        if (address == "")
        {
            UpLoading = false;
            this.CreateTipsText(answer == UnknownKind ? NoFilm : NotTaken);
            ShowChange();
            return;
        }
        var role = RoleManager.Instance.GetMyId32();
        URLSaveFile.Keep(UpLoadingPath, NameIn(address), () =>
        {
            UpLoading = false;
            if (role != RoleManager.Instance.GetMyId32()) return;
            if (IsVideoSystemVidoe) VideoModule.RequestShare(this, address);
            else AppraiseModule.RequestFilm(this, address);
            ShowChange();
        });
    }

    private void DownLoadingFinish(string name)
    {
        DownLoading = false;
        this.CreateTipsText(name == "" ? NotFetched : Fetched);
        SaveJpg();
        ShowChange();
        if (name != "") _fetched?.Invoke();
    }

    private static void ShowChange()
    {
        DispatchMethod.dispatchEvent(VideosEvents.AppraiseModuleUI_Update);
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_Update);
    }
}
