namespace Lantern.Game.Legacy.Drum;

/// <summary>Shows on an external keyboard how a command goes: its keys light up in turn, again and again.</summary>
public class GUISendKeysLight
{
    /// <summary>Seconds that a key stays lit.</summary>
    public const float _lightLive = 0.2f;

    private const float intervate = 6;
    private const int Strength = 100;

    private readonly int[] _sendLightKeys;
    private readonly float[] _keysLightTimes;
    private readonly Component _clock;
    private int _step;

    /// <param name="clock">Keeps the time. The lights end with its node.</param>
    public GUISendKeysLight(GUIMainUIVo step, Component clock)
    {
        _sendLightKeys = [.. GUIMainUIVo.Numbers(step.sendLightKeys).Select(key => (int)key)];
        _keysLightTimes = GUIMainUIVo.Numbers(step.sendLightTimes);
        _clock = clock;
        play();
    }

    /// <summary>Starts from the first key.</summary>
    public void play()
    {
        _clock.Cancel(play);
        _clock.Cancel(Light);
        _clock.Cancel(Close);
        _step = 0;
        Light();
        _clock.Later(play, intervate);
    }

    private void Light()
    {
        if (_step >= _keysLightTimes.Length) return;
        GameData.piano?.sendKeyEventToSdk(_sendLightKeys[_step], Strength, true);
        _clock.Later(Close, _lightLive);
    }

    private void Close()
    {
        GameData.piano?.closeAllLightToSdk();
        _clock.Later(Light, _keysLightTimes[_step++] - _lightLive);
    }
}
