namespace Lantern.Game.Rhythm;

// The music of screens. The newest open screen is heard; when it closes, the one before it is heard again.
public partial class KesuSound
{
    /// <summary>The music of a screen that wants none.</summary>
    public const string Silence = "";

    private const float ChangeSeconds = 0.4f;

    // The share of all music's volume that is left under the jingle of a precious find, under the army's calls, and under a voice.
    private const float ShareUnderJingle = 0.15f, ShareUnderCalls = 0.7f, ShareUnderVoice = 0.25f;

    // No tune begins on a beat that is nearer than this part of one. The music ends this many seconds before the tune of a verdict.
    private const float SoonestBeat = 0.2f, Breath = 0.02f;

    // When the battle's music makes room for the tune of its verdict.
    [Lasts(One.Run, "a clock")] private float _musicEnds = float.PositiveInfinity;

    private readonly List<Tune> _tunes = [];
    private Clip? _screenTune;

    // How much is heard of all music, and how much of that of login and city.
    private float _share = 1, _cityShare = 1;

    /// <summary>A battle's music is playing, and the music of screens waits.</summary>
    private bool IsBattle => mBgSource.Clip is { } clip && clip != _screenTune;

    /// <summary>A battle has had the tune of its verdict, and has not been left yet.</summary>
    private bool IsDecided => _tunes.Exists(tune => tune.Screen == this);

    /// <summary>Plays a screen's music until the screen gives it back. A second piece replaces the screen's first.</summary>
    /// <param name="loop">Without it the music gives itself back at its end.</param>
    /// <param name="after">Seconds to wait before it begins.</param>
    public void Play(object screen, string music, bool loop = true, float after = 0)
    {
        if (music != Silence && !Content.HasSound(music)) return;
        var (tune, place) = (new Tune(screen, music, loop, Now.Real + after), _tunes.FindIndex(tune => tune.Screen == screen));
        if (place < 0) _tunes.Add(tune);
        else if (_tunes[place].Music != music) _tunes[place] = tune;
        PlayNewest();
    }

    public void GiveBack(object screen) => _tunes.RemoveAll(tune => tune.Screen == screen);

    /// <summary>
    /// Ends a battle's music with the tune of its verdict, once. The music goes on up to the next beat, on which the tune begins. The
    /// line-up's music follows until the stage is left.
    /// </summary>
    public void PlayVerdict(Clip? tune, bool loop = false)
    {
        if (tune == null || (IsDecided && !IsBattle)) return;
        stopAllAudioSource();
        var source = getReadyAudioSource();
        (source.Clip, source.Loop, source.Volume, source.Pitch) = (tune, loop, IsMusic ? Volumes.Music : 0, 1);
        var wait = 0f;
        if (ClockSource is { Playing: true } clock)
        {
            var beats = (clock.Position - LeadIn) / PianoInputController.intervalTime;
            var place = PlaceOf((int)MathF.Floor(beats + SoonestBeat) + 1) - JingleLeadIn;
            wait = (place - clock.Position) / Math.Max(clock.Pitch, 0.1f);
            source.PlayAt(clock, place);
        }
        else source.Play();
        _musicEnds = Now.Real + wait - Speaker.Delay - Breath;
        Play(this, bgmUI[(int)BGMType.LevelSelect], after: loop ? float.PositiveInfinity : wait + tune.Length);
    }

    /// <summary>
    /// The city, the login or the end of the story begins its music. Until then the battle's is heard, behind the loading page, too.
    /// </summary>
    public void LeaveBattle()
    {
        if (IsBattle) stopBg();
        GiveBack(this);
    }

    private void FollowScreens()
    {
        if (Now.Real >= _musicEnds) stopBg();
        _tunes.RemoveAll(static tune => tune.Screen is Component { Finished: true } || (tune.Screen is Node place && !place.Alive()));
        if (mBgSource is { Clip: not null, Loop: false, Playing: false } && !IsBattle && !bPauseBgMusic) ForgetEnded(mBgSource.Clip.Name);
        PlayNewest();
        var isCity = mBgSource.Clip == null && !IsDecided && !_tunes.Exists(static tune => tune.IsDue);
        _cityShare = Nearer(_cityShare, isCity ? 1 : 0);
        AudioManager.Instance.MusicShare = _cityShare * _share;
    }

    // Music makes room for voices, calls and finds, softly.
    private void StepBack()
    {
        var goal = _bgmVolume >= 0 && Volumes.Music > 0 ? _bgmVolume / Volumes.Music : 1;
        if (BeatTrackRests) goal = Math.Min(goal, ShareUnderCalls);
        if (GameMusicSpace.Static_isPlayAudio(MusicSpaceType.getItemQualitySoundClip)) goal = Math.Min(goal, ShareUnderJingle);
        if (GameMusicSpace._Instance is { SpeaksWords: true }) goal = Math.Min(goal, ShareUnderVoice);
        if (Microphone.IsOpen) goal = 0;            // the microphone should hear the player, not the game
        _share = Nearer(_share, goal);
    }

    private static float Nearer(float share, float goal)
    {
        var step = Now.RealStep / ChangeSeconds;
        return Math.Clamp(goal, share - step, share + step);
    }

    private void ForgetEnded(string music) => _tunes.RemoveAll(tune => tune.Music == music);

    private void PlayNewest()
    {
        // Behind a loading page nothing changes: what the next place plays is not known yet.
        if (IsBattle || LoadingView.isShow) return;
        var newest = _tunes.FindLast(static tune => tune.IsDue);
        if ((newest?.Music ?? Silence) == (mBgSource.Clip?.Name ?? Silence)) return;
        if (newest is null or { Music: Silence }) stopBg();
        else if (Content.ComingClip(newest.Music) is { } clip) playBGM(_screenTune = clip, isLoop: newest.Loop);
    }

    private sealed record Tune(object Screen, string Music, bool Loop, float From)
    {
        public bool IsDue => From <= Now.Real;
    }
}

/// <summary>The music of a screen, for as long as it is shown.</summary>
public class ScreenTune : Component
{
    public string Music = "";

    protected override void OnShown() => KesuSound.getInstance?.Play(this, Music);
    protected override void OnHidden() => KesuSound.getInstance?.GiveBack(this);
}
