namespace Lantern.Game.Rhythm;

/// <summary>The bridge on a desktop, where the game has no Bluetooth: a search finds nothing, and no connection is made.</summary>
public class PianoDesktopConnect : PianoAndroidConnect
{
    private const float SearchSeconds = 1.5f;

    public override void call(string methodName, params object[] arguments)
    {
        if (methodName == "initBluetooth") Later(() => DispatchMethod.dispatchEvent(RhythmEvents.PIANO_SERCH_RESULT, false), SearchSeconds);
        else if (methodName == nameof(connectBluetoothToSdk)) connectFailToGame("This platform has no Bluetooth.");
    }
}
