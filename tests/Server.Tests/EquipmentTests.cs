/*
 * Checks what equipment and spirits do for a player and which requests about them are refused. The
 * first test enters a level before and after wearing pieces and compares the fighters' numbers.
 * The second brings a player into a state in which every listed request is forbidden, then sends
 * them one by one and compares a serialized picture of his belongings with the one taken before.
 */
using System.Text.Json;
using Lantern.Robots;

namespace Lantern.Server.Tests;

public class EquipmentTests : ServerTest
{
    private const int Sword = 100015, Helmet = 100065, Wristband = 100075, Necklace = 100135, Stone = 400101;
    private const int Fox = 300011, JadeFox = 300012, BestFox = 305011;

    [Fact]
    public async Task WhatIsWornCountsForTheWholeArmyInAFightAndThreeOfASetAddTheirBonus()
    {
        var robot = await EnterGrown(10, 1008, (Sword, 1), (Helmet, 1), (Wristband, 1));
        // Tags are cleared before the first measurement, so that what they add cannot blur the
        // exact differences below.
        Server.Act(robot.roleID, player => player.Bag.Goods.ToList().ForEach(goods => goods.Tags = []));
        var bare = await Army(robot);

        await robot.Send("CS_EQUIP_INSTALL", 1, Uuid(robot, Sword));
        await robot.Send("CS_EQUIP_INSTALL", 2, Uuid(robot, Helmet));
        var armed = await Army(robot);
        // Two pieces of the set add 24 attack to the player and leave his critical value alone;
        // the bonus needs the third piece, which is put on further down.
        Assert.Equal((bare[0].Attack + 24, bare[0].Critical), (armed[0].Attack, armed[0].Critical));
        Assert.All(armed.Zip(bare), pair => Assert.True(pair.First.Attack > pair.Second.Attack));

        await robot.Send("CS_EQUIP_INSTALL", 3, Uuid(robot, Wristband));
        // Every fighter is held against the player's own bare value, so this also needs an army
        // whose critical values start out equal.
        Assert.All(await Army(robot), fighter => Assert.Equal(bare[0].Critical + 0.05f, fighter.Critical, 0.0001f));
    }

    [Fact]
    public async Task WhatIsNotAllowedIsRefusedAndNothingChanges()
    {
        var robot = await EnterGrown(25, 1008, (Sword, 1), (Helmet, 1), (Necklace, 1), (Stone, 5), (Fox, 4), (JadeFox, 1), (BestFox, 1));
        var stranger = await EnterGrown(15, 1008, (Sword, 1));
        var (sword, helmet, necklace) = (Uuid(robot, Sword), Uuid(robot, Helmet), Uuid(robot, Necklace));
        var foxes = Peek(robot, player => player.Bag.Goods.Where(goods => goods.ItemId == Fox).Select(goods => goods.Uuid).ToArray());
        var tags = Peek(robot, player => player.Bag.Find(sword)!.Tags);
        // Opens the spirits, as an earlier version did at this level.
        Server.Act(robot.roleID, player => player.State<UnlockState>().Shown.UnionWith([55, 56, 57]));
        // These three requests must succeed, for the rows about worn, locked and carried things
        // rest on them. They come before the level drops, while the places are still open.
        await robot.Send("CS_EQUIP_INSTALL", 1, sword);
        await robot.Send("CS_ITEM_LOCK", helmet, 1, 4);
        await robot.Send("CS_SetCarrySpirit", 1, Uuid(robot, BestFox), 1);
        await Drain(robot);
        // Strength 15 equals the new level, so one more step would go beyond it. Without gold,
        // mending and hardening must fail.
        Server.Act(robot.roleID, player =>
        {
            player.Profile.Gold = 0;
            player.Profile.Level = 15;              // the spirits stay open, but their places close again
            player.State<EquipmentState>().Slots[1] = new EquipSlot { Strength = 15, Wear = 100 };
        });
        // Empties the line, so that the first row below finds its own answer and nothing older.
        await Drain(robot);
        // Taken once, after all preparations. A refused request changes nothing, so the same
        // picture serves every row.
        var before = Saved(robot);

        (string Why, string Request, object[] Values)[] cheats =
        [
            ("wears another player's piece", "CS_EQUIP_INSTALL", [1, Uuid(stranger, Sword)]),
            ("wears a helmet in the hand", "CS_EQUIP_INSTALL", [1, helmet]),
            ("wears in a place that is not open", "CS_EQUIP_INSTALL", [9, necklace]),
            ("strengthens an empty place", "CS_EQUIP_STRENGTHEN", [2]),
            ("strengthens beyond the own level", "CS_EQUIP_STRENGTHEN", [1]),
            ("forges what is worn out", "CS_EQUIP_FORGE", [1, 2]),
            ("mends without coins", "CS_EQUIP_RECOVER_DURABILITY", [1]),
            ("keeps a tag without its lock", "CS_EQUIP_REBUILD", [sword, $"{tags[0]}"]),
            ("keeps a tag that the piece lacks", "CS_EQUIP_REBUILD", [sword, "7"]),
            ("takes tags that are not on offer", "CS_EQUIP_REBUILD_APPLY", [sword, 1]),
            ("recycles what is worn", "CS_EQUIP_DECOMPOSE", [$"{necklace},{sword}"]),
            ("recycles what is locked", "CS_EQUIP_DECOMPOSE", [helmet]),
            ("recycles one piece twice", "CS_EQUIP_DECOMPOSE", [$"{necklace},{necklace}"]),
            ("carries in a place that is not open", "CS_SetCarrySpirit", [2, foxes[0], 1]),
            ("carries a helmet", "CS_SetCarrySpirit", [1, helmet, 1]),
            ("smelts one spirit twice", "CS_SmeltSpirits", [2, .. foxes, foxes[0]]),
            ("smelts two qualities", "CS_SmeltSpirits", [2, .. foxes, Uuid(robot, JadeFox)]),
            ("smelts what is carried", "CS_SmeltSpirits", [2, .. foxes, Uuid(robot, BestFox)]),
            ("hardens beyond the last star", "CS_HardenSpirit", [Uuid(robot, BestFox)]),
            ("hardens without coins", "CS_HardenSpirit", [Uuid(robot, JadeFox)]),
        ];
        // Most rows spoil just one thing: smelting gets four good foxes and a wrong fifth, and
        // recycling names a free necklace before the worn sword, so a request carried out halfway
        // would show in the picture.
        foreach (var (why, request, values) in cheats)
        {
            await robot.Send(request, values);
            // The list pattern demands exactly one message: silence fails as well as a second
            // answer. Why names the row that failed.
            Assert.True(await Drain(robot) is [var answer]
                && (answer.Name == "SC_SpiritErrcode" || answer.Text(0).Contains("retCode=1")), why);
            Assert.True(before == Saved(robot), why);
        }
    }

    /// <summary>
    /// Takes the first piece of that kind and throws if the bag has none. The rows look up the best
    /// fox after it was carried, so a carried spirit has to stay in the bag.
    /// </summary>
    private string Uuid(ServerRobot robot, int item) => Peek(robot, player => player.Bag.Goods.First(goods => goods.ItemId == item).Uuid);

    /// <summary>
    /// Covers the goods, the gold and the equipment state, nothing else. The elements are declared
    /// as object, so each is written by its real type. The texts are compared as they are, so a
    /// changed order of goods counts as a change too.
    /// </summary>
    private string Saved(ServerRobot robot) =>
        Peek(robot, player => JsonSerializer.Serialize<object[]>([player.Bag.Goods, player.Profile.Gold, player.State<EquipmentState>()]));

    /// <summary>Enters a level and looks at the own side, the player first.</summary>
    private async Task<List<(int Attack, float Critical)>> Army(ServerRobot robot)
    {
        // Each call enters the level again, so the fighters are measured with what is worn at that
        // moment. The drain also takes up the answers to earlier install requests.
        await robot.Send("CS_EnterCopy", 1001, 1);
        await Drain(robot);
        return Peek(robot, player => player.Units.Where(unit => unit.Int("ROLE_DIR") == 0)
            .Select(unit => (unit.Int("ROLE_AT_MAX"), Convert.ToSingle(unit["ROLE_CRI"]))).ToList());
    }
}
