/*
 * Checks how BagVo keeps its stock from the text the server sends. The constructor registers four
 * made-up items, and Push and Change then build full and incremental updates from rows made by
 * Row. The facts read the result back through counts, lists and typed goods. They also feed in
 * unknown ids, short rows and false lengths, which must be passed over without harm to the rest.
 */
namespace Lantern.Game.Tests;

public class InventoryTests : GameTest
{
    private const int Stone = 900001, Sword = 900002, Partner = 900003, Pearl = 900004;

    /// <summary>
    /// Runs before each fact, and must, because rows with an id that has no table entry are
    /// ignored.
    /// </summary>
    public InventoryTests()
    {
        Item(Stone, GoodsType.Matrial, BagType.Material, quality: 1);
        Item(Sword, GoodsType.Weapon, BagType.Equip, quality: 3);
        Item(Partner, GoodsType.Partner, BagType.Partner, quality: 4);
        Item(Pearl, GoodsType.Matrial, BagType.Material, quality: 5);
    }

    private static BagVo Bag => BagVo.Instance;

    [Fact]
    public void FullUpdatesAddAndChangesEditInPlace()
    {
        var notices = TestWorld.Listen(ItemsEvents.CC_BAG_UPDATE_DATA);
        Push(1, Row(Stone, 5, "a"), Row(Stone, 2, "b"), Row(123456789, 1, "unknown"), "x 1 z z");
        Push(1, Row(Pearl, 1, "c"));
        // Higher quality comes first, so the pearl leads although it arrived last. The unknown id
        // and the row that is too short have left no entry.
        Assert.Equal(["c", "a", "b"], Bag.GetSortIndexGoodsVOList(BagType.Material).Select(goods => goods.UUID));
        // Stacks of 5 and 2 count as 7, and a lookup by id gives "b", the smaller stack.
        Assert.Equal((7, "b", "b"), (Bag.GetGoodsNum(Stone), Bag.GetUUID(Stone), Bag.RetMinGoodsUUID(Stone)));

        var stack = Bag.GetGoodsVO("a");
        Change(1, Row(Stone, 1, "a"));
        // Id 0 means removal of the goods with that UUID. The same for a UUID that is not held
        // changes nothing.
        Change(1, Row(0, 0, "b"));
        Change(1, Row(0, 0, "never there"));
        Bag.IncrementUpdate(new List<object> { "1@" });

        Assert.Same(stack, Bag.GetGoodsVO("a"));
        Assert.Equal(1, Bag.GetGoodsNum(Stone));
        Assert.Equal(2, Bag.GetGoodsVOList(GoodsType.Equip).Count);
        // Two pushes and four changes make six notices, so an update that alters nothing is
        // announced too.
        Assert.Equal(6, notices.Count);
    }

    [Fact]
    public void RefiledGoodsLeaveTheirFormerBagAndIdleRewardsCountOnlyThen()
    {
        Push(6, Row(Stone, 4, "a"));
        // Goods in the Adventure bag, number 6, are left out of the general count and are found
        // only by asking for that bag. Sending the same UUID for bag 1 moves them.
        Assert.Equal((0, 4), (Bag.GetGoodsNum(Stone), Bag.GetGoodsNumWithBag(BagType.Adventure, Stone)));

        Change(1, Row(Stone, 4, "a"));
        Assert.Equal((4, 0), (Bag.GetGoodsNum(Stone), Bag.GetGoodsNumWithBag(BagType.Adventure, Stone)));
    }

    [Fact]
    public void EachKindReadsItsOwnBlocksAndSurvivesStrangeOnes()
    {
        // The first number tells how many blocks follow. The sword has three: 4 with the time
        // limit 60, 91 with two tags, 3 and 7, and 92 with one skill, 55. The last row claims far
        // more values than it has, and its tags must stay empty.
        Push(4, Row(Sword, 1, "sword", "3 4 60 91 2 3 7 92 1 55"), Row(Partner, 1, "partner", "2 4 60 8 1 3"),
            Row(Stone, 2, "timed", "2 4 60 10 9 9"), Row(Sword, 1, "overlong", "1 91 2147483647 1"));

        var sword = Assert.IsType<EquipInfo>(Bag.GetGoodsVO("sword"));
        Assert.Equal([3, 7, 55], [.. sword.randomTags, .. sword.skillIds]);
        Assert.Equal(3, Assert.IsType<PartnerInfo>(Bag.GetGoodsVO("partner")).star);
        Assert.True(Bag.GetGoodsVO("timed") is { timeLimit: 60, goodsNum: 2, isLock: true });
        Assert.Empty(Assert.IsType<EquipInfo>(Bag.GetGoodsVO("overlong")).randomTags);
    }

    [Fact]
    public void RewardsListPartnersOneByOneAndEndAtAnUnknownItem()
    {
        var rewards = Bag.RewardGoodList($"{Stone},2|{Partner},2|123456789,1|{Pearl},1");
        // Two partners become two entries of one each, while stones stay together. The unknown id
        // ends the list, so the pearl behind it is missing.
        Assert.Equal([(Stone, 2), (Partner, 1), (Partner, 1)], rewards.Select(goods => (goods.goodsID, goods.goodsNum)));
        Assert.Empty(Bag.RewardGoodList("\0"));
    }

    [Fact]
    public void CurrenciesAndCapacitiesComeFromThePlayer()
    {
        Assert.Equal(-1, Bag.GetBagCapacity(BagType.Equip));
        new TestWorld().Login(("PLAYER_MONEY", 30), ("PLAYER_BAG_BIG_LIMIT", "{[1]=100,[4]=60}"));

        // Equip is bag 4 and gets 60. Partner has no entry in the table and stays at -1, the
        // answer for an unknown capacity.
        Assert.Equal((60, -1), (Bag.GetBagCapacity(BagType.Equip), Bag.GetBagCapacity(BagType.Partner)));
        Assert.Equal((true, false), (new ItemInfo(GoodsID.Diamond, 30).isEnough, new ItemInfo(GoodsID.Diamond, 31).isEnough));
    }

    private static void Item(int id, GoodsType type, BagType bag, int quality) =>
        ConfigManager.Instance.m_ItemDBNode[id] = new ItemDBNode { id = id, type = (int)type, bagIndex = (int)bag, quality = quality };

    /// <summary>
    /// The update is split at spaces, so position matters: id and count come second and third, and
    /// the blocks may add fields before the UUID.
    /// </summary>
    private static string Row(int id, int count, string uuid, string blocks = "0") => $"x {id} {count} 0 0 {blocks} 1 y {uuid} z z";

    /// <summary>
    /// A full update starts with a header of three numbers, the bag in the middle. Rows are
    /// separated by @, and a NUL ends the text.
    /// </summary>
    private static void Push(int bag, params string[] rows) =>
        Bag.PackUpdate(new List<object> { $"0 {bag} 0@{string.Join('@', rows)}@\0" });

    /// <summary>
    /// An incremental update has only the bag number as its header.
    /// </summary>
    private static void Change(int bag, string row) => Bag.IncrementUpdate(new List<object> { $"{bag}@{row}@\0" });
}
