namespace Lantern.Game.Items;

/// <summary>The slots as the server last sent them, and the answers to all questions about equipment.</summary>
[Lasts(One.Login)]
public class EquipBagVo : Singleton<EquipBagVo>
{
    public const int WeaponSlot = 1;

    private const string ProtectKey = "IsForgeNeedProtect";

    /// <summary>The tabs of the improvement screen that were opened since login.</summary>
    public readonly List<EquipPolishType> openedPolishTypes = [];

    public List<EquipSlotInfo> slotInfos { get; private set; } = [];

    /// <summary>A rebuild's result that is neither kept nor dropped yet. After a login the server sends it again.</summary>
    public EquipRebuildParam? waitRebuildApplyInfo { get; private set; }

    public bool isForgeNeedProtect
    {
        get => LocalDateManager.GetBoolById(ProtectKey);
        set => LocalDateManager.SetBoolById(ProtectKey, value);
    }

    /// <summary>-1 without a weapon.</summary>
    public int CurrentWeaponType => GetSlotInfo(WeaponSlot)?.equipInfo?.Row?.Subtype ?? -1;

    /// <summary>The pieces that are worn, in the order of their slots.</summary>
    public List<EquipInfo> Worn => [.. slotInfos.Select(slot => slot.equipInfo).OfType<EquipInfo>()];

    /// <summary>The better quality first, then the higher score, then the lower id.</summary>
    public static int SortEquipListByQuality(EquipInfo left, EquipInfo right) => RankOf(left).CompareTo(RankOf(right));

    public void InitSlotInfos(List<EquipSlotInfo> list) => slotInfos = list;

    public void SetWaitRebuildApplyEquipInfo(EquipRebuildParam? result) => waitRebuildApplyInfo = result;

    public EquipSlotInfo? GetSlotInfo(int slotID) => slotInfos.Find(slot => slot.slotID == slotID);

    /// <summary>A piece that is only shown has no UUID, and must not match the empty slots.</summary>
    public EquipSlotInfo? GetSlotInfo(string? UUID) => string.IsNullOrEmpty(UUID) ? null : slotInfos.Find(slot => slot.UUID == UUID);

    public bool HasAnyEquipToPolish() => slotInfos.Exists(slot => slot.equipInfo != null);

    /// <param name="placeType">0 for every place.</param>
    /// <param name="excluedeSlot">Leaves out what is worn.</param>
    public List<EquipInfo> GetEquipList(int placeType, bool excluedeSlot, bool sort)
    {
        var pieces = BagVo.Instance.equipVoList.OfType<EquipInfo>().Where(piece => piece is { m_ItemDBNode: not null, Row: { } row }
            && (placeType == 0 || row.PlaceType == placeType) && !(excluedeSlot && piece.slotInfo != null));
        return [.. sort
            ? pieces.OrderByDescending(piece => piece.quality).ThenByDescending(piece => piece.GetBaseScore())
                .ThenBy(piece => piece.goodsID)
            : pieces];
    }

    /// <summary>
    /// Whether a badge or the piece's own page calls it better than what is worn. While nothing is worn in a place, perhaps because the
    /// place has yet to open, the best piece for it counts. Buttons that pick many pieces leave it out.
    /// </summary>
    public bool IsWorthWearing(EquipInfo piece)
    {
        var place = piece.Row!.PlaceType;
        return GetSlotInfo(place) is { equipInfo: { } worn } slot
            ? piece.IsBetterThan(worn) || piece.GetScoreIn(slot) > worn.GetScoreIn(slot)
            : piece == GetEquipList(place, excluedeSlot: true, sort: true)[0];
    }

    /// <summary>What an item gives in a slot of those levels. Percentages are in hundredths of a percent.</summary>
    public List<FinalAttrInfo> GetBaseAttrs(int goodsID, int strengthenLevel, int forgeLevel)
    {
        var config = ConfigManager.Instance;
        var piece = config.GetEquipDBNode(goodsID);
        var strength = strengthenLevel > 0 ? config.GetEquipStrengthDBNode(goodsID * 1000 + strengthenLevel) : null;
        var forging = forgeLevel > 0 ? config.GetEquipForgingAttributeDBNode(goodsID * 1000 + forgeLevel) : null;

        var sums = new OrderedDictionary<string, double>();
        foreach (var pair in new[] { piece?.Attribute, strength?.Attribute, forging?.Attribute }.SelectMany(Entries)) Add(pair[0], pair[1]);
        foreach (var text in new[] { piece?.ExtendAttribute, strength?.ExtendAttribute, forging?.ExtendAttribute })
        {
            foreach (var entry in Entries(text))
            {
                if (entry.Length < 3) MyDebug.LogError("Config error " + text);
                else if (CommonTool.ToInt32(entry[0]) <= (forging?.ExtendAttributeNum ?? 0)) Add(entry[1], entry[2]);
            }
        }
        var attrs = new List<FinalAttrInfo>();
        foreach (var (field, value) in sums) attrs.Add(new FinalAttrInfo { fieldName = field, attrName = "", value = value });
        return attrs;

        void Add(string field, string value) => sums[field] = sums.GetValueOrDefault(field) + WholeValue(field, value);

        static IEnumerable<string[]> Entries(string? text) =>
            (text ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(','));
    }

    /// <summary>A value of a table as the screens count it.</summary>
    public static int WholeValue(string field, string value) =>
        (int)(CommonTool.getFloatByString(value) / (ConfigManager.Instance.GetRoleAttrDBNode(field)?.isPercentageAttr == 1 ? 100 : 1));

    private static (int, int, int) RankOf(EquipInfo piece) => (-piece.quality, -piece.GetBaseScore(), piece.goodsID);
}
