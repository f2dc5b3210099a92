namespace Lantern.Game.Features.Videos;

/// <summary>Fetches a shared film and keeps it, one at a time. An older file stays until the new one is whole.</summary>
public class URLSaveFile : Singleton<URLSaveFile>
{
    private Transfer? wwwDownLoading;

    /// <summary>Gets the name of the kept file, or "" if there is none.</summary>
    public Action<string>? OnURLSaveFileDelegate;

    public static string Folder => Path.Combine(Folders.Kept, "films");

    public bool isDownLoading => wwwDownLoading != null;

    /// <summary>0 to 1, and −1 while nothing is fetched.</summary>
    public float Progress => wwwDownLoading is { } transfer ? transfer.Size > 0 ? (float)transfer.Received / transfer.Size : 0 : -1;

    /// <param name="name">A plain file name, as <see cref="AppraiseInfo.VideoLocalName"/> finds it.</param>
    public void SaveFile(string address, string name)
    {
        if (isDownLoading) return;
        wwwDownLoading = Web.Get(address, transfer =>
        {
            wwwDownLoading = null;
            OnURLSaveFileDelegate?.Invoke(Keep(transfer, name) ? name : "");
        });
    }

    private static bool Keep(Transfer transfer, string name)
    {
        try
        {
            if (transfer.Error != "") throw new IOException(transfer.Error);
            Directory.CreateDirectory(Folder);
            SafeFile.Write(Path.Combine(Folder, name), transfer.Bytes);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            MyDebug.Log($"The film was not fetched: {error.Message}");
            return false;
        }
    }
}
