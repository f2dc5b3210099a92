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
    public static void Static_PlayAudioByName(string? name, MusicSpaceType type, bool isLoop = false)
    {
        if (Static_GetAudioSource(type) is { } source) Play(source, Static_GetAudioByName(name, type), type, isLoop);
    }

    public static void Static_PlayAudio(int index, MusicSpaceType type)
    {
        if (Static_GetAudioSource(type) is { } source && Static_GetAudio(index, type) is { } clip) Play(source, clip, type, source.Loop);
    }

    public static Clip? Static_GetAudioByName(string? name, MusicSpaceType type) =>
        _Instance != null && name != null && Content.HasSound(name) ? Content.Clip(name) : null;

    public static Clip? Static_GetAudio(int index, MusicSpaceType type) => Static_GetAudioByName(ClipsOf(type).ElementAtOrDefault(index), type);

    /// <summary>Never the same twice in a row, if there is a choice.</summary>
    public static Clip? Static_GetAudioRandom(MusicSpaceType type)
    {
        if (_Instance == null) return null;
        var pick = _Instance._lastRands[type] = PickAnother(ClipsOf(type).Length, _Instance._lastRands.GetValueOrDefault(type, -1));
        return Static_GetAudio(pick, type);
    }

    public static bool Static_HasAudioByName(string? name, MusicSpaceType type) => Static_GetAudioSource(type) != null && name != null && Content.HasSound(name);
    public static bool Static_isPlayAudio(MusicSpaceType type) => _Instance?._sources.GetValueOrDefault(Shared(type))?.Playing ?? false;

    /// <summary>The length in seconds of the channel's clip.</summary>
    public static float Static_GetPlayingAudioTime(MusicSpaceType type) => Static_GetAudioSource(type)?.Clip?.Length ?? 0;

    public static void Static_StopAudioByType(MusicSpaceType type) => Static_GetAudioSource(type)?.Stop();
    public static void Static_SetPowerVolume(MusicSpaceType type, float Volume) => Static_GetAudioSource(type)?.Volume = Volume;

    public static void Static_StopVolume(MusicSpaceType type)
    {
        Static_SetPowerVolume(type, 0);
        Static_StopAudioByType(type);
    }

    /// <summary>Gives a channel the volume of its setting, if it has one.</summary>
    public static void Static_SetVolume(MusicSpaceType type)
    {
        float? volume = type switch
        {
            Default or dialogbgm or newLevelBgm or FeverBGM or MusicSpaceType.GoTapTap or ZhanGuo => Volumes.Music,
            dialog or BattleStroyAudio or LaMuDialogue => Volumes.Dialog,
            feedback => Volumes.Action,
            LeftBntClip or RightBntClip or EnterFeverClip or ExitFeverClip or FourthInputoverlay => Volumes.Sound,
            JieZou or jieZouFever => Volumes.Beat,
            _ => null,
        };
        if (volume is { } set) Static_SetPowerVolume(type, set);
    }

    /// <summary>None for the exploration's music, which its screen plays as the background music.</summary>
    public static Speaker? Static_GetAudioSource(MusicSpaceType type)
    {
        if (_Instance is not { } service || type == plotExploreBGMClip) return null;
        return service._sources.TryGetValue(Shared(type), out var source) ? source : service._sources[Shared(type)] = service.Node.Add<Speaker>();
    }

    public static float Static_getBGMVolume() => KesuSound.getInstance?.MusicVolume ?? 1;
    public static void Static_SetBGMVolume(int index, float MusicVolume) => KesuSound.getInstance?.setBGMVolume(MusicVolume);

    /// <summary>Pauses the battle's sounds and music; dialogues and stories speak on.</summary>
    public void pauseAll()
    {
        foreach (var (type, source) in _sources)
        {
            if (!source.Playing || type is Default or dialog or dialogbgm or BattleStroyAudio or MusicSpaceType.GoTapTap or ZhanGuo) continue;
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
    public static int PickAnother(int count, int last) => count > 1 && last >= 0 ? (last + Chance.Int(1, count)) % count : Chance.Int(0, count);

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

    private static string[] ClipsOf(MusicSpaceType type) => _Instance?.channel.Find(clips => clips.type == type)?.names ?? [];

    private static void Play(Speaker source, Clip? clip, MusicSpaceType type, bool loop)
    {
        source.Stop();
        if (clip == null) return;
        Static_SetVolume(type);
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
