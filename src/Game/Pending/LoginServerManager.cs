namespace Lantern.Game.Pending;

public partial class LoginServerManager { public static bool isNetBreakLogin; }
