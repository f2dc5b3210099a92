/*
 * Checks what the server does with goods in the bag: selling, using, joining gems, gifts of
 * choice, enlarging, overflow into the mail and the contents of costume crates. Most requests name
 * a stack by bag, item and UUID, so the tests set the stock first and look the UUID up on the
 * server. Replies come in several forms, which IsRefusal reduces to yes or no, and Holdings turns
 * a player's money, bag sizes and goods into one string for comparing.
 */
using Lantern.Robots;

namespace Lantern.Server.Tests;

public class ItemTests : ServerTest
{
    private const string Use = "ITEM_CS_USEMATERIAL", Sell = "ITEM_CS_DESORTYITEM", Choose = "CS_OPEN_ANY_SELECT_GIFT";
    private const int Book = 400001, Dust = 400005, Silk = 420001, RedGift = 600001, Invitation = 600013, SmallStone = 700011;

    [Fact]
    public async Task WhatIsNotOwnedOrNotAllowedIsRefusedAndNothingChanges()
    {
        // The second player is given nothing here and must already hold a book, a red gift and an
        // invitation on entering: Uuid throws when it finds no stack.
        var (robot, other) = (await Enter(), await Enter());
        (int, int)[] owned = [(Book, 5), (Dust, 1), (Silk, 25), (RedGift, 150), (Invitation, 2), (SmallStone, 3), (SmallStone + 2, 2)];
        foreach (var (item, count) in owned) Own(robot, item, count);
        await Drain(robot);
        var before = (Holdings(robot), Holdings(other));

        // Fills in the robot's own UUID, so that a case is wrong only where it means to be. Two
        // cases aim at arithmetic. The picks "1,-4|2,5" add up to 1, the number opened. And
        // int.MinValue + 1, doubled because gems join in pairs, wraps to 2 in 32 bits, which the 3
        // stones owned would cover.
        object[] Mine(int bag, int item, params object[] rest) => [bag, item, Uuid(robot, item), .. rest];
        (string Why, string Request, object[] Values)[] cheats =
        [
            ("sells more than owned", Sell, Mine(1, Book, 6)),
            ("sells a negative count", Sell, Mine(1, Book, -1)),
            ("sells nothing", Sell, Mine(1, Book, 0)),
            ("sells what nobody buys", Sell, Mine(1, Dust, 1)),
            ("sells another player's goods", Sell, [1, Book, Uuid(other, Book), 1]),
            ("sells under the UUID of another item", Sell, [1, Book, Uuid(robot, Dust), 1]),
            ("sells coins", Sell, [0, Currency.Gold, Uuid(robot, Book), 1]),
            ("names the wrong bag", Sell, Mine(2, Book, 1)),
            ("uses more than owned", Use, Mine(3, Silk, 30)),
            ("uses a negative count", Use, Mine(2, RedGift, -1)),
            ("uses another player's goods", Use, [2, RedGift, Uuid(other, RedGift), 1]),
            ("uses more than the limit", Use, Mine(2, RedGift, 100)),
            ("uses what has no use", Use, Mine(1, Book, 1)),
            ("uses a gift of choice without choosing", Use, Mine(2, Invitation, 1)),
            ("joins a part of a set", Use, Mine(3, Silk, 15)),
            ("opens more than owned", Choose, Mine(2, Invitation, 3, "1,3")),
            ("opens another player's gift", Choose, [2, Invitation, Uuid(other, Invitation), 1, "1,1"]),
            ("picks more than opened", Choose, Mine(2, Invitation, 1, "1,1|2,1")),
            ("picks fewer than opened", Choose, Mine(2, Invitation, 2, "1,1")),
            ("evens a pick out with a negative one", Choose, Mine(2, Invitation, 1, "1,-4|2,5")),
            ("picks what is not offered", Choose, Mine(2, Invitation, 1, "99,1")),
            ("picks from a plain gift", Choose, Mine(2, RedGift, 1, "1,1")),
            ("joins more gems than owned", "ITEM_CS_COMPOUND", [SmallStone, 2]),
            ("joins a negative count", "ITEM_CS_COMPOUND", [SmallStone, -1]),
            ("joins a count that overflows", "ITEM_CS_COMPOUND", [SmallStone, int.MinValue + 1]),
            ("joins the last level", "ITEM_CS_COMPOUND", [SmallStone + 2, 1]),
            ("joins what is no gem", "ITEM_CS_COMPOUND", [Book, 1]),
            ("enlarges without gems", "CS_ADD_BAG_LIMIT", [4]),
            ("enlarges a fixed bag", "CS_ADD_BAG_LIMIT", [1]),
        ];
        foreach (var (why, request, values) in cheats)
        {
            await robot.Send(request, values);
            // Exactly one message may come back: an additional update would mean that goods had
            // moved despite the refusal.
            Assert.True(await Drain(robot) is [var answer] && IsRefusal(answer), why);
            Assert.True(before == (Holdings(robot), Holdings(other)), why);
        }
    }

    [Fact]
    public async Task GoodsChangeBeforeTheReplyAndASaleSpansStacks()
    {
        var robot = await Enter();
        Own(robot, Book, 10_001);
        Own(robot, SmallStone, 5);
        await Drain(robot);

        await robot.Send(Sell, 1, Book, Uuid(robot, Book), 10_000);
        var heard = await Drain(robot);
        // Two stacks are touched, hence two updates; with the money they must arrive before the
        // reply. The sum follows from 10,000 books at 150 each.
        Assert.Equal(
            ["ITEM_SC_INCUPDATE", "ITEM_SC_INCUPDATE", Heard.Properties, "ITEM_SC_DESORTYITEM_RET"], heard.Select(each => each.Name));
        Assert.StartsWith("9999,1500000", heard[^1].Text(5));

        Assert.False(IsRefusal(await robot.Ask("ITEM_CS_COMPOUND", "ITEM_SC_COMPOUND_RET", SmallStone, 2)));
        // Of 10,001 books one is left; two joins use four of the five small stones and make two of
        // the next level.
        Assert.Equal([1, 1, 2], Peek(robot, player => new[] { Book, SmallStone, SmallStone + 1 }.Select(player.Bag.Count).ToArray()));
    }

    [Fact]
    public async Task ABagGrowsAtItsPriceUpToItsLimit()
    {
        var robot = await Enter();
        Own(robot, Currency.Diamonds, 2000);
        // Twenty enlargements cost 50 each, which leaves 1000 of 2000 diamonds. The 21st is
        // therefore refused for the limit of 300 places, not for want of money.
        for (var time = 1; time <= 21; time++)
            Assert.Equal(time > 20, IsRefusal(await robot.Ask("CS_ADD_BAG_LIMIT", "SC_ADD_BAG_LIMIT", 4)));
        Assert.Equal((300, 1000), Peek(robot, player => (player.Bag.Capacity(4), player.Profile.Diamonds)));
    }

    [Fact]
    public async Task WhatFindsItsBagFullWaitsInTheMailUntilThereIsRoom()
    {
        const int sword = 100011, places = 100;
        var robot = await EnterGrown(2, 1001);
        Own(robot, sword, places);
        var kept = Peek(robot, player => player.Bag.Count(sword));
        // Add returns true when something had to go to the mail: the swords find no place, while
        // the books go into another bag with room.
        Assert.Equal((true, false), Peek(robot, player => (player.Bag.Add(sword, 2), player.Bag.Add(Book, 7))));
        var letter = Peek(robot, player => player.State<MailState>().Letters[^1]);
        Assert.Equal((kept, new Gain(sword, 2)), (Peek(robot, player => player.Bag.Count(sword)), Assert.Single(letter.Goods)));

        Assert.Equal("3", (await robot.Ask("ITEM_CS_PICKEMAIL", "ITEM_SC_PICKEMAIL_RET", $"{letter.Id},")).Text(1));
        Server.Act(robot.roleID, player => player.Bag.TryTake(sword, 5));
        Assert.Equal("0", (await robot.Ask("ITEM_CS_PICKEMAIL", "ITEM_SC_PICKEMAIL_RET", $"{letter.Id},")).Text(1));
        // Five places were freed and two swords came from the letter, so three are missing from
        // the earlier count.
        Assert.Equal(kept - 3, Peek(robot, player => player.Bag.Count(sword)));

        // Many pieces come in several letters, each of which fits into a bag that has some room.
        Server.Act(robot.roleID, player => player.Bag.Add(sword, places));
        Assert.All(Peek(robot, player => player.State<MailState>().Letters.TakeLast(5).ToList()),
            last => Assert.InRange(last.Goods.Sum(gain => gain.Count), 1, 10));
    }

    [Fact]
    public async Task ASecondSoulWeaponOfAKindIsExchangedAndTheFirstCountsAsWoken()
    {
        const int talkingBox = 600019, soulWeapons = 10, shard = 500003;
        var robot = await Enter();
        Own(robot, talkingBox, 3);
        var answer = await robot.Ask(Choose, "SC_OPEN_ANY_SELECT_GIFT", 2, talkingBox, Uuid(robot, talkingBox), 3, "1,3");
        Assert.Contains($"pDRewardStr={shard}", answer.Text(0));
        // Of three, one is kept and two are exchanged for 20 shards each.
        Assert.Equal((1, 40),
            Peek(robot, player => (player.Bag.Goods.Count(goods => goods.BagType == soulWeapons), player.Bag.Count(shard))));
        Assert.Equal(1, Peek(robot, player => player.Realm.Feature<Tally>().Ever(player, "SoulWeaponCast")));
    }

    /// <summary>
    /// A table in text must hold retCode=0, a text flag must start with 1, and a number must be 0
    /// to count as success. The table case has to come first, since as a flag it would pass for a
    /// refusal.
    /// </summary>
    private static bool IsRefusal(Heard answer) => answer.Values[0] switch
    {
        string table when table.StartsWith('{') => !table.Contains("retCode=0"),
        string flag => !flag.StartsWith('1'),
        _ => answer.Int(0) != 0,
    };

    [Theory, InlineData(1), InlineData(8)]
    public async Task CostumeCratesHoldWhatThePlayerHasNothingOfYet(int atOnce)
    {
        const int crate = 600009, kinds = 8, weapon = 1;
        var robot = await EnterGrown(60, goods: (crate, kinds));
        // With 8 opened at once, a piece drawn earlier in the same request has to count as owned
        // already.
        for (var opened = 0; opened < kinds; opened += atOnce) await Ask(robot, Use, 2, crate, Uuid(robot, crate), atOnce);
        var places = Peek(robot, player => player.Bag.Goods
            .Select(goods => player.Realm.Tables.Row("equipment", goods.ItemId)?.Int("PlaceType") ?? weapon).ToHashSet());
        Assert.Equal(kinds, places.Except([weapon]).Count());
    }

    [Fact]
    public async Task CostumeCratesHoldWhatIsBetterThanThePlayersAndThenWhatIsNew()
    {
        const int crate = 600044, helmet = 100060, wristband = 100070, necklace = 100130, better = 6;
        var robot = await EnterGrown(60, goods: (crate, better + 1));
        Server.Act(robot.roleID, player =>
        {
            // Eight pieces, 10 apart, are handed out: six at offset 3, the wristband at 4, the
            // necklace at 5. Six crates can thus better the six; the seventh finds nothing better
            // and brings necklace + 4, which is not owned yet.
            for (var piece = helmet; piece <= necklace; piece += 10)
                player.Bag.Add(piece + (piece == wristband ? 4 : piece == necklace ? 5 : 3), 1);
        });
        await Ask(robot, Use, 2, crate, Uuid(robot, crate), better);
        Assert.Equal((1, 0), Owned());
        await Ask(robot, Use, 2, crate, Uuid(robot, crate), 1);
        Assert.Equal((1, 1), Owned());

        (int, int) Owned() => Peek(robot, player => (player.Bag.Count(wristband + 4), player.Bag.Count(necklace + 4)));
    }

    private void Own(ServerRobot robot, int item, int count) => Server.Act(robot.roleID, player =>
    {
        // Empties the stock first, so the count is exact whatever the player began with.
        player.Bag.TryTake(item, player.Bag.Count(item));
        player.Bag.Add(item, count);
    });

    private string Uuid(ServerRobot robot, int item) => Peek(robot, player => player.Bag.Goods.Last(goods => goods.ItemId == item).Uuid);

    /// <summary>
    /// Contains the UUIDs in bag order, so even a stack replaced by an equal one shows.
    /// </summary>
    private string Holdings(ServerRobot robot) => Peek(robot, player =>
        $"{player.Profile.Gold} {player.Profile.Diamonds} {player.Bag.Capacity(1)} {player.Bag.Capacity(4)} "
        + string.Join(' ', player.Bag.Goods.Select(goods => $"{goods.Uuid}:{goods.ItemId}x{goods.Count}")));
}
