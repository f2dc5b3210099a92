namespace Lantern.Game.Features.MainCity;

// The sign that the server's answer is late. The game goes on under it.
public partial class MainModule
{
    private const string UPDATE_WAIT_TIME = "UPDATE_WAIT_TIME", WaitPage = "NetWaitView";

    /// <summary>The seconds after which no answer is expected any more.</summary>
    private const float LongestWait = 12;

    private static Node? waitNetView;

    private static void OnNetWaitAdd(object? _)
    {
        if (waitNetView.Alive()) return;
        waitNetView = Content.Make(WaitPage, UIManager.Instance.UIRoot);
        LoopListener.getInstance.addTimeLoopListener(UPDATE_WAIT_TIME, LongestWait, GiveUp);
    }

    private static void GiveUp(object? _)
    {
        GameConfigSpace.Instance?.EventPool.Clear();
        OnNetWaitRemove(null);
    }

    private static void OnNetWaitRemove(object? _)
    {
        LoopListener.getInstance.removeTimeLoopListener(UPDATE_WAIT_TIME, GiveUp);
        waitNetView?.Destroy();
        waitNetView = null;
    }
}
