namespace Lantern.Game.Resources;

/// <summary>Fetches records from the content host, one after the other. The base of all loaders.</summary>
public class LoadWeb : Component
{
    /// <summary>Seconds without a new byte after which a download counts as failed.</summary>
    public const float SilenceTimeout = 15;
    private const long Megabyte = 1024 * 1024, LargestList = 16 * Megabyte;

    public readonly List<LoadVo> loadVos = [];
    public LoadManager.LoadComplete? loadComplete;

    /// <summary>Queues a record; with <paramref name="flush"/>, a queue that holds it already is started again.</summary>
    public virtual void load(LoadVo record, bool asy, bool flush)
    {
        if (!loadVos.Contains(record))
        {
            record.asy = asy;
            loadVos.Add(record);
        }
        else if (!flush) return;

        var first = loadVos[0];
        if (first.isPreLoad) return;
        first.isPreLoad = true;
        Run(ReadFirst(first));
    }

    protected override void OnFrame()
    {
        if (loadVos is [{ isPreLoad: false } first, ..]) load(first, first.asy, true);
    }

    /// <summary>Reads one record, over as many frames as it takes.</summary>
    protected virtual IEnumerable<Rest> loadFile(LoadVo record)
    {
        var address = record.getLoadPath;
        MyDebug.Log("LoadWebloadFile==" + address);
        var error = IsTrusted(address) ? null : "the content host must speak https";
        if (error == null)
        {
            var done = false;
            var transfer = Web.Get(address, _ => done = true);
            var (received, heard) = (0L, Now.Real);
            while (!done && error == null)
            {
                yield return Rest.Frame;
                if (transfer.Received != received) (received, heard) = (transfer.Received, Now.Real);
                if (received > LargestSize(record)) error = "larger than listed";
                else if (!done && Now.Real - heard > SilenceTimeout) error = "no answer";
            }
            if (!done) transfer.Stop();
            error ??= splitData(record, transfer);
        }
        if (error != null) Fail(record, error);
    }

    /// <summary>Hands a record back to the manager.</summary>
    protected virtual void Finish(LoadVo record)
    {
        record.isPreLoad = false;                   // a downloaded record is read a second time, from the disk
        loadComplete?.Invoke(record);
    }

    protected static void Fail(LoadVo record, string error)
    {
        record.mIsDownloadSucess = false;
        Log.Write(Log.Warning, $" loadFile Fail {error} path {record.getLoadPath}");
    }

    private IEnumerator<Rest> ReadFirst(LoadVo record)
    {
        foreach (var rest in loadFile(record)) yield return rest;
        loadVos.Remove(record);
        Finish(record);
    }

    // The host also delivers the main script, so it must prove who it is, unless it is this machine.
    private static bool IsTrusted(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == "https" || uri is { Scheme: "http", IsLoopback: true });

    // Takes the answer into the record, or tells what is wrong with it.
    private static string? splitData(LoadVo record, Transfer transfer)
    {
        if (transfer.Status != 200 || transfer.Error != "") return $"{transfer.Status} {transfer.Error}";
        if (record.size != "0" && Math.Abs(transfer.Bytes.Length - record.Megabytes * Megabyte) > Leeway(record)) return "wrong size";
        if (!record.IsText)
        {
            if (Content.Open(transfer.Bytes) is not { } pack) return "not a bundle";
            Content.Close(pack);
        }
        record._bytes = transfer.Bytes;
        return null;
    }

    private static double LargestSize(LoadVo record) => record.size == "0" ? LargestList : record.Megabytes * Megabyte + Leeway(record);

    // A listed size is rounded: it may be off by one in its last digit.
    private static double Leeway(LoadVo record) =>
        Megabyte / Math.Pow(10, record.size.IndexOf('.') is >= 0 and var dot ? Math.Min(record.size.Length - dot - 1, 4) : 0);
}
