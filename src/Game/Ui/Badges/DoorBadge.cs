namespace Lantern.Game.Ui;

/// <summary>
/// The badge of a door in the city. A reward keeps it lit until it is taken: an unopened gift, a parcel at home, a free draw of soldiers. A
/// hint, such as a better coat or a partner's next level, goes out when the door is tapped; a hint of another kind lights the badge again.
/// </summary>
public class DoorBadge : RedPointItem
{
    // Static, because the city's page is made anew after each fight.
    [Lasts(One.Login)] private static readonly Dictionary<RedPointType, HashSet<RedPointType>> _seen = [];

    /// <summary>Whether the badge of a door is lit, even while the door isn't on the screen.</summary>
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

    private static bool IsAdvice(RedPointType kind) =>
        kind is RedPointType.BagEntry or RedPointType.CharacterEntry or RedPointType.PartnerListEntry
        or RedPointType.PickCardEntry or RedPointType.HomeEntry or RedPointType.MirrorEntry or RedPointType.SoldiersEntry;

    private static bool IsNoReward(RedPointType reason) =>
        reason is not (RedPointType.BagGiftTabEntry or RedPointType.HomeParcelEntry or RedPointType.RecruitingEntry);

    // A reason that the player has seen and that has gone since counts as new when it comes back.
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
