namespace Lantern.Game.Ui;

/// <summary>
/// The badge of a door, in the city or on the drummer's page. A reward keeps it lit until it is taken: an unopened gift, a parcel at home,
/// a free draw of soldiers. Advice, such as a better coat, goes out when the door is tapped, also for the next evenings; a new reason
/// lights the badge again, and so does a second coat. What coins can raise nearly always is advice only until the player has been there.
/// </summary>
public class DoorBadge : RedPointItem
{
    private const string SeenKey = "SeenAdvice";

    /// <summary>A level or an attribute point more is no news yet; so many are.</summary>
    private const int LevelsToTellOf = 5;

    // For each door, the reasons the player has seen, with their answers. Static, because the city's page is made anew after each fight.
    [Lasts(One.Login)] private static readonly Dictionary<RedPointType, Dictionary<RedPointType, int>> _seen = [];

    /// <summary>Whether the badge of a door is lit, even while the door isn't on the screen.</summary>
    public static bool IsLit(RedPointManager manager, RedPointType kind)
    {
        var reasons = manager.LitBehind(kind);
        if (!IsAdvice(kind)) return reasons.Count > 0;
        var seen = SeenAt(kind);
        // Before the city is shown, the server may still be sending what the player has.
        if (!GameData.isLoadingSence && !LoadingView.isShow) Forget(kind, seen, reasons);
        return reasons.Any(reason => reason.Value >= seen.GetValueOrDefault(reason.Key) + (GrowsByLevels(reason.Key) ? LevelsToTellOf : 1));
    }

    protected override void OnMade()
    {
        base.OnMade();
        foreach (var door in Node.Parent!.Below<Button>(hidden: true)) door.Clicks.Add(OnTapped);
    }

    protected override int Ask(RedPointManager manager) => IsAdvice(id) ? IsLit(manager, id) ? 1 : 0 : base.Ask(manager);

    private static bool IsAdvice(RedPointType kind) =>
        kind is RedPointType.BagEntry or RedPointType.CharacterEntry or RedPointType.PartnerListEntry
        or RedPointType.PickCardEntry or RedPointType.HomeEntry or RedPointType.MirrorEntry or RedPointType.SoldiersEntry
        or RedPointType.MiniMapEntry or RedPointType.EquipPolishEntry or RedPointType.WeaponSoulEntry;

    private static bool IsReward(RedPointType reason) =>
        reason is RedPointType.BagGiftTabEntry or RedPointType.HomeParcelEntry or RedPointType.RecruitingEntry;

    private static bool IsAlwaysPossible(RedPointType reason) =>
        reason is RedPointType.EquipStrengthenEntry or RedPointType.EquipForgeEntry or RedPointType.EquipRebuildEntry
        or RedPointType.WeaponSoulStarUpEntry or RedPointType.MirrorLampEntry;

    private static bool GrowsByLevels(RedPointType reason) =>
        reason is RedPointType.PartnerLevelUpEntry or RedPointType.SoulMasterAttrPointEntry;

    // What the player has seen and then used counts as new when it comes back.
    private static void Forget(RedPointType door, Dictionary<RedPointType, int> seen, Dictionary<RedPointType, int> reasons)
    {
        var used = seen.Where(known => !IsAlwaysPossible(known.Key) && reasons.GetValueOrDefault(known.Key) < known.Value).ToList();
        foreach (var (reason, _) in used) seen[reason] = reasons.GetValueOrDefault(reason);
        if (used.Count > 0) Save(door, seen);
    }

    private static Dictionary<RedPointType, int> SeenAt(RedPointType door) => _seen.TryGetValue(door, out var seen) ? seen
        : _seen[door] = CommonTool.getSplitByItemInfoList(LocalDateManager.GetStringById(SeenKey + door), ",", "|")
            .ToDictionary(reason => (RedPointType)reason.id, reason => reason.num);

    private static void Save(RedPointType door, Dictionary<RedPointType, int> seen) =>
        LocalDateManager.SetStringById(SeenKey + door, string.Join('|', seen.Select(reason => $"{(int)reason.Key},{reason.Value}")));

    private void OnTapped(Node _)
    {
        if (IsAdvice(id) && RedPointManager.Instance is { } manager)
        {
            var seen = SeenAt(id);
            foreach (var (reason, amount) in manager.LitBehind(id).Where(reason => !IsReward(reason.Key))) seen[reason] = amount;
            Save(id, seen);
        }
        UpdateSelf();
    }
}
