namespace Lantern.Game.App;

/// <summary>A timer for watching the network. Broken connections are found by <see cref="SocketMsgList"/>, so it only ticks.</summary>
public class CheckNetwork : Singleton<CheckNetwork>
{
    public const string Check = "UIManager_CheckNetwork";

    public void OnStart() => LoopListener.getInstance.addTimeLoopListener(Check, 3, NotNetworkTips, 0);
    public void OnReset() => LoopListener.getInstance.removeTimeLoopListener(Check, true, null);
    public void NotNetworkTips(object? _) { }
}
