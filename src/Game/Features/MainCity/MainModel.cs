/*
 * Shows a title page and turns its two buttons into events. MainModel makes the view and passes
 * its data on at each update, while MainView looks up the page's parts and handles the clicks.
 * Closing goes through MAIN_MODEL_REMOVE, on which MainModule disposes of the model and with it
 * the view.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>
/// Owns the older title page. Touch players get there from the choice of drums; on a development server the console opens it
/// with "event#MAIN_MODEL_ADD".
/// </summary>
public class MainModel : ModelBase<MainModelVo>
{
    public MainView view = null!;

    public override void create()
    {
        base.create();
        view = new MainView(MainModelVo.Instance);
    }

    public override void addEvent() => Listen(MainCityEvents.MAIN_MODEL_UPDATE, update);

    public override void update()
    {
        base.update();
        // The shared store steps in while no data has been set, as when the title is opened
        // without a payload.
        view.update(data ?? MainModelVo.Instance);
    }

    /// <summary>
    /// Fits the listener's signature; the payload is dropped and does not replace data.
    /// </summary>
    public void update(object? _) => update();

    public override void dispose()
    {
        base.dispose();
        view.dispose();
    }
}

/// <summary>The title page: a tap anywhere leads to the opening.</summary>
public class MainView(MainModelVo data) : ViewBase<MainModelVo>(data)
{
    public Node view = null!;
    public Button bnt = null!, quitgame = null!;
    public Label mainlabel = null!;

    public override void create(MainModelVo data)
    {
        // The parts are found by node name, so these names must match those in the page.
        view = Content.Make(nameof(MainView), UIManager.Instance.UIRoot)!;
        (bnt, quitgame) = (view.Search("Bnt_Main_Key")!.Need<Button>(), view.Search("Bnt_Main_Close")!.Need<Button>());
        mainlabel = view.Search("Main_View_Label")!.Need<Label>();
        Pointer.Selected = bnt.Node;
        ReadEntity.chaptap = 1;
        mainlabel.Text = DisplayLanguage.Pick("点击屏幕开始游戏", "Tap the screen to begin");
        base.create(data);
    }

    public override void addEvents()
    {
        bnt.Clicks.Add(_ => click());
        quitgame.Clicks.Add(_ => gamequit());
    }

    public override void dispose()
    {
        base.dispose();
        view.Destroy();
    }

    /// <summary>
    /// Only closes the title page; unlike click, it asks for no opening afterwards.
    /// </summary>
    public void gamequit() => DispatchMethod.dispatchEvent(MainCityEvents.MAIN_MODEL_REMOVE);

    private static void click()
    {
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(MainCityEvents.BEGIN_ANIM_VIEW_ADD);
    }
}
