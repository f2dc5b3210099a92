namespace Lantern.Game.App;

// Notices that the connection is gone, or that the server no longer answers on it.
public partial class SocketMsgList
{
    /// <summary>How many heartbeats in a row may go unanswered.</summary>
    private const int MostUnanswered = 3;

    [Lasts(One.Login)] private float _netBreakTime;
    [Lasts(One.Login)] private int _retryTimes;
    private bool _isPaused;
    [Lasts(One.Run, "counted anew on each connection")] private int _unanswered;
    [Lasts(One.Run, "the connection")] private (MySocket? Socket, int Frames) _heardAtBeat;

    /// <summary>Reports a lost connection once per attempt to get it back: first silently, then with a count-down.</summary>
    public void CheckNetBreakState()
    {
        if (GameData.isLoadingSence || _isPaused) return;
        if (Client.isConnected() && !IsCutOff)
        {
            (_netBreakTime, _retryTimes) = (0, 0);
            return;
        }

        _netBreakTime += Now.RealStep;
        if (NetBreakView.HasCallFailed()) LoginServerManager.isNetBreakLogin = false;

        // Messages from before the break are handled first, so that they are not taken for those of a new world.
        if (!_receiveQue.IsEmpty) return;

        // In a fight the page opens even while a silent attempt is under way, as the page is what pauses the fight.
        var leavesDrummer = _netBreakTime > NetBreakView.SilenceReconnectTime && _retryTimes == 0
            && SceneManager.curScene is FightSceneModel;
        if (_netBreakTime <= NetBreakView.ReconnectIngnoreTime || LoginServerManager.isNetBreakLogin && !leavesDrummer) return;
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

    /// <param name="goesOn">True when nothing was lost; false when the server sends the world anew.</param>
    private void EndBreak(bool goesOn)
    {
        (_netBreakTime, _retryTimes) = (0, 0);
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(AppEvents.BREAK_PAGE_REMOVE, goesOn);
    }

    // Counted in heartbeats, not in seconds: none are sent while the computer sleeps, so the server does not seem silent when it wakes. The
    // home stage runs in this program: when it is silent it is busy, and another connection would not be quicker.
    private bool IsServerSilent()
    {
        if (SavedAccounts.Home != null) return false;
        var heard = (Client._mySocket, Client._mySocket!.FramesReceived);
        if (heard != _heardAtBeat) (_heardAtBeat, _unanswered) = (heard, 0);
        return ++_unanswered > MostUnanswered;
    }

    private void OnApplicationPause(bool paused)
    {
        _isPaused = paused;
        MyDebug.Log($"paused {paused}, connected {Client.isConnected()}");
    }
}
