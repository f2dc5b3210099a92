/*
 * Runs fights between two armies inside the server, driven by the test clock and by strikes that
 * Drum makes directly or a robot reports as a client would. Most tests start a bout with
 * Bouts.Begin, giving the map, both champions, the kind and a callback for the verdict; matching
 * and ladder challenges start the rest. Sides[0] belongs to the player who began it and Sides[1]
 * to the rival. Moving Clock.Now is followed by a call or a request before the outcome is read.
 * Sides and troops fetched with Peek are live objects, so they show later changes.
 */
using System.Diagnostics;
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

/// <summary>A whole fight of two armies, computed by the server without any client's display.</summary>
public class RelayedFightTests : ServerTest
{
    /// <summary>
    /// Seconds of game time between two rounds of strikes. It costs no real time, as only the test
    /// clock moves.
    /// </summary>
    private const int DrumEvery = 2;

    [Fact]
    public async Task AWholeFightTakesLessThanASecondAndItsVerdictComesOnce()
    {
        var robot = await EnterGrown(15);
        var verdicts = new List<BoutVerdict>();
        var (fights, shortest) = (0, TimeSpan.MaxValue);
        // Runs at least three fights, and up to 20 while none has stayed under a second. Only the
        // shortest is judged, so a single slow run does no harm.
        while (fights < 3 || (shortest.TotalSeconds >= 1 && fights < 20))      // a busy machine may hold up some
        {
            fights++;
            var began = Stopwatch.GetTimestamp();
            Server.Act(robot.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player),
                new Champion(1, "Ming", 0, [new Fighter(2001, 1, 1, FighterKind.Soldier), new Fighter(2002, 1, 1, FighterKind.Soldier)]),
                new BoutKind(HasTowers: true, HasWeather: true), (_, verdict) => verdicts.Add(verdict)));
            // The callback adds the verdict during one of these rounds, which ends the loop. A
            // verdict given twice would show in the count below.
            while (verdicts.Count < fights)
            {
                Clock.Now += TimeSpan.FromSeconds(DrumEvery);
                Server.Act(robot.roleID, Drum);
            }
            if (Stopwatch.GetElapsedTime(began) is var took && took < shortest) shortest = took;
        }
        Assert.Equal(fights, verdicts.Count);
        // Both armies still have someone to fight when time runs out, so the score decides. Equal
        // scores count as a loss for the player.
        Assert.All(verdicts,
            verdict => Assert.Equal((BoutEnd.LanternsOut, verdict.OwnScore > verdict.RivalScore ? BoutResult.Win : BoutResult.Loss),
            (verdict.End, verdict.Result)));
        Assert.All(verdicts, verdict => Assert.InRange(verdict.OwnScore + verdict.RivalScore, 4, 20));
        Assert.True(shortest.TotalSeconds < 1, $"{shortest}");
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task AFarStrongerArmyIsNotBeatenByLettingItStandStill(bool standsStill)
    {
        var robot = await EnterGrown(15);
        BoutVerdict? end = null;
        Server.Act(robot.roleID, player => Server.Feature<Bouts>().Begin(Maps.Expedition, Champion.Of(player),
            new Champion(1, "Ming", 0,
                [new Fighter(2001, 1, 1, FighterKind.Soldier), new Fighter(2002, 2, 1, FighterKind.Soldier)]) { ExtraStrength = 2.8 },
            BoutKind.Plain, (_, verdict) => end = verdict));
        while (end == null)
        {
            Clock.Now += TimeSpan.FromSeconds(DrumEvery);
            // With 0 the rival's units strike no blow at all, and the player must still lose; with
            // 1 only its first standing unit strikes.
            Server.Act(robot.roleID, player => Drum(player, rivals: standsStill ? 0 : 1));
        }
        Assert.Equal(BoutResult.Loss, end.Result);
    }

    [Theory, InlineData(-1), InlineData(1)]
    public async Task AFightGoesOnWhenTheClockIsSet(int hours)
    {
        var robot = await EnterGrown(15);
        var verdicts = new List<BoutVerdict>();
        Server.Act(robot.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player),
            new Champion(1, "Ming", 0, [new Fighter(2001, 1, 1, FighterKind.Soldier)]), BoutKind.Plain,
            (_, verdict) => verdicts.Add(verdict)));
        Clock.Now += TimeSpan.FromSeconds(5);
        var left = await SecondsLeft();
        // This changes what the clock shows, whereas Now is the time that really passes. With 100
        // seconds left, five more must give 95 whether the clock was set an hour back or forth.
        Clock.SetForward = TimeSpan.FromHours(hours);
        Clock.Now += TimeSpan.FromSeconds(5);
        Assert.Equal(left - 5, await SecondsLeft());
        Assert.Empty(verdicts);
        // Goes five seconds past the end, as left was read before the last five went by. The
        // request then gives the server occasion to notice it, and the verdict must come just
        // once.
        Clock.Now += TimeSpan.FromSeconds(left);
        await Ask(robot, "CS_GetHasTime");
        Assert.Single(verdicts);

        async Task<int> SecondsLeft() => (await robot.Ask("CS_GetHasTime", "SC_GetHasTime")).Int(0);
    }

    [Fact]
    public async Task ARivalsUltimateLeavesThePlayersGaugeAlone()
    {
        var robot = await EnterGrown(15);
        Server.Act(robot.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player),
            new Champion(1, "Ming", 0, [new Fighter(2001, 1, 1, FighterKind.Soldier)]),
            new BoutKind(HasTowers: false, HasWeather: true), (_, _) => { }));
        Clock.Now += TimeSpan.FromSeconds(45);
        Server.Act(robot.roleID, player =>
        {
            var (own, rival) = (Bouts.Of(player)!.Sides[0], Bouts.Of(player)!.Sides[1]);
            // The player could call an ultimate too, so a gauge that is still full shows that the
            // change of weather served the rival alone.
            own.Energy = Side.FullEnergy;
            Bouts.Of(player)!.ChangeWeather(player);
            Assert.Equal((Side.FullEnergy, 0, true), (own.Energy, own.UltimateUntil, rival.UltimateUntil > 0));
        });
    }

    // On two drums a command takes seven beats in place of four, and fills as much more.
    [Theory, InlineData(true, 90), InlineData(false, 156)]
    public async Task ACommandFillsTheGaugeForAsLongAsItTakes(bool isOneKey, int gain)
    {
        const int Perfect = 0, Attack = 1;
        var robot = await EnterGrown(15);
        Server.Act(robot.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player),
            new Champion(1, "Ming", 0, [new Fighter(2001, 1, 1, FighterKind.Soldier)]), BoutKind.Plain, (_, _) => { }));
        // Strikes count for nothing in the first moments of a bout, so the tests that report them
        // wait four seconds.
        Clock.Now += TimeSpan.FromSeconds(4);
        var (side, foe) = Peek(robot, player => (Bouts.Of(player)!.Sides[0], Bouts.Of(player)!.Sides[1].Troops[0]));
        // Gives the foe far more life than the blow can take, so that it is still standing
        // afterwards.
        foe.Vitals.Traits.Hp = foe.Vitals.maxLife = 1e7f;
        // ROLE_SKILL holds a list parted by commas, and the first number is the skill used here.
        var skill = int.Parse($"{side.Leader.Figure["ROLE_SKILL"]}".Split(',')[0], System.Globalization.CultureInfo.InvariantCulture);
        await robot.Line.Send("CS_SkillAttackOne", side.Leader.Figure.Id, skill, $"{foe.Figure.Id},", Perfect, 1, false, isOneKey);
        await Ask(robot, "CS_BATTLE_COMMOND_GROUP_RESULT", Perfect, Attack);
        // The gauge starts empty, so what it holds now is the gain of this one command.
        Assert.Equal(gain, side.Energy);
    }

    [Fact]
    public async Task WhateverAClientReportsAUnitStrikesOnceInABarAndStaysOnTheStage()
    {
        var (one, two) = (await EnterGrown(15), await EnterGrown(15));
        Server.Act(one.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player),
            Champion.Of(player.Realm.Lobby.Find(two.roleID)!), BoutKind.Plain, (_, _) => { }));
        // The var pattern matches whatever it is given and only names the sides, so default is
        // never used.
        var (unit, foe) = Peek(one, player => Bouts.Of(player)!.Sides is var sides ? (sides[0].Troops[0], sides[1].Troops[0]) : default);
        var skill = int.Parse($"{unit.Figure["ROLE_SKILL"]}".Split(',')[0], System.Globalization.CultureInfo.InvariantCulture);
        // Sends the same strike many times and counts the blows that the server announces, which
        // are those it accepted.
        async Task<int> Blows(int reports)
        {
            for (var report = 0; report < reports; report++)
                await one.Line.Send("CS_SkillAttackOne", unit.Figure.Id, skill, $"{foe.Figure.Id},", 0, 1, false, true);
            return (await Drain(one)).Count(heard => heard.Name == "SC_Blow");
        }

        Assert.Equal(0, await Blows(5));            // the fight has not begun
        Clock.Now += TimeSpan.FromSeconds(4);
        Assert.InRange(await Blows(50), 1, 2);      // one may have been late
        for (var bar = 0; bar < 3; bar++)
        {
            // A bar lasts two seconds, so one of the ten reports is accepted each time.
            Clock.Now += TimeSpan.FromSeconds(2);
            Assert.Equal(1, await Blows(10));
        }

        var place = unit.Figure.FromMiddle;
        // A place that is no number must be dropped without an announcement, while the huge value
        // sent below may move the unit but not beyond 600 from the middle.
        await one.Line.Send("CS_EntityChangeInitPos", unit.Figure.Id, "NaN,1,1", false);
        Assert.DoesNotContain(await Drain(one), heard => heard.Name == "SC_EntityChangeInitPos");
        Assert.Equal(place, unit.Figure.FromMiddle);
        await one.Line.Send("CS_ChangeEntityState", unit.Figure.Id, 1, 0, 0, 1e300);
        await Drain(one);
        Assert.InRange(unit.Figure.FromMiddle, -600, 600);
    }

    [Fact]
    public async Task WhoeverIsThrownOutOfARankedFightAndComesBackHasLostItOnce()
    {
        var (one, two) = (await EnterGrown(22), await EnterGrown(22));
        foreach (var robot in new[] { one, two })
        {
            Server.Act(robot.roleID, player => player.State<ArenaState>().Points = 100);
            await Ask(robot, "CS_MatchingStart");
        }
        // The heartbeat gives the server occasion to pair the two who are waiting.
        await Beat(one);
        Assert.Equal((Maps.Arena, Maps.Arena), (Peek(one, player => player.Map.Id), Peek(two, player => player.Map.Id)));
        Clock.Now += TimeSpan.FromSeconds(10);
        // Signing in again throws the first connection out of the fight. It costs that player 10
        // points and brings the other 25, and the tally shows that the lost fight was counted
        // once.
        await one.StartPressue(Server.Port);
        await Beat(two);
        Assert.Equal((90, 125),
            (Peek(one, player => player.State<ArenaState>().Points), Peek(two, player => player.State<ArenaState>().Points)));
        Assert.Equal(1, Peek(one, player => player.State<TallyState>().Ever[Deed.ArenaFight]));

        static async Task Beat(ServerRobot robot)
        {
            await robot.Line.Send(Frames.Heartbeat().Written);
            await Drain(robot);
        }
    }

    [Fact]
    public async Task ACardOnTheLadderShowsTheChosenUltimate()
    {
        const int AllEightBeats = 1103;
        var robot = await EnterGrown(42, 8008);
        Server.Act(robot.roleID, player => player.State<ArmyState>().Ultimate = AllEightBeats);
        // The ultimate was changed directly in the state, so the robot signs in again before the
        // card is asked for.
        await robot.StartPressue(Server.Port);
        await robot.Ask("CS_Requset_ExpeditionData", "SC_Response_ExpeditionData");
        Assert.Contains($"bigSkill={AllEightBeats}",
            (await robot.Ask("CS_Request_BaseInfo", "SC_Response_BaseInfo", (int)robot.roleID)).Text(1));
    }

    [Fact]
    public async Task TheRivalsStayWhenTheDaysPayIsTaken()
    {
        var robot = await EnterGrown(42);
        Assert.Contains("ownerID", (await robot.Ask("CS_Requset_ExpeditionData", "SC_Response_ExpeditionData")).Text(1));
        await robot.Ask("CS_Request_GetReward", "SC_Response_GetReward");
        // The update follows the answer to the reward request. It carries the reward's time but no
        // list of rivals, so those sent before stay as they are.
        var told = (await Drain(robot)).Single(heard => heard.Name == "SC_Response_ExpeditionData").Text(1);
        Assert.Contains("rewardTime", told);
        Assert.DoesNotContain("ownerID", told);
    }

    [Theory, InlineData(1, 1), InlineData(30, 30), InlineData(50, 42)]
    public async Task TheLastOnTheLadderIsAMatchAlsoForWhoeverSetOutEarly(int level, int rivalsLevel)
    {
        // The last rival has the player's own level up to 42: 30 meets 30, but 50 meets 42.
        // Marking the expedition as shown lets even level 1 in.
        const int expedition = 98, last = 900001;
        var robot = await EnterGrown(level, 8008);
        Server.Act(robot.roleID, player => player.State<UnlockState>().Shown.Add(expedition));
        Assert.Contains($"levelObg={rivalsLevel}", (await robot.Ask("CS_Request_BaseInfo", "SC_Response_BaseInfo", last)).Text(1));
    }

    [Fact]
    public async Task WhoIsAwayDefendsHisPlaceWithAllThatHeHasAddedToHisArmy()
    {
        var (ann, bo) = (await EnterGrown(42), await EnterGrown(42));
        Server.Act(bo.roleID, player => player.State<AchievementState>().Rank = 40);
        // Signs in again after the rank is set, and only then measures the army, so that full
        // includes what the rank adds.
        await bo.StartPressue(Server.Port);
        var full =
            Peek(bo, player => Champion.Of(player).Army.Sum(fighter => new Outfitter(player.Realm, player).MeasureOwn(fighter).Power));
        // Both ask for the ladder before the challenge, and bo's army must then stand there with
        // its full power, give or take two percent.
        foreach (var one in new[] { bo, ann }) await one.Ask("CS_Requset_ExpeditionData", "SC_Response_ExpeditionData");
        await ann.Ask("CS_Request_Challenge", "SC_Response_Challenge", (int)bo.roleID);
        Assert.Equal(full, Peek(ann, player => Bouts.Of(player)!.Sides[1].Troops.Sum(PowerOf)), tolerance: 0.02 * full);

        // Has to follow the same sum as the Power measured above. With 1000 life, attack from 50
        // to 60 and defence 40 it gives 100 + 50 + 60 + 40 = 250.
        static double PowerOf(Combatant troop) => troop.Figure.Number("ROLE_MAX_HP") / 10
            + troop.Figure.Number("ROLE_AT_MIN") + troop.Figure.Number("ROLE_AT_MAX") + troop.Figure.Number("ROLE_DF");
    }

    [Fact]
    public async Task AnUltimateOfEightBlowsStrikesItsFoeEightTimes()
    {
        const int AllEightBeats = 1103, Reports = 12;
        var robot = await EnterGrown(15);
        Server.Act(robot.roleID, player =>
        {
            // The ultimate must be chosen before Champion.Of is called, as the fight takes the
            // army from there.
            player.State<ArmyState>().Ultimate = AllEightBeats;
            Server.Feature<Bouts>()
                .Begin(Maps.Arena, Champion.Of(player), new Champion(1, "Ming", 0, [new Fighter(2001, 1, 1, FighterKind.Soldier)]),
                BoutKind.Plain, (_, _) => { });
        });
        Clock.Now += TimeSpan.FromSeconds(4);
        var (side, foe) = Peek(robot, player => (Bouts.Of(player)!.Sides[0], Bouts.Of(player)!.Sides[1].Troops[0]));
        foe.Vitals.Traits.Hp = foe.Vitals.maxLife = 1e7f;
        side.Energy = Side.FullEnergy;
        var skill = Peek(robot, player => new Outfitter(player.Realm, player).Ultimate);
        // Clears away what was sent so far, so that only blows of the ultimate are counted.
        await Drain(robot);
        // Twelve reports a quarter of a second apart are more than the ultimate has blows, so the
        // last four must come to nothing.
        for (var report = 0; report < Reports; report++)
        {
            await robot.Line.Send("CS_SkillAttackOne", side.Leader.Figure.Id, skill, $"{foe.Figure.Id},", 0, 1, false, true);
            Clock.Now += TimeSpan.FromSeconds(0.25);
        }
        Assert.Equal(8, (await Drain(robot)).Count(heard => heard.Name == "SC_Blow"));
    }

    // The shield's defence covers its side for four seconds.
    private const int OwnGift = 200112, SunsGift = 900101;

    [Fact]
    public async Task AUnitLendsAndTakesBackOnlyWhatItsOwnSkillsGiveItsOwnSide()
    {
        var (one, two) = (await EnterGrown(15), await EnterGrown(15));
        Server.Act(one.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, With(player, 2001, 2002),
            With(player.Realm.Lobby.Find(two.roleID)!, 2001), BoutKind.Plain, (_, _) => { }));
        var (shield, friend, rival) = Peek(one, player => Bouts.Of(player)!.Sides is var sides
            ? (sides[0].Troops[0], sides[0].Troops[1], sides[1].Troops[0]) : default);

        // Each of these five breaks one rule: the wrong player speaks for the shield, a rival's
        // unit is used, the receiver is a foe, the buff is not the shield's, and the buff is
        // unknown.
        await Lend(two, shield, friend, OwnGift);
        await Lend(one, rival, friend, OwnGift);
        await Lend(one, shield, rival, OwnGift);
        await Lend(one, shield, friend, SunsGift);
        await Lend(one, shield, friend, 999);
        Assert.Empty(friend.Held.Concat(rival.Held));

        await Lend(one, shield, friend, OwnGift);
        // Lending again a second later must not prolong the buff, so its end is kept for
        // comparison.
        var ends = Assert.Single(friend.Held).EndsAt;
        Clock.Now += TimeSpan.FromSeconds(1);
        await Lend(one, shield, friend, OwnGift);
        Assert.Equal(ends, Assert.Single(friend.Held).EndsAt);

        // Neither the receiver itself nor the other player may take the buff away; only its lender
        // can, through its own player.
        await Report(one, "CS_Skill_RemoveBuff", friend, friend, OwnGift, true);
        await Report(two, "CS_Skill_RemoveBuff", shield, friend, OwnGift, true);
        Assert.Single(friend.Held);
        await Report(one, "CS_Skill_RemoveBuff", shield, friend, OwnGift, true);
        Assert.Empty(friend.Held);

        static Champion With(Player player, params int[] soldiers) =>
            Champion.Of(player) with { Army = [.. soldiers.Select(soldier => new Fighter(soldier, 1, 1, FighterKind.Soldier))] };

        static Task Lend(ServerRobot robot, Combatant owner, Combatant receiver, int buff) =>
            Report(robot, "CS_Skill_AddBuff", owner, receiver, buff, true, false, true, 0f);

        // Both requests begin with the owner's and the receiver's figure, and whatever else they
        // need follows in order.
        static async Task Report(ServerRobot robot, string request, Combatant owner, Combatant receiver, params object[] more)
        {
            await robot.Line.Send(request, [owner.Figure.Id, receiver.Figure.Id, .. more]);
            await Drain(robot);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task BetweenPeopleASunStrengthensOnlyItsOwnSideWhateverTheClientSays(bool isForFoes)
    {
        var (one, two) = (await EnterGrown(15), await EnterGrown(15));
        Server.Act(one.roleID, player => Server.Feature<Bouts>().Begin(Maps.Arena, Champion.Of(player),
            Champion.Of(player.Realm.Lobby.Find(two.roleID)!), new BoutKind(HasTowers: false, HasWeather: true), (_, _) => { }));
        Clock.Now += TimeSpan.FromSeconds(4);
        Server.Act(one.roleID, player =>
        {
            var (bout, own) = (Bouts.Of(player)!, Bouts.Of(player)!.SideOf(player));
            // Gives the leader an ultimate that brings the sun, found by its prefab's name. A full
            // gauge and a call that does not run out then let ChangeWeather bring it at once.
            own.Leader.Figure["PLAYER_BIG_SKILL"] =
                player.Realm.Tables.Rows("skills").First(row => row.Text("ChangeWeatherPrefabName").StartsWith("sun")).Id;
            (own.Energy, own.CallsUltimateUntil) = (Side.FullEnergy, double.MaxValue);
            bout.ChangeWeather(player);
            var sun = player.Units.Single(unit => $"{unit["NPC_MODELID"]}" == "Weather_sun@01");
            // Names the troops of both sides as receivers and passes on the client's claim about
            // foes. The buff must reach the player's own side in either case.
            bout.Bestow(player, sun.Id, int.Parse($"{sun["ROLE_SKILL"]}"),
                [.. bout.Sides.SelectMany(side => side.Troops).Select(troop => troop.Figure.Id)], isRepeat: false, isForFoes);
            Assert.All(bout.Sides.SelectMany(side => side.Troops),
                troop => Assert.Equal(troop.Side == own, troop.Held.Any(buff => buff.Row.Id == SunsGift)));
        });
    }

    private static void Drum(Player player) => Drum(player, rivals: 1);

    /// <summary>Both armies strike each other's front: the player's with every unit, the rival's with that many.</summary>
    private static void Drum(Player player, int rivals)
    {
        // Once the fight is over there may be no bout any more, and a further round then does
        // nothing.
        if (Bouts.Of(player) is not { } bout) return;
        foreach (var (side, other) in new[] { (bout.Sides[0], bout.Sides[1]), (bout.Sides[1], bout.Sides[0]) })
        {
            // The list is copied because a strike can fell units, which would change Standing
            // while it is being walked through.
            foreach (var striker in side.Standing.Take(side == bout.Sides[0] ? int.MaxValue : rivals).ToList())
            {
                // The front is looked up for each striker, so when one foe falls the next blow
                // goes to the one behind it, then to the tower. With neither left the striker does
                // nothing.
                if ((other.Standing.FirstOrDefault() ?? other.Tower) is not { } front) continue;
                var skill = int.Parse($"{striker.Figure["ROLE_SKILL"]}".Split(',')[0], System.Globalization.CultureInfo.InvariantCulture);
                bout.Strike(player, striker.Figure.Id, skill, [front.Figure.Id], judgement: 0, isOneKey: true, taps: 0);
            }
        }
        bout.Advance();
        // Revives the player's army once its time has come, as nobody else would ask for it here.
        // RisesAt is empty while no return is due, and the first side has a person behind it.
        if (bout.Sides[0] is { RisesAt: { } rises } own && bout.Clock >= rises && !bout.IsOver) bout.Relive(own.Champion.Person!);
    }
}
