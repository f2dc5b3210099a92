using static Lantern.Game.Rhythm.MusicSpaceType;

namespace Lantern.Game.Rhythm;

/// <summary>
/// The game-wide audio service: one speaker for each channel, on which any sound of the content can be played by its name.
/// While there is no service its static operations do nothing.
/// </summary>
public partial class GameMusicSpace : Component
{
    public List<AudioChannel> channel = [];

    private const float WeatherFade = 1;

    /// <summary>The numbered clips of the channels.</summary>
    private Dictionary<MusicSpaceType, string[]> AllListAudioClip = [];

    /// <summary>The speakers of the channels that have been asked for.</summary>
    private readonly Dictionary<MusicSpaceType, Speaker> AllSource = [];

    [Lasts(One.Run, "so that the same sound is not heard twice in a row")] private readonly Dictionary<MusicSpaceType, int> lastRands = [];

    public static GameMusicSpace? _Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>Makes the service on first use.</summary>
    public static GameMusicSpace? Instance => _Instance ?? Content.Make(GameConfigSpace.Static_GameMusicSpaceName)?.Get<GameMusicSpace>();

    /// <summary>The sound set of levels, chosen by each role. All other battles use the classic one.</summary>
    public static bool Static_IsPlayNewSound
    {
        get => GameData.CurrentScene == FightType.PVE && IsNewSetChosen;
        set => LocalDateManager.SetBoolById(LocalKey.MusicModel, value);
    }

    /// <summary>What the role has chosen, wherever it is.</summary>
    public static bool IsNewSetChosen => LocalDateManager.GetBoolById(LocalKey.MusicModel, true);

    /// <summary>Whether a story or the companion speaks; the music stays low meanwhile.</summary>
    public static bool VoiceSpeaks => Static_isPlayAudio(BattleStroyAudio) || Static_isPlayAudio(LaMuDialogue);

    /// <summary>A name without a clip, such as "", stops the channel.</summary>
    public void PlayAudioByName(string? name, MusicSpaceType type, bool isLoop = false)
    {
        if (GetAudioSource(type) is { } source) Play(source, GetAudioByName(name, type), type, isLoop);
    }

    public void PlayAudio(int index, MusicSpaceType type)
    {
        if (GetAudioSource(type) is { } source && GetAudio(index, type) is { } clip) Play(source, clip, type, source.Loop);
    }

    public Clip? GetAudioByName(string? name, MusicSpaceType type) => FileOf(name, type) is { } file ? Content.Clip(file) : null;

    public Clip? GetAudio(int index, MusicSpaceType type) => GetAudioByName(ClipsOf(type).ElementAtOrDefault(index), type);

    /// <summary>Never the same twice in a row, if there is a choice.</summary>
    public Clip? GetAudioRandom(MusicSpaceType type) =>
        GetAudio(lastRands[type] = PickAnother(ClipsOf(type).Length, lastRands.GetValueOrDefault(type, -1)), type);

    public bool HasAudioByName(string? name, MusicSpaceType type) => GetAudioSource(type) != null && FileOf(name, type) != null;

    public bool isPlayAudio(MusicSpaceType type) => GetAudioSource(type)?.Playing ?? false;

    public void SetPowerVolume(MusicSpaceType type, float Volume) => GetAudioSource(type)?.Volume = Volume;

    public void StopVolume(MusicSpaceType type)
    {
        SetPowerVolume(type, 0);
        GetAudioSource(type)?.Stop();
    }

    /// <summary>Gives a channel the volume of its setting.</summary>
    public void SetVolume(MusicSpaceType type) => SetPowerVolume(type, type switch
    {
        Default or dialogbgm or newLevelBgm or FeverBGM or MusicSpaceType.GoTapTap => Volumes.Music,
        ZhanGuo => Volumes.Music * Volumes.SmallSound,
        dialog or BattleStroyAudio or LaMuDialogue => Volumes.Dialog,
        dialogAudioClip or chatDazeRepeatClip or searchResultPlotClip or guideAudioClip or teacherAudioClip => Volumes.Dialog,
        questionAudioClip or itemAudioClip => Volumes.Dialog,
        feedback => Volumes.Action,
        JieZou or jieZouFever => Volumes.Beat,
        LeftBntClip or RightBntClip or EnterFeverClip or ExitFeverClip or FourthInputoverlay => Volumes.Sound,
        getItemQualitySoundClip => Volumes.Sound,
        weatherSoundClip or weatherEffectSoundClip => Microphone.IsOpen ? 0 : Volumes.Sound * Volumes.Headroom,
        _ => Volumes.Sound * Volumes.SmallSound,
    });

    /// <summary>Null for the exploration's music, which its screen plays as the background music.</summary>
    public Speaker? GetAudioSource(MusicSpaceType type)
    {
        if (AllSource.TryGetValue(type, out var source)) return source;
        if (channel.Find(own => own.type == type) is not { source: { Length: > 0 } name }) return null;
        AllSource[type] = source = (Node.Find(name) ?? new Node(name, Node)).Need<Speaker>();
        source.Fade = type == weatherSoundClip ? WeatherFade : 0;
        source.Group = type switch
        {
            weatherSoundClip or weatherEffectSoundClip or feedback => Sounds.Fight,
            BattleStroyAudio => Sounds.Story,
            Default or dialog or dialogbgm or dialogAudioClip or guideAudioClip or MusicSpaceType.GoTapTap or ZhanGuo => null,
            _ => Sounds.Menu,
        };
        return source;
    }

    public float GetBGMVolume() => KesuSound.getInstance?.MusicVolume ?? 1;

    public void SetBGMVolume(int index, float MusicVolume) => KesuSound.getInstance?.setBGMVolume(MusicVolume);

    /// <summary>Pauses the battle's sounds and music; dialogues and stories speak on.</summary>
    public void pauseAll()
    {
        Sounds.Fight.Pause();
        Sounds.Menu.Pause();
        KesuSound.getInstance?.pauseBgMusic();
    }

    /// <summary>Only what was paused goes on.</summary>
    public void resumeAll()
    {
        Sounds.Fight.Resume();
        Sounds.Menu.Resume();
        KesuSound.getInstance?.resumeBgMusic();
    }

    /// <summary>A number below <paramref name="count"/> that is not <paramref name="last"/>, unless there is no other.</summary>
    public static int PickAnother(int count, int last) =>
        count > 1 && last >= 0 ? (last + Chance.Int(1, count)) % count : Chance.Int(0, count);

    protected override void OnMade()
    {
        _Instance = this;
        AllListAudioClip = channel.ToDictionary(own => own.type, own => own.names);
        LoadDrums();
    }

    private string[] ClipsOf(MusicSpaceType type) => AllListAudioClip.GetValueOrDefault(type, []);

    private void Play(Speaker source, Clip? clip, MusicSpaceType type, bool loop)
    {
        source.Stop();
        if (clip == null || (Microphone.IsOpen && IsVoice(clip))) return;
        SetVolume(type);
        (source.Clip, source.Loop) = (clip, loop);
        source.Play();
    }
}

/// <summary>A channel of the audio service.</summary>
public class AudioChannel
{
    public MusicSpaceType type;

    /// <summary>The node with its speaker. Channels that must cut each other off have one between them.</summary>
    public string source = "";

    /// <summary>Its clips that are played by number.</summary>
    public string[] names = [];
}
