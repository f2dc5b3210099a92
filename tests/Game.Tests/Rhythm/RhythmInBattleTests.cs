/*
 * Plays whole commands in a running level to check that music, judgement words, fever and skill
 * hints stay on the beat. The constructor brings a new role into level 1001 with two drums, and
 * the tests then press J and F through Drum. Beat.Count gives the place in beats and Now.Real the
 * real time, so comparing their progress shows whether the music has drifted. Three good commands
 * in a row serve as the way into a fever.
 */
namespace Lantern.Game.Tests;

/// <summary>Music, rings and hints on the stage of a running level.</summary>
public class RhythmInBattleTests : BattlePlayThrough
{
    /// <summary>The judgement that is to be read now.</summary>
    private static string? Word => Find("words").Children.FirstOrDefault(word => word.Shown)?.Name;

    public RhythmInBattleTests()
    {
        NewRoleInTheWorld();
        PianoInputVo.OneButton = false;
        EnterLevel(1001);
    }

    [Fact]
    public void TheMusicTakesTheSpeedOfTheDoubleAndCommandsKeepUp()
    {
        RoleProbe.Instance.ccLeader!.musicPlayTimeScale = 0.8f;
        Frame();
        var from = Beat.Count;
        Play(2.5f);
        // At 0.8 speed, 2.5 seconds of play hold 2 seconds of music, which is 4 beats of half a
        // second.
        Assert.Equal(4, Beat.Count - from, tolerance: 0.05f);
        Drum("JJFJ");
        Assert.Equal(1, GameData.pianoController!.getPerfectAttackCount());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void TheVerdictsTuneBeginsOnABeatAndIsHeardOnceHoweverLateThePageComes(float after)
    {
        Play(after);
        var (beat, moment, sound) = (Beat.Count, Now.Real, KesuSound.getInstance!);
        sound.PlayVerdict(sound.fightSuccessClip);
        Until(() => Sounds.Contains("combat_victory_01_001"), 1);
        // The remainder is the distance to the nearest whole beat, reckoned from the beat and time
        // noted before the call. 0.05 of a beat is 25 ms.
        Assert.Equal(0, MathF.IEEERemainder(beat + (Now.Real - moment) / PianoInputController.intervalTime, 1), tolerance: 0.05f);
        Assert.Null(sound.mBgSource.Clip);
        Play(8);
        // The second call stands for a page that opens after the tune has already played; it must
        // not start it again.
        sound.PlayVerdict(sound.fightSuccessClip);
        Play(1);
        Assert.Single(Sounds, "combat_victory_01_001");
    }

    [Fact]
    public void AFeverKeepsTheBeatTrack()
    {
        for (var command = 0; command < 3; command++) Drum("JJFJ");
        var sound = KesuSound.getInstance!;
        Until(() => sound is { FeverSource.Volume: > 0, mBgSource.Volume: 0, mBeatMusicSource.Volume: > 0 }, 4);
    }

    [Fact]
    public void NeitherALostFeverNorAnUltimateMovesTheBeat()
    {
        var (beat, moment) = (Beat.Count, Now.Real);
        for (var command = 0; command < 3; command++) Drum("JJFJ");
        Assert.Equal("level_fever_01", KesuSound.getInstance!.FeverSource.Clip?.Name);
        Drum("J", late: 0.25f);
        Assert.Null(KesuSound.getInstance.FeverSource.Clip);

        RoleManager.Instance.entity!.setProperty("PLAYER_PVE_ENERGY", 1000);
        // With the energy filled, this pattern sets off the ultimate. It is the ZTZZ that yields
        // no command in DrumTests.
        Drum("JFJJ");
        Until(() => Sounds.Contains("ultimate_1001"), 3);
        Assert.Equal(0, Beat.Count % 1, tolerance: 0.05f);
        Play(8);
        // Beats counted must match real time passed across the fever, its loss and the ultimate,
        // to within a hundredth of a beat.
        Assert.Equal((Now.Real - moment) / PianoInputController.intervalTime, Beat.Count - beat, tolerance: 0.01f);
    }

    /// <summary>
    /// The pause falls after half a command, straight after a whole one, or 1.7 seconds later. The
    /// combo of 4 shows that the half command neither counts nor breaks the chain.
    /// </summary>
    [Theory]
    [InlineData("JJ", 0)]
    [InlineData("", 0)]
    [InlineData("", 1.7f)]
    public void APauseInACommandAfterItOrJustBeforeTheNextEndsNoFever(string begun, float after)
    {
        for (var command = 0; command < 3; command++) Drum("JJFJ");
        if (begun != "") Drum(begun);
        Play(after);
        Stage.Press("P");
        Play(5);
        Stage.Press("P");
        Play(4 * PianoInputController.intervalTime);
        Drum("JJFJ");
        Assert.Equal(4, GameData.pianoController!.getRealTimeComboCount());
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(0.25f, "bad")]
    public void WhereTheStageIsFullPraiseIsLeftOutAndAMissIsTold(float late, string? word)
    {
        // A sign of 2000 by 2000 that must be seen leaves no room for words. An exact tap then
        // shows nothing, while a tap 0.25 seconds late still brings up "bad".
        var sign = new Node("sign", AppConfig.Instance.mElements).Add<Floating>();
        (sign.room, sign.mustBeSeen) = (new Rect(0, 0, 2000, 2000), true);
        Until(() => TryPress("J", late));
        Play(0.1f);
        Assert.Equal(word, Word);
    }

    [Theory]
    [InlineData("JJ", "bad")]
    [InlineData("", null)]          // whoever gives no command has not missed any
    public void ACommandThatIsBrokenOffIsShownAsAMiss(string begun, string? word)
    {
        for (var command = 0; command < 3; command++) Drum("JJFJ");
        if (begun != "") Drum(begun);
        Until(() => GameData.pianoController!.getRealTimeComboCount() == 0, 4);
        Assert.Equal(word, Word);
    }

    [Fact]
    public void OnlyAClosedHintTakesATapAndThenAllCoolDown()
    {
        // The first tap meets an open hint and starts no cooldown. After SetNovite a tap opens the
        // hint and cools the others too: half is left after 2 seconds, none after 4.1.
        var hints = Find("m_hints").Below<BattleSingleSkillCombo>();
        var (attack, other) = (hints[0], hints[1]);
        Stage.Tap(attack.Node);
        Assert.False(other.m_CDTime.Node.Shown);

        hints.ForEach(hint => hint.SetNovite());
        Tap(attack.Node);
        Assert.Equal((true, false), (attack.m_grid.Shown, attack.caption.Node.Shown));
        Play(2);
        Assert.Equal(0.5f, other.m_CDTime.Amount, tolerance: 0.05f);
        Play(2.1f);
        Assert.False(other.m_CDTime.Node.Shown);
    }
}
