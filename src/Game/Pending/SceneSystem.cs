namespace Lantern.Game.Pending;

public partial class SceneSystem : Component;
