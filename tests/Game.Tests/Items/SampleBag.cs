namespace Lantern.Game.Tests;

/// <summary>A logged-in player without a server, whose bag the test fills through the bag stream.</summary>
public static class SampleBag
{
    public const int Book = 400001, Bun = 410001, Silk = 420001, ForgeStone = 400101, Sword = 100011, SmallStone = 700011;
    public const int RedGift = 600001, LuckyBag = 600007, ThreeFriends = 600010, Invitation = 600013;

    public static void Begin()
    {
        new TestWorld().Login((PropIDType.PLAYER_MONEY, 120), (PropIDType.PLAYER_BAG_BIG_LIMIT, "{[1]=100,[2]=100,[3]=100,[4]=100}"));
        _ = new BagModule();
        _ = new RedPointManager();
    }

    /// <summary>Adds or changes a stack; its UUID is the item id unless one is given.</summary>
    public static GoodsVO Put(int id, int count, string? uuid = null)
    {
        uuid ??= id.ToString();
        var bag = ConfigManager.Instance.GetItemDBNodeByID(id)!.bagIndex;
        Reply(ItemsEvents.ITEM_SC_INCUPDATE, $"{bag}@0 {id} {count} 0 0 0 0 0 {uuid} 0 0@");
        return BagVo.Instance.GetGoodsVO(uuid)!;
    }

    /// <summary>Puts some of every item that the bag screen can show into the bag, except gifts that open by themselves.</summary>
    public static void PutEverything()
    {
        foreach (var (place, row) in AllItems().Index()) Put(row.id, row.maxStackCount > 0 ? 1 + place * 7 % 60 : 1);
    }

    public static IEnumerable<ItemDBNode> AllItems() =>
        ConfigManager.Instance.GetAllItemDBNode()!
            .Where(row => row is { bagIndex: >= 1 and <= 4, subType: not (int)GoodsSubType.PartnerThreeChooseOne });

    public static void Reply(string name, params object[] values) => DispatchMethod.dispatchEvent(name, values.ToList());

    public static Node CellOf(int id, string screen = "BagView@01(Clone)") =>
        GameTest.Find(screen).Below<BagGoodItem>().First(cell => cell.goodsVo?.goodsID == id).Node;

    public static Node InTopUsageScreen(string name) =>
        UIManager.Instance.UIRoot!.Below<GoodUsage>().MaxBy(screen => screen.m_UIBaseType)!.Node.Search(name, part: false)!;

    /// <summary>What the open reward popup lists.</summary>
    public static List<(int Id, int Count)> Rewards() =>
        UIManager.Instance.GetPanel(UIConfig.BagReceive)?.Node.Below<BagGoodItem>()
            .ConvertAll(cell => (cell.goodsVo!.goodsID, cell.goodsVo.goodsNum)) ?? [];
}
