namespace Lantern.Game.Rhythm;

/// <summary>The keyboard is gone: connect it again, or quit.</summary>
public class DeviceDisconnectView : UIBaseView
{
    [Op] public void OnExit() => Device.Quit();

    [Op]
    public void OnConnect()
    {
        GameData.pianoConnectState = PianoConnectState.connecting;
        if (GameData.piano is { } piano) piano.connectBluetoothToSdk(piano.mConnectAddress);
    }
}
