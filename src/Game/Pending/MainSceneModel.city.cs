namespace Lantern.Game.Features.MainCity;

// Until the screen module makes actors, the city does not wait for them.
public partial class MainSceneModel
{
    public override bool isLoadFinish => DispatchMethod.IsHeard("SCREEN_MODEL_ADD") ? base.isLoadFinish : isLoadEntityFinish;
}
