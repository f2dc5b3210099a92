/*
 * Runs scene records through the queue of LoadWeb, replacing only the reading step.
 */
namespace Lantern.Game.Resources;

/// <summary>Opens scenes, built in or downloaded; always over several frames.</summary>
public class LoadScene : LoadWeb
{
    public override void load(LoadVo record, bool asy, bool flush) => base.load(record, true, flush);

    protected override IEnumerable<Rest> loadFile(LoadVo record)
    {
        MyDebug.Log($"LoadScene： {record.id} asy:= {record.asy} _loadVo.getLoadPath： {record.getLoadPath}");
        // The bundle is opened before the lookup below, which may depend on it. Fail only marks
        // the record; the base still finishes it.
        if (record.loadType == LoadType.Local && !Node.Need<LoadLocal>().OpenBundle(record)) Fail(record, "unreadable");
        if (Content.Has(record.id)) yield return Rest.For(Stage.Current.Open(record.id, record.isAdd));
        else Fail(record, "no such scene");
    }
}
