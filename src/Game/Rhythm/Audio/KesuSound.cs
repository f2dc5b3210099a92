namespace Lantern.Game.Rhythm;

/// <summary>Plays the music, its beat track and the fever track, and owns the beat clock. There is one for the whole run.</summary>
public partial class KesuSound : Component
{
    /// <summary>The sound index that sends a clip to the beat track.</summary>
    public const int BeatTrack = -2;

    /// <summary>Seconds into a file of music at which its beat 0 lies.</summary>
    public const float LeadIn = 0.16f;

    [Lasts(One.Run, "a setting")] public static bool IsMusic = true, IsSound = true;

    [Bound] public Speaker mBgSource = null!, mBeatMusicSource = null!, FeverSource = null!, UltimateSource = null!;

    /// <summary>Names of music, which is loaded when it is asked for.</summary>
    public string[] bgmUI = [], daZhaoBGMAudioClip = [], audioFeverBGMSoundsPaths = [];
    public string JJCbgm = "";

    public bool bPauseBgMusic;

    // Seconds in which the fever, or the ultimate, takes over from the land's tune.
    private const float LiftSeconds = 0.1f;

    // The ultimate's tune has two bars. Its last stroke rings on over the returning music.
    private const float UltimateSeconds = 4;

    // Tunes that do not loop begin this much before their first beat.
    private const float JingleLeadIn = 0.004f;

    // Below 0: the music is as loud as the settings say.
    private float _bgmVolume = -1;
    private bool _pausedByTime;

    // How far the fever has taken over, from 0 to 1, and how far the ultimate has from both.
    private float _lift, _blaze;

    // What this land plays in fever.
    private Clip? feverBGMusic
    {
        get;
        set
        {
            field?.Expected = false;
            value?.Expected = true;
            field = value;
        }
    }

    public static KesuSound? getInstance { get => field.Alive() ? field : null; private set; }

    /// <summary>The speed of the music, which belongs to the player's own unit.</summary>
    public static float MusicTimeScale => Conductor?.musicPlayTimeScale ?? 1;

    /// <summary>The unit that sets the music's speed: the one through which the player fights.</summary>
    public static Role? Conductor => RoleProbe.Instance.ccLeader ?? RoleManager.Instance.GetRole();

    /// <summary>The player's latency setting in seconds, from -0.5 to 0.5.</summary>
    public static float delayTime => LocalDateManager.GetFloat(LocalKey.DelayVolume, 0.5f) - 0.5f;

    /// <summary>How late the music reaches the player, in seconds. It is stored the other way round.</summary>
    public static float Latency
    {
        get => -delayTime;
        set
        {
            LocalDateManager.SetFloat(LocalKey.DelayVolume, 0.5f - value);
            LocalDateManager.SetBool(LocalKey.Delay, value != 0.5f);
        }
    }

    /// <summary>The beat track is silent, but runs on, while the army answers.</summary>
    public bool BeatTrackRests { get; set; }

    /// <summary>The tune is silent, but runs on, while a single command is practised.</summary>
    public bool IsHushed { get; set; }

    /// <summary>The volume of the music that is heard.</summary>
    public float MusicVolume => _bgmVolume >= 0 ? _bgmVolume : Volumes.Music;

    /// <summary>Plays what the beat clock follows.</summary>
    public Speaker? ClockSource => mBeatMusicSource.Clip != null ? mBeatMusicSource : mBgSource.Clip != null ? mBgSource : null;
    private Speaker[] Music => field ??= [mBgSource, mBeatMusicSource, FeverSource, UltimateSource];

    /// <summary>The beat clock: seconds of the music, with a beat every half second. It stands at 0 without music.</summary>
    public float getPlayBGTime(bool isFlush = true) =>
        !isFlush && BattleUIView.isEdit ? Now.Real : ClockSource is { } source ? source.Position + delayTime - LeadIn : 0;

    /// <summary>Where a beat lies in the files of music, in seconds.</summary>
    public static float PlaceOf(int beat) => LeadIn + beat * PianoInputController.intervalTime;

    public float getPlayBGTimeLength() => ClockSource?.Clip?.Length ?? 0;
    public float GetMusicPlayTimeScale() => MusicTimeScale;
    public bool isPlayingBGM() => mBgSource.Playing;

    /// <summary>Answers the speed of the music, and gives it to a speaker.</summary>
    public float setPitch(Speaker? source)
    {
        var scale = MusicTimeScale;
        source?.Pitch = scale;
        return scale;
    }

    public void pitchBgMusic()
    {
        foreach (var source in Music) setPitch(source);
        foreach (var hud in UIManager.Instance.UIRoot?.Below<BattleGuideHide>() ?? [])
        {
            childrenPitch(hud.m_blueBtn, MusicTimeScale);
            childrenPitch(hud.m_redBtn, MusicTimeScale);
        }
    }

    /// <summary>Gives all that moves on a drum the speed of the music.</summary>
    public static void childrenPitch(Node parentEffect, float musicPlayTimeScale)
    {
        foreach (var grains in parentEffect.Below<Particles>(hidden: true)) grains.Speed = musicPlayTimeScale;
        foreach (var puppet in parentEffect.Below<Puppet>(hidden: true)) puppet.Speed = musicPlayTimeScale;
    }

    /// <summary>Starts a clip from its beginning, as the music or, with <see cref="BeatTrack"/>, as the beat track.</summary>
    /// <param name="from">The second of the clip with which the music begins; the beat track always joins it.</param>
    public void playBGM(Clip? clip, int soundIndex = -1, int poolIdx = 1, bool isLoop = true, float from = 0)
    {
        if (clip == null) return;
        var source = soundIndex == BeatTrack ? mBeatMusicSource : mBgSource;
        source.Stop();
        (source.Clip, source.Loop) = (clip, isLoop);
        setPitch(source);
        ApplyVolumes();
        if (soundIndex == BeatTrack) source.PlayWith(mBgSource);
        else
        {
            source.Position = from;
            source.Play();
        }
        GameData.pianoController?.lastInputLoop = 0;
    }

    /// <summary>Asks the battle's HUD to start the level's music.</summary>
    public void playPreBGM()
    {
        DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT);

        // Loaded ahead: the fever's music starts in its middle, and would be silent until the decoder has got there.
        feverBGMusic = FeverOf(mBgSource.Clip?.Name);
    }

    public void stopBg(int poolIdx = 1)
    {
        foreach (var source in Music) source.Clip = null;
        bPauseBgMusic = BeatTrackRests = _pausedByTime = false;
        (feverBGMusic, _musicEnds) = (null, float.PositiveInfinity);
    }

    public void pauseBgMusic(int poolIdx = 1)
    {
        Sounds.Music.Pause();
        bPauseBgMusic = true;
    }

    public void resumeBgMusic(int poolIdx = 1)
    {
        if (!bPauseBgMusic) return;
        bPauseBgMusic = _pausedByTime = false;
        pitchBgMusic();
        Sounds.Music.Resume();
    }

    /// <summary>Holds all music at a volume, as under a voice, until <see cref="RestoreVolume"/>.</summary>
    public void setBGMVolume(float MusicVolume)
    {
        _bgmVolume = MusicVolume == Volumes.Music ? -1 : Math.Min(MusicVolume, Volumes.Music);
        ApplyVolumes();
    }

    public void RestoreVolume() => _bgmVolume = -1;

    /// <summary>
    /// Lets the fever's music take over, in step with the land's, which runs on unheard: it is the clock. The beat track can still be
    /// heard, since a fever needs the beat, too. The land's own fever goes before the common ones, which are numbered.
    /// </summary>
    public void playAndroidBGM(int soundIndex)
    {
        if (soundIndex < 0 || (feverBGMusic ?? Content.Clip(audioFeverBGMSoundsPaths[soundIndex])) is not { } clip) return;
        if (clip == FeverSource.Clip) return;
        (FeverSource.Clip, FeverSource.Loop) = (clip, true);
        setPitch(FeverSource);
        ApplyVolumes();
        FeverSource.PlayWith(ClockSource);
    }

    /// <summary>Plays the ultimate's tune from the next beat on, once. All other music runs on unheard until its last stroke.</summary>
    public void PlayUltimate(Clip? tune)
    {
        if (tune == null || ClockSource == null) return;
        UltimateSource.Clip = tune;
        setPitch(UltimateSource);
        UltimateSource.Volume = IsMusic ? Volumes.Music : 0;
        UltimateSource.PlayAt(ClockSource, PlaceOf((int)MathF.Floor(Beat.Count + SoonestBeat) + 1) - JingleLeadIn);
    }

    public void stopAndroidBGM() => FeverSource.Clip = null;

    protected override void OnMade()
    {
        getInstance = this;
        foreach (var source in Music) source.Group = Sounds.Music;
        foreach (var source in soundSource) source.Group = source == soundSource[ScreenSlot] ? Sounds.Menu : Sounds.Fight;
        (IsMusic, IsSound) = (LocalDateManager.GetBool(LocalKey.Music, true), LocalDateManager.GetBool(LocalKey.Sound, true));
        LoadDrums();
    }

    protected override void OnFrame()
    {
        var way = Now.RealStep / LiftSeconds;
        _lift = Math.Clamp(_lift + (FeverSource.Clip != null ? way : -way), 0, 1);
        _blaze = Math.Clamp(_blaze + (UltimateSource is { Playing: true, Position: > 0 and < UltimateSeconds } ? way : -way), 0, 1);
        if (UltimateSource is { Clip: not null, Playing: false } && !bPauseBgMusic) UltimateSource.Clip = null;
        FollowScreens();
        StepBack();
        ApplyVolumes();

        // The fever's music stops during a pause.
        if (Now.Scale == 0 && FeverSource.Playing)
        {
            pauseBgMusic();
            _pausedByTime = true;
        }
        else if (Now.Scale != 0 && _pausedByTime)
        {
            resumeBgMusic();
        }
    }

    // "level_bgm_03" has "level_fever_03": the same tune and chords, with the fever's players.
    private Clip? FeverOf(string? music)
    {
        var own = music?.Replace("_bgm_", "_fever_");
        if (own != music && Content.HasSound(own!)) return Content.Clip(own!);
        return audioFeverBGMSoundsPaths is [var common, ..] ? Content.Clip(common) : null;
    }

    private void ApplyVolumes()
    {
        var (music, beat) = (IsMusic ? Volumes.Music : 0, BeatTrackRests ? 0 : Volumes.Beat);
        var share = Volumes.Headroom * _share * (1 - _blaze);
        FeverSource.Volume = music * share * _lift;
        mBgSource.Volume = IsHushed ? 0 : music * share * (1 - _lift);
        mBeatMusicSource.Volume = beat * share;
    }
}
