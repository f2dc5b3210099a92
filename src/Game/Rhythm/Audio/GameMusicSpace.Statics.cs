namespace Lantern.Game.Rhythm;

// The operations as screens call them: without a service they do nothing.
public partial class GameMusicSpace
{
    public static void Static_PlayAudioByName(string? name, MusicSpaceType type, bool isLoop = false) =>
        _Instance?.PlayAudioByName(name, type, isLoop);

    public static void Static_PlayAudio(int index, MusicSpaceType type) => _Instance?.PlayAudio(index, type);
    public static void Static_StopAudioByType(MusicSpaceType type) => Static_GetAudioSource(type)?.Stop();
    public static bool Static_isPlayAudio(MusicSpaceType type) => _Instance?.isPlayAudio(type) ?? false;

    public static Clip? Static_GetAudioByName(string? name, MusicSpaceType type) => _Instance?.GetAudioByName(name, type);
    public static Clip? Static_GetAudio(int index, MusicSpaceType type) => _Instance?.GetAudio(index, type);
    public static Clip? Static_GetAudioRandom(MusicSpaceType type) => _Instance?.GetAudioRandom(type);
    public static bool Static_HasAudioByName(string? name, MusicSpaceType type) => _Instance?.HasAudioByName(name, type) ?? false;
    public static Speaker? Static_GetAudioSource(MusicSpaceType type) => _Instance?.GetAudioSource(type);

    /// <summary>The length in seconds of the channel's clip.</summary>
    public static float Static_GetPlayingAudioTime(MusicSpaceType type) => Static_GetAudioSource(type)?.Clip?.Length ?? 0;

    public static void Static_SetVolume(MusicSpaceType type) => _Instance?.SetVolume(type);
    public static void Static_SetPowerVolume(MusicSpaceType type, float Volume) => _Instance?.SetPowerVolume(type, Volume);
    public static void Static_StopVolume(MusicSpaceType type) => _Instance?.StopVolume(type);
    public static float Static_getBGMVolume() => _Instance?.GetBGMVolume() ?? 1;
    public static void Static_SetBGMVolume(int index, float MusicVolume) => _Instance?.SetBGMVolume(index, MusicVolume);

    public static void Static_PlayAndroidNativeAudio(int index, int loop = 0) => _Instance?.PlayAndroidNativeAudio(index, loop);
    public static void Static_StopAndroidNativeAudio(int index) => _Instance?.StopAndroidNativeAudio(index);
    public static void Static_CommonAndroid(SoundTable? list, int index, float volume) => _Instance?.CommonAndroid(list, index, volume);
    public static void Static_PlayAndroidBGMNativeAudio(int index) => _Instance?.PlayAndroidBGMNativeAudio(index);
    public static void Static_StopBGM() => _Instance?.StopBGM();
    public static void Static_PlayActionSound(int index, bool isFever) => _Instance?.PlayActionSound(index, isFever);
}
