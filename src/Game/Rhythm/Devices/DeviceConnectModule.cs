/*
 * Turns events into the opening and closing of three keyboard screens. The handlers decide whether
 * a screen should be open, and Show does the work, with _screens remembering the last node made
 * for each name.
 */
namespace Lantern.Game.Rhythm;

/// <summary>Opens and closes the screens of the external keyboard, one of each at most.</summary>
public class DeviceConnectModule : ModuleBase
{
    /// <summary>
    /// An entry stays after its screen has closed, so being listed does not mean being open; IsOpen
    /// asks whether the node is alive.
    /// </summary>
    private readonly Dictionary<string, Node?> _screens = [];

    public override void addEvents()
    {
        Listen(RhythmEvents.DEVICECONNECT_MODEL_ADD, OpenDeviceList);
        Listen(RhythmEvents.DEVICECONNECT_MODEL_REMOVE, CloseDeviceList);
        // Both events lead to the same toggle: the state of the screen decides, not which of the
        // two came.
        Listen(RhythmEvents.INPUT_SELECT_ADD, ToggleInputChoice);
        Listen(RhythmEvents.INPUT_SELECT_REMOVE, ToggleInputChoice);
        Listen(RhythmEvents.DEVICE_DISCONNECT_ADD, ShowReconnect);
    }

    /// <summary>Fills the list with ten made-up devices, to try its pages without a keyboard.</summary>
    public static void send() => DispatchMethod.dispatchEvent(RhythmEvents.DEVICECONNECT_COUNT_UPATE,
        new DeviceConnectVo([.. Enumerable.Range(0, 10).Select(k => new DeviceConnectResultVo($"name{k}", $"address{k}"))]));

    private void OpenDeviceList(object? _)
    {
        // The connection's node is made only while GameData.piano is null, and before the list
        // that is shown for it.
        if (GameData.piano == null) new Node(nameof(PianoDesktopConnect)) { Survives = true }.Add<PianoDesktopConnect>();
        Show(GameData.DeviceConnectView, true);
    }

    private void CloseDeviceList(object? _) => Show(GameData.DeviceConnectView, false);
    private void ToggleInputChoice(object? _) => Show(GameData.InputSelectView, !IsOpen(GameData.InputSelectView));
    /// <summary>
    /// Only the boolean true opens the screen; any other payload, null included, closes it.
    /// </summary>
    private void ShowReconnect(object? open) => Show(GameData.DeviceDisconnectView, open is true);
    private bool IsOpen(string screen) => _screens.GetValueOrDefault(screen).Alive();

    private void Show(string screen, bool open)
    {
        // Opening a screen that is already open does nothing, which keeps it to one node per name.
        if (!open) GameData.dispose(_screens.GetValueOrDefault(screen));
        else if (!IsOpen(screen)) _screens[screen] = ResourcesManager.LoadBuiltIn(screen);
    }
}
