namespace Lantern.Game.Rhythm;

/// <summary>The bridge for platforms that have callbacks of their own, and write devices and keys as plain texts.</summary>
public abstract class PianoIOSConnect : PianoAndroidConnect
{
    private const string KeySeparator = "|||||";

    /// <summary>Takes all devices at once, as quoted entries "name-address"; with them the search is over.</summary>
    [Op]
    public override void getDeviceToGame(string json)
    {
        getResult(json);
        var (first, last) = (json.IndexOf('"'), json.LastIndexOf('"'));
        foreach (var entry in first < last ? json[first..last].Split(',') : [])
        {
            if (entry.Trim().Trim('"').Split('-', 2) is [var name, var address] && canAdd(address))
                list.Add(new DeviceConnectResultVo(name, address));
        }
        TellDevices();
        searchOverToGame("搜索结束");
    }

    /// <param name="info">Key, strength and status.</param>
    [Op]
    public void keyTouchedWithTag(string info)
    {
        if (info.Split(KeySeparator) is [var key, _, var status, ..]) GameData.pianoController?.keyEvent(key, 0, status != "0");
        else Log.Write(Log.Error, $"Cannot read a key from the keyboard: {info}");
    }

    [Op] public void searchFail() => getResult("searchFail");
    [Op] public void bluetoothEnabled() => getResult("蓝牙设备可用");
    [Op] public void bluetoothUnmatched() => getResult("设备蓝牙不可用");
    [Op] public void peripheralConnected() => connectSuccessToGame(mConnectAddress);
    [Op] public void peripheralDisonnected() => connectLostToGame("连接断开");
    [Op] public void peripheralFailToConnect() => connectFailToGame("连接失败");
    [Op] public void getPeripheralsByUUID(string uuid) => getDeviceToGame(uuid);
    [Op] public void receiveModeValue(string value) => modWheelChangeToGame(value);
    [Op] public void receivePitchValue(string value) => pitchChangeToGame(value);
    [Op] public void receiveKeyNum(string value) => getResult(value);
    [Op] public void modePressed(string pressed) => modeStateToGame(pressed);
    [Op] public void selectPressed(string pressed) => selectStateToGame(pressed);

    /// <summary>The platform's answer names no address, so it is kept from the request.</summary>
    public override void connectBluetoothToSdk(string address)
    {
        mConnectAddress = address;
        base.connectBluetoothToSdk(address);
    }

    public void resetConnect(string address) => connectBluetoothToSdk(address);
    public void resetDisConnect() => disConnectToSdk();
}
