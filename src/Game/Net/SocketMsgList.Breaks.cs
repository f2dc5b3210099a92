namespace Lantern.Game.Net;

// Noticing that the connection is gone.
public partial class SocketMsgList
{
    private float _netBreakTime;
    private int _retryTimes;
    private bool _isPaused;

    /// <summary>
    /// Reports a lost connection once per attempt to get it back: first silently, then with a count-down, at last for good.
    /// </summary>
    public void CheckNetBreakState()
    {
        if (GameData.isLoadingSence || _isPaused) return;
        var connected = Client.isConnected();
        if (connected || LoadingView.isShow)
        {
            (_netBreakTime, _retryTimes) = (0, 0);
            if (!connected && !LoginServerManager.isNetBreakLogin) ReportBreak(NetBreakReason.Disconnect);
            return;
        }

        _netBreakTime += Now.RealStep;
        if (_netBreakTime <= NetBreakView.ReconnectIngnoreTime || LoginServerManager.isNetBreakLogin) return;
        MyDebug.Log($"NetBreak NetBreakTime {_netBreakTime} {_retryTimes}");
        if (_netBreakTime <= NetBreakView.SilenceReconnectTime)
        {
            ReportBreak(NetBreakReason.Silence);
        }
        else if (++_retryTimes <= NetBreakView.MaxRetryTime)
        {
            ReportBreak(NetBreakReason.Retry);
        }
        else
        {
            _retryTimes = 0;
            ReportBreak(NetBreakReason.Disconnect);
        }
    }

    private static void ReportBreak(NetBreakReason reason)
    {
        LoginServerManager.isNetBreakLogin = true;
        MyDebug.Log("NetBreak reason " + reason);
        DispatchMethod.dispatchEvent(NetEvents.BREAK_PAGE_ADD, reason);
    }

    private void OnApplicationPause(bool paused)
    {
        _isPaused = paused;
        MyDebug.Log($"paused {paused}, connected {Client.isConnected()}");
    }
}
