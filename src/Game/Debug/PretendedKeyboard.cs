namespace Lantern.Game.Debug;

/// <summary>A simulated drum keyboard. It answers like a phone's bridge, so that its screens can be tried on any machine.</summary>
public class PretendedKeyboard : PianoIOSConnect
{
    private const float Seconds = 0.8f;

    /// <summary>Takes the place of the present bridge, and opens the list of devices.</summary>
    public static void Open()
    {
        if (GameData.piano is not PretendedKeyboard) new Node(nameof(PretendedKeyboard)) { Survives = true }.Add<PretendedKeyboard>();
        DispatchMethod.dispatchEvent(RhythmEvents.DEVICECONNECT_MODEL_ADD);
    }

    public override void call(string methodName, params object[] arguments)
    {
        if (methodName == "initBluetooth") Later(() => getPeripheralsByUUID("""("Tiko-00:1B:01","Zum-00:1B:02")"""), Seconds);
        else if (methodName == nameof(connectBluetoothToSdk)) Later(peripheralConnected, Seconds);
    }
}
