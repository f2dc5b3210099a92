namespace Lantern.Game.Resources;

/// <summary>
/// While no update mode is on, serves the records of the content host from their built-in copies, which are saved like downloads.
/// </summary>
public class LoadInsideToWeb : LoadInside
{
    protected override void Read(LoadVo record)
    {
        record.loadType = LoadType.Inside;
        base.Read(record);
        record.loadType = LoadType.Web;
    }
}
