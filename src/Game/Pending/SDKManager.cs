namespace Lantern.Game.Pending;

public static partial class SDKManager { public static int GetchannelID() => 0; }
