using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Items;

/// <summary>The partners that the player owns, the slots that give them their levels, and all that were ever met.</summary>
[Lasts(One.Login)]
public class PartnerBagVo : Singleton<PartnerBagVo>
{
    private const int BestQuality = 5;

    private readonly List<PartnerCollectInfo> _cachedPartnerCollectInfos = [];
    private readonly Dictionary<string, List<ItemInfo>> _returnPartnerQueryXaches = [];

    public OrderedDictionary<string, PartnerInfo> PartnerList { get; } = [];
    public List<PartnerSlotInfo> SlotInfos { get; private set; } = [];
    public List<PartnerCollectInfo> partnerCollectInfos { get; } = [];

    /// <summary>How many partners the player will have once a return is complete.</summary>
    public int TargetPartnerListCount { get; private set; }

    /// <summary>The partner that the screens show.</summary>
    public PartnerInfo CurrentPartner { get; set; } = new();

    // The filter of the lists; 0 lets all through.
    public int CurVocation { get; set; }
    public int CurRace { get; set; }

    public int bagCapacity => BagVo.Instance.GetBagCapacity(BagType.Partner);

    /// <summary>The best first. Despite the name, the level takes no part.</summary>
    public static int SortPartnerListByLevel(PartnerInfo left, PartnerInfo right) =>
        Compare(left, right, partner => (-partner.qualqtyID, 0, partner.goodsID));

    public static int SortPartnerListByRace(PartnerInfo left, PartnerInfo right) =>
        Compare(left, right, partner => (-partner.qualqtyID, partner.Race, partner.goodsID));

    public static int SortPartnerListForDecompose(PartnerInfo left, PartnerInfo right) =>
        Compare(left, right, partner => (partner.qualqtyID, partner.Race, partner.goodsID));

    /// <summary>Files a record of the bag stream; null removes the partner. Soldiers share the bag, but are not partners.</summary>
    public void OnUpdatePartnerList(string UUID, GoodsVO? goods)
    {
        if (goods is not PartnerInfo partner || SoulMasterVo.IsSoldier(partner.goodsID))
        {
            PartnerList.Remove(UUID);
            return;
        }
        partner.Init();
        PartnerList[UUID] = partner;
        Log.Write(Log.Plain, "OnUpdatePartnerList " + PartnerList.Count);
    }

    /// <summary>The quality of a player's unit: each star of a partner, of the linked one if none is given, raises it by one.</summary>
    public int QualityOf(MonsterDBNode unit, PartnerInfo? partner = null) =>
        Math.Min(unit.quality + ((partner ?? LinkedAs(unit.id))?.star ?? 0), BestQuality);

    /// <summary>The linked partner that fights as this unit.</summary>
    public PartnerInfo? LinkedAs(int unitId) => PartnerList.Values.FirstOrDefault(partner => partner.goodsID == unitId && partner.isLinked);

    /// <summary>The message if the server has put a partner who has just joined in the place of another; null if it hasn't.</summary>
    public string? TextOfWhoComesAlong(int unitId) =>
        // With several partners of the kind, the linked one may have been linked before.
        PartnerList.Values.Where(partner => partner.goodsID == unitId).ToList() is [{ isLinked: true } newcomer]
            && SoulMasterVo.Instance.MadeRoom is not "" and var former ? TextOfSwap(newcomer.UUID, former) : null;

    /// <summary>Says who comes along from now on, and who goes to the bench for that.</summary>
    public string TextOfSwap(string newcomer, string former)
    {
        var (name, other) = (GetPartnerInfo(newcomer).Name, GetPartnerInfo(former).Name);
        return DisplayLanguage.Pick($"{name}跟你上场，{other}去后备歇着。", $"{name} comes along now. {other} waits on the bench.");
    }

    /// <summary>An empty record for a partner that is not owned.</summary>
    public PartnerInfo GetPartnerInfo(string UUID)
    {
        if (PartnerList.TryGetValue(UUID, out var partner)) return partner;
        if (UUID != "") Log.Write(Log.Warning, "GetPartnerInfo failed " + UUID);
        return new PartnerInfo();
    }

    public int GetTotalPartnerCount() => PartnerList.Count;

    public bool GetIsAutoDecompose() => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_PARTNER_AUTO_DECOMPOSE) == 1;

    public void OnUpdateResonanceSlotList(List<PartnerSlotInfo> slots) => SlotInfos = slots;

    public PartnerSlotInfo GetSlotInfo(int slotPos) => SlotInfos.ElementAtOrDefault(slotPos - 1) ?? new PartnerSlotInfo();

    public int GetSlotPos(string UUID) => UUID == "" ? 0 : SlotInfos.Find(slot => slot.UUID == UUID)?.slotPos ?? 0;

    public int GetSlotLevel(int slotPos) => SlotInfos.Find(slot => slot.slotPos == slotPos)?.level ?? 0;

    public int GetPartnerMaxLevel() => ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNodeByName("partnerMaxLevel")?.parameter);

    public int GetPartnerMaxStar(int partnerId) => (ConfigManager.Instance.GetAllUpStarPartnerDBNode() ?? [])
        .Where(row => row.PartnerID == partnerId).Select(row => row.starLv).DefaultIfEmpty(int.MinValue).Max();

    /// <summary>Makes the current partner a preview of this one at its highest level and star.</summary>
    public void SetPartnerMaxInfo(int partnerId) =>
        CurrentPartner = new PartnerInfo { goodsID = partnerId, _level = GetPartnerMaxLevel(), star = GetPartnerMaxStar(partnerId) };

    public List<PartnerInfo> FilterPartnerList(int race = 0, int vocation = 0, int excludeQuality = 0, bool excludeLinked = false) =>
    [
        .. PartnerList.Values.Where(partner => !(excludeLinked && partner.isLinked)
            && (race == 0 || partner.Race == race)
            && (vocation == 0 || partner.Row?.vocationType == vocation)
            && (excludeQuality == 0 || partner.qualqtyID != excludeQuality)),
    ];

    /// <summary>The partners without a link that pass the filter, the best first.</summary>
    public List<PartnerInfo> Bench()
    {
        var bench = FilterPartnerList(CurRace, CurVocation, excludeLinked: true);
        bench.Sort(SortPartnerListByLevel);
        return bench;
    }

    /// <summary>Those on the bench who could get a link at once, one of each kind, the best first.</summary>
    public IEnumerable<string> WhoCouldComeAlong()
    {
        var bench = FilterPartnerList(excludeLinked: true);
        bench.Sort(SortPartnerListByLevel);
        return bench.DistinctBy(partner => partner.goodsID).Select(partner => partner.UUID).Where(SoulMasterVo.Instance.CouldComeAlong);
    }

    public void ClearFilter(bool sendEvent)
    {
        (CurVocation, CurRace) = (0, 0);
        if (sendEvent) DispatchMethod.dispatchEvent(PartnersEvents.CC_FILTER_CHANGED);
    }

    public void OnGetParterCollectInfo(object? _ = null)
    {
        partnerCollectInfos.Clear();
        var text = RoleManager.Instance.GetAttrValueFromString(PropIDType.PLAYER_PARTNER_COLLECT_INFO);
        if (text == "" || CSerialize.Decode(text).GetValueOrDefault(1) is not ServerTable table) return;
        foreach (var (id, taken) in table) partnerCollectInfos.Add(new(CommonTool.ToInt32(id), CommonTool.ToInt32(taken) == 1));
    }

    public PartnerCollectInfo GetPartnerCoolectInfo(int partnerId) => partnerCollectInfos.Find(entry => entry.partnerID == partnerId);

    /// <summary>Notes which partners were met before a draw. The owned ones count too, since the album may not have them yet.</summary>
    public void CachePartnerCollectInfos()
    {
        _cachedPartnerCollectInfos.Clear();
        _cachedPartnerCollectInfos.AddRange(partnerCollectInfos);
        _cachedPartnerCollectInfos.AddRange(PartnerList.Values.Select(partner => new PartnerCollectInfo(partner.goodsID, false)));
    }

    /// <summary>The last draw brought the partner for the first time.</summary>
    public bool IsNewPartner(int partnerId) =>
        GetPartnerCoolectInfo(partnerId).IsValid && !_cachedPartnerCollectInfos.Exists(entry => entry.partnerID == partnerId);

    public void CacheReturnPartnerQuery(PartnerInfo partner, List<ItemInfo> items) => _returnPartnerQueryXaches[ReturnKey(partner)] = items;

    public List<ItemInfo>? GetReturnPartnerQueryCache(PartnerInfo partner) =>
        _returnPartnerQueryXaches.GetValueOrDefault(ReturnKey(partner));

    public void SetTargetPartnerListCount(int count) => TargetPartnerListCount = count;

    /// <summary>Waits until the partners that a return gave back have all arrived, then goes on.</summary>
    public IEnumerator<Rest> AfterReturn(Action then)
    {
        while (GetTotalPartnerCount() < TargetPartnerListCount) yield return Rest.Frame;
        then();
    }

    private static string ReturnKey(PartnerInfo partner) => partner.UUID + partner.qualqtyID;

    private static int Compare(PartnerInfo left, PartnerInfo right, Func<PartnerInfo, (int, int, int)> key) =>
        key(left).CompareTo(key(right)) is var order and not 0 ? order : string.CompareOrdinal(left.UUID, right.UUID);
}
