using System.Text.Json;

namespace Lantern.Game.Rhythm;

/// <summary>The bridge for platforms that take commands by name and answer with messages to the node "Scripts".</summary>
public abstract class PianoAndroidConnect : Component, IPiano
{
    public List<DeviceConnectResultVo> list = [];
    public bool mConnectSucess;

    public string mConnectAddress { get; protected set; } = "";

    /// <summary>Hands a command to the platform.</summary>
    public abstract void call(string methodName, params object[] arguments);

    public static void getResult(string text) => Log.Write(Log.Plain, text);

    public bool canAdd(string address) => !list.Exists(device => device.mAddress == address);

    [Op]
    public virtual void getDeviceToGame(string json) => Read(json, device =>
    {
        var found = new DeviceConnectResultVo($"{device.GetProperty("name")}", $"{device.GetProperty("address")}");
        if (canAdd(found.mAddress)) list.Add(found);
    }, TellDevices);

    [Op]
    public void keyEventToGame(string json)
    {
        (int Note, bool Down) key = default;
        Read(json, message => key = (message.GetProperty("Tag").GetInt32(), message.GetProperty("Status").GetBoolean()),
            () => GameData.pianoController?.keyEvent($"{key.Note}", 0, key.Down));
    }

    [Op]
    public void connectSuccessToGame(string address)
    {
        (mConnectAddress, mConnectSucess) = (address, true);
        Tell("connectSucess:address " + address, RhythmEvents.PIANO_CONNECT_RESULT, true);
    }

    [Op] public void connectFailToGame(string text) => Tell(text, RhythmEvents.PIANO_CONNECT_RESULT, false);
    [Op] public void searchOverToGame(string text) => Tell(text, RhythmEvents.PIANO_SERCH_RESULT, true);
    [Op] public void modeStateToGame(string text) => Tell("modelState:" + text, text == "1" ? RhythmEvents.PIANO_EXIT_GAME : null);
    [Op] public void selectStateToGame(string text) => Tell("select:" + text, text == "1" ? RhythmEvents.PIANO_PAUSE_GAME : null);
    [Op] public void stateToGame(string text) => getResult(text);
    [Op] public void connectLostToGame(string text) => getResult(text);
    [Op] public void modWheelChangeToGame(string text) => getResult("modWheel:" + text);
    [Op] public void pitchChangeToGame(string text) => getResult("pitch:" + text);

    /// <summary>The game makes its own sound and has no use for the keyboard's.</summary>
    [Op] public void receiveAudioInfoToGame() { }

    public void searchToSdk()
    {
        list = [];
        TellDevices();
        enterSearch();
    }

    public void enterSearch() => call("initBluetooth");
    public virtual void connectBluetoothToSdk(string address) => call(nameof(connectBluetoothToSdk), address);
    public void openAllLightToSdk() => call(nameof(openAllLightToSdk));
    public void closeAllLightToSdk() => call(nameof(closeAllLightToSdk));
    public void openAllBlackLightToSdk() => call(nameof(openAllBlackLightToSdk));
    public void closeAllBlackkLightToSdk() => call(nameof(closeAllBlackkLightToSdk));
    public void openAllWhiteLightToSdk() => call(nameof(openAllWhiteLightToSdk));
    public void closeAllWhiteLightToSdk() => call(nameof(closeAllWhiteLightToSdk));
    public void sendKeyGroupToSdk(int group, string status) => call(nameof(sendKeyGroupToSdk), group, status);
    public void sendKeyEventToSdk(int key, int strength, bool pressed) => call(nameof(sendKeyEventToSdk), key, strength, pressed);
    public void readAudioInfoToSdk() => call(nameof(readAudioInfoToSdk));

    public void disConnectToSdk()
    {
        if (!mConnectSucess) return;
        closeAllLightToSdk();
        call(nameof(disConnectToSdk));
        mConnectSucess = false;
    }

    protected override void OnMade()
    {
        (Node.Name, GameData.piano) = ("Scripts", this);
        Stage.Current.Quitting.Add(OnQuitting);
    }

    protected void TellDevices() => DispatchMethod.dispatchEvent(RhythmEvents.DEVICECONNECT_COUNT_UPATE, new DeviceConnectVo(list));

    private static void Tell(string line, string? eventName, object? payload = null)
    {
        getResult(line);
        if (eventName != null) DispatchMethod.dispatchEvent(eventName, payload);
    }

    // Only the reading is guarded: an exception in what follows is not the message's fault.
    private static void Read(string json, Action<JsonElement> read, Action then)
    {
        try
        {
            using var message = JsonDocument.Parse(json);
            read(message.RootElement);
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            Log.Write(Log.Error, $"Cannot read a message from the keyboard: {fault.Message}");
            return;
        }
        then();
    }

    private void OnQuitting(Stage _) => disConnectToSdk();
}
