/*
 * Plays drum patterns against the running music and checks how taps are judged, which command they
 * form, when the army answers and how combo and fever rise and fall. The constructor starts the
 * music and a fight on two drums. Drum then steps frames until a tap is due and presses a key with
 * its offset inside the coming frame, while listeners collect the judged lateness and the sounds
 * heard. Times are places in the looping track, not seconds since the start, so Until works across
 * the loop's end. In patterns T is the Q key and Z is W.
 */
using System.Runtime.InteropServices;

namespace Lantern.Game.Tests;

public class DrumTests : GameTest
{
    private const float Beat = PianoInputController.intervalTime;

    private readonly PianoInputController _drums;
    private readonly KesuSound _music;
    private readonly List<(string Name, float At)> _heard = [];
    private readonly List<float> _lateBy = [];
    /// <summary>
    /// Length of a frame in seconds. Tests change it before calling Drum, which both steps by it
    /// and uses it to decide when a press is due.
    /// </summary>
    private float _step = 1 / 60f;

    public DrumTests()
    {
        // The two static settings are given before the controller is created and fight is called,
        // so that every test starts from the four-tap game on two drums, whatever ran before.
        StartInterface();
        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (false, 4);
        _music = GameMusicSpace.Instance!.Node.Get<KesuSound>()!;
        _drums = GameData.pianoController = new Node("drums").Add<PianoInputController>();
        _drums.fight();
        FightManager.getInstance.createFight(1001).isFighting = true;
        _music.playBGM(Content.Clip("level_bgm_01"));
        DispatchMethod.registerEvent(RhythmEvents.UpdateSingleCommand, late => _lateBy.Add((float)late!));
        Speaker.Sounded.Add(clip => _heard.Add((clip.Name, Clock)));
    }

    private float Clock => _music.getPlayBGTime();

    /// <summary>Presses keys on the beats from one on, each some seconds late, through the real input path.</summary>
    private void Drum(string pattern, int firstBeat, params float[] lateBy)
    {
        // Lateness is matched to taps by position, and taps without a value are exactly on the
        // beat. Waiting stops when the moment lies within one frame, and the rest is passed to the
        // press, so precision does not depend on frame length.
        for (var i = 0; i < pattern.Length; i++)
        {
            var at = (firstBeat + i) * Beat + lateBy.ElementAtOrDefault(i);
            while (Until(at) > _step) Stage.Frame(_step);
            Stage.Press(pattern[i] == 'T' ? "Q" : "W", Until(at));
            Stage.Frame(_step);
        }
    }

    /// <summary>
    /// Seconds until the track next reaches the given place. Adding two lengths keeps the remainder
    /// positive: on a 64-second track, from 63.5 to 0.5 is (0.5 - 63.5 + 128) % 64 = 1. A place
    /// just passed is nearly a whole loop away.
    /// </summary>
    private float Until(float clock) => (clock - Clock + 2 * _music.getPlayBGTimeLength()) % _music.getPlayBGTimeLength();

    [Fact]
    public void OverALateSpeakerATapOnTheHeardBeatIsExact()
    {
        const float Late = 0.2f;
        KesuSound.Latency = Late;
        for (var tap = 0; tap < 4; tap++)
        {
            // With 0.2 seconds of latency the player hears a beat 0.2 after the source has reached
            // it, so the tap is made then and must be judged as zero late.
            var heard = KesuSound.PlaceOf(20 + tap) + Late;
            while (heard - _music.mBgSource.Position > _step) Stage.Frame(_step);
            Stage.Press("ZZTZ"[tap] == 'T' ? "Q" : "W", heard - _music.mBgSource.Position);
            Stage.Frame(_step);
        }
        Assert.Equal(new float[4], _lateBy, (exact, judged) => MathF.Abs(exact - judged) <= 0.002f);
        Assert.Equal(1, _drums.getPerfectAttackCount());
    }

    /// <summary>
    /// At 30 frames a second a frame lasts 33 ms, far more than the 2 ms allowed, so a tap stamped
    /// with its frame's time would fail.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void ATapIsJudgedByItsOwnMomentAtAnyFrameRate(int framesASecond)
    {
        _step = 1f / framesASecond;
        float[] recorded = [0.013f, -0.121f, 0.087f, -0.004f];
        Drum("ZZTZ", 20, recorded);
        Assert.Equal(recorded, _lateBy, (pressed, judged) => MathF.Abs(pressed - judged) <= 0.002f);
        Assert.Equal(1, _drums.getPerfectAttackCount());
    }

    [Fact]
    public void TheHalvesOfAnExternalKeyboardAreTheTwoDrums()
    {
        var bridge = new Node("bridge").Add<PianoDesktopConnect>();
        // Notes 13, 24, 1 and 15 must read as ZZTZ, the attack. Note 2, struck on the same beats
        // after the release, must not spoil it, and the message with text for a number is logged
        // as an error, once a beat.
        foreach (var (beat, note) in new[] { 13, 24, 1, 15 }.Index())
        {
            Play(Until((20 + beat) * Beat));
            bridge.Node.Send("keyEventToGame", $$"""{"Tag":{{note}},"Strength":90,"Status":true}""");
            bridge.keyEventToGame($$"""{"Tag":{{note}},"Strength":0,"Status":false}""");
            bridge.keyEventToGame("""{"Tag":2,"Strength":90,"Status":true}""");
            bridge.keyEventToGame("""{"Tag":"loud"}""");
        }
        Assert.Equal((1, 4), (_drums.getPerfectAttackCount(), Errors.Count));
    }

    /// <summary>
    /// The times fit beats half a second apart. 10.15 and 10.3 belong to beats 20 and 21, while
    /// 10.25 lies midway and belongs to none. 11 skips a beat and 10.1 repeats one. 63.83 already
    /// counts as the beat at zero, so 0.5 follows it.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10.15f, 10.3f }, true)]
    [InlineData(new[] { 10.15f, 10.7f }, true)]
    [InlineData(new[] { 10.15f, 10.25f }, false)]
    [InlineData(new[] { 10.25f }, false)]
    [InlineData(new[] { 10f, 11f }, false)]
    [InlineData(new[] { 10f, 10.1f }, false)]
    [InlineData(new[] { 63.5f, 0.1f }, true)]
    [InlineData(new[] { 63.5f, 0.5f }, false)]
    [InlineData(new[] { 63.83f, 0.5f }, true)]
    public void EachTapMustLieOnTheBeatAfterTheLast(float[] times, bool valid) => Assert.Equal(valid, times.All(_drums.oldInputTimeValid));

    [Theory]
    [InlineData("TTTZ", CommondActionType.Move)]
    [InlineData("ZZTZ", CommondActionType.Attack)]
    [InlineData("ZTTZ", CommondActionType.Dodge)]
    [InlineData("TTZZ", CommondActionType.Jump)]
    [InlineData("TZZZ", CommondActionType.Fanji)]
    [InlineData("ZZZZ", CommondActionType.shake)]
    [InlineData("TTTTZ", CommondActionType.Move)]
    [InlineData("ZTZZ", CommondActionType.None)]
    public void TheArmyAnswersOnTheBeatAfterTheLastTap(string pattern, CommondActionType command)
    {
        // The fourth tap comes 0.12 seconds early, yet the call must fall on the beat after the
        // pattern: beat 8 for four taps, beat 9 for TTTTZ, whose last four taps make the command.
        Drum(pattern, 4, 0, 0, 0, -0.12f);
        Play(1);
        Assert.Equal(command, _drums.theSameAction);
        var calls = _heard.FindAll(sound => sound.Name.StartsWith($"{command}"));
        if (command == CommondActionType.None) Assert.Empty(calls);
        else Assert.InRange(Assert.Single(calls).At - (4 + pattern.Length) * Beat, -0.001f, _step + 0.001f);

        _drums.fight();
        Assert.Equal((CommondActionType.None, 0), (_drums.theSameAction, _drums.theSameActionTimer));
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.3f)]
    public void TheAnswerIsMixedOnTheBeatWhateverTheFramesAndTheSpeakersDelay(float delaySetting)
    {
        LocalDateManager.SetFloat("LocalKeyDelayVolume", delaySetting);
        _step = 1 / 23f;
        using var sound = new MemoryStream();
        using var recording = new Recording(sound) { Hears = clip => clip.Name.StartsWith("Attack") };
        var from = _music.mBgSource.Position;
        Drum("ZZTZ", 4);
        Play(1);
        // The recording holds two samples for each moment at 48,000 a second, so the index is
        // halved before it becomes seconds. At 23 frames a second a frame is 43 ms, and the 1 ms
        // tolerance shows that the sound is placed inside the frame.
        var first = Array.FindIndex(MemoryMarshal.Cast<byte, float>(sound.ToArray()).ToArray(), sample => MathF.Abs(sample) > 0.001f);
        Assert.Equal(KesuSound.PlaceOf(8), from + first / 2 / 48_000f, tolerance: 0.001f);
    }

    [Theory]
    [InlineData(124)]
    [InlineData(125)]
    [InlineData(126)]
    public void ACommandSurvivesTheEndOfTheTrack(int firstBeat)
    {
        // Second 61 is shortly before the loop's end. Starting on beat 124, the answer is due at
        // 128 * 0.5 % 64 = 0; starting on 126, the taps themselves cross the end and the answer
        // comes at 1.
        _music.mBgSource.Position = 61;
        Drum("ZZTZ", firstBeat);
        Play(0.6f);
        Assert.Equal((firstBeat + 4) * Beat % 64, Assert.Single(_heard, sound => sound.Name.StartsWith("Attack")).At, 0.02f);
    }

    [Fact]
    public void MusicThatComesBackLateAfterAPauseCostsNoTap()
    {
        Drum("ZZ", 20);
        // Setting the track back makes the gap between the second and third taps 0.3 seconds
        // longer in real time, though they are neighbours in the music.
        _music.mBgSource.Position -= 0.3f;
        Drum("TZ", 22);
        Assert.Equal(1, _drums.getPerfectAttackCount());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ThreeGoodCommandsBringTheFeverAndAMissEndsIt(float battleSpeed)
    {
        Now.Scale = battleSpeed;
        // The commands start on beats 2, 10 and 18. The second tap of the middle one is 0.18
        // seconds late, which makes that command good instead of perfect but still counts towards
        // the fever.
        for (var bar = 0; bar < 3; bar++) Drum("ZZTZ", 2 + 8 * bar, 0, bar == 1 ? 0.18f : 0);
        Play(1);
        Assert.True(_drums.isFever);
        Assert.Equal((2, 1), (_drums.getPerfectAttackCount(), _drums.getGoodAttackCount()));
        Assert.Equal(_music.mBgSource.Position, _music.FeverSource.Position, 0.001f);

        Drum("T", 26, 0.25f);
        // The miss clears the running combo, while getComboCount still reports the three reached.
        Assert.Equal((0, 3), (_drums.getRealTimeComboCount(), _drums.getComboCount()));
        Assert.Contains("tiko_miss", Sounds);
        Assert.False(_music.FeverSource.Playing);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void ACommandThatIsLeftUnfinishedSpoilsNoOther(int taps)
    {
        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (true, taps);
        // The constructor prepared the game for four taps, so init is run again once the settings
        // differ.
        _drums.mVo!.init();
        Drum("T", 2);
        Drum("TTTT"[..taps], 10);
        Assert.Equal((1, 0), (_drums.getRealTimeComboCount(), _drums.mInputDataCount.MBadCount));
    }

    [Fact]
    public void AFasterBattleLeavesTheSameTimeForTheNextCommand()
    {
        Drum("ZZTZ", 2);
        Now.Scale = 2;
        Drum("ZZTZ", 10);
        Assert.Equal(2, _drums.getRealTimeComboCount());
    }

    /// <summary>
    /// The taps on beats 7 and 12 are nominally 2.5 seconds apart. Shifted by 0.14 in opposite
    /// directions they are 2.78 or 2.22 apart, and the combo must hold in both cases.
    /// </summary>
    [Theory]
    [InlineData(-0.14f, 0.14f)]
    [InlineData(0.14f, -0.14f)]
    public void ACommandInEveryOtherBarKeepsTheComboHoweverItsTapsFall(float last, float next)
    {
        Drum("ZZTZ", 4, 0, 0, 0, last);
        Drum("ZZTZ", 12, next);
        Assert.Equal(2, _drums.getRealTimeComboCount());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void WaitingEndsTheComboOnlyOnTwoDrums(bool oneButton, int combo)
    {
        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (oneButton, oneButton ? 1 : 4);
        _drums.mVo!.init();
        Drum(oneButton ? "T" : "TTTZ", 2);
        Assert.Equal(1, _drums.getRealTimeComboCount());
        Play(15);
        Assert.Equal(combo, _drums.getRealTimeComboCount());

        // Nor does it last for ever once the player has changed to them.
        PianoInputVo.OneButton = false;
        Play(5);
        Assert.Equal(0, _drums.getRealTimeComboCount());
    }

    [Fact]
    public void ACommandOfTheFightBeforeEndsNoComboInTheNext()
    {
        Drum("ZZTZ", 2);
        // The first fight's combo is cleared by force and a new fight begins while its last
        // command is still recent. IsCombo is then raised by hand, and six seconds are long enough
        // for a leftover timeout to clear it.
        _drums.resetComboCount(forced: true, hideLianji: false, playFailSound: false, abortLianji: false);
        _drums.fight();
        PVEObjectsManager.Instance.IsCombo = true;
        Play(6);
        Assert.True(PVEObjectsManager.Instance.IsCombo);
    }

    /// <summary>
    /// An ultimate press comes first, with no energy given, and the attack after it must still be
    /// judged perfect.
    /// </summary>
    [Fact]
    public void AnUltimatePadWithoutEnergyCostsNothing()
    {
        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (true, 1);
        _drums.mVo!.init();
        _drums.BattleKeyEvent(DrumKeys.Ultimate, true, 1, null);
        _drums.BattleKeyEvent(DrumKeys.Attack, true, 3, null);
        Assert.Equal(1, _drums.getPerfectAttackCount());
    }
}
