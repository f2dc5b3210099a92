/*
 * Answers the sound events of fights and screens by choosing a clip or a number and handing it to
 * KesuSound, or to GameMusicSpace for many sounds while the new set is chosen. Handlers ties each
 * event to a method, which turns a payload it needs into a number first. Drums and calls are
 * played within the event itself, whereas a screen sound can wait in SoundIndex for the next
 * OnFixed. The fever's track changes through a timer that Startfever sets and Stopfever cancels,
 * and lastFeverBGMRanIdx carries the last choice from one change to the next.
 */
namespace Lantern.Game.Rhythm;

/// <summary>Turns the game's sound events into sounds, of the classic set or the new one.</summary>
public class MusicPlay : HearingPart
{
    private const int SoundsOfDrum = 3;

    /// <summary>The id of a people's player unit is this number plus the people's.</summary>
    private const int FirstPeople = 1000;

    private const float FeverTrackSeconds = 4;

    [Bound] public KesuSound kesuSound = null!;

    /// <summary>The screen sound that waits for the next fixed step; of several, the last wins.</summary>
    public int SoundIndex = -1;

    public int lastFeverBGMRanIdx = -1;

    /// <summary>How long the classic calls last, against their usual length.</summary>
    public static float normalActionScale { get; private set; } = 1;

    /// <summary>
    /// Read anew for each event, so a change of set holds from the next sound on.
    /// </summary>
    private static bool NewSet => GameMusicSpace.Static_IsPlayNewSound;

    protected override (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (RhythmEvents.LEFT_TIKO_SOUND, OnTiko),
        (RhythmEvents.RIGHT_ZUM_SOUND, OnZum),
        (RhythmEvents.FOURTH_INPUT_OVERLAP_SOUND, OnFourthTap),
        (RhythmEvents.NORMAL_ACTION_SOUND, OnCall),
        (RhythmEvents.FEVER_ACTION_SOUND, OnFeverCall),
        (RhythmEvents.FAIL_COMMON_SOUND, OnComboLost),
        (RhythmEvents.ENTER_FEVER_ACTION_SOUND, OnFeverBegins),
        (RhythmEvents.EXIT_FEVER_ACTION_SOUND, OnFeverEnds),
        (RhythmEvents.FEVER_BACKGROUD_SOUND, OnFeverMusic),
        (RhythmEvents.FEVER_SINGLEBACKGROUD_SOUND, OnFeverMusicAgain),
        (RhythmEvents.DAZHAO_BACKGROUD_SOUND, OnUltimateMusic),
        (RhythmEvents.AIControlMusic, OnTreeSound),
        (StageEvents.FIGHT_SUCCESS_AUDIO, OnWon),
        (BattleUiEvents.FIGHT_FAILURE_AUDIO, OnLost),
        (RhythmEvents.FIGHT_VICTORYR_AUDIO, OnFanfare),
        (RhythmEvents.SOUND_UI, OnScreenSound),
        (RhythmEvents.SOUND_UI_Imm, OnScreenSoundNow),
        (AppEvents.BGM_UI, OnScreenMusic),
    ];

    /// <summary>Changes the fever's track every few seconds, until <see cref="Stopfever"/>.</summary>
    public void Startfever()
    {
        // Cancelled first, so that a second call restarts the wait instead of adding another
        // timer. The first change comes after 4 seconds, not at once; OnFeverMusic is what picks a
        // track immediately.
        Stopfever();
        Later(NextFeverTrack, FeverTrackSeconds, every: FeverTrackSeconds);
    }

    /// <summary>
    /// Ends only the changes. The track that plays goes on until KesuSound clears its fever
    /// speaker, in stopAndroidBGM or stopBg.
    /// </summary>
    public void Stopfever() => Cancel(NextFeverTrack);

    protected override void OnFrame()
    {
        // A volume held by setBGMVolume lasts only while a voice speaks or a music video runs; in
        // other frames it is dropped here, and the music returns to the player's setting.
        if (!GameMusicSpace.VoiceSpeaks && !GameData.isMusicVideo) kesuSound.RestoreVolume();
    }

    protected override void OnFixed()
    {
        // The index is emptied after it is played, or the same sound would start again with each
        // fixed step.
        PlayScreenSound(SoundIndex);
        SoundIndex = -1;
    }

    // Payloads come as numbers or as members of an enumeration.
    private static int Number(object? payload, int none = -1) => payload == null ? none : Convert.ToInt32(payload);

    private void OnTiko(object? result) => PlayDrum(0, kesuSound.leftBtnDaZhaoInputClip, result);
    private void OnZum(object? result) => PlayDrum(1, kesuSound.rightBtnDaZhaoInputClip, result);

    private void PlayDrum(int drum, Clip? inUltimate, object? result)
    {
        // A tap that comes without a judgement counts as GOOD. While mBDaZhaoInputState is set the
        // judgement has no effect, since each drum then has one clip, whichever set is chosen.
        var judged = (BattleCommondSingleResult)Number(result, (int)BattleCommondSingleResult.GOOD);
        if (GameData.pianoController is { mBDaZhaoInputState: true }) PlayOn(KesuSound.DrumSlot, inUltimate);
        else if (NewSet) GameMusicSpace.Static_PlayAndroidNativeAudio(Tap(drum, judged, GameMusicSpace.PlainTap, GameMusicSpace.FeverTap));
        else kesuSound.playAndoridSound(Tap(drum, judged, KesuSound.PlainTap, KesuSound.FeverTap));
    }

    /// <summary>
    /// Each drum owns three numbers in a row, for perfect, good and missed: drum 0 has 0 to 2, drum
    /// 1 has 3 to 5, so GOOD on drum 1 is 1 * 3 + 1 = 4. NORMAL, and PERFECT in fever, have one
    /// number per drum, counted from a base that the caller takes from its own set. BAD and RESET
    /// share the last sound of the three.
    /// </summary>
    private static int Tap(int drum, BattleCommondSingleResult judged, int plain, int fever) => judged switch
    {
        BattleCommondSingleResult.PERFECT => GameData.pianoController is { isFever: true } ? fever + drum : drum * SoundsOfDrum,
        BattleCommondSingleResult.GOOD => drum * SoundsOfDrum + 1,
        BattleCommondSingleResult.NORMAL => plain + drum,
        _ => drum * SoundsOfDrum + 2,
    };

    private void OnFourthTap(object? result)
    {
        // Only GOOD and NORMAL choose sound 1, and so does a missing payload, which counts as
        // GOOD. PERFECT, BAD and both Foever results choose sound 0.
        var judged = (BattleCommondGroupResult)Number(result, (int)BattleCommondGroupResult.GOOD);
        var index = judged is BattleCommondGroupResult.GOOD or BattleCommondGroupResult.NORMAL ? 1 : 0;
        if (NewSet) GameMusicSpace.Static_CommonAndroid(GameMusicSpace._Instance?.FourthInputoverlayIndex, index, Volumes.Sound);
        else kesuSound.playFourthInputSound(index);
    }

    private void OnCall(object? type) => PlayCall(Number(type), fever: false);
    private void OnFeverCall(object? type) => PlayCall(Number(type), fever: true);

    private void PlayCall(int type, bool fever)
    {
        // Tested before the set, because the ultimate's calls are KesuSound's own clips in either
        // set.
        if (type == (int)CommondActionType.DaZhao)
            PlayOn(KesuSound.ActionSlot, fever ? kesuSound.ultimateFeverCall : kesuSound.ultimateCall);
        else if (NewSet) GameMusicSpace.Static_PlayActionSound(type, fever);
        else if (fever) kesuSound.playAndoridSound(type + KesuSound.FirstFeverCall);
        else
        {
            // Set in this branch alone, so a call in fever, of the new set or of an ultimate
            // leaves the factor of the last classic call standing. The number of a call is a base
            // plus the command's value: Attack is 1 and plays FirstCall + 1.
            normalActionScale = TestSoundSpeed.Factor;
            kesuSound.playAndoridSound(type + KesuSound.FirstCall);
        }
    }

    private void OnFeverBegins(object? _)
    {
        if (NewSet) GameMusicSpace.Static_PlayAndroidNativeAudio(GameMusicSpace.FeverBegins);
        else PlayOn(KesuSound.FeverSlot, kesuSound.enterFeverClip);
    }

    private void OnFeverEnds(object? _)
    {
        // Runs whichever set is chosen, unlike the sound that follows.
        GameMusicSpace.Static_StopBGM();
        if (NewSet) GameMusicSpace.Static_PlayAndroidNativeAudio(GameMusicSpace.FeverEnds);
        else PlayOn(KesuSound.FeverSlot, kesuSound.exitFeverClip);
    }

    private void OnFeverMusic(object? _) => NextFeverTrack();

    private void OnFeverMusicAgain(object? _)
    {
        if (NewSet) GameMusicSpace.Static_PlayAndroidBGMNativeAudio(lastFeverBGMRanIdx);
    }

    private void NextFeverTrack()
    {
        // The pick is stored before it is played, so that the next pick and OnFeverMusicAgain know
        // it. It decides the tune only while KesuSound holds no fever music from playPreBGM;
        // otherwise that music wins, and a further pick finds the same clip playing and leaves it
        // alone.
        if (kesuSound.audioFeverBGMSoundsPaths.Length is > 0 and var tracks)
            kesuSound.playAndroidBGM(lastFeverBGMRanIdx = GameMusicSpace.PickAnother(tracks, lastFeverBGMRanIdx));
    }

    private void OnComboLost(object? _) =>
        PlayOn(KesuSound.ActionSlot, kesuSound.failClip.ElementAtOrDefault(Chance.Int(0, kesuSound.failClip.Length)));

    private void OnUltimateMusic(object? skillId)
    {
        // All ranks of an ultimate share a tune, which is named after the unit that their skill ids begin with. An ultimate that was won
        // has none, and the tune of the player's own people is played.
        if ((TuneOf(Number(skillId) / 100) ?? TuneOf(FirstPeople + RoleManager.Instance.GetRaceId())) is { } music)
            kesuSound.PlayUltimate(Content.Clip(music));

        // Compares only the end of a name, and the first match in the array wins. Skill 100203
        // gives unit 100203 / 100 = 1002 and finds a name ending in 1002; people 2 gives 1000 + 2
        // and so the same tune. Null sends the caller on to its second choice.
        string? TuneOf(int unit) => Array.Find(kesuSound.daZhaoBGMAudioClip, name => name.EndsWith($"{unit}", StringComparison.Ordinal));
    }

    private void OnTreeSound(object? index)
    {
        // Looked up before the release, so that an index without a clip, or a missing one, which
        // becomes -1, leaves KesuSound untouched.
        if (kesuSound.AIMusic.ElementAtOrDefault(Number(index)) is not { } clip) return;
        kesuSound.releaseAudioSourceClip();
        kesuSound.PlaySound(clip);
    }

    private void OnWon(object? _) => kesuSound.PlayVerdict(kesuSound.fightSuccessClip);
    private void OnLost(object? _) => kesuSound.PlayVerdict(kesuSound.fightFailureClip);
    private void OnFanfare(object? _) => kesuSound.PlayVerdict(kesuSound.n_victoryR, loop: true);

    // Fixed steps stand still in a pause, and a menu must be heard there too.
    private void OnScreenSound(object? kind)
    {
        if (Now.Scale == 0) OnScreenSoundNow(kind);
        else SoundIndex = Number(kind);
    }

    private void OnScreenSoundNow(object? kind) => PlayScreenSound(Number(kind));

    private void PlayScreenSound(int kind)
    {
        // Numbers outside soundUI are dropped here, among them the -1 of an empty SoundIndex and
        // of UISoundType.Default.
        if (kind >= 0 && kind < kesuSound.soundUI.Length) PlayOn(KesuSound.ScreenSlot, kesuSound.soundUI[kind]);
    }

    private void OnScreenMusic(object? kind)
    {
        // UIBgm asks for the end of the screen's music, so it is tested before the number is used
        // as a place in bgmUI. GiveBack gets the same object as Play did.
        if (Number(kind) == (int)BGMType.UIBgm) kesuSound.GiveBack(this);
        else if (kesuSound.bgmUI.ElementAtOrDefault(Number(kind)) is { } music) kesuSound.Play(this, music);
    }

    private void PlayOn(int slot, Clip? clip) => kesuSound.PlaySound(clip, kesuSound.soundSource[slot]);
}
