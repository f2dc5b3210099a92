namespace Lantern.Game.Pending;

public partial class SceneManager : Component { public static Scene? Current => null; public static SceneManager? getInstance() => null; public void closeAllScene() { } }
