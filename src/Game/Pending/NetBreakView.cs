namespace Lantern.Game.Pending;

public partial class NetBreakView { public const float ReconnectIngnoreTime = 0.8f, SilenceReconnectTime = 2; public const int MaxRetryTime = 3; }
