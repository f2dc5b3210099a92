namespace Lantern.Game.Features.Videos;

/// <summary>For developers: sends a film to the file service, fetches it back in pieces, and shows the progress of both.</summary>
public class URLControl : UIBaseView
{
    public const string Template = "URLControl@01", PATH = SdkEvents.URLControlPATH;

    private const string TestFilm = "films/beat.film";
    private const int Patience = 5000;

    [Bound] public Label m_path = null!, m_appPath = null!, m_UsedTime = null!, m_UsedProgress = null!;

    private string _address = "";
    private HTTPDownLoad? _pieces;

    private static URLUpLoadFile Up => URLUpLoadFile.Instance;
    private static string Copy => URLSaveFile.PathOf("bench.film");

    [Op]
    public void OpenFile() => FilmPicker.Choose(path =>
    {
        if (this.Alive()) Send(path);
    });

    /// <summary>Sends one of the game's own films.</summary>
    [Op] public void ForFile() => Send(Path.Combine(Content.Folder, TestFilm));

    /// <summary>Fetches the film that was sent last. A press during that stops it, and the next one continues.</summary>
    [Op]
    public void DownLoadFile()
    {
        if (_pieces is { Status: 0, Progress: < 1 } busy) busy.Close();
        _pieces = _pieces == null || _pieces.Status != 0 ? new HTTPDownLoad(_address, Copy, Patience) : null;
        _pieces?.DownLoad();
    }

    /// <summary>Plays the film fetched here or, without one, the last that a player fetched, and writes its picture beside it.</summary>
    [Op]
    public void OnPlayVideo()
    {
        var film = File.Exists(Copy) ? Copy : URLSaveFile.Instance.save_path;
        if (!File.Exists(film)) return;
        SaveToJPG.SaveJPGByID(film);
        PlayVideo.PlayVideoByPath(film, film);
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;

    protected override void OnInit()
    {
        m_appPath.Text = Folders.Kept;
        URLSaveFile.CreateFolderEnd(Copy);
    }

    protected override void OnFrame()
    {
        if (Up.isUpLoading) m_path.Text = Up.fileNamePath;
        var fetched = URLSaveFile.Instance;
        m_UsedTime.Text = Up.isUpLoading ? $"{Up.UsedTime:0.0} s"
            : fetched.isDownLoading ? $"{fetched.UsedTime:0.0} s"
            : _pieces?.Error ?? "";
        m_UsedProgress.Text = Up.isUpLoading ? $"{Up.Progress:P0}"
            : fetched.isDownLoading ? $"{fetched.BytesDownloaded} / {fetched.Size}"
            : _pieces == null ? "" : $"{_pieces.Progress:P0} / {_pieces.TotalLength}";
    }

    private void Send(string path)
    {
        Up.OnUpLoadingDelegate = (address, status) =>
        {
            _address = address;
            if (this.Alive()) m_path.Text = address == "" ? $"{status}" : address;
        };
        Up.Start(path);
    }
}
