namespace Lantern.Game.Rhythm;

// The drums and calls of the new sound set.
public partial class GameMusicSpace
{
    /// <summary>
    /// Places in <see cref="AndroidAudioPath"/>, which begins with three sounds of each drum. A plain tap and a tap in fever have two
    /// places each, first Tiko's and then Zum's.
    /// </summary>
    public const int FeverBegins = 6, FeverEnds = 7, PlainTap = 8, FeverTap = 10;

    private const float SoftBeat = 0.4f;

    // Calls are a little louder, since their words have to be heard over drums and blows.
    private const float CallLoudness = 0.92f;

    private const int Commands = 7;

    public string[] AndroidAudioPath = [], AndoridFourthInputoverlay = [];

    /// <summary>The army's calls.</summary>
    public string RandomAndroidActionMove = "", RandomAndroidActionAttack = "", RandomAndroidActionDodge = "", RandomAndroidActionJump = "",
        RandomAndroidActionAttack1 = "", RandomAndroidActionStrike = "", RandomAndroidActionDefense = "";

    /// <summary>The same in fever.</summary>
    public string RandomAndroidFeverActionMove = "", RandomAndroidFeverActionAttack = "", RandomAndroidFeverActionDodge = "",
        RandomAndroidFeverActionJump = "", RandomAndroidFeverActionAttack1 = "", RandomAndroidFeverActionStrike = "",
        RandomAndroidFeverActionDefense = "";

    [Lasts(One.Run, "the numbers under which sounds once played")] private readonly Dictionary<int, int> streamIDs = [];
    private SoundTable TmpAndroidPaht = null!, RandomtmpTotalAudioAndroid = null!;

    /// <summary>The accent on a command's last tap: 0 for a perfect one, else 1.</summary>
    public SoundTable FourthInputoverlayIndex { get; private set; } = null!;

    /// <summary>The calls in the order of the commands, and then those in fever.</summary>
    private string[] RandomAllAndroidPath =>
    [
        RandomAndroidActionMove, RandomAndroidActionAttack, RandomAndroidActionDodge, RandomAndroidActionJump,
        RandomAndroidActionAttack1, RandomAndroidActionStrike, RandomAndroidActionDefense,
        RandomAndroidFeverActionMove, RandomAndroidFeverActionAttack, RandomAndroidFeverActionDodge, RandomAndroidFeverActionJump,
        RandomAndroidFeverActionAttack1, RandomAndroidFeverActionStrike, RandomAndroidFeverActionDefense,
    ];

    private static int? Beat => GameData.pianoController?.SoundBeat;

    public void PlayAndroidNativeAudio(int index, int loop = 0) =>
        streamIDs[index] = TmpAndroidPaht.Play(index, Volumes.Sound, loop: loop, beat: Beat);

    public void StopAndroidNativeAudio(int index) => TmpAndroidPaht.Stop(streamIDs.GetValueOrDefault(index));

    /// <summary>Plays one sound of a table.</summary>
    public void CommonAndroid(SoundTable? list, int index, float volume) => list?.Play(index, volume);

    /// <summary>Lets a fever's track take over from the land's tune, until <see cref="StopBGM"/>.</summary>
    public void PlayAndroidBGMNativeAudio(int index) => KesuSound.getInstance?.playAndroidBGM(index);

    public void StopBGM() => KesuSound.getInstance?.stopAndroidBGM();

    /// <summary>A drum beats softly by itself, to show the way.</summary>
    public static void PlaySoftBeat(bool isTiko) => _Instance?.TmpAndroidPaht.Play(PlainTap + (isTiko ? 0 : 1), Volumes.Beat * SoftBeat);

    /// <summary>A command's call. Calls keep the music's speed, whatever the battle's.</summary>
    public void PlayActionSound(int index, bool isFever) =>
        RandomtmpTotalAudioAndroid.Play((isFever ? Commands : 0) + index, Volumes.Action, KesuSound.MusicTimeScale, beat: Beat);

    private void LoadDrums()
    {
        TmpAndroidPaht = new SoundTable(streams: 4, AndroidAudioPath);
        RandomtmpTotalAudioAndroid = new SoundTable(streams: 5, RandomAllAndroidPath, CallLoudness);
        FourthInputoverlayIndex = new SoundTable(streams: 1, AndoridFourthInputoverlay);
    }
}
