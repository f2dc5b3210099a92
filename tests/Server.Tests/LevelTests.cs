/*
 * Tests how a level is entered, won, paid for and left, mostly through a robot that sends the
 * client's messages to a running server. A test usually takes its robot from Enter or EnterGrown,
 * sets unusual state directly with Server.Act, sends requests, and then checks the numbered fields
 * of a reply or the state read with Peek. CS_EnterCopy opens an entry, and CS_GetReward or
 * CS_LeaveCopy ends it. That order matters, because a reported win pays only against an open
 * entry. EnterLevel, ReportWin and Purse wrap the commonest steps for Level in Chapter.
 */
using Lantern.Robots;

namespace Lantern.Server.Tests;

public class LevelTests : ServerTest
{
    /// <summary>
    /// A robot fresh from Enter may go into Level at once, while Level + 1 is still shut to it. In
    /// the lands the chapter is the level's number divided by 1000, so 1001 lies in chapter 1; the
    /// encore, 101 in 101, does not follow that rule.
    /// </summary>
    private const int Level = 1001, Chapter = 1;

    /// <summary>The fourth land's boss is worth the level that the fifth land asks for, also when he is beaten again.</summary>
    [Theory, InlineData(31, 4007, 36), InlineData(35, 4007, 36), InlineData(38, 4007, 38), InlineData(31, 4008, 36)]
    public async Task WhoeverBeatsABossMayGoOnToTheNextLand(int level, int wonThrough, int grownTo)
    {
        // Starting at 31 or 35 the win lifts the player to 36, but whoever is already at 38 keeps
        // 38, so the level is only ever raised. The last case has won 4008 before and is lifted
        // all the same.
        const int land = 4, boss = 4008;
        var robot = await EnterGrown(level, wonThrough);
        await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", boss, land);
        await robot.Ask("CS_GetReward", "SC_GetRewardRet", boss, land, true, 1, "");
        Assert.Equal((grownTo, true),
            Peek(robot, player => (player.Profile.Level, Server.Feature<Chapters>().IsGrownFor(player, land + 1))));
    }

    /// <summary>
    /// With 1005 as the last level won the sixth is still missing, so the reply's first field,
    /// which tells whether the entry was granted, is 0. Winning 1006 turns it to 1.
    /// </summary>
    [Theory]
    [InlineData(1005, 0)]
    [InlineData(1006, 1)]
    public async Task TheEncoreOpensWithTheFirstLandsSixthLevel(int wonThrough, int isOpen)
    {
        var robot = await EnterGrown(10, wonThrough);
        Assert.Equal(isOpen, (await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", 101, 101)).Int(0));
    }

    [Fact]
    public async Task StarsOfOlderGoalsStayUntilNewOnesTakeTheirPlaces()
    {
        const int encore = 101;
        var robot = await EnterGrown(10);
        // The rows build on each other, as one robot records all four wins. At most three kinds
        // are kept: 8 pushes out 4, then 31 pushes out 7. The last win earns only 1, which is
        // there already, so nothing has to go.
        foreach (var (earned, kept) in new (int[], int[])[] { ([1, 4, 7], [1, 4, 7]), ([1, 8], [1, 7, 8]), ([1, 31], [1, 8, 31]),
            ([1], [1, 8, 31]) })
        {
            Server.Act(robot.roleID,
                player => Server.Feature<Chapters>().RecordWin(player, encore, earned.Select(kind => KeyValuePair.Create(kind, 1.0))));
            Assert.Equal(kept, Peek(robot, player => player.State<CampaignState>().Levels[encore].Stars.Keys.Order().ToList()));
        }
    }

    [Fact]
    public async Task OnlyTheFirstReportOfAnOpenEntryPays()
    {
        var robot = await Enter();
        // No level has been entered yet, so this first report has no entry to count against.
        var before = Purse(robot);
        await ReportWin(robot);

        // The right report comes last here, after one for another level and one of a lost fight,
        // and by then it earns nothing.
        await EnterLevel(robot);
        await ReportWin(robot, Level + 1);
        await robot.Send("CS_GetReward", Level, Chapter, false, 1);
        await ReportWin(robot);

        // Leaving closes the entry too, so the win reported afterwards is worthless. The purse
        // holds stamina as well as gold, so the check below also shows that entries without a paid
        // win cost none in the end.
        await EnterLevel(robot);
        await robot.Send("CS_LeaveCopy", Level, Chapter, false);
        await ReportWin(robot);
        Assert.Equal(before, Purse(robot));

        // Entering twice without a report in between must not pay twice. The coins are taken from
        // the second reply, since that is the entry the win is paid for.
        await EnterLevel(robot);
        var coins = (await EnterLevel(robot)).Int(3);
        // The stars sent along are made up. The win is paid regardless, but no star may be
        // recorded for it.
        await ReportWin(robot, stars: "999|1");
        var paid = Purse(robot);
        await ReportWin(robot);
        Assert.Equal(before.Gold + coins, paid.Gold);
        Assert.Equal(paid, Purse(robot));
        Assert.Empty(Peek(robot, player => player.State<CampaignState>().Levels[Level].Stars));
    }

    // A captain who teaches the ultimate is met with a full gauge, and a boss with at least half of it.
    [Theory, InlineData(1006, 600, 600), InlineData(1005, 600, 1000), InlineData(1008, 300, 500), InlineData(1008, 1000, 1000)]
    public async Task AnUltimateSpentInALostFightIsThereAgainForTheNextTry(int level, int before, int atEntry)
    {
        // Two losses come before the win, so the second and third entries show that a loss gives
        // back what was spent. For 1008 with 300, each entry finds 500, the request spends it down
        // to 0, and the next entry finds 500 again.
        const int PerWin = 100;
        var robot = await EnterGrown(10, wonThrough: level - 1);
        int Gauge() => Peek(robot, player => player.State<UltimateState>().Energy);
        Server.Act(robot.roleID, player => player.State<UltimateState>().Energy = before);
        foreach (var won in (bool[])[false, false, true])
        {
            await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, Chapter);
            Assert.Equal(atEntry, Gauge());
            await robot.Send("CS_CalcuEnergy", 0, 0);
            await Drain(robot);
            Assert.Equal(0, Gauge());
            await robot.Send("CS_GetReward", level, Chapter, won, 1, "", 0, 0, 0);
        }
        // After the won fight the gauge stays spent and only the win's own 100 is added, whatever
        // it held before the fight.
        await robot.Send("CS_LeaveCopy", level, Chapter, false);
        await Drain(robot);
        Assert.Equal(PerWin, Gauge());

        // Leaving without a report counts like a loss. A captain or boss may have lifted the gauge
        // at entry, but that gift is taken back too, and 100 remains.
        await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, Chapter);
        await robot.Send("CS_LeaveCopy", level, Chapter, false);
        await Drain(robot);
        Assert.Equal(PerWin, Gauge());

        // Nor does it matter if the game is closed in the fight.
        await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, Chapter);
        await Ask(robot, "CS_CalcuEnergy", 0, 0);
        // A second robot made from the first signs in to the same role while the level is still
        // open, which stands for a restarted game.
        await new ServerRobot(Events, robot).StartPressue(Server.Port);
        Assert.Equal(PerWin, Gauge());
    }

    // What the drums fill is for that fight, unless the gauge is full at its end. What is found there stays, until it is spent.
    [Theory]
    [InlineData(300, 1, "drum", 354, 400)]
    [InlineData(970, 1, "drum", 1000, 1000)]
    [InlineData(300, 0, "drum", 354, 300)]
    [InlineData(300, 1, "find drum", 554, 600)]
    [InlineData(300, 1, "spend drum drum", 108, 100)]
    [InlineData(0, 1, "drum", 63, 115, 5)]
    public async Task AFightsDrumsFillTheGaugeForThatFight(int before, int won, string events, int gauge, int after, int talent = 0)
    {
        // A drum fills 54 here. From 300 it makes 354, but a win keeps only 300 + 100 = 400. From
        // 970 the gauge stops at 1000 and stays full. With a find, 300 + 200 + 54 = 554 becomes
        // 500 + 100 = 600. At talent 5 both gains grow by 15 percent, rounded up: 54 becomes 63
        // and 100 becomes 115.
        const int UsualLevel = 1006, Rhythm = 34;
        var robot = await EnterGrown(10, wonThrough: UsualLevel);
        int Gauge() => Peek(robot, player => player.State<UltimateState>().Energy);
        // The second number tells the server what happened: 3 is a drum, 2 something found with
        // its amount, and 0 spends the whole gauge.
        Task Happens(string what) => what switch
        {
            "drum" => Ask(robot, "CS_CalcuEnergy", 0, 3, 2f),
            "find" => Ask(robot, "CS_CalcuEnergy", 0, 2, 0, 200),
            _ => Ask(robot, "CS_CalcuEnergy", 0, 0),
        };
        Server.Act(robot.roleID, player => player.State<UltimateState>().Energy = before);
        if (talent > 0) Server.Act(robot.roleID, player => player.State<TalentState>().Levels[Rhythm] = talent);
        await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", UsualLevel, Chapter);
        foreach (var what in events.Split(' ')) await Happens(what);
        Assert.Equal(gauge, Gauge());
        await robot.Ask("CS_GetReward", "SC_GetRewardRet", UsualLevel, Chapter, won == 1, 1, "");
        // A drum after the result must leave no trace in what remains once the level is left.
        await Happens("drum");
        await robot.Send("CS_LeaveCopy", UsualLevel, Chapter, false);
        await Drain(robot);
        Assert.Equal(after, Gauge());
    }

    /// <summary>The talents are Purse and Learning, each at its fifth level.</summary>
    [Theory, InlineData(31, 15, 0), InlineData(32, 0, 15)]
    public async Task ATalentRaisesOnlyWhatItIsFor(int talent, int coins, int experience)
    {
        // Two robots grown alike win the same level for the first time, so the talent is the only
        // difference between their gains.
        var (plain, talented) = (await EnterGrown(30, wonThrough: 0), await EnterGrown(30, wonThrough: 0));
        Server.Act(talented.roleID, player => player.State<TalentState>().Levels[talent] = 5);
        var (usual, raised) = (await Win(plain), await Win(talented));
        Assert.Equal((Raised(usual.Coins, coins), Raised(usual.Experience, experience)), raised);

        // Rounds up, and in decimal so that no binary fraction tips a whole result over: 100
        // raised by 15 percent is 115, and 101 gives 116.15, hence 117. At 0 percent the amount is
        // unchanged.
        static int Raised(int amount, int percent) => (int)Math.Ceiling(amount * (100 + percent) / 100m);

        async Task<(int Coins, int Experience)> Win(ServerRobot robot)
        {
            var before = Owned();
            await EnterLevel(robot);
            await ReportWin(robot);
            var after = Owned();
            return (after.Gold - before.Gold, after.Experience - before.Experience);

            (int Gold, int Experience) Owned() => Peek(robot, player => (player.Profile.Gold, player.Profile.Experience));
        }
    }

    [Theory]
    [InlineData(999, Chapter, -1), InlineData(Level, Chapter + 1, -1), InlineData(Level + 1, Chapter, -4), InlineData(Level, Chapter, -6)]
    public async Task AnEntryIsRefusedWithItsReason(int level, int chapter, int code)
    {
        var robot = await Enter();
        // Stamina is emptied in every case, so the codes also show the order of the checks: an
        // unknown level or wrong chapter (-1) and a level not yet reached (-4) are reported before
        // the lack of stamina (-6).
        Server.Act(robot.roleID, player => player.Bag.TryTake(Currency.Stamina, player.Bag.Count(Currency.Stamina)));
        var reply = await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, chapter);
        Assert.Equal((0, code), (reply.Int(0), reply.Int(1)));
        Assert.NotEqual(Maps.Level, Peek(robot, player => player.Map.Id));
    }

    [Theory]
    [InlineData(9, 4900, Level, 1, 2), InlineData(9, 70, Level, 1, 1), InlineData(5, 4900, Level, 1, 0),
        InlineData(9, 4900, Level + 1, 0, 0)]
    public async Task OneBoxIsPaidByThePlaceOfABetterCombo(int combo, int score, int level, int drumScores, int manuals)
    {
        const int DrumScore = 400011, Manual = 400001;
        var robot = await Enter();
        await EnterLevel(robot);
        await ReportWin(robot);
        // The best combo is set to 6, so 9 beats it and 5 does not. Without a better combo the box
        // holds only the drum score; with one, a score of 4900 brings two manuals and 70 brings
        // one.
        Server.Act(robot.roleID, player => player.State<ComboState>().Best[Level] = new ComboRun(6, 0));
        await robot.Ask("CS_ReqLevelPassRank", "SC_ReqLevelPassRankRet", Level, Chapter, 4, 20, combo, true);
        var before = Owned();
        await robot.Ask("CS_GradeAward", "SC_GradeAward", score, level, 1);
        // Asks again for the right level. It must add nothing after a paid box, and nothing either
        // after the request for Level + 1, which has already used up the chance.
        await robot.Ask("CS_GradeAward", "SC_GradeAward", 0, Level, 1);
        Assert.Equal((before.Scores + drumScores, before.Manuals + manuals), Owned());

        (int Scores, int Manuals) Owned() => Peek(robot, player => (player.Bag.Count(DrumScore), player.Bag.Count(Manual)));
    }

    // Soldiers' pieces fall in plain chests and crates in the chief's. Neither is also in the packs.
    [Theory, InlineData(2007, 0, 1), InlineData(4004, 82, 0), InlineData(2004, 0, 0)]
    public async Task OnARoadPiecesAndCratesFallInChests(int level, int plain, int chiefs)
    {
        var robot = await EnterGrown(30, level - 1);
        var reply = await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, level / 1000);
        Assert.Equal((plain, chiefs), (reply.Int(2), reply.Int(4)));
        // The item 500002 is named in the packs only when neither kind of chest holds anything, as
        // in 2004.
        Assert.Equal(plain + chiefs == 0, reply.Text(7).Contains("500002"));
    }

    [Fact]
    public async Task TheOpeningBattleIsFoughtByItsOwnArmyWhateverTheRequestSays()
    {
        var robot = await EnterGrown(30, 2001);
        // The request names another level and an army of its own, and both are ignored: the reply
        // gives Level, and the units on the map are the fixed two. The 2001 given to EnterGrown is
        // a level, while the 2001 expected below is a unit.
        var reply = await robot.Ask("CS_EnterFirstCopy", "SC_EnterCopyRet", 3044, 1, "{1,80}", "{}", "{}");
        Assert.Equal((1, Level), (reply.Int(0), reply.Int(1)));
        Assert.Equal([2001, 3011], Peek(robot, player =>
            player.Units.Where(unit => unit.Kind is Wire.UnitKind.Soldier or Wire.UnitKind.Hero).Select(unit => unit.Int("UNIT_DBID"))
                .Order().ToList()));
    }

    [Fact]
    public async Task GuardsLeaveTheirMaterialOnceWhenTheirCaptainFallsFirst()
    {
        const int land = 2, captain = 2005, guard = 2007;
        var robot = await EnterGrown(20, captain - 1);
        var left = new List<string>();
        for (var win = 0; win < 2; win++)
        {
            await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", captain, land);
            left.Add((await robot.Ask("CS_GetReward", "SC_GetRewardRet", captain, land, true, 1, "")).Text(7));
        }
        // The doubled braces stand for single ones, so the text begins with {[2007]={ and goods
        // are listed under the guard's level although only the captain was fought. The second win
        // finds that list empty.
        Assert.StartsWith($"{{[{guard}]={{", left[0]);
        Assert.Equal("{}", left[1]);
    }

    [Theory, InlineData(1007, 1008, 133), InlineData(1008, 2001, 134)]
    public async Task WhoeverPlaysOnFromTheMapComesHomeToTheLandOfThatLevel(int wonThrough, int level, int city)
    {
        var robot = await EnterGrown(20, wonThrough);
        await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, level / 1000);
        await robot.Ask("CS_GetReward", "SC_GetRewardRet", level, level / 1000, true, 1, "");
        // The true at the end is what tells this leave from the others in these tests. After 1008
        // the player is in city 133 of land 1, after 2001 in 134 of land 2.
        await robot.Ask("CS_LeaveCopy", "SC_LeaveCopyRet", level, level / 1000, true);
        Assert.Equal(city, Peek(robot, player => player.Map.Id));
    }

    [Theory, InlineData(1, 1), InlineData(2, 2)]
    public async Task AfterADaysRestAWinBringsDoubleCoinsAndSaysSo(int daysAgo, int times)
    {
        var robot = await EnterGrown(20, 0);
        // The usual coins are read before the last fight is moved back, as the comparison needs an
        // entry without the bonus.
        var coins = (await EnterLevel(robot)).Int(3);
        var today = DateOnly.FromDateTime(Clock.GetLocalNow().DateTime).DayNumber;
        // Days are counted by their number in local time. A fight yesterday (1) is no rest, while
        // one two days ago (2) leaves a whole day between and doubles the coins. The reward's flag
        // is then 2 - 1 = 1.
        Server.Act(robot.roleID, player => player.State<ActivityState>().LastFight = today - daysAgo);
        Assert.Equal(times * coins, (await EnterLevel(robot)).Int(3));
        Assert.Equal(times - 1, (await robot.Ask("CS_GetReward", "SC_GetRewardRet", Level, Chapter, true, 1, "")).Int(9));
    }

    [Fact]
    public async Task NobodyWinsSoonerThanAnybodyCanFightOrTapsWithMoreThanTwoHands()
    {
        Restart(ServerOptions.NoFile, options => options with { TimesFights = true });
        var robot = await Enter();
        var before = Purse(robot);
        await EnterLevel(robot);
        // No time has passed since the entry, so this win is refused. The entry stays open,
        // though, and the later report is paid without a new one.
        await ReportWin(robot);
        Assert.Equal(before, Purse(robot));
        Clock.Now += TimeSpan.FromSeconds(10);
        // Each command claims an absurd strength of 1e9. What counts is bounded by the ten seconds
        // gone by, so the gauge ends near 810 and not at its full 1000.
        for (var command = 0; command < 5; command++) await Ask(robot, "CS_CalcuEnergy", 0, 3, 1e9);
        Assert.Equal(27 * 30, Peek(robot, player => player.State<UltimateState>().Energy), tolerance: 5);
        // The two claims of 5000 are cut to the 80 that ten seconds allow, while 60 and 3 are
        // believable and stand.
        await Ask(robot, "CS_DrumRecord", 5000, 5000, 60, 3, 0, 0, 0, 1);
        Assert.Equal([80, 80, 60, 3],
            new[] { Deed.Tap, Deed.Command, Deed.PerfectTap,
                Deed.Combo }.Select(deed => Peek(robot, player => player.State<TallyState>().Ever[deed])));
        await ReportWin(robot);
        Assert.NotEqual(before, Purse(robot));

        // The fourth value claims the seconds left, and the record must keep no more than 400 of
        // them.
        await robot.Ask("CS_ReqLevelPassRank", "SC_ReqLevelPassRankRet", Level, Chapter, 4, int.MaxValue, 3, true);
        Assert.InRange(Peek(robot, player => player.State<ComboState>().Best[Level].SecondsLeft), 1, 400);
    }

    private static Task<Heard> EnterLevel(ServerRobot robot) => robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", Level, Chapter);

    /// <summary>
    /// Waits for no particular answer, so it also serves for wins that must count for nothing.
    /// Draining the replies first lets the caller look at the player's state afterwards.
    /// </summary>
    private static async Task ReportWin(ServerRobot robot, int level = Level, string stars = "")
    {
        await robot.Send("CS_GetReward", level, Chapter, true, 1, stars, 0, 0, 0);
        await Drain(robot);
    }

    /// <summary>
    /// Tuples compare by value, so an unchanged purse means that neither gold nor stamina has
    /// moved.
    /// </summary>
    private (long Gold, long Stamina) Purse(ServerRobot robot) =>
        Peek(robot, player => ((long)player.Bag.Count(Currency.Gold), (long)player.Bag.Count(Currency.Stamina)));
}
