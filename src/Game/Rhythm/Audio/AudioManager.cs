namespace Lantern.Game.Rhythm;

/// <summary>Plays the music of login and city and the sounds of menus, skills and steps, on a few speakers for each channel.</summary>
public class AudioManager : Singleton<AudioManager>, IAudioManager
{
    /// <summary>Seconds in which the music dies away.</summary>
    private const float MusicFade = 0.4f;

    /// <summary>Nothing plays until the login screen sets this.</summary>
    public bool IsInit;

    private readonly List<Speaker>[] _audioSources = [[], [], [], []];
    private Node? _gameObject;

    public float musicVolume
    {
        get => Volumes.Music;
        set => Volumes.Set(LocalKey.MusicVolume, LocalKey.Music, value);
    }

    public float soundVolume
    {
        get => Volumes.Sound;
        set => Volumes.Set(LocalKey.SoundVolume, LocalKey.Sound, value);
    }

    /// <summary>How much of the music of login and city is heard: it runs on unheard while a screen or a battle has its own.</summary>
    public float MusicShare
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ApplyVolumes();
        }
    } = 1;

    public void PreloadAll()
    {
        if (!IsInit) return;
        for (var channel = AudioType.Music_BGM; channel < AudioType.Max; channel++) ResourcesManager.LoadAudioClip(BundleOf(channel), "");
    }

    public void PlayMusic(string music, bool loop = true)
    {
        if (!IsInit) return;
        StopMusic();
        KesuSound.getInstance?.LeaveBattle();
        Prepare(AudioType.Music_BGM, music, loop)?.Play();
    }

    public void StopMusic() => StopSound(AudioType.Music_BGM);

    public int PlaySound(AudioType audioType, string sound, bool loop = false, float delay = 0)
    {
        if (!IsInit) return -1;
        var named = ConfigManager.Instance.GetAllSoundEventDBNode().Values.FirstOrDefault(row => row.eventName == sound);
        var clip = named?.audioClip ?? sound;
        var speaker = Prepare(audioType, clip, loop);
        speaker?.Play(Math.Max(delay, 0));
        return speaker?.Id ?? -1;
    }

    public void PauseSound(AudioType audioType, bool pause)
    {
        if (pause) GroupOf(audioType).Pause();
        else GroupOf(audioType).Resume();
    }

    public void StopSound(AudioType audioType) => Speakers(audioType).ForEach(Silence);

    public void StopSound(int instanceId)
    {
        if (_audioSources.SelectMany(channel => channel).FirstOrDefault(one => one.Id == instanceId) is { } speaker) Silence(speaker);
    }

    public void SetSpeed(AudioType audioType, float speed) => GroupOf(audioType).Pitch = speed;

    /// <summary>Applies the player's volumes to what is playing.</summary>
    public void ApplyVolumes()
    {
        for (var channel = AudioType.Music_BGM; channel < AudioType.Max; channel++)
            foreach (var speaker in Speakers(channel)) speaker.Volume = VolumeOf(channel);
    }

    private static string BundleOf(AudioType channel) => channel + "_Common";

    private static SoundGroup GroupOf(AudioType channel) => channel switch
    {
        AudioType.Music_BGM => Sounds.Theme,
        AudioType.Sound_Skill => Sounds.Skills,
        _ => Sounds.Menu,
    };

    private List<Speaker> Speakers(AudioType channel) => _audioSources[(int)channel];

    private void Silence(Speaker speaker)
    {
        speaker.Stop();
        speaker.Clip = null;
    }

    private float VolumeOf(AudioType channel) =>
        channel == AudioType.Music_BGM ? musicVolume * MusicShare * Volumes.Headroom : soundVolume * Volumes.SmallSound;

    private Speaker? Prepare(AudioType channel, string name, bool loop)
    {
        if (ResourcesManager.LoadAudioClip(BundleOf(channel), name)?.LoadClip(name) is not { } clip) return null;
        var speaker = FreeSpeaker(channel);
        speaker.Stop();
        (speaker.Clip, speaker.Loop, speaker.Volume) = (clip, loop, VolumeOf(channel));
        return speaker;
    }

    private Speaker FreeSpeaker(AudioType channel)
    {
        var speakers = Speakers(channel);
        if (speakers.Find(one => !one.Busy) is { } free) return free;
        _gameObject ??= new Node("AudioManager") { Survives = true };
        var speaker = new Node($"{channel}_{speakers.Count}", _gameObject).Add<Speaker>();
        (speaker.Group, speaker.Fade) = (GroupOf(channel), channel == AudioType.Music_BGM ? MusicFade : 0);
        speakers.Add(speaker);
        return speaker;
    }
}
