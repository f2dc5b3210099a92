using static Lantern.Game.Rhythm.MusicSpaceType;

namespace Lantern.Game.Rhythm;

/// <summary>
/// The game-wide audio service: one speaker for each channel, on which any sound of the content can be played by its name.
/// While there is no service its static operations do nothing.
/// </summary>
public partial class GameMusicSpace : Component
{
    /// <summary>The numbered clips of the channels that have some.</summary>
    public List<ChannelClips> channel = [];

    private const float WeatherFade = 1;

    private readonly Dictionary<MusicSpaceType, Speaker> _sources = [];
    private readonly Dictionary<MusicSpaceType, int> _lastRands = [];
    private readonly List<Speaker> _paused = [];

    public static GameMusicSpace? _Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>Makes the service on first use.</summary>
    public static GameMusicSpace? Instance => _Instance ?? Content.Make(GameConfigSpace.Static_GameMusicSpaceName)?.Get<GameMusicSpace>();

    /// <summary>The sound set of levels, chosen by each role. All other battles use the classic one.</summary>
    public static bool Static_IsPlayNewSound
    {
        get => GameData.CurrentScene == FightType.PVE && LocalDateManager.GetBoolById("LocalKeyMusicModel", true);
        set => LocalDateManager.SetBoolById("LocalKeyMusicModel", value);
    }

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
        GetAudio(_lastRands[type] = PickAnother(ClipsOf(type).Length, _lastRands.GetValueOrDefault(type, -1)), type);

    public bool HasAudioByName(string? name, MusicSpaceType type) => GetAudioSource(type) != null && FileOf(name, type) != null;

    public bool isPlayAudio(MusicSpaceType type) => _sources.GetValueOrDefault(Shared(type))?.Playing ?? false;

    public void SetPowerVolume(MusicSpaceType type, float Volume) => GetAudioSource(type)?.Volume = Volume;

    public void StopVolume(MusicSpaceType type)
    {
        SetPowerVolume(type, 0);
        GetAudioSource(type)?.Stop();
    }

    /// <summary>Gives a channel the volume of its setting.</summary>
    public void SetVolume(MusicSpaceType type) => SetPowerVolume(type, type switch
    {
        Default or dialogbgm or newLevelBgm or FeverBGM or MusicSpaceType.GoTapTap or ZhanGuo => Volumes.Music,
        dialog or BattleStroyAudio or LaMuDialogue => Volumes.Dialog,
        dialogAudioClip or chatDazeRepeatClip or searchResultPlotClip or guideAudioClip or teacherAudioClip => Volumes.Dialog,
        questionAudioClip or itemAudioClip => Volumes.Dialog,
        feedback => Volumes.Action,
        JieZou or jieZouFever => Volumes.Beat,
        LeftBntClip or RightBntClip or EnterFeverClip or ExitFeverClip or FourthInputoverlay => Volumes.Sound,
        getItemQualitySoundClip => Volumes.Sound,
        weatherSoundClip or weatherEffectSoundClip => Volumes.Sound * Volumes.Headroom,
        _ => Volumes.Sound * Volumes.SmallSound,
    });

    /// <summary>None for the exploration's music, which its screen plays as the background music.</summary>
    public Speaker? GetAudioSource(MusicSpaceType type)
    {
        if (type == plotExploreBGMClip) return null;
        if (_sources.TryGetValue(Shared(type), out var source)) return source;
        _sources[Shared(type)] = source = Node.Add<Speaker>();
        source.Fade = type == weatherSoundClip ? WeatherFade : 0;
        return source;
    }

    public float GetBGMVolume() => KesuSound.getInstance?.MusicVolume ?? 1;

    public void SetBGMVolume(int index, float MusicVolume) => KesuSound.getInstance?.setBGMVolume(MusicVolume);

    /// <summary>Pauses the battle's sounds and music; dialogues and stories speak on.</summary>
    public void pauseAll()
    {
        foreach (var (type, source) in _sources)
        {
            if (!source.Playing || type is Default or dialog or dialogbgm or dialogAudioClip or guideAudioClip or BattleStroyAudio
                or MusicSpaceType.GoTapTap or ZhanGuo) continue;
            source.Pause();
            _paused.Add(source);
        }
        _drums.Pause();
        _calls.Pause();
        KesuSound.getInstance?.pauseBgMusic();
    }

    /// <summary>Only what was paused goes on.</summary>
    public void resumeAll()
    {
        foreach (var source in _paused.Where(source => !source.Playing)) source.Play();
        _paused.Clear();
        _drums.Resume();
        _calls.Resume();
        KesuSound.getInstance?.resumeBgMusic();
    }

    /// <summary>A number below <paramref name="count"/> that is not <paramref name="last"/>, unless there is no other.</summary>
    public static int PickAnother(int count, int last) =>
        count > 1 && last >= 0 ? (last + Chance.Int(1, count)) % count : Chance.Int(0, count);

    protected override void OnMade()
    {
        _Instance = this;
        LoadDrums();
    }

    // Channels that must cut each other off have one speaker between them.
    private static MusicSpaceType Shared(MusicSpaceType type) => type switch
    {
        EnterFeverClip or ExitFeverClip => feedback,
        FeverBGM => newLevelBgm,
        RightBntClip => LeftBntClip,
        jieZouFever => JieZou,
        _ => type,
    };

    private string[] ClipsOf(MusicSpaceType type) => channel.Find(clips => clips.type == type)?.names ?? [];

    private void Play(Speaker source, Clip? clip, MusicSpaceType type, bool loop)
    {
        source.Stop();
        if (clip == null || (Microphone.IsOpen && IsVoice(clip))) return;
        SetVolume(type);
        (source.Clip, source.Loop) = (clip, loop);
        source.Play();
    }
}

/// <summary>The clips of one channel, in the order of their numbers.</summary>
public class ChannelClips
{
    public MusicSpaceType type;
    public string[] names = [];
}
