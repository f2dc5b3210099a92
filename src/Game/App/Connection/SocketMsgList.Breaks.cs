namespace Lantern.Game.App;

// Noticing that the connection is gone, or that nobody speaks on it any more.
public partial class SocketMsgList
{
    /// <summary>So many heartbeats in a row may go without an answer.</summary>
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

        // What came before the break belongs to the old world, and is not to be taken for a new one.
        if (!_receiveQue.IsEmpty) return;

        // The page holds the fight, so there it does not wait for the end of a silent call.
        var leavesDrummer = _netBreakTime > NetBreakView.SilenceReconnectTime && _retryTimes == 0 && SceneManager.curScene is FightSceneModel;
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

    /// <param name="goesOn">All is as it was; else the world has begun anew.</param>
    private void EndBreak(bool goesOn)
    {
        (_netBreakTime, _retryTimes) = (0, 0);
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(AppEvents.BREAK_PAGE_REMOVE, goesOn);
    }

    // Counted in heartbeats, which rest with the game: a player who closes the lid does not find a silent server.
    // The home stage runs in this program, so no line can fail: it is only busy, and would be no quicker on another connection.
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
