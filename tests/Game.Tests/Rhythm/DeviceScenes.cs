/*
 * Drives the screens for choosing and connecting an input device, the touch layout, and the bridge
 * that takes messages from an iOS piano. The device scenes open through Raise, which puts a module
 * and a drum controller in place and then dispatches the event that brings up the view. Platform
 * bridges are replaced by subclasses that override call, so orders are recorded or dropped while
 * incoming messages are passed in as plain method calls.
 */
namespace Lantern.Game.Tests;

public abstract class DeviceScene : TestScene
{
    protected void Raise(string name, object? payload = null)
    {
        // The module is built before the event goes out and the instance is not kept, so its
        // constructor has to do whatever lets it answer. The frame at the end gives the view time
        // to appear before a test looks for it.
        _ = new DeviceConnectModule();
        GameData.pianoController = new Node("drums").Add<PianoInputController>();
        DispatchMethod.dispatchEvent(name, payload);
        Stage.Frame();
    }
}

public class InputChoiceScene : DeviceScene
{
    [Fact]
    public void ADesktopFindsNoPiano()
    {
        var notices = new List<string>();
        DispatchMethod.registerEvent(UiEvents.TOOLTIP_MODEL_ADD, tip => notices.Add(((ToolTipVo)tip!).txt));
        Tap("QuaryBtn");
        Play(0.1f);
        Tap("SearchBtn");
        Play(2);
        Assert.Equal(["没有找到钢琴设备"], notices);
        Assert.True(Visible("nothingFound") && !Visible("QuaryBtn"));
    }

    protected override void Open() => Raise(RhythmEvents.INPUT_SELECT_ADD);
}

public class DeviceListScene : DeviceScene
{
    private RecordedPlatform _platform = null!;

    /// <summary>
    /// Return and the tap on Item_3 both come before the platform has answered, yet one connect
    /// order is recorded. The lights go on after the success message and off again within the 3.1
    /// seconds played.
    /// </summary>
    [Fact]
    public void ATappedPianoIsConnectedOnceAndLightsUp()
    {
        // A success message that no request preceded must leave the game unconnected.
        _platform.connectSuccessToGame("unasked");
        Assert.False(GameData.mConnectSuccess);
        Assert.Equal(5, Find("box").Children.Count);

        Tap("NextBtn");
        Assert.Equal("Item_3", Pointer.Selected?.Name);
        Stage.Press("Right");
        Stage.Frame();
        Stage.Press("Return");
        Stage.Frame();
        Tap("Item_3");
        _platform.connectSuccessToGame("00:1B:04");
        Play(3.1f);
        Assert.Equal(["connectBluetoothToSdk 00:1B:04", "openAllLightToSdk", "closeAllLightToSdk"], _platform.Commands);
        Assert.True(GameData.mConnectSuccess && !Visible("SearchBtn"));
    }

    protected override void Open()
    {
        _platform = new Node("platform").Add<RecordedPlatform>();
        Raise(RhythmEvents.DEVICECONNECT_MODEL_ADD);
        // Six messages arrive but address 00:1B:01 comes twice, so the box holds five items.
        foreach (var device in new[] { 0, 1, 1, 2, 3, 4 })
            _platform.getDeviceToGame($$"""{"name":"piano","address":"00:1B:0{{device}}"}""");
        Stage.Frame();
    }

    private sealed class RecordedPlatform : PianoAndroidConnect
    {
        public List<string> Commands { get; } = [];

        public override void call(string methodName, params object[] arguments) =>
            Commands.Add(string.Join(' ', [methodName, .. arguments]));
    }
}

public class PianoIOSConnectTests : GameTest
{
    [Fact]
    public void ThePlatformsOwnMessagesReachTheGame()
    {
        var bridge = new Node("platform").Add<SilentPlatform>();
        var (lists, pauses) = (TestWorld.Listen(RhythmEvents.DEVICECONNECT_COUNT_UPATE), TestWorld.Listen(RhythmEvents.PIANO_PAUSE_GAME));
        // A name is split at its first hyphen, so Piano-A1-07 becomes Piano and A1-07, and the
        // repeated entry is dropped. The empty answer after it keeps the list but still raises the
        // count event, hence two notices.
        bridge.getPeripheralsByUUID("""("Piano-A1-07","Piano-A1-07","Keys-B2")""");
        bridge.getPeripheralsByUUID("()");
        Assert.Equal([new("Piano", "A1-07"), new("Keys", "B2")], bridge.list);
        Assert.Equal(2, lists.Count);

        bridge.resetConnect("B2");
        bridge.peripheralConnected();
        Assert.Equal((true, "B2"), (bridge.mConnectSucess, bridge.mConnectAddress));
        bridge.selectPressed("0");
        bridge.selectPressed("1");
        Assert.Single(pauses);

        var drums = GameData.pianoController = new Node("drums").Add<PianoInputController>();
        drums.mainUIGUI();
        // The first field, 60, is what ends up in mKeyValueStr, with a bar in front.
        bridge.keyTouchedWithTag("60|||||90|||||1");
        Assert.Equal("|60", drums.mKeyValueStr);
    }

    private sealed class SilentPlatform : PianoIOSConnect
    {
        public override void call(string methodName, params object[] arguments) { }
    }
}

public class DeviceLostScene : DeviceScene
{
    protected override void Open() => Raise(RhythmEvents.DEVICE_DISCONNECT_ADD, true);
}

public class TouchLayoutScene : TestScene
{
    private TouchInputController _touch = null!;

    [Fact]
    public void TheViewFillsTheScreenWhileTheControllerIsOn()
    {
        Assert.Equal(2, _touch.view!.Scale.X, 3);
        Assert.Equal(2, _touch.view.Scale.Y, 3);
        Tap("RightDownBtn");
        Assert.Equal(1, _touch.mInputDataCount.MInputCount);
        _touch.Enabled = false;
        Assert.False(Visible("RightDownBtn"));
    }

    /// <summary>
    /// The key is set directly and pressAction called by hand, so the choice of sound is tested
    /// without a real touch.
    /// </summary>
    [Theory]
    [InlineData("|1004", "PIANO_INPUT_ZUM_SOUND")]
    [InlineData("|1003", "PIANO_INPUT_TIKO_SOUND")]
    public void AWrongKeySoundsItsDrum(string key, string sound)
    {
        var heard = TestWorld.Listen(sound);
        _touch._curentKey = key;
        _touch.pressAction();
        Assert.Single(heard);
    }

    protected override void Open()
    {
        _touch = new Node("drums").Add<TouchInputController>();
        _touch.fight();
        Play(0.1f);
    }
}
