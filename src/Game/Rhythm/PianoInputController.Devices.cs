namespace Lantern.Game.Rhythm;

// An external keyboard: its keys, and finding and connecting it.
public partial class PianoInputController
{
    private const float LightSeconds = 3, ShortestSearch = 1;

    /// <summary>Played on the keyboard, it opens and shuts the special move of the old drum game.</summary>
    private const string SecretTune = "|7315-|8426-|9537-|6148-|5259-|4360-", SpecialMove = "0";

    /// <summary>The keyboard's keys since the last pause, written like taps.</summary>
    public string mKeyValueStr = "";

    /// <summary>The longest pause inside a sequence of keys, and the game time of the latest key.</summary>
    public float _intervalSecond = 1, _preSecond;

    public PianoDynamicComandVo? _dyCommandVo;
    public bool _isConnecting;

    /// <summary>The real time at which the search for devices began.</summary>
    public float _searchTime;

    /// <summary>A key of the keyboard. The white keys of its left half are Tiko, those of its right half Zum.</summary>
    public void keyEvent(string keyValue, int stream, bool keyDown)
    {
        if (Now.Scale is > 0 and < 1) Now.Scale = 1;            // a pause stays a pause
        var key = DrumKeys.Tap(keyValue);
        if (mVo?.mEventType == PianoInputEventType.up)
        {
            if (keyDown) mKeyValueStr += key;
            else reset();
        }
        if (mVo?.mEventType != PianoInputEventType.time || !keyDown) return;

        if (Now.Game - _preSecond > _intervalSecond) mKeyValueStr = "";
        (_preSecond, mKeyValueStr) = (Now.Game, mKeyValueStr + key);
        if (mKeyValueStr == SecretTune) ZGameClass.setSpaceKey(SpecialMove, ZGameClass.getSpaceKey(SpecialMove) == 1 ? 0 : 1);
        var isTiko = PianoInputVo.mWhiteKeysLeft.Contains(key + "-");
        if ((isTiko || PianoInputVo.mWhiteKeysRight.Contains(key + "-")) && IsOpenDrum(isTiko)) Tap(isTiko ? DrumKeys.Tiko : DrumKeys.Zum);
    }

    /// <summary>Gets ready for a screen that is played by timed keys.</summary>
    public virtual void fightGUI() => UseScreenTable(PianoInputEventType.time);

    /// <summary>Gets ready for a screen that is worked by chords.</summary>
    public virtual void mainUIGUI() => UseScreenTable(PianoInputEventType.up);

    public void dynamicCommand(object? obj) => _dyCommandVo = obj as PianoDynamicComandVo;

    /// <summary>Whether every recorded gap lies within its limits. Two keys always do.</summary>
    public bool checkKeysTime(float[] minTimes, float[] maxTimes, string[] strs) =>
        strs.Length == 2 || _keyTimeList.Zip(minTimes, maxTimes).All(gap => gap.First >= gap.Second && gap.First <= gap.Third);

    public void connect(object? address)
    {
        if (_isConnecting)
        {
            DeviceNotice.Show("正在请求连接中,请稍后", "Still connecting. One moment.", DeviceNotice.UntilReplaced);
            return;
        }
        DeviceNotice.Show("开始连接钢琴", "Connecting to the piano", 10);
        (GameData.pianoConnectState, _isConnecting) = (PianoConnectState.connecting, true);
        GameData.piano?.connectBluetoothToSdk($"{address}");
    }

    public void connectResult(object? ok)
    {
        if (GameData.pianoConnectState != PianoConnectState.connecting) return;
        (_isConnecting, GameData.mConnectSuccess) = (false, ok is true);
        GameData.inputType = ok is true ? InputType.piano : InputType.touch;
        if (ok is not true)
        {
            DeviceNotice.Show("钢琴连接失败", "The piano did not connect", 1);
            return;
        }
        Raise(RhythmEvents.LEVEL_MODEL_CONNECT);
        GameData.piano?.openAllLightToSdk();
        Later(() => GameData.piano?.closeAllLightToSdk(), LightSeconds);
        Raise(RhythmEvents.DEVICECONNECT_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(RhythmEvents.DEVICE_DISCONNECT_ADD, false);
        DeviceNotice.Show("钢琴连接成功", "The piano is connected", 1);
    }

    public void searchResult(object? found)
    {
        if (GameData.pianoConnectState != PianoConnectState.searching || Now.Real - _searchTime < ShortestSearch) return;
        if (found is true)
        {
            DeviceNotice.Show("搜索结束", "The search is over");
            return;
        }
        DeviceNotice.Show("没有找到钢琴设备", "No piano was found");
        GameData.mConnectSuccess = _isConnecting = false;
    }

    public void openBlackLight(object? on)
    {
        if (on is true) GameData.piano?.openAllBlackLightToSdk();
        else GameData.piano?.closeAllBlackkLightToSdk();
    }

    public void pauseGame(object? _) => _pauseTarget?.Send("OnClick");
    public void exitGame(object? _) => Device.Quit();
    public void disConnect(object? _) => resetComboCount(forced: false, hideLianji: false, playFailSound: false, abortLianji: false);

    private (string Name, MethodDelgate Handler)[] DeviceHandlers() =>
    [
        (RhythmEvents.PIANO_CONNECT_RESULT, connectResult),
        (RhythmEvents.PIANO_SERCH_RESULT, searchResult),
        (RhythmEvents.PIANO_CONNECT, connect),
        (RhythmEvents.PIANO_DIS_CONNECT, disConnect),
        (RhythmEvents.PIANO_OPEN_DARK_KEY_LIGHT, openBlackLight),
        (RhythmEvents.PIANO_PAUSE_GAME, pauseGame),
        (RhythmEvents.PIANO_EXIT_GAME, exitGame),
        (RhythmEvents.PIANO_DYNAMIC_COMMAND, dynamicCommand),
    ];

    private void UseScreenTable(PianoInputEventType eventType)
    {
        resetLock(false);
        resetSkillKey();
        mVo = new PianoInputVo { mState = PianoInputState.gui, mEventType = eventType };
    }
}
