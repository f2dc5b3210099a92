namespace Lantern.Game.Pending;

public partial class LoadingView { public static bool isShow; }
