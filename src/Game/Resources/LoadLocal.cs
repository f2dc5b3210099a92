namespace Lantern.Game.Resources;

/// <summary>Reads downloaded files from the data folder. A file that is missing or broken gives way to the built-in copy.</summary>
public class LoadLocal : LoadInside
{
    // A bundle stays open for the run: living nodes may show its pictures long after its record was released.
    private readonly HashSet<string> _open = [];

    protected override void Read(LoadVo record)
    {
        if (loadLocalComplete(record)) return;
        Fail(record, "unreadable");
        record.loadType = LoadType.Inside;
        base.Read(record);
    }

    private bool loadLocalComplete(LoadVo record)
    {
        object? target = record.IsText ? DataFolder.ReadText(record.path) : OpenBundle(record) ? BuiltIn.Handle(record) : null;
        if (target != null) record.setTarget(target);
        return target != null;
    }

    /// <summary>Lays a downloaded bundle over the built-in content, once.</summary>
    public bool OpenBundle(LoadVo record) =>
        _open.Contains(record.path) || DataFolder.Read(record.path) is { } bytes && Content.Open(bytes) != null && _open.Add(record.path);
}
