namespace Lantern.Game.Pending;

// Enough of the city's opening for a login to end; its units have no actors yet.
public partial class MainSceneModel : Scene
{
    public override bool isLoadFinish => isLoadEntityFinish;

    public override void open()
    {
        LoadManager.getInstance.enterMainView();
        base.open();
        (GameData.mainScene, GameData.isLoadingSence) = (true, false);
        if (isFirstLogin && !LoadingView.isShow) DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Login);
    }
}
