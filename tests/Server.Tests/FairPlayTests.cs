/*
 * Checks that rewards are paid once and only to those entitled, and that nothing a player owns
 * gets lost. Each test brings a player into the needed state with EnterGrown or Server.Act, sends
 * requests and compares goods, gold or state through Peek. The garden tests share FeedAVisitor,
 * which leads a plant from seed to a fed visitor, and the quiz test measures its pay with Earned.
 */
using Lantern.Lua;
using Lantern.Robots;

namespace Lantern.Server.Tests;

// Requests must neither give goods for nothing nor lose what a player owns.
public class FairPlayTests : ServerTest
{
    private const int SweepTicket = 400008, DoubleCharm = 550086, Sunflower = 550106, Shovel = 550085;

    [Fact]
    public async Task AnOlderSaveKeepsItsPartnerInTheArmyAndItsEquipmentGetsTags()
    {
        var robot = await Enter();
        var army = Peek(robot, Server.Feature<LineUp>().Fighters);
        var tags = Peek(robot, TagCount);
        Server.Act(robot.roleID, player =>
        {
            var lineUp = player.State<LineUpState>();
            // Rebuilds the older form: two fighters of the main row stand in the linked places as
            // well, followed by 22 empty ones, 24 in all. The equipment loses its tags below.
            lineUp.Linked = [lineUp.Main[0], lineUp.Main[1], .. Enumerable.Repeat("", 22)];
            foreach (var goods in player.Bag.Goods) goods.Tags = [];
        });
        // Entering again makes the server load the player, and that is where the old state has to
        // be put right.
        await robot.StartPressue(Server.Port);
        Assert.Equal(army, Peek(robot, Server.Feature<LineUp>().Fighters));
        // Without this check the next one could pass with no tags on either side. Only their
        // number is compared, not the tags themselves.
        Assert.NotEqual(0, tags);
        Assert.Equal(tags, Peek(robot, TagCount));

        static int TagCount(Player player) => player.Bag.Goods.Sum(goods => goods.Tags.Length);
    }

    [Fact]
    public async Task EveryItemCanBeTriedWithoutAFault()
    {
        using var tables = new DesignTables(Path.Combine(ContentFolder, "scripts"));
        // One of each item that has a place in a bag.
        var robot = await EnterGrown(30, 1008, [.. tables.Rows("items").Where(row => row.Int("bagIndex") > 0).Select(row => (row.Id, 1))]);
        // False sorts before true, so the charm is used first and everything else after it. ToList
        // takes the goods out before the loop, because using them changes the bag.
        foreach (var goods in Peek(robot, player => player.Bag.Goods.OrderBy(goods => goods.ItemId != DoubleCharm).ToList()))
            await robot.Send("ITEM_CS_USEMATERIAL", goods.BagType, goods.ItemId, goods.Uuid, 1);
        await Drain(robot);
        Assert.True(Peek(robot, player => player.Bag.Count(DoubleCharm)) > 0);
    }

    [Fact]
    public async Task TheStaminaOfAFightUnderWayCannotBeSweptAway()
    {
        var robot = await EnterGrown(10, 1008, (SweepTicket, 2));
        // Three stars make the level one that can be swept, so the first refusal below can only
        // come from the fight under way.
        Server.Act(robot.roleID, player => player.State<CampaignState>().Levels[1001].Stars = new() { [1] = 1, [2] = 1, [3] = 1 });
        await robot.Ask("CS_EnterCopy", "SC_EntityLoadFinish", 1001, 1);
        await robot.Ask("CS_Progress", "SC_ProgressRet", 1001, 1);
        Assert.Equal(2, Peek(robot, player => player.Bag.Count(SweepTicket)));
        await robot.Ask("CS_LeaveCopy", "SC_EntityLoadFinish");
        await robot.Ask("CS_Progress", "SC_ProgressRet", 1001, 1);
        // The same request takes one ticket once the fight is left, which shows that the refusal
        // was not for another reason.
        Assert.Equal(1, Peek(robot, player => player.Bag.Count(SweepTicket)));
    }

    [Fact]
    public async Task AParcelComesAtMidnightForAPlayerWhoStaysAtHome()
    {
        var robot = await EnterGrown(10);
        await robot.Ask("CS_Hero_Inited", "SC_WeatherChange", 0);
        // The values of a tuple are worked out from left to right: the first opening finds the
        // parcel, the second an empty box.
        Assert.Equal((true, false), (await OpensParcel(), await OpensParcel()));
        // The player neither leaves nor enters again, so the new day has to be noticed while he is
        // online.
        Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal((true, false), (await OpensParcel(), await OpensParcel()));

        async Task<bool> OpensParcel()
        {
            await robot.Send("CS_GetItem", "MailBox");
            return (await Drain(robot)).Exists(heard => heard.Name == "SC_GetItemReward_Ret");
        }
    }

    [Fact]
    public async Task QuizAndPracticePayOnlyThoseWhoCanReachThemAndOnlyOnce()
    {
        const string Practice = "Search_CS_GetLocalQuestionReward";
        var (beginner, pupil) = (await Enter(), await EnterGrown(10, wonThrough: 2008));
        Assert.Equal(0, await Earned(beginner, "CS_GradeAward", 80, 1005, true));
        Assert.Equal(0, await Earned(beginner, Practice, 10, 10, 10, 0));
        // The same request pays the pupil 100, so the beginner's nothing is not owed to wrong
        // values.
        Assert.Equal(100, await Earned(pupil, "CS_GradeAward", 80, 1005, true));
        Assert.Equal(0, await Earned(pupil, "CS_GradeAward", 80, 1005, true));

        // A round that earns nothing does not use up the day's pay.
        Assert.Equal(0, await Earned(pupil, Practice, 0, 0, 1, 1));
        Assert.Equal(15, await Earned(pupil, Practice, 10, 10, 10, 0));
        Assert.Equal(0, await Earned(pupil, Practice, 10, 10, 10, 0));
        // All three rounds of the pupil are counted although only one was paid: two with a last
        // value of 0 and one with 1 give (2, 1).
        Assert.Equal((2, 1), Peek(pupil, player => (player.State<StudyState>().Comparing, player.State<StudyState>().Language)));
    }

    // Seeds are sold for gems, so they would never run out.
    [Fact]
    public async Task NoVisitorOfTheGardenLeavesGems()
    {
        using var tables = new DesignTables(Path.Combine(ContentFolder, "scripts"));
        var robot = await EnterGrown(10);
        foreach (var plant in tables.Rows("garden_plants"))
        {
            // One robot serves all plants in turn, so each visit has to end with a garden that can
            // be planted again.
            await FeedAVisitor(robot, plant);
            // Read after the feeding, so that only what the leaving visitor gives is compared. The
            // plant's number stands in both tuples to name the culprit.
            var gems = Peek(robot, player => player.Profile.Diamonds);
            await Ask(robot, "CS_RefuseRatioItem");
            Assert.Equal((plant.Id, gems), (plant.Id, Peek(robot, player => player.Profile.Diamonds)));
        }
    }

    [Fact]
    public async Task AVisitorWhoHasEatenLeavesAGiftThoughThePlantIsDugUp()
    {
        using var tables = new DesignTables(Path.Combine(ContentFolder, "scripts"));
        var robot = await EnterGrown(10, 1008, (Shovel, 1));
        await FeedAVisitor(robot, tables.Row("garden_plants", Sunflower)!);
        var gold = Peek(robot, player => player.Profile.Gold);
        // Digging up must do two things at once: pay out the gift of 800 gold that still waits and
        // empty the garden.
        await Use(robot, Shovel);
        Assert.Equal((gold + 800, GardenPhase.Empty), Peek(robot, player => (player.Profile.Gold, player.State<GardenState>().Phase)));
    }

    [Fact]
    public async Task TheLanternSpellCostsNothingWhileNothingInTheGardenWaits()
    {
        const int node = 1003, spell = 6000207;
        var robot = await EnterGrown(10);
        Server.Act(robot.roleID, player => player.State<SpellState>().Learnt.Add(node));
        await Ask(robot, "SkillTree_CS_UseHeroSkill", spell, 1);
        // The garden is empty, so the spell must leave no time of casting, which would make the
        // player wait, and all 100 mana.
        Assert.Equal((0, 100), Peek(robot, player => (player.State<CastingState>().LastCast.Count, player.State<CompanionState>().Mana)));
    }

    /// <summary>
    /// The order matters: seed and food must be in the bag and the weather must suit before
    /// planting, and the visitor comes only after watering and three hours. The closing check makes
    /// sure that callers start with a visitor who has eaten but not yet left his gift.
    /// </summary>
    private async Task FeedAVisitor(ServerRobot robot, TableRow plant)
    {
        var food = Gain.Listed(plant, "server_likes");
        Server.Act(robot.roleID, player => player.Bag.Add([new(plant.Id, 1), .. food]));
        await Ask(robot, "CS_WeatherChange", plant.Ints("server_weathers")[0]);
        await Use(robot, plant.Id);
        await Ask(robot, "CS_Watering");
        Clock.Now += TimeSpan.FromHours(3);
        await Ask(robot, "CS_CheckVisitorArrivalInfo");
        await Ask(robot, "CS_VisitorFeeding");
        Assert.Equal(GardenPhase.Thanking, Peek(robot, player => player.State<GardenState>().Phase));
    }

    /// <summary>
    /// The request needs the bag and the uuid besides the item number, so the goods are looked up
    /// first. First throws if the player has none.
    /// </summary>
    private async Task Use(ServerRobot robot, int item)
    {
        var goods = Peek(robot, player => player.Bag.Goods.First(goods => goods.ItemId == item));
        await Ask(robot, "ITEM_CS_USEMATERIAL", goods.BagType, item, goods.Uuid, 1);
    }

    /// <summary>
    /// Returns the change in gold, which is negative if the request costs some. The drain waits for
    /// the server before the second look.
    /// </summary>
    private async Task<int> Earned(ServerRobot robot, string request, params object[] values)
    {
        var before = Peek(robot, player => player.Profile.Gold);
        await robot.Send(request, values);
        await Drain(robot);
        return Peek(robot, player => player.Profile.Gold) - before;
    }
}
