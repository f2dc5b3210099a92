namespace Lantern.Game.Features.Equipment;

/// <summary>One of the three places in which a spirit is carried.</summary>
public record RizizCarrySlotInfo(int slotPos, int openLockLevel)
{
    public SpiritVO? spiritVO => BagVo.Instance.GetSpiritSlotVO(slotPos);
    public bool IsOpen => RoleManager.Instance.GetLevel() >= openLockLevel;
}

/// <summary>One of the five places of the smelting pot.</summary>
public class RizizSmeltSlotInfo(int index)
{
    public int index { get; } = index;
    public SpiritVO? spiritVO { get; set; }
    public bool isOnUse => spiritVO != null;

    public string getSpiritID() => spiritVO?.UUID ?? "0";
}

/// <summary>The heart spirits' places, their lists, and the arithmetic of smelting.</summary>
[Lasts(One.Login)]
public class RizizModelVo : Singleton<RizizModelVo>
{
    public const int SmeltSlots = 5, LastStar = 5;

    private const int CarrySlots = 3, CarryLevelsRow = 30, SlotClosedText = 60008, StarWorth = 5;

    public RizizCarrySlotInfo? curCarrySelectedSlot;

    /// <summary>The spirit as it was before the last hardening.</summary>
    public SpiritVO? RecordCurHardenSpiritVO;

    private RizizCarrySlotInfo[] carrySlotInfos = [];
    private RizizSmeltSlotInfo[] smeltSlotInfos = [];

    public RizizModelVo() => InitInfo();

    public List<RizizCarrySlotInfo> CarrySlotInfos => [.. carrySlotInfos];

    private static IEnumerable<SpiritVO> Sorted => BagVo.Instance.GetSortIndexGoodsVOList(GoodsType.Gem).OfType<SpiritVO>();

    public static string getQualityNameByQulity(int quality) => $"quality{quality}";

    /// <summary>An entry of a constant such as "15|30|45"; 0 where there is none.</summary>
    public static int LevelIn(int constantId, int index) =>
        ColumnText.Ints(ConfigManager.Instance.GetConfigureNode(constantId)?.parameter ?? "", "|").ElementAtOrDefault(index);

    /// <summary>A tip with the sound of something lacking.</summary>
    public static void Lack(int textId, int part = 0)
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        Instance.CreateTipsText(textId, part);
    }

    public void InitInfo()
    {
        carrySlotInfos = [.. Enumerable.Range(1, CarrySlots)
            .Select(place => new RizizCarrySlotInfo(place, LevelIn(CarryLevelsRow, place - 1)))];
        smeltSlotInfos = [.. Enumerable.Range(0, SmeltSlots).Select(index => new RizizSmeltSlotInfo(index))];
    }

    public List<SpiritVO> GetCarrySpiritVOs() => BestFirst(BagVo.Instance.GetGoodsVOList(GoodsType.Gem).OfType<SpiritVO>());

    /// <summary>
    /// The spirits that can be smelted into one of this quality; carried ones cannot. Those with few stars come first, to be picked first.
    /// </summary>
    public List<SpiritVO> GetSpiritsByQuality(int quality) =>
    [
        .. Sorted.Where(spirit => spirit.spiritDBNode!.quality + 1 == quality && spirit.equipSlotID == 0)
            .OrderBy(spirit => spirit.spiritDBNode!.star),
    ];

    public List<SpiritVO> GetHardenSpirits() => BestFirst(Sorted);

    public RizizCarrySlotInfo? GetCarrySlotInfo(int slotPos) => carrySlotInfos.ElementAtOrDefault(slotPos - 1);

    public RizizSmeltSlotInfo[] getSmeltSlotInfos() => smeltSlotInfos;

    public RizizSmeltSlotInfo? getSmeltSlotInfoByIndex(int index) => smeltSlotInfos.ElementAtOrDefault(index);

    public bool CheckSmeltSlotsFull() => Array.TrueForAll(smeltSlotInfos, slot => slot.isOnUse);

    public void FreshSmeltSlots()
    {
        foreach (var slot in smeltSlotInfos)
        {
            slot.spiritVO?.isOnSmelt = false;
            slot.spiritVO = null;
        }
    }

    public int GetStoneGoodsNum() => BagVo.Instance.GetGoodsNum(GoodsID.STONE_GOODS_ID);

    public int GetSmeltCost(List<SpiritVO> list) => list.Sum(spirit => spirit.spiritDBNode!.meltDreamStone);

    public int GetSpiriteValue(int star) => star is >= 0 and <= LastStar ? (int)Math.Pow(StarWorth, star) : 0;

    /// <summary>The chance of each star, in percent, for what these spirits smelt into.</summary>
    public List<int> GetSmeltObbs(List<SpiritVO> list) =>
        FloatPercentum(GetStarOdds(list.Sum(spirit => GetSpiriteValue(spirit.spiritDBNode!.star)) / Math.Max(list.Count, 1)));

    /// <summary>Splits the chance between the two stars whose worths lie around a mean worth.</summary>
    public List<float> GetStarOdds(int x)
    {
        var shares = new float[LastStar + 1];
        for (var star = 0; star < LastStar; star++)
        {
            var (low, high) = (GetSpiriteValue(star), GetSpiriteValue(star + 1));
            if (x >= low && x < high)
                (shares[star], shares[star + 1]) = ((float)(high - x) / (high - low), (float)(x - low) / (high - low));
        }
        if (x == GetSpiriteValue(LastStar)) shares[LastStar] = 1;
        return [.. shares];
    }

    /// <summary>Whole percents. If rounding has made their sum 99 or 101, one of them is corrected.</summary>
    public List<int> FloatPercentum(List<float> list)
    {
        var percents = list.ConvertAll(share => (int)MathF.Round(share * 100));
        if (percents.Sum() > 100) percents[percents.IndexOf(percents.Max())]--;
        else if (percents.Sum() < 100) percents[percents.IndexOf(percents.Min())]++;
        return percents;
    }

    public bool CheckCarryOnCondition(RizizCarrySlotInfo slot)
    {
        if (!slot.IsOpen) Lack(SlotClosedText);
        return slot.IsOpen;
    }

    private static List<SpiritVO> BestFirst(IEnumerable<SpiritVO> spirits) =>
        [.. spirits.OrderByDescending(spirit => (spirit.spiritDBNode!.quality, spirit.spiritDBNode.star))];
}
