namespace Lantern.Game.Rhythm;

// Effects, and the drums and calls of the classic sound set.
public partial class KesuSound
{
    /// <summary>The places in <see cref="soundSource"/>.</summary>
    public const int DrumSlot = 0, FeverSlot = 1, ScreenSlot = 2, ActionSlot = 3;

    /// <summary>
    /// In the classic table three sounds of each drum come first, then the calls by command, then those of the fever.
    /// The sounds of a plain tap and of a tap in fever follow, Tiko first.
    /// </summary>
    public const int FirstCall = 6, FirstFeverCall = 13, PlainTap = 20, FeverTap = 22;

    private const int ClassicStreams = 3;

    [Bound] public Speaker[] soundSource = [];

    public readonly List<Speaker> mAudioSourceManage = [];
    public Clip[] soundUI = [], failClip = [], AIMusic = [];
    public Clip? leftBtnDaZhaoInputClip, rightBtnDaZhaoInputClip, enterFeverClip, exitFeverClip;
    public Clip? n_victoryR, fightSuccessClip, fightFailureClip, ultimateCall, ultimateFeverCall;
    public string[] audioSoundCipPaths = [], audioOverlapFourthInputPaths = [];

    private SoundTable sounds = null!, fourthInputOverlapSounds = null!;

    /// <summary>Plays a clip on a speaker, or on a spare one. How loud is up to the player's settings.</summary>
    public void PlaySound(Clip? State, Speaker? source = null, bool loop = false, float volume = 1, float delayPlayTime = 0)
    {
        if (State == null || (!IsSound && source != soundSource[ActionSlot])) return;
        source ??= getReadyAudioSource();
        source.Stop();
        (source.Clip, source.Loop) = (State, loop);
        source.Volume = source == soundSource[ScreenSlot] ? Volumes.SmallSound * Volumes.Sound
            : Volumes.Headroom * (source == soundSource[ActionSlot] ? Volumes.Action : Volumes.Sound);
        setPitch(source);
        if (GameData.pianoController?.SoundBeat is { } beat) source.PlayAt(ClockSource, PlaceOf(beat));
        else source.Play(delayPlayTime);
    }

    public Speaker getReadyAudioSource()
    {
        if (mAudioSourceManage.Find(source => !source.Playing) is { } free) return free;
        mAudioSourceManage.Add(Node.Add<Speaker>());
        return mAudioSourceManage[^1];
    }

    public void releaseAudioSourceClip() => mAudioSourceManage.ForEach(source => source.Clip = null);
    public void stopAllAudioSource() => mAudioSourceManage.ForEach(source => source.Stop());

    public void pauseAll()
    {
        Sounds.Fight.Pause();
        Sounds.Menu.Pause();
        pauseBgMusic();
    }

    /// <summary>Only what was paused goes on.</summary>
    public void resumeAll()
    {
        Sounds.Fight.Resume();
        Sounds.Menu.Resume();
        resumeBgMusic();
    }

    /// <summary>A drum or a call of the classic table. Calls keep the music's speed, whatever the battle's.</summary>
    public void playAndoridSound(int soundIndex)
    {
        if (soundIndex is >= FirstCall and < PlainTap)
            sounds.Play(soundIndex, Volumes.Action, MusicTimeScale / MusicPlay.normalActionScale,
                beat: GameData.pianoController?.SoundBeat);
        else if (IsSound) sounds.Play(soundIndex, Volumes.Sound, beat: GameData.pianoController?.SoundBeat);
    }

    public void playFourthInputSound(int soundIndex)
    {
        if (IsSound) fourthInputOverlapSounds.Play(soundIndex, Volumes.Sound);
    }

    private void LoadDrums()
    {
        sounds = new SoundTable(ClassicStreams, audioSoundCipPaths);
        fourthInputOverlapSounds = new SoundTable(ClassicStreams, audioOverlapFourthInputPaths);
    }
}
