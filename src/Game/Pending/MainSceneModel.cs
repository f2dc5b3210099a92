namespace Lantern.Game.Pending;

public partial class MainSceneModel : Scene;
