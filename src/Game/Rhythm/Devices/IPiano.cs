namespace Lantern.Game.Rhythm;

/// <summary>The bridge to a platform that talks to a Bluetooth keyboard. The platform calls "…ToGame", the game "…ToSdk".</summary>
public interface IPiano
{
    /// <summary>The device that was connected last.</summary>
    string mConnectAddress { get; }

    void getDeviceToGame(string json);
    void stateToGame(string text);
    void searchOverToGame(string text);
    void connectFailToGame(string text);
    void connectSuccessToGame(string address);
    void connectLostToGame(string text);
    void receiveAudioInfoToGame();
    void keyEventToGame(string json);
    void modeStateToGame(string text);
    void modWheelChangeToGame(string text);
    void pitchChangeToGame(string text);
    void selectStateToGame(string text);

    void searchToSdk();
    void connectBluetoothToSdk(string address);
    void openAllLightToSdk();
    void sendKeyGroupToSdk(int group, string status);
    void closeAllLightToSdk();
    void openAllBlackLightToSdk();
    void closeAllBlackkLightToSdk();
    void openAllWhiteLightToSdk();
    void closeAllWhiteLightToSdk();
    void disConnectToSdk();
    void readAudioInfoToSdk();
    void sendKeyEventToSdk(int key, int strength, bool pressed);
}

/// <summary>A keyboard that a search has found.</summary>
public record DeviceConnectResultVo(string mName, string mAddress);

/// <summary>All keyboards found so far.</summary>
public record DeviceConnectVo(List<DeviceConnectResultVo> mVos);
