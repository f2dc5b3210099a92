using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>
/// Plays the levels as a new player meets them, with all rewards up to that level, and prints who wins and how long
/// it takes. To see the table: --logger 'console;verbosity=detailed'.
/// </summary>
public class BalanceTests(ITestOutputHelper output) : LevelRehearsal
{
    private const int BossLevel = 4, ThirdLand = 3001, Lian = 3011;

    private readonly HashSet<int> _given = [];

    private static IEnumerable<int> Road => Enumerable.Range(1, 3).SelectMany(LevelSelectModelVo.LevelsOf);

    protected override void Tell(string line) => output.WriteLine(line);

    // The quickest race and the slowest.
    [Theory, InlineData(1), InlineData(3)]
    public void SteadyDrumsEarnEveryStarAndCardsAloneLoseToEveryBoss(int race)
    {
        NewRoleInTheWorld(race: race);
        List<Outcome> alone = [], drummed = [];
        List<float> firstLevels = [];
        foreach (var levelId in Road)
        {
            if (levelId <= 1003) firstLevels.Add(TypicalSeconds(levelId));
            if (ConfigManager.Instance.getLevelByDBNode(levelId)!.levelType == BossLevel) alone.Add(Try(Drummer.Silent, levelId));
            drummed.Add(TryUntilWon(Drummer.Steady, levelId));
        }
        Assert.DoesNotContain(alone, fight => fight.Won);
        Assert.DoesNotContain(drummed, fight => fight is not { Won: true, Stars: 3, Seconds: <= 110 });
        Assert.DoesNotContain(drummed.Skip(3), fight => fight.Seconds < 30);
        Assert.DoesNotContain(firstLevels, seconds => seconds is < 35 or > 100);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AverageDrumsWinNearlyEveryLevelAtTheFirstTry()
    {
        NewRoleInTheWorld();
        var lost = FirstTriesLost(Drummer.Average);
        Assert.DoesNotContain(lost, levelId => levelId < ThirdLand);
        Assert.InRange(lost.Count, 0, 4);
        Assert.Empty(Errors);
    }

    [Fact]
    public void PoorDrumsWinNearlyEveryLevelOfTheFirstEveningAndHalfOfTheThirdLand()
    {
        NewRoleInTheWorld();
        var lost = FirstTriesLost(Drummer.Poor);
        Assert.DoesNotContain(lost, levelId => levelId <= 1003);
        Assert.InRange(lost.Count(levelId => levelId < ThirdLand), 1, 3);
        Assert.InRange(lost.Count(levelId => levelId >= ThirdLand), 1, 6);
        Assert.Empty(Errors);
    }

    // 1008 is the last land of the elite road.
    [Theory, InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8), InlineData(1008)]
    public void SteadyDrumsWinTheLaterLandsWithWhatFirstWinsBring(int chapter)
    {
        var fights = PlayLand(Drummer.Steady, chapter);
        Assert.DoesNotContain(fights, fight => fight is not { Won: true, Seconds: >= 30 and <= 130 });
    }

    [Theory, InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    public void AverageDrumsWinMostOfTheLaterLands(int chapter) =>
        Assert.InRange(PlayLand(Drummer.Average, chapter).Count(fight => !fight.Won), 0, 4);

    // On two drums a command takes nearly twice as long.
    [Theory, InlineData(false, 1, 0), InlineData(false, 4, 2), InlineData(false, 8, 3), InlineData(true, 2, 0), InlineData(true, 8, 0)]
    public void TwoDrumsWinTheSameLevelsAsOneKey(bool steady, int chapter, int mostLost)
    {
        var drummer = (steady ? Drummer.Steady : Drummer.Average) with { OnTwoDrums = true };
        Assert.InRange(PlayLand(drummer, chapter).Count(fight => !fight.Won), 0, mostLost);
    }

    // The beat keeps its tempo, so a faster fight has fewer bars, and its time limit runs faster, too.
    [Theory, InlineData(false), InlineData(true)]
    public void SteadyDrumsWinAtTripleSpeedAsWell(bool onTwoDrums) =>
        Assert.InRange(PlayLand(Drummer.Steady with { OnTwoDrums = onTwoDrums }, 5, speed: 3).Count(fight => !fight.Won), 0, 1);

    // Two bosses, and a road past a fire that flares up.
    [Fact]
    public void AtDoubleSpeedTheFightsClockShowsTheSameTimeAsEver()
    {
        NewRoleInTheWorld();
        var seconds = new Dictionary<int, float> { [1] = 0, [2] = 0 };
        foreach (var levelId in new[] { 2008, 3001, 3008 })
        {
            ComeTo(levelId, _given);
            foreach (var speed in seconds.Keys)
            {
                LocalDateManager.SetIntById("FightScale", speed);
                seconds[speed] += TypicalSeconds(levelId);
            }
        }
        Assert.InRange(seconds[2] / seconds[1], 0.85f, 1.12f);
        Assert.Empty(Errors);
    }

    [Theory, InlineData(4), InlineData(6), InlineData(8), InlineData(5, true), InlineData(6, true)]
    public void AttackAloneWinsFewOfTheLaterLevels(int chapter, bool onTwoDrums = false) =>
        Assert.InRange(PlayLand(Drummer.Attacker with { OnTwoDrums = onTwoDrums }, chapter).Count(fight => fight.Won), 0, 3);

    // 1007 is the seventh land of the elite road.
    [Theory, InlineData(5), InlineData(7), InlineData(8), InlineData(5, 3), InlineData(1007)]
    public void NobodyWinsTheLaterLevelsByWatching(int chapter, int speed = 1) =>
        Assert.DoesNotContain(PlayLand(Drummer.Silent, chapter, speed), fight => fight.Won);

    // In 7-8 any command may be asked for.
    [Theory, InlineData(8008, Pad.Attack), InlineData(8008, Pad.Break), InlineData(8008, Pad.Dodge, 3), InlineData(8008, Pad.Jump, 3)]
    [InlineData(5008, Pad.Attack), InlineData(5008, Pad.Break), InlineData(7008, Pad.Break)]
    public void NobodyBeatsTheLaterBossesWithOneCommand(int boss, string command, int speed = 1)
    {
        NewRoleInTheWorld();
        LocalDateManager.SetIntById("FightScale", speed);
        ComeTo(boss);
        Assert.False(Try(Drummer.Lazy.Single(lazy => lazy.Name.StartsWith(command)), boss).Won);
    }

    // A boss, and the player's level when he is met. He recovers while nobody drums, so cards alone
    // never beat him; poor drums do at some point.
    [Theory, InlineData(4008, 36), InlineData(6008, 55), InlineData(8008, 73)]
    public void WhoeverUsesAllGrowthStaysWithinItsShareAndStillHasToDrum(int boss, int level)
    {
        GrownRoleInTheWorld(level, boss - 1);
        OnServer(FullGrowth.Give);
        ReturnToTheWorld();
        new Quartermaster(this).Outfit();
        // What foes have more than by their level alone: Balance.weight and Gear.tempered in the scripts. A usual army has as much, and one
        // with everything at most twice that.
        var foes = (1 + (level - 1) / 80.0) * (1 + 0.12 * Math.Clamp((level - 27) / 20.0, 0, 1) + 0.009 * Math.Max(level - 40, 0)) - 1;
        OnServer(player => Assert.InRange(FullGrowth.Share(player), foes, 2 * foes));
        var (alone, drummed) = (Try(Drummer.Silent, boss), Try(Drummer.Steady, boss));
        Assert.True(drummed is { Won: true, Stars: >= 2, Seconds: >= 30 });
        Assert.False(alone.Won);
        Assert.Contains(Enumerable.Range(0, 4).Select(_ => Try(Drummer.Poor, boss)), fight => fight.Won);
        Assert.Empty(Errors);
    }

    // Levels of the harder roads that have something of their own, and floors of the trial.
    [Theory]
    [InlineData(101), InlineData(105), InlineData(108)]
    [InlineData(20001), InlineData(20005), InlineData(20102), InlineData(20103), InlineData(20104), InlineData(20207), InlineData(20302)]
    [InlineData(30004), InlineData(30105), InlineData(30206), InlineData(30208), InlineData(30306)]
    [InlineData(20402), InlineData(20504), InlineData(20506), InlineData(20605), InlineData(20607), InlineData(20702)]
    [InlineData(30401), InlineData(30503), InlineData(30602), InlineData(30701), InlineData(30706), InlineData(30708)]
    [InlineData(40008), InlineData(40208), InlineData(40408), InlineData(40508), InlineData(40608), InlineData(40708)]
    public void SteadyDrumsWinTheHarderRoadsAndTheTrialWithTheGearOfTheirLand(int levelId)
    {
        NewRoleInTheWorld();
        ComeTo(levelId);
        // One try in ten is lost to two great blows at once.
        Assert.True(Try(Drummer.Steady, levelId).Won || Try(Drummer.Steady, levelId).Won);
        Assert.Empty(Errors);
    }

    // Six fights each. "Clearly" is a seventh of the time, or a tenth of the drummer's life.
    [Theory]
    [InlineData(20008), InlineData(20103), InlineData(20108), InlineData(20205), InlineData(20303), InlineData(30105), InlineData(30206)]
    public void WhoeverFollowsTheLineOfAHarderLevelWinsClearlySoonerOrWithMoreLife(int levelId)
    {
        NewRoleInTheWorld();
        ComeTo(levelId);
        var (followed, ignored) = (Mean(Drummer.Steady), Mean(Drummer.Ignorant));
        Assert.True(followed.Won >= ignored.Won
            && (followed.Won > ignored.Won || followed.Seconds < 0.86f * ignored.Seconds || followed.Life > ignored.Life + 0.1f),
            $"{levelId}: {followed} against {ignored}");

        (int Won, float Seconds, float Life) Mean(Drummer drummer)
        {
            var fights = Enumerable.Range(1, 6).Select(dice =>
            {
                var least = FightOut(drummer, levelId, dice, isReported: false);
                var end = (Won: Verdict == true, Seconds: Fight.elapsedTime, Life: least);
                ReturnToTheWorld();
                return end;
            }).ToList();
            return (fights.Count(end => end.Won), fights.Average(end => end.Seconds), fights.Average(end => end.Life));
        }
    }

    // From the first great blow of the story on, it ends the fever.
    [Fact]
    public void WhoeverNeverDodgesLosesAStarWhereDodgeIsTaught()
    {
        const int Captain = 1003;
        NewRoleInTheWorld();
        ComeTo(Captain);
        var blind = Try(Drummer.Blind, Captain);
        Assert.True(blind is { Won: true, Stars: 2 }, $"{blind}");
        Assert.Equal(3, Try(Drummer.Steady, Captain).Stars);
    }

    // A new player may open the invitation, and have one more partner, before the first fight.
    [Theory, InlineData(0), InlineData(3014), InlineData(3021), InlineData(3024), InlineData(3031)]
    public void CardsAloneWinTheFirstLevelAndLoseTheThird(int invited)
    {
        NewRoleInTheWorld();
        if (invited != 0) OnServer(player => player.Bag.Add(invited, 1));
        Assert.True(Try(Drummer.Silent, 1001).Won);
        Assert.True(Try(Drummer.Average, 1002).Won);
        Assert.False(Try(Drummer.Silent, 1003).Won);
    }

    // Free tickets may bring the rarest partners before the first captain: Granny Mo, Ahu and Heming.
    [Theory, InlineData(3013, 1), InlineData(3023, 1), InlineData(3023, 3), InlineData(3043, 3)]
    public void NobodyBeatsTheFirstCaptainsByWatchingWhoeverComesAlong(int partner, int speed)
    {
        NewRoleInTheWorld();
        LocalDateManager.SetIntById("FightScale", speed);
        OnServer(player => player.Bag.Add(partner, 1));
        foreach (var captain in (int[])[1004, 1005, 1008])
        {
            ComeTo(captain, _given);
            Assert.False(Try(Drummer.Silent, captain).Won);
        }
    }

    // A beginner wears what the wins bring and takes everybody along, but trains nobody, and half of the commands don't strike.
    [Fact]
    public void WhoeverGoesThroughAllCommandsWinsTheFirstLandInGoodTimeWithoutTraining()
    {
        const int InTime = 4;
        NewRoleInTheWorld();
        var quartermaster = new Quartermaster(this);
        foreach (var levelId in LevelSelectModelVo.LevelsOf(1))
        {
            quartermaster.Wear();
            quartermaster.LineUp(withCare: true, trains: false);
            EnterLevel(levelId);
            Chance.Seed(levelId);
            var level = Fight.CurLevelDBNode!;
            Assert.True(FightOut(level.comboIcon.Contains('6') ? "F D J F K F" : "F D J F"));
            output.WriteLine($"{levelId} after {Fight.elapsedTime:0} s");
            Assert.InRange(Fight.elapsedTime, 30, 80);
            UntilReported();
            Assert.Equal(level.ResolveStar().ContainsKey(InTime), PVEManager.Instance.curFinishStarMap.ContainsKey(InTime));
            LeaveLevel();
        }
        Assert.Empty(Errors);
    }

    // The three friends to choose from are all guards: the star depends on the drumming, not on the choice.
    [Theory, InlineData(Lian), InlineData(3022), InlineData(3032), InlineData(3042)]
    public void WhoeverRestsEveryThirdBarEarnsTheSecondLevelsStarForSpeedWithEachFriendOfTheFirstLetter(int friend)
    {
        const int LevelId = 1002, StarSeconds = 90;
        NewRoleInTheWorld();
        Assert.True(Try(Drummer.Steady, 1001).Won);
        if (friend != Lian) OnServer(player =>
        {
            player.Bag.Add(friend, 1);
            player.Realm.Feature<Lantern.Server.LineUp>().Welcome(player, friend);
        });
        ReturnToTheWorld();
        EnterLevel(LevelId);
        Assert.Contains(Fight.mys, own => own.mEntity!.getModelId() == friend);
        while (Verdict == null)
        {
            Drum(Pad.Break);
            Drum(Pad.Attack);
            Play(2);
        }
        Assert.True(Verdict);
        Assert.InRange(Fight.elapsedTime, 0, StarSeconds);
    }

    [Fact]
    public void TheSameTapsGiveTheSameFight()
    {
        NewRoleInTheWorld();
        var stories = Enumerable.Range(0, 2).Select(_ =>
        {
            ReturnToTheWorld();
            EnterLevel(1001);
            // Unreported, so that the role is the same in the second fight.
            DispatchMethod.removeEvent(StageEvents.CS_GetReward, PVEManager.Instance.On_CS_GetReward);
            Chance.Seed(7);
            FightOut("F F J");
            return (Fight.elapsedTime, Fight.mys.Sum(own => own.mEntity!.getClientHP()));
        }).ToList();
        Assert.Equal(stories[0], stories[1]);
    }

    private List<Outcome> PlayLand(Drummer drummer, int chapter, int speed = 1)
    {
        NewRoleInTheWorld();
        LocalDateManager.SetIntById("FightScale", speed);
        ComeTo(LevelSelectModelVo.LevelsOf(chapter)[0]);
        var fights = LevelSelectModelVo.LevelsOf(chapter).Select(levelId =>
        {
            OpenLevel(levelId);
            return Try(drummer, levelId);
        }).ToList();
        Assert.Empty(Errors);
        return fights;
    }

    private List<int> FirstTriesLost(Drummer drummer) => [.. Road.Where(levelId => !TryUntilWon(drummer, levelId).Won)];

    /// <summary>The outcome of the first try. After a defeat a steady drummer must win the second, so that the road goes on.</summary>
    private Outcome TryUntilWon(Drummer drummer, int levelId)
    {
        var first = Try(drummer, levelId);
        Assert.True(first.Won || Try(Drummer.Steady, levelId).Won, $"{levelId} bars the road");
        return first;
    }

    /// <summary>
    /// The median of three fights, as one lucky ultimate can take half a captain's life. They are not reported, so the road stays as it is.
    /// </summary>
    private float TypicalSeconds(int levelId)
    {
        List<float> seconds = [];
        for (var dice = 1; dice <= 3; dice++)
        {
            FightOut(Drummer.Steady, levelId, dice, isReported: false);
            seconds.Add(Fight.elapsedTime);
            ReturnToTheWorld();
        }
        return seconds.Order().ElementAt(1);
    }
}
