/*
 * Checks how a role's goods, stamina, experience, place, progress and guide data change while it
 * plays. Each test lets robots enter through the helpers of ServerTest, changes the player inside
 * Server.Act, and then looks at the result with Peek or at the messages the robot got through
 * Drain and Ask. Clock is set by hand, so hours pass without waiting. The steps within a test
 * build on one another: later expected values count on what earlier Act calls left behind.
 */
using System.Numerics;
using Lantern.Robots;

namespace Lantern.Server.Tests;

public class RoleTests : ServerTest
{
    [Fact]
    public async Task GoodsComeFirstThenPropertiesThenTheReply()
    {
        var robot = await Enter();
        Server.Act(robot.roleID, player =>
        {
            // Gold is added before the item, yet the item's message is expected first, so the
            // order heard is not the order of these calls.
            player.Bag.Add(Currency.Gold, 5);
            player.Bag.Add(Stackable().Id, 1);
            player.Send("SC_PlayerRealLoaded");
        });
        Assert.Equal(["ITEM_SC_INCUPDATE", Heard.Properties, "SC_PlayerRealLoaded"], (await Drain(robot)).Select(heard => heard.Name));
    }

    [Fact]
    public async Task WhoComesIntoTheCityStandsApartFromOthersAndNeverInAHouse()
    {
        var people = new List<ServerRobot>();
        while (people.Count < 4) people.Add(await Enter());
        Assert.Equal(4, people.Select(Place).Distinct().Count());

        var (house, start) = (new CityPlace(1110, 855), Peek(people[0], player => player.Map.Start));
        // Writes a place inside a house straight into the profile, so that the next login has to
        // find another one. The distance bounds below show that the role lands around the start
        // again, but not on it.
        Server.Act(people[3].roleID, player => player.Profile.Places[player.Map.Id] = house);
        await people[3].StartPressue(Server.Port);
        Assert.InRange(Vector3.Distance(start, Place(people[3])), 150, 450);

        // The assertions run at each lookup, so every place compared above is also checked to be
        // free and in view.
        Vector3 Place(ServerRobot robot) => Peek(robot, player =>
        {
            var place = player.Profile.PlaceOn(player.Map);
            Assert.True(player.Map.IsFree(place) && player.Map.IsInView(place), $"{place}");
            return place;
        });
    }

    [Fact]
    public async Task StacksFillUpAndAreTakenWholeOrNotAtAll()
    {
        var (robot, (item, size)) = (await Enter(), Stackable());
        Server.Act(robot.roleID, player =>
        {
            // Clears what a new role may already hold; otherwise the exact stacks below would not
            // match. If it holds none, taking zero must still succeed.
            Assert.True(player.Bag.TryTake(item, player.Bag.Count(item)));
            IEnumerable<int> Stacks() => player.Bag.Goods.Where(goods => goods.ItemId == item).Select(goods => goods.Count);
            player.Bag.Add(item, size - 1);
            player.Bag.Add(item, 3);
            // With a size of 10, 9 and then 3 are added: the first stack fills to 10 and 2 start
            // another. Asking for 13 of these 12 takes nothing, and taking 3 leaves a single stack
            // of 9.
            Assert.Equal([size, 2], Stacks());
            Assert.False(player.Bag.TryTake(item, size + 3));
            Assert.False(player.Bag.TryTake(item, -1));
            Assert.True(player.Bag.TryTake(item, 3));
            Assert.Equal([size - 1], Stacks());
        });
    }

    [Fact]
    public async Task WhatFailsHalfWayIsNeitherSavedNorSent()
    {
        var robot = await Enter();
        var before = Peek(robot, player => (player.Profile.Gold, player.Bag.Goods.Count));
        Assert.Throws<Refusal>(() => Server.Act(robot.roleID, player =>
        {
            // Both changes succeed before the throw, so the unchanged gold and goods below come
            // from undoing them, and the empty Drain shows that their messages were held back.
            player.Bag.TryTake(Currency.Gold, 10);
            player.Bag.Add(Stackable().Id, 1);
            throw new Refusal("changed its mind");
        }));
        Assert.Empty(await Drain(robot));
        Assert.Equal(before, Peek(robot, player => (player.Profile.Gold, player.Bag.Goods.Count)));
    }

    [Fact]
    public async Task StaminaGrowsFromTheMomentItIsSpentUpToItsCap()
    {
        var robot = await Enter();
        int Stamina() => Peek(robot, player => player.Bag.Count(Currency.Stamina));
        var full = Stamina();
        // An hour passes at full stamina. Were growth counted from before the spending, the 6
        // points would be back at once.
        Clock.Now += TimeSpan.FromHours(1);
        Server.Act(robot.roleID, player => player.Bag.TryTake(Currency.Stamina, 6));

        // Minutes add up over the rounds: 5, 9, 12, 612. One point per six minutes fits: none
        // after 5, one after 9, and the 3 minutes left over from that make the second at 12. The
        // last round would overshoot but for the cap.
        foreach (var (minutes, missing) in new[] { (5, 6), (4, 5), (3, 4), (600, 0) })
        {
            Clock.Now += TimeSpan.FromMinutes(minutes);
            Assert.Equal(full - missing, Stamina());
        }
    }

    [Fact]
    public async Task ExperienceCarriesOverLevelsAndStopsAtTheLast()
    {
        var robot = await Enter();
        // The first step uses 50, the second 100, and 7 remain at level 3.
        Server.Act(robot.roleID, player => player.Bag.Add(Currency.Experience, 50 + 100 + 7));
        Assert.Equal((3, 7), Peek(robot, player => (player.Profile.Level, player.Profile.Experience)));
        // Added to the 7 already there, this exceeds an int, so a plain sum would turn negative.
        Server.Act(robot.roleID, player => player.Bag.Add(Currency.Experience, int.MaxValue));
        Assert.Equal(80, Peek(robot, player => player.Profile.Level));
    }

    [Fact]
    public async Task TheNextCityOpensWithTheChaptersLastLevelAndItsLevelLimit()
    {
        var robot = await Enter();
        await robot.Send("CS_GoToMap", Maps.CityOf(2));
        await robot.Send("CS_GoToMap", Maps.Level);
        await robot.Send("CS_GoToMap", Maps.City);
        Assert.Empty(await Drain(robot));

        // The won level alone is not enough: the role's own level is still too low, so no map may
        // finish loading.
        Server.Act(robot.roleID, player => player.State<CampaignState>().Levels[1008] = new LevelRecord { Won = true });
        await robot.Send("CS_GoToMap", Maps.CityOf(2));
        Assert.DoesNotContain(await Drain(robot), message => message.Name == "SC_EntityLoadFinish");

        Server.Act(robot.roleID, player => player.Profile.Level = 10);
        Assert.Equal(Maps.CityOf(2), (await robot.Ask("CS_GoToMap", "SC_EntityLoadFinish", Maps.CityOf(2))).Int(1));
    }

    [Fact]
    public async Task ALevelNeedsItsForerunnerAndThePlayerLevelOfItsChapter()
    {
        var robot = await Enter();
        async Task<int> Answer(int level, int chapter) => (await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", level, chapter)).Int(1);

        // A level asked for under the wrong chapter gives -1, a missing forerunner -4. The last
        // case lacks the player level too, so the forerunner is judged first; only once 1008 is
        // won does -2 appear.
        Assert.Equal((-1, -4, -4), (await Answer(2001, 1), await Answer(1002, 1), await Answer(2001, 2)));
        Server.Act(robot.roleID, player => player.State<CampaignState>().Levels[1008] = new LevelRecord { Won = true });
        Assert.Equal(-2, await Answer(2001, 2));
        Server.Act(robot.roleID, player => player.Profile.Level = 20);
        Assert.Equal(2001, await Answer(2001, 2));
    }

    [Fact]
    public async Task GuideLinesComeBackAtTheNextLoginButNoSyncedNonsense()
    {
        var robot = await Enter();
        // The last argument is the key under which the others come back at login. Key 9 returns
        // without its third value, 1001, while key 8 keeps its 1.
        await robot.Send("CS_SaveGuideInfo", 3, 12.0005, 1, 7);
        await robot.Send("CS_SaveGuideInfo", 100, 0, 1, 8);       // declined
        await robot.Send("CS_SaveGuideInfo", 100, 0, 1001, 9);    // ended
        Assert.Equal("{retCode=1,source=2}", (await robot.Ask("CS_SYNC_DATA", "SC_SYNC_DATA", 2, "a;b")).Text(0));
        Assert.Equal("{retCode=1,source=3}", (await robot.Ask("CS_SYNC_DATA", "SC_SYNC_DATA", 3, "c")).Text(0));

        var heard = await robot.StartPressue(Server.Port);
        Assert.Equal("{[7]={[1]=3,[2]=12.0005},[8]={[1]=100,[2]=0,[3]=1},[9]={[1]=100,[2]=0}}",
            heard.Single(message => message.Name == "SC_PlayerLoaded").Text(1));
        Assert.Equal([2.0, "1001,0|1002,0|1003,0|1004,0|1005,0", 0.0], heard.Last(message => message.Name == "SC_GET_DATA").Values);
    }

    private static (int Id, int StackSize) Stackable()
    {
        using var tables = new Lua.DesignTables(Path.Combine(ContentFolder, "scripts"));
        // A limit above 3 is needed by the stack test: its leftover of 2 must fit into one stack
        // without filling it.
        var item = tables.Rows("items").First(row => row.Int("type") == 2 && row.Int("maxStackCount") > 3);
        return (item.Id, item.Int("maxStackCount"));
    }
}
