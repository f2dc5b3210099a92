namespace Lantern.Game.Resources;

/// <summary>Reads built-in resources: inside the call, or a frame later when asked to.</summary>
public class LoadInside : LoadWeb
{
    public override void load(LoadVo record, bool asy, bool flush)
    {
        // A synchronous read bypasses the queue, so that it is done on return.
        if (asy || loadVos.Contains(record))
        {
            base.load(record, asy, flush);
            return;
        }
        Read(record);
        Finish(record);
    }

    protected override IEnumerable<Rest> loadFile(LoadVo record)
    {
        yield return Rest.Frame;
        Read(record);
    }

    protected virtual void Read(LoadVo record) => record.setTarget(BuiltIn.Read(record));
}
