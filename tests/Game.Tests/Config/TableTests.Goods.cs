/*
 * Compares what items say about their sources with what the tables really give. Given gathers the
 * numbers from the reward columns of a list of tables into one set, and the tests look up each
 * item of Goods in such sets. Problems are noted with Fault row by row, and AssertNoFaults ends
 * each test, so that one run can report several bad rows.
 */
using System.Text.RegularExpressions;
using Lantern.Lua;

namespace Lantern.Game.Tests;

// Checks that goods can be had where they say they can.
public partial class TableTests
{
    private static readonly string[] Givers =
    [
        "levels server_reward server_firstReward server_lateReward server_sweepExtra", "chapters itemDrop", "idle_areas BaseReward",
        "discovery_maps server_finds",
        "shop_goods itemId", "drops item", "configure parameter", "mails server_goods", "tasks q_rewards_goods", "activities reward",
        "sign_in_days itemId", "sign_in_packages item", "feat_tiers server_reward", "features reward", "player_levels reward",
        "arena_cup reward",
        "study_lands chest", "garden_plants server_gift", "units decomposeRewards", "item_effects giftList compoundInfo",
    ];

    // Equipment, spirits and the like come out of gifts and draws, or are made.
    private IEnumerable<TableRow> Goods => _tables.Rows("items")
        .Where(item => item.Text("server_kind") is "material" or "food" or "pass" or "garden" or "piece" or "stone" or "gift");

    [Fact]
    public void EveryThingCanBeHad()
    {
        var given = Given(Givers);
        foreach (var item in Goods.Where(item => !given.Contains(item.Id))) Fault("items", item, "nothing gives it");
        AssertNoFaults();
    }

    [Fact]
    public void AThingIsHadWhereItSaysSo()
    {
        const int campaign = 1, discovery = 7;
        var won = Given("levels server_reward server_firstReward server_lateReward", "chapters itemDrop");
        var found = Given("discovery_maps server_finds");
        var sold = _tables.Rows("shop_goods")
            .Select(goods => ($"{(ShopType)goods.Int("shopType")}", goods.Int("itemId"), goods.Int("server_feature"))).ToHashSet();
        foreach (var item in Goods)
        {
            // Starts false for an item that names no way, which exempts it from the check after
            // the loop; one way that is no shop also makes it false.
            var namesOnlyShops = item.Text("getWayId") != "";
            foreach (var way in Regex.Matches(item.Text("getWayId"), Each).Select(id => _tables.Row("item_sources", int.Parse(id.Value))!))
            {
                var door = _tables.Row("doors", way.Int("jump"))!;
                var isShop = door.Text("opens") == EconomyEvents.Shop_MODEL_ADD;
                // Three separate tests, since && binds tighter than ||. Remove both asks whether
                // the shop sells the item and crosses that sale off, so two ways to the same shop,
                // item and feature would fail on the second.
                if (isShop && !sold.Remove((door.Text("page"), item.Id, door.Int("feature")))
                    || way.Id == campaign && !won.Contains(item.Id)
                    || way.Id == discovery && !found.Contains(item.Id))
                    Fault("items", item, $"it names {way.Text("sourceName")}, which has none");
                namesOnlyShops &= isShop;
            }
            if (namesOnlyShops && won.Contains(item.Id)) Fault("items", item, "it names only shops, but is also won");
        }
        // What is left was sold without its item naming the shop, or is an item of a kind that
        // Goods leaves out.
        Assert.Empty(sold);
        AssertNoFaults();
    }

    [Fact]
    public void ABargainCostsLess()
    {
        // The discount columns hold reduced prices, not amounts taken off: a price of 10 with a
        // discount of 10 is a fault, with 8 it is not. A price of 0 or 1 is skipped, as nothing
        // lower could be asked.
        foreach (var goods in _tables.Rows("shop_goods").Where(goods => goods.Int("normalPrice") is > 1 and var price
            && Math.Max(goods.Int("smallDiscount"), goods.Int("bigDiscount")) >= price))
            Fault("shop_goods", goods, "its discount takes nothing off");
        AssertNoFaults();
    }

    /// <param name="givers">Each a table and its columns.</param>
    private HashSet<int> Given(params string[] givers) => [.. from giver in givers
        let names = giver.Split(' ')
        from row in _tables.Rows(names[0])
        from column in names.Skip(1).Where(row.Has)
        from id in Regex.Matches(row.Text(column), Each)
        select int.Parse(id.Value)];
}
