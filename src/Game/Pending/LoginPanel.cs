namespace Lantern.Game.Pending;

public partial class LoginPanel { public static int loginCount; }
