namespace Lantern.Game.Rhythm;

// The drums and calls of the new sound set.
public partial class GameMusicSpace
{
    /// <summary>
    /// In <see cref="AndroidAudioPath"/>, after three sounds of each drum. Those of a plain tap and of a tap in fever follow, Tiko first.
    /// </summary>
    public const int FeverBegins = 6, FeverEnds = 7, PlainTap = 8, FeverTap = 10;

    private const float SoftBeat = 0.4f;

    // Words shall pass over drums and steel.
    private const float CallLoudness = 0.92f;

    // The calls of the commands, and then the same in fever.
    private const int Commands = 7;

    public string[] AndroidAudioPath = [], AndoridFourthInputoverlay = [];

    /// <summary>The army's calls.</summary>
    public string[] RandomAllAndroidPath = [];

    private readonly Dictionary<int, int> streamIDs = [];
    private SoundTable _drums = null!, _calls = null!, _fourthTaps = null!;

    private static int? Beat => GameData.pianoController?.SoundBeat;

    public void PlayAndroidNativeAudio(int index, int loop = 0) =>
        streamIDs[index] = _drums.Play(index, Volumes.Sound, loop: loop, beat: Beat);

    public void StopAndroidNativeAudio(int index) => _drums.Stop(streamIDs.GetValueOrDefault(index));

    /// <summary>The accent on a command's last tap: 0 for a perfect one, else 1.</summary>
    public static void PlayFourthTap(int index) => _Instance?._fourthTaps.Play(index, Volumes.Sound);

    /// <summary>A drum beats softly by itself, to show the way.</summary>
    public static void PlaySoftBeat(bool isTiko) => _Instance?._drums.Play(PlainTap + (isTiko ? 0 : 1), Volumes.Beat * SoftBeat);

    /// <summary>A command's call. Calls keep the music's speed, whatever the battle's.</summary>
    public void PlayActionSound(int index, bool isFever) =>
        _calls.Play((isFever ? Commands : 0) + index, Volumes.Action, KesuSound.MusicTimeScale, beat: Beat);

    private void LoadDrums()
    {
        _drums = new SoundTable(streams: 4, AndroidAudioPath);
        _calls = new SoundTable(streams: 5, RandomAllAndroidPath, CallLoudness);
        _fourthTaps = new SoundTable(streams: 1, AndoridFourthInputoverlay);
    }
}
