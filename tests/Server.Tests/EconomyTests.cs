/*
 * Tests what players earn, buy and claim, and that each prize is paid once and only when due. The
 * usual path is this: EnterGrown logs in a robot with a given progress, Server.Act changes the
 * player's state on the server, a request is sent, and Peek, Holdings or Pays looks at the
 * outcome. Days and weeks pass by moving Clock. Pays really carries out the request it asks about,
 * so the order of calls within a test matters.
 */
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

public class EconomyTests : ServerTest
{
    /// <summary>
    /// Partner ids, which the bag counts in the same way as goods.
    /// </summary>
    private const int AXing = 3014, Huniu = 3021;

    [Fact]
    public async Task WhatIsNotEarnedOrNotPaidForIsRefusedAndNothingChanges()
    {
        var robot = await EnterGrown(8, 1005);
        // The store is opened first so that its shelves can be read. The purchases below name
        // goods from them, one with a count of -1 and one with goods that belong to another shelf.
        await Ask(robot, "CS_OpenStore");
        var shelves = Peek(robot, player => player.State<ShopState>().Shelves);
        // With these coins in hand, no refusal can rest on an empty purse of either kind.
        Server.Act(robot.roleID, player => player.Bag.Add([new(Currency.ArenaCoins, 999), new(Currency.GuildCoins, 999)]));
        // Taken after the coins were added and not renewed in the loop, so the first request that
        // changes anything fails at once, under its own name.
        var before = Holdings(robot);
        (string Request, object[] Values)[] cheats =
        [
            ("TASK_CS_FINISH_TASK", [1001, 1, 0]), ("CS_GIVE_ACHIEVEMENT_REWARD", [11]), ("CS_GIVE_HONOR_REWARD", [1]),
            ("CS_GIVE_OPENFUNCTION_REWARD", [51]), ("CS_RewardPackage", []), ("CS_Type_Reward", [1, 2]), ("VIP_CS_Fetch", [1]),
            ("CS_PreBuySth", [1]), ("CS_BuyGold", [1]), ("CS_StoreFresh", [1]), ("Talent_CS_StartUpdate", [1100, 1, 1]),
            ("CS_BuyItem", [1, 1, 1, shelves[1][0].Goods]), ("CS_BuyItem", [2, 1, 1, shelves[2][0].Goods]),
            ("CS_BuyItem", [5, 1, -1, shelves[5][0].Goods]), ("CS_BuyItem", [5, 1, 1, shelves[1][0].Goods]),
        ];
        foreach (var (request, values) in cheats)
        {
            await Ask(robot, request, values);
            Assert.True(before == Holdings(robot), request);
        }
    }

    /// <summary>
    /// With one of the two known, the card must be the other: two cards in all, and at least one of
    /// each. With both known there are three, and either may have come twice.
    /// </summary>
    [Theory, InlineData(AXing), InlineData(Huniu), InlineData(AXing, Huniu)]
    public async Task TheFirstCardIsANewFaceWhileThereIsOne(params int[] known)
    {
        var robot = await EnterGrown(8, 1004);
        Server.Act(robot.roleID, player => player.Bag.Add([.. known.Select(partner => new Gain(partner, 1))]));
        await robot.Ask("CS_PICKCARD", "SC_PICKCARD_RET", 4, 1);
        int[] owned = [.. new[] { AXing, Huniu }.Select(partner => Peek(robot, player => player.Bag.Count(partner)))];
        Assert.Equal((known.Length + 1, true), (owned.Sum(), owned.All(count => count > 0)));
    }

    [Fact]
    public async Task TheFirstCardAndTheFirstTenComeOnceEachFromPoolsOfTheirOwn()
    {
        const int firstCard = 4, firstTen = 2, everyday = 3;
        // The order of the draws matters: firstTen is refused until the first card is drawn, and
        // everyday until firstTen has been. Diamonds are not what is lacking, as the same purse
        // pays for the later draws.
        var robot = await EnterGrown(8, 1004, (Currency.Diamonds, 2000));
        (int Pool, int Cards, bool IsDrawn)[] draws =
        [
            (firstTen, 10, false), (firstCard, 1, true), (firstCard, 1, false), (everyday, 10, false),
            (firstTen, 10, true), (firstTen, 10, false), (everyday, 10, true),
        ];
        // Pool and cards stand on both sides so that a failure names the draw.
        foreach (var (pool, cards, isDrawn) in draws)
            Assert.Equal((pool, cards, isDrawn), (pool, cards, await Pays(robot, "CS_PICKCARD", pool, cards)));
    }

    [Fact]
    public async Task WhatHasPaidItsGiftStaysOpenWhenItsDoorMovesUp()
    {
        const int study = 128;
        var robot = await EnterGrown(8, 1005);
        // Only the mark of the claimed gift is set by hand. A fresh login follows, so the mark has
        // to hold beyond the session in which it was made.
        Server.Act(robot.roleID, player => player.State<UnlockState>().Claimed.Add(study));
        await robot.StartPressue(Server.Port);
        Assert.True(Peek(robot, player => player.Locks.IsEarned(study)));
    }

    [Fact]
    public async Task OnlyALargeParcelIsToldToTheCityAndOnlyOnRequest()
    {
        var (owner, neighbour) = (await EnterGrown(40), await EnterGrown(8));
        // Whatever the two entries sent is cleared away, so that only messages caused by the
        // purchases are left to find.
        await Drain(neighbour);
        // Parcel 0 asks to be told but is too small, and parcel 2 does not ask. Only parcel 3 with
        // shares set to 1 meets both conditions.
        foreach (var (parcel, shares, isTold) in new[] { (0, 1, false), (2, 0, false), (3, 1, true) })
        {
            Assert.True(await Pays(owner, "CS_PreBuySth", parcel, "", "1", 0, shares));
            Assert.Equal(isTold, (await Drain(neighbour)).Exists(heard => heard.Name == "Backstage_SC_Notice"));
        }
    }

    [Fact]
    public async Task TheMarketRingPaysEachPrizeOnceAndCountsOnlyTheWeekend()
    {
        const int ring = 2;
        var robot = await EnterGrown(20);
        while (Clock.Now.ToLocalTime().DayOfWeek != DayOfWeek.Wednesday) Clock.Now += TimeSpan.FromDays(1);
        // Ten wins on a Wednesday, by local time, count for nothing in the claim that follows.
        Server.Act(robot.roleID, player => player.Did(Deed.ArenaWin, 10));
        await robot.Ask("CS_ActConf_Reward", "SC_ActConf_RewardRet", ring, 0);
        Assert.Equal(0, Coins());
        // Three days on it is Saturday. The wins add up to 2, 7, 7 and 10, and the coins to 0, 30,
        // 30 and 60: a claim pays what has newly been reached, and one without new wins pays
        // nothing.
        Clock.Now += TimeSpan.FromDays(3);
        foreach (var (wins, coins) in new[] { (2, 0), (5, 30), (0, 30), (3, 60) })
        {
            Server.Act(robot.roleID, player => player.Did(Deed.ArenaWin, wins));
            await robot.Ask("CS_ActConf_Reward", "SC_ActConf_RewardRet", ring, 0);
            Assert.Equal(coins, Coins());
        }

        // What was not taken comes by mail in the next week, once, even if that week begins with a claim.
        Clock.Now += TimeSpan.FromDays(7);
        // Six wins reach only the first prize of 30, which is left unclaimed. A week later it must
        // be in the mail, and the second claim may not send it again.
        Server.Act(robot.roleID, player => player.Did(Deed.ArenaWin, 6));
        Clock.Now += TimeSpan.FromDays(7);
        for (var times = 0; times < 2; times++) await robot.Ask("CS_ActConf_Reward", "SC_ActConf_RewardRet", ring, 0);
        var late = Peek(robot, player => player.State<MailState>().Letters.SelectMany(letter => letter.Goods).ToList());
        Assert.Equal(30, Assert.Single(late, gain => gain.ItemId == Currency.ArenaCoins).Count);

        int Coins() => Peek(robot, player => player.Profile.ArenaCoins);
    }

    [Fact]
    public async Task WhoeverClimbsAfterTakingThePrizeOfTheCupGetsTheRestOfTheBetterOne()
    {
        const int cup = 1;
        var robot = await EnterGrown(20);
        Server.Act(robot.roleID, player => player.Did(Deed.ArenaFight, 3));
        // The points held at the time of the claim decide the prize. After 30 coins at zero
        // points, a million points bring the total to 100, so that claim adds the missing 70.
        // Dropping to zero takes nothing back, and climbing again pays nothing more.
        foreach (var (points, coins) in new[] { (0, 30), (0, 30), (1_000_000, 100), (0, 100), (1_000_000, 100) })
        {
            Server.Act(robot.roleID, player => player.State<ArenaState>().Points = points);
            await robot.Ask("CS_ActConf_Reward", "SC_ActConf_RewardRet", cup, 0);
            Assert.Equal(coins, Peek(robot, player => player.Profile.ArenaCoins));
        }
    }

    [Fact]
    public async Task ThePrizeOfTheCupComesByMailIfTheWeekEndsFirst()
    {
        var robot = await EnterGrown(25);
        Server.Act(robot.roleID, player => player.Did(Deed.ArenaFight, 3));
        for (var week = 0; week < 2; week++)
        {
            Clock.Now += TimeSpan.FromDays(7);
            // This single fight falls into the new week. It may neither displace the prize owed
            // for the three before it nor earn one itself, since there is still just one such gain
            // a week later.
            if (week == 0) Server.Act(robot.roleID, player => player.Did(Deed.ArenaFight));     // it began before midnight
            // The robot claims nothing and sends only a heartbeat, so the letter has to come
            // unasked.
            await robot.Line.Send(Frames.Heartbeat().Written);
            await Drain(robot);
            var late = Peek(robot, player => player.State<MailState>().Letters.SelectMany(letter => letter.Goods).ToList());
            Assert.Equal(30, Assert.Single(late, gain => gain.ItemId == Currency.ArenaCoins).Count);
        }
    }

    [Fact]
    public async Task ADoorIsAnnouncedOnTheNextEveningIfThePlayerLeftTooSoon()
    {
        const int harvest = 64;
        var robot = await EnterGrown(5, wonThrough: 1005);
        foreach (var isShown in new[] { 0, 1 })
        {
            var heard = await robot.StartPressue(Server.Port);
            // The message may come more than once during a login, so the last one counts. Its
            // middle number is 0 at the first login and 1 at the one after CS_OPENFUNCTION was
            // sent: 64|0|0, then 64|1|0.
            Assert.Contains($"{harvest}|{isShown}|0", heard.Last(message => message.Name == "SC_OPENFUNCTION_INFO").Text(0));
            await robot.Ask("CS_OPENFUNCTION", "SC_OPENFUNCTION", harvest);
        }
    }

    [Fact]
    public async Task DailyThingsComeOnceADayAndAgainTheNext()
    {
        var robot = await EnterGrown(8);
        for (var day = 1; day <= 2; day++)
        {
            // Ten fights make task 2001 payable for this day. The second pass repeats the same
            // three claims, which must then change nothing.
            Server.Act(robot.roleID, player => player.Did(Deed.Fight, 10));
            foreach (var mayClaim in new[] { true, false })
            {
                Assert.Equal(mayClaim, await Pays(robot, "CS_SignIn"));
                Assert.Equal(mayClaim, await Pays(robot, "CS_Type_Reward", 1, day));
                Assert.Equal(mayClaim, await Pays(robot, "TASK_CS_FINISH_TASK", 2001, 2, 0));
            }
            // Two days pass, so one goes by without a claim. The earlier fights no longer count,
            // and the task pays nothing until new ones are recorded.
            Clock.Now += TimeSpan.FromDays(2);
            Assert.False(await Pays(robot, "TASK_CS_FINISH_TASK", 2001, 2, 0));
        }

        // The third day is a VIP day, and the first land has made the role a fan.
        foreach (var mayClaim in new[] { true, true, false }) Assert.Equal(mayClaim, await Pays(robot, "CS_SignIn"));
    }

    [Fact]
    public async Task AMonthHasNoMoreSignInsThanDaysHoweverTheClockIsSet()
    {
        var robot = await EnterGrown(8);
        Clock.Now = new(2027, 2, 1, 12, 0, 0, TimeSpan.Zero);
        // February 2027 has 28 days. The last round leaves the clock on 1 March, and ten days back
        // is 19 February, in a month whose sign-ins are used up.
        for (var day = 1; day <= 28; day++, Clock.Now += TimeSpan.FromDays(1)) Assert.True(await Pays(robot, "CS_SignIn"));
        Clock.Now += TimeSpan.FromDays(-10);
        Assert.Equal(1, (await robot.Ask("CS_GetSignInData", "SC_GetSignInData_Ret")).Int(6));
        Assert.False(await Pays(robot, "CS_SignIn"));
    }

    [Fact]
    public async Task WhoStaysPastMidnightHearsOfTheNewDayOnce()
    {
        // Kept in ordinal order, as Heard sorts its result: capitals come before small letters, so
        // SC_GET_PICKCARD_INFO_RET stands before SC_GetSignInData_Ret. A new entry in the wrong
        // place fails the comparison.
        string[] news =
        [
            "Chest_SC_Update", "SC_BuyGold_Ret", "SC_GET_PICKCARD_INFO_RET", "SC_GetSignInData_Ret", "SC_GetUpdateFriendRet",
            "SC_List_ReqRet", "SC_OpenStore_Ret", "SC_OwnerDiscoveryMapRet", "SC_Response_ExpeditionData", "SC_Response_OpenSacrifice",
        ];
        var (robot, newcomer) = (await EnterGrown(42), await Enter());
        await Ask(robot, "CS_Requset_ExpeditionData");
        // Three days at once bring the news one time, just as a single day does, and another look
        // on the same day brings none.
        foreach (var days in new[] { 0, 1, 0, 3, 0 })
        {
            Clock.Now += TimeSpan.FromDays(days);
            Assert.Equal(days > 0 ? news : [], await Heard(robot));
        }
        // Unlike the robot above, the newcomer has not asked for expedition data, and none may be
        // sent.
        Assert.DoesNotContain("SC_Response_ExpeditionData", await Heard(newcomer));

        // After midnight, the login tells it.
        Clock.Now += TimeSpan.FromDays(1);
        await robot.StartPressue(Server.Port);
        await Drain(robot);
        Assert.Empty(await Heard(robot));

        async Task<IEnumerable<string>> Heard(ServerRobot robot)
        {
            // The heartbeat gives the server an occasion to send what is new. Names are not made
            // distinct afterwards, so news sent twice would show up as a difference.
            await robot.Line.Send(Frames.Heartbeat().Written);
            return (await Drain(robot)).Select(heard => heard.Name).Where(news.Contains).Order(StringComparer.Ordinal);
        }
    }

    [Fact]
    public async Task TheChestPaysEachHourOnceHoweverOftenItIsOpened()
    {
        var robot = await EnterGrown(8, wonThrough: 1005);
        int Gold() => Peek(robot, player => player.Profile.Gold);
        await Ask(robot, "CS_ADVENTURE_GET_INFO");              // the chest begins to fill
        var paid = new List<int>();
        foreach (var looks in new[] { 1, 4 })
        {
            var before = Gold();
            for (var look = 0; look < looks; look++)
            {
                // Four hours pass in both rounds, first in one piece and then as four looks an
                // hour apart. Settling often may neither lose gold nor add any.
                Clock.Now += TimeSpan.FromHours(4.0 / looks);
                await Ask(robot, "CS_ADVENTURE_SETTLEMENT");
            }
            await Ask(robot, "CS_ADVENTURE_GET_REWARD");
            paid.Add(Gold() - before);
        }
        // Without this, two empty chests would pass the comparison below.
        Assert.True(paid[0] > 0);
        Assert.Equal(paid[0], paid[1]);
    }

    [Fact]
    public async Task ATaskStaysOfferedWhenADoorOpensBehindWhichOthersStandBeforeIt()
    {
        const int fight = 1003, partner = 1004, boss = 1008, mainLine = 1;
        var robot = await EnterGrown(2, wonThrough: 1001);
        Assert.True(await Pays(robot, "TASK_CS_FINISH_TASK", fight, mainLine, 0));
        Assert.True(await Pays(robot, "TASK_CS_FINISH_TASK", partner, mainLine, 0));
        // Here 1003 and 1008 are levels won, not tasks. Growing in two steps passes through the
        // state between them, which a single jump to 1008 would leave out.
        foreach (var won in new[] { 1003, 1008 }) Server.Act(robot.roleID, player => player.Grow(7, won));
        await robot.StartPressue(Server.Port);
        Assert.True(await Pays(robot, "TASK_CS_FINISH_TASK", boss, mainLine, 0));
    }

    [Fact]
    public async Task TheTaskOfTheStorysEndWaitsForNoOther()
    {
        const int goodNight = 1030, oneMoreShow = 1031, mainLine = 1;
        var robot = await EnterGrown(70, wonThrough: 8008);
        // No earlier task has been claimed by this role, and this one must pay all the same.
        Assert.True(await Pays(robot, "TASK_CS_FINISH_TASK", goodNight, mainLine, 0));
        Assert.False(await Pays(robot, "TASK_CS_FINISH_TASK", oneMoreShow, mainLine, 0));
        // The win is written straight into the records. It is what the next task was waiting for,
        // as the same request was refused just before.
        Server.Act(robot.roleID, player => player.State<CampaignState>().Levels[20008] = new LevelRecord { Won = true });
        Assert.True(await Pays(robot, "TASK_CS_FINISH_TASK", oneMoreShow, mainLine, 0));
    }

    [Fact]
    public async Task ATalentEndsByTheClockAndThenAddsToThePower()
    {
        var robot = await EnterGrown(60, goods: (Currency.GuildCoins, 100));
        // Power is read from ROLE_MAX_HP alone.
        int Power() => Peek(robot, player => player.Own.Int("ROLE_MAX_HP"));
        // Refused while the player is in no guild. The same request pays in the loop below, after
        // Admit.
        Assert.False(await Pays(robot, "Talent_CS_StartUpdate", 2100, 2, 1));
        Server.Act(robot.roleID, player => Server.Feature<Guilds>().Admit(Server.Feature<Guilds>().All.First(), player.Id));
        Assert.False(await Pays(robot, "Talent_CS_StartUpdate", 2200, 2, 2));
        var before = Power();
        // While one talent is under way, asking for its end changes nothing and another is
        // refused, so 2200 can start only when 2100 has finished. The value in before is not
        // renewed: 2100 must leave ROLE_MAX_HP as it was, and the rise at the end comes from 2200.
        foreach (var talent in new[] { 2100, 2200 })
        {
            Assert.True(await Pays(robot, "Talent_CS_StartUpdate", talent, 2, 1));
            await Ask(robot, "Talent_CS_EndUpdate");
            Assert.False(await Pays(robot, "Talent_CS_StartUpdate", 1100, 1, 1));
            Assert.Equal(before, Power());
            // Five hours of 3600 s are added to the end. One hour on the clock must still be
            // enough, so an end that lies too far ahead has to be brought nearer.
            Server.Act(robot.roleID, player => player.State<TalentState>().EndsAt += 5 * 3600); // as in an older save
            await Ask(robot, "Talent_CS_EndUpdate");
            Clock.Now += TimeSpan.FromHours(1);
            await Ask(robot, "Talent_CS_EndUpdate");
        }
        Assert.True(Power() > before);
    }

    [Fact]
    public async Task FightsAreSoldOnlyWhenUsedUpAndAStageIsAnnouncedOnce()
    {
        var robot = await EnterGrown(15, goods: (Currency.Diamonds, 100));
        Assert.False(await Pays(robot, "CS_BuyFightCount", 1, 1001));
        Server.Act(robot.roleID, player =>
        {
            // Fights are counted by the day, so the record gets today's number along with the ten.
            // With another day they would not stand for fights used up now.
            var record = player.State<CampaignState>().Levels[1001];
            (record.Fights, record.Day) = (10, player.State<TallyState>().Day);
        });
        Assert.True(await Pays(robot, "CS_BuyFightCount", 1, 1001));
        Assert.Equal(0, Peek(robot, player => player.State<CampaignState>().Levels[1001].Fights));

        // Nine waterings come in three goes, and only one of these may announce a stage.
        for (var round = 0; round < 3; round++) Server.Act(robot.roleID, player => player.Did(Deed.Watered, 3));
        Assert.Single(await Drain(robot), heard => heard.Name == "SC_ACHIEVEMENT_CHANGE");
    }

    /// <summary>Whether the request changes what the role owns.</summary>
    private async Task<bool> Pays(ServerRobot robot, string request, params object[] values)
    {
        // A loss counts as well as a gain, so a purchase that only costs something also gives
        // true. The request is really carried out, and asking twice may give two answers.
        var before = Holdings(robot);
        await Ask(robot, request, values);
        return before != Holdings(robot);
    }

    /// <summary>
    /// Tuples compare by value, so two readings can be set against each other with ==. The bag goes
    /// in as one sum over all its goods.
    /// </summary>
    private (int, int, int, int, int) Holdings(ServerRobot robot) => Peek(robot, player => (player.Profile.Gold, player.Profile.Diamonds,
        player.Profile.GuildCoins, player.Profile.ArenaCoins, player.Bag.Goods.Sum(goods => goods.Count)));
}
