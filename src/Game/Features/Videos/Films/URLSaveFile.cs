namespace Lantern.Game.Features.Videos;

/// <summary>Fetches a shared film and keeps it, one at a time. An older file stays until the new one is whole.</summary>
public class URLSaveFile : Singleton<URLSaveFile>
{
    // A film that is gone can be fetched again.
    private const long MostBytes = 1L << 30;

    private Transfer? wwwDownLoading;
    private float startTime;

    /// <summary>Gets the name of the kept file, or "" if there is none.</summary>
    public Action<string>? OnURLSaveFileDelegate;

    /// <summary>The film that was kept last.</summary>
    public string save_path = "";

    public bool isDownLoading => wwwDownLoading != null;

    public Transfer? DownLoadInfo => wwwDownLoading;

    // All of these are −1 while nothing is fetched.
    public double UsedTime => isDownLoading ? Now.Real - startTime : -1;
    public float Size => DownLoadInfo?.Size ?? -1;
    public float BytesDownloaded => DownLoadInfo?.Received ?? -1;

    /// <summary>0 to 1.</summary>
    public float Progress => isDownLoading ? BytesDownloaded / Math.Max(1, Size) : -1;

    private static string Folder => Path.Combine(Folders.Kept, "films");

    /// <param name="name">A plain file name, as <see cref="AppraiseInfo.VideoLocalName"/> finds it.</param>
    public static string PathOf(string name) => Path.Combine(Folder, name);

    /// <summary>
    /// Keeps a film that the player has shared, so that it need not be fetched again. It may be large, so it is copied in the background.
    /// </summary>
    public static void Keep(string path, string name, Action done)
    {
        var stage = Engine.Stage.Current;
        Task.Run(() =>
        {
            Keep(name, () => File.ReadAllBytes(path));
            stage.Post(done);
        });
    }

    /// <summary>Makes the folder of a file.</summary>
    public static void CreateFolderEnd(string path) => Directory.CreateDirectory(Path.GetDirectoryName(path)!);

    public void SaveFile(string address, string name)
    {
        if (isDownLoading) return;
        startTime = Now.Real;
        wwwDownLoading = Web.Get(address, transfer =>
        {
            wwwDownLoading = null;
            OnURLSaveFileDelegate?.Invoke(
                Keep(name, () => transfer.Error == "" ? transfer.Bytes : throw new IOException(transfer.Error)) ? name : "");
        });
    }

    private static bool Keep(string name, Func<byte[]> film)
    {
        try
        {
            var bytes = film();
            CreateFolderEnd(PathOf(name));
            SafeFile.Write(PathOf(name), bytes);
            Instance.save_path = PathOf(name);
            Folders.ThinOut(Folder, "*.film", MostBytes);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            MyDebug.Log($"The film was not kept: {error.Message}");
            return false;
        }
    }
}
