namespace Lantern.Game.App;

/// <summary>Reads downloaded files from the data folder. A file that is missing or broken gives way to the built-in copy.</summary>
public class LoadLocal : LoadInside
{
    // A bundle stays open for the run: living nodes may show its pictures long after its record was released.
    private readonly HashSet<string> _open = [];

    protected override void Read(LoadVo record)
    {
        if (record.IsText && DataFolder.ReadText(record.path) is { } text) record.setTarget(text);
        else if (!record.IsText && OpenBundle(record)) record.setTarget(BuiltIn.Handle(record));
        else
        {
            Fail(record, "unreadable");
            record.loadType = LoadType.Inside;
            base.Read(record);
        }
    }

    /// <summary>Lays a downloaded bundle over the built-in content, once.</summary>
    public bool OpenBundle(LoadVo record) =>
        _open.Contains(record.path) || DataFolder.Read(record.path) is { } bytes && Content.Open(bytes) != null && _open.Add(record.path);
}
