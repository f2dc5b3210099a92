namespace Lantern.Game.App;

public partial class AppConfig { public void UnlockScreen(Node focus) { } }
