/*
 * Plays levels that have a weather prop and checks when it can be called, what it does to either
 * side and how it makes room for another. A weather starts asleep with a number of power points,
 * which drummed commands use up; once awake it is found by WeatherOnClick.FirstOnStage and answers
 * to a tap or to its own command. The tests follow it through the buffs that units hold, the names
 * of the background layers and ChangeWeather.Standing. Background, standing weather and click
 * state belong to the running game, so a test reads them only after EnterWith has opened the
 * level.
 */
namespace Lantern.Game.Tests;

/// <summary>Weather in a real level: it wakes by power points, answers taps and drums, and gives way to other weather.</summary>
public class WeatherTests : PropLevelTest
{
    /// <summary>
    /// The pad has one key for the weather, while the two-drum layout needs a pattern of four
    /// strokes. The attack patterns serve to wake the weather.
    /// </summary>
    private const string WeatherPad = "R", AttackDrums = "JJFJ", WeatherDrums = "JJJJ";
    private const int SunBuff = 900101, SnowBuff = 900301, ThunderBuff = 900401;

    /// <summary>
    /// Built anew on each use, so it can be polled. A layer under weather carries a suffix with a
    /// dash, as in "Ground-rain"; otherwise the ground's name ends in the hour.
    /// </summary>
    private static List<string> Land =>
        [.. PVEManager.Instance.pveScreenModule!.currentBgPrefab!.Below<Picture>().Select(layer => layer.Name)];

    [Fact]
    public void TheSunSleepsUntilItsLampsAreLitAndAnswersOnce()
    {
        EnterWith("sun");
        var sun = Prop("Weather_sun");
        Assert.Equal(2, PointsOf(sun));
        Assert.Null(WeatherOnClick.FirstOnStage());
        // A tap at the sleeping sun has to land on something else, or it could be called before it
        // is awake.
        Assert.NotSame(sun.Node, Stage.Tap(sun.Node));
        Assert.True(Snores());
        Shoot("weather-asleep");

        // One attack uses up both points, and from here on the sun can be called. The award is not
        // earned by waking it, only by the call that follows.
        Drum(Pad.Attack);
        Assert.Same(sun.Node, WeatherOnClick.FirstOnStage());
        Assert.False(Snores());
        Assert.False(HasEarned(VictoryType.太阳女神));
        Drum(WeatherPad);
        Play(0.2f);
        Shoot("weather-sun", after: 0.6f);
        Assert.True(Holds(Drummer, SunBuff) && HasEarned(VictoryType.太阳女神));
        Assert.DoesNotContain(Fight.enemys, foe => Holds(foe, SunBuff));
        Assert.True(PVEObjectsManager.Instance.IsSunTask);
        // After its answer the sun sleeps again. The next attack brings it from 2 points to 1, so
        // it is only half awake.
        Assert.Null(WeatherOnClick.FirstOnStage());

        // Calling the weather costs one turn, but does not break the combo, and the next command has a judgement of its own.
        Assert.Empty(GameData.pianoController!.mBattleCommondGroupResult);
        Drum(Pad.Attack);
        Assert.Equal((1, 3), (PointsOf(sun), GameData.pianoController!.getRealTimeComboCount()));

        Assert.True(FightOut());
        UntilReported();
        LeaveLevel();
        // The second half of the test is about what must not outlive the level: the prop itself,
        // and the static switch for taps, which has to be on again.
        Assert.False(sun.Alive());
        Assert.True(WeatherOnClick.IsEnableBox);
        Assert.Empty(Errors);

        // The sleep sign is the child picture called "mini"; the node stays in the tree, so it is
        // whether it is active that counts.
        bool Snores() => sun.Node.Below<Picture>().Exists(picture => picture.Node is { Name: "mini", Active: true });
    }

    [Fact]
    public void AtTripleSpeedACallDoesNotBreakTheComboEitherAndTheRainGoesOnHealingUntilTheVerdict()
    {
        EnterWith("rain");
        Fight.setFightScale(3);
        foreach (var command in new[] { Pad.Attack, WeatherPad, Pad.Attack })
        {
            // At triple speed the right moment is short, so the press is tried again and again
            // until it is accepted. Three accepted commands, with the weather in the middle, must
            // give a combo of 3.
            Until(() => TryPress(command));
            Play(0.6f);
        }
        Assert.Equal(3, GameData.pianoController!.getRealTimeComboCount());

        // Healing could not be seen on a drummer with full life.
        LifeOf(Drummer).ChangeLife(-400);
        var wounded = LifeOf(Drummer).foeAttribute.Hp;
        Until(() => LifeOf(Drummer).foeAttribute.Hp > wounded + 50, seconds: 3);
        DecideForUs();
        // Read after the verdict, so that any healing in the next 20 seconds would show as a
        // difference.
        var life = LifeOf(Drummer).foeAttribute.Hp;
        Play(20);
        Assert.Equal(life, LifeOf(Drummer).foeAttribute.Hp);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void TapsOnTheRainItselfHealTheArmy(bool twoDrums)
    {
        // The layout is switched in the set-up step, before the level opens, so the fight starts
        // with the right drums.
        EnterWith("rain", setUp: twoDrums ? UseTwoDrums : null);
        Drum(twoDrums ? AttackDrums : Pad.Attack);
        Assert.Contains("Ground-rain", Land);
        LifeOf(Drummer).ChangeLife(-400);
        var wounded = LifeOf(Drummer).foeAttribute.Hp;

        // As many taps as a command has keys, each in a beat of the player's own. Waiting for a
        // phase below 0.05 puts the tap right on the beat.
        for (var tap = 0; tap < PianoInputVo.keyCount; tap++)
        {
            Until(() => Beat.IsPlayers(0) && Beat.Phase < 0.05f);
            Stage.Tap(Prop("Weather_rain").Node);
            Play(0.1f);
        }
        Play(0.7f);
        Assert.True(LifeOf(Drummer).foeAttribute.Hp > wounded + 50);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("1|1", true), InlineData("29|1", false), InlineData("28|1", true)]
    public void NobodyAsksForAWeatherThatSpoilsAStar(string star, bool isAsked)
    {
        // The star condition is written into the level's row during set-up, since the note is
        // decided while the level runs.
        EnterWith("rain", setUp: () => Row(CaptainLevel).star = star);
        Drum(Pad.Attack);
        // The note is found by the sign for rain in its text and exists in every case. If nobody
        // is to ask, it is there with nothing to say and an alpha of 0.
        Until(() => StageNote.Shown.Exists(note => note.text.Contains('雨')), seconds: 5);
        var note = StageNote.Shown.Find(note => note.text.Contains('雨'))!;
        Assert.Equal((isAsked, isAsked ? 1 : 0), (note.HasSomethingToSay, note.Node.Alpha));
    }

    [Fact]
    public void TwoDrumsCallTheSnowAndFrozenFoesStrikeNobody()
    {
        EnterWith("snow", setUp: UseTwoDrums);
        Drum(AttackDrums);
        Drum(WeatherDrums);
        Play(1);
        // The snow works on the foes, unlike the sun, which strengthens the drummer. With all foes
        // frozen, three seconds must cost no life.
        Assert.All(Fight.enemys, foe => Assert.True(Holds(foe, SnowBuff)));
        var life = LifeOf(Drummer).foeAttribute.Hp;
        Play(3);
        Assert.Equal(life, LifeOf(Drummer).foeAttribute.Hp);
    }

    [Fact]
    public void TheUltimateReplacesTheWeatherWithoutCountingAKill()
    {
        const int KnowsTheWeather = 1005;
        // No weather is named in the call itself; the thunder comes from the props of the level's
        // row, which is changed after the return to the world.
        EnterWith("", KnowsTheWeather, setUp: () =>
        {
            ReturnToTheWorld();
            Row(KnowsTheWeather).props = "thunder";
        });
        var thunder = Prop("Weather_thunder");
        // The list names the weathers that may be replaced. Only the rain is in it, so the thunder
        // stays and no snow comes.
        ChangeWeather.changeWeatherByDazhao([WeatherOnClickSun.Rain], "snowLevel@01", 0);
        Assert.Same(thunder, ChangeWeather.Standing.Single().myFoeControl);
        Drum(Pad.Attack);
        Drum(WeatherPad);
        Play(0.2f);
        Assert.True(Holds(Fight.enemys[0], ThunderBuff));

        Drum(Pad.Ultimate);
        Until(() => !thunder.Alive());
        Play(2.5f);
        Assert.Same(Prop("Weather_sun"), ChangeWeather.Standing.Single().myFoeControl);
        // The thunder has gone like a unit that dies, yet the kill count must equal the number of
        // dead foes, and the wave must still be the first.
        Assert.Equal((Fight.enemys.Count(foe => foe.isDead()), 1),
            (PVEObjectsManager.Instance.totalKillMonster, PVEObjectsManager.Instance.currentWave));
        Assert.DoesNotContain(Land, layer => layer.Contains('-'));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWeatherThatNoneFollowsGivesTheLandItsColoursBack()
    {
        EnterWith("rain");
        Until(() => Land.Contains("Ground-rain"), seconds: 5);
        // Nothing is named to take the rain's place, so the background has to go back to its
        // layers for the hour and the weather's sound has to stop.
        ChangeWeather.SendHome(ChangeWeather.Standing);
        Until(() => !Land.Exists(layer => layer.Contains("-rain")), seconds: 8);
        Assert.Contains("Ground" + PVEManager.Instance.pveScreenModule!.bgGroundControler!.Hour, Land);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.weatherSoundClip));
    }

    [Theory]
    [InlineData(true, "answer"), InlineData(false, "leave")]
    public void OnlyAWeatherThatAnotherDrivesOffGivesALastShower(bool isDrivenOff, string action)
    {
        EnterWith("rain");
        var rain = Prop("Weather_rain");
        ChangeWeather.changeWeatherByDazhao([WeatherOnClickSun.Rain], "sunLevel@01", 0, isDrivenOff);
        Play(0.3f);
        // The animation tells the two farewells apart: "answer" is the last shower, "leave" a
        // plain departure. It is read after 0.3 seconds, while the rain is still on the stage; the
        // sun follows in both cases.
        Assert.Equal(action, WeatherAniController.Of(rain.Node)!.m_Animation!.Node.Name);
        Until(() => !rain.Alive());
        Assert.Same(Prop("Weather_sun"), ChangeWeather.Standing.Single().myFoeControl);
        Assert.Empty(Errors);
    }
}
