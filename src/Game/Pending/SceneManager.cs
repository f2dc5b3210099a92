namespace Lantern.Game.Pending;

public partial class SceneManager : Component;
