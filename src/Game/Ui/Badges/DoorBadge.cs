namespace Lantern.Game.Ui;

/// <summary>
/// The badge of a door. What waits to be taken keeps it lit; advice, such as a better coat or the next level of a partner, goes out
/// when the door is tapped, and comes back with advice of another kind. Unopened gifts keep the bag's lit, a parcel that of the home, and
/// a free draw that of the soldiers.
/// </summary>
public class DoorBadge : RedPointItem
{
    // The city is made anew after each fight.
    [Lasts(One.Login)] private static readonly Dictionary<RedPointType, HashSet<RedPointType>> _seen = [];

    /// <summary>Whether the badge of a door shows, also when nobody sees the door.</summary>
    public static bool IsLit(RedPointManager manager, RedPointType kind) => IsNews(kind, manager.LitBehind(kind));

    protected override void OnMade()
    {
        base.OnMade();
        foreach (var door in Node.Parent!.Below<Button>(hidden: true)) door.Clicks.Add(OnTapped);
    }

    protected override int Ask(RedPointManager manager)
    {
        if (!IsAdvice(id)) return base.Ask(manager);
        return IsLit(manager, id) ? 1 : 0;
    }

    private static bool IsAdvice(RedPointType kind) => kind is RedPointType.BagEntry or RedPointType.CharacterEntry or RedPointType.PartnerListEntry
        or RedPointType.PickCardEntry or RedPointType.HomeEntry or RedPointType.MirrorEntry or RedPointType.SoldiersEntry;

    private static bool IsNoReward(RedPointType reason) =>
        reason is not (RedPointType.BagGiftTabEntry or RedPointType.HomeParcelEntry or RedPointType.RecruitingEntry);

    // What was seen and has gone is news when it comes again.
    private static bool IsNews(RedPointType kind, HashSet<RedPointType> reasons)
    {
        if (!_seen.TryGetValue(kind, out var seen)) return reasons.Count > 0;
        seen.IntersectWith(reasons);
        return !seen.IsSupersetOf(reasons);
    }

    private void OnTapped(Node _)
    {
        if (IsAdvice(id) && RedPointManager.Instance is { } manager) _seen[id] = [.. manager.LitBehind(id).Where(IsNoReward)];
        UpdateSelf();
    }
}
