using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Items;

/// <summary>The client's copy of the inventory. Only the server's bag stream changes it.</summary>
[Lasts(One.Login)]
public partial class BagVo : Singleton<BagVo>
{
    private const int HonourId = 7777;

    /// <summary>The ultimate that the player has only while a carried heart spirit grants it.</summary>
    public const int SpiritSkillId = 1000101;

    public readonly OrderedDictionary<string, GoodsVO> _allGoodsVO = [];
    public readonly Dictionary<int, OrderedDictionary<string, GoodsVO>> _allGoodsVOClassify = [];
    public readonly OrderedDictionary<string, GoodsVO> _equipSlotVOList = [];
    public readonly Dictionary<string, SpiritVO> m_SpiritPutOnList = [];
    public readonly Dictionary<int, SpiritVO> m_SpiritSlotVOList = [];

    /// <summary>The discovery's artifacts, the artifact that the party takes along, and the other items that it can take or use.</summary>
    public readonly Dictionary<string, GoodsVO> m_ArtifactPutOnList = [], m_ArtifactEquipPutOnList = [], m_HangUpItemPutOnList = [];

    /// <summary>The honour that achievements bring.</summary>
    public int Honour { get; set; }

    /// <summary>The local player, whose unit id heads every bag request.</summary>
    public Entity? entity => RoleManager.Instance.entity;

    public List<GoodsVO> equipVoList => [.. _equipSlotVOList.Values];

    /// <summary>Whether an ultimate is chosen that the player can really use.</summary>
    public bool GetIsSkill => (!GetIsWare() && ChosenUltimate == SpiritSkillId) ^ (ChosenUltimate != 0);

    private Dictionary<string, GoodsVO>[] DiscoveryLists => [m_ArtifactPutOnList, m_ArtifactEquipPutOnList, m_HangUpItemPutOnList];

    private int ChosenUltimate => entity?.getBigSkill() ?? 0;

    /// <summary>A record of the class that the item's kind asks for; null for an unknown item.</summary>
    public GoodsVO? CreateGoods(int goodsId, int num)
    {
        if (ConfigManager.Instance.GetItemDBNodeByID(goodsId) is not { } row) return null;
        var goods = (GoodsType)row.type switch
        {
            GoodsType.Weapon or GoodsType.Defence => new EquipInfo(),
            GoodsType.Partner => new PartnerInfo(),
            GoodsType.WeaponSoul => new SoulVo(),
            GoodsType.Gem when ConfigManager.Instance.GetSpiritNodeByID(goodsId) != null => new SpiritVO(),
            _ => new GoodsVO(),
        };
        goods.Init(goodsId, num);
        return goods;
    }

    /// <summary>The records of a reward text "id,count|id,count". Partners come one by one; an unknown item ends the list.</summary>
    public List<GoodsVO> RewardGoodList(string? retCode)
    {
        var rewards = new List<GoodsVO>();
        foreach (var (id, count) in ItemInfo.ListOf(retCode).Select(entry => (entry.id, entry.num)))
        {
            if (CreateGoods(id, count) is not { } goods) break;
            if (goods is PartnerInfo) rewards.AddRange(Enumerable.Range(0, Math.Max(count, 0)).Select(_ => CreateGoods(id, 1)!));
            else rewards.Add(goods);
        }
        return rewards;
    }

    /// <summary>How many the player owns, currencies included. Idle rewards count only once they are collected.</summary>
    public int GetGoodsNum(int goodsId) =>
        Currency(goodsId) ?? Count(_allGoodsVO.Values.Where(goods => goods.bagType != (int)BagType.Adventure), goodsId);

    public int GetGoodsNum(string UUID) => GetGoodsVO(UUID)?.goodsNum ?? 0;

    public int GetGoodsNumWithBag(BagType bagType, int goodsId)
    {
        if (bagType == BagType.Default) MyDebug.LogError("类型错误");
        return Currency(goodsId) ?? Count(Bag((int)bagType), goodsId);
    }

    public GoodsVO? GetGoodsVO(string UUID) => _allGoodsVO.GetValueOrDefault(UUID);

    public bool HasGoodsVO(string UUID) => _allGoodsVO.ContainsKey(UUID);

    /// <summary>The UUID of the last stack of an item.</summary>
    public string? GetUUID(int goodsID) => UuidOf(Stacks(goodsID).LastOrDefault(), goodsID);

    /// <summary>The UUID of the smallest stack of an item.</summary>
    public string? RetMinGoodsUUID(int goodsID) => UuidOf(Stacks(goodsID).MinBy(goods => goods.goodsNum), goodsID);

    /// <summary>The records of the bag that has the same number as the goods kind.</summary>
    public List<GoodsVO> GetGoodsVOList(GoodsType gType) => [.. Bag((int)gType)];

    public List<EquipInfo> GetGoodsVOList(GoodsType gType, int placeType) =>
        [.. Bag((int)gType).OfType<EquipInfo>()
            .Where(equip => ConfigManager.Instance.GetEquipDBNode(equip.goodsID)?.PlaceType == placeType)];

    public List<GoodsVO> GetSortIndexGoodsVOList(BagType bType) =>
        [.. BestFirst(Bag((int)bType)).ThenByDescending(goods => goods.goodsID).ThenByDescending(goods => goods.goodsNum)];

    public List<GoodsVO> GetSortIndexGoodsVOList(GoodsType gType)
    {
        var chosen = gType == GoodsType.Default ? _allGoodsVO.Values.Where(goods => goods.goodsType == gType) : Bag((int)gType);
        return [.. BestFirst(chosen).ThenByDescending(goods => goods.goodsNum)];
    }

    /// <summary>The number of places in a bag; -1 when the server named none.</summary>
    public int GetBagCapacity(BagType bagType)
    {
        var table = CSerialize.Decode(RoleManager.Instance.GetAttrValueFromString("PLAYER_BAG_BIG_LIMIT"));
        var limit = (table.GetValueOrDefault(1) as ServerTable)?.GetValueOrDefault(((int)bagType).ToString());
        return int.TryParse(limit as string, out var capacity) ? capacity : -1;
    }

    public SpiritVO? GetSpiritSlotVO(int slotPos) => m_SpiritSlotVOList.GetValueOrDefault(slotPos);

    /// <summary>Whether a carried heart spirit grants <see cref="SpiritSkillId"/>.</summary>
    public bool GetIsWare() => m_SpiritSlotVOList.Values.Any(spirit => spirit.spiritDBNode?.skillId == SpiritSkillId);

    /// <summary>Whether the chosen ultimate is among the player's skills.</summary>
    public bool CheackSpreteIsEquipted() => RoleManager.Instance.GetRoleSkills().Contains(ChosenUltimate);

    private IEnumerable<GoodsVO> Bag(int bagType) => _allGoodsVOClassify.TryGetValue(bagType, out var bag) ? bag.Values : [];

    private IEnumerable<GoodsVO> Stacks(int goodsId) =>
        _allGoodsVO.Values.Where(goods => goods.goodsID == goodsId && goods.bagType != (int)BagType.Adventure);

    private static int Count(IEnumerable<GoodsVO> records, int goodsId) =>
        records.Where(goods => goods.goodsID == goodsId).Sum(goods => goods.goodsNum);

    private static IOrderedEnumerable<GoodsVO> BestFirst(IEnumerable<GoodsVO> records) =>
        records.OrderByDescending(goods => goods.m_ItemDBNode?.quality ?? 0);

    private int? Currency(int goodsId) => goodsId switch
    {
        GoodsID.Gold => RoleManager.Instance.GetGold(),
        GoodsID.Diamond => RoleManager.Instance.GetMoney(),
        HonourId => Honour,
        _ => null,
    };

    private static string? UuidOf(GoodsVO? goods, int goodsId)
    {
        if (goods == null) MyDebug.LogError("找不到id：" + goodsId);
        return goods?.UUID;
    }
}
