/*
 * Creates the ChapterView before the base set-up runs and disposes of it after the base teardown;
 * isOpenView also needs its node alive.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>Owns the main screen of the city.</summary>
public class ChapterModel : ModelBase<MainModelVo>
{
    public ChapterView? view;

    public bool isOpenView => view != null && view.view.Alive();

    public override void create()
    {
        view = new ChapterView();
        base.create();
    }

    public override void dispose()
    {
        base.dispose();
        view?.dispose();
    }
}
